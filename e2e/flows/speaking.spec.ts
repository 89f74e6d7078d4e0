import { expect, test } from '../fixtures'
import { home } from '../screens/home'
import { dialogue, speaking } from '../screens/speaking'

const SPOKEN = ['Image_pronunciation', 'Conversation_Practice', 'Voca_dialogue_chat']

test('a word and a sentence are said, a friend is answered by typing and by speaking', async ({ page }) => {
  const cards = speaking(page)
  const chat = dialogue(page)
  await cards.say('right')
  await cards.openLesson('lesson-cafe', SPOKEN)
  for (const text of ['커피', '커피 하나 주세요']) {
    await expect(cards.sentence).toHaveText(text.replaceAll(' ', ''))
    await cards.speak(cards.record, page.getByTestId('pronunciation-result-overlay').getByText('Correct!'))
  }
  await chat.suggestion.click()
  await chat.pick('writing').click()
  await chat.typeReply()
  await expect(chat.typed).toHaveText('네 좋아해요')
  await chat.send.dblclick({ delay: 40 })
  await expect(chat.ownLines).toHaveText(['네 좋아해요'])
  await chat.switchTo('speaking').click()
  await chat.suggestion.click()
  await expect(chat.ownLines).toHaveText(['네 좋아해요', '케이크 먹어요'])
  await expect(chat.tutorLines).toHaveText(['아침이에요.', '커피 좋아해요?', '배고파요.', '좋아요!'])
  await chat.next.dblclick({ delay: 40 })
  await expect(page).toHaveURL(/course-item-completion/)
})

test('without a recogniser and offline every card can be left, and the chat is typed', async ({
  page,
  network,
}) => {
  const cards = speaking(page)
  const chat = dialogue(page)
  await cards.say('missing')
  await cards.openLesson('lesson-cafe', SPOKEN)
  await expect(cards.note).toBeVisible()
  await network.cut()
  await cards.skip()
  await expect(cards.sentence).toHaveText('커피하나주세요')
  await cards.skip()
  await chat.suggestion.click()
  await chat.pick('speaking').click()
  await cards.skip()
  for (const reply of ['네 좋아해요', '케이크 먹어요']) {
    await chat.typeReply()
    await chat.send.click()
    await expect(chat.ownLines.last()).toHaveText(reply)
    if ((await chat.next.or(chat.suggestion).first().textContent()) !== 'Continue')
      await chat.suggestion.click()
  }
  await expect(chat.next).toBeVisible()
  await network.restore()
})

test.describe('a double tap', () => {
  test.use({ touchShield: true })

  test('over a scene leaves the next sentence alone; silence doesn’t use up the one attempt', async ({
    page,
  }) => {
    const cards = speaking(page)
    await cards.say('nothing heard')
    await cards.openLesson('lesson-cafe', ['Conversation_Practice'], 'drama_flash_card')
    await cards.speak(cards.sceneRecord, cards.note)
    await cards.say('wrong')
    await cards.speak(cards.sceneRecord, cards.decision)
    await expect(cards.decision).toHaveText('Incorrect!')
    await expect(cards.sceneRecord).toBeHidden()
    await cards.decision.dblclick({ delay: 40 })
    // The second card is there, untouched.
    await expect(cards.sceneRecord).toBeVisible()
    await expect(cards.decision).toBeHidden()
    await cards.skip()
    await expect(page).toHaveURL(/completion/)
  })
})

test('a letter card judges in place: wrong stays, right leads on', async ({ page }) => {
  const cards = speaking(page)
  await cards.say('wrong')
  await page.goto('/library/tabs/voca')
  await page.getByTestId('library-voca-day-1').click()
  const heard = page.getByTestId('compact-pronunciation-transcript-pill')
  await cards.speak(cards.letterRecord, heard.getByText('oneul nalssiga jotneyo'))
  await cards.say('right')
  await cards.speak(cards.letterRecord, page.getByTestId('hangul-typing-target-frame'))
})

test('a word of the home path that can’t be said gives way to the next card', async ({ page, session }) => {
  const cards = speaking(page)
  await cards.say('missing')
  await home(page).reachFirstWords(session!)
  await home(page).start.click()
  await expect(async () => {
    await cards.letterRecord.click()
    await expect(cards.cantSpeak).toBeVisible({ timeout: 3000 })
  }).toPass()
  await cards.cantSpeak.click()
  await expect(page.getByTestId('hangul-typing-target-frame')).toBeVisible()
})
