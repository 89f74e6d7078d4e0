import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { spacing } from '@/ui/tokens'

export type QuizCardProps = {
  /** What to do. */
  instruction?: string
  /** What is asked; the largest text of the card. */
  question?: string
  /** Question and answers stand to the left, as running text does. */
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
        {!!instruction && (
          <AppText
            variant={compact ? 'label' : 'body'}
            weight="medium"
            color="inkSoft"
            center={!isText}
            accessibilityRole="header"
          >
            {instruction}
          </AppText>
        )}
        {!!question && (
          <AppText
            variant={compact ? 'heading' : isText ? 'title' : 'display'}
            weight="bold"
            center={!isText}
            numberOfLines={compact ? 2 : 4}
            testID="quiz-question"
          >
            {question}
          </AppText>
        )}
      </View>
      {prompt}
      {!fills && <View style={compact ? styles.compactSpace : styles.space} />}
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
  card: { flexGrow: 1, paddingHorizontal: spacing.screen, paddingBottom: spacing.lg },
  compactCard: { flexGrow: 1, paddingHorizontal: spacing.screen, paddingBottom: spacing.md },
  head: { gap: spacing.xs, marginBottom: spacing.lg },
  compactHead: { marginBottom: spacing.sm },
  space: { flexGrow: 1, minHeight: spacing.md },
  compactSpace: { flexGrow: 1, minHeight: spacing.xs },
})
