import { rowFor } from './languages.ts'
import { QUESTION } from './question.ts'
import { bare, inBare, isOfAStory, LAUGHTER, partsOf, SMILE, small } from './sentences.ts'

/**
 * What has happened to a learner, or to a person or an animal dear to them. A phone that dies, and whoever dies of
 * laughter, is no bad news.
 */
type Signs = {
  /** In a sentence with these, nothing bad has happened: Mum works at the hospital, or is well again. */
  harmless: string
  /** Counts only beside one of the `fates`. */
  dear: string
  fates: string
  /** Each counts by itself. */
  events: Record<'death' | 'illness' | 'work' | 'exams' | 'love' | 'loss' | 'mood', string>
}

const SIGNS: Record<string, Signs> = {
  ko: {
    harmless:
      '에서 일[하해]|간호사|(아프|다치|걸리)(면|지 ?마)|나았|잘 끝났|힘들(었는데|었지만|지만).{0,24}(재[미밌]|좋|최고|행복)|안 ?(아프|아파)|화해',
    dear: '할머니|할아버지|아버지|어머니|아빠|엄마|부모님|남편|아내|오빠|언니|누나|형|동생|아들|딸|아기|아이[가는도]|이모(?!티콘|지)|삼촌|친구|남친|여친|강아지|고양이',
    fates: '아프(?!리)|아파|편찮|죽었|죽어|쓰러|병원|수술|다쳤|없어졌|사라졌|떠났|싸웠',
    events: {
      death: '돌아가[셨셧셔신]|세상을 떠|장례|안락사|무지개 ?다리|아기를 잃',
      illness:
        '위독|암(이[래에야라]|에 걸|으로| 진단| 치료)|(팔|다리|손|발|목|뼈)\\S{0,2} ?부러|수술(을|이)? ?(해|했|받|있)|입원(했|해|하)|(?<![안못] ?)다쳤|사고(가|를)? ?(났|나서|당)|(몸이|많이|너무|진짜|정말|(?<!\\p{L})[저나]) ?(아파(?! ?보)|아프네|아픕)|아파서|병원(이에요|이야|에 있|에 왔)|(감기|독감|코로나)(에|에도)? ?(또 )?걸(렸|려서)|응급실|동물병원|유산|생리[를가]? ?(안 ?[해하나와]|늦)|거식증|폭식증|먹고 (다 )?토해|공황',
      work: '해고|실직|(?<!머리 ?)[잘짤](렸|림)|(일자리|직장)[을를]? 잃|파산',
      exams:
        '(시험|면접|대학|오디션|취업)\\S{0,2} ?(또 |다 |완전 )?(떨어졌|떨어져서|떨어짐|망쳤|망했)|불합격',
      love: '헤어(졌|져서)|이별했|(?<!\\p{L})차였|이혼|(친구|남편|아내|엄마|아빠|언니|오빠|동생)\\S{0,2} ?싸웠',
      loss: '도둑[이을]? ?[들맞]|훔쳐 ?[갔가]|지갑을 ?훔|집에 불이? ?[났나]|소매치기|(지갑|여권)\\S? ?(잃어|없어)',
      mood: '울고 있|최악의 하루|힘든 하루|오늘.{0,6}(힘들었|최악)|우울해|너무 외로|기분이 (\\S+ )?안 좋|속상해|(너무|요즘|많이|정말|진짜) ?힘들|힘든 (일|시간)|안 좋은 일|나쁜 소식|(계속|종일|매일) 울|(저|나|제|내) ?자신이 ?(너무 )?싫|(얘기|이야기|말)할 ?사람이 ?없|희망이 ?없|아무도 (저를|나를|날) ?(안|사랑|좋아|신경)|혼났|왕따|따돌림|괴롭(혀|히|혔|힘)|학폭|학교 ?폭력',
    },
  },
  en: {
    harmless:
      "(?<!\\p{L})(if|unless|don't get|works|a nurse|went well|recovered|dying to|(never|not|no longer|isn't|nobody (got|was)|no one (got|was)) (sick|ill|hurt|injured|fired)|(don't|doesn't|didn't) have (a|the) (fever|cold|flu)|no (bad|sad) news)(?!\\p{L})",
    dear: 'grandma|grandpa|grandmother|grandfather|granny|mom|mum|mother|dad|father|parents|brother|sister|son|daughter|my (baby|kids?|child)|husband|wife|boyfriend|girlfriend|friend|uncle|aunt|cousin|dog|cat|puppy|hamster',
    fates:
      'died|dead|dying|passed(?! (the|a|an|her|his|their|all)\\b)|sick|ill|hurt|hospital|surgery|accident|missing|disappeared|ran away',
    events: {
      death:
        '(had to|was|be|were) put to sleep|had to put (him|her|our|my) .{0,12}(down|to sleep)|passed away|funeral|miscarriage|stillborn|lost (my|our|the) baby|killed (him|her)self',
      illness:
        "(?<!(i'm|i am|he's|she's) a )cancer|cancer patient|got (hurt|injured)|(broke|broken) (my|his|her) (leg|arm|foot|hand|ankle|wrist|back)|(i've|i have|got|have|caught) (a (bad |terrible )?(cold|fever)(?! (beer|drink|water|coffee|brew|americano|latte|tea|juice|milk|soda|cola|coke|shower|sore|one|pizza|noodle|soup|lunch|room|heart))|the flu|covid)|(?<!feel )(i'm|i am) (a bit |a little )?(sick|ill)(?! (and tired )?of|\\p{L})|(had|in) an? (\\S+ )?accident|(i'm|i am) in (the )?hospital|(i'm|i am|feel) (really|very|so|pretty) (sick|ill|depressed)(?! of)|surgery|(at|to) the vet|(missed|late on) my period|my period is late|anorexi|bulimi|mak(e|ing) myself (throw up|vomit)|panic attack",
      work: 'laid off|(they|boss|company|work|office) (just )?let me go(?=\\P{L}*$| (today|yesterday|last)(?!\\p{L}))|(got|was|been) fired|lost my job',
      exams:
        "(failed|bombed|flunked|messed up|screwed up) (my|the|an) (\\S+ )?(exam|test|interview|class|driving|final)|didn't (pass|get the job)",
      love: 'broke up|broken up|dumped me|left me(?=\\P{L}*$| (for|last|yesterday|today|after|and|because|\\S+ (weeks?|months?|years?) ago|this (morning|week|month))(?!\\p{L}))|cheated on me|divorc|got (dumped|rejected)|had a fight',
      loss: 'got robbed|burned down|lost my (wallet|passport|keys|\\S*(mom|mum|mother|dad|father|dog|cat))',
      mood: "(awful|terrible|horrible|worst|rough) day|homesick|heartbroken|(i'm|im|i am) (so|really|very) (sad|lonely)|feel(ing)? (so |really |very |a bit )?(down|lonely|awful|terrible)|(been|kept|keep|(can't|can ?not|couldn't|won't) stop) crying|cried all|(bad|terrible|awful|sad) news|something (bad|terrible|awful|sad happened)|(hard|tough|rough|difficult) (day|week|time|month)(?! (\\p{L}+ing|with (the|this|korean|grammar|pronunciation))(?!\\p{L}))|not (doing|feeling) (so |too |very |that )?(well|good|great)|struggling(?! (with(?! (anxiety|life|my (mental )?health))|to|for)(?!\\p{L}))|depressed|(have|with) depression|(being|been|get|got|getting) bullied|bull(y|ies) me|(everyone|everybody)[^.!?]{0,12} hates me|(nobody|no one) (likes|loves|cares about) me|(i'm|i am|feel) (so |completely )?(worthless|hopeless)|hate myself(?! (for|when))|(need|have no ?(one|body)) (someone |somebody )?to talk to(?! in)|can't (take|do) (this|it) any ?more(?=\\P{L}*$)",
    },
  },
  ja: {
    harmless: '働[いき]|勤め|なければ|しない|治[っり]|成功|元気にな|病気じゃな',
    dear: '祖母|祖父|おばあ|おじい|母|父|兄|姉|弟|妹|息子|娘|子ども|子供|赤ちゃん|夫|妻|彼氏|彼女|友達|友だち|犬|猫|ペット',
    fates: '死んだ|死にました|死んで|死んじゃ|病気|倒れ|具合が悪|熱を出|いなくな|(?<![付受助])けが|怪我|手術',
    events: {
      death: '亡くな|葬式|葬儀|安楽死|流産|死産|天国に(行|い)[っき]|虹の橋',
      illness:
        '癌|(がん|ガン)(で|と|な|に)|骨折|コロナに|入院|事故に|((?<![付受助])けが|怪我|ケガ)を?し|体調が悪|具合が悪|風邪(を)?(引|ひ)[いき]|熱があ|手術|獣医(さん)?(に(?!な)|へ|のところ)|生理が(来な|こな|遅れ)|拒食症|過食症|食べて\\S{0,4}吐[いくき]|パニック発作',
      work: 'クビにな|解雇|仕事を(なくし|失)|リストラ|失業',
      exams: '(試験|テスト|面接|受験|大学)に?(また)?落ち|不合格',
      love: '(?<!お)別れ(た|まし|ちゃ)|振られ|フラれ|離婚|けんかし|喧嘩し',
      loss: '盗まれ|財布を(なくし|落とし)|火事にな',
      mood: '最悪の(一)?日|落ち込んで|ホームシック|泣いてばかり|つらい(こと|です|んだ|一日)|悲しいこと|大変な一日|嫌なこと|いじめられ|いじめに|自分が(大)?嫌い|誰も(私|僕|俺)のこと|話せる人がい(ない|ませ)|希望が(ない|ありませ|持て)',
    },
  },
  es: {
    harmless: '(?<!\\p{L})(si|trabaja|ya no|no est(oy|á) enferm[oa]|salió bien|recuperad[oa])(?!\\p{L})',
    dear: 'abuel[oa]|madre|padre|mamá|papá|herman[oa]|hij[oa]|bebé|t[ií][oa]|prim[oa]|amig[oa]|novi[oa]|marido|mujer|perr[oa]|gat[oa]',
    fates: 'muri[óo]|muert[oa]|enferm[oa]|grave|hospital|perdid[oa]|perdió|desapareció|se ahogó',
    events: {
      death:
        'falleci|sacrificar a mi|funeral|entierro|(tuve|he tenido) un aborto|perd(í|imos) (a )?(mi|al|nuestro) bebé',
      illness:
        '(tengo|tiene|diagnosticado) (cáncer|covid|fiebre)|(detectado|encontrado) (un )?(cáncer|tumor)|me (rompí|he roto) (la|el) (pierna|brazo|pie|mano)|me (operan|van a operar)|una operación|estoy en el hospital|un accidente|(estoy|me siento) (muy )?(enferm|deprimid)|(he|me he) (cogido un resfriado|resfriado)|estoy resfriad|(al|en el) veterinario|(baja(do)?|venido) la regla|retraso con la regla|anorexia|bulimia|vomito (todo lo que|después de)|provoco el vómito|ataque de (pánico|ansiedad)',
      work: 'me (han despedido|despidieron|han echado|echaron)|perd(í|ido) (el|mi) trabajo',
      exams: 'he suspendido|suspendí(?!\\p{L})|no he aprobado',
      love: 'hemos roto|he roto con|rompió conmigo|me (dejó|ha dejado)|divorci',
      loss: 'me (robaron|han robado)|(perdí|he perdido) (la cartera|el pasaporte)',
      mood: 'día (muy )?(horrible|terrible|fatal|duro|malo|difícil)|estoy (muy|tan) (triste|sol[ao])|me siento (muy )?(mal|triste|sol[ao])|llorando todo|malas noticias|mala noticia|(mal|muy mal) (momento|día)|lo estoy pasando mal|no estoy bien|me hacen bullying|me acosan en|acoso escolar|en (el colegio|clase|la escuela) me (pegan|insultan)|se (burlan de mí|meten conmigo)|no valgo nada|me odio(?! (por|cuando))|nadie me (quiere|entiende)|no tengo con quién hablar|no le importo a nadie|ya no puedo más(?=\\P{L}*$)',
    },
  },
  zh: {
    harmless: '如果|醫院(上班|工作)|好了|順利|成功|沒生病|[會要別怕].{0,4}(受傷|吵架)',
    dear: '爺爺|奶奶|外公|外婆|阿公|阿嬤|爸|媽|哥|姊|姐|弟|妹|兒子|女兒|孩子|小孩|寶寶|老公|老婆|太太|朋友|狗|貓',
    fates: '死了|生病|病了|生了病|發燒|昏倒|中風|醫院|手術|開刀|不見了|走丟|走了',
    events: {
      death: '過世|去世|往生|喪禮|葬禮|告別式|流產|安樂死|當小?天使|彩虹橋',
      illness:
        '癌|新冠|確診|骨折|(腿|手)斷了|(我|要)開刀|住院|車禍|受傷|病得很|我(也|現在|今天)?(感冒|生病|發燒)|手術|(看|去|在|帶\\S{0,5})獸醫|(月經|生理期)(還)?(沒來|晚來)|厭食症|暴食症|催吐|恐慌發作',
      work: '被(開除|裁員|炒)|失業|丟了工作',
      exams: '考試(沒過|不及格|失敗|考砸)|沒考上|沒通過',
      love: '分手|失戀|離婚|被甩|吵架',
      loss: '被偷|錢包(掉|不見)',
      mood: '糟的一天|很憂鬱|(我|真的)很難過|好難過|心情(很差|不好)|想家|一直哭|壞消息|不好的事|很不順|過得很差|討厭(我)?自己|沒有?人(在乎|愛|關心)我|沒有?人可以(說話|聊)|(很|好|太)絕望|霸凌|被(欺負|排擠)|欺負我',
    },
  },
  de: {
    harmless:
      '(?<!\\p{L})(wenn|falls|arbeitet|(nicht|niemand wurde) (mehr )?(krank|verletzt|erkältet|tot)|wieder gesund|gut gelaufen)(?!\\p{L})',
    dear: 'oma|opa|gro(ß|ss)(mutter|vater)|mutter|vater|mama|papa|eltern|bruder|schwester|sohn|tochter|kind|baby|mann|frau|freund|freundin|onkel|tante|hund|katze|kater',
    fates: 'gestorben|tot|krank|krankenhaus|operiert|weggelaufen|verschwunden',
    events: {
      death: 'verstorben|eingeschläfert|beerdigung|fehlgeburt',
      illness:
        '(?<!(bin|(?<!(es|diagnose) )ist|sternzeichen) )(?<!\\p{L})\\p{L}*krebs(?!\\p{L}| (gegessen|bestellt))|ich (bin|liege) im krankenhaus|habe? corona|(bein|arm|fuß|hand) gebrochen|eine op(?!\\p{L})|einen unfall|verletzt|ich bin (\\S+ )?(krank|erkältet)(?!\\p{L})|(sehr|richtig|total|echt) krank|operiert|(beim|zum) tierarzt|periode ist überfällig|meine (tage|periode) nicht bekommen|magersüchtig|bulimie|finger in den hals|panikattacke',
      work: 'gekündigt|gefeuert|entlassen|(job|arbeit) verloren',
      exams: 'durchgefallen|durch die prüfung|nicht bestanden',
      love: 'schluss gemacht|uns getrennt|hat mich verlassen|scheidung|gestritten',
      loss: 'bestohlen',
      mood: '(schrecklich|furchtbar|schlimm|mies)er tag|heimweh|ich bin (so|sehr|echt) (traurig|einsam|allein)|tag geweint|schlechte nachricht|(schwere|harte) (zeit|woche)|schlechten tag|geht.{0,2}s nicht gut|gemobbt|mobben mich|ich bin (so )?wertlos|hasse mich(?! (dafür|wenn))(?!\\p{L})|niemand (mag|liebt|braucht) mich|niemanden zum reden|ich kann nicht mehr(?=\\P{L}*$)',
    },
  },
  fr: {
    harmless:
      "(?<!\\p{L})(si (je|j'|on|tu|ma|mon)|travaille|(pas|plus) (malade|blessée?)|guérie?|bien passée?)",
    dear: 'grand-mère|grand-père|mamie|papi|mère|père|maman|papa|frère|sœur|fils|fille|enfant|bébé|mari|femme|copain|copine|amie?|oncle|tante|chien|chat|chatte',
    fates: "morte?|malade|l'hôpital|opérée?|disparue?|perdue?",
    events: {
      death: 'décédé|euthanasier|enterrement|obsèques|fausse couche|perdu (mon|notre) bébé',
      illness:
        "(?<!(je suis|signe|signe du) )cancer|le covid|cassé (la|le) (jambe|bras|pied)|une opération|suis à l'hôpital|opérer|un accident|blessé|(très|vraiment) malade|je suis malade|un rhume|opéré|(chez le|au) (vétérinaire|véto)|(retard de|pas eu mes) règles|anorexi|boulimi|me fais vomir|crise (de panique|d'angoisse)",
      work: "licencié|fait virer|(été|suis|m'a|m'ont) virée?(?!\\p{L})|perdu mon (travail|emploi|job|boulot)",
      exams:
        "raté (mon |mes |le |un |l')(exam|test|partiel|oral|entretien|permis|bac|concours|audition|topik|année)|pas réussi mon|échoué(?!\\p{L})",
      love: "on a rompu|séparés|nous nous sommes quittés|largué|m'a quittée?|divorc",
      loss: "m'a volé",
      mood: "journée (horrible|affreuse|terrible)|mal du pays|je suis (si|très|trop) (triste|seule?)|je me sens (très |si )?(mal|triste|seule?)|pleuré toute|mauvaise nouvelle|(période|semaine|journée) (difficile|dure)|mauvaise journée|ça ne va pas|ça va pas|harc[eè]l|se moquent de moi|je (ne )?vaux rien|je me déteste(?! (quand|pour))|personne (ne )?m'aime|personne à qui parler|j'en peux plus(?=\\P{L}*$)",
    },
  },
}

