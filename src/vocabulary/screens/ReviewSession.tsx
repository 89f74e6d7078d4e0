import { useIsFocused, useNavigation } from 'expo-router'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useAuth } from '@/learner/useAuth'
import { useBackFromLoneScreen } from '@/navigation/useBackFromLoneScreen'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { confirmDialog } from '@/platform/dialog'
import { semanticColors } from '@/ui/semanticColors'
import { WaitingPage } from '@/ui/WaitingPage'
import { KeepGoingModal } from '../components/KeepGoingModal'
import { ReviewItem } from '../components/ReviewItem'
import { useReviewSession } from '../hooks/useReviewSession'
import { NoReviewsDueModal } from '../NoReviewsDueModal'

/** Due words and sentences are said aloud, ten at a time. */
export function ReviewSession() {
  const { t } = useTranslation('review')
  const router = useScreenRouter()
  const isFocused = useIsFocused()
  const { user, isLoading } = useAuth()
  // Also after a reminder, which opens the session with nothing beneath it.
  const exit = () => router.dismissTo('/(tabs)/me')
  useBackFromLoneScreen(useNavigation(), exit)
  const isNobody = !isLoading && !user
  useEffect(() => {
    if (isNobody) router.dismissTo('/(tabs)/me')
  }, [isNobody, router])
  return (
    <View style={styles.page} testID="screen-review-session">
      {user ? (
        <Session key={user.id} userId={user.id} isFocused={isFocused} onExit={exit} />
      ) : (
        <WaitingPage label={t('reviewSession.loadingReview')} onBack={exit} />
      )}
    </View>
  )
}

function Session({ userId, isFocused, onExit }: { userId: string; isFocused: boolean; onExit: () => void }) {
  const { t } = useTranslation('review')
  const { state, send, leave, playAnswer } = useReviewSession(userId, onExit)

  const askToLeave = async () => {
    const answer = await confirmDialog({
      title: t('reviewSession.exitReview'),
      text: t('reviewSession.progressNotSaved'),
      buttons: [
        { key: 'stay', label: t('reviewSession.cancel'), style: 'cancel' },
        { key: 'leave', label: t('reviewSession.exit'), style: 'destructive' },
      ],
    })
    if (answer === 'leave') leave()
  }

  // A notification can put another tab in front: microphone, dialogs and the system's back are its own then.
  if (!isFocused) return null
  switch (state.phase) {
    case 'item':
      return <ReviewItem state={state} send={send} onPlayAnswer={playAnswer} onBack={askToLeave} />
    case 'nothingDue':
      return <NoReviewsDueModal visible onClose={leave} />
    case 'keepGoing':
      return (
        <KeepGoingModal
          onDone={() => send({ type: 'done' })}
          onKeepGoing={() => send({ type: 'loadAgain' })}
        />
      )
    default:
      return (
        <WaitingPage
          label={t(state.phase === 'saving' ? 'reviewSession.savingProgress' : 'reviewSession.loadingReview')}
          hasFailed={state.phase === 'failed'}
          onRetry={() => send({ type: 'loadAgain' })}
          onBack={leave}
        />
      )
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.surface } })
