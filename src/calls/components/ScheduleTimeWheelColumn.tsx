import { useLayoutEffect, useRef, useState } from 'react'
import {
  Platform,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { AppText } from '@/ui/AppText'
import { useTouchShield } from '@/ui/useTouchShield'
import { getScheduleWheelIndexFromOffset, WHEEL_ROW_HEIGHT } from '../model/schedule'

type Props = {
  testID: string
  label: string
  items: readonly string[]
  selectedIndex: number
  width: number
  onSelectIndex: (index: number) => void
}

/** One wheel of the time picker. It reports while it turns: a browser doesn't tell when a fling has ended. */
export function ScheduleTimeWheelColumn({
  testID,
  label,
  items,
  selectedIndex,
  width,
  onSelectIndex,
}: Props) {
  const wheel = useRef<ScrollViewInstance>(null)
  const [start] = useState({ x: 0, y: selectedIndex * WHEEL_ROW_HEIGHT })
  useLayoutEffect(() => wheel.current?.scrollTo({ ...start, animated: false }), [start])

  const [tapped, setTapped] = useState<number>()
  // Another row has come under the finger.
  useTouchShield(tapped)

  const select = (index: number) => index !== selectedIndex && onSelectIndex(index)
  return (
    <ScrollView
      ref={wheel}
      role="radiogroup"
      aria-label={label}
      contentOffset={start}
      snapToInterval={WHEEL_ROW_HEIGHT}
      decelerationRate="fast"
      bounces={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        // A browser tells the end of a turn late, and of a wheel that is gone by then the first row.
        if (wheel.current) select(getScheduleWheelIndexFromOffset(nativeEvent.contentOffset.y, items.length))
      }}
      style={[styles.wheel, { width }]}
      contentContainerStyle={styles.rows}
      testID={testID}
    >
      {items.map((item, index) => (
        <Pressable
          key={item}
          role="radio"
          aria-checked={index === selectedIndex}
          onPress={() => {
            wheel.current?.scrollTo({ y: index * WHEEL_ROW_HEIGHT, animated: false })
            setTapped(index)
            select(index)
          }}
          style={styles.row}
          testID={`${testID}-item-${index}`}
        >
          <AppText
            variant={index === selectedIndex ? 'title' : 'body'}
            color={index === selectedIndex ? 'ink' : 'inkFaint'}
            numberOfLines={1}
            adjustsFontSizeToFit
          >
            {item}
          </AppText>
        </Pressable>
      ))}
    </ScrollView>
  )
}

const inBrowser = (style: object) => (Platform.OS === 'web' ? style : {}) as ViewStyle

const styles = StyleSheet.create({
  wheel: {
    flexGrow: 0,
    height: 5 * WHEEL_ROW_HEIGHT,
    ...inBrowser({ scrollSnapType: 'y mandatory' }),
  },
  rows: { paddingVertical: 2 * WHEEL_ROW_HEIGHT },
  row: {
    height: WHEEL_ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    ...inBrowser({ scrollSnapAlign: 'center' }),
  },
})
