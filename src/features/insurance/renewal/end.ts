import { begin } from '@/data/store'
import { motorIdOf, questionOf, renewalRecord } from './record'

/** The renewal is over. Returns which insurances tell how it went. */
export async function endRenewal(motorId?: number | string) {
  const record = renewalRecord()
  const id = motorId ?? motorIdOf(record)
  const { type } = questionOf(record)
  await begin('insurance')
  return id ? { id, ...(type && { tabIndex: type === 'mv' ? 1 : 0 }) } : undefined
}
