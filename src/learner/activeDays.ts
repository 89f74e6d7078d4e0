import { readAllRows } from '@/core/readRows'
import { type Infer, number, optional, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'

export const activeDaySchema = row({
  activity_date: text,
  lesson_count: number,
  pronunciation_count: number,
  time_zone: optional(text),
})
export type ActiveDay = Infer<typeof activeDaySchema>

const table = () => SupabaseService.getClient().from('user_daily_activities')

export const readActiveDays = (userId: string): Promise<ActiveDay[]> =>
  readAllRows(
    activeDaySchema,
    () =>
      table()
        .select('activity_date, lesson_count, pronunciation_count, time_zone')
        .eq('user_id', userId)
        .order('activity_date'),
    'readActiveDays',
  )

/** Takes the days along into the account in which the learner goes on. One that is active there stays as it is. */
export async function carryOverActiveDays(userId: string, days: ActiveDay[]): Promise<void> {
  if (days.length === 0) return
  const { error } = await table().upsert(
    days.map((day) => ({ ...day, user_id: userId })),
    { onConflict: 'user_id,activity_date', ignoreDuplicates: true },
  )
  if (error) throw error
}
