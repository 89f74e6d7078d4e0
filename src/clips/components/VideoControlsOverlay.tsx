import Bookmark from 'lucide-react-native/icons/bookmark'
import Check from 'lucide-react-native/icons/check'
import Gauge from 'lucide-react-native/icons/gauge'
import Share from 'lucide-react-native/icons/share-2'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { announce } from '@/platform/screenReader'
import { AppText } from '@/ui/AppText'
import { type AppIcon, icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import type { VideoSubtitleData } from '../model/clipRecord'
import { shareClip } from '../services/shareClip'
import { useVideoSavedStore } from '../services/videoSavedStore'
import { clipColors, SUBTITLE_PANEL_HEIGHT } from './clipLook'

const COPIED_MS = 2000

type VideoControlsOverlayProps = { clip: VideoSubtitleData; speed: number; onSpeedPress: () => void }

/** Share, save and speed, for the clip on screen. */
export function VideoControlsOverlay({ clip, speed, onSpeedPress }: VideoControlsOverlayProps) {
  const { video_id: videoId, video_title: videoTitle, category_id: categoryId } = clip
  const { t } = useTranslation('video')
  const isSaved = useVideoSavedStore((store) => store.savedSet.has(videoId))
  const toggle = useVideoSavedStore((store) => store.toggle)
  const [copiedId, setCopiedId] = useState<string | null>(null)
  const isCopied = copiedId === videoId
  const { isFlat } = useAppWindow()
  useEffect(() => {
    if (!copiedId) return
    const timer = setTimeout(() => setCopiedId(null), COPIED_MS)
    return () => clearTimeout(timer)
  }, [copiedId])

  const share = async () => {
    if ((await shareClip(videoId, videoTitle)) !== 'saved') return
    setCopiedId(videoId)
    announce(t('controls.copied'))
  }

  return (
    <View style={[styles.column, isFlat && styles.inPanel]}>
      <Control
        icon={icon(isCopied ? Check : Share)}
        label={t(isCopied ? 'controls.copied' : 'controls.share')}
        onPress={share}
        testID="btn-clip-share"
      />
      <Control
        icon={icon(Bookmark)}
        label={t(isSaved ? 'controls.bookmarked' : 'controls.bookmark')}
        isGolden={isSaved}
        onPress={() => toggle(videoId, { videoTitle, categoryId })}
        testID="btn-clip-save"
      />
      <Control
        icon={icon(Gauge)}
        label={`${speed}x`}
        name={`${speed}x, ${t('playback.speedLabel')}`}
        onPress={onSpeedPress}
        testID="btn-clip-speed"
      />
    </View>
  )
}

type ControlProps = {
  icon: AppIcon
  label: string
  name?: string
  isGolden?: boolean
  onPress: () => void
  testID: string
}

function Control({ icon: Icon, label, name = label, isGolden = false, onPress, testID }: ControlProps) {
  const { isFlat } = useAppWindow()
  return (
    <PressableScale
      accessibilityLabel={name}
      pressedScale={0.92}
      onPress={onPress}
      style={[styles.control, isFlat && styles.bare]}
      testID={testID}
    >
      <View style={styles.disc}>
        <Icon
          size={22}
          color={isGolden ? clipColors.gold : semanticColors.white}
          fill={isGolden ? clipColors.gold : 'none'}
        />
      </View>
      {!isFlat && (
        <AppText
          weight="semibold"
          color="white"
          numberOfLines={1}
          maxFontSizeMultiplier={1.15}
          style={styles.label}
        >
          {label}
        </AppText>
      )}
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    right: 0,
    bottom: SUBTITLE_PANEL_HEIGHT + spacing.screen,
    gap: spacing.sm,
    pointerEvents: 'box-none',
  },
  /** The film has no room for them: they stand in the free corner of the words' panel. */
  inPanel: { flexDirection: 'row', left: spacing.md, right: undefined, bottom: spacing.md },
  // As wide as the longest label, so that no disc moves when one changes.
  control: { width: 84, alignItems: 'center', gap: 2, borderRadius: radius.md },
  bare: { width: 48 },
  disc: {
    width: 48,
    height: 48,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: clipColors.glass,
  },
  label: {
    paddingHorizontal: 5,
    borderRadius: radius.sm,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 16,
    backgroundColor: clipColors.glass,
  },
})
