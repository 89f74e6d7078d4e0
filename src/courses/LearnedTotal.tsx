import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import type { SemanticColor } from '@/ui/semanticColors'
import type { TextVariant } from '@/ui/tokens'

type LearnedTotalProps = {
  /** Undefined while nobody knows it. */
  total: number | undefined
  /** The part of it that has just been added. */
  added: number | undefined
  variant: TextVariant
  color: SemanticColor
  testID: string
}

/** How many words or phrases the learner has learned in all, and how many of them just now: "16 +4". */
export const LearnedTotal = ({ total, added = 0, variant, color, testID }: LearnedTotalProps) => (
  <View style={styles.total}>
    <AppText variant={variant} color={color} testID={testID}>
      {total ?? '–'}
    </AppText>
    {added > 0 && (
      <AppText variant="label" weight="bold" color="greenDeep" testID={`${testID}-added`}>
        {`+${added}`}
      </AppText>
    )}
  </View>
)

const styles = StyleSheet.create({
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'center',
    columnGap: 4,
  },
})
