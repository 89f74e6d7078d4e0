import { getSceneExecutionOrder, type SceneSection } from '../sceneSections'

export type LessonResumeSectionStatus = 'completed' | 'active' | 'locked'

/** A step's look follows its place before, at or after the one that the learner has reached. */
export function getStatus(
  step: SceneSection,
  activeSection: SceneSection,
  allSectionsComplete: boolean,
  hasTeaching: boolean,
): LessonResumeSectionStatus {
  if (allSectionsComplete) return 'completed'
  const order = getSceneExecutionOrder(hasTeaching)
  const [place, reached] = [order.indexOf(step), order.indexOf(activeSection)]
  if (place < 0 || place > reached) return 'locked'
  return place === reached ? 'active' : 'completed'
}
