import { expect, type Page } from '@playwright/test'

/** Long enough for three messages in a row to be typed. */
const TYPING = { timeout: 30_000 }

export function chat(page: Page) {
  const shown = (testId: string) => page.getByTestId(testId).filter({ visible: true })
  const exactly = (testId: string, text: string) => shown(testId).getByText(text, { exact: true })
  return {
    tab: page.getByTestId('tab-chat'),
    list: shown('screen-chat-list'),
    card: (sessionId: string) => shown(`chat-list-card-${sessionId}`),
    section: (name: 'characters' | 'stories') => shown(`chat-section-${name}`),

    room: shown('screen-chat-room'),
    back: shown('btn-chat-room-back'),
    lines: page.getByTestId(/^chat-message-(user|character)$/),
    ownLines: page.getByTestId('chat-message-user'),
    typing: shown('chat-typing'),
    suggestions: shown('chat-suggestion-korean'),
    input: shown('chat-input'),
    send: shown('btn-chat-send'),
    error: shown('chat-error'),
    end: shown('chat-drama-cta'),
    mode: (mode: 'writing' | 'speaking') => shown(`btn-chat-${mode}`),

    open: (sessionId: string) => page.goto(`/chat?sessionId=${sessionId}`),

    /** Until the character has finished, and the learner can answer or the chat is over. */
    async rest() {
      const next = page.getByTestId(/^chat-(suggestion|cloze|permission|reminder|drama-cta)$/)
      await expect(next.filter({ visible: true }).first()).toBeVisible(TYPING)
    },

    async say(text: string) {
      await this.input.fill(text)
      await this.send.click()
      await expect(this.ownLines.last()).toHaveText(text)
    },

    pick: (text: string) => exactly('chat-suggestion', text).click(TYPING),

    /** Orders the words of the open writing practice, and sends them. */
    async write(sentence: string) {
      for (const word of sentence.split(' ')) await exactly('chat-writing-chip', word).click()
      await shown('btn-chat-writing-send').click()
    },

    clozeWord: (word: string) => shown('chat-cloze-chip').filter({ hasText: word }),
    clozeContinue: shown('btn-chat-cloze-continue'),
  }
}
