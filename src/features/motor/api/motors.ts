import { queryOptions, useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { lookNow, rodanaQueryClient } from '@/data/queries/queryClient'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import { useResource } from '@/data/queries/useResource'
import type { MotorRecord } from '@/data/records/motor'
import type { Reply } from '@/data/records/reply'
import { dataOf } from '@/data/services/answer'
import { isSameId } from '@/helpers/lists'
import { motorKeys } from './keys'
import { MOTOR_ORDERS, MOTORS } from './lists'

export const useMotorQuery = () => useOwnQuery({ ...MOTORS })

const knownMotors = () => rodanaQueryClient.getQueryData<Reply<MotorRecord[]>>(MOTORS.queryKey)?.data

/** What the loaded list tells of one motorcycle. */
export const motorInList = (id?: number | string) => knownMotors()?.find((motor) => isSameId(motor.id, id))

const askForMotors = blocking(() => lookNow(MOTORS))

/** The first of the person's motorcycles that fits; where none is known that does, the backend is asked. */
export const findMotor = async (fits: (motor: MotorRecord) => boolean): Promise<MotorRecord | undefined> =>
  knownMotors()?.find(fits) ?? (await askForMotors()).data?.find(fits)

export const getMotor = (id: number | string) => dataOf(FETCH.getMotorDetail({}, { id }))

const motorQuery = (id?: number | string) =>
  queryOptions({ queryKey: motorKeys.detail(id), queryFn: () => getMotor(id as number | string) })

export const lookAtMotor = (id: number | string) => lookNow(motorQuery(id))

/** What the list knows of the motorcycle is there at once, until the rest has come. */
export const useMotorDetailQuery = ({ id }: { id?: number | string }) =>
  useQuery({ ...motorQuery(id), placeholderData: () => motorInList(id), enabled: Boolean(id) })

/** What the dealers sold to this person and nobody has registered yet. */
export const useDealerMotorsQuery = () => useResource('getMyMotorCDB').query

export const useMotorTrackingOrderQuery = () => useOwnQuery({ ...MOTOR_ORDERS })
