import { type Href, Redirect, useIsFocused, useLocalSearchParams } from 'expo-router'
import { useEffect, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useAppStore } from '@/core/useAppStore'
import { useDramaCatalog } from '@/drama/useDramaCatalog'
import { readRoutePayload, readStringParam } from '@/navigation/routeParamReaders'
import { releaseRoutePayload } from '@/navigation/routePayloadRegistry'
import { buildDramaEpisodeHref } from '@/navigation/routerHrefs'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { ClockColor } from '@/ui/ClockColor'
import { semanticColors } from '@/ui/semanticColors'
import { WaitingPage } from '@/ui/WaitingPage'
import { LearningStatus } from '../components/LearningStatus'
import { StoryHomeContent } from '../components/StoryHomeContent'
import { createStoryFromPublishedCatalog } from '../model/publishedStory'
import { getRedirectPath } from '../storyRedirect'

/** The story home. Targets that name another screen of the story tab pass through here. */
export function StoryIndex() {
  const payloadId = readStringParam(useLocalSearchParams().payloadId)
  const path = getRedirectPath(readRoutePayload(payloadId))
  if (path && payloadId) return <Redirect href={{ pathname: path, params: { payloadId } } as Href} />
  // Whoever is led here begins at its top, not where they had scrolled to.
  return <StoryHome key={payloadId} payloadId={payloadId} />
}

function StoryHome({ payloadId }: { payloadId: string | undefined }) {
  const locale = useTranslation().i18n.language
  const router = useScreenRouter()
  const isFocused = useIsFocused()
  const userLevel = useAppStore((state) => state.userProfile?.korean_level ?? null)
  const { dramas, hasFailed, retry } = useDramaCatalog()
  const story = useMemo(() => createStoryFromPublishedCatalog(dramas ?? [], locale), [dramas, locale])
  useEffect(() => () => releaseRoutePayload(payloadId), [payloadId])
  return (
    <View style={styles.page} testID="screen-story">
      {isFocused && <ClockColor color="light" />}
      <LearningStatus transparent darkTheme />
      {dramas ? (
        <StoryHomeContent
          story={story}
          userLevel={userLevel}
          onStoryPress={({ dramaId }) => router.push(buildDramaEpisodeHref({ dramaId, locale }))}
        />
      ) : (
        <WaitingPage dark hasFailed={hasFailed} onRetry={retry} testID="story-home-loading" />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.night } })
