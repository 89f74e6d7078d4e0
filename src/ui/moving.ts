import type { ViewStyle } from 'react-native'
import Animated, {
  type CSSAnimationProperties,
  type CSSTransitionProperties,
  cubicBezier,
  useReducedMotion as readReducedMotion,
} from 'react-native-reanimated'

/** It holds no state: the answer is the device's setting when the app started. */
export const still = readReducedMotion()

/** Keyframes or a transition as a style for a `MovingView`. Make it once, outside the component. */
export const moving = (motion: CSSAnimationProperties | CSSTransitionProperties) => motion as ViewStyle

/** A timing function. The style types of the web know them by name only. */
export const curve = (x1: number, y1: number, x2: number, y2: number) => cubicBezier(x1, y1, x2, y2) as never

export const MovingView = Animated.View
export const MovingText = Animated.Text
