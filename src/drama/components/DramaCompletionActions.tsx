import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useLearnedTotals } from '@/courses/completionEffects'
import { useCurrentAnonymousUser } from '@/learner/useAuth'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { SimulationCompleteContent } from '@/simulation/SimulationCompleteContent'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { spacing } from '@/ui/tokens'
import { useTouchShield } from '@/ui/useTouchShield'

type Props = {
  title: string
  imageUrl: string | null
  /** The episode that comes next, when there is one. */
  next: { sceneTitle: string; avatarUrl: string | null } | null
  isOnboardingEntry: boolean
  primaryAction: 'go_home' | 'flash_cards'
  onLeave: () => void
  onStartFlashCards: () => void
  onSignUp: () => void
}

const FULL = { part: 1 }

/** The summary of an episode. An anonymous learner's story goes on behind the signup gate. */
export function DramaCompletionActions({ title, imageUrl, next, isOnboardingEntry, ...props }: Props) {
  const { t } = useTranslation(['course', 'common'])
  const { top, bottom } = useSafeAreaInsets()
  const isAnonymous = useCurrentAnonymousUser()
  const userId = useResolvedAuthUserId()
  const { streakData, refreshStreakData } = useStreak(userId)
  const stats = useLearnedTotals(userId)
  useEffect(() => void refreshStreakData(), [refreshStreakData])
  useTouchShield('summary')

  const goesHome = isOnboardingEntry || props.primaryAction === 'go_home'
  /** Texts that this summary has of its own. */
  const ownTexts: Record<string, string> = {
    'simulationComplete.startReviewQuiz': goesHome ? 'story.goHome' : 'simulationComplete.startFlashCards',
    'simulationComplete.skipToNextEpisode': next ? 'story.continueYourStory' : 'common:buttons.next',
  }
  return (
    <>
      <SimulationCompleteContent
        sceneTitle={title}
        avatarUrl={imageUrl}
        backgroundImageUrl={imageUrl}
        progress={FULL}
        progressPercent={100}
        stats={stats}
        currentStreak={streakData?.currentStreak ?? null}
        showNextEpisodeCard={isAnonymous}
        nextEpisodeTitle={next?.sceneTitle ?? t('story.continueYourStory')}
        nextEpisodeCaption={t(isOnboardingEntry ? 'story.firstAccountThenWords' : 'story.firstAccount')}
        nextEpisodeThumbnailUrl={next?.avatarUrl ?? imageUrl}
        onSkip={props.onSignUp}
        showStartReviewButton={!(isOnboardingEntry && isAnonymous)}
        onStartReview={goesHome ? props.onLeave : props.onStartFlashCards}
        insetsTop={top}
        insetsBottom={bottom}
        t={(key) => t(ownTexts[key] ?? key)}
      />
      {!goesHome && (
        <IconButton
          icon={CloseIcon}
          label={t('common:buttons.close')}
          onPress={props.onLeave}
          style={[styles.close, { top: top + spacing.sm }]}
          testID="btn-drama-completion-close"
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ close: { position: 'absolute', left: spacing.sm } })
