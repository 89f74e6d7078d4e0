import { useCallback, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { UIEvents } from '@/core/analyticsEvents'
import { usePostHogCapture } from '@/core/usePostHogCapture'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { Button } from '@/ui/Button'
import { CenterToast } from '@/ui/CenterToast'
import { EmptyState } from '@/ui/EmptyState'
import { FadingLoaderModal } from '@/ui/FadingLoaderModal'
import { getFailureAdvice, useFailure } from '@/ui/failure'
import { SparklesIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { GhostPath } from '../components/GhostPath'
import { HomeLearningPathNextCourseFeedbackModal } from '../components/HomeLearningPathNextCourseFeedbackModal'
import { HomePath } from '../components/HomePath'
import { HomeTopStartButton } from '../components/HomeTopStartButton'
import { LearningStatus } from '../components/LearningStatus'
import { PathGround } from '../components/PathGround'
import { getHomeLearningPathNodeColors } from '../homeLearningPath'
import { useCurrentUnit } from '../hooks/useCurrentUnit'
import { useHomeLearningPath } from '../hooks/useHomeLearningPath'
import { useOpenNode } from '../hooks/useOpenNode'

/** The learner's path, with the way on always in reach. */
export function HomeLearningPathScreen() {
  const { t } = useTranslation('common')
  const failure = useFailure()
  const router = useScreenRouter()
  const { capture } = usePostHogCapture()
  const path = useHomeLearningPath()
  const { learningPathContent, activeNode, completedCount, hasFailed, reload } = path
  const { units, nodes } = learningPathContent
  const { currentUnitOrder, trackScroll } = useCurrentUnit(path)
  const [isGivingFeedback, setGivingFeedback] = useState(false)
  const notice = useNotice()
  const { openNode, isPreparing } = useOpenNode(
    learningPathContent,
    useCallback(
      (isConnectionLost) => {
        notice.show(isConnectionLost ? getFailureAdvice() : t('home.notReady.text'))
        void reload()
      },
      [notice.show, reload, t],
    ),
  )

  const openRoleplay = () => {
    capture(UIEvents.BUTTON_CLICKED, {
      button_name: 'home_roleplay_nudge',
      source_screen: 'HomeLearningPath',
      destination: 'library_roleplay',
    })
    router.push({ pathname: '/(tabs)/library/tabs/roleplay', params: { returnTo: '/(tabs)/home' } })
  }

  const currentUnit = units.find((unit) => unit.unitOrder === currentUnitOrder)
  const startCard = (
    <HomeTopStartButton
      activeNode={activeNode}
      colors={getHomeLearningPathNodeColors({ tone: activeNode?.tone ?? 'gray' })}
      hasCompletedCourse={nodes.length > 0 && completedCount >= nodes.length}
      onFeedback={() => setGivingFeedback(true)}
      onStart={() => activeNode && openNode(activeNode)}
    />
  )
  return (
    <View style={styles.page} testID="screen-home">
      <PathGround tone={currentUnit?.tone ?? 'coral'} />
      <LearningStatus transparent />
      {nodes.length > 0 ? (
        <>
          {startCard}
          <HomePath
            path={path}
            currentUnitOrder={currentUnitOrder}
            onScroll={trackScroll}
            onStart={openNode}
            onOpenRoleplay={openRoleplay}
          />
        </>
      ) : hasFailed ? (
        <EmptyState
          icon={SparklesIcon}
          title={t('home.failed.title')}
          text={failure.text}
          testID="home-path-failed"
        >
          <Button title={t('home.failed.retry')} onPress={reload} testID="home-path-retry" />
        </EmptyState>
      ) : (
        <>
          {startCard}
          <GhostPath />
        </>
      )}
      <HomeLearningPathNextCourseFeedbackModal
        visible={isGivingFeedback}
        completedCount={completedCount}
        lessonCount={nodes.length}
        onClose={() => setGivingFeedback(false)}
      />
      <CenterToast
        visible={notice.text !== null}
        title={t('home.notReady.title')}
        message={notice.text ?? ''}
      />
      <FadingLoaderModal visible={isPreparing} />
    </View>
  )
}

const NOTICE_MS = 3000

function useNotice() {
  const [notice, setNotice] = useState<{ text: string } | null>(null)
  useEffect(() => {
    if (!notice) return
    const timer = setTimeout(() => setNotice(null), NOTICE_MS)
    return () => clearTimeout(timer)
  }, [notice])
  return { text: notice?.text ?? null, show: useCallback((text: string) => setNotice({ text }), []) }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.white } })
