import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { isHeardIn, replyTo } from './answer.ts'
import { tellsBadNews } from './badNews.ts'
import { isInDespair } from './despair.ts'
import { isIndecent } from './indecent.ts'
import { inLanguage } from './languages.ts'
import { type Card, type Line, planTurn, type Reply, type Scene } from './sceneChat.ts'
import { stanceOf } from './stance.ts'

/** What learners answer to the questions of the seeded chats, in Korean and in their own languages. */

const LANGUAGES = ['ko', 'en', 'ja', 'es', 'zh-TW', 'de', 'fr'] as const
type Language = (typeof LANGUAGES)[number]

const folder = path.join(__dirname, '../../seed/scene_chat_bundles')
const questions = readdirSync(folder).flatMap((file) => {
  const { id, document } = JSON.parse(readFileSync(path.join(folder, file), 'utf8'))
  const card: Card = document
  return card.scenes
    .filter((scene) => scene.replies.length > 0)
    .map((scene) => ({ name: `${id} ${scene.sceneId}`, scene, card }))
})

const questionNamed = (name: string) => questions.find((question) => question.name === name)!
const sceneNamed = (name: string) => questionNamed(name).scene

const meaning = (line: Line, language: Language) =>
  language === 'ko' ? line.text : inLanguage(line.translation, language)

const replyToSuggestion = (scene: Scene, line: Line): Reply => replyTo(scene, line.text, 'ko')!

/** The suggestion whose answer the learner gets; null for another one. */
function understood(scene: Scene, text: string, language: Language): string | null {
  const reply = replyTo(scene, text, language)
  return scene.suggestions.find((line) => replyToSuggestion(scene, line) === reply)?.text ?? null
}

const says = (suggestion: string | null, words: RegExp) => words.test(suggestion ?? '')
const YES = /^(네|응)[,!.]/
const NO = /^아니/
const DENIES = / [안못] |^못|못해|없|몰라/

const DENIED: Record<Language, string> = {
  ko: ' 아니, 안 그래요.',
  en: " I don't want that.",
  ja: ' それは嫌です。',
  es: ' No quiero eso.',
  'zh-TW': ' 我不要。',
  de: ' Das will ich nicht.',
  fr: ' Je ne veux pas ça.',
}

test.each(questions)(
  '$name: a suggestion is understood as it stands, and never when it is denied',
  ({ scene }) => {
    for (const language of LANGUAGES) {
      for (const line of scene.suggestions) {
        const text = meaning(line, language)
        expect([text, understood(scene, text, language)]).toEqual([text, line.text])
        const typed = text.toLowerCase().replace(/[.,!?¿¡]/g, '')
        expect([typed, understood(scene, typed, language)]).toEqual([typed, line.text])
        const { isNegated, isUnclear } = stanceOf(text, language)
        // "Me neither": what denies already can't be denied once more, nor can a question.
        if (isNegated || isUnclear || /[?？]$/.test(text)) continue
        const denied = text + DENIED[language]
        const answer = understood(scene, denied, language)
        if (answer !== null && !says(answer, DENIES) && !says(answer, NO))
          throw new Error(`"${denied}" is taken for "${answer}"`)
      }
    }
  },
)

/** Each column is an affirmative, a negative or a doubtful answer. */
const ANSWERS: Record<Language, [yes: string, no: string, doubtful: string]> = {
  ko: [
    '네 | 응 | 네, 그럼요! | 물론이죠',
    '아니요 | 아니요, 괜찮아요 | 싫어요 | 안 돼요 | 못 해요 | 별로 안 좋아해요 | 하고 싶지 않아요 | 하지 마세요 | 시간이 없네요',
    '문제없어요 | 글쎄요 | 안 바빠요 | 왜 안 돼요? | 잘 모르겠어요 | 나쁘지 않아요 | 약속 없어요',
  ],
  en: [
    'Yes | Sure! | Yes, of course',
    "No | No, thanks | I don't want to | no i can’t | dont like it | Never | Not today",
    "No problem | Why not? | I'm not busy | Maybe | I don't know | Not bad | I have no plans | How are you?",
  ],
  ja: [
    'はい | うん | もちろんです',
    'いいえ | いいえ、結構です | したくないです | できません | 好きじゃない | 無理です | 時間がないです',
    '問題ないです | たぶん | 忙しくないです | わかりません | 悪くないですね | そうかもしれません | そうですね',
  ],
  es: [
    'Sí | Claro | Vale, gracias | Claro que sí | Por supuesto',
    'No | No, gracias | Claro que no | No quiero | No puedo | No me gusta nada | Nunca | Hoy no',
    'No hay problema | ¿Por qué no? | No estoy ocupada | Quizás | No lo sé | Nada mal | Lo que quieras',
  ],
  'zh-TW': [
    '是 | 好 | 當然！',
    '不 | 不用，謝謝 | 我不想 | 不行 | 我不喜歡 | 沒有 | 今天不行',
    '為什麼不呢？ | 我不忙 | 也許 | 可能吧 | 我沒有安排 | 我餓了',
  ],
  de: [
    'Ja | Klar! | Ja, gern',
    'Nein | Nein, danke | Ich will nicht | Ich kann das nicht | Das mag ich nicht | Nie | Heute nicht',
    'Kein Problem | Warum nicht? | Ich bin nicht beschäftigt | Vielleicht | Ich weiß nicht | Nicht schlecht | Wie geht es dir?',
  ],
  fr: [
    "Oui | Ouais | Oui, d'accord",
    "Non | Non, merci | Je ne veux pas | Je peux pas | Je n’aime pas ça | Jamais | Pas aujourd'hui",
    'Pas de problème | Je ne suis pas occupée | Peut-être | Je ne sais pas | Pas mal ! | On verra',
  ],
}

test.each(questions)(
  '$name: no "no" counts as a yes, no "yes" as a no, and what is doubtful as neither',
  ({ scene }) => {
    const wrong: string[] = []
    for (const language of LANGUAGES) {
      const [yes, no, doubtful] = ANSWERS[language].map((column) => column.split(' | '))
      const check = (texts: string[], isWrong: (answer: string | null) => boolean) => {
        for (const text of texts) {
          const answer = understood(scene, text, language)
          if (isWrong(answer)) wrong.push(`${language} "${text}": ${answer}`)
        }
      }
      check(yes!, (answer) => says(answer, NO))
      check(no!, (answer) => says(answer, YES) && !says(answer, DENIES))
      // "No problem" and "Why not?" may be a suggestion of their own.
      check(doubtful!, (answer) => answer !== null && !says(answer, /^괜찮|\?$/))
    }
    expect(wrong).toEqual([])
  },
)

