import Play from 'lucide-react-native/icons/play'
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CastAvatar } from '@/drama/CastAvatar'
import { DRAMA_CAST } from '@/drama/dramaCast'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { icon } from '@/ui/icons'
import { LinearGradient } from '@/ui/LinearGradient'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { getThemeProgress, getThemeTotal, type StoryTheme } from '../model/publishedStory'
import { getThemeLevelSpec, type StoryLevelTone } from '../model/storyShelves'

const PlayIcon = icon(Play)

const LEVEL_COLORS: Record<StoryLevelTone, string> = {
  basic: 'rgba(25, 132, 255, 0.72)',
  easy: 'rgba(22, 163, 74, 0.72)',
  drama: 'rgba(255, 87, 97, 0.78)',
}

/** What the hero leaves to the top bar, its heading and the tab bar on a short screen. */
const AROUND_HERO = 220
/** What the picture keeps above the title, however low the screen is. */
const HERO_PICTURE = 72
/** Below this height the title stands near the upper edge, and its shade begins there. */
const LOW_HERO = 300

type Props = { theme: StoryTheme; onPress: () => void }

function LevelBadge({ theme, style }: { theme: StoryTheme; style: StyleProp<ViewStyle> }) {
  const { label, tone } = getThemeLevelSpec(theme)
  return (
    <View style={[styles.level, { backgroundColor: LEVEL_COLORS[tone] }, style]}>
      <AppText variant="caption" weight="bold" color="white">
        {label}
      </AppText>
    </View>
  )
}

function Portrait({ theme, top = 0 }: { theme: StoryTheme; top?: 0 | `${number}%` }) {
  return (
    <Image
      source={theme.portraitUrl}
      contentPosition={{ top, left: '50%' }}
      transition={motion.quick}
      style={StyleSheet.absoluteFill}
    />
  )
}

export function HeroCard({ theme, onPress }: Props) {
  const { t } = useTranslation('course')
  const minHeight = Math.min(460, useAppWindow().height - AROUND_HERO)
  return (
    <PressableScale
      onPress={onPress}
      pressedScale={0.985}
      style={[styles.hero, { minHeight }]}
      testID="story-hero"
    >
      <Portrait theme={theme} top="70%" />
      <LinearGradient
        colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.88)']}
        locations={minHeight < LOW_HERO ? [0, 0.4] : [0.32, 0.78]}
        style={StyleSheet.absoluteFill}
      />
      <AppText variant="title" color="white" center numberOfLines={2} style={styles.heroTitle}>
        {theme.title}
      </AppText>
      <LevelBadge theme={theme} style={styles.heroLevel} />
      <AppText variant="caption" weight="semibold" color="lineStrong" center style={styles.genre}>
        {t('story.genreLine')}
      </AppText>
      <View style={styles.cast}>
        {DRAMA_CAST.map(({ characterKey }) => (
          <CastAvatar key={characterKey} characterKey={characterKey} size={32} />
        ))}
      </View>
      <View style={styles.play}>
        <PlayIcon color={semanticColors.ink} fill={semanticColors.ink} size={16} />
        <AppText weight="semibold">{t('story.playLabel')}</AppText>
      </View>
      <View style={styles.track}>
        <View
          style={[styles.fill, { width: `${(100 * getThemeProgress(theme)) / getThemeTotal(theme)}%` }]}
        />
      </View>
    </PressableScale>
  )
}

export function RecommendedCard({ theme, onPress }: Props) {
  return (
    <PressableScale onPress={onPress} style={styles.card} testID={`story-card-${theme.dramaId}`}>
      <View style={styles.cover}>
        {theme.portraitUrl ? (
          <Portrait theme={theme} />
        ) : (
          <AppText aria-hidden weight="bold" color="white" center numberOfLines={2}>
            {theme.title}
          </AppText>
        )}
        <LevelBadge theme={theme} style={styles.cardLevel} />
      </View>
      <AppText variant="label" weight="semibold" color="white" numberOfLines={3}>
        {theme.title}
      </AppText>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  level: {
    position: 'absolute',
    paddingHorizontal: spacing.sm,
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.5)',
  },
  hero: {
    justifyContent: 'flex-end',
    marginHorizontal: spacing.screen,
    padding: spacing.screen,
    paddingTop: HERO_PICTURE,
    borderRadius: radius.xl,
    overflow: 'hidden',
    backgroundColor: semanticColors.nightSurface,
  },
  heroTitle: { fontSize: 26, lineHeight: 34 },
  heroLevel: { top: spacing.md, right: spacing.md, paddingVertical: 2 },
  genre: { marginTop: 2, letterSpacing: 2 },
  cast: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginVertical: spacing.md },
  play: {
    height: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderRadius: radius.md,
    backgroundColor: semanticColors.white,
  },
  track: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 4,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  fill: { flex: 1, backgroundColor: semanticColors.tabBadge },
  card: { width: 128, minHeight: 232, gap: spacing.sm },
  cover: {
    height: 178,
    justifyContent: 'center',
    padding: spacing.sm,
    borderRadius: radius.md,
    overflow: 'hidden',
    backgroundColor: semanticColors.nightSurface,
  },
  cardLevel: { top: 6, right: 6 },
})
