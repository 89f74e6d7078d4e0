import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { radius, spacing } from '@/ui/tokens'
import { clipColors, SUBTITLE_PANEL_HEIGHT } from './clipLook'

export function ShortsSkeleton() {
  const { t } = useTranslation('common')
  return (
    <View role="progressbar" aria-label={t('common.loading')} style={styles.page} testID="clip-skeleton">
      <View style={styles.controls}>
        <View style={styles.control} />
      </View>
      <View style={styles.panel}>
        <View style={[styles.bar, styles.words]} />
        <View style={styles.bar} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end' },
  controls: {
    position: 'absolute',
    right: spacing.md,
    bottom: SUBTITLE_PANEL_HEIGHT + spacing.sm,
    padding: spacing.md,
    borderRadius: radius.full,
    backgroundColor: clipColors.raised,
  },
  control: { width: 24, height: 8, borderRadius: radius.full, backgroundColor: '#374151' },
  panel: {
    height: SUBTITLE_PANEL_HEIGHT,
    gap: spacing.md,
    padding: spacing.lg,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: clipColors.raised,
  },
  bar: { width: '50%', height: 16, borderRadius: radius.md, backgroundColor: '#374151' },
  words: { width: '75%', height: 36 },
})
