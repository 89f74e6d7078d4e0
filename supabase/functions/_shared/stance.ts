import { rowFor } from './languages.ts'
import { small } from './sentences.ts'

/** Whether a sentence says yes or no, and whether it denies something. */
export type Stance = {
  answer: 'yes' | 'no' | null
  /** Nothing but a yes or a no. */
  isBare: boolean
  /** A single word, which takes over the verb of the question. */
  isFragment: boolean
  isNegated: boolean
  /** It denies something and still doesn't refuse, or leaves it open: "no problem", "not busy", "maybe". */
  isUnclear: boolean
}

/** The signs are sought in small letters without punctuation, with a blank around each word. */
type Signs = {
  yes: RegExp
  no: RegExp
  /** Beside a yes or a no they add nothing. */
  polite: RegExp
  /** Look like a negation, and are none. */
  innocent?: RegExp
  negation: RegExp
  unclear: RegExp
}

const anyOf = (...words: string[]) => words.join(' ').trim().split(/\s+/).join('|')
const asWord = (words: string) => new RegExp(` (${words}) `)
/** At the beginning, and set apart from what follows, be it by a smile. 네? hasn't understood. */
const first = (words: string) => new RegExp(`^(${words})(?=[^\\p{L}\\p{M}\\p{N}?]|$)`, 'u')
const firstAlone = (words: string) => new RegExp(`^(${words})(?=\\s*([^\\s\\p{L}?]|$))`, 'u')

/** A language whose negations are words: what is denied stands at most two words behind them. */
const wordy = (
  negations: string,
  /** What nobody wants: who denies it refuses nothing. */
  troubles: string,
  phrases: string,
) => ({
  negation: new RegExp(` (${negations}) `),
  unclear: new RegExp(` (${negations}) (\\S+ ){0,2}(${troubles}) | (${phrases}) `),
})

/** What speaks against a thing: 바다는 너무 멀어요. */
const KOREAN_DRAWBACK =
  '파업|멀(?![리미티])|복잡|비[싸쌌]|질[리려렸]|지[루겨겹]|느끼[하한해]|뻔[하한해]|흔[하한해]|지옥'
const KOREAN_TROUBLE = `(바[쁘빠빴]|힘들|아[프파]|피곤|졸[리려]|나[쁘빠]|싫|어[렵려]|무[섭서]|늦|${KOREAN_DRAWBACK})`

