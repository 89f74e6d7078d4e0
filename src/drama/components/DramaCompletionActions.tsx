import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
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
  isOnboardingEntry: boolean
  primaryAction: 'go_home' | 'flash_cards'
  selectedChoiceCount: number
  learningItemCount: number
  onLeave: () => void
  onStartFlashCards: () => void
  onSignUp: () => void
}

/** The summary of an episode. An anonymous learner's story goes on behind the signup gate. */
export function DramaCompletionActions({ title, imageUrl, isOnboardingEntry, ...props }: Props) {
  const { t } = useTranslation(['course', 'common'])
  const { top, bottom } = useSafeAreaInsets()
  const isAnonymous = useCurrentAnonymousUser()
  const userId = useResolvedAuthUserId()
  const { streakData, refreshStreakData } = useStreak(userId)
  useEffect(() => void refreshStreakData(), [refreshStreakData])
  useTouchShield('summary')
  // The episode counts for today, also where the backend has yet to hear of it.
  const isCounted = !userId || streakData?.todayHasActivity
  const currentStreak = (streakData?.currentStreak ?? 0) + (isCounted ? 0 : 1)

  const goesHome = isOnboardingEntry || props.primaryAction === 'go_home'
  const buttonKey = goesHome ? 'story.goHome' : 'simulationComplete.startFlashCards'
  return (
    <>
      <SimulationCompleteContent
        sceneTitle={title}
        avatarUrl={imageUrl}
        backgroundImageUrl={imageUrl}
        progress={useSharedValue(1)}
        progressPercent={100}
        stats={{ total_words: props.selectedChoiceCount, total_phrases: props.learningItemCount }}
        currentStreak={currentStreak}
        showNextEpisodeCard={isAnonymous}
        nextEpisodeTitle={t('story.continueYourStory')}
        nextEpisodeThumbnailUrl={imageUrl}
        onSkip={props.onSignUp}
        showStartReviewButton={!(isOnboardingEntry && isAnonymous)}
        onStartReview={goesHome ? props.onLeave : props.onStartFlashCards}
        insetsTop={top}
        insetsBottom={bottom}
        t={(key) => t(key === 'simulationComplete.startReviewQuiz' ? buttonKey : key)}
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
