import { useCallback, useLayoutEffect, useRef } from 'react'
import { StyleSheet, Text, type TextInstance } from 'react-native'
import { koreanVoice } from '@/ui/koreanVoice'
import type { FitTextProps } from './fitTextProps'

const STEP = 0.04

/** Browsers don't shrink text by themselves: tries smaller sizes until nothing is cut off. */
export function FitText({ minScale, numberOfLines = 1, ...rest }: FitTextProps) {
  const ref = useRef<TextInstance>(null)
  const { children, style } = rest
  const fontSize = StyleSheet.flatten(style)?.fontSize ?? 16

  const fit = useCallback(() => {
    const element = ref.current as unknown as HTMLElement | null
    if (!element?.style) return
    const isCut = () =>
      element.scrollWidth > element.clientWidth || element.scrollHeight > element.clientHeight + 1
    let scale = 1
    element.style.fontSize = `${fontSize}px`
    while (isCut() && scale > minScale) {
      scale = Math.max(minScale, scale - STEP)
      element.style.fontSize = `${fontSize * scale}px`
    }
  }, [fontSize, minScale])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text needs another size
  useLayoutEffect(fit, [fit, children])

  return (
    <Text {...koreanVoice(rest.children)} {...rest} ref={ref} numberOfLines={numberOfLines} onLayout={fit} />
  )
}
