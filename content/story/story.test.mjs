import assert from 'node:assert/strict'
import { readdirSync, readFileSync } from 'node:fs'
import { test } from 'node:test'
import { sentencesOf, wordsOf } from './cards.mjs'
import { planCourse } from './course.mjs'
import { planDrama } from './drama.mjs'
import { SEED } from './files.mjs'
import { readStory } from './read.mjs'

const ALL = 'a | b | c | d | e | f'
const fields = (names) => names.map((name) => `${name}: ${ALL}`).join('\n')
const scene = (id, body) =>
  `scene ${id}\n${fields(['title', 'intro', 'outro'])}\nwords: 커피\nplace cafe\n${body}`
const SOUND = 'do_min: 커피 있어요?\n> * 커피 주세요.\n> 우유 주세요.\ndo_min: 감사합니다.'

function course(body) {
  const head = `course try\n${fields(['title', 'description', 'goal', 'role', 'learner'])}
character: do_min\ncategory: life/food\ndifficulty: beginner\nstyle: polite\norder: 1\nemoji: x`
  return planCourse(readStory([head, scene('one', body), scene('two', SOUND)].join('\n'), 'try'), wordsOf([]))
}

function drama(body) {
  const titles = `title: 비 | ${ALL}\ndescription: ${ALL}`
  const file = `drama try\n${titles}\ncategory: voca\nlevel: 1\norder: 1\nfilms: episode\npolicy: public
poster: cafe jia\nepisode try-1\n${titles}\nwords: 커피, 우유, 사과, 버스, 택시\nplace cafe
jia: * 커피 있어요?\nyou: * 사과 있어요?\nyou: * 우유 주세요.\n${body}`
  return planDrama(readStory(file, 'try'), wordsOf([]))
}

test('replies lead to labels, backwards, onwards and into the next scene', () => {
  const { segments, scenes } = course(`# ask
do_min: 커피 있어요?
> * 커피 주세요. -> next
> 우유 주세요.
> 케이크 주세요. -> cake
do_min: 죄송합니다.
-> ask
# cake
> 사과 있어요?
> 딸기 있어요? -> ask
do_min: 감사합니다.`)
  const ways = segments.map(({ replies, next }) => (replies.length ? replies.map((one) => one.next) : next))
  assert.deepEqual(ways, [[3, 1, 2], 0, [3, 0], [4, 4], -1])
  assert.deepEqual(
    segments.map(({ opening }) => Boolean(opening)),
    [false, false, true, false, false],
  )
  assert.deepEqual(
    scenes.map(({ start, end }) => [start, end]),
    [
      [0, 2],
      [3, 4],
    ],
  )
})

test('a drama is cut into segments only where its ways part', () => {
  const { episodes } = drama(`> 커피 주세요.\n> 케이크 주세요.\njia: 감사합니다.
> 커피 주세요. -> last\n> 케이크 주세요.\njia: 죄송합니다.\n# last\njia: 감사합니다.\nend`)
  const leads = ({ steps }) => (steps.at(-1).replies ?? steps.slice(-1)).map(({ to }) => to ?? 'end')
  assert.deepEqual(episodes[0].segments.map(leads), [['last', 'part-2'], ['last'], ['end']])
})

test('a sentence has one card, so it is translated alike wherever it is taught', () => {
  const taught = (en) => drama(`you: * 바다 있어요? | ${en} | b | c | d | e | f\njia: 감사합니다.\nend`)
  assert.equal(sentencesOf([taught('a'), taught('a')]).get('바다 있어요?').meaning.en, 'a')
  assert.throws(() => sentencesOf([taught('a'), taught('x')]), /translated otherwise in try/)
})

test('a card keeps its key, and so its reviews, when its translations are mended', () => {
  const rows = readdirSync(`${SEED}word_media`).map((file) =>
    JSON.parse(readFileSync(`${SEED}word_media/${file}`, 'utf8')),
  )
  const stored = (type) => rows.find((row) => row.media_type === type && /^[가-힣 ]+$/.test(row.word_kor))
  const [word, sentence] = [stored('word'), stored('sentence')]
  const story = drama(`you: * ${sentence.word_kor} | ${ALL}\njia: 감사합니다.\nend`)
  assert.equal(sentencesOf([story]).get(sentence.word_kor).key, sentence.storage_key)
  const mended = { ko: word.word_kor, roman: 'a', meaning: { en: 'a' } }
  assert.equal(wordsOf([{ words: [mended] }]).get(word.word_kor).key, word.storage_key)
})

test('a caption is shown as it is written, without its spoken form', () => {
  const { episodes } = drama(`caption: 밤 {9시=아홉시} | ${ALL}\njia: 감사합니다.\nend`)
  assert.equal(episodes[0].steps.find(({ caption }) => caption).caption.ko, '밤 9시')
})

test('a thing stays in a hand while the other speaks', () => {
  const { segments } = course(`shot do_min jia\njia (hold:cat): 안녕하세요\ndo_min: 네 | ${ALL}
do_min (hold:cat): 안녕하세요\njia: 네\njia: 안녕하세요\n# on\ndo_min: 네\n${SOUND}`)
  assert.deepEqual(
    segments.slice(0, 6).map(({ line }) => line.view.hands),
    [{}, { jia: 'cat' }, {}, { do_min: 'cat' }, { do_min: 'cat' }, {}],
  )
})

for (const [what, make, body, fault] of [
  ['an unknown mood', course, `do_min (happy): 안녕하세요\n${SOUND}`, /line 19: "happy" is no mood/],
  ['an unknown field', course, `music: loud\n${SOUND}`, /"music" is neither/],
  ['a missing translation', course, `do_min: 네 | a | b\n${SOUND}`, /has 2 texts/],
  ['a digit without its spoken form', course, `do_min: 3시 | ${ALL}\n${SOUND}`, /"3" cannot be said/],
  ['an arrow to nowhere', course, `${SOUND}\n-> gone`, /no label "gone"/],
  ['a line that nobody reaches', course, `${SOUND}\n-> next\ndo_min: 죄송합니다`, /nothing leads to/],
  ['a loop without a way out', course, `# again\n${SOUND}\n-> again`, /no way leads/],
  ['a branch without an end', drama, 'jia: 감사합니다.', /needs an "end"/],
  ['an end that leads to no episode', drama, 'end try-9', /no other episode/],
  ['a word that the glossary lacks', drama, `jia: 뷁 | ${ALL}\nend`, /glossary.tsv lacks: 뷁/],
]) {
  test(`${what} stops the tool`, () => assert.throws(() => make(body), fault))
}
