import assert from 'node:assert/strict'
import { test } from 'node:test'
import { wordsOf } from './cards.mjs'
import { planDrama } from './drama.mjs'
import { readStory } from './read.mjs'
import { playScenes } from './scenes.mjs'

const ALL = 'a | b | c | d | e | f'
const OWN = `place cafe\nmom: * 커피 있어요?\nyou: * 우유 주세요.\nyou: * 사과 있어요?`

/** A course with the scene "one", and a drama whose first episode plays it after lines of its own. */
function played(scene, { plays = 'try one', course = '' } = {}) {
  const fields = (names) => names.map((name) => `${name}: ${ALL}`).join('\n')
  const titles = `title: 비 | ${ALL}\ndescription: ${ALL}\nwords: 커피, 우유, 사과, 버스, 택시`
  const files = {
    try: `course try\n${fields(['title', 'description', 'goal', 'role', 'learner'])}
character: do_min\ncategory: life/food\ndifficulty: beginner\nstyle: polite\norder: 1\nemoji: x
name mom: 사장님 | ${ALL}\n${course}
scene one\n${fields(['title', 'intro', 'outro'])}\nwords: 커피\nplace shop\n${scene}`,
    film: `drama film\ntitle: 비 | ${ALL}\ndescription: ${ALL}\ncategory: voca\nlevel: 1\norder: 1
films: episode\npolicy: public\nposter: cafe jia\nname mom: 어머니 | Mother | b | c | d | e | f
episode film-1\n${titles}\n${OWN}\nplays: ${plays}\nnext: film-2
episode film-2\n${titles}\n${OWN}\nend`,
  }
  const stories = Object.entries(files).map(([id, file]) => readStory(file, id))
  const before = structuredClone(stories[0])
  playScenes(stories)
  assert.deepEqual(stories[0], before, 'the course stays as it was')
  return { drama: stories[1], plan: () => planDrama(stories[1], wordsOf([])) }
}

/** What is heard, chosen and gone to after the episode's own lines. */
const told = ({ parts: [{ steps }] }) =>
  steps.slice(3).map(({ type, text, replies, label, to, next }) => {
    if (replies) return replies.map((reply) => `${reply.text.ko}${reply.to ? ` -> ${reply.to}` : ''}`)
    return text?.ko ?? [type, label ?? to ?? next].filter(Boolean).join(' ')
  })

test('an episode goes on with the lines of a scene, and every way out of it leads to the next episode', () => {
  const { drama, plan } = played(`do_min: 딸기 있어요?
> 네 | ${ALL} -> cake
> 아니요 | ${ALL}
do_min: 죄송합니다.
-> next
# cake
mom: 감사합니다.`)
  assert.deepEqual(told(drama), [
    '딸기 있어요?',
    ['네 -> cake', '아니요'],
    '죄송합니다.',
    'end film-2',
    'label cake',
    '감사합니다.',
    'end film-2',
  ])
  assert.deepEqual(
    plan().episodes[0].segments.map(({ key }) => key),
    ['film-1-part-1', 'film-1-part-2', 'film-1-cake'],
  )
})

test('where the learner speaks first, the episode has spoken already, and the common answer falls away', () => {
  const parting = `> 커피 주세요. -> coffee\n> 우유 주세요. -> milk\ndo_min: 네 | ${ALL}
# coffee\ndo_min: 감사합니다.\n-> next\n# milk\ndo_min: 죄송합니다.`
  const { drama, plan } = played(parting)
  assert.deepEqual(told(drama).slice(0, 3), [
    ['커피 주세요. -> coffee', '우유 주세요. -> milk'],
    'label coffee',
    '감사합니다.',
  ])
  plan()

  const staying = played('> 커피 주세요.\n> 우유 주세요.\ndo_min: 감사합니다.')
  assert.deepEqual(told(staying.drama), [['커피 주세요.', '우유 주세요.'], '감사합니다.', 'end film-2'])
})

test('a scene may end with what the learner says', () => {
  const { drama, plan } = played('do_min: 커피 있어요?\n> 커피 주세요. -> next\n> 우유 주세요. -> next')
  assert.deepEqual(told(drama), ['커피 있어요?', ['커피 주세요.', '우유 주세요.'], 'end film-2'])
  plan()
})

test('people are called what the drama calls them, or else what the course does', () => {
  const course = `name student: 직원 | Clerk | b | c | d | e | f`
  const { names } = played('student: 감사합니다.', { course }).drama
  assert.deepEqual(
    ['mom', 'student'].map((who) => names.get(who).en),
    ['Mother', 'Clerk'],
  )
})

test('who has said who they are is called so from there on, also where an episode plays the scene', () => {
  const named = `mom: 감사합니다.\nname mom: 대표님 | Boss | b | c | d | e | f\nmom: 죄송합니다.`
  const { steps } = played(`do_min: 커피 있어요?\n> 네 | ${ALL}\n${named}`).drama.parts[0]
  assert.deepEqual(
    steps.filter(({ who }) => who === 'mom').map(({ called }) => called?.en),
    [undefined, undefined, 'Boss'],
  )
})

for (const plays of ['try two', 'film film-2', 'gone one', 'try'])
  test(`"plays: ${plays}" stops the tool`, () =>
    assert.throws(() => played('do_min: 감사합니다.', { plays }), /film-1 plays ".+", which is no scene/))