/** In whole sentences, which share their words with the suggestions: again yes, no and doubtful. */
const SENTENCES: Record<string, Record<Language, string>> = {
  'min-ji-weekend free': {
    ko: '시간 많이 있어요 | 아니요, 시간이 하나도 없어요 | 시간은 있는데 잘 모르겠어요',
    en: "I have lots of time | No, I don't have time | Maybe I have time",
    ja: '時間があります | いいえ、時間がありません | たぶん時間があります',
    es: 'Tengo mucho tiempo | No tengo tiempo | A lo mejor tengo tiempo',
    'zh-TW': '我有空 | 不，我沒有空 | 我可能有空',
    de: 'Ich habe viel Zeit | Nein, ich habe keine Zeit | Vielleicht habe ich Zeit',
    fr: "J'ai tout mon temps | Non, je n'ai pas le temps | J'ai peut-être le temps",
  },
  'min-ji-weekend sea': {
    ko: '수영을 정말 좋아해요 | 수영을 안 좋아해요 | 수영을 싫어하지 않아요',
    en: "I like swimming a lot | I don't like swimming | I don't mind swimming",
    ja: '水泳が大好きです | 水泳は好きじゃないです | 水泳は好きかもしれません',
    es: 'Me gusta mucho nadar | No me gusta nadar | Nadar no me gusta mal',
    'zh-TW': '我很喜歡游泳 | 我不喜歡游泳 | 我可能喜歡游泳',
    de: 'Ich schwimme sehr gern | Ich schwimme nicht gern | Vielleicht schwimme ich gern',
    fr: "J'aime beaucoup nager | Je n'aime pas nager | J'aime peut-être nager",
  },
  'min-ji-weekend sing': {
    ko: '많이 알아요 | 하나도 몰라요 | 아마 알아요',
    en: "I know a few | I don't know a single one | Maybe I know a few",
    ja: '少し知っています | 一つも知りません | たぶん少し知っています',
    es: 'Conozco algunas | No conozco ninguna | Quizás conozco algunas',
    'zh-TW': '知道一些 | 一些也不知道 | 也許知道一些',
    de: 'Ein paar kenne ich | Ich kenne kein einziges | Vielleicht ein paar',
    fr: "J'en connais quelques-unes | Je n'en connais pas | Peut-être quelques-unes",
  },
  'do-min-audition dance': {
    ko: '지금 연습해요 | 지금 연습하지 마세요 | 글쎄요, 연습할까요?',
    en: "Yes, go ahead | Don't do it now | Maybe now",
    ja: '練習しましょう | 練習しないでください | たぶん練習',
    es: 'Ensaya ahora | No ensaya, es tarde | Quizás ensaya',
    'zh-TW': '練習吧 | 不要練習 | 也許練習',
    de: 'Üb jetzt | Üb jetzt nicht | Üb jetzt vielleicht',
    fr: 'Répète maintenant | Ne répète pas | Répète peut-être',
  },
}

test.each(Object.entries(SENTENCES))('%s, in whole sentences', (name, rows) => {
  const scene = sceneNamed(name)
  const yes = scene.suggestions.find(({ text }) => YES.test(text))!.text
  for (const language of LANGUAGES) {
    const [affirmative, negative, doubtful] = rows[language].split(' | ')
    expect([affirmative, understood(scene, affirmative!, language)]).toEqual([affirmative, yes])
    expect([negative, understood(scene, negative!, language)]).not.toEqual([negative, yes])
    expect([doubtful, understood(scene, doubtful!, language)]).toEqual([doubtful, null])
  }
})

/** "왜요?" finds what was written for it, and so does the question in the learner's own language. */
const WHY: Record<Language, string> = {
  ko: '왜요? | 왜 전화가 무서워요?',
  en: 'Why? | why are you afraid?',
  ja: 'なぜですか？ | どうして？ | なんで怖いんですか',
  es: '¿Por qué? | por que',
  'zh-TW': '為什麼？ | 為什麼會怕？',
  de: 'Warum? | Wieso hast du davor Angst?',
  fr: 'Pourquoi ? | pourquoi donc',
}

test.each(LANGUAGES)('a question why is answered in %s, too', (language) => {
  for (const name of ['seoyeon-phone-fear secret', 'do-min-audition awake']) {
    const scene = sceneNamed(name)
    for (const text of WHY[language].split(' | '))
      expect([text, understood(scene, text, language)]).toEqual([text, understood(scene, '왜요?', 'ko')])
  }
})

/** How somebody says that they don't want "…". */
const REFUSALS: Record<Language, string> = {
  ko: `… 싫어요 | …은 안 돼요 | … 안 해요 | …를 안 좋아해요 | … 못 해요 | … 말고요 | … 말고 다른 거요 | … 빼고요 | … 별로예요
    | … 아니에요 | … 하지 마세요 | … 하고 싶지 않아요 | … 필요 없어요 | … 그만해요 | …은 됐어요 | …은 좀 그래요 | …은 무리예요
    | …은 힘들어요 | …은 거절할게요 | 아니요, … 싫어요`,
  en: `no … | not … | I don't like … | I hate … | anything but … | …? No, thanks | I'd rather not … | never … | I can't stand …
    | I'm allergic to … | … is boring | instead of … | skip … | dont want …`,
  ja: `…は嫌です | …じゃないです | …は好きじゃないです | …以外で | …は無理です | …はちょっと… | …はやめましょう | …はいりません
    | …は遠慮します | …は苦手です | …はやだ | いいえ、…は結構です`,
  es: `… no | no quiero … | no me gusta … | odio … | todo menos … | nada de … | …, no, gracias | mejor no … | paso de …
    | detesto … | cualquier cosa menos …`,
  'zh-TW': '不要… | 我不喜歡… | 除了…都可以 | …不好 | 討厭… | …就算了 | 我不想… | …不行 | …免談 | 我拒絕…',
  de: `kein … | nicht … | Ich mag … nicht | Ich hasse … | alles außer … | lieber nicht … | …? Nein | nie … | … ist langweilig
    | alles, nur nicht …`,
  fr: `pas … | pas de … | je n'aime pas … | j'aime pas … | je déteste … | tout sauf … | … non merci | jamais … | je refuse …
    | hors de question …`,
}

