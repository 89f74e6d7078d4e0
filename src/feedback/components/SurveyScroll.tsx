import { type ReactNode, useRef } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native'
import { spacing } from '@/ui/tokens'

/** A question and its answers. A text field stands last, so with the keyboard up the end is kept in view. */
export function SurveyScroll({ children, isTyping = false }: { children: ReactNode; isTyping?: boolean }) {
  const scroll = useRef<ScrollViewInstance>(null)
  return (
    <ScrollView
      ref={scroll}
      bounces={false}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      onLayout={() => isTyping && scroll.current?.scrollToEnd({ animated: false })}
      style={styles.scroll}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: spacing.screen, paddingBottom: spacing.md, gap: spacing.md },
})
