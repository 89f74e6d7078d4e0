import { fireEvent, render, screen } from '@testing-library/react'
import { WHEEL_ROW_HEIGHT } from '../model/schedule'
import { ScheduleTimeWheelColumn } from './ScheduleTimeWheelColumn'

test('a wheel that is closed while it turns leaves the time as it is', () => {
  jest.useFakeTimers()
  const onSelectIndex = jest.fn()
  const { unmount } = render(
    <ScheduleTimeWheelColumn
      testID="period"
      label="AM / PM"
      items={['AM', 'PM']}
      selectedIndex={1}
      width={96}
      onSelectIndex={onSelectIndex}
    />,
  )
  const wheel = screen.getByTestId('period')
  wheel.scrollTop = WHEEL_ROW_HEIGHT
  fireEvent.scroll(wheel)
  unmount()
  // What is no longer in the page isn't scrolled.
  wheel.scrollTop = 0
  jest.advanceTimersByTime(1000)
  expect(onSelectIndex).not.toHaveBeenCalled()
})
