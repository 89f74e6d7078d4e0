import { isRecord } from '@/core/isRecord'
import { LoggerService } from '@/core/loggerService'
import { SUPABASE_URL } from '@/core/runtimeConfig'
import { withTimeLimit } from '@/core/withTimeLimit'

const LIMIT_MS = 20_000
const EXCERPT = 200

function readAnswer(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch (error) {
    LoggerService.error('AuthService', 'Failed to parse response as JSON', error)
    throw new Error(`Server returned invalid response: ${text.slice(0, EXCERPT)}`)
  }
}

type Fields = { confirmation: string; appleAuthorizationCode?: string }

/** Fails with what the backend says against it. */
export async function requestAccountDeletion(accessToken: string, fields: Fields): Promise<void> {
  const request = fetch(`${SUPABASE_URL}/functions/v1/delete-user-account`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${accessToken}`, 'Content-Type': 'application/json' },
    body: JSON.stringify(fields),
  })
  const response = await withTimeLimit(request, LIMIT_MS)
  LoggerService.info('AuthService', 'Delete account response status', { status: response.status })
  const answer = readAnswer(await response.text())
  if (response.ok) return
  const reason = isRecord(answer) && typeof answer.error === 'string' && answer.error
  throw new Error(reason || `HTTP ${response.status}: Failed to delete account`)
}
