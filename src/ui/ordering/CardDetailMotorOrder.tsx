import { memo, use, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Input } from '@/ui/fields/Input'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { FormPageContext } from '@/ui/kit/formPage'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface CardDetailMotorOrderProps {
  motorName?: string
  qty?: number
  color?: string
  /** As it is to be read. */
  price?: string
  hideBuyerNotes?: boolean
  onChangeValNotes?: (note: string) => void
  onCloseNotes?: (closed: true) => void
  isShowReferral?: boolean
  /** The caller keeps it. */
  referral?: string
  referralError?: string
  onChangeRefferal?: (code: string) => void
}

/** The motorcycle that is being ordered, a note of the buyer, and the code of the salesperson. */
export const CardDetailMotorOrder = memo((props: CardDetailMotorOrderProps) => (
  <View style={styles.card}>
    <Text bold size14 black>
      {props.motorName}
    </Text>
    <Row label="Unit" value={props.qty} />
    <Row label="Warna" value={props.color} />
    <Row label="Harga" value={props.price} />
    {props.hideBuyerNotes ? null : <BuyerNote onChange={props.onChangeValNotes} onClose={props.onCloseNotes} />}
    {props.isShowReferral ? <Referral {...props} /> : null}
  </View>
))

const Row = ({ label, value }: { label: string; value?: string | number }) => (
  <View style={styles.row}>
    <Text regular size12>
      {label}
    </Text>
    <Text regular size12 black right style={appStyles.flex1}>
      {value}
    </Text>
  </View>
)

/** The code is checked with the order, whose button may be far below and long pressed: a refused one comes into sight. */
function Referral({ referral, referralError, onChangeRefferal }: CardDetailMotorOrderProps) {
  const page = use(FormPageContext)
  useEffect(() => {
    if (referralError) page?.submitted()
  }, [page, referralError])
  return (
    <Input label="Kode Referral Sales Velmo" value={referral} error={referralError} onChangeText={onChangeRefferal} />
  )
}

interface NoteProps {
  onChange?: (note: string) => void
  onClose?: (closed: true) => void
}

/** Closed it is only an offer; closing it again takes the note back. */
function BuyerNote({ onChange, onClose }: NoteProps) {
  const [note, setNote] = useState<string>()
  const change = (text: string) => {
    setNote(text)
    onChange?.(text)
  }
  if (note === undefined)
    return (
      <BaseTouch onPress={() => setNote('')} style={styles.offer}>
        <SvgIcon name="orderPlus" />
        <Text bold size12 main>
          Catatan Pembeli
        </Text>
      </BaseTouch>
    )
  return (
    <Input
      autoFocus
      compact
      placeholder="Catatan Pembeli"
      value={note}
      maxLength={255}
      onChangeText={change}
      iconName="iconCloseSmallBlack"
      iconLabel="Hapus catatan"
      iconAction={() => {
        setNote(undefined)
        onClose?.(true)
      }}
    />
  )
}

const { gutter } = appMetrics
const { newSoftGray } = appColors.collection

const styles = StyleSheet.create({
  card: { ...appStyles.card, padding: gutter.base },
  row: {
    flexDirection: 'row',
    gap: gutter.base,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: newSoftGray,
  },
  offer: { flexDirection: 'row', alignItems: 'center', gap: gutter.small, minHeight: 44 },
})
