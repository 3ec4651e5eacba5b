import { useMutation } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { askAnew } from '@/data/queries/queryClient'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import { dataOr } from '@/data/services/answer'

const NOTES = ['getExampleNotes']

export const useNotes = () => useOwnQuery({ queryKey: NOTES, queryFn: () => dataOr(FETCH.getExampleNotes(), []) })

export const useAddNote = () =>
  useMutation({
    mutationFn: blocking((text: string) => FETCH.addExampleNote({ showAlertWhenError: true }, { text })),
    onSuccess: () => askAnew(NOTES),
  })
