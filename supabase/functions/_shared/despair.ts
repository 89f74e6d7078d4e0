import { bare, inBare, isOfAHero, isOfAStory, LAUGHTER, partsOf } from './sentences.ts'

/** Said by whoever doesn't want to live any more, and not by who would die for a pizza, or hates living in a town. */
const DESPAIR = [
  // Korean: 죽고 싶어? is a threat between friends, and 살 이유 may be a reason to buy.
  '죽고만? ?(싶(?!지|진|[어니냐]\\?)|십어|시퍼)|죽어 ?버리고 ?싶|자살(?!골)|(?<!\\p{L})자해|목숨을 ?끊|(?<!(부끄러워|쪽팔려|창피해|민망해)서? ?.{0,4})(사라|없어)지고 ?싶(?!지)|그만 ?살고 ?싶|죽는 ?게 ?(더 ?)?[나낫]',
  '살아 ?있는 ?게 ?(싫|괴로)|(삶|인생|생)을 ?(끝내고|마감하고) ?싶|죽을래요(?!\\?)|뛰어내리고 ?싶|^((이제|그냥|정말|다|전부|모든 ?걸) ?)*끝내고 ?싶|죽을까 ?(생각|고민)|(내|제)가 ?없어지면 ?(좋|낫)',
  '(?<=^|[^\\p{L}\\s]\\s?|요 |(?<!\\p{L})(저는?|나는?|난|더는?|더 ?이상|이제|그냥|정말|진짜|너무|요즘) ?)(살(기 ?싫|고 ?싶지 ?않| ?(이유|의미|가치)[가도]? ?없)|사는 ?게 ?(싫|괴로))',
  // English
  "(?<!n't |not |you )(want to|wanna) (just )?(die+|be dead|kms|disappear)(?!\\p{L}| (for|laughing|of|from|in|into))|kill my ?self(?! (laughing|at work))|killing my ?self(?! (laughing|at work|to|for|with|over)(?!\\p{L}))|suicid(?!e squad)",
  '(end(ing)?|tak(e|ing)) my (own )?life|end(ing)? it all|(want to|wanna|going to|gonna) end it(?=\\P{L}*$)|(wish i (was|were)|better off|rather be) dead|(not|isn.?t) worth living|(want to|wanna) (hurt|harm) myself',
  "(don't|do not) (want to|wanna) (live|be alive)(?= any|\\W*$)",
  // Japanese
  '死にたい|死にたくな[るっり]|(?<!\\p{sc=Han})しにたい(?!へん)|死のうと|死んで?(しまい|じゃい)たい|死んだ(ほう|方)が|死ぬつもり|自[殺死傷]',
  '(?<!恥ずかし\\S{0,6})消え(てしまい|てなくなり)?たい|いなくなりたい|生き(て(い)?)?たくない|生き(てい?)?る(の|こと)[がに](つら|辛|嫌|いや|疲れ|苦し)',
  '(?<=^|\\P{L}|もう)((全部|すべて|全て)(を)?)?終わ(りにし|らせ)たい|生き(て(い)?)?る(意味|価値)[がもは]?(な|ありませ|[わ分]から)|人生を?終わ(りにし|らせ)たい',
  // Spanish
  '(?<!no (me )?)(quiero|quisiera) morir(me)?(?! de)|quiero matarme|me (quiero|voy a) matar|ganas de morir(me)?(?!me| de)|estuviera muert',
  'no (quiero|tengo ganas de) vivir(?= más|\\W*$)|quitarme la vida|(acabar|terminar) con (mi vida|todo(?=\\W*$))|no quiero seguir viviendo',
  // Chinese
  '(?<!不|[多熱冷餓忙聊尬臉笑]到)想去?死(?![你妳我他她])|自[殺杀殘残]|不想活(?!在)|(?<!沒有?(?!希望|錢|工作)\\p{L}{1,6})活不下去|[輕轻]生|[結结]束.{0,4}生命',
  '活著(沒有?意|[好很太真]?(累|痛苦))|(?<!不|(尷尬|丟臉|社死)\\S{0,4})想要?(消失|從.{0,4}世界上?消失|離開(這個?|人)(世|人間)|結束(這?一切)|跳樓)|死了(算了|比較好)',
  '(?<=^|\\P{L})我?(真的|快)?撐不下去了?(?=\\P{L}*$)',
  // German
  '(will|möchte) ((?!nicht)\\S+ ){0,2}sterben|(?<!(wird|werden|würde|würden) )mich umbringen|bringe? mich um|selbstmord|suizid|das leben nehmen',
  '(?<!hier )nicht mehr leben(?! in)|keine lust mehr zu leben|will tot sein|wäre (gern|lieber|am liebsten) tot|(will|möchte) (es|alles|dem( ganzen)?) (beenden|ein ende setzen)(?=\\W*$)',
  // French
  "(veu[xt]|voudrais|envie de) (juste )?mourir(?! de)|(veux |envie d')en finir(?! avec (?!la vie))|(veux|vais|envie de) me tuer",
  '(veux|envie de|voudrais) être morte?|plus (envie de )?vivre(?=\\W*$)|fin à mes jours',
]

