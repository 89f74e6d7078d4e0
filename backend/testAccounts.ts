import { openSession, userOfIdentity } from './accounts'
import type { Database } from './database'
import { type Call, HttpError, isRecord, readJson, send } from './http'
import { qaBootstrapSecret } from './settings'
import { testIdentityOf } from './testIdentity'
import { sameText } from './tokens'

const personas = ['anonymous-new', 'review-ready', 'learner']

/** `qa-bootstrap-session`: an identified, onboarded account in the state that a test scenario needs. */
export async function handleTestAccounts(
  database: Database,
  secret: string,
  { request, response }: Call,
): Promise<void> {
  if (request.method !== 'POST') throw new HttpError(405, { error: 'Functions are called with POST' })
  if (!sameText(String(request.headers['x-qa-bootstrap-secret'] ?? ''), qaBootstrapSecret)) {
    throw new HttpError(401, { error: 'The secret of the test set-up is wrong' })
  }
  const body = await readJson(request)
  const persona = isRecord(body) ? String(body.persona ?? 'learner') : ''
  if (!isRecord(body) || !personas.includes(persona)) throw new HttpError(400, { error: 'Unknown persona' })
  const email =
    typeof body.userEmail === 'string' && body.userEmail ? body.userEmail : `${persona}@qa.example`

  const answer = await database.asOwner(async (session) => {
    const userId = await userOfIdentity(session, 'google', testIdentityOf(email, 'QA Learner'))
    await session.query('delete from public.user_reviews where user_id = $1', [userId])
    await session.query('delete from public.user_content_progress where user_id = $1', [userId])
    await session.query(
      `update public.user_profiles set onboarding_completed = true,
         onboarding_completed_at = coalesce(onboarding_completed_at, now()) where id = $1`,
      [userId],
    )
    if (persona === 'review-ready') {
      const rows = await session.query(
        `insert into public.user_reviews (user_id, word_media_key, next_review_at)
         select $1, storage_key, now() - interval '1 minute' from public.word_media
         order by not has_audio, storage_key limit 1 returning id`,
        [userId],
      )
      if (rows.length === 0) throw new HttpError(409, { error: 'There is no vocabulary to review' })
    }
    return openSession(session, secret, userId)
  })
  send(response, 200, { session: answer })
}
