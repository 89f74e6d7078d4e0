import { i18n } from '@/core/i18n'
import {
  absent,
  boolean,
  type Infer,
  list,
  mapOf,
  nullable,
  number,
  oneOf,
  optional,
  row,
  text,
} from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { DEFAULT_HOME_LEARNING_PATH_CONTENT } from '../homeLearningPath'
import {
  HOME_LEARNING_PATH_NODE_KINDS,
  HOME_LEARNING_PATH_NODE_TONES,
  type HomeLearningPathContent,
} from '../types'

const tone = oneOf(HOME_LEARNING_PATH_NODE_TONES)
const episode = row({ dramaId: text, episodeId: text })
const word = row({
  storageKey: text,
  mediaType: oneOf(['word', 'sentence']),
  wordKor: text,
  roman: text,
  meaningEn: text,
  meaningI18n: absent(mapOf(optional(text))),
  mediaVersion: number,
})
const PathSchema = row({
  units: list(row({ id: text, title: text, tone, unitOrder: number, nodeIds: list(text) })),
  nodes: list(
    row({
      id: text,
      kind: oneOf(HOME_LEARNING_PATH_NODE_KINDS),
      label: text,
      lessonTitle: text,
      subtitle: text,
      unitId: text,
      unitOrder: number,
      unitTitle: text,
      status: oneOf(['available', 'complete', 'active', 'locked']),
      tone,
      align: oneOf(['center', 'left', 'leftDeep', 'right', 'rightDeep']),
      groupIndex: number,
      lessonOrder: number,
      thumbnailUrl: nullable(text),
      storyTarget: absent(episode),
      vocaLessonId: absent(text),
    }),
  ),
  storyTargetsByNodeId: mapOf(episode),
  flashCardTargetsByNodeId: mapOf(episode),
  vocaLessonsByNodeId: mapOf(
    row({ id: text, lessonNumber: number, title: text, subtitle: text, words: list(word) }),
  ),
  levelWindows: mapOf(row({ startUnitOrder: number, endUnitOrder: nullable(number) })),
})
const CompletedSchema = row({
  story: list(text),
  flashCard: list(text),
  /** The backend has been heard at least once: before that an account may be much further than this device knows. */
  isTold: absent(boolean),
})
type CompletedEpisodes = Infer<typeof CompletedSchema>

/** Its titles are in one language. */
const pathIn = (language: string) =>
  storedRecord<HomeLearningPathContent>(PathSchema, `home-learning-path-v1:${language}`)
const completedOf = (userId: string) => storedRecord(CompletedSchema, `home-completed-episodes-v1:${userId}`)

/**
 * What the home tab showed last. It stands there in the first frame and without a connection, until the backend
 * has answered.
 */
export const homePathMemory = {
  recallPath: () => pathIn(i18n.language).read() ?? DEFAULT_HOME_LEARNING_PATH_CONTENT,
  rememberPath: (content: HomeLearningPathContent) => pathIn(i18n.language).write(content),

  /** Adds these to the completed episodes that are known, and answers all of them. */
  rememberCompleted(userId: string, more: Partial<CompletedEpisodes>): CompletedEpisodes {
    const held = completedOf(userId).read()
    const all = {
      story: [...new Set([...(held?.story ?? []), ...(more.story ?? [])])],
      flashCard: [...new Set([...(held?.flashCard ?? []), ...(more.flashCard ?? [])])],
      isTold: held?.isTold || more.isTold,
    }
    completedOf(userId).write(all)
    return all
  },
}
