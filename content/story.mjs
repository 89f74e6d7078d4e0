/** Makes film, recordings and rows of stories: `npm run story -- [--dry] [id …]`. See docs/add-a-story.md. */
import { readdirSync } from 'node:fs'
import { removeOtherCards, sentencesOf, storeCards, wordsOf } from './story/cards.mjs'
import { makeClip, planClip } from './story/clip.mjs'
import { makeCourse, planCourse, storeCategories } from './story/course.mjs'
import { makeDrama, planDrama } from './story/drama.mjs'
import { CONTENT, source } from './story/files.mjs'
import { readStory } from './story/read.mjs'
import { playScenes } from './story/scenes.mjs'

const KINDS = {
  course: [planCourse, makeCourse],
  simulation: [planCourse, makeCourse],
  drama: [planDrama, makeDrama],
  clip: [planClip, makeClip],
}

const isDry = process.argv.includes('--dry')
const named = process.argv.slice(2).filter((argument) => argument !== '--dry')
const ids = readdirSync(`${CONTENT}stories`).flatMap((file) => /^(.+)\.story$/.exec(file)?.[1] ?? [])

/** Does the work for each story; stops after naming the faults of all. */
function forEach(names, work) {
  const results = names.map((id) => {
    try {
      if (!ids.includes(id)) throw new Error('there is no such file')
      return work(id)
    } catch (error) {
      console.error(`stories/${id}.story, ${error.message}`)
      return null
    }
  })
  if (results.includes(null)) process.exit(1)
  return results
}

/** What stories disagree about names them itself. */
function shared(work) {
  try {
    return work()
  } catch (error) {
    console.error(error.message)
    process.exit(1)
  }
}

// All are read, since they share their words, sentences and scenes.
const stories = forEach(ids, (id) => readStory(source(`stories/${id}.story`), id))
const words = shared(() => {
  sentencesOf(stories)
  playScenes(stories)
  return wordsOf(stories)
})
const plans = forEach(named.length > 0 ? named : ids, (id) => {
  const story = stories[ids.indexOf(id)]
  return KINDS[story.kind][0](story, words)
})

for (const plan of plans) {
  if (!isDry) {
    await storeCards(plan, words)
    await KINDS[plan.kind][1](plan, words)
  }
  console.log(`${plan.id}: ${isDry ? 'no faults' : 'made'}`)
}
if (!isDry) {
  storeCategories()
  removeOtherCards(stories, words)
}
