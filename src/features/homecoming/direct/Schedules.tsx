import { normalizeBoolean } from '@/helpers/params'
import { FoldedBox } from '../components/FoldedBox'
import { TripTimes } from '../components/TripTimes'
import type { MbbvRegistrationDraft } from '../draft'

type Props = Pick<MbbvRegistrationDraft, 'departureTrip' | 'returnTrip' | 'is_round_trip'>

/** When and where the chosen trips begin and end. */
export const Schedules = ({ departureTrip, returnTrip, is_round_trip }: Props) => (
  <>
    <FoldedBox title="Jadwal Keberangkatan" isOpen>
      <TripTimes way={departureTrip?.data} type="departure" />
    </FoldedBox>
    {normalizeBoolean(is_round_trip) ? (
      <FoldedBox title="Jadwal Kepulangan" isOpen>
        <TripTimes way={returnTrip?.data} type="return" />
      </FoldedBox>
    ) : null}
  </>
)