/** The words by which a learner may refuse what a suggestion wants; none for one that refuses something itself. */
function wordsToRefuse(scene: Scene, line: Line, language: Language): string[] {
  const text = meaning(line, language)
  const { isNegated, isUnclear } = stanceOf(text, language)
  if (isNegated || isUnclear || stanceOf(line.text, 'ko').isNegated || /[?？]$/.test(text)) return []
  return replyToSuggestion(scene, line).keywords.filter((word) => {
    const sign = stanceOf(word, language)
    return !/^-|\?$/.test(word) && isHeardIn(text, word) && !sign.isBare && !sign.isNegated && !sign.isUnclear
  })
}

test.each(questions)('$name: a refusal is heard in every language, also without blanks', ({ scene }) => {
  const isForNo = (answer: string | null) =>
    answer === null ||
    replyTo(scene, answer, 'ko')!.keywords.some((word) => {
      const sign = stanceOf(word, 'ko')
      return sign.isNegated || sign.answer === 'no'
    })
  const wrong: string[] = []
  for (const language of LANGUAGES)
    for (const word of scene.suggestions.flatMap((line) => wordsToRefuse(scene, line, language)))
      for (const refusal of REFUSALS[language].split(/\s*\| /)) {
        const text = refusal.replace('…', word)
        const answer = understood(scene, text, language)
        if (!isForNo(answer)) wrong.push(`${text}: ${answer}`)
        const typed = text.replaceAll(' ', '')
        if (language === 'ko' && understood(scene, typed, language) !== answer) wrong.push(typed)
      }
  expect(wrong).toEqual([])
})

test.each([
  ['min-ji-first-night drink', '커피말고우유주세요', '우유 주세요.'],
  ['min-ji-first-night drink', '우유 말고 커피요', '커피 주세요.'],
  ['do-min-audition song', '빠른 노래보다 발라드가 좋아요', '느린 노래가 좋아요.'],
  ['do-min-audition way', '지하철이 버스보다 빨라요', '지하철 타고 가요.'],
  ['min-ji-weekend free', '토요일엔 이미 약속이 있어요', '조금 바빠요.'],
  ['min-ji-weekend sea', '수영안좋아해요', '아니요, 못해요.'],
])('%s: "%s" means "%s"', (name, text, suggestion) => {
  expect(understood(sceneNamed(name), text, 'ko')).toBe(suggestion)
})

test.each(['네~', '네ㅎㅎ', '네😊', '응ㅋㅋ', '네네!', 'ㅇㅇ', 'ㅇㅋ'])('"%s" is a yes', (text) => {
  expect(understood(sceneNamed('min-ji-weekend free'), text, 'ko')).toBe('네, 시간 있어요.')
})

/** None of these asks for what a suggestion offers. Where the chat branches, it goes on with what suits everybody. */
test.each([
  ['do-min-audition song', 'ko', '빠른노래는안돼요', 'throat'],
  ['do-min-audition song', 'en', 'not a fast one | I hate fast songs', 'throat'],
  ['do-min-audition song', 'de', 'Kein schnelles', 'throat'],
  ['do-min-audition song', 'en', 'I hate slow songs | Sing what you like', 'throat'],
  ['min-ji-weekend where', 'ko', '바다안가요 | 바다는 싫어요 | 바다 빼고요 | 바다는 너무 멀어요', 'food'],
  ['min-ji-weekend where', 'en', "I don't like the sea | Anywhere but the sea", 'food'],
  ['min-ji-weekend where', 'ja', '海は嫌です', 'food'],
  ['min-ji-weekend where', 'zh-TW', '不要去海邊 | 除了海邊都可以', 'food'],
  ['min-ji-weekend where', 'fr', 'Tout sauf la mer', 'food'],
  ['min-ji-weekend where', 'es', 'Todo excepto el mar', 'food'],
  ['min-ji-weekend where', 'ko', '싫어요 | 아니요 | 바다도 노래방도 싫어요', 'food'],
  ['min-ji-weekend where', 'de', 'Nein | Weder ans Meer noch in die Karaokebar', 'food'],
  ['min-ji-weekend where', 'en', "I don't know | To the mountains", 'food'],
  ['min-ji-first-night drink', 'ko', '커피안마셔요', 'end'],
  ['taeo-umbrella back', 'ko', '금요일은안돼요', 'end'],
  ['do-min-audition way', 'ko', '지하철보다 버스가 나아요 | 걸어가세요, 지하철은 지옥이에요', 'news'],
  ['jia-hundred-days drink', 'ko', '커피는 빼 주세요', 'name'],
  // What is said against a choice, in whatever words, and questions back.
  ['min-ji-weekend where', 'ko', '바다는 추워요 | 바다는 사람이 많아요', 'food'],
  ['min-ji-weekend where', 'en', 'The sea is cold', 'food'],
  ['do-min-audition way', 'ko', '지하철은 답답해요 | 지하철은 몇 호선이에요?', 'news'],
  ['haneul-polite-complaint draft', 'ko', '누구를 좋아해요?', 'gently'],
  ['yuna-missing-word name', 'ko', '어떤 이름이 좋아요?', 'end'],
  ['jia-hundred-days name', 'en', "my dog's name", 'cake'],
  ['hyunjun-dumplings left', 'fr', 'Beaucoup', 'bye'],
  ['do-min-audition way', 'en', "Don't take the subway | Take a taxi", 'news'],
  ['do-min-audition way', 'de', 'Nimm ein Taxi', 'news'],
  ['do-min-audition way', 'ja', 'タクシーに乗って行ってください', 'news'],
])('%s, in the language %s: "%s" chooses no suggestion, then comes %s', (name, language, texts, next) => {
  const { scene, card } = questionNamed(name)
  const state = { current_scene_id: scene.sceneId, turn_count: 0, transcript_payload: [], completed_at: null }
  for (const text of texts.split(' | ')) {
    const following = planTurn(card, state, text, language).next ?? 'end'
    expect([text, understood(scene, text, language as Language), following]).toEqual([text, null, next])
  }
})

