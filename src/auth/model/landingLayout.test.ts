import { landingLayout } from './landingLayout'

test('the landing grows with its window; a tall one spreads its rows and keeps its texts', () => {
  const twice = landingLayout(720, 1560)
  expect(twice.start).toEqual({ left: 88, top: 1379.68, width: 558, height: 98, borderRadius: 20 })
  expect(twice.headlineText).toEqual({ fontSize: 60, lineHeight: 80 })

  const tall = landingLayout(360, 1560)
  expect(tall.headlineText).toEqual({ fontSize: 30, lineHeight: 40 })
  expect(tall.picture).toEqual({ left: -16, top: 480, width: 392, height: 337.68 })
})
