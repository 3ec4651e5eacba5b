import type { ProfileFormGroup } from '@/data/records/profile/profileForm'
import { NavType } from '@/helpers/enums'
import { overProfileTab } from '../openProfile'
import type { ProfileSuccessParams } from '../params'
import type { PlacedGroup } from './groups'
import { nextIncomplete } from './groups'

/** What the last page says when the backend has no words for it. */
const DEFAULT_SUCCESS_CONTENT = {
  completed: {
    title: 'Selesai',
    description:
      'Kamu dapat total {point} Kirava Poin!, Tukar untuk diskon servis/aksesoris. Info event sesuai hobi juga muncul di aplikasi',
    image: '',
    icon: '',
  },
}

const toGroup = (tabIndex: number) => overProfileTab('ProfileDetailV3', { tabIndex })

interface Saved {
  /** As they were before the save. */
  groups: PlacedGroup[]
  group?: PlacedGroup
  successPage?: ProfileFormGroup
  wasComplete: boolean
  isComplete: boolean
  /** This save completed the group. */
  hasEarned: boolean
  /** Earned by completing everything. */
  points: number
}

interface Confirmation {
  params: ProfileSuccessParams
  /** It lies over the profile instead of taking the place of every page. */
  onTop: boolean
}

/** The page after a save: everything complete, a complete profile changed, or one group on the way there. */
export function confirmationOf({
  groups,
  group,
  successPage,
  wasComplete,
  isComplete,
  hasEarned,
  points,
}: Saved): Confirmation {
  const { title = '', description = '', image = '' } = group?.success ?? {}

  if (isComplete && !wasComplete) {
    const { completed } = DEFAULT_SUCCESS_CONTENT
    const last = successPage?.success
    return {
      onTop: false,
      params: {
        title: last?.title || completed.title,
        description: last?.description || completed.description.replace('{point}', String(points)),
        image: last?.image || completed.image,
        point: points,
        pointLabel: 'Total Benefit',
        buttonLabel: 'Oke, Kembali ke Profil',
        nextNavigation: toGroup(0),
      },
    }
  }
  if (isComplete)
    return {
      onTop: true,
      params: { title, description, image, buttonLabel: 'Oke', nextNavigation: { navType: NavType.BACK } },
    }

  const next = nextIncomplete(groups, group?.index)
  return {
    onTop: false,
    params: {
      title,
      description,
      image,
      ...(hasEarned && { point: group?.point_value, pointLabel: 'Benefit didapatkan' }),
      ...(next && { nextPoint: next.point_value, nextPointTitle: 'Selanjutnya', nextStep: `Lengkapi ${next.title}` }),
      buttonLabel: 'Lanjut',
      nextNavigation: toGroup(next?.index ?? 0),
    },
  }
}