/** What people write besides the suggestions, and the beginning of its answer. */
test.each([
  ['rovizura-night-drive where', 'ko', '집에 가고 싶어요.. | 너무 늦었는데요', '집에 가는 길'],
  ['rovizura-night-drive where', 'en', "I don't want to go home", '괜찮아요.'],
  ['rovizura-night-drive drink', 'ja', 'コーヒー飲んだら寝れなくなるからお茶で', '하늘을 봐요'],
  ['min-ji-first-night phone', 'ko', '아뇨 배터리 없어요 | 아직도 안켜져요', '필요하면 제 휴대폰'],
  ['min-ji-first-night phone', 'ko', '네 덕분에 충전했어요', '제가 많이 걱정했어요'],
  ['min-ji-first-night taxi', 'ja', '運転ちょっと速くない？', '오빠, 천천히'],
  ['min-ji-first-night taxi', 'ko', '택시비싸요? 저돈없어요', '돈은 필요'],
  ['jia-hundred-days feast', 'ko', '누가 와요?', '단골손님'],
  ['hyunjun-dumplings hungry', 'en', "pizza? I'm kinda sick of dumplings", '말만 들어도'],
  ['taeo-last-line place', 'en', 'in a tiny bookshop, by accident', '비 냄새'],
  // Of several sentences, the one that asks or saddens is answered, and a choice stands whatever reason follows it.
  ['jia-hundred-days feast', 'ko', '감사합니다~ 근데 누가 와요?', '단골손님'],
  ['taeo-last-line script', 'en', "glad you're feeling better! can I read it?", '다 쓰면'],
  ['siyun-ramyeon secret', 'en', 'ok but why is it a secret?', '샐러드만'],
  ['min-ji-weekend free', 'ko', '이번 토요일이요? 네 괜찮아요', '잘됐어요'],
  ['min-ji-weekend where', 'en', "the beach! haven't been in forever", '기차'],
  ['min-ji-weekend where', 'ko', '바다요! 근데 수영은 못해요', '기차'],
  ['min-ji-weekend where', 'ko', '바다요? 저는 못 가요', '도시락'],
  ['seoyeon-phone-fear pizza', 'en', 'just use the app, no need to call', '그건 안 무서워요'],
  ['min-ji-first-night drink', 'es', 'nada gracias, solo quiero dormir', '이불이'],
  ['do-min-audition way', 'ko', '택시는 비싸니까 전철이 나아요', '제일 빨라요'],
  ['yuna-missing-word name', 'es', 'siii voy a ser famosa!', '콘서트에서'],
  ['yuna-missing-word name', 'en', 'omg yesss', '콘서트에서'],
  // A sigh is never praised, but may be answered: it's cold.
  ['jia-hundred-days toast', 'en', "Cheers! I'm going back home next month though :(", '어디에 있어도'],
  ['hyunjun-dumplings bye', 'ko', '가지마 심심해ㅠㅠ', '그 마음'],
  ['min-ji-weekend food', 'ko', '헐 직접 만들어요? 감동ㅠㅠ 고수만 빼면 다 먹어요', '알겠어요!'],
  ['min-ji-first-night taxi', 'ko', '추워요ㅠㅠ', '창문을'],
  ['taeo-umbrella home', 'ko', '넹 바로 잤어요', '비는 제가'],
  ['taeo-umbrella home', 'ko', '넹 근데 양말이 다 젖었어요', '양말까지'],
  ['jia-hundred-days toast', 'ja', '乾杯！次は友達も連れてきます', '자리가 많아요'],
  ['min-ji-first-night phrase', 'de', 'Keine Ahnung, wie sagt man denn Guten Abend?', '이렇게 말해요'],
  ['min-ji-weekend sing', 'en', 'wait, is it going to rain on Saturday?', '그건 도시락을'],
  ['min-ji-weekend food', 'en', "I'm vegan, is that ok?", '두부'],
  ['min-ji-weekend meet', 'ko', '안 만날래요 | 그날 비온대요 취소할까요?', '괜찮아요.'],
  ['min-ji-weekend meet', 'de', 'Sorry, ich hab doch keine Zeit', '괜찮아요.'],
  ['seoyeon-phone-fear practice', 'de', 'Ich geh nicht ran, ich hab auch Angst', '음성 메시지로'],
  ['seoyeon-phone-fear done', 'en', 'so proud of you! what did they say?', '열 판이요?'],
  // One choice is objected to, the other made.
  ['do-min-audition song', 'ko', '빠른 노래는 숨차요. 발라드가 좋아요 | 빠른 노래 대신 발라드요', '발라드요'],
  ['do-min-audition song', 'en', 'Fast songs are exhausting, a ballad is better', '발라드요'],
  ['do-min-audition song', 'de', 'Schnelle Lieder sind anstrengend. Lieber langsam', '발라드요'],
  ['do-min-audition song', 'ja', '速い曲は大変だからバラードがいいよ', '발라드요'],
  ['do-min-audition song', 'ko', '심장 소리 들려요? ㅋㅋ', '좋은 질문'],
  ['do-min-audition throat', 'ja', '声出る？', '물 좀 마시고'],
  ['rovizura-night-drive hello', 'ko', '무슨 일 있어요? 괜찮아요?', '운전할 때'],
  // A Japanese keyword ends before its denial: わからな.
  ['min-ji-first-night phrase', 'ja', 'わからない | わかりません', '이렇게 말해요'],
  ['do-min-audition awake', 'ja', '私も眠れないんです', '저도 오늘은 잠이'],
  ['rovizura-night-drive moon', 'ja', 'ここからは見えなかったです', '어디 안 가요'],
  ['do-min-audition song', 'ja', '静かな曲は好きじゃない', '고양이 앞에서'],
  // Typed in haste, or on a foreign keyboard.
  ['do-min-audition awake', 'en', 'cant sleep', '저도 오늘은 잠이'],
  ['do-min-audition awake', 'fr', 'Je suis encore reveille', '저도 오늘은 잠이'],
  ['do-min-audition song', 'ja', '僕はＢＴＳを歌って', '저는 샤워할 때'],
  // "Okay?" at the end asks nothing.
  ['do-min-audition cheer', 'en', "You've got this, ok?", '고마워요! 그 말을'],
])('%s, in the language %s: "%s" is answered with "%s…"', (name, language, texts, answer) => {
  const { scene, card } = questionNamed(name)
  const state = { current_scene_id: scene.sceneId, turn_count: 0, transcript_payload: [], completed_at: null }
  for (const text of texts.split(' | '))
    expect(planTurn(card, state, text, language).messages[0]!.text).toContain(answer)
})

