import Check from 'lucide-react-native/icons/check'
import X from 'lucide-react-native/icons/x'
import { StyleSheet } from 'react-native'
import { icon } from '@/ui/icons'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius } from '@/ui/tokens'
import { pop } from './cardMotion'

const CheckIcon = icon(Check)
const CrossIcon = icon(X)

/** Says right or wrong by its shape, on the corner of what was answered. */
export function VerdictBadge({ isCorrect, size = 28 }: { isCorrect: boolean; size?: number }) {
  const Icon = isCorrect ? CheckIcon : CrossIcon
  const offset = -size / 3
  return (
    <MovingView
      testID={isCorrect ? 'mark-correct' : 'mark-incorrect'}
      style={[
        styles.badge,
        { width: size, height: size, top: offset, right: offset },
        { backgroundColor: isCorrect ? semanticColors.greenSuccess : semanticColors.point },
        pop,
      ]}
    >
      <Icon size={size * 0.58} color={semanticColors.white} strokeWidth={3.6} />
    </MovingView>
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
