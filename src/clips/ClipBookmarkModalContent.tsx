import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { EmptyState } from '@/ui/EmptyState'
import { PressableScale } from '@/ui/PressableScale'
import { spacing, touchTarget } from '@/ui/tokens'
import { BookmarkRow } from './components/BookmarkRow'
import { clipColors } from './components/clipLook'
import { resolveLocale } from './model/categories'
import type { VideoSubtitleData } from './model/clipRecord'
import { useVideoSavedStore } from './services/videoSavedStore'

export interface ClipBookmarkModalContentProps {
  /** The loaded clips, for bookmarks that lack a title or a topic. */
  items: readonly VideoSubtitleData[]
  onClose: () => void
  onSelectVideo: (videoId: string, categoryId: string | null) => void
}

export function ClipBookmarkModalContent({ items, onSelectVideo }: ClipBookmarkModalContentProps) {
  const { t, i18n } = useTranslation('common')
  const { entries, remove, clear } = useVideoSavedStore()
  const videos = useMemo(() => new Map(items.map((item) => [item.video_id, item])), [items])
  return (
    <View style={styles.sheet} testID="clip-bookmarks">
      <View style={styles.head}>
        <AppText role="heading" variant="heading" color="white">
          {t('clip.bookmarks.title')}
        </AppText>
        <AppText
          role="img"
          accessibilityLabel={t('clip.bookmarks.countLabel', { count: entries.length })}
          style={styles.count}
        >
          {entries.length}
        </AppText>
        {entries.length > 0 && (
          <PressableScale onPress={clear} style={styles.clear} testID="btn-clip-bookmarks-clear">
            <AppText variant="label" style={styles.faint}>
              {t('clip.bookmarks.clearAll')}
            </AppText>
          </PressableScale>
        )}
      </View>
      {entries.length === 0 ? (
        <EmptyState dark title={t('clip.bookmarks.empty')} />
      ) : (
        <FlatList
          data={entries}
          keyExtractor={({ videoId }) => videoId}
          nestedScrollEnabled
          renderItem={({ item: entry }) => {
            const video = videos.get(entry.videoId)
            return (
              <BookmarkRow
                entry={entry}
                video={video}
                locale={resolveLocale(i18n.language)}
                onSelect={() => onSelectVideo(entry.videoId, entry.categoryId ?? video?.category_id ?? null)}
                onRemove={() => remove(entry.videoId)}
              />
            )
          }}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  head: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.screen,
  },
  count: { color: clipColors.faint },
  clear: { marginLeft: 'auto', minHeight: touchTarget, justifyContent: 'center' },
  faint: { color: clipColors.faint },
})
