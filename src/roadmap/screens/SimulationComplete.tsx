import { Redirect } from 'expo-router'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getTranslated } from '@/core/contentTranslation'
import { SimulationMedia } from '@/core/simulationMedia'
import { isEpisodeConversationCourseItemType } from '@/courses/courseTypes'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import {
  coerceSimulationCompleteParams,
  type SimulationCompleteParams,
} from '@/navigation/routeParamCoercion'
import { buildHomeHref } from '@/navigation/routerHrefs'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { SimulationCompleteContent } from '@/simulation/SimulationCompleteContent'
import { FadingLoaderModal } from '@/ui/FadingLoaderModal'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { spacing } from '@/ui/tokens'
import { useEpisodeScenePlaybackScreenModel } from '../hooks/useEpisodeScenePlaybackScreenModel'

/** The end of a scene's conversation, which leads on to its flash cards or to the next scene. */
export function SimulationComplete() {
  const { navigation, route } = useLegacyRoute('SimulationComplete', coerceSimulationCompleteParams)
  if (!route.params.videoId && !route.params.courseId) return <Redirect href={buildHomeHref()} />
  return <SimulationCompleteScreen navigation={navigation} params={route.params} />
}

function SimulationCompleteScreen({
  navigation,
  params,
}: {
  navigation: LegacyNavigation
  params: SimulationCompleteParams
}) {
  const { t } = useTranslation(['course', 'common'])
  const insets = useSafeAreaInsets()
  const model = useEpisodeScenePlaybackScreenModel(navigation, params)
  const { nextSimulationCard: next, sceneItem, hasCards } = model
  const nextTitle = isEpisodeConversationCourseItemType(next?.itemType)
    ? t('roadmap.fullScene')
    : getTranslated(next?.title, next?.title_i18n)
  return (
    <>
      <SimulationCompleteContent
        sceneTitle={getTranslated(params.sceneTitle, sceneItem?.title_i18n)}
        avatarUrl={model.avatarUrl}
        progressPercent={model.progressPercent}
        progress={model.progress}
        stats={model.stats}
        currentStreak={model.currentStreak}
        showNextEpisodeCard
        nextEpisodeTitle={nextTitle}
        nextEpisodeCaption={getTranslated(next?.introText, next?.introText_i18n)}
        nextEpisodeThumbnailUrl={next && SimulationMedia.getThumbnailUrl(next.itemId)}
        showStartReviewButton={hasCards}
        onSkip={model.handleSkip}
        onStartReview={model.handleStartReview}
        insetsTop={insets.top}
        insetsBottom={insets.bottom}
        t={t}
      />
      {/* Without cards and without a connection, this is the one way on. */}
      {!hasCards && (
        <IconButton
          icon={CloseIcon}
          label={t('common:buttons.close')}
          onPress={() =>
            navigation.replace(params.sourceScreen ?? 'CourseOverview', { courseId: params.courseId })
          }
          style={[styles.close, { top: insets.top + spacing.sm }]}
        />
      )}
      <FadingLoaderModal visible={model.isWaitingForMedia} />
    </>
  )
}

const styles = StyleSheet.create({ close: { position: 'absolute', left: spacing.sm } })
