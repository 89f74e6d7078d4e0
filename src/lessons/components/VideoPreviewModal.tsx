import ExternalLink from 'lucide-react-native/icons/external-link'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { PLAYBACK_SPEEDS } from '@/core/learningPlaybackSettings'
import { openExternalUrl } from '@/core/openExternalUrl'
import { confirmDialog } from '@/platform/dialog'
import { HostedClip } from '@/platform/hostedClip'
import type { HostedClipHandle } from '@/platform/hostedClip/types'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { FadingLoaderModal } from '@/ui/FadingLoaderModal'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, icon, PlayIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { getLineAt, useVideoPreview } from '../hooks/useVideoPreview'

const ExternalLinkIcon = icon(ExternalLink)
/** Then the picture is shown as it is, so that the buttons can be seen. */
const LOAD_LIMIT_MS = 10_000
const glass = 'rgba(0, 0, 0, 0.5)'

export type VideoPreviewModalProps = { onClose: () => void; videoId: string }

/** The video of a lesson, with what is said in it. */
export function VideoPreviewModal({ onClose, videoId }: VideoPreviewModalProps) {
  const { t } = useTranslation(['video', 'common'])
  const { top, bottom } = useSafeAreaInsets()
  const { lines, channelUrl } = useVideoPreview(videoId)
  const clip = useRef<HostedClipHandle>(null)
  const [isCovered, setCovered] = useState(true)
  const [isPlaying, setPlaying] = useState(false)
  const [time, setTime] = useState(0)
  const [rate, setRate] = useState(1)
  const [isChoosingSpeed, setChoosingSpeed] = useState(false)
  const line = getLineAt(lines, time)

  useEffect(() => {
    const timer = setTimeout(() => setCovered(false), LOAD_LIMIT_MS)
    return () => clearTimeout(timer)
  }, [])

  const openOutside = async () => {
    const url = channelUrl ?? `https://www.youtube.com/watch?v=${encodeURIComponent(videoId)}`
    setPlaying(false)
    if (!(await openExternalUrl(url, { tag: 'VideoPreviewModal', data: { videoId } })))
      void confirmDialog({ title: t('common:common.error'), text: t('playback.openFailed') })
  }

  return (
    <AppModal visible onRequestClose={onClose} statusBarTranslucent testID="lesson-video">
      <View style={styles.screen}>
        <HostedClip
          ref={clip}
          clipId={videoId}
          isPlaying={isPlaying}
          rate={rate}
          onReady={() => {
            setCovered(false)
            setPlaying(true)
          }}
          onState={(state) => {
            if (state === 'ended') clip.current?.seekTo(0)
            else setPlaying(state === 'playing')
          }}
          onTime={setTime}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t(isPlaying ? 'playback.pause' : 'playback.play')}
          onPress={() => setPlaying(!isPlaying)}
          style={styles.touch}
          testID="lesson-video-toggle"
        >
          {!isPlaying && !isCovered && <PlayIcon size={72} color={semanticColors.white} strokeWidth={1.5} />}
        </Pressable>
        {line && (
          <View style={[styles.line, { bottom: bottom + 96 }]} testID="lesson-video-line">
            <AppText variant="heading" color="white" center>
              {line.text}
            </AppText>
            <AppText variant="label" weight="regular" color="lineStrong" center>
              {line.translation}
            </AppText>
          </View>
        )}
        <PressableScale
          onPress={() => setChoosingSpeed(true)}
          style={[styles.speed, { bottom: 248 }]}
          testID="btn-lesson-video-speed"
        >
          <AppText variant="label" weight="semibold">{`${t('playback.speedLabel')} ${rate}x`}</AppText>
        </PressableScale>
        <FadingLoaderModal visible={isCovered} />
        <View style={[styles.buttons, { top: top + spacing.sm }]}>
          <IconButton
            icon={ExternalLinkIcon}
            label={t('playback.openOutside')}
            color={semanticColors.white}
            ground={glass}
            onPress={openOutside}
          />
          <IconButton
            icon={CloseIcon}
            label={t('common:common.close')}
            color={semanticColors.white}
            ground={glass}
            onPress={onClose}
            testID="btn-lesson-video-close"
          />
        </View>
        {isChoosingSpeed && (
          <Pressable
            role="button"
            accessibilityLabel={t('common:common.close')}
            onPress={() => setChoosingSpeed(false)}
            style={styles.veil}
          >
            <View style={styles.panel}>
              <AppText variant="heading" color="white" center>
                {t('playback.speed')}
              </AppText>
              {PLAYBACK_SPEEDS.map((speed) => (
                <PressableScale
                  key={speed}
                  aria-pressed={speed === rate}
                  onPress={() => {
                    setRate(speed)
                    setChoosingSpeed(false)
                  }}
                  style={[styles.choice, speed === rate && styles.chosen]}
                >
                  <AppText color="white" center>{`${speed}x`}</AppText>
                </PressableScale>
              ))}
            </View>
          </Pressable>
        )}
      </View>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.night },
  touch: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  line: {
    position: 'absolute',
    left: spacing.screen,
    right: spacing.screen,
    padding: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
    pointerEvents: 'none',
  },
  speed: {
    position: 'absolute',
    right: 12,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    backgroundColor: '#FFD46C',
  },
  // Above the loader, which takes all touches.
  buttons: { position: 'absolute', left: spacing.lg, zIndex: 60, flexDirection: 'row', gap: spacing.sm },
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 70,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  panel: {
    width: 240,
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.nightSurface,
  },
  choice: { minHeight: 44, justifyContent: 'center', borderRadius: radius.md, backgroundColor: '#3A3334' },
  chosen: { backgroundColor: '#3B82F6' },
})
