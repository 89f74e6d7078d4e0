/** What a message is made of, whatever it says: its sentences, its questions and its sighs. */

/** As the signs of all languages are written: small letters, and a straight apostrophe. */
export const small = (text: string) => text.toLowerCase().replaceAll('’', "'")

/** Its sentences. In chats they often end without a full stop: 다행이에요 이제 제가 아파요. */
export const partsOf = (text: string) =>
  text.split(
    /(?:(?<=[^\p{L}\p{N}\s'"]|[ㅋㅎㅠㅜ]|[^필중]요|니까)\s+|(?<!thing|where|body|one|[Aa]ny \S+)\s+(?=(?:but|pero|aber|mais|근데|그런데) )|(?<=[。！？、，]|[だいるた]から|ので))(?=[^\P{L}ㅋㅎㅠㅜ]|[¿¡])/u,
  )

/** 감동ㅠㅠ: tears of joy. */
const TOUCHED = /감동|감사|고마|고맙|행복|최고|귀여|귀엽|너무 좋|축하/

/** ㅠㅠ is typed lightly, but a joke or a praise is no answer to it. */
export const isSad = (text: string) =>
  /[ㅠㅜ]|[:=]'?-?\(|T[_.]T|[😢😭😞😔😥🥺💔]/u.test(text) && !TOUCHED.test(text)

/** Also with laughter behind it. */
export const QUESTION = /[?？嗎](\P{L}|[ㅋㅎㅠㅜㄷ笑])*$/u

/** What an open question asks for. Korean, Japanese and Chinese words stand in a sentence without blanks. */
const ASKED = [
  // Korean: 뭐든 and 누구나 ask nothing.
  '무슨|어떤|뭐(?!든| 좀)|뭘|누구(?!나|든)|누가(?! 좀)|언제(?!든|나 )|왜|어디(?!든)|얼마|며칠|몇',
  // Japanese
  '(何|誰|いつ|どこ)(?!でも|か)|なぜ|どうして|なんで|どの|どんな',
  // Chinese
  '(什麼|哪裡?)(?!都)',
]
const ASKED_WORDS = [
  // English: "What about …?" and "Why not?" propose.
  '(what|which|who|whose|when|where|how|why(?! not))(?! about)',
  // Spanish
  'qué|cuál|quién|cuándo|dónde|cómo|cuánto',
  // German
  'was|wer|wann|wo|wie(?! wär)|welche[rs]?|wieso(?! nicht)|warum(?! nicht)',
  // French
  'quoi|quels?|quelles?|qui|quand|où|comment|combien|pourquoi(?! pas)',
]
export const OPEN_QUESTION = new RegExp(
  `${ASKED.join('|')}|(?<!\\p{L})(${ASKED_WORDS.join('|')})(?!\\p{L})`,
  'iu',
)
