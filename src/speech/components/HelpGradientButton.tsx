import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { LinearGradient } from '@/ui/LinearGradient'
import { PressableScale } from '@/ui/PressableScale'
import { radius, spacing } from '@/ui/tokens'

const LOOKS = {
  dark: { colors: ['#FF6767', '#FB318C', '#7A5BFF'], glow: '#FB318C' },
  light: { colors: ['#FFA8A8', '#C7A8FF', '#9CB6FF'], glow: '#A78BFA' },
}

/** Opens the notes on grammar and words of a line. */
export function HelpGradientButton({
  onPress,
  testID,
  appearance = 'dark',
}: {
  onPress: () => void
  testID?: string
  appearance?: keyof typeof LOOKS
}) {
  const { t } = useTranslation('lessons')
  const { colors, glow } = LOOKS[appearance]
  return (
    <PressableScale
      accessibilityLabel={t('speech.openNotes')}
      hitSlop={10}
      onPress={onPress}
      style={[styles.button, { boxShadow: `0px 0px 8px ${glow}` }]}
      testID={testID}
    >
      <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.face}>
        <AppText variant="label" weight="bold" color={appearance === 'light' ? 'ink' : 'white'}>
          {t('speech.breakItDown')}
        </AppText>
      </LinearGradient>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  button: { borderRadius: radius.full },
  face: {
    minWidth: 96,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
  },
})
