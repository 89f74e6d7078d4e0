import { type ComponentProps, useState } from 'react'
import { Circle } from 'react-native-svg'
import { moving } from '@/ui/moving'

type FillingCircleProps = ComponentProps<typeof Circle> & { length: number; durationMs: number }

/** As on a phone, but moved by the browser: its animation library would cost a lesson's start too much. */
export function FillingCircle({ length, durationMs, ...circle }: FillingCircleProps) {
  const [filling] = useState(() =>
    moving({
      animationName: { from: { strokeDashoffset: length }, to: { strokeDashoffset: 0 } } as never,
      animationDuration: `${durationMs}ms`,
      animationTimingFunction: 'linear',
      animationFillMode: 'both',
    }),
  )
  // Only a browser's circle knows a style.
  const look = { ...circle, style: [filling], strokeDasharray: length }
  return <Circle {...look} />
}
