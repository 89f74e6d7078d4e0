import { type ReactNode, useLayoutEffect, useRef } from 'react'
import {
  type NativeScrollEvent,
  Platform,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
} from 'react-native'
import { spacing } from '@/ui/tokens'

/** Within this distance the learner counts as being at the end. */
const NEAR_END = 48

/**
 * Stays at its end while its content or its room changes. Who has scrolled up to read is left there until `newest`
 * changes.
 */
export function MessageList({ newest, children }: { newest: string; children: ReactNode }) {
  const list = useRef<ScrollViewInstance>(null)
  const place = useRef({ offset: 0, isAtEnd: true })
  const follow = () => place.current.isAtEnd && list.current?.scrollToEnd({ animated: false })

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change leads back to the end
  useLayoutEffect(() => {
    place.current.isAtEnd = true
    follow()
  }, [newest])

  const notePlace = ({ contentOffset: { y }, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    const isNear = contentSize.height - layoutMeasurement.height - y < NEAR_END
    place.current = { offset: y, isAtEnd: isNear || (place.current.isAtEnd && y >= place.current.offset) }
  }

  return (
    <ScrollView
      ref={list}
      style={styles.list}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      // A browser takes every scroll for a drag, also the list's own.
      keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => notePlace(nativeEvent)}
      onContentSizeChange={follow}
      onLayout={follow}
      testID="chat-messages"
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  /** Takes what the rest of the room leaves. */
  list: { flexBasis: 0 },
  content: { paddingHorizontal: spacing.md, paddingBottom: spacing.md },
})
