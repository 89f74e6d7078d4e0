import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { BackHandler, StyleSheet, View } from 'react-native'
import { useAppStore } from '@/core/useAppStore'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import type { LegacyNavigation, LegacyRoute } from '@/navigation/legacyNavigationAdapter'
import { confirmDialog } from '@/platform/dialog'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { BookIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { WaitingPage } from '@/ui/WaitingPage'
import { LessonPlayer } from '../components/LessonPlayer'
import { useLessonCards } from '../hooks/useLessonCards'
import { useLessonExit } from '../hooks/useLessonExit'
import { describeLesson } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'

type LessonContentScreenProps = {
  navigation: LegacyNavigation
  route: LegacyRoute<LessonContentParams>
  opening?: string
}

/** Plays any lesson, card by card. */
export function LessonContentScreen({ navigation, route, ...props }: LessonContentScreenProps) {
  const { t } = useTranslation(['lessons', 'common'])
  const userId = useResolvedAuthUserId()
  const isAnonymous = useAppStore(({ user }) => user?.is_anonymous === true)
  // What a lesson is stays as it was opened, whatever changes around it.
  const [params] = useState(route.params)
  const [facts] = useState(() => describeLesson(params, isAnonymous))
  const opening = params.hideCloseButtonOnOnboarding ? `first ${params.lessonId}` : (props.opening ?? '')
  const lesson = useLessonCards(params, facts, userId, opening)
  const isMissing = !params.preloadedLessonData
  useBlockedBack(params.disableHardwareBackOnOnboarding === true && !isMissing)
  const leave = useLessonExit(params, facts, navigation)

  useEffect(() => {
    if (!isMissing || !navigation.canGoBack()) return
    void confirmDialog({ title: t('common:common.error'), text: t('list.dataMissing') })
    navigation.goBack()
  }, [isMissing, navigation, t])

  if (lesson.status === 'ready' && lesson.cards.length > 0)
    return (
      <LessonPlayer
        params={params}
        facts={facts}
        opening={opening}
        cards={lesson.cards}
        navigation={navigation}
        userId={userId}
        leave={leave}
      />
    )
  if (lesson.status === 'loading')
    return <WaitingPage onBack={params.hideCloseButtonOnOnboarding ? undefined : leave} />
  if (lesson.status === 'failed') return <WaitingPage hasFailed onRetry={lesson.retry} onBack={leave} />
  return (
    <View style={styles.page}>
      <EmptyState icon={BookIcon} title={t('screens.lessonContent.lessonNotFound')}>
        <Button title={t('screens.lesson.goBack')} onPress={leave} />
      </EmptyState>
    </View>
  )
}

/** From the first moment on, also while the lesson still loads. */
function useBlockedBack(isBlocked: boolean) {
  useEffect(() => {
    if (!isBlocked) return
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true)
    return () => subscription.remove()
  }, [isBlocked])
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: semanticColors.white },
})
