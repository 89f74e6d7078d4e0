import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { radius, spacing } from '@/ui/tokens'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import type { WordExercise } from '../model/wordExercise'
import { dark } from './look'
import { RevealCountdown } from './RevealCountdown'

type Props = { exercise: WordExercise; onTogglePause: () => void; onContinue: () => void }

export function ClozeFeedbackCard({ exercise, onTogglePause, onContinue }: Props) {
  const { t } = useTranslation('common')
  const { verdict, isPaused, secondsLeft } = exercise
  const next = (
    <Button
      title={t('chat.cloze.continue')}
      kind="success"
      onPress={onContinue}
      testID="btn-chat-cloze-continue"
    />
  )
  if (verdict === 'revealed') return <Revealed>{next}</Revealed>
  const isRight = verdict === 'right'
  return (
    <View style={[styles.card, isRight ? styles.right : styles.wrong]} testID="chat-cloze-feedback">
      <AppText role="alert" weight="semibold" color={isRight ? 'greenSuccess' : 'point'}>
        {t(isRight ? 'chat.cloze.correct' : 'chat.cloze.wrong')}
      </AppText>
      {isRight ? (
        next
      ) : (
        <RevealCountdown
          text={t(isPaused ? 'chat.cloze.wrongCountdownPaused' : 'chat.cloze.wrongCountdown', {
            n: secondsLeft,
          })}
          isPaused={isPaused}
          onTogglePause={onTogglePause}
        />
      )}
    </View>
  )
}

/** The word that was pressed last can't be pressed any more. */
function Revealed({ children }: { children: ReactNode }) {
  return (
    <View ref={useFollowingFocus()} collapsable={false}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { padding: spacing.md, borderRadius: radius.lg },
  right: { gap: spacing.sm, backgroundColor: dark.right },
  wrong: { paddingBottom: 0, backgroundColor: dark.wrong },
})
