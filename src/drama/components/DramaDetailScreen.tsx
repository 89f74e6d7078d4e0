import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { withKoreanName } from '@/characters/withKoreanName'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { LinearGradient } from '@/ui/LinearGradient'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { CastAvatar } from '../CastAvatar'
import { DRAMA_CAST } from '../dramaCast'
import { resolveCatalogTexts } from '../localizedText'
import { findUpNextEpisode } from '../model/dramaDetail'
import type { DramaCatalogEpisode, DramaCatalogItem } from '../types'
import { EpisodeCard, EpisodePlayBar } from './EpisodeCard'
import { dramaColors } from './look'

const CHIPS = { travel: '✈️', kpop: '🎤', food: '🍔', dailyLife: '☕' }
const CLEAR_NIGHT = `${semanticColors.night}00`

type Props = {
  drama: DramaCatalogItem
  locale: string
  onEpisodePress: (episode: DramaCatalogEpisode) => void
  /** Stands above the play bar. */
  chatBadge?: ReactNode
}

function Poster({ drama: { posterUrl, episodes } }: Pick<Props, 'drama'>) {
  const { height } = useAppWindow()
  const completed = episodes.filter(({ isCompleted }) => isCompleted).length
  const percent = episodes.length > 0 ? Math.round((completed / episodes.length) * 100) : 0
  return (
    <View style={[styles.poster, { height: Math.min(420, height * 0.48) }]}>
      <Image
        source={posterUrl || null}
        contentPosition={{ top: '30%', left: '50%' }}
        transition={motion.quick}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={[CLEAR_NIGHT, semanticColors.night]}
        locations={[0.5, 0.98]}
        style={styles.veil}
      />
      <AppText variant="caption" weight="semibold" color="white" testID="drama-detail-progress">
        {`${percent}% · ${completed}/${episodes.length}`}
      </AppText>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%` }]} />
      </View>
    </View>
  )
}

/** One drama: its poster, what it is about, and its episodes. */
export function DramaDetailScreen({ drama, locale, onEpisodePress, chatBadge }: Props) {
  const { t } = useTranslation('course')
  const { bottom } = useSafeAreaInsets()
  const { title, description } = resolveCatalogTexts(drama, locale)
  const upNext = findUpNextEpisode(drama.episodes)
  const heading = (key: string) => (
    <AppText variant="heading" color="white" accessibilityRole="header" style={styles.heading}>
      {t(key)}
    </AppText>
  )
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + 180 }}
      >
        <Poster drama={drama} />
        <View style={styles.body}>
          <View>
            <AppText variant="title" color="white" accessibilityRole="header">
              {title}
            </AppText>
            <AppText variant="caption" weight="semibold" color="point" style={styles.genre}>
              {t('story.genreLine')}
            </AppText>
          </View>
          {!!description && (
            <AppText variant="label" weight="regular" color="lineStrong">
              {description}
            </AppText>
          )}
          <View style={styles.chips}>
            {Object.entries(CHIPS).map(([key, emoji]) => (
              <View key={key} style={styles.chip}>
                <AppText variant="caption" color="white">{`${emoji} ${t(`story.chips.${key}`)}`}</AppText>
              </View>
            ))}
          </View>
          {heading('story.tutorSection')}
          <View style={styles.tutors}>
            {DRAMA_CAST.map(({ characterKey, name }) => (
              <View key={characterKey} style={styles.tutor}>
                <CastAvatar characterKey={characterKey} size={60} />
                <AppText variant="caption" color="lineStrong">
                  {withKoreanName(name)}
                </AppText>
              </View>
            ))}
          </View>
          {heading('story.episodesSection')}
          {drama.episodes.map((episode, index) => (
            <EpisodeCard
              key={episode.episodeId}
              episode={episode}
              index={index + 1}
              isUpNext={episode === upNext && !episode.isCompleted}
              locale={locale}
              onPress={() => onEpisodePress(episode)}
            />
          ))}
        </View>
      </ScrollView>
      {upNext && (
        <View style={[styles.sticky, { paddingBottom: bottom + spacing.md }]}>
          <LinearGradient
            colors={[CLEAR_NIGHT, semanticColors.night]}
            locations={[0, 0.6]}
            style={styles.ground}
          />
          {chatBadge}
          <EpisodePlayBar
            episode={upNext}
            index={drama.episodes.indexOf(upNext) + 1}
            locale={locale}
            onPress={() => onEpisodePress(upNext)}
          />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  poster: { justifyContent: 'flex-end', gap: 6, paddingHorizontal: spacing.screen },
  veil: { ...StyleSheet.absoluteFill, bottom: -1 },
  track: {
    height: 4,
    borderRadius: radius.full,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.24)',
  },
  fill: { flex: 1, backgroundColor: semanticColors.point },
  body: { gap: spacing.md, paddingHorizontal: spacing.screen, paddingTop: spacing.lg },
  genre: { letterSpacing: 1.6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: radius.full,
    backgroundColor: dramaColors.hairline,
  },
  heading: { marginTop: spacing.sm },
  tutors: { flexDirection: 'row', gap: spacing.screen },
  tutor: { alignItems: 'center', gap: spacing.xs },
  sticky: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    pointerEvents: 'box-none',
  },
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 130, pointerEvents: 'none' },
})
