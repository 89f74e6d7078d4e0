/**
 * A Korean sentence is as right in another order, as long as its verb stays at the end and each part before it whole:
 * 같이 | 시장에 | 가요 is also 시장에 | 같이 | 가요. Without a dictionary, the parts are told by how their words end.
 */

const WITH_SOMEBODY = /(친구|동생|엄마|아빠|할머니|씨)하고(?=\s|$)/
const PARTICLE = /[가-힣](에|에서|에게|한테|께|을|를|이|가|은|는|도|부터|까지|보다|로)$/
/** These only look like words with a particle: they belong to the word after them. */
const BOUND = /^(많이|[새바별]로|대로|(.*[하있없되]|가|오|먹|보|사|쓰|타|주)는|[좋많작같높젊짧늦맑싫싶]은)$/
const FREE_ADVERB =
  /^(같이|혼자|대신|그럼|진짜|지금|이제|어제|오늘|내일|요즘|매일|아직|벌써|자주|빨리|천천히)$/
/** How one goes is one part, though it has a verb of its own. Its blank is read as "_": 뭐_타고 | 학교에 | 가요. */
const BLANK_IN_WAY = /(?<=\S) (?=타고 (?!있|싶))|(?<=앞을) (?=보고 )/
/** What is eaten, drunk, photographed or delicious needs no particle. Other words before such a verb tell how: 안, 끓여. */
const TAKES_BARE_OBJECT = /^(먹|마[시셔실]|찍|맛있)/
const NO_OBJECT =
  /(^| )(안|못|잘|다|더|좀|또|뭐|한번|많이|조금|먼저|다시|너무|아주|제일|정말)$|[아어여와워해려서고]$/
/** What somebody isn't, or becomes, stays before the verb: 저는 학생이 아니에요. */
const TAKES_COMPLEMENT = /^(아니|되|돼|됐)/
/** Where another clause follows. */
const CLAUSE = /([,.!?]|(?<!다|_.)고(?! 싶| 있)|[아어여와워해려]서|러|니까|(?<![라장냉])면|지만|는데) /

/** The parts of a Korean sentence that may change places, and its end: 같이 | 시장에 | 가요. */
function partsOf(sentence: string): string[] {
  const words = sentence.split(' ')
  const verb = words.pop()!
  const parts: string[] = []
  let open: string[] = []
  const close = () => {
    if (open.length > 0) parts.push(open.join(' '))
    open = []
  }
  const closeObject = () => {
    if (TAKES_BARE_OBJECT.test(verb) && !NO_OBJECT.test(open.join(' '))) close()
  }
  for (const word of words) {
    const isFree = FREE_ADVERB.test(word) || word.includes('_')
    if (isFree) closeObject()
    open.push(word)
    if (isFree || WITH_SOMEBODY.test(word) || (PARTICLE.test(word) && !BOUND.test(word))) close()
  }
  closeObject()
  if (TAKES_COMPLEMENT.test(verb) && open.length === 0) open = parts.splice(-1)
  return [...parts, [...open, verb].join(' ')]
}

/** Also when only such parts have changed places. A sentence of several clauses stays as it is. */
export function isSameSentence(answer: string, expected: string): boolean {
  if (answer === expected) return true
  const said = answer.replace(BLANK_IN_WAY, '_')
  const right = expected.replace(BLANK_IN_WAY, '_')
  const [own, other] = [partsOf(said), partsOf(right)]
  return (
    !CLAUSE.test(right.replace(WITH_SOMEBODY, '')) &&
    own.at(-1) === other.at(-1) &&
    own.sort().join('/') === other.sort().join('/')
  )
}
