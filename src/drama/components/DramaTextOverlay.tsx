import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { type DramaLocales, resolveTextLineText } from '../model/lineTexts'
import type { DramaSegmentTextLine } from '../types'
import { Appear } from './Appear'
import { PLAY_SIZE } from './DramaPlayerControls'

/** Places, times and signs, written onto the picture. */
export function DramaTextOverlay({
  lines,
  locales,
  hasPlayButton,
}: {
  lines: DramaSegmentTextLine[]
  locales: DramaLocales
  /** It stands in the middle, where such a text makes room for it. */
  hasPlayButton: boolean
}) {
  return lines.map((line) => (
    <DramaTextOverlayLine
      key={line.lineKey}
      line={line}
      text={resolveTextLineText(line, locales)}
      hasPlayButton={hasPlayButton}
    />
  ))
}

type LineProps = { line: DramaSegmentTextLine; text: string; hasPlayButton: boolean }

function DramaTextOverlayLine({ line: { textOverlay }, text, hasPlayButton }: LineProps) {
  const screen = useAppWindow()
  if (!textOverlay || !text) return null
  const { xRatio, yRatio, boxWidthRatio, fontSizeRatio, color, fontFamily } = textOverlay
  const width = Math.min(Math.max(120, screen.width * boxWidthRatio), screen.width * 0.82)
  const fontSize = Math.max(14, Math.round(screen.width * fontSizeRatio))
  const isInTheWay = hasPlayButton && Math.abs(yRatio - 0.5) * screen.height < PLAY_SIZE
  // A column of the screen's height round the text's middle centres it without measuring.
  const column = {
    width,
    left: screen.width * xRatio - width / 2,
    ...(isInTheWay
      ? { top: 0, height: (screen.height - PLAY_SIZE) / 2 - spacing.md, justifyContent: 'flex-end' as const }
      : { top: screen.height * (yRatio - 0.5), height: screen.height }),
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
