import { StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { dark } from './look'

type Props = {
  word: string
  /** For learners who have romanization switched on. */
  roman?: string
  meaning?: string
  isUsed?: boolean
  onPress: () => void
  testID: string
}

export function WordChip({ word, roman, meaning, isUsed, onPress, testID }: Props) {
  return (
    <PressableScale
      disabled={isUsed}
      onPress={onPress}
      pressedScale={0.94}
      style={styles.chip}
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
})
