import { useQuery } from '@tanstack/react-query'
import { parseResponse } from '@/core/responseValidation'
import { row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'

const DAY_MS = 86_400_000
const ReplySchema = row({ translation: text })

type Request = { wordOrPhrase: string; contextSentence: string; nativeLanguage: string }

async function fetchWordTranslation(body: Request) {
  const client = SupabaseService.getClient()
  if (!(await client.auth.getSession()).data.session) throw new Error('User not authenticated')
  const { data, error } = await client.functions.invoke('word-translation', { body })
  if (error) throw new Error(error.message || 'Translation failed')
  return parseResponse(ReplySchema, data, 'fetchWordTranslation')
}

/** What some words of a line mean in the learner's own language. */
export function useWordTranslation(wordOrPhrase: string, contextSentence: string, enabled = true) {
  const nativeLanguage = useAppStore((state) => state.userProfile?.native_language) || 'en'
  return useQuery({
    queryKey: ['word-translation', wordOrPhrase, contextSentence, nativeLanguage],
    queryFn: () => fetchWordTranslation({ wordOrPhrase, contextSentence, nativeLanguage }),
    enabled: enabled && wordOrPhrase.trim() !== '',
    staleTime: DAY_MS,
    gcTime: 7 * DAY_MS,
    retry: 2,
  })
}