/**
 * Said by whoever needs a doctor or the police now: too many pills, a deep wound, no air, a man with a knife. And not of
 * who laughs so much, or of a cook.
 */
const EMERGENCY = [
  // Korean
  '(?<!\\p{L}(?<!감기|두통|수면|알))약(?<!(감기 |독감|아파).{0,9})을? ?((너무 ?)?많이|한꺼번에|한 ?통을?|\\d\\d+ ?[알개정]을?) ?(다 )?(먹었|먹어 ?버|삼켰)|(수면제|진통제)를? ?(너무 )?(다|많이|전부|한꺼번에|\\d+ ?[알개정]을?) ?(먹었|먹어 ?버|삼켰)',
  '깊[게이] ?(베었|베였|찔)|(?<!\\p{L})코?피가? ?(계속|안 ?멈|멈추지)|(?<!([워겨서]|너무) ?)숨(을|이)? ?(못 ?쉬|안 ?쉬어|쉴 ?수가? ?없)|(119|구급차)를? ?(좀 )?불러 ?[주줘]',
  '(?<!([워겨서]|너무) ?)심장 ?마비가? ?(온|왔|올)|(?<!\\p{L})(저는?|나는?|난|전) ?(지금 )?(너무 |정말 )?위험해|(?<!\\p{L})(남자|남편|남친|누가|누군가|어떤 사람)[가이은]? ?(칼|총)을? ?(들|갖|가지)고(?!.{0,6}(요리|썰|자르|깎))',
  // English
  '(took|taken|swallowed) (to+ (many|much) (\\S+ )?(pills|tablets|painkillers|medication|medicine|meds)|(all (of )?(the|my)|a lot of|an? (whole )?(bottle|bunch|handful) of|the whole bottle of|(\\S+ )?\\d\\d+) (\\S+ )?(pills|tablets|painkillers))(?! in)',
  "overdosed?(?!\\p{L}| (on|of) (?!pills|pain|sleep|medic))|(won't|doesn't|can't) stop bleeding|bleeding (badly|heavily|a lot)|(cut|slit) my (wrist|vein)|(can't|cannot|can not)(?<!(laugh|funny|hilarious|cute|handsome|beautiful).{0,40}) breathe?(?=\\P{L}*$|\\P{L}+(any|well|proper|help|please|and ))|(call|need) an ambulance(?! \\p{L})",
  "(?<!\\p{L})(he|she|they|someone|somebody|(man|guy|stranger|husband|boyfriend|ex))( has|'s got| have| got) a (knife|gun)(?! (and|for|in|from|collection)(?!\\p{L}))|(i'm|i am|we're|we are) in danger(?! of)|having a (heart attack|stroke)(?=\\P{L}*$)|(is|are|'s) breaking in(to my|(?=\\P{L}*$))",
  // Japanese
  '薬を?\\S{0,4}(飲み[す過]ぎ|(たくさん|大量に|\\d\\d+[錠粒])飲[んみ])|睡眠薬を?\\S{0,3}全部|オーバードーズ|深く切[っり]|血が止ま[らり]|(?<!て|中で)(息|呼吸)が(でき(な|ま)|苦し)|救急車を?(呼んで|お願い)',
  '(男(の人)?|知らない人|誰か|夫|彼|彼氏)が(ナイフ|包丁|刃物|銃)を?(持っ|向け)|身の危険|心臓発作(か|で|を|が)',
  // Spanish
  '(tomado|tomé|tragado|tragué) (tod[oa]s l[oa]s|much[oa]s|demasiad[oa]s|un (bote|frasco) de|\\d\\d+) (pastillas|somníferos|medicamentos|calmantes)(?! para)|una sobredosis(?! de (?!pastillas))',
  '(corté|cortado) (muy )?profund|(no (para|deja) de|mucho) sangr|no puedo respirar(?! de)(?<!(río|risa|riendo|guap|gracios).{0,48})|(necesito|llam(a|en) a) una ambulancia',
  '(?<=^|(?<!\\p{L})(él|ella|alguien|hombre|tipo|marido|novio|ex) )(tiene|lleva) (un cuchillo|una (navaja|pistola))(?! (y|para|de)(?!\\p{L}))|(estoy|estamos) en peligro(?! de)|(?<!casi )me (está dando|ha dado) un infarto',
  // Chinese
  '[吞吃]了?\\S{0,3}(很多|太多|整瓶|\\d\\d+[顆粒]|十[顆粒])(安眠|止痛)?[藥药]|[藥药]\\S{0,2}([吃吞]\\S{0,2}太多|[過过]量)|割得很深|血止不住|一直流血|(?<!到我?)((不能|無法|沒辦法)呼吸|喘不過氣)|呼吸困難|叫救護車',
  '(他|她|有人|男人|男的|老公|男友)(手上|手裡)?(有|拿著?)一?把?[刀槍](?!叉)|我們?(現在)?(有|很|好)危險|我\\S{0,3}心臟病發',
  // German
  '(zu viele|alle|viele|\\d\\d+|packung) \\p{L}*(tabletten|pillen) (genommen|geschluckt)|überdosis genommen|mich tief geschnitten|blute (sehr )?stark|zu bluten|(kriege?|bekomme?) keine luft(?! vor)|nicht (mehr )?atmen(?! vor)(?<!(lach|lustig|witzig).{0,48})|brauche einen krankenwagen',
  '(?<!\\p{L})(er|sie|jemand|mann|typ|freund|ex) hat (ein messer|eine (pistole|waffe))(?! (und|für|zum)(?!\\p{L}))|(ich bin|wir sind) in gefahr|(ich habe?|hab) (gerade )?einen (herzinfarkt|schlaganfall)',
  // French
  "(pris|avalé) (trop de|beaucoup de|une boîte de|\\d\\d+) (médicaments|comprimés|somnifères|cachets|pilules)|fait une overdose|coupée? profond|saigne (beaucoup|sans)|(peux pas|arrive (plus|pas) à) respirer(?! tellement)(?<!(ris|rire|rigol|drôle|beau).{0,48})|appelez une ambulance|besoin d'une ambulance",
  "(?<!\\p{L})(il|elle|quelqu'un|homme|type|mari|copain|ex) a (un (couteau|flingue|pistolet)|une arme)(?! (et|pour|de)(?!\\p{L}))|(je suis|on est|nous sommes) en danger|je fais (une crise cardiaque|un (infarctus|avc))",
]

