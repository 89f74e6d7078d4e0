import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { RetryLayoutGroup } from '@/core/records/progress'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { RepeatIcon } from './icons'

/** Says that missed cards are back: as a line above a card, or in place of one between two groups. */
export function RetryPhaseNotice(
  props: { variant: 'banner' } | { variant: 'transition'; nextGroup: RetryLayoutGroup },
) {
  const { t } = useTranslation('lessons')
  const label = t('screens.lessonContent.retryPhaseLabel')
  if (props.variant === 'banner') {
    return (
      <View style={styles.banner} testID="retry-phase-banner">
        <RepeatIcon size={14} color={semanticColors.pointDeep} strokeWidth={2.6} />
        <AppText variant="caption" weight="semibold" color="pointDeep">
          {label}
        </AppText>
      </View>
    )
  }
  return (
    <View accessibilityLiveRegion="polite" style={styles.transition} testID="retry-transition-card">
      <View style={styles.badge}>
        <RepeatIcon size={32} color={semanticColors.point} strokeWidth={2.4} />
      </View>
      <AppText variant="caption" weight="semibold" color="pointDeep" center style={styles.capitals}>
        {label.toUpperCase()}
      </AppText>
      <AppText variant="title" center>
        {t('screens.lessonContent.retryTransitionTitle')}
      </AppText>
      <AppText color="inkSoft" center>
        {t(
          props.nextGroup === 'background'
            ? 'screens.lessonContent.retryTransitionToBackground'
            : 'screens.lessonContent.retryTransitionToStandard',
        )}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginTop: spacing.xs,
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: 5,
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  transition: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.xxl,
  },
  badge: {
    width: 72,
    height: 72,
    marginBottom: spacing.md,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  capitals: { letterSpacing: 1 },
})
