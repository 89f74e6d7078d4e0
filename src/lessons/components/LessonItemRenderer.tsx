import { Component, memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import type { LessonScreenType } from '@/core/records/lesson'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import type { LessonCardProps } from '../cards/cardContract'
import { getCardRenderer } from '../cards/registry'

const testIds: Partial<Record<LessonScreenType, string>> = {
  letter_pronunciation: 'qa-pronunciation-card-screen',
  Image_pronunciation: 'qa-pronunciation-card-screen',
  Conversation_Practice: 'qa-pronunciation-card-screen',
  Hangul_tracing: 'qa-hangul-tracing-card-screen',
}

/** A card with content that its renderer can't take must not end the lesson: it is left. */
class CardBoundary extends Component<
  { screenType: string; onBroken: () => void; children: ReactNode },
  { isBroken: boolean }
> {
  state = { isBroken: false }
  static getDerivedStateFromError = () => ({ isBroken: true })
  componentDidCatch(error: unknown) {
    LoggerService.error('LessonItemRenderer', 'Card could not be drawn', error, {
      screenType: this.props.screenType,
    })
    this.props.onBroken()
  }
  render() {
    return this.state.isBroken ? null : this.props.children
  }
}

/** Draws one card. Mount it anew for every showing of a card. */
export const LessonItemRenderer = memo(function LessonItemRenderer({
  onBroken,
  ...props
}: LessonCardProps & { onBroken: () => void }) {
  const { screenType } = props.item
  const Card = getCardRenderer(screenType)
  const view = useFollowingFocus()
  return (
    <View ref={view} collapsable={false} style={styles.card} testID={testIds[screenType]}>
      {Card && (
        <CardBoundary screenType={screenType} onBroken={onBroken}>
          <Card {...props} />
        </CardBoundary>
      )}
    </View>
  )
})

const styles = StyleSheet.create({ card: { flexGrow: 1, flexShrink: 1, width: '100%' } })
