import { useMutation, useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { askAnew } from '@/data/queries/queryClient'

const NOTES = ['getExampleNotes']

export const useNotes = () =>
  useQuery({ queryKey: NOTES, queryFn: async () => (await FETCH.getExampleNotes()).data ?? [] })

export const useAddNote = () =>
  useMutation({
    mutationFn: blocking((text: string) => FETCH.addExampleNote({ showAlertWhenError: true }, { text })),
    onSuccess: () => askAnew(NOTES),
  })
