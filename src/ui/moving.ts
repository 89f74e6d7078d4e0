import type { ViewStyle } from 'react-native'
import Animated, {
  type CSSAnimationProperties,
  useReducedMotion as readReducedMotion,
} from 'react-native-reanimated'

/** It holds no state: the answer is the device's setting when the app started. */
export const still = readReducedMotion()

/** A style that runs through keyframes, for a `MovingView`. Make it once, outside the component. */
export const moving = (animation: CSSAnimationProperties) => animation as ViewStyle

export const MovingView = Animated.View