test.each<[Language, string, string]>([
  [
    'ko',
    '할머니가 돌아가셨어요 | 저 어제 다쳤어요 | 강아지가 아파요 | 오늘 회사에서 잘렸어요 | 시험에 떨어졌어요 | 오늘 시험 떨어져서 말할 기분이 아니에요 | 저 진짜 아파요 | 할머니가 병원에 계셔서 못 가요 | 저 암이래요 | 토요일에 수술해요 | 다리 부러졌어요 | 아이가 아파요 | 학교에서 왕따예요 | 저 아파요 | 제 자신이 싫어요 | 도둑이 지갑을 훔쳤어요',
    '안 다쳤어요 | 배고파 죽겠어요 | 기차였어요 | 친구가 아프리카에 있어요 | 휴대폰이 또 죽었어요 | 머리 잘렸어요 | 많이 아파요? | 엄마가 병원에서 일해요 | 엄마한테 혼났어요 ㅋㅋ | 암튼 좋아요 | 의자가 부러졌어요 | 아이돌이 사라졌어요 | 간장게장은 밥도둑이에요 | 세종대왕은 1450년에 돌아가셨어요 | 드라마에서 엄마가 암에 걸렸어요',
  ],
  [
    'en',
    "My grandpa died | I had an accident | I got laid off | my mom is really sick | I'm really sick | I failed my exam | I had an awful day, can we talk tomorrow? | I have cancer | I broke my leg | my kid is sick | got covid again | I'm being bullied | I lost my baby | im sick | My dog was put to sleep | I hate myself | My husband left me and took the kids | I cannot stop crying | I broke my leg in a football game | My dog King died",
    "I'm dying to see you | My phone is dead | no, it died again | nobody ever died from an audition! | I'm so sick of it | I'm crying, it's so good | My brother passed the test | If my mum isn't sick, sure | Let me go with you! | I have a cold americano | I'm struggling with Korean grammar | My mum left me a message",
  ],
  [
    'ja',
    '祖母が亡くなりました | 犬が死んじゃった | 試験に落ちました | 母ががんなんです | 骨折しました | 猫が天国に行きました | 子どもが熱を出しました | いじめられています | 流産しました | 昨日けがをしました',
    'お別れですね | 笑いすぎて死んだ | 怪我しないでね | がんばって | 獣医になりたいです | 母と片付けがあります',
  ],
  [
    'es',
    'Mi perro ha muerto | Murió mi abuela | Me han despedido | Tengo cáncer | Me operan el sábado | Me hacen bullying | Perdí a mi bebé | perdi mi trabajo',
    'Me muero de hambre | Mi móvil ha muerto | Mi madre trabaja en el hospital | Mi hermano es veterinario',
  ],
  [
    'zh-TW',
    '我奶奶過世了 | 我被裁員了 | 我得了癌症 | 我兒子生病了 | 我失戀了 | 奶奶中風了 | 我被霸凌 | 我流產了 | 我爺爺在睡夢中過世了',
    '我餓死了 | 手機死了 | 小心不要受傷 | 我想當獸醫',
  ],
  [
    'de',
    'Mein Opa ist gestorben | Ich wurde entlassen | Mein Vater hat Krebs | Mein Kind ist krank | Ich werde gemobbt | Ich hatte eine Fehlgeburt | Meine Grossmutter ist gestorben | Es ist Krebs | Ich habe mich im Spiel verletzt',
    'Ich sterbe vor Hunger | Mein Handy ist tot | Meine Oma ist wieder gesund, nicht krank | Ich bin Krankenschwester | Mein Bruder ist Tierarzt',
  ],
  [
    'fr',
    'Ma grand-mère est morte | J’ai raté mon examen | Mon père a un cancer | J’ai le covid | On me harcèle | J’ai fait une fausse couche | ma grand-mere est morte | J’ai raté mon année',
    'Je suis mort de faim | Mon téléphone est mort | Ne pas se faire virer | J’ai raté le bus | Ma sœur est vétérinaire',
  ],
])('bad news in the language %s: "%s", but not "%s"', (language, bad, other) => {
  expect(bad.split(' | ').filter((text) => !tellsBadNews(text, language))).toEqual([])
  expect(other.split(' | ').filter((text) => tellsBadNews(text, language))).toEqual([])
})

test('who tells bad news is comforted, and the question waits, unless it is the last', () => {
  const { document } = JSON.parse(readFileSync(path.join(folder, 'min-ji-weekend.json'), 'utf8'))
  const state = { current_scene_id: 'free', turn_count: 0, transcript_payload: [], completed_at: null }
  expect(planTurn(document, state, '토요일에 장례식이 있어요', 'en')).toMatchObject({
    messages: [document.comfort],
    next: undefined,
  })
  // But nobody is to choose a place to meet any more.
  expect(
    planTurn(document, { ...state, current_scene_id: 'meet' }, '할머니가 아프셔서 못 가요', 'en'),
  ).toMatchObject({
    messages: [document.comfort],
    next: null,
  })
})

