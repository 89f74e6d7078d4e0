import Check from 'lucide-react-native/icons/check'
import X from 'lucide-react-native/icons/x'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius } from '@/ui/tokens'
import { pop, useMotion } from './cardMotion'

const CheckIcon = icon(Check)
const CrossIcon = icon(X)

/** Says right or wrong by its shape, on the corner of what was answered. */
export function VerdictBadge({ isCorrect, size = 28 }: { isCorrect: boolean; size?: number }) {
  const motion = useMotion(pop)
  const Icon = isCorrect ? CheckIcon : CrossIcon
  const offset = -size / 3
  return (
    <Animated.View
      testID={isCorrect ? 'mark-correct' : 'mark-incorrect'}
      style={[
        styles.badge,
        { width: size, height: size, top: offset, right: offset },
        { backgroundColor: isCorrect ? semanticColors.greenSuccess : semanticColors.point },
        motion,
      ]}
    >
      <Icon size={size * 0.58} color={semanticColors.white} strokeWidth={3.6} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    borderWidth: 2,
    borderColor: semanticColors.white,
    pointerEvents: 'none',
  },
})
