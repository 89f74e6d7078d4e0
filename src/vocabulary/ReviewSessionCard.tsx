import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { Placeholder } from '@/ui/Placeholder'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'

type ReviewSessionCardProps = {
  /** Null until it is known. */
  newCount: number | null
  isStartingReview: boolean
  onStartReview: () => void
}

/** How many reviews are due, and the way to them. */
export function ReviewSessionCard({ newCount, isStartingReview, onStartReview }: ReviewSessionCardProps) {
  const { t } = useTranslation('review')
  if (newCount === null) {
    return (
      <View style={[styles.card, styles.waiting]} testID="review-card-placeholder">
        <Placeholder width={76} height={24} />
        <View style={styles.lines}>
          <Placeholder width="70%" height={24} />
          <Placeholder width="50%" height={17} />
        </View>
        <Placeholder height={56} />
      </View>
    )
  }
  const isDue = newCount > 0
  const dueTitle =
    newCount === 1 ? t('sessionCard.oneItemToReview') : t('sessionCard.itemsToReview', { count: newCount })
  return (
    <View style={[styles.card, isDue ? styles.due : styles.done]} testID="review-card">
      <View style={styles.badge}>
        <AppText variant="caption" weight="semibold" color={isDue ? 'pointDeep' : 'greenDeep'}>
          {t(isDue ? 'sessionCard.updated' : 'sessionCard.review')}
        </AppText>
      </View>
      <View>
        <AppText variant="heading">{isDue ? dueTitle : t('sessionCard.nothingToReview')}</AppText>
        <AppText variant="label" weight="regular" color="inkSoft">
          {t(isDue ? 'sessionCard.practiceWhatYouMissed' : 'sessionCard.comeBackLater')}
        </AppText>
      </View>
      {isDue && (
        <Button
          title={t('sessionCard.startReview')}
          loading={isStartingReview}
          onPress={onStartReview}
          testID="start-review-button"
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // One height for all its states: what stands below doesn't move when the count arrives.
  card: {
    minHeight: 185,
    justifyContent: 'center',
    padding: spacing.lg,
    gap: spacing.md,
    borderRadius: radius.xl,
    ...shadow.card,
  },
  waiting: { backgroundColor: semanticColors.white },
  due: { backgroundColor: semanticColors.pointSoft },
  done: { backgroundColor: semanticColors.greenSoft },
  lines: { gap: spacing.sm },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.md,
    paddingVertical: 3,
    borderRadius: radius.full,
    backgroundColor: semanticColors.white,
  },
})
