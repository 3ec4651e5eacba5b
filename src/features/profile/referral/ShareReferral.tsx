import { ShareContainer } from '@/ui/sharing/ShareContainer'
import type { useReferral } from './useReferral'

interface Props extends ReturnType<typeof useReferral> {
  /** What a screenshot of the phone shares. */
  onScreenshot: () => void
}

/** Sends the invitation out of the app. */
export const ShareReferral = ({ onScreenshot, codeReferral, composeShareableMessage, ...referral }: Props) => (
  <ShareContainer
    showSheet={referral.shareIsOpen}
    onSheetClose={() => referral.setShareIsOpen(false)}
    onFinishShare={referral.saveQuest}
    onUserTakeScreenshot={() => codeReferral && onScreenshot()}
    shareableSubtitle="Kamu bisa bagikan ke teman dan komunitas kamu lho!"
    shareableImgUrl={referral.screenshotUrl}
    shareableMessage={composeShareableMessage()}
    shareableLink={composeShareableMessage(true)}
  />
)