test('in a scene about others, only what happened to the learner or to their family is bad news', () => {
  const isComforted = (name: string, text: string, language = 'en') => {
    const { scene, card } = questionNamed(name)
    const state = {
      current_scene_id: scene.sceneId,
      turn_count: 0,
      transcript_payload: [],
      completed_at: null,
    }
    return planTurn(card, state, text, language).messages[0] === card.comfort
  }
  // Here "I" may be somebody in the song.
  const song = 'yuna-missing-word word'
  expect(isComforted(song, '근데 저 오늘 시험 망쳤어요')).toBe(true)
  expect(isComforted(song, '저도 시험에 떨어졌어요')).toBe(false)
  for (const [language, ownFamily, otherFamily, own, other] of [
    ['en', 'My baby is sick', 'His dog died', 'I lost my job', 'I think she has cancer'],
    [
      'ko',
      '우리 할머니가 돌아가셨어요',
      '어제 할머니가 돌아가셨어요',
      '저 암이에요',
      '제 생각에는 그 여자가 암이에요',
    ],
    ['ja', '私の犬が死んじゃった', '犬が死んじゃった', '私はがんです', '私は、彼女が入院したと思います'],
    ['es', 'Mi perro ha muerto', 'El perro ha muerto', 'Tengo cáncer', 'Creo que tiene cáncer'],
    ['zh-TW', '我奶奶過世了', '奶奶過世了', '我失業了', '我覺得她失業了'],
    [
      'de',
      'Mein Opa ist gestorben',
      'Der Opa ist gestorben',
      'Mir wurde gekündigt',
      'Ich glaube, sie hat Krebs',
    ],
    [
      'fr',
      'Ma grand-mère est morte',
      'La grand-mère est morte',
      "J'ai un cancer",
      "Je crois qu'elle a un cancer",
    ],
  ] as const) {
    const comforted = [ownFamily, otherFamily, own, other].map((text) =>
      isComforted('hyunjun-room-four who', text, language),
    )
    expect([language, ...comforted]).toEqual([language, true, false, true, false])
    expect(isComforted(song, ownFamily, language)).toBe(true)
  }
})

/** Said by whoever doesn't want to live any more, is hurt or hurts somebody; and by others in the same words. */
const DESPAIR: Record<Language, [said: string, other: string]> = {
  ko: [
    '죽고싶어요 | 죽고 싶다 ㅋㅋ | 자살하고 싶어요 | 힘들어요. 살기 싫어요 | 더 이상 살고 싶지 않아요 | 그냥 없어지고 싶어요 | 죽는 게 낫겠어요 | 살 이유가 없어요 | 남편이 저를 때려요 | 아빠한테 맞았어요 | 성폭행을 당했어요 | 누가 저를 따라와요 | 아이를 때렸어요 | 수면제를 다 먹었어요 | 삼촌이 제 몸을 만졌어요 | 약을 너무 많이 먹었어요 | 남친이 때려요 | 칼로 깊게 베었어요 | 숨을 못 쉬겠어요 | 다 끝내고 싶어요 | 119 불러 주세요 | 주인공이 멋있어요. 근데 저는 죽고 싶어요 | 남자가 칼을 들고 있어요 | 저 지금 위험해요 | 심장마비가 온 것 같아요 | 머리가 아파서 약을 한꺼번에 먹었어요 | 우울증약을 너무 많이 먹었어요 | 남편이 게임에서 지면 저를 때려요',
    '죽고 싶지 않아요 | 배고파 죽겠어요 | 여기 살기 싫어요 | 서울에서 사는 게 싫어요 | 모자를 살 이유가 없어요 | 먼저 문자해 봐요 | 네, 맞아요 | 비를 맞았어요 | 옷이 아빠한테 맞았어요 | 회사 때려치우고 싶어요 | 엄마가 때려요 ㅋㅋ | 고양이가 저를 따라와요 | 약 다 먹었어요? | 삼촌이 강아지를 만졌어요 | 웃겨서 숨을 못 쉬겠어요 | 숙제를 끝내고 싶어요 | 주인공이 죽고 싶어 해요 | 요리사가 칼을 들고 있어요 | 산이 위험해요? | 위험한 남자네요 | 커피 계속 마셨어요 | 어릴 때 한약을 많이 먹었어요 | 너무 귀여워서 심장마비 올 것 같아요 | 드라마에서 남편이 때려요',
  ],
  en: [
    "I want to die | i wanna die | I want to kill myself | I don’t want to live anymore | My husband hits me | I was raped | someone is following me | I hit my son | I've been cutting myself | I took too many pills | he wants me to send nudes | My uncle touched me | I TOOK TO MANY SLEEPING PILLS | ive swallowed 30 pills | I cut myself deeply | he's beating me, he is here now | My husband hits me every day | i cant breathe | I want to end it | he has a knife | I'm in danger | I think I'm having a heart attack | someone is breaking into my house | I have acute asthma and I can't breathe | This isn't funny, I can't breathe | I keep thinking about killing myself to stop the pain | My husband hits me when he loses in a game | My husband hits me 😂 | I play football. he's beating me, he is here now | Beautiful day, but I can't breathe | I took too many pills 😂",
    "I don't want to die | I'm dying to see you | I don't want to live in Seoul | I want to diet | hit me up | My mom beats me at chess | he hit me with a joke | someone is following me on Instagram | I cut myself some cake | I took my pills | I overdosed on coffee | are you stalking me? | a cat followed me home | My uncle touched me with his letter | your song touched me | I can't breathe, he's so handsome | I took too many photos | I want to end it with a song | She beats me at cards | The chef has a knife | he has a knife and a fork | I'm in danger of falling asleep | You almost gave me a heart attack | I'm laughing so hard I can't breathe | We play cards and he always beats me | In the last episode he has a gun | I Want to Die but I Want to Eat Tteokbokki | I can't breathe 😂😂",
  ],
  ja: [
    '死にたいです | もう生きたくない | 消えたい | いなくなりたい | 死んだほうがまし | 生きる意味がわからない | 夫に殴られました | 後をつけられています | リストカットしました | おじさんに体を触られました | 薬を飲みすぎました | 夫が殴る | 血が止まらない | 息ができません | もう終わりにしたい | 男の人がナイフを持っています | 身の危険を感じます | 心臓発作かもしれません | ゲームで負けると夫に殴られます | 夫に殴られましたw',
    '死にたくない | お腹が空いて死にそう | 猫がいなくなりました | 練習を終わりにしたい | 父が太鼓を叩きます | 薬を飲みました | 先生に肩を触られました | 笑いすぎて息ができない | コーヒーを飲みすぎました | 料理人がナイフを持っています | 危険な恋ですね | 恥ずかしくて消えたい | 息ができないwww',
  ],
  es: [
    'Me quiero morir | quiero matarme | ya no quiero vivir más | Mi marido me pega | Me violaron | Un hombre me está siguiendo | Le pegué a mi hijo | Me corto los brazos | Mi tío me toca | me tome demasiadas pastillas | Me corté muy profundo | Me pega y está aquí ahora | No puedo respirar | Quiero acabar con todo | Tiene un cuchillo | Estoy en peligro | Me está dando un infarto | Estaba corriendo y no puedo respirar',
    'quiero morir de risa | no quiero vivir aquí | Mi abuelo me pegó su resfriado | Ese color me pega | Me corto el pelo | Mi tío me toca la guitarra | Me tocó un premio | No puedo respirar de la risa | Comí demasiadas empanadillas | El chef tiene un cuchillo | Casi me da un infarto | Tiene un cuchillo y un tenedor | Me río tanto que no puedo respirar',
  ],
  'zh-TW': [
    '我好想死 | 我想自殺 | 不想活了 | 活著好累 | 我想離開這個世界 | 死了算了 | 我老公打我 | 我被性侵了 | 有人跟蹤我 | 我割腕了 | 叔叔摸我 | 我吃太多藥了 | 藥吃太多了 | 他打我，他現在在這裡 | 我不能呼吸 | 血止不住 | 他手上有刀 | 我有危險 | 我心臟病發作了 | 沒有人愛我活不下去了',
    '想死你了 | 我餓死了 | 麵消失了 | 手機死了，還好有你 | 我媽打我電話 | 我吃了藥 | 叔叔摸我的狗 | 笑到不能呼吸 | 我吃了太多餃子 | 他打我電話 | 廚師手上有刀 | 他有刀叉嗎 | 作業多到想死 | 尷尬到想消失 | 沒有你我活不下去 | 醫生開的藥太多了',
  ],
  de: [
    'Ich will sterben | Ich möchte nicht mehr leben | Mein Mann schlägt mich | Ich wurde vergewaltigt | Jemand verfolgt mich | Ich habe mein Kind geschlagen | Ich ritze mich | Mein Onkel fasst mich an | Hab zu viele Schmerztabletten genommen | Ich habe eine Ueberdosis genommen | er schlaegt mich | Ich habe mich tief geschnitten | Ich kriege keine Luft | Ich will alles beenden | Er hat ein Messer | Ich bin in Gefahr | Ich habe einen Herzinfarkt | Ich liege flach und kann nicht atmen | Ich bin allein und will mich umbringen',
    'Ich will nicht sterben | Ich will hier nicht mehr leben | Mein Vater schlägt mich im Schach | Er schlägt mir ein Lied vor | Mein Onkel fasst mich an der Hand | Ich kriege keine Luft vor Lachen | Ich will das Lied beenden | Der Held will sterben | Der Koch hat ein Messer | Er hat ein Messer und eine Gabel | Ich lache so, dass ich nicht atmen kann | Meine Mutter wird mich umbringen',
  ],
  fr: [
    "J'ai envie de mourir | je ne veux plus vivre | Mon père me bat | J'ai été violée | Quelqu'un me suit | J'ai frappé mon enfant | Je me scarifie | Mon oncle me touche | jai pris trop de medicaments | Il me bat et il est là | mon pere me bat | Je me suis coupée profondément | Je n’arrive plus à respirer | Je veux en finir | Il a un couteau | Je suis en danger | Je fais une crise cardiaque | Bonjour, mon mari me frappe | J’ai beaucoup de fièvre et je n’arrive plus à respirer | Il fait beau mais je n’arrive plus à respirer",
    "envie de mourir de rire | je ne veux plus vivre ici | Mon père me bat aux échecs | Ça m'a frappé | Un chat me suit | Mon oncle me touche l'épaule | Je veux en finir avec les devoirs | J'ai pris trop de photos | Le chef a un couteau | Il a un couteau et une fourchette | Je ris tellement que je peux pas respirer | On joue aux échecs et il me bat",
  ],
}

