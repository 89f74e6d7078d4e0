import ArrowRight from 'lucide-react-native/icons/arrow-right'
import Video from 'lucide-react-native/icons/video'
import { useTranslation } from 'react-i18next'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { getDifficultyInfo } from '@/core/difficultyInfo'
import { AppText } from './AppText'
import { icon, SparklesIcon } from './icons'
import { PressableScale } from './PressableScale'
import { semanticColors } from './semanticColors'
import { radius, shadow, spacing } from './tokens'

const VideoIcon = icon(Video)
const ArrowIcon = icon(ArrowRight)

interface NewContentItem {
  id: string
  title: string
  difficulty?: string | null
  emoji?: string
  hasVideos?: boolean
}

interface NewContentCarouselProps<Item extends NewContentItem> {
  title: string
  items: readonly Item[]
  onPress: (item: Item) => void
  cardWidth?: number
  labelText?: string
  labelColor?: string
  sectionIconColor?: string
  containerStyle?: StyleProp<ViewStyle>
}

/** What has been added lately, as a row of cards. */
export function NewContentCarousel<Item extends NewContentItem>({
  title,
  items,
  onPress,
  cardWidth = 160,
  labelText,
  labelColor = '#EF4444',
  sectionIconColor = '#000000',
  containerStyle,
}: NewContentCarouselProps<Item>) {
  const { t } = useTranslation('common')
  return (
    <View style={containerStyle}>
      <View style={[styles.row, styles.head]}>
        <SparklesIcon size={20} color={sectionIconColor} />
        <AppText variant="heading">{title}</AppText>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.list}>
        {items.map((item) => {
          const level = getDifficultyInfo(item.difficulty)
          return (
            <PressableScale
              key={item.id}
              onPress={() => onPress(item)}
              style={[styles.card, { width: cardWidth }]}
            >
              <View style={styles.row}>
                <SparklesIcon size={14} color={labelColor} />
                <AppText variant="caption" weight="semibold" style={{ color: labelColor }}>
                  {labelText ?? t('newContent.badge')}
                </AppText>
                {item.hasVideos && <VideoIcon size={16} color={semanticColors.inkFaint} />}
              </View>
              <AppText weight="semibold" numberOfLines={2} style={styles.title}>
                {item.title}
              </AppText>
              {level && (
                <View style={[styles.row, styles.level]}>
                  <View style={[styles.dot, { backgroundColor: level.dotColor }]} />
                  <AppText variant="caption">{t(level.labelKey)}</AppText>
                </View>
              )}
              <View style={[styles.row, styles.foot]}>
                <AppText style={styles.emoji}>{item.emoji ?? ''}</AppText>
                <ArrowIcon size={18} color={semanticColors.ink} />
              </View>
            </PressableScale>
          )
        })}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  head: { paddingHorizontal: spacing.screen },
  list: { gap: spacing.md, paddingHorizontal: spacing.screen, paddingVertical: spacing.md },
  card: {
    padding: spacing.lg,
    gap: spacing.sm,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  title: { minHeight: 50 },
  level: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderRadius: radius.full,
    backgroundColor: semanticColors.surface,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  foot: { justifyContent: 'space-between' },
  emoji: { fontSize: 24, lineHeight: 32 },
})
