import { memo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { shallow } from 'zustand/shallow'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { column, spacing } from '@/ui/tokens'
import type { LessonAction } from '../model/lessonAction'
import { ChevronRightIcon } from './icons'

/** The one thing to do now. Its height is the same for every action, so that nothing jumps. */
export const LessonActionButton = memo(ActionButton, (before, now) => {
  return before.isEnding === now.isEnding && shallow(before.action, now.action)
})

function ActionButton({ action, isEnding }: { action: LessonAction; isEnding: boolean }) {
  const { t } = useTranslation('lessons')
  const text = (name: 'submit' | 'continue' | 'next' | 'complete') => t(`screens.lessonContent.${name}`)
  const verdict = (isCorrect: boolean) =>
    t(isCorrect ? 'components.quizResultModal.correct' : 'components.quizResultModal.incorrect')
  switch (action.kind) {
    case 'submit':
      return (
        <Button
          kind="dark"
          title={text('submit')}
          disabled={!action.isReady}
          onPress={action.onPress}
          testID="btn-lesson-submit"
        />
      )
    case 'result':
      return (
        <Button
          kind={action.isCorrect ? 'success' : 'primary'}
          loading={isEnding}
          title={action.isCorrect ? text('continue') : verdict(false)}
          onPress={action.onPress}
          testID="btn-lesson-continue"
        />
      )
    case 'confirmSpoken':
      return (
        <Button
          kind={action.isCorrect ? 'success' : 'primary'}
          loading={isEnding}
          title={verdict(action.isCorrect)}
          onPress={action.onPress}
          testID="btn-lesson-pronunciation-decision"
        />
      )
    case 'next':
      return (
        <Button
          kind="dark"
          title={text(action.isLast ? 'complete' : 'next')}
          iconAfter={action.isLast ? undefined : <ChevronRightIcon size={20} color={semanticColors.white} />}
          loading={isEnding}
          onPress={action.onPress}
          testID="btn-lesson-next"
        />
      )
    case 'wait':
      return <View style={styles.wait} />
  }
}

export function LessonFooter({ bottom, children }: { bottom: number; children: ReactNode }) {
  return <View style={[styles.footer, { paddingBottom: bottom + spacing.md }]}>{children}</View>
}

const styles = StyleSheet.create({
  footer: {
    ...column,
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.screen,
    backgroundColor: semanticColors.white,
  },
  wait: { height: 56 },
})
