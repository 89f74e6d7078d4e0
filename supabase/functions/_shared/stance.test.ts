import { stanceOf } from './stance.ts'

/** Letters that look like a negation in other words, endings that are one without a blank, and what is left open. */
const SENTENCES: Record<string, { plain: string; negated: string; unclear: string }> = {
  ko: {
    plain:
      '안녕하세요 | 미안해요 | 편안해요 | 괜찮아요 | 좋잖아요 | 안전해요 | 집 안에 있어요 | 언니가 좋아요 | 피아니스트예요 | 안아 주세요 | 벌써 백일이나 됐어요 | 저밖에 없어요',
    negated:
      '안좋아해요 | 시간없어요 | 수영못해요 | 못가요 | 가지마세요 | 가고 싶지않아요 | 학생이 아니에요 | 아무것도 몰라요 | 바다 말고 산',
    unclear:
      '문제가 없어요 | 바쁘지 않아요 | 싫지 않아요 | 싫어하지 않아요 | 없지는 않아요 | 걱정하지 마세요 | 좋지 않아요?',
  },
  en: {
    plain: 'I know it | a knot | another notebook | no, I have time',
    negated:
      "I can’t | it's too crowded | I'm sick of dumplings | i wont go | I'm not hungry | there is no time | nobody came | any day but Friday",
    unclear:
      "it isn't too bad | depends on the weather | I am not really busy | don't worry | isn't it nice? | never better",
  },
  ja: {
    plain: 'すみません、行きます | 少ないです | 行かなければ | 危ないです',
    negated: 'コーヒーなしで | 行きません | 行きたくない | 食べなかった | 辛いのは苦手です',
    unclear: '忙しくないです | 構いません | 行きませんか？',
  },
  es: {
    plain: 'otoño | tengo nota',
    negated: 'ya no quiero | tampoco',
    unclear: 'no es muy difícil | ¿por qué no?',
  },
  'zh-TW': {
    plain: '特別好 | 差不多 | 味道不錯 | 沒問題',
    negated: '我沒去 | 不太會 | 別去',
    unclear: '要不要去 | 不太難',
  },
  de: {
    plain: 'eine Note | kleine Kinder',
    negated: 'das ist nichts für mich',
    unclear: 'gar nicht so schlecht',
  },
  fr: {
    plain: "j'ai pas mal de choses à faire | un passage",
    negated: "je n'ai pas faim",
    unclear: 'aucun problème',
  },
}

test.each(Object.entries(SENTENCES))('negations in the language %s', (language, columns) => {
  const judged = Object.fromEntries(
    Object.entries(columns).map(([kind, texts]) => [
      kind,
      texts.split(' | ').filter((text) => {
        const { isNegated, isUnclear } = stanceOf(text, language)
        return (isUnclear ? 'unclear' : isNegated ? 'negated' : 'plain') !== kind
      }),
    ]),
  )
  expect(judged).toEqual({ plain: [], negated: [], unclear: [] })
})

test.each([
  ['siii voy a ser famosa', 'es', 'yes'],
  ['omg yesss', 'en', 'yes'],
  ['nope lol I sink', 'en', 'no'],
  ['no lol', 'en', 'no'],
  ['normal', 'en', null],
  ['네ㄷㄷ', 'ko', 'yes'],
  ['¡Sí! Con mi profe', 'es', 'yes'],
  ['네? 무슨 소리예요', 'ko', null],
  ['Yes? What?', 'en', null],
  ['네 시에 만나요', 'ko', null],
  ['네 시간 있어요', 'ko', 'yes'],
])('"%s" in the language %s: %s', (text, language, answer) => {
  expect(stanceOf(text, language).answer).toBe(answer)
})
