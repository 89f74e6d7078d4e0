import roster from '../../supabase/seed/characters.json'
import { withKoreanName } from './withKoreanName'

/** Both names sound the same. */
const ALIKE = ['Seoyeon', 'Hyunjun', 'Haneul', 'Siyun', 'Taeo', 'Yuna', 'Jia']

test.each(roster)('$roman_name goes by every name that learners read and hear', (character) => {
  const { korean_name: korean, roman_name: roman } = character
  const isAlike = ALIKE.includes(roman)
  expect([roman, korean].map(withKoreanName)).toEqual(
    isAlike ? [roman, korean] : [`${korean} ${roman}`, `${korean} ${roman}`],
  )
})
