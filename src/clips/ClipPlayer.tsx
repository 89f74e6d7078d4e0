import { memo, useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { HostedClip } from '@/platform/hostedClip'
import { getClipCoverUrl } from '@/platform/hostedClip/addresses'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { clipColors, cutOff, ownGestures, SUBTITLE_PANEL_HEIGHT } from './components/clipLook'
import { EnhancedSubtitleDisplay } from './components/EnhancedSubtitleDisplay'
import { SignDisc } from './components/VideoGestureFeedback'
import { VideoGestureOverlay } from './components/VideoGestureOverlay'
import { type ClipPlayback, useClipPlayer } from './hooks/useClipPlayer'

/** How much of what doesn't fit is cut from the film's top: faces stand in its upper half. */
const CUT_ABOVE = 0.25

type ClipPlayerProps = ClipPlayback & {
  width: number
  height: number
  /** Points at the lower edge that the subtitles keep free. */
  bottomInset?: number
  /** The pronunciation sheet opens or closes. */
  onPracticeChange?: (isOpen: boolean) => void
  /** The clip on screen has loaded or has failed to. */
  onSettled?: (canPlay: boolean) => void
}

/** A looping clip with its tap zones, above its subtitles. */
export const ClipPlayer = memo(function ClipPlayer(props: ClipPlayerProps) {
  const { videoId, visible, playing, width, height, bottomInset = 0, onPracticeChange, onSettled } = props
  const { t } = useTranslation(['video', 'common'])
  const clip = useClipPlayer(props)
  const { status, subtitles } = clip
  const isPractising = !!subtitles.practice
  useEffect(() => {
    if (!isPractising) return
    onPracticeChange?.(true)
    return () => onPracticeChange?.(false)
  }, [isPractising, onPracticeChange])
  useEffect(() => {
    if (visible && status !== 'loading') onSettled?.(status === 'ready')
  }, [visible, status, onSettled])

  const stageHeight = height - SUBTITLE_PANEL_HEIGHT - bottomInset
  // The film goes on behind the panel's round corners.
  const seen = stageHeight + radius.sheet
  const filmHeight = Math.max(seen, (width * 16) / 9)

  return (
    <View style={[styles.page, { width, height }]} testID={visible ? 'clip-current' : 'clip-neighbour'}>
      <View style={[styles.film, { height: filmHeight, top: (seen - filmHeight) * CUT_ABOVE }]}>
        {status !== 'failed' && (
          <Image
            source={getClipCoverUrl(videoId)}
            contentFit="cover"
            style={[styles.cover, status === 'loading' && styles.inFront]}
          />
        )}
        <HostedClip key={clip.attempt} {...clip.clipProps} />
      </View>
      <View style={{ height: stageHeight }}>
        {visible && status !== 'failed' && (
          <VideoGestureOverlay
            layout={{ width, height: stageHeight }}
            isPaused={subtitles.isPaused}
            canJump={clip.canJump}
            takesKeys={playing && !isPractising}
            interruptions={subtitles.passages}
            onPlayPauseToggle={clip.toggle}
            onJump={clip.jump}
          />
        )}
        {visible && status === 'loading' && (
          <View style={[styles.middle, styles.untouchable]}>
            <ActivityIndicator
              size="large"
              color={semanticColors.white}
              aria-label={t('common:common.loading')}
            />
          </View>
        )}
        {visible && clip.needsTouch && (
          <Pressable
            role="button"
            accessibilityLabel={t('playback.play')}
            onPress={clip.toggle}
            style={styles.middle}
            testID="btn-clip-start"
          >
            <SignDisc sign="play" />
          </Pressable>
        )}
        {visible && status === 'failed' && (
          <View style={styles.failure} role="alert">
            <EmptyState dark title={t('playback.failed')}>
              <Button
                title={t('common:waiting.retry')}
                size="small"
                onPress={clip.retry}
                testID="btn-clip-retry"
              />
            </EmptyState>
          </View>
        )}
      </View>
      <View
        style={[
          styles.panel,
          status === 'failed' && styles.unlit,
          { paddingBottom: spacing.md + bottomInset },
        ]}
        testID="clip-subtitles"
      >
        {visible && status === 'ready' && <EnhancedSubtitleDisplay state={subtitles} send={clip.send} />}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  page: { ...cutOff, backgroundColor: clipColors.page, ...ownGestures },
  film: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  // It stays behind the film, which may draw nothing before it moves.
  cover: { ...StyleSheet.absoluteFill, opacity: 0.6 },
  inFront: { zIndex: 1 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  untouchable: { pointerEvents: 'none' },
  // Clear of the feed's controls.
  failure: { flex: 1, paddingHorizontal: spacing.huge, backgroundColor: clipColors.page },
  unlit: { backgroundColor: clipColors.page },
  panel: {
    flex: 1,
    gap: spacing.xs,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
})
