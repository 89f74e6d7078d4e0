import { LoggerService } from '@/core/loggerService'
import { parseResponse } from '@/core/responseValidation'
import { boolean, type Infer, number, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'

const CATEGORY = 'PronunciationCheckService'

const ResultSchema = row({ transcript: text, score: number, isCorrect: boolean, autoPass: boolean })
/** With `autoPass` nobody has listened: the learner passes, and the score says nothing. */
export type PronunciationCheckResult = Infer<typeof ResultSchema>

/** The backend's own judgement of a recording. Screens score on the device and don't need it. */
export const PronunciationCheckService = {
  /** Null when it could not be assessed. Never rejects. */
  async assessPronunciation(
    audioBase64: string,
    expectedText: string,
    audioFormat = 'wav',
  ): Promise<PronunciationCheckResult | null> {
    try {
      const { data, error } = await SupabaseService.getClient().functions.invoke('pronunciation-check', {
        body: { audioBase64, expectedText, audioFormat },
      })
      if (error) throw error
      return parseResponse(ResultSchema, data, CATEGORY)
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error', error)
      return null
    }
  },
}
