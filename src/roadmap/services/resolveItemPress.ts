import { resolveI18nFieldDisplayText } from '@/core/contentTranslation'
import { buildSimulationCardLesson, getScenePhasePlaybackScope } from '@/courses/simulationCardLesson'
import { decideItemPress, type ItemPress, type PressResult } from '../model/decideItemPress'

/** Decides a press and reads what the decision asks for. Fails when the scene's words can't be read. */
export async function resolveItemPress(
  asked: Omit<ItemPress, 'title'>,
  userId?: string,
): Promise<PressResult> {
  const { item } = asked
  const press: ItemPress = { ...asked, title: resolveI18nFieldDisplayText(item.title, item.title_i18n) }
  for (;;) {
    const result = decideItemPress(press)
    if (!('need' in result)) return result
    if (result.need === 'lesson') press.lesson = (await buildSimulationCardLesson(item, userId)) ?? null
    else
      press.conversation = await getScenePhasePlaybackScope({
        courseId: item.courseId,
        sceneId: item.sceneId,
        courseItemId: item.id,
        phaseType: 'conversation',
      })
  }
}
