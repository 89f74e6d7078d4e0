import { SUPABASE_URL } from '@/core/runtimeConfig'
import { confirmDialog } from '@/platform/dialog'

/** A development build on the local backend, which knows no outside provider. A hosted one is never plain http. */
export const hasTestIdentities = () => __DEV__ && SUPABASE_URL.startsWith('http://')

/** Asks whom to be, and gives that person's identity token; null when nobody was chosen. */
export async function chooseTestIdentity(): Promise<string | null> {
  const choice = await confirmDialog({
    title: 'Choose a test account',
    buttons: [
      { key: 'cancel', label: 'Cancel', style: 'cancel' },
      { key: 'mina', label: 'Mina' },
      { key: 'new', label: 'Somebody new' },
    ],
  })
  if (choice !== 'mina' && choice !== 'new') return null
  const person =
    choice === 'mina'
      ? { email: 'mina@test.example', name: 'Mina' }
      : { email: `learner-${Date.now()}@test.example` }
  const answer = await fetch(`${SUPABASE_URL}/test-identity/token`, {
    method: 'POST',
    body: JSON.stringify(person),
  })
  if (!answer.ok) throw new Error('This backend offers no test accounts')
  return ((await answer.json()) as { id_token: string }).id_token
}
