import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { ClipPlayer } from '../ClipPlayer'
import { ClipSpeedPicker } from '../ClipSpeedPicker'
import { usePager } from '../hooks/usePager'
import { useVideoTracking } from '../hooks/useVideoTracking'
import type { VideoSubtitleData } from '../model/clipRecord'
import { readClipSpeed, writeClipSpeed } from '../services/clipPreferences'
import { useVideoWatchHistoryStore } from '../services/videoWatchHistoryStore'
import { cutOff, ownGestures } from './clipLook'
import { VideoControlsOverlay } from './VideoControlsOverlay'

const WATCHED_AFTER_MS = 3000
/** A further page is asked for this many clips before the end. */
const LOAD_AHEAD = 2

type ShortsProps = {
  items: readonly VideoSubtitleData[]
  width: number
  height: number
  /** The screen is in front, and nothing lies over it. */
  isActive: boolean
  /** The clip on screen has loaded or has failed to. */
  onSettled: (canPlay: boolean) => void
  onEndReached: () => void
  onRefresh: () => void
}

/** The pager: the clip on screen and its two neighbours, however long the feed is. */
export function Shorts({ items, width, height, isActive, onSettled, onEndReached, onRefresh }: ShortsProps) {
  const { t } = useTranslation('common')
  const { trackPlaybackRateChange } = useVideoTracking()
  const [speed, setSpeed] = useState(readClipSpeed)
  const [isChoosingSpeed, setChoosingSpeed] = useState(false)
  const [isPractising, setPractising] = useState(false)
  const isPlaying = isActive && !isChoosingSpeed
  const pager = usePager({ count: items.length, height, isEnabled: isPlaying && !isPractising, onRefresh })
  const { index } = pager
  const clip = items[index]
  const { video_id: videoId, category_id: categoryId } = clip ?? {}

  useEffect(() => {
    if (!videoId) return
    const { markWatched } = useVideoWatchHistoryStore.getState()
    const timer = setTimeout(() => markWatched(videoId, categoryId), WATCHED_AFTER_MS)
    return () => clearTimeout(timer)
  }, [videoId, categoryId])

  const askForMore = useLatestRef(onEndReached)
  useEffect(() => {
    if (index + LOAD_AHEAD >= items.length) askForMore.current()
  }, [index, items.length, askForMore])

  const chooseSpeed = (next: number) => {
    setSpeed(next)
    writeClipSpeed(next)
    if (videoId) trackPlaybackRateChange(videoId, speed, next)
  }

  return (
    <View ref={pager.area} {...pager.panHandlers} style={styles.pager} testID="clip-pager">
      {[index - 1, index, index + 1].map((at) => {
        const item = items[at]
        if (!item) return null
        return (
          <Page key={`${item.video_id}-${at}`} offset={pager.offset} top={at * height}>
            <ClipPlayer
              videoId={item.video_id}
              lines={item.subtitles_data}
              width={width}
              height={height}
              visible={at === index}
              playing={at === index && isPlaying}
              playbackRate={speed}
              onPracticeChange={setPractising}
              onSettled={onSettled}
            />
          </Page>
        )
      })}
      {clip && <VideoControlsOverlay clip={clip} speed={speed} onSpeedPress={() => setChoosingSpeed(true)} />}
      {/* For screen readers, which take the swipes for themselves. */}
      <View style={styles.unseen}>
        <Pressable
          role="button"
          aria-label={t('clip.previous')}
          tabIndex={-1}
          onPress={pager.previous}
          style={styles.dot}
        />
        <Pressable
          role="button"
          aria-label={t('clip.next')}
          tabIndex={-1}
          onPress={pager.next}
          style={styles.dot}
        />
      </View>
      <ClipSpeedPicker
        visible={isChoosingSpeed && isActive}
        speed={speed}
        onChoose={chooseSpeed}
        onClose={() => setChoosingSpeed(false)}
      />
    </View>
  )
}

/** Each page is moved by itself: a phone passes no touch to what lies outside its parent. */
function Page({ offset, top, children }: { offset: Animated.Value; top: number; children: ReactNode }) {
  const translateY = useMemo(() => Animated.add(offset, top), [offset, top])
  return <Animated.View style={[styles.page, { transform: [{ translateY }] }]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  pager: { flex: 1, ...cutOff, ...ownGestures },
  page: { position: 'absolute', top: 0, left: 0 },
  unseen: { position: 'absolute', top: 0, right: 0 },
  dot: { width: 1, height: 1 },
})
