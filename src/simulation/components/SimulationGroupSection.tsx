import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { getThumbnailUrl } from '@/core/storageAssetUrl'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { PlayIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, ringRoom, spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import type { SimulationListItem } from '../model/libraryLists'

type CardProps = {
  /** Small cards show picture and title only. */
  isSmall?: boolean
  onSimulationPress: (simulation: SimulationListItem) => void
}

/** One row of simulations under its name. */
export function SimulationGroupSection({
  label,
  simulations,
  onSeeAllPress,
  ...card
}: CardProps & { label: string; simulations: SimulationListItem[]; onSeeAllPress?: () => void }) {
  const { t } = useTranslation('video')
  return (
    <View>
      <View style={styles.heading}>
        <AppText weight="semibold" accessibilityRole="header" style={styles.label}>
          {label}
        </AppText>
        {onSeeAllPress && (
          <PressableScale onPress={onSeeAllPress} style={styles.seeAll}>
            <AppText variant="label" color="inkSoft">
              {t('library.seeAll')}
            </AppText>
          </PressableScale>
        )}
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={ringRoom.row}
        contentContainerStyle={styles.cards}
      >
        {simulations.map((simulation) => (
          <SimulationHorizontalCard key={simulation.courseItemId} simulation={simulation} {...card} />
        ))}
      </ScrollView>
    </View>
  )
}

function SimulationHorizontalCard({
  simulation,
  isSmall,
  onSimulationPress,
}: CardProps & { simulation: SimulationListItem }) {
  const { t } = useTranslation('video')
  const status = isSmall ? undefined : simulation.progress?.status
  // A title with larger letters needs a wider card.
  const larger = Math.max(1, useAppWindow().fontScale)
  return (
    <PressableScale
      onPress={() => onSimulationPress(simulation)}
      style={{ width: (isSmall ? 95 : 110) * larger }}
      testID={`simulation-card-${simulation.id}`}
    >
      <View style={[styles.picture, { height: (isSmall ? 132 : 160) * larger }]}>
        <PlayIcon size={32} color={semanticColors.lineStrong} />
        <Image
          source={getThumbnailUrl(simulation.thumbnailUrl, isSmall ? 'smallCard' : 'horizontalCard')}
          alt=""
          style={StyleSheet.absoluteFill}
        />
        {status && status !== 'not_started' && (
          <AppText variant="caption" weight="semibold" style={[styles.badge, styles[status]]}>
            {t(status === 'completed' ? 'library.completed' : 'library.ongoing')}
          </AppText>
        )}
      </View>
      <AppText variant="label" numberOfLines={3}>
        {getTranslated(simulation.courseTitle, simulation.courseTitle_i18n) ||
          simulation.title ||
          t('library.untitled')}
      </AppText>
      {!isSmall && simulation.duration > 0 && (
        <AppText variant="caption" weight="regular" color="inkFaint">
          {t('library.minutes', { minutes: Math.floor(simulation.duration / 60) })}
        </AppText>
      )}
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  heading: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.screen,
  },
  label: { flex: 1 },
  seeAll: { minHeight: touchTarget, justifyContent: 'center', paddingLeft: spacing.md },
  cards: { ...ringRoom.content, gap: spacing.md, paddingHorizontal: spacing.screen },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    marginBottom: spacing.sm,
    borderRadius: radius.md,
    backgroundColor: semanticColors.disabled,
  },
  badge: {
    position: 'absolute',
    right: spacing.xs,
    bottom: spacing.xs,
    overflow: 'hidden',
    paddingHorizontal: 6,
    borderRadius: radius.sm,
  },
  in_progress: { backgroundColor: semanticColors.yellowCaution },
  completed: { backgroundColor: semanticColors.greenSuccess },
})
