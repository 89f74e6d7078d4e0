import MessageCircleMore from 'lucide-react-native/icons/message-circle-more'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { StreakCard } from '@/streaks/StreakCard'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { CardModal } from '@/ui/CardModal'
import { EmptyState } from '@/ui/EmptyState'
import { useFailure } from '@/ui/failure'
import { IconButton } from '@/ui/IconButton'
import { icon, SettingsIcon } from '@/ui/icons'
import { Placeholder } from '@/ui/Placeholder'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing, touchTarget } from '@/ui/tokens'
import { NoReviewsDueModal } from '@/vocabulary/NoReviewsDueModal'
import { ReviewSessionCard } from '@/vocabulary/ReviewSessionCard'
import { WeeklyLearningCard } from '../components/WeeklyLearningCard'
import { DailyPopup } from '../DailyPopup'
import { useMe } from '../hooks/useMe'

const FeedbackIcon = icon(MessageCircleMore)
const STREAK_CARD_HEIGHT = 150

/** The learner's own page. */
export function Me() {
  const { t } = useTranslation(['review', 'profile', 'common', 'feedback'])
  const failure = useFailure()
  const router = useScreenRouter()
  const { top } = useSafeAreaInsets()
  const me = useMe()
  const [isCommunityShown, setCommunityShown] = useState(false)
  const hideCommunity = () => setCommunityShown(false)
  const hasFailed = me.hasQueueFailed || me.hasStatsFailed || (!me.streakData && !me.isStreakComing)
  return (
    <View style={styles.page} testID="screen-review">
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + spacing.sm }]}>
        <View style={styles.head}>
          <AppText variant="title" accessibilityRole="header" style={styles.title}>
            {t('screen.weeklyProgress')}
          </AppText>
          <IconButton
            icon={SettingsIcon}
            label={t('profile:header.openSettings')}
            onPress={() => router.push('/(tabs)/me/profile')}
            testID="btn-settings"
          />
        </View>
        {me.isStreakComing && <Placeholder height={STREAK_CARD_HEIGHT} />}
        <StreakCard streakData={me.streakData} onPress={() => router.push('/(tabs)/me/streak-detail')} />
        {!me.hasQueueFailed && (
          <ReviewSessionCard
            newCount={me.dueCount}
            isStartingReview={me.isStartingReview}
            onStartReview={me.startReview}
          />
        )}
        {hasFailed && (
          <View>
            {/* Without a picture, so that on a low screen the button stays clear of the feedback's. */}
            <EmptyState title={t('common:waiting.failed')} text={failure.text}>
              <Button title={t('common:waiting.retry')} onPress={me.refresh} testID="btn-me-retry" />
            </EmptyState>
          </View>
        )}
        {!me.hasStatsFailed && <WeeklyLearningCard figures={me.figures} />}
      </ScrollView>
      <PressableScale
        accessibilityLabel={t('screen.openFeedback')}
        hitSlop={12}
        pressedScale={0.92}
        onPress={() => setCommunityShown(true)}
        style={styles.feedback}
        testID="native-feedback-fab"
      >
        <FeedbackIcon size={22} color={semanticColors.white} />
      </PressableScale>
      <CardModal
        bare
        visible={isCommunityShown}
        label={t('feedback:dailyPopup.getPronunciationFeedback')}
        onBack={hideCommunity}
      >
        <DailyPopup onClose={hideCommunity} onJoinDiscord={hideCommunity} />
      </CardModal>
      <NoReviewsDueModal visible={me.isNothingDueShown} onClose={me.closeNothingDue} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.surface },
  // The end of the page can be scrolled clear of the feedback button.
  content: { paddingHorizontal: spacing.screen, paddingBottom: 96, gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  feedback: {
    position: 'absolute',
    right: spacing.xl,
    bottom: spacing.xl,
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.ink,
    ...shadow.raised,
  },
})
