import Volume2 from 'lucide-react-native/icons/volume-2'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius, spacing } from '@/ui/tokens'
import type { TeachingCompletionItem } from '../model/teachingItems'

const SpeakerIcon = icon(Volume2)

type Props = { item: TeachingCompletionItem; isPlaying: boolean; showRoman: boolean; onPlay: () => void }

export function TeachingItemCard({ item, isPlaying, showRoman, onPlay }: Props) {
  const { t } = useTranslation('video')
  return (
    <View style={[styles.card, isPlaying && styles.playing]}>
      <IconButton
        icon={SpeakerIcon}
        size={22}
        color={isPlaying ? semanticColors.point : semanticColors.inkSoft}
        ground={isPlaying ? semanticColors.pointSoft : semanticColors.surface}
        label={isPlaying ? t('result.stop') : t('result.playLine', { line: item.korean })}
        onPress={onPlay}
        testID={`teaching-completion-item-audio-${item.id}`}
      />
      <View style={styles.texts}>
        <AppText variant="heading" numberOfLines={2}>
          {item.korean}
        </AppText>
        {item.translation ? (
          <AppText variant="label" weight="regular" numberOfLines={2}>
            {item.translation}
          </AppText>
        ) : null}
        {showRoman && item.roman ? (
          <AppText variant="caption" weight="regular" color="inkFaint" numberOfLines={2}>
            {item.roman}
          </AppText>
        ) : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderRadius: radius.lg,
    ...outline,
  },
  playing: { borderColor: semanticColors.point },
  texts: { flex: 1 },
})
