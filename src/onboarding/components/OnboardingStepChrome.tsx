import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, StyleSheet, View } from 'react-native'
import { IconButton } from '@/ui/IconButton'
import { BackIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing } from '@/ui/tokens'

interface OnboardingStepChromeProps {
  currentStep: number
  progressPercent: number
  onBack: () => void
}

/** The way back and how far it is. */
export function OnboardingStepChrome({ currentStep, progressPercent, onBack }: OnboardingStepChromeProps) {
  const { t } = useTranslation('common')
  const percent = useRef(new Animated.Value(progressPercent)).current
  useEffect(() => {
    Animated.timing(percent, {
      toValue: progressPercent,
      duration: motion.fade,
      useNativeDriver: false,
    }).start()
  }, [percent, progressPercent])

  return (
    <View style={styles.row}>
      <IconButton
        icon={BackIcon}
        label={t('buttons.back')}
        disabled={currentStep <= 2}
        onPress={onBack}
        testID="btn-onboarding-back"
      />
      <View
        accessibilityRole="progressbar"
        aria-label={t('common:screenReader.progress')}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progressPercent}
        style={styles.track}
      >
        <Animated.View
          style={[
            styles.bar,
            { width: percent.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] }) },
          ]}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    height: 56,
    paddingLeft: spacing.sm,
    paddingRight: spacing.xl,
  },
  track: {
    flex: 1,
    height: 10,
    overflow: 'hidden',
    borderRadius: radius.full,
    backgroundColor: semanticColors.line,
  },
  bar: { height: '100%', borderRadius: radius.full, backgroundColor: semanticColors.point },
})
