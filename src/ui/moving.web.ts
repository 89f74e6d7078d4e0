import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { CSSAnimationProperties } from 'react-native-reanimated'
import { prefersStillness } from './webMotion'

// A browser runs keyframes by itself, which spares a screen the script of the animation library.

type Frame = { transform?: Record<string, string | number>[] }

const cssOf = (steps: NonNullable<Frame['transform']>) =>
  steps
    .flatMap(Object.entries)
    .map(
      ([name, value]) =>
        `${name}(${value}${name.startsWith('translate') && typeof value === 'number' ? 'px' : ''})`,
    )
    .join(' ')

export const still = prefersStillness()

export function moving({ animationName, ...timing }: CSSAnimationProperties): ViewStyle {
  const frames = Object.entries(animationName as Record<string, Frame>).map(([moment, frame]) => [
    moment,
    frame.transform ? { ...frame, transform: cssOf(frame.transform) } : frame,
  ])
  const style = { ...timing, animationKeyframes: [Object.fromEntries(frames)] } as ViewStyle
  return StyleSheet.create({ style }).style
}

export const MovingView = View
