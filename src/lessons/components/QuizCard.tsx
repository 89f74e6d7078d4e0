import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { FreeRoom } from '@/ui/FreeRoom'
import { Instruction } from '@/ui/Instruction'
import { column, spacing } from '@/ui/tokens'

export type QuizCardProps = {
  /** What to do. */
  instruction?: string
  /** What is asked; the largest text of the card. */
  question?: string
  /** The question is a sentence, so it is set smaller. */
  isText?: boolean
  compact?: boolean
  /** The answers lay out all the height that is left. */
  fills?: boolean
  /** Between question and answers. */
  prompt?: ReactNode
  children: ReactNode
}

/** The frame of a quiz: the question above, the answers within reach of the thumb. */
export function QuizCard({
  instruction,
  question,
  isText = false,
  compact = false,
  fills = false,
  prompt,
  children,
}: QuizCardProps) {
  const content = (
    <>
      <View style={compact ? styles.compactHead : styles.head}>
        {!!instruction && <Instruction compact={compact}>{instruction}</Instruction>}
        {!!question && (
          <AppText
            variant={compact ? 'heading' : isText ? 'title' : 'display'}
            weight="bold"
            center
            numberOfLines={compact ? 2 : 4}
            testID="quiz-question"
          >
            {question}
          </AppText>
        )}
      </View>
      {prompt}
      {!fills && <FreeRoom style={compact ? styles.compactSpace : styles.space} />}
      {children}
    </>
  )
  // Over a scene's picture there is little room; large type or long words must stay within reach.
  return compact ? (
    <ScrollView contentContainerStyle={styles.compactCard} showsVerticalScrollIndicator={false}>
      {content}
    </ScrollView>
  ) : (
    <View style={styles.card}>{content}</View>
  )
}

const styles = StyleSheet.create({
  card: { ...column, flexGrow: 1, paddingHorizontal: spacing.screen, paddingBottom: spacing.lg },
  compactCard: { ...column, flexGrow: 1, paddingHorizontal: spacing.screen, paddingBottom: spacing.md },
  head: { gap: spacing.xs, marginBottom: spacing.lg },
  compactHead: { marginBottom: spacing.sm },
  space: { flexGrow: 1, minHeight: spacing.md },
  compactSpace: { flexGrow: 1, minHeight: spacing.xs },
})
