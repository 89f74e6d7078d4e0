import { Fragment, type ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { ChevronRightIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, ringWithin, shadow, spacing } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'

interface ProfileSectionProps {
  title: string
  rows: { picture?: ReactNode; label: string; onPress: () => void; testID: string }[]
}

export function ProfileSection({ title, rows }: ProfileSectionProps) {
  return (
    <View style={styles.section}>
      <AppText variant="label" color="inkSoft" accessibilityRole="header">
        {title}
      </AppText>
      <View style={styles.card}>
        {rows.map(({ picture, label, onPress, testID }, place) => (
          <Fragment key={testID}>
            {place > 0 && <View style={styles.line} />}
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={label}
              onPress={onPress}
              testID={testID}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              {picture}
              <AppText weight="medium" style={styles.label}>
                {label}
              </AppText>
              <ChevronRightIcon size={20} color={semanticColors.inkFaint} />
            </Pressable>
          </Fragment>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  card: {
    borderRadius: radius.xl,
    overflow: 'hidden',
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
    ...ringWithin,
    ...webTransition('background-color', motion.press),
  },
  pressed: { backgroundColor: semanticColors.disabled },
  label: { flex: 1 },
  line: { height: 1, marginLeft: spacing.lg, backgroundColor: semanticColors.line },
})
