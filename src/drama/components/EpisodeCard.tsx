import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { resolveCatalogTexts } from '../localizedText'
import type { DramaCatalogEpisode } from '../types'
import { PlayIcon } from './icons'
import { dramaColors } from './look'

type Props = {
  episode: DramaCatalogEpisode
  /** From 1. */
  index: number
  locale: string
  onPress: () => void
}

function Thumbnail({ episode, size }: { episode: DramaCatalogEpisode; size: number }) {
  return (
    <Image
      source={episode.thumbnailUrl || episode.introThumbnailUrl || null}
      contentPosition={{ top: '35%', left: '50%' }}
      style={[styles.thumbnail, { width: size, height: size }]}
    />
  )
}

const twoDigits = (index: number) => String(index).padStart(2, '0')

function EpisodeNumber({ index, isLit }: { index: number; isLit: boolean }) {
  const { t } = useTranslation('course')
  return (
    <AppText variant="caption" weight="bold" color={isLit ? 'point' : 'lineStrong'} style={styles.number}>
      {t('story.episodeNumber', { number: twoDigits(index) })}
    </AppText>
  )
}

export function EpisodeCard({ episode, index, isUpNext, locale, onPress }: Props & { isUpNext: boolean }) {
  const { t } = useTranslation('course')
  const { title, description } = resolveCatalogTexts(episode, locale)
  const isLocked = !episode.isPlayable
  // A browser drops the state "disabled" of a card that still takes presses.
  const lockedLabel = [
    t('story.episodeNumber', { number: twoDigits(index) }),
    title,
    description,
    t('roadmap.locked'),
  ]
  return (
    <PressableScale
      accessibilityLabel={isLocked ? lockedLabel.filter(Boolean).join(', ') : undefined}
      aria-disabled={isLocked}
      onPress={onPress}
      pressedScale={0.985}
      style={[styles.card, isUpNext && styles.upNext, isLocked && styles.faded]}
      testID={`drama-detail-episode-${episode.episodeId}`}
    >
      <Thumbnail episode={episode} size={88} />
      <View style={styles.texts}>
        <EpisodeNumber index={index} isLit={isUpNext} />
        <AppText weight="semibold" color="white" numberOfLines={2}>
          {title}
        </AppText>
        {!!description && (
          <AppText variant="caption" weight="regular" color="lineStrong" numberOfLines={2}>
            {description}
          </AppText>
        )}
      </View>
      {isUpNext && (
        <View style={styles.badge}>
          <AppText variant="caption" weight="bold" color="night">
            {t('story.upNextBadge')}
          </AppText>
        </View>
      )}
    </PressableScale>
  )
}

/** The episode that is up next, always within reach. */
export function EpisodePlayBar({ episode, index, locale, onPress }: Props) {
  return (
    <PressableScale
      onPress={onPress}
      pressedScale={0.985}
      style={styles.bar}
      testID="drama-detail-sticky-play"
    >
      <Thumbnail episode={episode} size={52} />
      <View style={styles.texts}>
        <EpisodeNumber index={index} isLit />
        <AppText variant="label" weight="semibold" color="white" numberOfLines={2}>
          {resolveCatalogTexts(episode, locale).title}
        </AppText>
      </View>
      <View style={styles.play}>
        <PlayIcon color={semanticColors.white} fill={semanticColors.white} size={20} />
      </View>
    </PressableScale>
  )
}

const row = { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: 10 } as const

const styles = StyleSheet.create({
  card: {
    ...row,
    borderRadius: radius.xl,
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: semanticColors.nightSurface,
  },
  upNext: { borderColor: semanticColors.point },
  faded: { opacity: 0.45 },
  thumbnail: { borderRadius: radius.md, backgroundColor: dramaColors.hairline },
  texts: { flex: 1 },
  number: { letterSpacing: 0.8 },
  badge: {
    position: 'absolute',
    top: -11,
    right: spacing.lg,
    paddingHorizontal: 10,
    paddingVertical: 1,
    borderRadius: radius.full,
    backgroundColor: semanticColors.point,
  },
  bar: {
    ...row,
    borderRadius: radius.xl,
    borderWidth: 1,
    borderColor: dramaColors.hairline,
    backgroundColor: '#322B2D',
    ...shadow.raised,
  },
  play: {
    width: 48,
    height: 48,
    paddingLeft: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.point,
  },
})
