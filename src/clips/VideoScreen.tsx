import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { ExploreParams } from '@/navigation/routeParamCoercion'
import { Button } from '@/ui/Button'
import { ClockColor } from '@/ui/ClockColor'
import { EmptyState } from '@/ui/EmptyState'
import { PlayIcon } from '@/ui/icons'
import { LinearGradient } from '@/ui/LinearGradient'
import { spacing } from '@/ui/tokens'
import { WaitingPage } from '@/ui/WaitingPage'
import { ClipBookmarkModal } from './components/ClipBookmarkModal'
import { ClipSaveToast } from './components/ClipSaveToast'
import { ClipThemeTabs } from './components/ClipThemeTabs'
import { clipColors } from './components/clipLook'
import { FreeTutoringModal } from './components/FreeTutoringModal'
import { Shorts } from './components/Shorts'
import { ShortsGuideModal } from './components/ShortsGuideModal'
import { ShortsSkeleton } from './components/ShortsSkeleton'
import { useClipFeed } from './hooks/useClipFeed'
import { useFirstVisitGuide, useFreeTutoringInvitation } from './hooks/useShownOnce'
import { useTopicCompletionReport } from './hooks/useTopicCompletionReport'
import { useVideoSavedStore } from './services/videoSavedStore'
import { useVideoWatchHistoryStore } from './services/videoWatchHistoryStore'

const SHADE = ['rgba(0, 0, 0, 0.7)', 'rgba(0, 0, 0, 0)']

type VideoScreenProps = {
  routeParams?: ExploreParams
  onClearFreeTutoringModalParam?: () => void
  /** Leaves the one clip of a link for the whole feed. */
  onClearVideoIdParam?: () => void
}

/** The clips feed. */
export function VideoScreen({
  routeParams,
  onClearFreeTutoringModalParam,
  onClearVideoIdParam,
}: VideoScreenProps) {
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  const isFocused = useIsFocused()
  const linkedId = routeParams?.videoId || undefined
  const feed = useClipFeed(linkedId)
  const { status } = feed
  const [size, setSize] = useState<{ width: number; height: number } | null>(null)
  const [areBookmarksOpen, setBookmarksOpen] = useState(false)
  const invitation = useFreeTutoringInvitation(
    isFocused && !!routeParams?.showFreeTutoringModal,
    onClearFreeTutoringModalParam,
  )
  const [canPlay, setCanPlay] = useState(false)
  // It comes once, and not over a clip that may fail.
  const guide = useFirstVisitGuide(isFocused && feed.items.length > 1 && canPlay && !invitation.visible)
  useTopicCompletionReport(feed.topic, !linkedId)
  useEffect(() => {
    void useVideoSavedStore.getState().hydrate()
    void useVideoWatchHistoryStore.getState().hydrate()
  }, [])

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0 && layout.height > 0) setSize({ width: layout.width, height: layout.height })
  }
  const chooseTopic = (topic: typeof feed.topic) => {
    feed.chooseTopic(topic)
    onClearVideoIdParam?.()
  }
  const openBookmarks = () => setBookmarksOpen(true)

  return (
    <View onLayout={measure} style={styles.screen} testID="screen-clips">
      {isFocused && <ClockColor color="light" />}
      {status === 'ready' && size && (
        <Shorts
          key={feed.key}
          items={feed.items}
          {...size}
          isActive={isFocused && !areBookmarksOpen && !invitation.visible && !guide.visible}
          onSettled={setCanPlay}
          onEndReached={feed.loadMore}
          onRefresh={feed.refresh}
        />
      )}
      {(status === 'loading' || (status === 'ready' && !size)) && <ShortsSkeleton />}
      {status === 'failed' && <WaitingPage dark hasFailed onRetry={feed.refresh} testID="clips-failed" />}
      {(status === 'gone' || status === 'empty') && (
        <EmptyState dark icon={PlayIcon} title={t(status === 'gone' ? 'clip.gone' : 'clip.empty')}>
          {(status === 'gone' || feed.topic) && (
            <Button title={t('clip.showAll')} onPress={() => chooseTopic(null)} testID="btn-clips-show-all" />
          )}
        </EmptyState>
      )}
      <LinearGradient colors={SHADE} style={[styles.shade, { height: top + 80 }]} />
      <View style={[styles.topics, { top: top + spacing.sm }]}>
        <ClipThemeTabs selectedFilter={feed.topic} onSelect={chooseTopic} onBookmarksPress={openBookmarks} />
      </View>
      {isFocused && !areBookmarksOpen && <ClipSaveToast onViewAll={openBookmarks} />}
      <ClipBookmarkModal
        visible={areBookmarksOpen}
        items={feed.loaded}
        onClose={() => setBookmarksOpen(false)}
        onSelectVideo={(videoId, categoryId) => {
          setBookmarksOpen(false)
          feed.bringToFront(videoId, categoryId)
          onClearVideoIdParam?.()
        }}
      />
      <ShortsGuideModal visible={guide.visible} onClose={guide.close} />
      <FreeTutoringModal
        visible={invitation.visible}
        onClose={invitation.close}
        onAskTutors={invitation.close}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: clipColors.page },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  topics: { position: 'absolute', left: spacing.md, alignItems: 'flex-start', pointerEvents: 'box-none' },
})
