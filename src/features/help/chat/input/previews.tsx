import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { type ChatMessage, qiscus } from '@/device/messages/chat'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Spinner } from '@/ui/kit/Spinner'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'
import { COLORS, CONFIG, quoteTextStyle } from '../messages/colors'
import { MessageAttachment } from '../messages/files'
import { type AttachmentPayload, payloadOf } from '../messages/payloads'
import { fileKind, parseHtmlText } from '../rules'
import type { Attachment } from '../useComposer'

const Close = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <BaseTouch accessibilityLabel={label} hitSlop={10} onPress={onPress} style={styles.close}>
    <SvgIcon name="ic_close_attachment" size={14} />
  </BaseTouch>
)

/** The file that goes with the next message. */
export const ImagePreview = ({
  file,
  progress,
  payload,
  onCloseAttachmentPreview,
}: Attachment & { onCloseAttachmentPreview: () => void }) => (
  <View style={styles.attachment}>
    {payload ? (
      <>
        <AttachmentPreview uri={file.uri} payload={payload} />
        <Close label="Hapus foto" onPress={onCloseAttachmentPreview} />
      </>
    ) : (
      <View accessibilityLabel="Mengunggah" style={styles.uploading}>
        <Spinner size="large" />
        {progress ? (
          <Text semibold size10 black style={styles.progress}>
            {`${Math.trunc(progress)}%`}
          </Text>
        ) : null}
      </View>
    )}
  </View>
)

function AttachmentPreview({ uri, payload }: { uri: string; payload: AttachmentPayload }) {
  const kind = fileKind(payload.file_name)
  if (kind === 'file') return <MessageAttachment payload={payload} hideDownloadButton />
  const previewUri = kind === 'video' ? qiscus.getBlurryThumbnailURL(payload.url ?? '') : uri
  return <Image source={{ uri: previewUri }} style={styles.pickedPicture} />
}

/** The message that is being answered. */
export const ReplayPreview = ({ message, onClose }: { message: ChatMessage; onClose: () => void }) => (
  <View style={styles.reply}>
    <Text bold size12 black>
      {message.username}
    </Text>
    <AnsweredMessage {...message} />
    <Close label="Batalkan balasan" onPress={onClose} />
  </View>
)

function AnsweredMessage(message: ChatMessage): ReactNode {
  const payload = payloadOf<AttachmentPayload>(message)
  const isFile = message.type === 'file_attachment'
  const text = isFile ? payload.caption : message.message
  const kind = fileKind(payload.url)
  return (
    <>
      {text ? (
        <Text semibold size14 numberOfLines={2} style={quoteTextStyle}>
          {parseHtmlText(text)}
        </Text>
      ) : null}
      {isFile && kind === 'image' ? <Image source={{ uri: payload.url }} style={styles.quotedPicture} /> : null}
      {isFile && kind === 'file' ? <MessageAttachment payload={payload} hideDownloadButton /> : null}
    </>
  )
}

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  attachment: {
    alignSelf: 'flex-start',
    minWidth: 70,
    minHeight: 70,
    margin: 12,
    marginBottom: 0,
    padding: 5,
    borderRadius: rounded.base,
    backgroundColor: CONFIG.backgroundBubble,
  },
  uploading: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center' },
  progress: { position: 'absolute' },
  pickedPicture: { width: 60, height: 60, borderRadius: rounded.small },
  close: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: appColors.collection.softblack,
  },
  reply: {
    gap: gutter.extraSmall,
    margin: 12,
    marginBottom: 0,
    padding: gutter.small,
    paddingRight: gutter.large,
    borderLeftWidth: 4,
    borderLeftColor: COLORS.yellow,
    borderRadius: rounded.small,
    backgroundColor: COLORS.greyTextLight,
  },
  quotedPicture: { width: 50, height: 50, borderRadius: rounded.small },
})
