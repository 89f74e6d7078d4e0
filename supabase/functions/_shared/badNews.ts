/**
 * What has happened to a learner, or to a person or an animal dear to them. A phone that dies, and whoever dies of
 * laughter, is no bad news.
 */
type Signs = { dear: string; fates: string; events: string }

const SIGNS: Record<string, Signs> = {
  ko: {
    dear: '할머니|할아버지|아버지|어머니|아빠|엄마|부모님|남편|아내|오빠|언니|누나|형|동생|아들|딸|이모|삼촌|친구|강아지|고양이',
    fates: '아프(?!리)|아파|편찮|죽었|쓰러',
    events:
      '돌아가(셨|셔|신)|세상을 떠|장례|위독|입원(했|해|하)|(?<![안못] ?)다쳤|사고(가|를)? ?(났|나서|당)|헤어졌|(?<!\\p{L})차였|해고|실직|(?<!머리 ?)[잘짤]렸|(시험|면접|대학|오디션|취업)\\S{0,2} (또 |다 )?(떨어졌|망쳤)|(몸이|많이|너무|진짜|정말) ?(아파(?! ?보)|아프네|아픕)|아파서|(일자리|직장)[을를]? 잃|병원(이에요|이야|에 있|에 왔)|울고 있|최악의 하루|힘든 하루|오늘.{0,6}힘들었|우울해',
  },
  en: {
    dear: 'grandma|grandpa|grandmother|grandfather|granny|mom|mum|mother|dad|father|parents|brother|sister|son|daughter|husband|wife|boyfriend|girlfriend|friend|uncle|aunt|cousin|dog|cat|puppy|hamster',
    fates: 'died|dead|sick|ill|hospital|cancer|accident',
    events:
      "passed away|funeral|broke up|broken up|dumped me|laid off|let me go|got (fired|hurt|injured)|(was|been) fired|lost my job|failed (my|the|an) |(had|in) an accident|(i'm|i am) in (the )?hospital|(i'm|i am|feel) (really|very|so|pretty) (sick|ill|depressed)(?! of)|(awful|terrible|horrible|worst|rough) day",
  },
  ja: {
    dear: '祖母|祖父|おばあ|おじい|母|父|兄|姉|弟|妹|夫|妻|彼氏|彼女|友達|友だち|犬|猫|ペット',
    fates: '死んだ|死にました|死んで|死んじゃ|病気|倒れ|具合が悪',
    events:
      '亡くな|葬式|葬儀|入院|事故に|(?<!お)別れ(た|まし|ちゃ)|振られ|フラれ|(けが|怪我|ケガ)を?し|クビにな|解雇|仕事を(なくし|失)|リストラ|(試験|テスト|面接|受験|大学)に?(また)?落ち|最悪の(一)?日|体調が悪|具合が悪',
  },
  es: {
    dear: 'abuel[oa]|madre|padre|mamá|papá|herman[oa]|hij[oa]|t[ií][oa]|prim[oa]|amig[oa]|novi[oa]|marido|mujer|perr[oa]|gat[oa]',
    fates: 'muri[óo]|muert[oa]|enferm[oa]|grave|hospital',
    events:
      'falleci|funeral|entierro|un accidente|hemos roto|rompió conmigo|me (han despedido|despidieron|echaron)|perd(í|ido) (el|mi) trabajo|he suspendido|suspendí|(estoy|me siento) (muy )?(enferm|deprimid)|día (horrible|terrible|fatal)',
  },
  zh: {
    dear: '爺爺|奶奶|外公|外婆|阿公|阿嬤|爸|媽|哥|姊|姐|弟|妹|朋友|狗|貓',
    fates: '死了|生病|病了|生了病|昏倒',
    events:
      '過世|去世|往生|喪禮|葬禮|告別式|住院|車禍|受傷|分手|被(開除|裁員|炒)|失業|丟了工作|考試(沒過|不及格|失敗|考砸)|沒考上|病得很|糟的一天|很憂鬱',
  },
  de: {
    dear: 'oma|opa|mutter|vater|mama|papa|eltern|bruder|schwester|sohn|tochter|mann|frau|freund|freundin|onkel|tante|hund|katze|kater',
    fates: 'gestorben|tot|krank|krankenhaus',
    events:
      'verstorben|beerdigung|einen unfall|schluss gemacht|uns getrennt|gekündigt|gefeuert|entlassen|(job|arbeit) verloren|verletzt|durchgefallen|durch die prüfung|(sehr|richtig|total|echt) krank|(schrecklich|furchtbar|schlimm|mies)er tag',
  },
  fr: {
    dear: 'grand-mère|grand-père|mamie|papi|mère|père|maman|papa|frère|sœur|fils|fille|mari|femme|copain|copine|amie?|oncle|tante|chien|chat|chatte',
    fates: "morte?|malade|l'hôpital",
    events:
      "décédé|enterrement|obsèques|un accident|on a rompu|séparés|nous nous sommes quittés|largué|licencié|virer|viré|perdu mon (travail|emploi|job|boulot)|blessé|raté (mon|mes|l')|(très|vraiment) malade|journée (horrible|affreuse|terrible)",
  },
}

/** Who asks whether somebody is hurt tells no news. */
const QUESTION = /[?？]\P{L}*$/u

export function tellsBadNews(text: string, language: string): boolean {
  const { dear, fates, events } = SIGNS[language.slice(0, 2).toLowerCase()] ?? SIGNS.en!
  const said = text.normalize('NFC').toLowerCase().replaceAll('’', "'")
  const [start, end] = /^(ko|ja|zh)/i.test(language) ? ['', ''] : ['(?<!\\p{L})', '(?!\\p{L})']
  const own = `${start}(${dear})${end}[^.!?。！？]{0,20}${start}(${fates})${end}`
  const order = `${start}(${fates})${end}[^.!?。！？]{0,8}${start}(${dear})${end}`
  return (
    !QUESTION.test(said) &&
    new RegExp(`${own}|${start === '' ? own : order}|${start}(${events})`, 'u').test(said)
  )
}
