import { useTranslation } from 'react-i18next'
import type { HomeLearningPathDisplayNode } from '../types'

/** What the controls say that start a node. */
export function useStartTexts(node: HomeLearningPathDisplayNode) {
  const { t } = useTranslation('common')
  const title = t(`home.start.${node.kind}`)
  const displayTitle = node.unitTitle.trim() || node.lessonTitle
  return { title, displayTitle, accessibilityLabel: `${title} ${displayTitle}` }
}
