import { StyleSheet, View } from 'react-native'
import type { WordOption } from '@/core/records/lesson'
import { AppText } from '@/ui/AppText'
import { fonts, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useKoreanSize } from '../hooks/useKoreanSize'
import type { OptionVisualState } from '../model/optionVisualState'
import { AnswerOption } from './AnswerOption'
import { ImageContainer } from './ImageContainer'
import { useTileSize } from './OptionGrid'

export type ImageQuizOptionCardProps = {
  option: WordOption
  imageUrl: string | null
  /** Empty when it isn't wanted. */
  romanization: string
  visualState: OptionVisualState
  layout: 'regular' | 'compact'
  disabled: boolean
  place: number
  onSelect: (option: WordOption) => void
}

/** A picture with its Korean word, which stand side by side in a compact card on a small phone. */
export function ImageQuizOptionCard({
  option,
  imageUrl,
  romanization,
  visualState,
  layout,
  disabled,
  place,
  onSelect,
}: ImageQuizOptionCardProps) {
  const isCompact = layout === 'compact'
  const { isLow } = useAppWindow()
  const isBeside = isCompact && isLow
  const size = useTileSize(isCompact)
  const room = isBeside ? size.width - 72 : size.width - 24
  const fontSize = useKoreanSize()(option.word, room, isCompact ? 20 : 24, 12)
  return (
    <AnswerOption
      place={place}
      label={option.word}
      visualState={visualState}
      disabled={disabled}
      onPress={() => onSelect(option)}
      style={size}
      faceStyle={isBeside ? styles.beside : isCompact ? styles.compact : styles.regular}
      testID="image-quiz-option"
    >
      <ImageContainer
        imageUrl={imageUrl}
        size={isCompact || isLow ? 'small' : 'medium'}
        style={isBeside && styles.narrowPicture}
      />
      <View style={isBeside && styles.text}>
        {!!romanization && (
          <AppText
            variant="caption"
            weight="regular"
            color="inkSoft"
            center
            numberOfLines={2}
            style={isCompact && styles.lowLine}
          >
            {romanization}
          </AppText>
        )}
        <AppText center numberOfLines={1} style={[styles.word, { fontSize, lineHeight: fontSize * 1.35 }]}>
          {option.word}
        </AppText>
      </View>
    </AnswerOption>
  )
}

const styles = StyleSheet.create({
  regular: { padding: spacing.sm },
  compact: { padding: spacing.xs },
  beside: { flexDirection: 'row', gap: spacing.xs, paddingVertical: 2, paddingHorizontal: spacing.xs },
  narrowPicture: { width: 52, height: 52 },
  text: { flex: 1 },
  lowLine: { lineHeight: 16 },
  word: { fontFamily: fonts.semibold },
})
