import { Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { LoadingDots } from '@/ui/LoadingDots'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import type { OptionMark } from '../model/questions'

interface OptionCardProps {
  label: string
  hint?: string
  mark: OptionMark
  isChosen: boolean
  isDisabled: boolean
  onPress: () => void
  testID: string
}

/** One answer. A press is the answer: there is nothing to confirm. */
export function OptionCard({ label, hint, mark, isChosen, isDisabled, onPress, testID }: OptionCardProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={hint ? `${label}, ${hint}` : label}
      aria-disabled={isDisabled}
      aria-pressed={isChosen}
      aria-busy={isChosen}
      disabled={isDisabled}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [
        styles.card,
        (pressed || isChosen) && styles.chosen,
        pressed && styles.pressed,
      ]}
    >
      <Mark mark={mark} />
      <View style={styles.texts}>
        <AppText weight="medium">{label}</AppText>
        {hint && (
          <AppText variant="caption" weight="regular" color="inkSoft">
            {hint}
          </AppText>
        )}
      </View>
      {isChosen && <LoadingDots dotSize={6} gap={4} color={semanticColors.point} />}
    </Pressable>
  )
}

function Mark({ mark }: { mark: OptionMark }) {
  if ('emoji' in mark) return <AppText style={styles.emoji}>{mark.emoji}</AppText>
  if ('bars' in mark) return <LevelBars filled={mark.bars} />
  if ('logo' in mark) return <Image source={mark.logo} accessible={false} style={styles.logo} />
  const Sign = mark.icon
  return (
    <View style={styles.sign}>
      <Sign size={18} color={semanticColors.inkSoft} strokeWidth={2.2} />
    </View>
  )
}

const BAR_HEIGHTS = [6, 10, 14, 18]

function LevelBars({ filled }: { filled: number }) {
  return (
    <View style={styles.bars}>
      {BAR_HEIGHTS.map((height, index) => (
        <View
          key={height}
          style={[
            styles.bar,
            { height, backgroundColor: index < filled ? semanticColors.point : semanticColors.lineStrong },
          ]}
        />
      ))}
    </View>
  )
}

const MARK = 32

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderWidth: 2,
    borderColor: semanticColors.line,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.white,
    ...webTransition('transform, background-color, border-color', motion.press),
  },
  chosen: { borderColor: semanticColors.point, backgroundColor: '#FFF6F6' },
  pressed: { transform: [{ scale: 0.985 }] },
  texts: { flex: 1 },
  emoji: { width: MARK, fontSize: 24, lineHeight: 32, textAlign: 'center' },
  logo: { width: MARK, height: MARK },
  sign: {
    width: MARK,
    height: MARK,
    borderRadius: MARK / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.disabled,
  },
  bars: {
    width: MARK,
    height: 18,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 2,
  },
  bar: { width: 4, borderRadius: 1.5 },
})
