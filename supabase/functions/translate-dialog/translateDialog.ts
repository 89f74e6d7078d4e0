import { anyOf } from '../_shared/anyOf.ts'
import { type Handler, json, optionalText, textField } from '../_shared/handler.ts'
import { isKorean, romanize, withoutPunctuation } from '../_shared/korean.ts'
import { inLanguage } from '../_shared/languages.ts'
import { type Line, readCard } from '../_shared/sceneChat.ts'

const general: Line = {
  text: '한국어로 어떻게 말해요?',
  romanization: 'hangugeoro eotteoke malhaeyo',
  translation: {
    en: 'How do you say that in Korean?',
    ja: '韓国語で何と言いますか？',
    es: '¿Cómo se dice en coreano?',
    'zh-TW': '韓語怎麼說？',
    de: 'Wie sagt man das auf Koreanisch?',
    fr: 'Comment dit-on ça en coréen ?',
  },
}

const same = (a: string, b: string) =>
  withoutPunctuation(a).toLowerCase() === withoutPunctuation(b).toLowerCase()

export const translateDialog: Handler = async (fields, { client }) => {
  const text = textField(fields, 'text', 500)
  const locale = optionalText(fields, 'locale') || 'en'
  const sessionId = optionalText(fields, 'sessionId')
  const card = sessionId ? await readCard(client, sessionId) : null
  const lines = (card?.scenes ?? []).flatMap((scene) => scene.suggestions)

  const column = isKorean(text) ? 'word_kor' : 'meaning_en'
  const { data, error } = await client
    .from('word_media')
    .select('word_kor,roman,meaning_en,meaning_i18n')
    .filter(column, 'in', anyOf([text, withoutPunctuation(text)]))
    .limit(1)
  if (error) throw error
  const word = data[0] && {
    text: data[0].word_kor,
    romanization: data[0].roman,
    translation: { en: data[0].meaning_en, ...data[0].meaning_i18n },
  }

  if (isKorean(text)) {
    const line = lines.find((entry) => same(entry.text, text)) ?? word
    const korean = line?.text ?? text.replace(/\s+/g, ' ')
    return json({
      kind: 'correction',
      korean,
      romanization: line?.romanization ?? romanize(korean),
      translation: inLanguage(line?.translation, locale),
    })
  }
  const line = lines.find((entry) => same(inLanguage(entry.translation, locale), text)) ?? word ?? general
  return json({
    kind: 'translation',
    korean: line.text,
    romanization: line.romanization ?? romanize(line.text),
    translation: inLanguage(line.translation, locale),
  })
}
