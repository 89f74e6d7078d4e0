import Delete from 'lucide-react-native/icons/delete'
import { memo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { fonts } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { FitText } from './components/FitText'
import { keyTouch } from './components/keyTouch'
import { getKeyLabel } from './hangulKeys'
import { HANGUL_TYPING_KEYBOARD_ROWS } from './hangulTypingEngine'
import type { HangulTypingKey } from './types'

const DeleteIcon = icon(Delete)
const ROW_INSETS = [0, 17, 6, 74]
const KEY_GAP = 5
const ROW_GAP = 8
const WIDE_KEY = 1.16

export type HangulKeyboardProps = {
  /** The keys show their shifted letters. */
  isShiftActive: boolean
  /** Which keys stand out as the ones to press. */
  isKeyLit: (key: HangulTypingKey) => boolean
  /** Called at touch-down, once for each press. Keep it the same function: keys redraw when it changes. */
  onPress: (key: HangulTypingKey) => void
}

/** The two-set keyboard. The gaps between the keys belong to the keys beside them. */
export function HangulKeyboard({ isShiftActive, isKeyLit, onPress }: HangulKeyboardProps) {
  const { t } = useTranslation('lessons')
  return (
    <View style={styles.keyboard}>
      {HANGUL_TYPING_KEYBOARD_ROWS.map((row, index) => (
        <View key={row[0]} style={[styles.row, { paddingHorizontal: ROW_INSETS[index]! - KEY_GAP / 2 }]}>
          {row.map((key) => (
            <HangulKey
              key={key}
              name={key}
              label={getKeyLabel(t, key)}
              face={getKeyLabel(t, key, isShiftActive)}
              isLit={isKeyLit(key)}
              onPress={onPress}
            />
          ))}
        </View>
      ))}
    </View>
  )
}

type HangulKeyProps = {
  name: HangulTypingKey
  label: string
  /** What the key shows: its label, or the shifted one. */
  face: string
  isLit: boolean
  onPress: (key: HangulTypingKey) => void
}

const HangulKey = memo(function HangulKey({ name, label, face, isLit, onPress }: HangulKeyProps) {
  const [isHeld, setHeld] = useState(false)
  const { isLow } = useAppWindow()
  const isWide = name === 'shift' || name === 'backspace'
  const isWord = isWide || name === 'space'
  const color = isLit ? semanticColors.white : semanticColors.ink
  const suffix = isLit ? '-active' : ''
  return (
    <View
      {...keyTouch(() => onPress(name), setHeld)}
      accessible
      focusable
      role="button"
      aria-label={label}
      aria-current={isLit}
      // What a phone's screen reader is told; a browser passes it over.
      accessibilityState={{ selected: isLit }}
      testID={`hangul-typing-key-${name}${suffix}`}
      style={[styles.target, isWide && styles.wideTarget]}
    >
      <View
        style={[
          styles.face,
          isLow && styles.lowFace,
          isLit && styles.litFace,
          isHeld && (isLit ? styles.heldLitFace : styles.heldFace),
        ]}
      >
        {name === 'backspace' ? (
          <View testID="hangul-typing-delete-icon">
            <DeleteIcon size={24} strokeWidth={2.4} color={color} />
          </View>
        ) : (
          <FitText
            minScale={0.68}
            testID={`hangul-typing-key-label-${name}${suffix}`}
            style={[styles.label, isWord && styles.wordLabel, { color }]}
          >
            {face}
          </FitText>
        )}
      </View>
    </View>
  )
})

const untouchedByBrowser = { userSelect: 'none', touchAction: 'none', cursor: 'pointer' } as ViewStyle

const styles = StyleSheet.create({
  keyboard: { alignSelf: 'center', width: '100%', maxWidth: 380, marginVertical: -ROW_GAP / 2 },
  row: { flexDirection: 'row' },
  target: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: KEY_GAP,
    paddingHorizontal: KEY_GAP / 2,
    paddingVertical: ROW_GAP / 2,
    ...untouchedByBrowser,
  },
  wideTarget: { flexGrow: WIDE_KEY },
  face: {
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1,
    borderColor: semanticColors.line,
    backgroundColor: semanticColors.white,
    boxShadow: '0 1px 0 rgba(45, 31, 31, 0.14)',
  },
  lowFace: { height: 44 },
  heldFace: { backgroundColor: semanticColors.lineStrong, transform: [{ translateY: 1 }], boxShadow: 'none' },
  litFace: {
    borderColor: semanticColors.point,
    backgroundColor: semanticColors.point,
    boxShadow: '0 4px 10px rgba(255, 93, 93, 0.38)',
  },
  heldLitFace: {
    backgroundColor: semanticColors.pointDeep,
    transform: [{ translateY: 1 }],
    boxShadow: 'none',
  },
  label: { fontFamily: fonts.medium, fontSize: 22, lineHeight: 32 },
  wordLabel: { fontSize: 13, lineHeight: 20 },
})
