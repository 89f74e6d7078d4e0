import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { type DramaLocales, resolveTextLineText } from '../model/lineTexts'
import type { DramaSegmentTextLine } from '../types'
import { Appear } from './Appear'

/** Places, times and signs, written onto the picture. */
export function DramaTextOverlay({
  lines,
  locales,
}: {
  lines: DramaSegmentTextLine[]
  locales: DramaLocales
}) {
  return lines.map((line) => (
    <DramaTextOverlayLine key={line.lineKey} line={line} text={resolveTextLineText(line, locales)} />
  ))
}

function DramaTextOverlayLine({ line: { textOverlay }, text }: { line: DramaSegmentTextLine; text: string }) {
  const screen = useAppWindow()
  if (!textOverlay || !text) return null
  const { xRatio, yRatio, boxWidthRatio, fontSizeRatio, color, fontFamily } = textOverlay
  const width = Math.min(Math.max(120, screen.width * boxWidthRatio), screen.width * 0.82)
  const fontSize = Math.max(14, Math.round(screen.width * fontSizeRatio))
  // A column of the screen's height round the text's middle centres it without measuring.
  const column = {
    width,
    height: screen.height,
    left: screen.width * xRatio - width / 2,
    top: screen.height * (yRatio - 0.5),
  }
  return (
    <Appear style={[styles.column, column]}>
      <View style={styles.box} testID="drama-text-overlay">
        <AppText
          weight="semibold"
          center
          style={[
            { color, fontSize, lineHeight: Math.round(fontSize * 1.25) },
            fontFamily !== 'system-ui' && { fontFamily },
          ]}
          testID="drama-text-overlay-visible-text"
        >
          {text}
        </AppText>
      </View>
    </Appear>
  )
}

const styles = StyleSheet.create({
  column: { position: 'absolute', justifyContent: 'center', pointerEvents: 'none' },
  box: {
    paddingHorizontal: spacing.sm,
    paddingVertical: 5,
    borderRadius: radius.sm,
    backgroundColor: 'rgba(3, 7, 18, 0.55)',
  },
})
