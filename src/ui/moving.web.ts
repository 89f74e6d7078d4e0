import { StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { CSSAnimationProperties, CSSTransitionProperties } from 'react-native-reanimated'
import { prefersStillness } from './webMotion'

// A browser moves things by itself, which spares a screen the script of the animation library.

type Frame = { transform?: Record<string, string | number>[] }

const cssOf = (steps: NonNullable<Frame['transform']>) =>
  steps
    .flatMap(Object.entries)
    .map(
      ([name, value]) =>
        `${name}(${value}${name.startsWith('translate') && typeof value === 'number' ? 'px' : ''})`,
    )
    .join(' ')

const hyphenated = (property: string) => property.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)

export const still = prefersStillness()

export function moving(motion: CSSAnimationProperties | CSSTransitionProperties): ViewStyle {
  const { animationName, transitionProperty, ...timing } = motion as Partial<
    CSSAnimationProperties & CSSTransitionProperties
  >
  const style: Record<string, unknown> = timing
  if (transitionProperty) style.transitionProperty = [transitionProperty].flat().map(hyphenated).join(', ')
  if (animationName) {
    const frames = Object.entries(animationName as Record<string, Frame>).map(([moment, frame]) => [
      moment,
      frame.transform ? { ...frame, transform: cssOf(frame.transform) } : frame,
    ])
    style.animationKeyframes = [Object.fromEntries(frames)]
  }
  return StyleSheet.create({ style: style as ViewStyle }).style
}

export const curve = (...points: [x1: number, y1: number, x2: number, y2: number]) =>
  `cubic-bezier(${points})` as never

export const MovingView = View
export const MovingText = Text
