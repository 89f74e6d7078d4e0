import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { LessonScreenType } from '@/core/records/lesson'
import type { LessonCardProps } from '../cardContract'
import { getCardRenderer } from '../cards/registry'

const testIds: Partial<Record<LessonScreenType, string>> = {
  letter_pronunciation: 'qa-pronunciation-card-screen',
  Image_pronunciation: 'qa-pronunciation-card-screen',
  Conversation_Practice: 'qa-pronunciation-card-screen',
  Hangul_tracing: 'qa-hangul-tracing-card-screen',
}

/** Draws one card. Mount it anew for every showing of a card. */
export const LessonItemRenderer = memo(function LessonItemRenderer(props: LessonCardProps) {
  const { screenType } = props.item
  const Card = getCardRenderer(screenType)
  return (
    <View style={styles.card} testID={testIds[screenType]}>
      {Card && <Card {...props} />}
    </View>
  )
})

const styles = StyleSheet.create({ card: { flexGrow: 1, flexShrink: 1, width: '100%' } })
