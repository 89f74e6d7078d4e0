/*
 * Shows how a finished conversation was graded, with its transcript below, and plays single lines
 * again. The outer component redirects home when the history is empty, and the inner one averages
 * the scores, from which the grade, the tracking and the `hasMistakes` flag all follow. Prompts
 * and the learner's own recordings share one excerpt player, whose `playingId` tells the list what
 * is sounding. Pressing the button stops that player, tracks the end and replaces this screen with
 * the item completion.
 */
import { Redirect } from 'expo-router'
import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { coerceSimulationResultParams, type SimulationResultParams } from '@/navigation/routeParamCoercion'
import { buildHomeHref } from '@/navigation/routerHrefs'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { getNormalizedUserRecordingUri } from '@/speech/getNormalizedUserRecordingUri'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { SimulationResultTranscriptList } from '../components/SimulationResultTranscriptList'
import { useExcerptPlayer } from '../hooks/useExcerptPlayer'
import { getAverageScore, getOverallGrade, isExcellent } from '../model/grades'
import type { SimulationHistoryEntry } from '../model/historyEntry'
import { useVideoSimulationTracking } from '../useVideoSimulationTracking'

/** The grade of a whole conversation, and every line of it to hear again. Its address alone knows of none. */
export function SimulationResult() {
  const { navigation, route } = useLegacyRoute('SimulationResult', coerceSimulationResultParams)
  // The check sits in a component of its own, so the hooks in `SimulationReport` run only when
  // there is at least one entry, and no hook there is called conditionally.
  if (route.params.history.length === 0) return <Redirect href={buildHomeHref()} />
  return <SimulationReport navigation={navigation} params={route.params} />
}

function SimulationReport({
  navigation,
  params,
}: {
  navigation: LegacyNavigation
  params: SimulationResultParams
}) {
  const { t } = useTranslation('video')
  const insets = useSafeAreaInsets()
  const { videoId, courseId, isCourseCompleted } = params
  // The cast checks nothing at run time. It rests on the sender putting a run's own history into
  // the route, as `toResult` does.
  const history = params.history as SimulationHistoryEntry[]
  const { averageScore, entriesWithScores } = getAverageScore(history)
  const grade = getOverallGrade(averageScore, t)
  const replay = useExcerptPlayer('SimulationResultScreen')
  const { trackResultView, trackResultDone } = useVideoSimulationTracking()
  // A ref changes at once, without waiting for a render, so a second quick press already finds it
  // set and neither tracks nor navigates twice.
  const hasLeft = useRef(false)

  useEffect(() => {
    // Runs after the first render, and again whenever one of the listed values changes.
    trackResultView(videoId, averageScore, history.length, entriesWithScores, courseId)
  }, [trackResultView, videoId, averageScore, history.length, entriesWithScores, courseId])

  const handleNext = () => {
    if (hasLeft.current) return
    hasLeft.current = true
    // Stopped before the screen is replaced, so that a line still playing does not run on into the
    // next screen.
    replay.stop()
    trackResultDone(videoId, averageScore, courseId, isCourseCompleted)
    const { courseTitle, itemType, itemId, sceneId, talkingStyle } = params
    // The course item's title is preferred over the simulation's own. `hasMistakes` is judged by
    // the average alone: one weak line does not set it as long as the average still counts as
    // excellent.
    navigation.replace('CourseItemCompletion', {
      courseId,
      courseTitle,
      isCourseCompleted,
      itemType,
      itemId,
      itemTitle: params.sourceCourseItemTitle || params.itemTitle,
      sceneId,
      talkingStyle,
      hasMistakes: !isExcellent(averageScore),
    })
  }

  return (
    <View style={styles.screen} testID="screen-simulation-result">
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: insets.top + spacing.xl }]}>
        <View style={styles.report}>
          <AppText variant="label" weight="semibold" color="lineStrong" center accessibilityRole="header">
            {t('result.title')}
          </AppText>
          <AppText variant="title" center style={{ color: grade.color }} testID="simulation-result-grade">
            {grade.label} {grade.emoji}
          </AppText>
          <AppText variant="label" weight="regular" color="lineStrong" center>
            {grade.message}
          </AppText>
        </View>
        <SimulationResultTranscriptList
          displayCharacterName={params.characterName || t('result.character')}
          entries={history}
          videoId={videoId}
          playingId={replay.playingId}
          onPlayPrompt={(id, window) =>
            replay.toggle({ id, uri: params.separatedAudioUrl || params.videoUrl, ...window })
          }
          onPlaySelection={(id, uri) => replay.toggle({ id, uri: getNormalizedUserRecordingUri(uri) })}
        />
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, spacing.lg) }]}>
        <Button
          kind="dark"
          title={t('result.next')}
          onPress={handleNext}
          testID="btn-simulation-result-next"
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.white },
  content: { gap: spacing.xl, padding: spacing.screen },
  report: {
    gap: spacing.xs,
    padding: spacing.xl,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.ink,
  },
  footer: {
    paddingHorizontal: spacing.screen,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: semanticColors.line,
  },
})
