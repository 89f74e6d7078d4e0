import { getDayStatuses } from './dayStatus'

test.each([
  [[], ['current', 'ahead', 'ahead']],
  [['1'], ['completed', 'current', 'ahead']],
  [['2'], ['current', 'completed', 'ahead']],
  [
    ['3', '1', '2'],
    ['completed', 'completed', 'completed'],
  ],
])('after %j the days are %j', (completed, statuses) => {
  expect(getDayStatuses(['1', '2', '3'], completed)).toEqual(statuses)
})
