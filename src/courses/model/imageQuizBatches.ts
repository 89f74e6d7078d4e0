/** Picture quizzes come in twos (the last three together), with the other cards spread between them. */
export function reorderWithImageQuizBatches<Card extends { screenType: string }>(cards: Card[]): Card[] {
  const quizzes = cards.filter(({ screenType }) => screenType === 'Image_quiz')
  if (quizzes.length < 2) return cards
  const others = cards.filter(({ screenType }) => screenType !== 'Image_quiz')
  const batchCount = Math.floor(quizzes.length / 2)
  const share = Math.ceil(others.length / batchCount)
  return Array.from({ length: batchCount }, (_, batch) => [
    ...quizzes.slice(2 * batch, batch === batchCount - 1 ? undefined : 2 * batch + 2),
    ...others.slice(share * batch, share * (batch + 1)),
  ]).flat()
}