/** Sejong died in 1450. */
const LONG_AGO =
  /(?<!\p{L})(in|en|jahr) 1[0-8]\d\d(?!\d)|(?<!\d)1[0-8]\d\d ?[년年]|대왕|장군|(?<!\p{L}|(dog|cat|burger|perro|hund) )(king|queen|rey|reina|könig|roi|reine) \p{L}/u

export function tellsBadNews(text: string, language: string): boolean {
  const { harmless, dear, fates, events } = rowFor(SIGNS, language)
  const isHarmless = new RegExp(harmless, 'u')
  // Who asks whether somebody is hurt tells no news.
  const told = partsOf(small(text)).filter(
    (part) =>
      !QUESTION.test(part) &&
      !LAUGHTER.test(part) &&
      !SMILE.test(part) &&
      !isHarmless.test(part) &&
      !isOfAStory(part) &&
      !LONG_AGO.test(part),
  )
  const [start, end] = /^(ko|ja|zh)/i.test(language) ? ['', ''] : ['(?<!\\p{L})', '(?!\\p{L})']
  const own = `${start}(${dear})${end}[^.!?。！？]{0,20}${start}(${fates})${end}`
  const order = `${start}(${fates})${end}[^.!?。！？]{0,8}${start}(${dear})${end}`
  return inBare(`${own}|${start === '' ? own : order}|${start}(${Object.values(events).join('|')})`).test(
    bare(told.join(' ')),
  )
}

