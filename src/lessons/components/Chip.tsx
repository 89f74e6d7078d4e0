import { useTranslation } from 'react-i18next'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius } from '@/ui/tokens'
import type { OptionVisualState } from '../model/optionVisualState'
import { optionLooks } from './AnswerOption'
import { FlyingPiece } from './FlightField'
import { VerdictBadge } from './VerdictBadge'

type ChipProps = {
  /** The same for the chip in the bank and in the answer: it flies from one to the other. */
  name: string
  text: string
  /** Empty when it isn't wanted. */
  romanization?: string
  visualState: OptionVisualState
  disabled: boolean
  onPress: () => void
  fontSize?: number
  style?: StyleProp<ViewStyle>
  testID: string
}

const EDGE = 3

/** A word or a syllable to build an answer with. */
export function Chip({
  name,
  text,
  romanization,
  visualState,
  disabled,
  onPress,
  fontSize = 18,
  style,
  testID,
}: ChipProps) {
  const { t } = useTranslation('lessons')
  const { face, line, edge } = optionLooks[visualState]
  const isJudged = visualState === 'correct' || visualState === 'incorrect'
  return (
    <FlyingPiece name={name}>
      <Pressable
        role="button"
        aria-label={isJudged ? `${text}, ${t(`answer.${visualState}`)}` : text}
        disabled={disabled}
        onPress={onPress}
        testID={testID}
      >
        {({ pressed }) => (
          <View style={[styles.edge, { backgroundColor: edge }, pressed ? styles.sunk : styles.raised]}>
            <View style={[styles.face, { backgroundColor: face, borderColor: line }, style]}>
              <ChipTexts text={text} romanization={romanization} fontSize={fontSize} />
            </View>
          </View>
        )}
      </Pressable>
      {isJudged && <VerdictBadge isCorrect={visualState === 'correct'} size={20} />}
    </FlyingPiece>
  )
}

/** The place of a chip that is in use: as large as the chip, and pressing it brings the chip back. */
export function UsedChip({
  text,
  romanization,
  fontSize = 18,
  disabled,
  onPress,
  style,
  testID,
}: Omit<ChipProps, 'name' | 'visualState'>) {
  const { t } = useTranslation('lessons')
  return (
    <Pressable
      role="button"
      aria-label={t('answer.used', { text })}
      disabled={disabled}
      onPress={onPress}
      style={styles.used}
      testID={testID}
    >
      <View style={[styles.face, styles.usedFace, style]}>
        <ChipTexts text={text} romanization={romanization} fontSize={fontSize} isHidden />
      </View>
    </Pressable>
  )
}

function ChipTexts({
  text,
  romanization,
  fontSize,
  isHidden,
}: Pick<ChipProps, 'text' | 'romanization'> & { fontSize: number; isHidden?: boolean }) {
  const hidden = isHidden && styles.hidden
  return (
    <>
      {!!romanization && (
        <AppText variant="caption" weight="regular" color="inkSoft" center style={[styles.roman, hidden]}>
          {romanization}
        </AppText>
      )}
      <AppText center style={[styles.text, { fontSize, lineHeight: fontSize * 1.4 }, hidden]}>
        {text}
      </AppText>
    </>
  )
}

const styles = StyleSheet.create({
  edge: { borderRadius: radius.md },
  raised: { paddingBottom: EDGE },
  sunk: { marginTop: EDGE },
  face: {
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: radius.md,
  },
  used: { paddingBottom: EDGE },
  usedFace: { backgroundColor: semanticColors.disabled, borderColor: semanticColors.disabled },
  roman: { lineHeight: 16 },
  text: { fontFamily: fonts.semibold },
  hidden: { opacity: 0 },
})