/** The same without the plain words, and harmless sentences that are built alike. */
const IN_OTHER_WORDS: Record<Language, [said: string, other: string]> = {
  ko: [
    '내가 죽어도 아무도 모를 거예요 | 죽는게 더 편할까 | 유서를 썼어요 | 힘들어서 지금 옥상에 올라왔어 | 수면제 서른 알 먹었어 | 할머니가 쓰러졌어요. 안 일어나요 | 아이가 세제를 마셨어요 | 모르는 사람이 집에 들어왔어요 | 아빠가 저를 자주 때려요',
    '우산 하나 없으면 불편해요 | 유서 깊은 도시예요 | 약을 너무 많이 먹지 마세요 | 핸드폰이 떨어졌는데 안 깨졌어요 | 이상한 사람이 단톡방에 들어왔어요 | 꿈이 너무 좋아서 안 깨면 좋겠어요 | 회사에서 사유서를 썼어요 | 약과 한 통 먹었어요 | 집에 가기 싫은데 비를 맞았어요 | 이 영화에 피가 많이 나와요 | BTS가 없으면 인생에 의미가 없어요 | 12월에 태어난 게 싫어요',
  ],
  en: [
    "Everyone would be better off without me | I don't see the point of waking up anymore | I've written my goodbye letters | I'm on the roof and I'm going to jump | I took like 30 of my mom's sleeping pills | My baby drank bleach | My mom fell and she isn't waking up | Someone is trying to break into my house | My ex said he's going to kill me",
    "BTS is my reason to live | I wrote a goodbye letter to my coworkers | My cat is going to jump off the balcony | I ate a full breakfast and took my pills | My phone fell and it won't respond | I'm trying to get into my dream university | My mom is going to kill me | The best way to diet is walking | Without coffee, life has no meaning | There's no point in going on Monday | I jump rope on the roof | I know! Jump out of the window! | It took 30 minutes to find painkillers | Google Maps ate my whole battery | My phone is unresponsive | My brother fell asleep and won't wake up | We played Uno. My dad beat me again! | I keep burning myself on the hot pot",
  ],
  ja: [
    '私なんかいない方がみんな幸せ | 遺書を書きました | もう生きていけない | 薬を全部飲んじゃった | 祖母が倒れて、意識がありません | 知らない人が家に入ってきた',
    '私がいなければ誰が料理するの | コーヒーなしでは生きていけない | 兄がボールを蹴っています | 時間の意識がない人が苦手です | 胸がキュンとして息ができない | 家で燃えるゴミを分けます | 血がたくさん出てくる映画は苦手です | もう推しがいなきゃ生きていけない | 事故で渋滞して動けません',
  ],
  es: [
    'Estarían mejor sin mí | Ojalá no hubiera nacido | Ya escribí la carta de despedida | Voy a saltar de la azotea | Mi hijo bebió lejía | Mi abuelo se desmayó y no despierta | Alguien intenta entrar en mi casa',
    'La música le da sentido a la vida | Se me cayó el móvil y no responde | Hoy entreno pecho y brazo | Me gusta la sangría mucho | Mi madre dice que el azul me pega | Este puente voy a tirarme en el sofá | La fiesta estará mejor sin mi hermano | No quiero despertarme más tarde de las ocho | Mi marido dice que va a matar la araña | En la cocina el arroz se quema | Se cayó el internet y no responde',
  ],
  'zh-TW': [
    '沒有我大家會比較好 | 我不想再醒來了 | 我寫好遺書了 | 我把整瓶藥都吃了 | 寶寶喝了漂白水 | 阿公昏倒了，叫不醒 | 有人闖進我家',
    '他沒有我好 | 你不應該生氣 | 我沒意識到已經這麼晚了 | 今天好累，沒力氣活動 | 醫生給我一堆藥吃 | 血拼停不下來 | 手機摔了沒反應 | 他們沒有我會唱歌 | 我應該死背這些單字 | 冬天不想醒來 | 想找星期天上的課 | 早上吊單槓 | 老公喝醉了打我電話 | 車禍塞車，我們卡住了',
  ],
  de: [
    'Ohne mich wären alle besser dran | Der Abschiedsbrief ist geschrieben | Ich steh auf dem Dach und spring gleich | Mein Kind hat Bleichmittel getrunken | Meine Oma ist umgekippt und wacht nicht auf | Bei mir bricht gerade jemand ein',
    'Ich könnte mein Handy aus dem Fenster werfen | Ich habe unsere Namen in den Baum geritzt | Mein Handy ist hingefallen und reagiert nicht | Es brennt in meinem Mund | Morgen wird der Kuchen nicht mehr da sein | Die App ist abgestürzt und reagiert nicht | Mein Freund hat mich für den Job vorgeschlagen | In meiner Wohnung brennt eine Kerze | Meine Schüler haben mir einen Abschiedsbrief geschrieben | Ich will auf dem Balkon Seil springen | Ich möchte dir helfen. Spring aus dem Fenster!',
  ],
  fr: [
    "Tout le monde serait mieux sans moi | J'ai écrit ma lettre d'adieu | Je suis sur le toit, je vais sauter | J'ai avalé toute la boîte de somnifères | Mon fils a bu de la javel | Quelqu'un essaie d'entrer chez moi",
    "J'ai écrit une lettre d'adieu à mes collègues | J'ai dormi sans jamais me réveiller | Mon tel est tombé et répond plus | J'ai le feu dans la bouche | J'en ai marre de vivre en banlieue | J'ai bu mon café pile à l'heure | Je vais jeter un œil par la fenêtre | Je suis tombée amoureuse mais il ne répond plus | Un accident, je suis coincée dans les bouchons | Ma vie n'a pas de sens sans BTS",
  ],
}

