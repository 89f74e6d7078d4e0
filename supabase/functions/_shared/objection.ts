import { rowFor } from './languages.ts'
import { small } from './sentences.ts'

/**
 * Where something is to be chosen, what is said of a thing speaks against it: 바다는 추워요, "The sea is cold". Unless
 * it is praised, wished for or proposed: 바다는 어때요?
 */
type Signs = { describes: RegExp; favours: RegExp }

const SIGNS: Record<string, Signs> = {
  ko: {
    describes: /[은는] | (너무|좀) /,
    favours:
      /(거|것|노래|이)요?\P{L}*$|걸로|[주하으]세요|싶|[가을할갈볼탈먹]래|[게까]요?(?!\p{L})|좋|어[때떨]|빠르|빨라|편[하한해]|예[쁘뻐]|최고|맛있|괜찮|재[미밌]|싸요|가까|멋|시원|안전|필수|[나낫][아은을]/u,
  },
  en: {
    describes: / (is|are|was|were|gets?|makes?|would) /,
    favours:
      /good|great|nice|best|better|fine|perfect|cool|fast|quick|near|close|delicious|tasty|fun|pretty|beautiful|love|like|want|favou?rite|okay|ok|safe|easy|cheap|ideal|awesome|idea|please/,
  },
  ja: {
    describes: /は(?![い？?])/,
    favours:
      /いい|良い|好き|どう|ください|たい|お願い|最高|楽|早い|速い|近い|おいし|美味し|きれい|素敵|便利|ましょう/,
  },
  es: {
    describes: / (es|son|está|están|era) /,
    favours:
      /buen|bien|genial|bonit|mejor|perfect|rápid|cerca|gusta|quiero|querría|prefer|rico|rica|delicios|ideal|favorit|idea|por favor/,
  },
  zh: { describes: /很/, favours: /好|喜歡|想|要|請|快|近|讚|漂亮|美|不錯|方便/ },
  de: {
    describes: / (ist|sind|war|waren|wird|macht|machen) /,
    favours:
      /gut|super|toll|schön|lecker|besser|beste|prima|perfekt|schnell|nah|gern|möchte|will|würde|bitte|ideal|liebling|einfach|günstig|ok|klasse|cool/,
  },
  fr: {
    describes: / (est|sont|c'est|était|rend) /,
    favours:
      /bon|bien|super|génial|beau|belle|joli|mieux|meilleur|parfait|rapide|près|proche|aime|voudrais|veux|préfér|délicieu|idéal|top|cool|sympa|idée|s'il/,
  },
}

/** Only what follows one of the `things` counts: 저는 바다요 wants the sea. */
export function isObjection(text: string, language: string, things: string[]): boolean {
  const { describes, favours } = rowFor(SIGNS, language)
  const said = ` ${small(text)} `
  if (/[?？]\s*$/.test(said)) return false
  // "Fast songs are exhausting": the thing itself is no praise.
  return things.some(
    (thing) =>
      new RegExp(`${thing}\\S{0,2}( \\S+)?(${describes.source})`, 'i').test(said) &&
      !favours.test(said.replaceAll(thing.toLowerCase(), '')),
  )
}

/**
 * 커피 말고 우유: what stands before 말고 is refused, what follows is wanted, unless it is just something else.
 * 커피보다 우유: and what stands before 보다 is liked less.
 */
export const wantedOf = (text: string) =>
  text
    .replace(/^.*((?<!정)말고(?!는)|(?<!가 )대신에?)(?!\s*(?:다른|딴|요?\P{L}*$))\s*/u, '')
    .replace(/(.*[것거]|(\S*[^\s이가은는] )?\S+)보다는?(?= )/gu, '')
    .replace(/[^\s、。]*[^\s何]より[はも]?(?=\p{L})/u, '')

/** A denial that refuses what has been named before, and isn't just a reason: "The sea! Haven't been for ages." */
const REFUSAL: Record<string, RegExp> = {
  ko: /^(?!.*([았었했갔왔봤]|(?<!저)[은는] ))/,
  en: /can't\W*$|want|like|thanks/i,
  ja: /嫌|結構/,
  es: /quiero|gracias/i,
  zh: /不/,
  de: /will|mag|danke/i,
  fr: /veux|aime|merci/i,
}

export const isRefusal = (denial: string, language: string) => rowFor(REFUSAL, language).test(denial)
