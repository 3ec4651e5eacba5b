import {
  useCertificateQuery,
  useCertificationConfirmationQuery,
  useCertificationMutation,
  useCertificationQuery,
} from '../api/certification'

type Id = number | string

interface Options {
  motorId?: Id
  /** Also asks for this certificate. */
  certificateId?: Id
  /** Also asks what has to be confirmed before a grading. */
  confirmation?: boolean
}

/** All about the grading of one motorcycle. */
export function useMotorCertification({ motorId, certificateId, confirmation }: Options) {
  const query = useCertificationQuery(motorId)
  const mutation = useCertificationMutation()
  const record = query.data
  const grade = record?.data?.certification_data?.grade ?? ''
  return {
    query,
    mutation,
    request: async (id: Id) => (await mutation.mutateAsync({ motorId: id, type: 'request' }))[0],
    confirm: async (id: Id) => (await mutation.mutateAsync({ motorId: id, type: 'confirm' }))[1],
    onProceed: record?.status === 'PENDING',
    grade,
    confirmation: useCertificationConfirmationQuery(motorId, confirmation),
    /** What there is to show: a graded motorcycle has a summary of its own. */
    data: grade ? record?.data : record,
    loading: query.isLoading,
    refresh: query.refetch,
    detail: useCertificateQuery(motorId, certificateId),
    successGradeData: record,
  }
}
