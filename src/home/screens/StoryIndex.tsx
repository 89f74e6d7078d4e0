import { type Href, Redirect, useLocalSearchParams } from 'expo-router'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { readRoutePayload, readStringParam } from '@/navigation/routeParamReaders'
import { releaseRoutePayload } from '@/navigation/routePayloadRegistry'
import { EmptyState } from '@/ui/EmptyState'
import { ClapperboardIcon } from '@/ui/icons'
import { LearningStatusTopBar } from '@/ui/LearningStatusTopBar'
import { LevelSelectModal } from '@/ui/LevelSelectModal'
import { semanticColors } from '@/ui/semanticColors'
import { useLevelPicker } from '@/ui/useLevelPicker'
import { getRedirectPath } from '../storyRedirect'

/** The story home. Targets that name another screen of the story tab pass through here. */
export function StoryIndex() {
  const payloadId = readStringParam(useLocalSearchParams().payloadId)
  const path = getRedirectPath(readRoutePayload(payloadId))
  if (path && payloadId) return <Redirect href={{ pathname: path, params: { payloadId } } as Href} />
  return <StoryHome payloadId={payloadId} />
}

function StoryHome({ payloadId }: { payloadId: string | undefined }) {
  const { t } = useTranslation('course')
  const { topBar, levelModal } = useLevelPicker()
  const { streakData } = useStreak(useResolvedAuthUserId())
  useEffect(() => () => releaseRoutePayload(payloadId), [payloadId])
  return (
    <View style={styles.page} testID="screen-story">
      <LearningStatusTopBar {...topBar} currentStreak={streakData?.currentStreak} transparent darkTheme />
      <EmptyState
        dark
        icon={ClapperboardIcon}
        title={t('story.emptyTitle')}
        text={t('story.emptyDescription')}
        testID="story-empty"
      />
      <LevelSelectModal {...levelModal} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.night } })
