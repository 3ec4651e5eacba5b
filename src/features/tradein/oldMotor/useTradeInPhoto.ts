import { useMedia } from '@/data/media'
import { getMotorCatalog, setMotorCatalog } from '@/data/purchase/motorCatalog'
import type { PendingTradeIn } from '@/data/records/tradein'
import type { PickedPicture } from '@/device/storage/files'

/** Adds to the trade-in that is being filled in; what it holds already stays. */
export const setPending = (change: PendingTradeIn) =>
  setMotorCatalog({ tradeIn: { ...getMotorCatalog().tradeIn, ...change } })

/** The photo of the old motorcycle. It counts once it is uploaded; until then an earlier one does. */
export function useTradeInPhoto() {
  const { upload, openGallery } = useMedia()

  /** Whether it arrived; the upload shows its own errors. */
  const setTradeInMedia = async (camera: PickedPicture): Promise<boolean> => {
    const reply = await upload(camera)
    if (!reply?.data) return false
    await setPending({ camera, upload: reply })
    return true
  }
  const handleTradeInMedia = async () => {
    // Nothing was chosen, or the gallery has said what is wrong.
    const picture = await openGallery().catch(() => undefined)
    if (picture) await setTradeInMedia(picture)
  }
  return { setTradeInMedia, handleTradeInMedia }
}