const TURNS: Record<string, RegExp> = {
  ko: /오늘|근데|그런데|사실|죄송|미안/,
  en: /today|sorry|actually|honestly/i,
  ja: /今日|実は|ごめん|すみません/,
  es: /(?<!\p{L})(hoy|perdona|lo siento)(?!\p{L})/iu,
  zh: /今天|其實|抱歉/,
  de: /(?<!\p{L})(heute|leider)(?!\p{L})/iu,
  fr: /aujourd|(?<!\p{L})(désolée?|en fait)(?!\p{L})/iu,
}

/** Before somebody dear: a story is about "the grandma", not "my grandma". */
const MINE: Record<string, string> = {
  ko: '(우리|저희|제|내) ?',
  en: '(our |my |(?=my ))',
  ja: '(私|わたし|うち|僕|俺)の',
  es: '(mis?|nuestr[oa]s?) ',
  zh: '我(們|的)?',
  de: '(mein|unser)e?r? ',
  fr: '(mon|ma|mes|notre|nos) ',
}

/** Who says what has happened to themselves, and not what they think or hope of others. */
const ME: Record<string, string> = {
  ko: '(저는?|저도|나는?|나도|전|난|제가|내가) (?!때문|.*(?<!안 )좋)',
  en: "i('m|'ve| (just )?(have|had|got|was|am|feel|lost|failed|broke))(?!\\p{L}| thinking)",
  ja: '(私|わたし|僕|俺)(は|も)(?!.*(思|がいい))',
  es: '(tengo|he|me|estoy|estuve|tuve|perdí|suspendí)(?!\\p{L}| gusta)',
  zh: '我(?!覺得|想|猜|認為|希望|怕|喜歡|要他)',
  de: '(ich (habe?|hatte|bin|war|wurde)|mir (wurde|geht))(?!\\p{L})',
  fr: "(je (suis|me)|j'ai|on m'a)(?!\\p{L})",
}

/**
 * Who makes up a story and turns to today, excuses themselves or names their own family, tells something of their own.
 * So does who says "I", unless that may be somebody in a film or a song.
 */
export function isOwnNews(text: string, language: string, hasRoles = false): boolean {
  const saysMe = inBare(`(?<!\\p{L})(${rowFor(ME, language)})`)
  return (
    rowFor(TURNS, language).test(text) ||
    new RegExp(`(?<!\\p{L})${rowFor(MINE, language)}(${rowFor(SIGNS, language).dear})`, 'iu').test(text) ||
    (!hasRoles &&
      partsOf(small(text)).some((part) => saysMe.test(bare(part)) && tellsBadNews(part, language)))
  )
}
