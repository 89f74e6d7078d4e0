/** What has happened to a learner, or to somebody dear to them, in the words that nobody uses lightly. */
const SIGNS: Record<string, RegExp> = {
  ko: /돌아가(셨|셔|신)|세상을 떠|장례|위독|입원(했|해|하)|(?<![안못] ?)다쳤|사고(가|를)? ?(났|나서|당)|헤어졌|(?<!\p{L})차였|해고(됐|되|당)|(할머니|할아버지|아버지|어머니|아빠|엄마|부모님|오빠|언니|누나|동생|친구|강아지|고양이)[가이]? ?(많이 |너무 )?(아프(?!리)|아파|죽었)/u,
  en: /\b(died|passed away|funeral|in (the )?hospital|(had|in) an accident|broke up|broken up|got (fired|hurt|injured)|lost my job|has cancer)\b/,
  ja: /亡くな|死んだ|死にました|死んで|葬式|葬儀|入院|事故に|(?<!お)別れ(た|まし)|けがをし|怪我をし|クビになっ/,
  es: /\b(murió|ha muerto|falleci|funeral|entierro|en el hospital|un accidente|hemos roto|me han despedido)/,
  zh: /過世|去世|喪禮|葬禮|告別式|住院|車禍|受傷|分手|被開除|(爺爺|奶奶|外公|外婆|爸爸|媽媽|狗|貓)死了/,
  de: /gestorben|verstorben|beerdigung|im krankenhaus|einen unfall|schluss gemacht|uns getrennt|gekündigt|verletzt/,
  fr: /\b(est|sont) morte?s?\b|décédé|enterrement|à l'hôpital|un accident|nous nous sommes quittés|rompu|licencié|blessé/,
}

export function tellsBadNews(text: string, language: string): boolean {
  const signs = SIGNS[language.slice(0, 2).toLowerCase()] ?? SIGNS.en!
  return signs.test(text.normalize('NFC').toLowerCase().replaceAll('’', "'"))
}
