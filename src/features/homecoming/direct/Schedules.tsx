import { normalizeBoolean } from '@/helpers/params'
import { CollapsibleBlock } from '../components/CollapsibleBlock'
import { TripTimes } from '../components/TripTimes'
import type { MbbvRegistrationDraft } from '../draft'

type Props = Pick<MbbvRegistrationDraft, 'departureTrip' | 'returnTrip' | 'is_round_trip'>

/** When and where the chosen trips begin and end. */
export const Schedules = ({ departureTrip, returnTrip, is_round_trip }: Props) => (
  <>
    <CollapsibleBlock title="Jadwal Keberangkatan" isOpen>
      <TripTimes leg={departureTrip?.data} type="departure" />
    </CollapsibleBlock>
    {normalizeBoolean(is_round_trip) ? (
      <CollapsibleBlock title="Jadwal Kepulangan" isOpen>
        <TripTimes leg={returnTrip?.data} type="return" />
      </CollapsibleBlock>
    ) : null}
  </>
)
