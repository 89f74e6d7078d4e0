import { LoggerService } from '@/core/loggerService'
import { INTERVIEW_BOOKING_URL, leadsSomewhere } from '@/core/outsideLinks'
import { readRow } from '@/core/readRows'
import { nullable, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'

const SettingsSchema = row({ google_meet_url: nullable(text) })

export const InterviewService = {
  /** Where the coaching session is booked, as the backend has it now. Never fails. */
  async getInterviewUrl(whenUnreadable = INTERVIEW_BOOKING_URL): Promise<string> {
    try {
      const query = SupabaseService.getClient().from('app_settings').select('google_meet_url').limit(1)
      const settings = await readRow(SettingsSchema, query, 'InterviewService.getInterviewUrl')
      return settings?.google_meet_url?.trim() || INTERVIEW_BOOKING_URL
    } catch (error) {
      LoggerService.warn('InterviewService', 'Error fetching interview URL', { error })
      return whenUnreadable
    }
  },

  hasBookingPage: async (): Promise<boolean> => leadsSomewhere(await InterviewService.getInterviewUrl()),
}
