import { useTranslation } from 'react-i18next'
import { type GestureResponderEvent, StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { dark } from './look'

type Props = {
  word: string
  /** For learners who have romanization switched on. */
  roman?: string
  meaning?: string
  /** In the answer: it can be pressed once more, to take it back. */
  isUsed?: boolean
  disabled?: boolean
  onPress: (event: GestureResponderEvent) => void
  testID: string
}

export function WordChip({ word, roman, meaning, isUsed, disabled, onPress, testID }: Props) {
  const { t } = useTranslation('lessons')
  return (
    <PressableScale
      aria-label={isUsed ? t('answer.used', { text: word }) : undefined}
      disabled={disabled}
      onPress={onPress}
      pressedScale={0.94}
      style={[styles.chip, isUsed && styles.used]}
      testID={testID}
    >
      <AppText weight="medium" color="white">
        {word}
      </AppText>
      {!!roman && (
        <AppText variant="caption" weight="regular" color="lineStrong" center>
          {roman}
        </AppText>
      )}
      {!!meaning && (
        <AppText variant="caption" weight="regular" color="lineStrong" center>
          {meaning}
        </AppText>
      )}
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  chip: {
    minWidth: touchTarget,
    minHeight: touchTarget,
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.md,
    borderWidth: 1,
    borderBottomWidth: 3,
    borderColor: '#4D4344',
    backgroundColor: dark.raised,
  },
  // As high as before, and still to be read.
  used: { marginTop: 2, borderBottomWidth: 1, backgroundColor: 'transparent', opacity: 0.7 },
})
