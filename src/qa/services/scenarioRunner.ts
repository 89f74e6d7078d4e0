import { router } from 'expo-router'
import { useCharacterStore } from '@/characters/useCharacterStore'
import { isQADebugSurfaceEnabled, isQAHarnessEnabled } from '@/core/buildEnv'
import { createTurns } from '@/core/createTurns'
import { LoggerService } from '@/core/loggerService'
import { readRow } from '@/core/readRows'
import { row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { wait } from '@/core/wait'
import { AuthService } from '@/learner/authService'
import { routeRootStackTarget } from '@/navigation/routerHrefs'
import { parseQAScenarioUrl } from '../model/links'
import { getQAScenario } from '../model/scenarios'
import { applyCourseTargetOverrides, opensInSandbox } from '../model/targets'
import type { QAScenarioRequest } from '../model/types'
import { resolveHarnessScenarioRequest } from './liveFixtures'
import { applySessionBootstrap } from './sessionBootstrap'

/** "ignored": the harness is off, or the text is no QA link. "spent": the link's tokens were used before. */
type QARunOutcome = 'opened' | 'ignored' | 'spent'

const CATEGORY = 'QAScenarioRunner'
const SETTLE_MS = 250

async function findCharacter(key: string) {
  const query = SupabaseService.getClient().from('characters').select('id, key').eq('key', key)
  return readRow(row({ id: text, key: text }), query, CATEGORY).catch(() => null)
}

/** Problems are only warnings: the scenario opens all the same. */
async function applyCharacterOverride({ overrides = {} }: QAScenarioRequest): Promise<void> {
  const { characterKey } = overrides
  if (!characterKey) {
    const { characterId } = overrides
    if (characterId)
      LoggerService.warn(CATEGORY, 'Character override is incomplete', { characterKey: null, characterId })
    return
  }
  const characterId = overrides.characterId ?? (await findCharacter(characterKey))?.id
  if (!characterId) {
    LoggerService.warn(CATEGORY, 'Character override could not be resolved', { characterKey })
    return
  }
  useCharacterStore.getState().setCharacterSelection(characterKey, characterId)
  const user = (await AuthService.getSession())?.user
  if (!user) return
  try {
    await SupabaseService.updateUserProfile({ selected_character_id: characterId })
    // The profile that came with the sign-in would bring its own character back.
    await useAppStore.getState().loadUserProfile({ force: true })
  } catch (error) {
    const details = { userId: user.id, characterKey, characterId, error }
    LoggerService.warn(CATEGORY, 'Failed to persist character override', details)
  }
}

async function run(asked: QAScenarioRequest): Promise<QARunOutcome> {
  const request = applyCourseTargetOverrides(await resolveHarnessScenarioRequest(asked))
  const { id, requiresAuthenticatedSession, target, directHref } = request.scenario
  LoggerService.info(CATEGORY, 'Processing QA scenario', {
    scenarioId: id,
    requiresAuthenticatedSession,
    target,
    overrides: request.overrides ?? null,
  })
  if (!(await applySessionBootstrap(request))) return 'spent'
  await applyCharacterOverride(request)
  await wait(SETTLE_MS)

  if (directHref) router.replace(directHref)
  else if (opensInSandbox(request, isQADebugSurfaceEnabled()))
    routeRootStackTarget('QASandbox', target.params)
  else routeRootStackTarget(target.name, target.params)
  return 'opened'
}

const inTurn = createTurns()
const running = new Map<string, Promise<QARunOutcome>>()

/**
 * A phone delivers each link twice, as an event and as a route. Side by side, one run would sign out the other's
 * learner: so twins share a run, and other requests wait for their turn.
 */
export async function runQAScenarioRequest(request: QAScenarioRequest): Promise<QARunOutcome> {
  if (!isQAHarnessEnabled()) return 'ignored'
  const key = JSON.stringify({ ...request, scenario: request.scenario.id })
  const own = running.get(key) ?? inTurn(() => run(request)).finally(() => running.delete(key))
  running.set(key, own)
  return own
}

export async function runQAScenarioFromUrl(url: string): Promise<QARunOutcome> {
  const request = parseQAScenarioUrl(url)
  return request ? runQAScenarioRequest(request) : 'ignored'
}

export async function runQAScenarioById(id: string): Promise<QARunOutcome> {
  if (!isQAHarnessEnabled()) return 'ignored'
  const scenario = getQAScenario(id)
  if (!scenario) throw new Error(`Unknown QA scenario: ${id}`)
  return runQAScenarioRequest({ scenario })
}
