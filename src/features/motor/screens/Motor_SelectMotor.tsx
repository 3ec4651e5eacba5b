import { useNeeded } from '@/data/hooks/useNeeded'
import type { ScreenProps } from '@/data/navigation/feature'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { CardMotor } from '../cards/CardMotor'
import { MotorChoice } from '../components/MotorChoice'
import type { SelectMotorParams } from '../params'

/** Hands the chosen motorcycle to whoever opened the page; where that leads is theirs. */
export function Motor_SelectMotor({ navigation, route }: ScreenProps<SelectMotorParams | undefined>) {
  const { customCallbackOnPress: choose, fromMBBV } = route.params ?? {}
  useNeeded(navigation, choose)

  /** Whoever adds a motorcycle on the way into the homecoming programme comes back to the choice. */
  const waitForIt = () => {
    const { homecomingData } = store.getState().userFlow
    userAction.set({ homecomingData: { ...homecomingData, homecomingSelectMotor: true } })
  }

  return (
    <MotorChoice
      navigation={navigation}
      onAdd={fromMBBV ? waitForIt : undefined}
      renderCard={(record, shared) => (
        <CardMotor {...record} {...shared} mode="myMotor" isHideInsurance onPress={() => choose?.(record)} />
      )}
    />
  )
}
