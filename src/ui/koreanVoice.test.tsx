import { render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { AppText } from './AppText'

test.each([
  ['a sentence', '안녕하세요! 1번', 'ko'],
  ['a letter', 'ㅏ', 'ko'],
  ['a Korean sentence with a foreign name', 'Vezid는 지금 집에 가고 있어요', 'ko'],
  ['an English sentence that names a word', 'Which word means 고양이?', null],
  ['a Japanese sentence that names a word', '「고양이」の意味は？', null],
  ['romanization', 'an-nyeong', null],
  ['words of their own colours', [<Text key="1">안녕</Text>, ' ', <Text key="2">하세요</Text>], 'ko'],
])('%s is read in its own voice', (_name, text, lang) => {
  render(<AppText testID="text">{text}</AppText>)
  expect(screen.getByTestId('text').getAttribute('lang')).toBe(lang)
})
