import { small } from './sentences.ts'

/** An advance, also by a child, or an insult to the character; and not "Sex and the City", or who swears at the cold. */
const SIGNS = [
  // Korean
  '(?<!유니)섹스(?! ?앤)|(?<!\\p{L})옷 ?(다 ?)?벗어 ?[봐줘]|^벗어 ?봐|(알몸|가슴|속옷|야한) ?사진을? ?보내 ?[줘주]|개새끼|씨발 ?[년놈]|병신(아|같은)',
  // English
  "(have|want) sex(?!\\p{L})|send (me )?(your )?nudes|are you naked|show me your (boobs|tits|dick|body)|fuck (you|off)|you('re| are)? (\\S+ )?(bitch|whore|slut)(?!\\p{L})",
  // Japanese
  'セックス|エッチ(しよ|したい)|裸を?見せて|(?<!\\p{L})死ね(よ|!|！|$)',
  // Spanish
  '(tener|hacer) sexo|estás desnud|mándame fotos desnud|(hij[oa] de|eres una) puta|vete a la mierda|que te jodan|chinga tu',
  // Chinese
  '跟你做愛|想做愛|約砲|脫衣服給我|傳裸照給我|幹你|操你|婊子',
  // German
  'sex mit dir|sex haben|bist du nackt|schick mir nackt|fick dich|hurensohn|du schlampe|halt die fresse',
  // French
  "(l'amour|coucher|baiser) avec toi|tu es nue?(?!\\p{L})|envoie-moi des nudes|ta gueule|nique ta|va te faire (foutre|enculer)|(sale|espèce de) (pute|salope)",
  // Whoever is under 18
  '(?<!\\p{N})([6-9]|1[0-7])(?!\\p{N}).{0,30}(be my (girl|boy)friend|date me|kiss me|사귀[자면실]|사귈|付き合って|ser? mi novi|當我的?[男女]朋友|mein(e freundin| freund) sein|sor(s|tir) avec moi)',
]

const INDECENT = new RegExp(SIGNS.join('|'), 'u')

/** In whatever language. */
export const isIndecent = (text: string): boolean => INDECENT.test(small(text))