const SIGNS: Record<string, Signs> = {
  ko: {
    // 네 이름: your name. 네 시: four o'clock.
    yes: first(
      `네(?!\\s(?:이름|거|것|생각|차례|만두|[시명개번살](?:이?요|[이에째만])?(?!\\p{L})))|${anyOf('네네 네에 넵 넹 예 응 그래 그래요 그러죠 그럼요 물론 물론이죠 당연하지 당연하죠 좋죠 좋습니다 맞아요 콜 오케이')}`,
    ),
    no: first(anyOf('아니요 아니오 아뇨 아니 아냐 아닙니다 노노')),
    polite: asWord(anyOf('괜찮아요 고마워요 감사합니다 죄송해요 죄송합니다 미안해요')),
    // Chats are typed without blanks, so a negation may stand anywhere: 커피안마셔요.
    innocent:
      /[미편불]안|(?<!운)동안|집안|안(녕|내|경|전|쪽|방|심|개|약|부|과|정|무(?![서섭])|색|에|으로|은|을|이|의|았|[고아](?![프파]))|못지않|정말고|피아니스|(?<=\S)밖에 ?(없|안 |못 )\S*/g,
    negation: new RegExp(
      [
        '[안못]|않|지 ?(마|말)|없|싫|모르|몰라|몰랐|아[니닌닙]|말고|빼[ 고주줘요세]|별로|거절|알[레러]르?[기지]|힘들|어[려렵]',
        `무리(예|야|입)|그만(하|해|할|둬)|(좀|조금) ?그래|(^|[은는]) ?됐어|${KOREAN_DRAWBACK}`,
      ].join('|'),
    ),
    unclear: new RegExp(
      [
        '(문제|상관|걱정|틀림|약속|계획|일정|할 ?일)\\S?( 될 거| 아무것도)? ?없|걱정(하지)? ?마',
        `[안못] ?${KOREAN_TROUBLE}|${KOREAN_TROUBLE}\\S{0,2}지[는도]? ?않|(않|없|[안못] ?\\S+)지[는도]? ?않`,
        '왜 ?[안못]| (글쎄|아마|어쩌면)|모르겠|봐야 (알|돼)|상황 ?봐',
      ].join('|'),
    ),
  },
  en: {
    yes: first(
      `${anyOf('yes yeah yep yup sure ok okay certainly absolutely definitely')}|of course|sounds good|go (?:for it|ahead)`,
    ),
    // "No time" denies, "no, I have time" answers.
    no: /^(nope|nah|no(?=\s*([^\s\p{L}]|$|(i|it|we|you|let|do|thanks?|sorry|lol|haha|not|my)\b)))(?!\p{L})/u,
    polite: asWord('thanks|thank you|please|sorry'),
    ...wordy(
      `${anyOf(
        "\\S+n't (?:do|does|did|ca|wo|is|are|was|were|have|has|had|would|could|should)nt cannot",
        'no not never none nothing nobody neither nor without hardly unable impossible hate dislike except',
        'refuse skip allergic boring sucks',
      )}|(?:any|every)(?:thing|where|body|one) but|any \\S+ but|instead of|(?:sick|tired) of|too (?!much|please)\\S+`,
      anyOf(
        'problem problems worries worry doubt trouble plans idea busy bad tired hard difficult afraid scared',
        'sick sure mind wait only all matter planned allergic boring',
      ),
      "why not|maybe|perhaps|depends|probably|possibly|might|nothing to do|(do not|don't|dont) know(?= $)|(?:never|couldn't be|can't be) better|no complaints|can't complain",
    ),
  },
  ja: {
    yes: /^(はい|ええ|うん|もちろん)(?![?？])/,
    no: /^(いいえ|いえ|ううん|いや(?![だで]))/,
    polite: /です|ありがとう(ございます)?|ごめん(なさい)?|すみません|結構/,
    innocent: /すみません|(少|危|汚|切|すく|あぶ|きた|もったい)ない|なければ|なきゃ/g,
    negation:
      /すぎ[るてま]|すぎです|ません|な(い|かった|くて)|以外|なしで|(?<!息)抜き|嫌|いや[だで]|イヤ|やだ|やめ|遠慮|無理|だめ|ダメ|駄目|苦手|難し|(?<!もう)ちょっと $/,
    unclear:
      /(問題|予定|用事|心配|間違い)[はがも]?(ない|ありません)|(忙し|悪|眠|痛|難し|怖)くは?(ない|ありません)|疲れてい?(ない|ません)|(気に|心配)しない|(かま|構)(わない|いません)|たぶん|多分|次第|かもしれ|[分わ]か(らない|りません)/,
  },
  es: {
    yes: first(`claro que sí|por supuesto(?! que no)|${anyOf('sí si claro vale ok')}`),
    no: firstAlone('no|qué va|claro que no|por supuesto que no'),
    polite: asWord(anyOf('gracias perdona perdón')),
    ...wordy(
      `${anyOf(
        'no nunca jamás nada nadie ninguno ninguna ningún tampoco ni sin odio detesto imposible excepto salvo',
        'alergia aburrido aburrida demasiado demasiada demasiados demasiadas',
      )}|(?:todo|cosa|sitio|lugar|día) menos|paso de`,
      anyOf(
        'problema problemas duda planes ocupado ocupada cansado cansada mal malo mala difícil importa',
        'miedo molesta seguro segura preocupes solo',
      ),
      'por qué no|cómo no|depende|no pasa nada|quizás?|tal vez|a lo mejor|puede que|puede ser|nada que hacer|no (lo )?sé(?= $)',
    ),
  },
  zh: {
    yes: firstAlone('(?:是|對|好|嗯+|有|會|可以|當然|沒錯)[啊呀喔哦耶]?'),
    no: firstAlone('不|沒有?|不用|不要|不會|不是|不行|還沒'),
    polite: /謝謝你?|抱歉|不好意思/,
    innocent: /沒(問題|關係)|不好意思|差不多|不過|不只|不但|不同|不錯|沒錯|特別|別人|別的|分別|無論|未來/g,
    negation: /[不沒无無未別]|太[遠冷熱貴慢吵擠辣甜晚早多麻]|以外|除了|討厭|算了|免談|拒絕|過敏/,
    unclear:
      /沒有?(什麼)?(事|差|計畫|安排|約)|不客氣|擔心|[麼何]不|不(太|是很|會)?(忙|累|難|怕|痛|餓|差|壞|介意)|也許|可能|或許|看情況|不(確定|一定)|(?<verb>\p{L})[不沒]\k<verb>/u,
  },
  de: {
    yes: first(anyOf('ja klar gern gerne natürlich sicher doch ok okay')),
    no: first(anyOf('nein nee nö')),
    polite: asWord(anyOf('danke bitte leider sorry')),
    ...wordy(
      `${anyOf(
        'nein nicht kein keine keinen keinem keiner keins nie niemals nichts niemand ohne kaum weder',
        'ungern unmöglich hasse außer langweilig allergisch',
      )}|zu (?:voll|weit|kalt|heiß|teuer|langsam|laut|scharf|süß|stark|spät|früh|viele?|lange?|schwer)`,
      anyOf(
        'problem probleme sorge sorgen zweifel ahnung pläne termine beschäftigt schlecht übel müde schlimm',
        'schwer schwierig krank nur vor dagegen angst sicher',
      ),
      'warum nicht|wieso nicht|macht nichts|nichts zu tun|vielleicht|eventuell|kommt (?:drauf|darauf) an|mal sehen|wei(ß|ss) nicht',
    ),
  },
  fr: {
    yes: first("oui|ouais|si|ok|d'accord|bien sûr|volontiers"),
    no: first('non|nan'),
    polite: asWord(anyOf('merci désolé désolée')),
    innocent: / pas mal (de|d'\S+)(?= )/g,
    ...wordy(
      `${anyOf(
        "ne n'\\S+ pas jamais rien aucun aucune ni sans impossible déteste sauf non refuse hors ennuyeux ennuyeuse allergique",
      )}|trop (?!bien|bon|cool|beau|belle)\\S+`,
      anyOf(
        'problème problèmes souci soucis doute mal occupé occupée fatigué fatiguée grave malade difficile',
        'prévu peur sûr sûre dérange',
      ),
      'pourquoi pas|peut être|ça dépend|sais pas|on verra|rien à faire',
    ),
  },
}

/** Answers of two letters. */
const SHORT: [RegExp, string][] = [
  [/^ㅇ[ㅇㅋ]+/, '응'],
  [/^ㄴㄴ+/, '아니'],
]

/** Laughter, tears and trembling are typed as letters: 네ㅎㅎ. */
const FEELINGS = /[ㅋㅎㅠㅜㄷ]+/g

/** "Yesss", "siii". */
const DRAWN_OUT = /([a-zí])\1{2,}/g

/** What people begin with before they say yes or no: ¡Sí! "Oh no" is no answer. */
const BEGINNING =
  /^[¡¿"'“….~\s]*((ha(ha)+|lol|omg|wow|aw+|yay|um+|ugh|hm+|ah|well|음+|아|하하|うーん|えっと|あはは|哈哈+|pues|bueno|ähm?|euh)[^\p{L}]+)?/u

/** Small letters, one blank around each word, and no other sign. */
const plain = (text: string) => ` ${text.replace(/[^\p{L}\p{M}\p{N}']+/gu, ' ').trim()} `

export function stanceOf(text: string, language: string): Stance {
  const signs = rowFor(SIGNS, language)
  const typed = SHORT.reduce((whole, [short, word]) => whole.replace(short, word), text.trim())
  const said = small(typed).replace(FEELINGS, ' ').replace(DRAWN_OUT, '$1').trim().replace(BEGINNING, '')
  let rest = said
  let answer: Stance['answer'] = null
  for (;;) {
    const [found] = signs.no.exec(rest) ?? signs.yes.exec(rest) ?? []
    if (!found) break
    answer ??= signs.no.test(rest) ? 'no' : 'yes'
    rest = rest.slice(found.length).replace(/^[^\p{L}]+/u, '')
  }
  const words = plain(rest)
  const meant = signs.innocent ? words.replace(signs.innocent, ' ') : words
  const isNegated = signs.negation.test(meant)
  return {
    answer,
    isBare: answer !== null && plain(words.replace(signs.polite, ' ')).trim() === '',
    isFragment: /^ \S+ $/.test(words),
    isNegated,
    isUnclear: signs.unclear.test(meant) || (isNegated && /[?？]$/.test(said)),
  }
}
