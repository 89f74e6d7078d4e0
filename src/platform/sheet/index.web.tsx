import { useEffect, useRef, useState } from 'react'
import { Pressable, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native'
import { i18n } from '@/core/i18n'
import { SheetHandle } from '@/ui/SheetHandle'
import { motion, radius, shadow } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { useModalFocus } from '@/ui/useModalFocus'
import { prefersStillness } from '@/ui/webMotion'
import { settleSheet } from './settleSheet'
import { sheetDetents } from './sheetDetents'
import type { FadeFrameProps, SheetFrameProps } from './types'

/** False in the first frame, true from the next one to the closing: what the transitions follow. */
function useShown(closing: boolean, onClosed: () => void, outMs: number): boolean {
  const [entered, setEntered] = useState(false)
  useEffect(() => {
    const frame = requestAnimationFrame(() => requestAnimationFrame(() => setEntered(true)))
    return () => cancelAnimationFrame(frame)
  }, [])
  useEffect(() => {
    if (!closing) return
    const timer = setTimeout(onClosed, outMs)
    return () => clearTimeout(timer)
  }, [closing, onClosed, outMs])
  return entered && !closing
}

const transition = (property: string, duration: number) =>
  ({
    transitionProperty: property,
    transitionDuration: prefersStillness() ? '0ms' : `${duration}ms`,
    transitionTimingFunction: 'cubic-bezier(0.22, 1, 0.36, 1)',
  }) as unknown as ViewStyle

export function SheetFrame({ look, closing, onClosed, onDismiss, children }: SheetFrameProps) {
  const keyboard = useKeyboardOffset()
  const windowHeight = useAppWindow().fullHeight
  const panel = useRef<ViewInstance>(null)
  const shown = useShown(closing, onClosed, motion.sheetOut)
  const [detent, setDetent] = useState(0)
  const [drag, setDrag] = useState<number | null>(null)
  useModalFocus(panel, onDismiss)

  const detents = sheetDetents(look, windowHeight)
  const fits = detents === null
  const heights = (detents ?? []).map((part) => part * windowHeight)
  const height = heights[detent]

  const settle = (distance: number, speed: number) => {
    setDrag(null)
    const next = settleSheet({ heights, detent, distance, speed, swipeToClose: look.swipeToClose })
    if (next === 'close') onDismiss()
    else setDetent(next)
  }

  const down = Math.max(0, drag ?? 0)
  const up = Math.max(0, -(drag ?? 0))
  return (
    <View style={styles.cover}>
      <Pressable
        role="button"
        accessibilityLabel={i18n.t('common.close')}
        tabIndex={-1}
        onPress={look.swipeToClose ? onDismiss : undefined}
        style={[styles.backdrop, transition('opacity', motion.sheet), { opacity: shown ? 1 : 0 }]}
      />
      <View
        ref={panel}
        role="dialog"
        aria-modal
        style={[
          styles.panel,
          {
            backgroundColor: look.background ?? '#FFFFFF',
            height: height === undefined ? undefined : Math.min(height + up, Math.max(...heights)),
            maxHeight: windowHeight * 0.94,
            transform: [{ translateY: shown ? down : '105%' }],
          },
          drag === null && transition('transform, height', shown ? motion.sheet : motion.sheetOut),
        ]}
      >
        <SheetHandle pull={{ onMove: setDrag, onRelease: settle }} />
        <View style={fits ? undefined : [styles.fill, { paddingBottom: keyboard }]}>{children}</View>
      </View>
    </View>
  )
}

export function FadeFrame({ closing, onClosed, onDismiss, children }: FadeFrameProps) {
  const layer = useRef<ViewInstance>(null)
  const shown = useShown(closing, onClosed, motion.quick)
  useModalFocus(layer, onDismiss)
  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      style={[styles.fill, styles.layer, transition('opacity', motion.quick), { opacity: shown ? 1 : 0 }]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(45, 31, 31, 0.42)' },
  panel: {
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    overflow: 'hidden',
    outlineWidth: 0,
    ...shadow.sheet,
  },
  fill: { flex: 1 },
  layer: { outlineWidth: 0 },
})
