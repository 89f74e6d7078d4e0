import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList, RefreshControl, StyleSheet, View } from 'react-native'
import { isConnectionFailure } from '@/core/connectionFailure'
import { getDifficultyInfo } from '@/core/difficultyInfo'
import { LoggerService } from '@/core/loggerService'
import type { LessonWithProgress } from '@/core/records/lesson'
import { useAppStore } from '@/core/useAppStore'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import type { LegacyNavigation, LegacyRoute } from '@/navigation/legacyNavigationAdapter'
import type { LessonMainParams } from '@/navigation/routeParamCoercion'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { FadingLoaderModal } from '@/ui/FadingLoaderModal'
import { useFailure } from '@/ui/failure'
import { IconButton } from '@/ui/IconButton'
import { BookIcon } from '@/ui/icons'
import { StyledSafeAreaView } from '@/ui/StyledSafeAreaView'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'
import { CardLessonSettingsModal } from '../components/CardLessonSettingsModal'
import { CategoryChips } from '../components/CategoryChips'
import { EmptyLessonList } from '../components/EmptyLessonList'
import { ChevronLeftIcon } from '../components/icons'
import { LessonProgressCard } from '../components/LessonProgressCard'
import { isAuthenticationError, useAllLessonsWithProgress } from '../hooks/useAllLessonsWithProgress'
import { useLessonCategories } from '../hooks/useLessonCategories'
import { useLessonMainNavigation } from '../hooks/useLessonMainNavigation'
import { useLessonTracking } from '../useLessonTracking'

export type LessonScreenProps = { navigation: LegacyNavigation; route: LegacyRoute<LessonMainParams> }

/** The library's card lessons. */
export function LessonScreen({ navigation, route }: LessonScreenProps) {
  const { t } = useTranslation(['lessons', 'common'])
  const failure = useFailure()
  const { difficulty } = route.params
  const userId = useResolvedAuthUserId()
  const profileId = useAppStore(({ userProfile }) => userProfile?.id)
  const hasProfileFailed = useProfileGuard()
  const { data, error, refetch } = useAllLessonsWithProgress()
  const lessons = difficulty ? data?.filter(({ korean_level }) => korean_level === difficulty) : data
  const { categories, isLoading, selectedId, selectCategory } = useLessonCategories(lessons)
  const tracking = useLessonTracking()
  const opener = useLessonMainNavigation(navigation, tracking)
  const [isRefreshing, setRefreshing] = useState(false)
  const [isEntryPending, setEntryPending] = useState(false)
  const entry = useRef(false)

  // A list that is on its way is new enough, and nobody's list is none.
  useFocusEffect(
    useCallback(() => {
      if (profileId) void refetch({ cancelRefetch: false })
    }, [refetch, profileId]),
  )

  const refresh = async () => {
    setRefreshing(true)
    await refetch()
    setRefreshing(false)
  }

  const open = async (lesson: LessonWithProgress) => {
    if (entry.current) return
    entry.current = true
    setEntryPending(true)
    tracking.trackLessonView(lesson.id, lesson.lesson_number, lesson.korean_level)
    if (userId) await opener.proceedWithLesson(lesson)
    entry.current = false
    setEntryPending(false)
  }

  // Whoever is signed in and has no profile could not reach the backend: another sign-in would not help.
  const isConnectionLost =
    isConnectionFailure(error) || (Boolean(userId) && (hasProfileFailed || isAuthenticationError(error)))
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : navigation.replace('Library'))

  if (!data && (error || hasProfileFailed))
    return (
      <StyledSafeAreaView edges={['top']} style={styles.screen}>
        <EmptyState
          icon={BookIcon}
          title={t('screens.lesson.error')}
          text={
            isConnectionLost
              ? failure.text
              : error instanceof Error
                ? error.message
                : t('screens.lesson.errorMessage')
          }
        >
          <Button title={t('screens.lesson.tryAgain')} onPress={refresh} loading={isRefreshing} />
          <Button kind="quiet" title={t('screens.lesson.goBack')} onPress={leave} />
        </EmptyState>
      </StyledSafeAreaView>
    )

  const shown = isLoading
    ? []
    : (lessons ?? []).filter(({ category_id }) => !selectedId || category_id === selectedId)
  const level = getDifficultyInfo(difficulty)
  const title = level ? t(level.labelKey) : difficulty ? '' : t('screens.lesson.title')
  return (
    <StyledSafeAreaView edges={['top']} style={styles.screen} testID="screen-lesson-main">
      <View style={styles.header}>
        <IconButton icon={ChevronLeftIcon} label={t('screens.lesson.goBack')} size={28} onPress={leave} />
        <AppText variant="heading" accessibilityRole="header">
          {title}
        </AppText>
        <View style={styles.balance} />
      </View>
      {!isLoading && categories.length > 0 && (
        <CategoryChips categories={categories} selectedId={selectedId} onSelect={selectCategory} />
      )}
      <FlatList
        data={shown}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <LessonProgressCard lesson={item} dayNumber={index + 1} onPress={open} />
        )}
        ListEmptyComponent={
          <EmptyLessonList
            isLoading={!data || isLoading}
            noLessonsLabel={t('screens.lesson.noLessonsLevel')}
          />
        }
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.cards}
      />
      <FadingLoaderModal visible={opener.isPreloadingAssets || isEntryPending} />
      {opener.selectedCardLesson && (
        <CardLessonSettingsModal
          isVisible={opener.showCardModal}
          lesson={opener.selectedCardLesson}
          onClose={opener.closeCardModal}
          onStartLesson={opener.handleStartCardLesson}
        />
      )}
    </StyledSafeAreaView>
  )
}

/** Lessons belong to a profile: it is loaded when nobody else does. True when that has failed. */
function useProfileGuard(): boolean {
  const isMissing = useAppStore(({ userProfile, isProfileLoading }) => !userProfile?.id && !isProfileLoading)
  const loadUserProfile = useAppStore((store) => store.loadUserProfile)
  const hasFailed = useAppStore(({ profileError }) => profileError !== null)
  useEffect(() => {
    if (!isMissing || hasFailed) return
    loadUserProfile().catch((error: unknown) =>
      LoggerService.error('LessonScreen', 'Failed to load user profile', error),
    )
  }, [isMissing, hasFailed, loadUserProfile])
  return isMissing && hasFailed
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.surface },
  header: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.sm,
  },
  balance: { width: touchTarget },
  list: { flex: 1 },
  cards: { flexGrow: 1, gap: spacing.md, padding: spacing.screen, paddingTop: spacing.sm },
})
