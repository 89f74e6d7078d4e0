import type { ViewStyle } from 'react-native'
import type { NpcReactionType } from '@/core/records/character'
import { moving } from '@/ui/moving'
import { REACTION_DURATIONS } from '../reactionLooks'

/** A picture that takes longer gives way to the portrait, which is there already. */
export const PICTURE_LIMIT_MS = 350
const FADE_MS = 220
const FLIGHT_MS = 1300

const percent = (share: number) => `${Math.round(share * 1000) / 10}%`
const pose = (opacity: number, scale: number) => ({ opacity, transform: [{ scale }] })

/** Comes with a bounce, stays, and has gone before the reaction's time is over. */
function visit(type: NpcReactionType): ViewStyle {
  const stayMs = REACTION_DURATIONS[type] - PICTURE_LIMIT_MS / 2
  return moving({
    animationName: {
      '0%': { ...pose(0, 0.7), animationTimingFunction: 'ease-out' },
      [percent(160 / stayMs)]: { ...pose(1, 1.05), animationTimingFunction: 'ease-in-out' },
      [percent(320 / stayMs)]: pose(1, 1),
      [percent(1 - FADE_MS / stayMs)]: { ...pose(1, 1), animationTimingFunction: 'ease-in-out' },
      '100%': pose(0, 0.7),
    },
    animationDuration: `${stayMs}ms`,
    animationFillMode: 'both',
  })
}
export const visits = Object.fromEntries(
  (Object.keys(REACTION_DURATIONS) as NpcReactionType[]).map((type) => [type, visit(type)]),
) as Record<NpcReactionType, ViewStyle>

export const arriving = moving({
  animationName: {
    '0%': { ...pose(0, 0.7), animationTimingFunction: 'ease-out' },
    '50%': { ...pose(1, 1.05), animationTimingFunction: 'ease-in-out' },
    '100%': pose(1, 1),
  },
  animationDuration: '320ms',
  animationFillMode: 'both',
})

export const turning = moving({
  animationName: { from: { transform: [{ rotate: '-360deg' }] }, to: { transform: [{ rotate: '0deg' }] } },
  animationDuration: '420ms',
  animationTimingFunction: 'ease-out',
})

const lean = (translateY: number, rotate: string) => ({ transform: [{ translateY }, { rotate }] })
export const swaying = moving({
  animationName: { from: lean(0, '-1.2deg'), to: lean(-4, '1.2deg') },
  animationDuration: '620ms',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
})

/** Shares of the way. Each piece is quick at first and slow at its end. */
const WAY = [0, 0.1, 0.4, 0.7, 0.9, 0.97, 1]

/** Away from the middle in a direction, by `reach` points. */
export function flying(angle: number, reach: number): ViewStyle {
  const frames = WAY.map((way) => [
    percent(1 - Math.cbrt(1 - way)),
    {
      opacity: Math.min(1, way * 10, (1 - way) / 0.3),
      transform: [
        { translateX: Math.cos(angle) * reach * way },
        { translateY: Math.sin(angle) * reach * way },
        { rotate: `${angle * 90 * way}deg` },
      ],
    },
  ])
  return moving({
    animationName: Object.fromEntries(frames),
    animationDuration: `${FLIGHT_MS}ms`,
    animationTimingFunction: 'linear',
    animationFillMode: 'both',
  })
}
