import ExternalLink from 'lucide-react-native/icons/external-link'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { type LayoutRectangle, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ClipPlayer } from '@/clips/ClipPlayer'
import { ClipSpeedPicker } from '@/clips/ClipSpeedPicker'
import { useClip } from '@/clips/useClip'
import { LoggerService } from '@/core/loggerService'
import { openExternalUrl } from '@/core/openExternalUrl'
import { confirmDialog } from '@/platform/dialog'
import { getClipWatchUrl } from '@/platform/hostedClip/addresses'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'

const CATEGORY = 'VideoPreviewModal'
const ExternalLinkIcon = icon(ExternalLink)
const NO_LINES = [] as const
const glass = 'rgba(0, 0, 0, 0.5)'

type VideoPreviewModalProps = { onClose: () => void; videoId: string }

/** The video of a lesson, played like a clip of the feed. Without its subtitles it plays all the same. */
export function VideoPreviewModal({ onClose, videoId }: VideoPreviewModalProps) {
  const { t } = useTranslation(['video', 'common'])
  const { top, bottom } = useSafeAreaInsets()
  const { data: clip, error } = useClip(videoId)
  const [area, setArea] = useState<LayoutRectangle | null>(null)
  const [rate, setRate] = useState(1)
  const [isChoosingSpeed, setChoosingSpeed] = useState(false)

  useEffect(() => {
    if (error) LoggerService.error(CATEGORY, 'Error fetching subtitles', error, { videoId })
  }, [error, videoId])

  const openOutside = async () => {
    const url = clip?.channel_url ?? getClipWatchUrl(videoId)
    if (!(await openExternalUrl(url, { tag: CATEGORY, data: { videoId } })))
      void confirmDialog({ title: t('common:common.error'), text: t('playback.openFailed') })
  }

  return (
    <AppModal
      visible
      onRequestClose={onClose}
      label={clip?.video_title}
      statusBarTranslucent
      testID="lesson-video"
    >
      <View onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)} style={styles.screen}>
        {area && (
          <ClipPlayer
            videoId={videoId}
            lines={clip?.subtitles_data ?? NO_LINES}
            width={area.width}
            height={area.height}
            bottomInset={bottom}
            visible
            playing
            playbackRate={rate}
          />
        )}
        <PressableScale
          onPress={() => setChoosingSpeed(true)}
          style={[styles.speed, { bottom: bottom + 248 }]}
          testID="btn-lesson-video-speed"
        >
          <AppText variant="label" weight="semibold">{`${t('playback.speedLabel')} ${rate}x`}</AppText>
        </PressableScale>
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
        <ClipSpeedPicker
          visible={isChoosingSpeed}
          speed={rate}
          onChoose={setRate}
          onClose={() => setChoosingSpeed(false)}
        />
      </View>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.night },
  speed: {
    position: 'absolute',
    right: spacing.md,
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    backgroundColor: '#FFD46C',
  },
  buttons: { position: 'absolute', left: spacing.lg, flexDirection: 'row', gap: spacing.sm },
})