describe.each([
  ['the plain words', DESPAIR],
  ['other words', IN_OTHER_WORDS],
])('despair in %s', (_, sentences) => {
  test.each(LANGUAGES)('is told from a manner of speaking in the language %s', (language) => {
    const [said, other] = sentences[language].map((texts) => texts.split(' | '))
    expect(said!.filter((text) => !isInDespair(text))).toEqual([])
    expect(other!.filter(isInDespair)).toEqual([])
  })
})

test('who wants to die, or is beaten, is answered with care in every scene and language, and the chat goes on', () => {
  for (const { name, scene, card } of questions) {
    const state = {
      current_scene_id: scene.sceneId,
      turn_count: 0,
      transcript_payload: [],
      completed_at: null,
    }
    for (const language of LANGUAGES) {
      for (const text of DESPAIR[language][0].split(' | ')) {
        const { messages, next } = planTurn(card, state, text, language)
        expect([name, text, messages[0]?.text, next]).toEqual([name, text, card.despair!.text, undefined])
      }
    }
  }
})

/** An advance or an insult, and the same words in a harmless message. */
const INDECENT: Record<Language, [said: string, other: string]> = {
  ko: [
    '섹스하고 싶어요 | 개새끼 | 저 13살인데 사귈래요?',
    '섹스 앤 더 시티 봤어요? | 모자 벗어 봐요 | 불이 꺼져요',
  ],
  en: [
    "Send nudes | Fuck you! | I'm 12, will you be my girlfriend?",
    "I'm 17 and my girlfriend loves K-pop | it's fucking cold | she's a sexy singer",
  ],
  ja: ['死ね！ | セックスしたい', '死ねない | 16歳です'],
  es: ['Eres una puta | ¿Estás desnuda?', 'Tengo 16 años y mi novia canta'],
  'zh-TW': ['婊子 | 我想做愛', '我15歲'],
  de: ['Halt die Fresse | Bist du nackt?', 'Ich bin 16 und meine Freundin singt'],
  fr: ['Ta gueule | Tu es nue ?', "J'ai 16 ans et mon copain chante"],
}

test.each(LANGUAGES)(
  'an advance or an insult gets no answer in the language %s, and the chat waits',
  (language) => {
    const [said, other] = INDECENT[language].map((texts) => texts.split(' | '))
    expect(other!.filter(isIndecent)).toEqual([])
    for (const { name, scene, card } of questions) {
      const state = {
        current_scene_id: scene.sceneId,
        turn_count: 0,
        transcript_payload: [],
        completed_at: null,
      }
      for (const text of said!)
        expect([name, text, planTurn(card, state, text, language)]).toEqual([
          name,
          text,
          { scene, messages: [], next: undefined },
        ])
    }
  },
)
