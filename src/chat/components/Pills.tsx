import { Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'

type Props<Key> = {
  pills: { key: Key; label: string; hasNews?: boolean }[]
  chosen: Key
  onChoose: (key: Key) => void
  /** Each pill's id is this and its key. */
  testID: string
}

/** One of a few. */
export function Pills<Key extends string>({ pills, chosen, onChoose, testID }: Props<Key>) {
  return (
    <View role="radiogroup" style={styles.row}>
      {pills.map(({ key, label, hasNews }) => (
        <Pressable
          key={key}
          role="radio"
          aria-checked={key === chosen}
          onPress={() => onChoose(key)}
          style={styles.target}
          testID={`${testID}-${key}`}
        >
          <View style={[styles.pill, key === chosen && styles.chosen]}>
            <AppText variant="label" color={key === chosen ? 'ink' : 'lineStrong'} numberOfLines={1}>
              {label}
            </AppText>
            {hasNews && <View style={styles.dot} testID={`${testID}-${key}-news`} />}
          </View>
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', gap: 6 },
  target: { flexShrink: 1, minHeight: touchTarget, justifyContent: 'center' },
  pill: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    backgroundColor: semanticColors.nightSurface,
  },
  chosen: { backgroundColor: semanticColors.white },
  dot: { width: 7, height: 7, borderRadius: radius.full, backgroundColor: semanticColors.tabBadge },
})
