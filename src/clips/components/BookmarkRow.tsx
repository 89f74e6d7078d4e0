import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getClipCoverUrl } from '@/platform/hostedClip/addresses'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { Image } from '@/ui/Image'
import { CloseIcon } from '@/ui/icons'
import { joinSyllables } from '@/ui/joinSyllables'
import { PressableScale } from '@/ui/PressableScale'
import { radius, spacing } from '@/ui/tokens'
import { CATEGORY_BY_ID, type LabelLocale } from '../model/categories'
import type { VideoSubtitleData } from '../model/clipRecord'
import type { SavedClipEntry } from '../services/videoSavedStore'
import { clipColors } from './clipLook'

type BookmarkRowProps = {
  entry: SavedClipEntry
  /** The clip itself, when it is among the loaded ones. */
  video?: VideoSubtitleData
  locale: LabelLocale
  onSelect: () => void
  onRemove: () => void
}

export function BookmarkRow({ entry, video, locale, onSelect, onRemove }: BookmarkRowProps) {
  const { t } = useTranslation('common')
  const title = entry.videoTitle || video?.video_title || entry.videoId
  const category = CATEGORY_BY_ID.get(entry.categoryId ?? video?.category_id)
  // As the device writes it: days and months change places between London and New York.
  const savedAt = new Date(entry.savedAt).toLocaleString([], { dateStyle: 'short', timeStyle: 'short' })
  return (
    <View style={styles.row}>
      <PressableScale onPress={onSelect} style={styles.clip} testID={`clip-bookmark-${entry.videoId}`}>
        <Image
          source={getClipCoverUrl(entry.videoId)}
          contentFit="cover"
          contentPosition={FACES}
          style={styles.cover}
        />
        <View style={styles.texts}>
          <AppText variant="label" weight="semibold" color="white" numberOfLines={2}>
            {joinSyllables(title)}
          </AppText>
          <AppText variant="caption" weight="regular" numberOfLines={1} style={styles.details}>
            {category ? `${category.emoji} ${category.labels[locale]} · ${savedAt}` : savedAt}
          </AppText>
        </View>
      </PressableScale>
      <IconButton
        icon={CloseIcon}
        size={18}
        color={clipColors.faint}
        label={t('clip.bookmarks.remove', { title })}
        onPress={onRemove}
        testID={`btn-clip-bookmark-remove-${entry.videoId}`}
      />
    </View>
  )
}

const FACES = { top: '25%', left: '50%' } as const

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.screen, paddingRight: spacing.sm },
  clip: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  cover: { width: 72, height: 40, borderRadius: radius.sm, backgroundColor: clipColors.raised },
  texts: { flex: 1 },
  details: { color: clipColors.faint },
})
