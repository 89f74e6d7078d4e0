import flame from '@assets/flame.png'
import greyFlame from '@assets/flame-gray.png'
import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import { useTranslation } from 'react-i18next'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isSingular } from '@/core/i18n'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { buildHomeHref } from '@/navigation/routerHrefs'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { WaitingPage } from '@/ui/WaitingPage'
import { MonthPanel } from '../components/MonthPanel'

const BackArrow = icon(ChevronLeft)
const ORANGE = '#F4691F'

/** The streak's own page, in the stacks of the story and the me tab. */
export function StreakDetail() {
  const router = useScreenRouter()
  return (
    <StreakDetailScreen
      onBack={() => (router.canGoBack() ? router.back() : router.replace(buildHomeHref()))}
    />
  )
}

export function StreakDetailScreen({
  navigation,
  onBack,
}: {
  navigation?: { goBack: () => void }
  onBack?: () => void
}) {
  const { t } = useTranslation('profile')
  const { top, bottom } = useSafeAreaInsets()
  const { isLow } = useAppWindow()
  const userId = useResolvedAuthUserId()
  const { streakData, calendarData, isLoading, refreshStreakData, loadMonthlyCalendar } = useStreak(userId)
  const isLit = streakData?.todayHasActivity === true
  const color = { color: isLit ? ORANGE : semanticColors.inkFaint }

  if (!streakData)
    return (
      <WaitingPage
        hasFailed={Boolean(userId) && !isLoading}
        onRetry={refreshStreakData}
        label={t('streak.loadingLabel', 'Loading streak data...')}
        onBack={onBack ?? navigation?.goBack}
      />
    )
  return (
    <View style={[styles.screen, { paddingTop: top }]} testID="screen-streak-detail">
      <IconButton
        icon={BackArrow}
        color="black"
        size={28}
        label={t('streak.back', 'Back')}
        onPress={onBack ?? navigation?.goBack}
        style={styles.back}
        testID="btn-streak-detail-back"
      />
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + spacing.xxl }}>
        <View style={styles.head}>
          <Image
            source={isLit ? flame : greyFlame}
            style={[styles.flame, isLow && styles.lowFlame, !isLit && styles.out]}
          />
          <AppText weight="semibold" style={[styles.number, color]} testID="streak-detail-number">
            {streakData.currentStreak}
          </AppText>
          <AppText variant="heading" style={color}>
            {t(isSingular(streakData.currentStreak) ? 'streak.oneDayStreak' : 'streak.daysStreak')}
          </AppText>
        </View>
        <MonthPanel key={userId} calendarData={calendarData} loadMonthlyCalendar={loadMonthlyCalendar} />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.white },
  back: { marginLeft: spacing.sm },
  head: { alignItems: 'center', marginBottom: spacing.xl },
  flame: { width: 192, height: 192 },
  // Today's small flame, in the month's last weeks too, is seen without scrolling.
  lowFlame: { width: 88, height: 88 },
  out: { opacity: 0.5 },
  number: { fontSize: 64, lineHeight: 76 },
})
