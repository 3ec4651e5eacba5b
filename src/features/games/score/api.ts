import { useQuery } from '@tanstack/react-query'
import { blocking, IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { pointsChanged } from '@/data/queries/points'

type Id = number | string

const OPTIONS = { saveToredux: false }

export const useScoreGameQuery = (id?: Id) =>
  useQuery({
    queryKey: ['scoreGame', String(id)],
    queryFn: async () =>
      (await FETCH.getZiruzDetail({ ...OPTIONS, requestName: 'fetchZiruzDetail' }, undefined, id)).data,
    enabled: id !== undefined,
  })

/** Whether the person has points enough, and where the form is. */
export const checkStake = blocking(
  async (id: Id) =>
    (
      await FETCH.checkKiravaToPlayZiruz(
        { ...OPTIONS, ...IMPATIENT, requestName: 'checkKiravaToPlayZiruz' },
        { banner_id: String(id) },
      )
    ).data,
)

/** Takes the stake for a guess that was sent. */
export const redeemStake = blocking(async (id: Id) => {
  const options = { ...OPTIONS, requestName: 'redeemKiravaZiruz' }
  const { data } = await FETCH.redeemKiravaZiruz(options, { banner_id: String(id) })
  if (!data?.is_reedemed) throw new Error(data?.msg)
  void pointsChanged()
})