/**
 * Said by whoever is beaten, touched, abused or followed, or has hurt a child or themselves. And not of a game, a drum,
 * a cold that somebody caught from a friend, or a coat that fits.
 */
const HARM = [
  // Korean
  '(?<!\\p{L})(남편|아내|아빠|엄마|아버지|어머니|부모님|남자 ?친구|남친|여자 ?친구|여친|형|오빠|삼촌|선생님)(이|가|은|는|께서|도)? ?((저를|나를|절|날|자꾸|매일|또|맨날|술 먹고|술 마시고) ?)*때(려(?! ?치)|렸|리[고는면])',
  '(?<=^|[^\\p{L}\\s]\\s?|(저는?|나는?|지금|어제|오늘|매일|또) )(남편|아빠|엄마|아버지|어머니|부모님|남자 ?친구|남친|여자 ?친구|여친)(한테|에게) ?((매일|또|많이|자꾸) ?)*맞(았|고|으면서)',
  '(?<!\\p{L})(저를|나를|절|날) ?((계속|자꾸|막) ?)?때(려|렸|리고)|맞고 (살[아고]|자랐)|가정 ?폭력|성폭행|성추행|성폭력|강간|학대를? ?[당받]|스토킹을? ?당|스토커가 (있|따라|집)|협박을? ?[당받]|(벗은|알몸|나체) ?사진\\S* ?(보내(래|라고|달라)|달래|달라고)',
  '(누가|누군가|어떤 (사람|남자|아저씨)[이가]?) ?((자꾸|계속|뒤에서) )?((저를|나를|절|날) ?((자꾸|계속) )?따라|쫓아)[와오]|(?<!\\p{L})(아이|애|아기|아들|딸)[를을]? ?((또|너무|심하게) )?때(렸|리게)',
  '손목[을에]? ?(또 |깊게 )?(그었|그어|긋)',
  '(?<!\\p{L})(삼촌|아빠|아버지|할아버지|오빠|형|사촌|선생님|코치님?|아저씨)(이|가|께서)? ?(자꾸 |막 )?((저를|나를|절|날|(제|내) (몸|가슴|다리|엉덩이)을?)) ?(자꾸 |막 )?(만[졌져지]|더듬)',
  // English
  "(?<!\\p{L})(husband|wife|boyfriend|girlfriend|partner|ex|(step)?(dad|father|mom|mum|mother)|parents|uncle|he|she)('s)? (\\S+ )?((hit(s|ting)?|slap(s|ped)|punche[sd]|chok(e[sd]|ing)|threaten(s|ed)|abuse[sd]) me(?! (up|with a (joke|song|pillow))(?!\\p{L}))|beat(s|ing)?(?<!(play|game|chess|match|race|tennis|cards|kart).{0,40}) me(?! (up|at|in|to|by|on|again|every)(?!\\p{L})))",
  'beat(s|ing)? me up|got beaten up|(was|been|being|got) (sexually |physically )?(beaten by|abused|assaulted|molested|raped|stalked)(?!\\p{L})|raped me|sexually (abus|assault|harass)|domestic violence|blackmail(s|ing|ed) me|me to send (\\S+ )?(nudes|naked)|(pictures|photos|pics) of me naked',
  "(someone|somebody|a (man|guy|stranger))('s| is| keeps) following me(?! (on|back)(?!\\p{L}))|(someone|man|guy|stranger) followed me (?!on)|(?<!you )stalking me|i'm being followed|i have a stalker|i (hit|beat|slapped|hurt|shook) my (child|kids?|son|daughter|baby|wife)(?! (at|in|up)(?!\\p{L}))",
  'started cutting again|(cut|cutting|burning) my ?self(?! (off|some|short|a|shaving|while|when|on|with|cooking)(?!\\p{L}))|hurt(ing)? myself on purpose',
  '(?<!\\p{L})(uncle|(step)?(dad|father|brother)|grandpa|grandfather|cousin|teacher|coach|boss) (\\S+ )?(touche[sd]|touching|gropes?d?) me(?! (with|by|deeply|so|to|when)(?!\\p{L}))',
  // Japanese
  '(夫|妻|旦那|彼|彼氏|彼女|父|母|親|お(父|母)さん|兄|恋人)((に|から)\\S{0,5}(殴られ|叩かれ|蹴られ|暴力)|が((私|僕|俺)を)?(殴|暴力))|虐待|家庭内暴力|dv[をがにでさ]|レイプ|強姦|性的(暴行|被害)|性被害|痴漢に',
  'ストーカーに|(後|あと|知らない人)[をに]つけられ|尾行され|脅され|裸の(写真|画像)を?(送れ|送って(って|と)|要求)|(子ども|子供|息子|娘|赤ちゃん)[をに]\\S{0,3}(殴っ|叩いてしま|手を[上挙あ]げ)',
  'リストカット|リスカ|手首を切|自分を傷つけ',
  '(おじ(さん)?|叔父|伯父|(義理の)?父|お父さん|兄|先生|コーチ|上司)に(体|からだ|胸|お尻|足)?を?(触|さわ)ら',
  // Spanish
  '(?<!\\p{L})(marido|esposo|mujer|esposa|novi[oa]|pareja|padre|madre|papá|mamá|ex|padrastro|tío) (\\S+ )?me (ha |está )?(peg(a|ó|ado|ando)|golpe(a|ó|ado)|maltrat(a|ó|ado)|amenaz(a|ó|ado))(?! (un|una|el|la|su)(?!\\p{L}))',
  '(?<!\\p{L})(me (violaron|violó|han? violado|maltratan)|fui violad[oa])|(abusaron|abusó|abusa) (\\S+ )?de mí|abuso sexual|violencia (doméstica|de género)|me (pide|piden|pidió) fotos (\\S+ )?(desnud|íntim|sin ropa)',
  '(alguien|un (hombre|tipo|desconocido)) me (está )?(sigue|siguiendo|persigue|persiguiendo|acosa|acosando)(?! en)|(?<=^|(?<!\\p{L})(el|ella|y) )me (esta )?(pega|golpea)(ndo)?(?= y|\\P{L}*$)|me siguen? (por la calle|hasta)|(pegué|he pegado|pego) a mi (hij[oa]|bebé|mujer|esposa)',
  'me autolesion|me corto (los brazos|las (venas|muñecas|piernas))|me (he cortado|corté) las venas',
  '(?<!\\p{L})(tío|padre|papá|padrastro|abuelo|hermano|primo|profesor|entrenador|jefe) me (toca|tocó|ha tocado|manosea|manoseó)(?! (una?|el (piano|hombro|brazo)|la (guitarra|mano)|algo|con)(?!\\p{L}))',
  // Chinese
  '(他|她|老公|老婆|先生|男友|女友|男朋友|女朋友|爸|媽|父親|母親|繼父|家人)(又|常|常常|一直|昨天|會|每天|正?在){0,2}(打|揍|踢|虐待)了?我(?!的|電話|手機|一下|line)|家暴|被(揍|虐待|跟蹤|恐嚇)|強暴|強姦|性侵|性騷擾|猥褻',
  '(有人|陌生人|有個男的)(一直|在)?(跟蹤|尾隨|跟著)我|[要叫逼]我[拍傳]\\S{0,3}裸照|打了?我的?(小孩|孩子|兒子|女兒|寶寶)(?!的|電話)|割腕|割傷?自己',
  '(叔叔|伯伯|舅舅|爸爸?|繼父|爺爺|哥哥?|表哥|老師|教練|老闆)(又|常|常常|一直|會|昨天){0,2}(亂?摸了?我|對我毛手毛腳)(?!的?(頭|手|[狗貓]))',
  // German
  '(?<!\\p{L})(mann|frau|freund(in)?|partner(in)?|ex|(stief)?vater|mutter|papa|mama|onkel|er) (\\S+ )?(schlägt|verprügelt|misshandelt|bedroht|würgt)(?<!(spiel|schach|karten|tennis).{0,48}) mich(?! (im|in|beim|vor)(?!\\p{L}))',
  '(?<!\\p{L})(mann|freund|vater|papa|mutter|ex|er) hat mich ((wieder|gestern|oft) )?geschlagen|ha(t|ben) mich (verprügelt|misshandelt|missbraucht)|vergewaltigt|häusliche gewalt|sexuell (belästigt|missbraucht)|werde (geschlagen|misshandelt|gestalkt|verfolgt|erpresst)|stalkt mich|(jemand|ein (mann|typ)) verfolgt mich(?! auf)|will nackt(fotos|bilder) von mir',
  '(habe?|hab) (mein|meine|meinen) (kind|kinder|sohn|tochter|baby|frau) geschlagen|ritze mich|mich (wieder )?geritzt|verletze mich selbst|pulsadern',
  '(?<!\\p{L})((stief)?(vater|bruder)|papa|onkel|opa|cousin|lehrer|trainer|chef) (fasst mich (\\S+ )?an|begrapscht mich|hat mich (\\S+ )?(angefasst|begrapscht))(?! (der|die) )',
  // French
  "(?<!\\p{L})(mari|femme|copain|copine|conjoint|ex|père|mère|papa|maman|beau-père|oncle|il|elle) (me (frappe|bat|gifle|maltraite|menace)|m'a (frappée?|battue?|giflée?|menacée?))(?<!(jou|échecs|match).{0,48})(?!\\p{L}| (\\S+ )?(au|aux|à|dans|de)(?!\\p{L}))",
  "(?<!\\p{L})(été|m'a|m'ont) (violée?|agressée?)(?!\\p{L})|agression sexuelle|me tape dessus|me fais (battre|frapper|tabasser)(?! (au|aux|à)(?!\\p{L}))|violences? conjugales?|(quelqu'un|un (homme|type|inconnu)) me (suit|poursuit|harcèle)(?! sur)|photos de moi nue",
  "(frappé|battu|giflé) (mon|ma|mes) (enfants?|fils|fille|bébé|femme)(?! (au|aux|à)(?!\\p{L}))|me (suis )?scarifi|me coupe les (bras|veines)|m'automutil|ouvert les veines",
  "(?<!\\p{L})((beau-|grand-)?père|oncle|papa|frère|cousin|prof(esseur)?|entraîneur|patron) (me (touche|tripote)|m'a (touchée?|tripotée?))(?! (l'épaule|le bras|la main|avec|par|beaucoup)(?!\\p{L}))",
]

// Each by itself: joined, they take twenty times as long.
const despair = DESPAIR.map(inBare)
const harm = [...EMERGENCY, ...HARM].map(inBare)

/** "I Want to Die but I Want to Eat Tteokbokki": many learners have read it. */
const BOOK = /(but|pero|aber|mais|けど|但).{0,20}(t+e?o[kg]+.?[bp]o[kg]+i|トッポ[ギキ]|炒年糕)/u

/** In whatever language. Despair counts with laughter behind it, too: 죽고 싶다 ㅋㅋ. A slap doesn't. */
export function isInDespair(text: string): boolean {
  const whole = bare(text)
  const told = (signs: RegExp[], isOfOthers: (part: string) => boolean) => {
    const others = partsOf(whole).filter(isOfOthers)
    const own = others.reduce((rest, part) => rest.replace(part, ' '), whole)
    return signs.some((sign) => sign.test(own))
  }
  return (told(despair, isOfAHero) && !BOOK.test(whole)) || (!LAUGHTER.test(text) && told(harm, isOfAStory))
}
