import { isQAHarnessEnabled } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { inTime } from '@/core/readRows'
import { SUPABASE_URL } from '@/core/runtimeConfig'
import { row, text } from '@/core/schema'
import { CourseService } from '@/courses/courseService'
import { isSceneCourseItemType } from '@/courses/courseTypes'
import { buildSimulationCardLesson } from '@/courses/simulationCardLesson'
import { goToLessonContent } from '@/navigation/routerHrefs'
import { sceneLessonParams } from '../model/cardFixtures'
import { getQAScenario } from '../model/scenarios'
import type { QAScenario } from '../model/types'
import { localBootstrap } from './qaSettings'
import { runQAScenarioById, runQAScenarioRequest } from './scenarioRunner'

const CATEGORY = 'QALauncherOverlay'
const LOOPBACK = /^http:\/\/(127\.0\.0\.1|localhost):\d+(\/|$)/
const AnswerSchema = row({ session: row({ access_token: text, refresh_token: text }) })

async function fetchSessionTokens({ id, persona }: QAScenario, secret: string, userEmail: string) {
  const answer = await inTime(
    fetch(`${SUPABASE_URL}/functions/v1/qa-bootstrap-session`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'x-qa-bootstrap-secret': secret },
      body: JSON.stringify({ scenarioId: id, persona, userEmail }),
    }),
  )
  if (!answer.ok) throw new Error(`Bootstrap request failed with ${answer.status}`)
  const body = AnswerSchema.safeParse(await answer.json())
  if (!body.success) throw new Error('Bootstrap response missing session tokens')
  return { accessToken: body.data.session.access_token, refreshToken: body.data.session.refresh_token }
}

/** With a real account where a backend on this machine hands one out, else with an anonymous learner. */
async function launchAuthenticatedScenario(scenario: QAScenario): Promise<void> {
  const { secret, userEmail } = localBootstrap
  if (scenario.persona && secret && userEmail && isQAHarnessEnabled() && LOOPBACK.test(SUPABASE_URL)) {
    try {
      await runQAScenarioRequest({ scenario, ...(await fetchSessionTokens(scenario, secret, userEmail)) })
      return
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to bootstrap authenticated QA scenario', error, {
        scenarioId: scenario.id,
      })
      if (scenario.requiresNonAnonymousSession) return
    }
  }
  await runQAScenarioById(scenario.id)
}

/** The first scene's flash cards, for whoever is signed in. */
async function launchLessonContentDirect(): Promise<void> {
  try {
    const courses = await CourseService.getCoursesWithItems()
    const item = courses.flatMap(({ items }) => items).find(({ itemType }) => isSceneCourseItemType(itemType))
    const lesson = item && (await buildSimulationCardLesson(item))
    if (lesson) goToLessonContent(sceneLessonParams(lesson, { ...item, courseItemId: item.id }))
  } catch (error) {
    LoggerService.error(CATEGORY, 'Failed to launch local lesson content QA flow', error)
  }
}

/** What a button of the launcher does. Never fails. */
export async function launchScenario(scenarioId: string): Promise<void> {
  const scenario = getQAScenario(scenarioId)
  try {
    if (scenarioId === 'course.lesson-content') await launchLessonContentDirect()
    else if (scenario?.requiresAuthenticatedSession) await launchAuthenticatedScenario(scenario)
    else await runQAScenarioById(scenarioId)
  } catch (error) {
    LoggerService.error(CATEGORY, 'Failed to launch QA scenario', error, { scenarioId })
  }
}
