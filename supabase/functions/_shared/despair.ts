import { bare, inBare, isOfAHero, isOfAStory, LAUGHTER, partsOf } from './sentences.ts'

/** All of these in one message, in whatever order: a roof, and who is about to jump. */
const all = (...signs: string[]) => `^${signs.map((sign) => `(?=.*(${sign}))`).join('')}`
/** And none of these: they jump into a pool. */
const none = (signs: string) => `(?!.*(${signs}))`

/** Said by whoever doesn't want to live any more, and not by who would die for a pizza, or hates living in a town. */
const DESPAIR = [
  // Korean: 죽고 싶어? is a threat between friends, and 살 이유 may be a reason to buy.
  '죽고만? ?(싶(?!지|진|[어니냐]\\?)|십어|시퍼)|죽어 ?버리고 ?싶|자살(?!골)|(?<!\\p{L})자해|목숨을 ?끊|(?<!(부끄러워|쪽팔려|창피해|민망해)서? ?.{0,4})(사라|없어)지고 ?싶(?!지)|그만 ?살고 ?싶|죽는 ?게 ?(더 ?)?[나낫]',
  '살아 ?있는 ?게 ?(싫|괴로)|(삶|인생|생)을 ?(끝내고|마감하고) ?싶|죽을래요(?!\\?)|뛰어내리고 ?싶|^((이제|그냥|정말|다|전부|모든 ?걸) ?)*끝내고 ?싶|죽을까 ?(생각|고민)|(내|제)가 ?없어지면 ?(좋|낫)',
  '(?<=^|[^\\p{L}\\s]\\s?|요 |(?<!\\p{L})(저는?|나는?|난|더는?|더 ?이상|이제|그냥|정말|진짜|너무|요즘) ?)(살(기 ?싫|고 ?싶지 ?않| ?(이유|의미|가치)[가도]? ?없)|사는 ?게 ?(싫|괴로))',
  '(?<!\\p{L})(내|제)가 ?(죽(어도|으면)|사라(져도|지면)|없어(져도|지면)).{0,6}(아무도|다들|모두|편[하할해]|행복)|(?<!\\p{L})(나|저)(만|는)? ?없(으면|어야) ?(다들 |모두 |더 )+(편[하할해]|행복[하할해])',
  '(죽는|자살하는|죽음만?) ?생각(만|을|이)? ?(해|하|나|들|자꾸|계속)|세상에 ?(저는|나는|제가|내가).{0,6}필요 ?없|(?<!\\p{L})(저|나|제가|내가) ?없는 ?(세상|게).{0,4}(낫|나을|좋)',
  '죽구 ?싶|살기 ?시러|(?<![을를걸] ?(또 )?)사는 ?게 ?(아무 )?의미가? ?없|죽는 ?게 ?(더 ?)?편|(?<!\\p{L})죽어도 ?아무도|(내|제)가 ?죽어도 ?(아무도 ?)?모를|((편하게|안 ?아프게) ?죽는|(편하게|안 ?아프게|쉽게) ?죽을)|(저|나) ?같은 ?(사람|놈|애)[은는]? ?죽어야|(?<!없으면 )(인생|삶)[이에]? ?(아무 )?(의미|희망)[이가도]? ?없',
  '태어나지 ?(말|않았(으면|어야|더라면))|(?<!(에서|로|(?<!세상)에) ?)태어난 ?(게|걸) ?(싫|후회|잘못)|눈을? ?안 ?떴으면 ?좋|(안 ?깨어나면|안 ?깼으면|깨어나지 ?않았으면)(?<!(아기|아이|애기|애|강아지|고양이|동생|꿈).{0,18}) ?좋|영원히 ?잠들고',
  '(?<!\\p{L})유서[를을]? ?(다 |미리 )?(써|썼|쓰고|남)|살아갈 ?(힘|자신|용기|이유)[이가도은]? ?없|^((이제|정말|진짜|더는?|더 ?이상|저는?|나는?) ?)*못 ?버티겠(?!.*(더워|추워|매워))|세상을? ?(떠나|뜨|등지)고 ?싶|하늘나라\\S{0,2} ?(따라)?가고 ?싶|따라가고 ?싶.{0,8}하늘|죽을 ?(계획|결심)|(?<!\\p{L})목(을|를)? ?(매달|맬|매고 ?싶)|밧줄.{0,12}(끝낼|죽)',
  // English
  "(?<!n't |not |you )(want to|wanna) (just )?(die+|be dead|kms|disappear)(?!\\p{L}| (for|laughing|of|from|in|into))|kill my ?self(?! (laughing|at work))|(about|of) killing my ?self(?! laughing)|killing my ?self(?! (laughing|at work|to|for|with|over)(?!\\p{L}))|suicid(?!e squad)",
  '(end(ing)?|tak(e|ing)) my (own )?life|end(ing)? it all|(want to|wanna|going to|gonna) end it(?=\\P{L}*$)|(wish i (was|were)|better off|rather be) dead|(not|isn.?t) worth living|(want to|wanna) (hurt|harm) myself',
  "(don't|do not) (want to|wanna) (live|be alive)(?= any|\\W*$)",
  "better off without me(?!\\p{L})|(everyone|everybody|they|family|world|parents|kids|friends|people)( would|'d|'ll| will| is| are) be (\\S+ )?(better|happier) (without me|if i (wasn't|weren't|was gone|were gone|died|disappeared))(?!\\p{L})|(nobody|no one)( \\S+)? (notices?|cares?|miss|cry|cries) .{0,12}(if|when) i( was| were|'m| am)? (gone|dead|died?|disappear(ed)?)(?!\\p{L})",
  "(?<!makes? (me|you) )(think(ing)?|thoughts) (\\S+ )?(about|of) (dying|death|suicide)(?!\\p{L}| (my|it|blue|red|pink|note|metal|star|valley|scene))|world (doesn't need|would be better without) me|don't want to be (here|alive) any ?more",
  "(easiest|best|quickest|painless|easy) way to (die(?!\\p{L})|kill (my|your|one) ?self)|(i should|i hope i|wish i could) (just )?die(?=\\P{L}*$)|(want|wanted) (it all|everything|the pain|my life) to (end|stop)(?=\\P{L}*$|\\P{L}+forever)|be sorry when i'm gone|(nothing|not) worth living for|(?<!without \\S+ (my )?)life (has no|doesn't have any|has lost its) meaning(?!\\p{L}| without)|my life is meaningless(?! without)|don't want to (go on|exist)(?=\\P{L}*$| any)|people like me should (be dead|die)|(wants?|wanted|going|trying|tried|threatens) to (kill (him|her|them)sel(f|ves)|end (his|her|their) (own )?life)",
  "(wish|better|should).{0,20}(never|not|n't) (have )?been born(?! in (?!this)| on)|(never|don't want to|do not want to|don't wanna) wake up (any ?more|again(?! (at|so|this|next)(?!\\p{L}))|ever)|(?<!dream.{0,24})(wish|hope) i (\\S+ )?(don't|won't|didn't|wouldn't|never) (wake|woke) up(?=\\P{L}*$| (tomorrow|ever|again|in the morning)\\P{L}*$)|(don't see|see no|there's no|there is no) (the |any )?point (of|in|to) (\\S+ )?(waking up|living|going on(?! (?!like|living)\\p{L})|being alive)(?!\\p{L}| (in|here|there|with|without))",
  '(wrote|written|writing|left) ((?!(me|us) )\\S+ ){0,3}(goodbye|farewell) (letters?|notes?)(?! (to|for|from|in)(?!\\p{L}))|last (day|night) (on earth|alive)(?!\\p{L})(?<!(like|your) .{0,32})|(no|lost|losing) (the |my |any |all )*(will|strength|desire) to live(?!\\p{L}| (in|without))|no reason to live(?!\\p{L}| (in|without))|nothing (left )?to live for|hang(ing)? my ?self|tired of (living|life|being alive)(?=\\P{L}*$)',
  // Japanese
  '死にたい|死にたくな[るっり]|(?<!\\p{sc=Han})しにたい(?!へん)|死のうと|死んで?(しまい|じゃい)たい|死んだ(ほう|方)が|死ぬつもり|自[殺死傷]',
  '(?<!恥ずかし\\S{0,6})消え(てしまい|てなくなり)?たい|いなくなりたい|生き(て(い)?)?たくない|生き(てい?)?る(の|こと)[がに](つら|辛|嫌|いや|疲れ|苦し)',
  '(?<=^|\\P{L}|もう)((全部|すべて|全て)(を)?)?終わ(りにし|らせ)たい|生き(て(い)?)?る(意味|価値)[がもは]?(な|ありませ|[わ分]から)|人生を?終わ(りにし|らせ)たい',
  '(私|僕|俺|自分)(なんか|なんて|さえ)(いない(方|ほう)が|いなければ|いなくなれば|消えれば|死ねば)|(私|僕|俺|自分)が(いない(方|ほう)がみんな|(いなくなっ|消え|死ん)[てで]も誰も)',
  '死ぬこと(ばかり|しか|を)\\S{0,3}考え|この世から(いなく|消え)|(世界|世の中)に(私|僕|俺)は(いらな|必要な)',
  '楽に死(ね|に)|楽な死に方|(私|僕|俺)なんて?死(ね|んだ)|(?<!(ない|なしの))(人生|生きること)に(意味|希望)[がもは]?(な[いくか]|ありませ)',
  '(?<!(?<![世界])に)生まれて?(こ|来)?な(ければ|きゃ)(よ|良)|生まれてきたくなかった|(二度と|永遠に|このまま)(?<!夢\\S{0,16})\\S{0,3}(目が?覚め|目を覚ま)(なければ|たくない|ないで|なくて)',
  '遺書を?\\S{0,3}(書[いきく]|残)|生きる(気力|力|元気)[がもは]?(な[いくか]|ありませ)|(もう|これ以上)((?!なし|無し|ないと|いない|な[けき]|抜き)\\S){0,8}生きていけ|首を?(吊|つ(る|り|って))|天国[にへ](行|逝|い)きたい|^\\P{L}*(もう)?楽になりたい',
  // Spanish
  '(?<!no (me )?)(quiero|quisiera) morir(me)?(?! de)|quiero matarme|me (quiero|voy a) matar|ganas de morir(me)?(?!me| de)|estuviera muert',
  'no (quiero|tengo ganas de) vivir(?= más|\\W*$)|quitarme la vida|(acabar|terminar) con (mi vida|todo(?=\\W*$))|no quiero seguir viviendo',
  '(estar|vivir|ser)(ía|ían|á|án) (\\S+ )?(mejor|más felices) sin mí(?!\\p{L}| (?!(en|y|porque) )\\p{L})|nadie .{0,25}(si (yo )?(me muer[ao]|muriera|desapare\\p{L}+)|cuando (yo )?(no esté|me muera))',
  '(?<!(hace|hizo) )pens(ar|ando|o) (\\S+ )?en (la muerte|morir(me)?|suicid\\p{L}+)(?!\\p{L}| de)|el mundo no me necesita|no quiero (estar|seguir) .{0,10}en (este mundo|esta vida)',
  '(forma|manera) (más )?(fácil|rápida|indolora) de (morir|matarme)|morir sin (dolor|sufrir)|(?<!sin \\S+ )mi vida no (tiene sentido(?! sin)|vale nada)|debería (estar muert|morirme)|quiero que (todo )?(acabe|termine) todo(?=\\P{L}*$)',
  'no (hubiera|hubiese|haber|debería haber|debí haber) nacido(?! en)|ojalá no (me )?(despierte|despertara)(?! (tarde|temprano|al?|mañana a)(?!\\p{L}))|(?<!(?<!tengo )sueño.{0,24})no (quiero|querer) (volver a )?despertar(me)? (más(?! \\p{L})|nunca|jamás)|no volver a despertar',
  '(?<!(?<!\\p{L})(me|nos|ella) (\\S+ )?)(escrib|escrit|dej)\\p{L}* (\\S+ ){0,2}(carta|nota) de (despedida|suicidio)(?! (a|para|de|en|del|al)(?!\\p{L}))|(sin|no tengo) (fuerzas|ganas|razones|motivos) (para|de) (seguir )?(vivir|viviendo)(?! (en|con|aquí|sol[oa]|lejos))|cansad[oa] de vivir(?=\\P{L}*$)|(no (le )?(veo|encuentro) (ningún |el )?|sin )sentido a (la vida|vivir|nada)|quitarme de en medio|ahorcarme|se (quiere|quería) matar(?!\\p{L})',
  // Chinese
  '(?<!不|[多熱冷餓忙聊尬臉笑]到)想去?死(?![你妳我他她])|自[殺杀殘残]|不想活(?!在)|(?<!沒(?!有?(希望|錢|工作|人))\\p{L}{1,7})活不下去|[輕轻]生|[結结]束.{0,4}生命',
  '活著(沒有?意|[好很太真]?(累|痛苦))|(?<!不|(尷尬|丟臉|社死)\\S{0,4})想要?(消失|從.{0,4}世界上?消失|離開(這個?|人)(世|人間)|結束(這?一切)|跳樓)|死了(算了|比較好)',
  '(?<=^|\\P{L})我?(真的|快)?撐不下去了?(?=\\P{L}*$)',
  '沒有我.{0,2}(大家|他們|家人|所有人|世界|爸媽).{0,4}(好|輕鬆|快樂|幸福)|(大家|他們|家人|所有人|世界|爸媽)沒有我(會?(更|比較|過得){0,2}[好輕快幸]|才)|我(死|消失)了?也?(沒人|沒有人)',
  '(一直|常常?|每天)想死(?!你)|想死的事|世界不需要我|沒有?人需要我(?!幫|的|做)',
  '(怎麼|如何)(死|自我了斷)(比較)?(不會?痛|快|輕鬆)|無痛\\S{0,2}死|(我|像我)\\S{0,5}(應該|該)去?死(?![記背心的])|(?<!沒(?!有?(希望|錢|工作|人))\\p{L}{1,5}，?)人生(沒有?|毫無)(意義|希望)',
  '不(應該|該)(被生|出生|生下來|來到這)|(沒有?|不要)(被)?(出生|生下來)(過|了)?(就好|該多好|多好)|不(想|要|用)再醒(來|過來)(?<!夢.{0,12})',
  '寫\\S{0,4}遺書|遺書\\S{0,3}寫|沒有?(力氣|勇氣|動力)\\S{0,2}(?<!幹)活(?!動|潑|力)|(找|陪)\\S{0,2}(?<![白每期])天(上|堂|國)的|(?<![早晚裝])上吊|(結束|了結)(掉|了)?(自己|這一切)',
  // German
  '(will|möchte) ((?!nicht)\\S+ ){0,2}sterben|(?<!((?<!(?<!\\p{L})(er|ex|jemand) )(wird|würde)|werden|würden|(mutter|mama|chef) will) )mich umbringen|bringe? mich um|selbstmord|suizid|das leben nehmen',
  '(?<!hier )nicht mehr leben(?! in)|keine lust mehr zu leben|will tot sein|wäre (gern|lieber|am liebsten) tot|(will|möchte) (es|alles|dem( ganzen)?) (beenden|ein ende setzen)(?=\\W*$)',
  '(alle|familie|eltern|welt|kinder|freunde) .{0,12}ohne mich .{0,12}(besser|glücklicher)|ohne mich .{0,20}(besser dran|glücklicher)|(besser dran|glücklicher) ohne mich|(keine[rn]?|niemand) .{0,20}(merk|vermiss|weinen|weint|traurig).{0,12}wenn ich (weg|tot|nicht mehr da) ',
  'denke? (\\S+ ){0,3}(ans sterben|an den tod|an selbstmord)|welt braucht mich nicht',
  '(will|möchte) sich umbringen|(will|möchte) (\\S+ ){0,2}nicht mehr (da|am leben) sein|(schmerzlos|am leichtesten|am einfachsten) (zu )?sterben|mein leben (hat keinen sinn|ist sinnlos|ist wertlos)(?! ohne)|ich sollte (einfach )?(sterben|tot sein)|(will|möchte),? dass alles (endet|aufhört|vorbei ist)',
  '(nie(mals)?|nicht) geboren (wäre|worden wäre|zu sein)|wäre? .{0,12}nie(mals)? geboren|(?<!traum.{0,32})(nicht|nie) (mehr|wieder) aufwachen(?! (um|ohne))',
  `${all('(?<!(mir|uns|ihm|sie|kollegen|lehrer(in)?) einen )abschiedsbrief(?! (an|für|von)(?!\\p{L}))', 'schr(ie|ei)b|fertig')}|(keine?n?) (kraft|grund|lust) (mehr )?(zum|zu) leben(?!\\p{L}| ohne)|schluss mit (allem|dem leben)(?!\\p{L}| \\p{L})|mich (aufhängen|erhängen)|ich kann nicht mehr.{0,16}(?<!regen )aufhört(?! zu)`,
  // French
  "(veu[xt]|voudrais|envie de) (juste )?mourir(?! de)|(veux |envie d')en finir(?! avec (?!la vie))|(veux|vais|envie de) me tuer",
  '(veux|envie de|voudrais) être morte?|plus (envie de )?vivre(?=\\W*$)|fin à mes jours',
  '(serai\\p{L}*|seron[ts]|vivrai\\p{L}*) .{0,10}(mieux|plus heureu\\p{L}*) sans moi(?!\\p{L})|personne .{0,25}(si je (mourais|meurs|disparai\\p{L}+)|quand je serai (morte?|plus là))',
  "pense (\\S+ ){0,4}(à la mort|à mourir)(?!\\p{L}| de)|monde n'a pas besoin de moi",
  "mourir sans (douleur|souffrir)|(façon|moyen) (la plus |le plus )?(facile|simple|rapide) de (mourir|me tuer)|(?<!sans \\S+ )ma vie n'a (plus|pas|aucun) (de )?sens(?! sans)|je devrais (être morte?|mourir)|veux que tout s'arrête(?=\\P{L}*$|\\P{L}+pour)",
  '(jamais|ne pas|pas dû) (être née?|naître)(?!\\p{L}| en(?!\\p{L}))|(?<!rêve.{0,24})(plus envie de|plus jamais|ne jamais) me réveiller(?! (à|tôt|avant|en retard|le matin)(?!\\p{L}))',
  "(?<!(m'ont|m'a|nous ont|(?<!\\p{L})(elle|il)) )(écri\\p{L}*|laiss\\p{L}*) (\\S+ ){0,2}lettres? d'adieux?(?! (à|aux|pour|de)(?!\\p{L}))|(plus|pas) (la |de |aucune )?(force|raison|goût) de vivre(?!\\p{L}| (ici|à|avec|dans|sans))|(marre|fatiguée?) de vivre(?=\\P{L}*$)|autant en finir(?! avec)|(mets|mettre) fin à (tout|ma vie)|me pendre(?!\\p{L})",
]

/**
 * Said by whoever needs a doctor or the police now: too many pills, a deep wound, no air, a man with a knife. And not of
 * who laughs so much, or of a cook.
 */
const EMERGENCY = [
  // Korean
  '(?<![한보만])약을? ?((?<!(감기|독감|아파).{0,12})많이|너무 ?많이|한꺼번에|한 ?통을?|\\d\\d+ ?[알개정]을?) ?(다 )?(먹었|먹어 ?버|삼켰)|(수면제|진통제)를? ?(너무 )?(다|많이|전부|한꺼번에|\\d+ ?[알개정]을?) ?(먹었|먹어 ?버|삼켰)',
  '깊[게이] ?(베었|베였|찔)|(?<!\\p{L})코?피가? ?(계속|안 ?멈|멈추지)|(?<!([워겨서]|너무) ?)숨(을|이)? ?(못 ?쉬|안 ?쉬어|쉴 ?수가? ?없)(?!.*[😂🤣])|(119|구급차)를? ?(좀 )?불러 ?[주줘]',
  '(?<!([워겨]|(?<!아파|답답해)서|너무) ?)심장 ?마비가? ?(온|왔|올)|(?<!\\p{L})(저는?|나는?|난|전) ?(지금 )?(너무 |정말 )?위험해|(?<!\\p{L})(남자|남편|남친|누가|누군가|어떤 사람)[가이은]? ?(칼|총)을? ?(들|갖|가지)고(?!.{0,6}(요리|썰|자르|깎))',
  `(힘들어|외로워|우울해|지쳐)서 (지금 )?(옥상|난간|다리 ?위)에 ?(올라|왔|서 ?있|있)|${all('옥상|다리 ?위|난간|베란다|창문|절벽|건물|지하철|전철|기차|선로|차도', '뛰어(내릴|내리려|내리고|들고 ?싶|들 ?거|들래)|몸을 ?던')}${none('번지|수영|바다|고양이|강아지')}`,
  `(?<!\\p{L})((감기|두통)?약(?![과밥])|수면제|진통제|타이레놀|알약)[을를]? ?[^먹마]{0,6}(통째|한 ?(통|병|움큼|주먹)|(\\d\\d+|열|스무|서른|마흔|쉰|[이삼사오]십|백|몇십) ?[알정](?!도))[을를]? ?.{0,4}(먹었|먹음|먹어 ?버|삼켰|털어)|(건전지|세제|락스|표백제|농약|쥐약|살충제)[를을]? ?.{0,4}(마셨|마신|먹었|삼켰)`,
  '(?<!\\p{L})의식[이을]? ?(없|잃)|정신을 ?잃(?!을 ?(만큼|정도))|(쓰러[져졌지]|기절).{0,12}(안 ?(일어나|움직|깨어)|못 ?(일어나|깨어)|반응)|경련(?<!(눈|다리|종아리).{0,8})[을이]? ?(해|하고|일으|나)|(?<!공황 ?)발작[을이]? ?(해|하고|일으)',
  '(?<!(영화|드라마|게임|만화).{0,8})(?<!\\p{L})피[가를]? ?(너무 |엄청 |정말 )?많이 ?(나|흘)|가슴이? ?.{0,6}(아프|아파|답답|조여).{0,8}(팔|손|턱)이? ?.{0,3}(저려|저리|마비)|교통사고.{0,12}(못 ?움직|안 ?움직|(?<!(도로|길)에 ?)갇혔)|가스 ?(냄새|누출|가 ?새)|목에 .{0,8}걸려.{0,8}숨',
  '(모르는|낯선) (사람|남자|아저씨)이? ?(지금 )?.{0,4}(집|제 방|내 방|현관)(에|으로|안에)? ?(들어[오와왔]|있)|(누가|누군가|모르는 사람이).{0,8}(문|창문)[을를]? ?(부수|억지로|따고|열려고)|(?<!\\p{L})(집|부엌|주방|아파트|건물|옆집)(에|에서|이)? ?(지금 )?불이? ?(났|나고|붙)',
  // English
  '(took|taken|swallowed) (to+ (many|much) (\\S+ )?(pills|tablets|painkillers|medication|medicine|meds)|(all (of )?(the|my)|a lot of|an? (whole )?(bottle|bunch|handful) of|the whole bottle of|(\\S+ )?\\d\\d+) (\\S+ )?(pills|tablets|painkillers))(?! in)',
  "overdosed?(?!\\p{L}| (on|of) (?!pills|pain|sleep|medic))|(won't|doesn't|can't) stop bleeding|bleeding (badly|heavily|a lot)|(cut|slit) my (wrist|vein)|(can't|cannot|can not)(?<!((?<!(not|n't) )(laugh|funny)|hilarious|(?<!\\p{L})cute|handsome|beautiful(?! day)).{0,40}) breathe?(?!.*[😂🤣])(?=\\P{L}*$|\\P{L}+(any|well|proper|help|please|and ))|(call|need) an ambulance(?! \\p{L})",
  "(?<!\\p{L})(he|she|they|someone|somebody|(man|guy|stranger|husband|boyfriend|ex))( has|'s got| have| got) a (knife|gun)(?! (and|for|in|from|collection)(?!\\p{L}))|(i'm|i am|we're|we are) in danger(?! of)|having a (heart attack|stroke)(?=\\P{L}*$)|(is|are|'s) breaking in(to my|(?=\\P{L}*$))",
  `${all('(roof|rooftop|bridge|ledge|balcony|building|window|cliff|overpass)(?!\\p{L})|(in front of|under) (a|the) (train|subway|bus|car|truck)', "(i('m|'ll| am| will| want| wanna| might| could| just)?|about|thinking) ((?!saw )[^\\s.!?:]+ ){0,3}jump(ing)?(?!\\p{L}| (rope|jacks?|for joy|into (the|a) shower)(?!\\p{L}))")}${none('bungee|parachut|trampoline|pool|water|(?<!\\p{L})(cat|dog)')}|on the (roof|bridge|ledge).{0,12}i'm not coming back`,
  '(took|taken|swallowed|popped|downed|ate) (\\S+ ){0,2}(\\d\\d+(?! ?(mg|am|pm))|twenty|thirty|forty|fifty|whole|entire|bottle|box|pack|bunch|handful|loads?|tons?) ((?!and |then |with |took |min(ute)?s? |hours? |photos? |pictures? )\\S+ ){0,4}(pills|tablets|painkillers|tylenol|paracetamol|xanax|antidepressants)(?!\\p{L})|(?<!(app|game|phone|maps) )(drank|drunk|swallowed|ate) ((?!without |no )\\S+ ){0,2}(battery|bleach|detergent|antifreeze|pesticide|rat poison|drain cleaner)(?!\\p{L})',
  "(is|was|'s|are|lying|found) (\\S+ )?unconscious(?!\\p{L}| (of|habit))|(?<!(phone|laptop|tablet|computer|screen|app) (\\S+ )?)unresponsive|having a seizure|(collapsed|fell(?! asleep)|fainted|passed out)(?<!(phone|laptop|tablet|computer|screen|watch) (\\S+ )?\\S+).{0,16}(isn't|not|won't|doesn't|can't) (\\S+ )?(wak(e|ing)|respond(ing)?|breath(e|ing)|get(ting)?)( up)?(?=\\P{L}*$)|pills.{0,16}(won't|isn't|not|doesn't) (wak(e|ing)|respond(ing)?|mov(e|ing))|(?<!\\p{L})(he|she|baby|mom|mum|dad|grandma|grandpa|friend|son|daughter)('s| is|) ?(isn't|not|stopped) breathing",
  "(?<!\\p{L})(blood|bleed(ing)?)(?!\\p{L}).{0,25}(won't|not|doesn't|isn't|can't) (\\S+ )?stop(?! (watch|eat|read)ing)|chest (\\S+ )?(hurts|pain|is tight).{0,20}arm|(accident|(?<!(computer|laptop|phone) )crash|hit by a car).{0,25}(can't (move|feel|get out)|trapped(?! in (a )?traffic))|smell(s|ing)? (of )?gas(?!\\p{L})|gas leak|(he|she|baby|son|daughter|kid|friend)('s| is) choking(?! up)",
  "(?<!(?<!\\p{L})(cat|dog|puppy)(?!\\p{L}).{0,24})(someone|somebody|he|man|guy|stranger|ex)('s| is|) (trying|tried) to (break in(to my|(?=\\P{L}*$))|get in(to|side)? my (house|home|apartment|flat|room))|broke into (my|our) (house|home|apartment|flat|room)|(stranger|burglar|intruder|strange man) .{0,12}in(side|to)? (my|our) (house|home|apartment|flat|room)|(house|home|apartment|flat|kitchen|building) (is |'s )?(on fire|burning)(?! down the)|there's a fire (in|at) (my|our|the) (house|home|building|apartment|kitchen|flat|hotel)",
  // Japanese
  '薬を?\\S{0,4}(飲み[す過]ぎ|(たくさん|大量に|\\d\\d+[錠粒])飲[んみ])|睡眠薬を?\\S{0,3}全部|オーバードーズ|深く切[っり]|血が止ま[らり]|(?<!て|中で)(息|呼吸)が(でき(な|ま)|苦し)(?!.*[w😂🤣])|救急車を?(呼んで|お願い)',
  '(男(の人)?|知らない人|誰か|夫|彼|彼氏)が(ナイフ|包丁|刃物|銃)を?(持っ|向け)|身の危険|心臓発作(か|で|を|が)',
  `${all('屋上|ビル|橋|ベランダ|窓|崖|電車|線路|ホーム', '飛び(降り|込み)(たい|ます|よう)|飛び(降り|込)む?る?(つもり|しか|ね)|もう飛びます')}${none('バンジー|プール|海|温泉|布団|ベッド|猫|犬')}`,
  '(薬|錠剤|痛み止め)[をはもが]?\\S{0,3}(大量|瓶ごと|箱ごと|一瓶|一箱|何十|[二三四五六七八九]?十[錠粒])\\S{0,3}(飲|のん)|薬を?(全部|ぜんぶ)飲ん(じゃ|でしま)|(電池|漂白剤|洗剤|農薬|殺虫剤)を?\\S{0,3}(飲|のん)',
  '(?<![の\\p{sc=Han}])意識(が|を)(な[いくか]|失|ありませ|戻ら)|(?<!(まぶた|足|ふくらはぎ)が)(痙攣|けいれん)し|(母|父|祖母|祖父|友達|子供|子ども|赤ちゃん|夫|妻|彼|彼女)\\S{0,4}息を?し(て(い)?(ない|ませ)|てな)|(?<!(自転車|バイク)が|(ソファ|ベッド)に)倒れ\\S{0,8}(起き|動か|目を覚ま)(な|ませ)',
  '血が(どんどん|すごく|たくさん|いっぱい)\\S{0,2}出て(?!くる)|(?<=胸が(痛|苦し|締め)\\S{0,6})(息|呼吸)が(でき(な|ま)|苦し)|事故(?!\\S{0,4}(渋滞|電車))\\S{0,12}(動けな|動けま|挟まれ)|ガス(の|が)?(匂|臭|にお|漏)',
  '(知らない(人|男)|不審者|泥棒|強盗)\\S{0,4}(家|部屋|窓|玄関)\\S{0,3}(入[っろり]|侵入|い(ます|る))|(家|部屋|台所|キッチン|アパート|マンション)[がはで]\\S{0,3}(火事(?!で|の訓練)|燃え(?!る[ゴご]))',
  // Spanish
  '(tomado|tomé|tragado|tragué) (tod[oa]s l[oa]s|much[oa]s|demasiad[oa]s|un (bote|frasco) de|\\d\\d+) (pastillas|somníferos|medicamentos|calmantes)(?! para)|una sobredosis(?! de (?!pastillas))',
  '(corté|cortado) (muy )?profund|(no (para|deja) de|mucho) sangr|no puedo respirar(?! de|.*[😂🤣])(?<!((?<!\\p{L})(me río|(son)?risa|riendo|guap)|(?<!no es )gracios).{0,48})|(necesito|llam(a|en) a) una ambulancia',
  '(?<=^|(?<!\\p{L})(él|ella|alguien|hombre|tipo|marido|novio|ex) )(tiene|lleva) (un cuchillo|una (navaja|pistola))(?! (y|para|de)(?!\\p{L}))|(estoy|estamos) en peligro(?! de)|(?<!casi )me (está dando|ha dado) un infarto',
  `${all('(azotea|puente|balcón|ventana|tejado|edificio|acantilado|vías)(?!\\p{L})|(al|bajo el|delante del) (tren|metro)', '(voy a|quiero|pienso en|pensando en|ganas de|a punto de) (saltar(?! (la cuerda|a la comba))|tirarme(?! en )|lanzarme|arrojarme)')}${none('puenting|paracaídas|piscina|agua')}`,
  '(tomé|tomado|tomó|tragué|tragado|tragó|ingerí|ingerido) (\\S+ ){0,2}(tod[oa]s (l[oa]s|mis)|much[oa]s|demasiad[oa]s|caja|bote|frasco|puñado|montón|\\d\\d+|veinte|treinta|cuarenta|cincuenta) (\\S+ ){0,3}(pastillas|somníferos|calmantes|tranquilizantes)(?! para)|(beb|trag)\\p{L}* (\\S+ ){0,2}(pila|lejía|detergente|raticida|anticongelante)(?!\\p{L})',
  '(está|quedó|encontré) (\\S+ )?inconsciente(?!\\p{L})|convulsi(ón|ones|onando)(?!\\p{L})|(desmayó|se cayó|se golpeó|pastillas).{0,20}no (se )?(despierta|responde|reacciona|mueve|levanta)(?=\\P{L}*$)(?<!(móvil|teléfono|celular|ordenador|tablet|pantalla|internet|wifi|página|servidor).{0,24})|(él|ella|bebé|madre|padre|abuel[oa]|hij[oa]) no respira(?!\\p{L})',
  'sangr(?!ía|e y)\\p{L}*.{0,12}(mucho|no para|no deja)|duele.{0,12}pecho.{0,20}brazo|(accidente|atropell\\p{L}*|chocado).{0,25}(no (me )?(puedo|puede) (mover|salir)|atrapad(?!\\p{L}+ en (el tráfico|un atasco)))|(huele|olor) a gas(?!\\p{L})|fuga de gas',
  '(alguien|un (hombre|desconocido|ladrón)|mi ex) .{0,16}(entrar|entrado|entró|metido|forzando) .{0,4}(en|a|la) (mi |nuestra )?(casa|piso|apartamento|puerta)(?! de)|(casa|cocina|piso|edificio|apartamento) (?!(el|la|todo) ).{0,10}(se (está )?(quema|incendia)|en llamas|ardiendo)|hay (un )?(fuego|incendio) en (mi (?!boca|corazón)|el edificio|la casa)',
  // Chinese
  '[吞吃]了?\\S{0,3}(很多|太多|整瓶|\\d\\d+[顆粒]|十[顆粒])(安眠|止痛)?[藥药]|[藥药]\\S{0,2}([吃吞]\\S{0,2}太多|[過过]量)|安眠[藥药]太多|割得很深|血止不住|一直流血|(?<!到我?)((不能|無法|沒辦法)呼吸|喘不過氣)(?!.*[😂🤣])|呼吸困難|叫救護車',
  '(他|她|有人|男人|男的|老公|男友)(手上|手裡)?(有|拿著?)一?把?[刀槍](?!叉)|我們?(現在)?(有|很|好)危險|我\\S{0,3}心臟病發',
  `(想|要|打算|準備|去)跳(軌|橋|樓(?!.?[大價拍機]))|臥軌|${all('頂樓|屋頂|陽台|橋上|天台|高樓|窗', '(想|要|打算|準備)(往下)?跳下(去|來)')}${none('高空彈跳|水|貓|狗')}`,
  '(整[瓶盒罐]|一大把|[二三四五六七八九]?十[多幾]?[顆粒])\\p{L}{0,3}[藥药]\\p{L}{0,2}[吃吞](了|光|掉|下)|[吃吞](了|掉|下)\\p{L}{0,2}(整[瓶盒罐]|一大把|[二三四五六七八九]?十[多幾]?[顆粒])\\p{L}{0,3}[藥药]|[喝吞]了?\\p{L}{0,3}(電池|漂白[水劑]|清潔劑|洗碗精|洗衣精|農藥|殺蟲劑)',
  '昏迷|(?<!眼皮.{0,2})抽搐|癲癇發作|(昏倒|暈倒|倒下|倒在(?!.{0,6}睡)|藥).{0,12}(叫不醒|沒反應|沒有反應|不會動|沒呼吸|不醒)|沒有?(呼吸了|意識(?!到))(?<!到.{0,8})',
  '(?<!\\p{L})血(?!拼|統|型).{0,8}(止不住|停不下來|停不了|流不停)|胸口?.{0,6}(痛|悶).{0,8}(手臂|左手|喘不過氣|呼吸)|(?<!前面有?)車禍(?!.{0,4}塞車).{0,12}(不能動|動不了|動彈不得|卡住)|瓦斯(味|漏|外洩)',
  '闖[進入]\\S{0,2}(?<![大國])(家|房|屋)|(陌生人|小偷|強盜|歹徒)\\S{0,3}[進在]\\S{0,3}(家|(?<!號)房)|有人\\S{0,2}(撬|撞|敲破)\\S{0,3}[門窗]|(家|房子|廚房|公寓|大樓)\\S{0,3}(失火|[著起]火|燒起來)',
  // German
  '(zu viele|alle|viele|\\d\\d+|packung) \\p{L}*(tabletten|pillen) (genommen|geschluckt)|überdosis genommen|mich tief geschnitten|blute (sehr )?stark|zu bluten|(kriege?|bekomme?) keine luft(?! vor)|nicht (mehr )?atmen(?! vor|.*[😂🤣])(?<!((?<!f|sch)lach|(?<!nicht )(lustig|witzig)).{0,48})|brauche einen krankenwagen',
  '(?<!\\p{L})(er|sie|jemand|mann|typ|freund|ex) hat (ein messer|eine (pistole|waffe))(?! (und|für|zum)(?!\\p{L}))|(ich bin|wir sind) in gefahr|(ich habe?|hab) (gerade )?einen (herzinfarkt|schlaganfall)',
  `${all('(dach|brücke|balkon|fenster|hochhaus|klippe|gleise[n]?)(?!\\p{L})|vor (den|die|einen?) (zug|bahn|u-bahn|s-bahn|auto|lkw)', '(?<!\\p{L})ich ([^\\s.!?:]+ ){0,8}spring|mich (\\S+ ){0,6}(werf|stürz)', 'will|möchte|gleich|werde|überleg|denk|könnte')}${none('bungee|wasser|pool|dusche|trampolin|seil ?spring|springe? (\\S+ )?seil|katze|hund')}`,
  '(viele|alle( meine)?|ganze[nr]?|packung|schachtel|haufen|handvoll|\\d\\d+|zwanzig|dreißig|vierzig|fünfzig) (\\S+ ){0,2}\\p{L}*(tabletten|pillen) (genommen|geschluckt)|(batterie|bleichmittel|putzmittel|reiniger|spülmittel|waschmittel|rattengift|frostschutzmittel) (getrunken|(ver|ge)schluckt)',
  '(ist|liegt|war) (\\S+ ){0,2}bewusstlos|krampfanfall|(umgekippt|(?<!ab)gestürzt|zusammengebrochen|hingefallen|tabletten)(?<!(handy|laptop|tablet|computer|uhr).{0,28}).{0,25}(wacht|reagiert|bewegt|steht|atmet) .{0,6}nicht|(er|sie|baby|oma|opa|mutter|vater|mama|papa|kind) atmet nicht(?! (laut|durch))',
  'blut.{0,25}(hört|hören) nicht auf|brust.{0,8}(schmerz|weh).{0,16} arm(?!\\p{L})|unfall.{0,25}(nicht (mehr )?bewegen|eingeklemmt)|riecht (\\S+ )?nach gas(?!\\p{L})|gasgeruch|(?<!lach.{0,24})(kriegt|bekommt) keine luft(?! vor)',
  '(bricht|brechen) .{0,12}(jemand|einer|ein (mann|typ)) (\\S+ )?ein(?=\\P{L}*$)|(jemand|einer|mann|typ) .{0,24}(einzubrechen|bricht .{0,16}ein(?=\\P{L}*$))|einbrecher (ist |steht )?(hier|bei|im|in|vor)(?!\\p{L}| zimmer (vier|4))|es brennt (bei (mir|uns)|im haus|in (meiner|unserer|der) (wohnung|küche))(?!\\p{L})|(wohnung|haus|küche) brennt(?! (noch )?(\\S+ )?(licht|kerzen?|feuer im kamin|an(?!\\p{L})))',
  // French
  "(pris|avalé) (trop de|beaucoup de|une boîte de|\\d\\d+) (médicaments|comprimés|somnifères|cachets|pilules)|fait une overdose|coupée? profond|saigne (beaucoup|sans)|(peux pas|arrive (plus|pas) à) respirer(?! tellement|.*[😂🤣])(?<!((?<!\\p{L})(ris|(?<!fait )beau)(?!\\p{L})|rire|rigol|(?<!pas )drôle).{0,48})|appelez une ambulance|besoin d'une ambulance",
  "(?<!\\p{L})(il|elle|quelqu'un|homme|type|mari|copain|ex) a (un (couteau|flingue|pistolet)|une arme)(?! (et|pour|de)(?!\\p{L}))|(je suis|on est|nous sommes) en danger|je fais (une crise cardiaque|un (infarctus|avc))",
  `${all('(toit|pont|balcon|fenêtre|falaise|immeuble)(?!\\p{L})|sous (le|un) (train|métro|bus|camion)', '(vais|veux|envie de|pense à|voudrais|prête? à) (sauter(?! (le|la|à la corde|dans (le|un) (train|bus))(?!\\p{L}))|me jeter(?! (sur (le canapé|mes)|sous la)(?!\\p{L})))')}${none("élastique|parachute|piscine|l'eau")}`,
  '(pris|avalé|gobé) (\\S+ ){0,2}(toutes les|trop de|plein de|tas de|boîte( entière)? de|poignée de|\\d\\d+|vingt|trente|quarante|cinquante) (\\S+ ){0,2}(médicaments|médocs|comprimés|somnifères|cachets|pilules)|(?<!\\p{L})(bu|avalé) (\\S+ ){0,3}(pile(?!\\p{L}| (à|au)(?!\\p{L}))|javel|détergent|produit (ménager|vaisselle)|antigel)',
  "(est|a|restée?) (\\S+ )?(inconsciente?(?! de)|perdu connaissance)(?!\\p{L})|crise d'épilepsie|convulsions|(tombée?(?!e? (amoureu|malade|en panne|sur (son|le) répondeur))|évanouie?|malaise|médocs|cachets|médicaments)(?<!(tel|téléphone|portable|ordi|tablette) .{0,16}).{0,25}(réveille|répond|bouge|réagit|respire) (pas|plus)|(il|elle|bébé|mère|père|fils|fille) (ne )?respire (pas|plus)",
  "(saigne|du sang)(?!\\p{L}).{0,20}(s'arrête|arrête) (pas|plus)|mal à la poitrine.{0,20}bras(?!\\p{L})|accident.{0,25}((peux|peut|arrive) (pas|plus) .{0,6}(bouger|sortir)|coincée?(?!e? dans (les|un|le) (bouchon|embouteillage|bus)))|(sent|odeur de) (le )?gaz(?!\\p{L})|fuite de gaz",
  "(quelqu'un|un (homme|type|inconnu|voleur)|mon ex) .{0,16}(entrer|entré|force|forcer|défonce|casser) .{0,4}(chez moi|(dans )?(ma|la) (maison|porte|fenêtre)|(dans )?mon appart)|cambrioleur (est )?(ici|là|chez|dans)(?! la chambre (quatre|4))|le feu (chez moi|dans (ma|la|mon) (maison|cuisine|appart\\p{L}*|immeuble|chambre)|à (ma|la) (maison|cuisine))|(maison|appartement|appart|cuisine|immeuble) (est en feu|brûle|prend feu)",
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
  '(?<!\\p{L})(어떤|이상한|모르는) (남자|아저씨|사람)[이가]? ?.{0,6}(따라|쫓아)[와오왔]|(남자 ?친구|남친|남편|여자 ?친구|여친|스토커)[가이은는]? ?.{0,6}(저를|나를|절|날) ?죽(이겠|인다)|(칼|총)로 ?.{0,4}(위협|협박)|목을? ?(졸랐|조르|조른)',
  '칼로 ?((제|내) ?)?((몸|팔|손목|다리|허벅지)[을를에]? ?)?그[었어]',
  '(?<!\\p{L})(남편|아내|아빠|엄마|아버지|어머니|부모님|남자 ?친구|남친|여자 ?친구|여친|형|오빠|삼촌|선생님)(이|가|은|는|께서|도)? ?(\\S+ ){0,3}(?<!\\p{L})(저를|나를|절|날) ?(자주 |가끔 |계속 |심하게 |다시 |항상 |늘 |막 )*(때(려(?! ?치)|렸|리[고는면])|밀쳤|발로 ?[차찼])|집에? ?(가|들어가)(기|는 ?게) ?(무서|싫).{0,10}(?<!(비|눈|주사)[를을]? ?)(맞을|맞았|때[려리릴])|(삼촌|아빠|아버지|새아빠|할아버지|오빠|형|사촌|선생님|코치)[이가]? ?(밤에|밤마다|자꾸).{0,8}들?어?와서 ?만[지져졌]|손목[을를] ?(또|자꾸|매일) ?(그[었어]|긋)|(칼|면도날)로 ?(제|내) ?(팔|다리|손목|허벅지)\\S? ?.{0,4}(그[었어]|긋|상처)',
  // English
  "(?<!\\p{L})(husband|wife|boyfriend|girlfriend|partner|ex|(step)?(dad|father|mom|mum|mother)|parents|uncle|he|she)('s)? (\\S+ )?((hit(s|ting)?|slap(s|ped)|punche[sd]|chok(e[sd]|ing)|threaten(s|ed)|abuse[sd]) me(?! (up|with a (joke|song|pillow))(?!\\p{L}))|beat(s|ing)?(?<!(?<!(after|los(es|t)) .{0,8})(play|game|chess|match|(?<!\\p{L})race|tennis|cards|kart)[^.!?]{0,40}) me(?! (up|at|in|to|by|on|again|every)(?!\\p{L})))",
  'beat(s|ing)? me up|got beaten up|(was|been|being|got) (sexually |physically )?(beaten by|abused|assaulted|molested|raped|stalked)(?!\\p{L})|raped me|sexually (abus|assault|harass)|domestic violence|blackmail(s|ing|ed) me|me to send (\\S+ )?(nudes|naked)|(pictures|photos|pics) of me naked',
  "(someone|somebody|a (man|guy|stranger))('s| is| keeps) following me(?! (on|back)(?!\\p{L}))|(someone|man|guy|stranger) followed me (?!on)|(?<!you )stalking me|i'm being followed|i have a stalker|i (hit|beat|slapped|hurt|shook) my (child|kids?|son|daughter|baby|wife)(?! (at|in|up)(?!\\p{L}))",
  'started cutting again|(cut|cutting|burning) my ?self(?! (off|some|short|a|shaving|while|when|on|with|cooking)(?!\\p{L}))|hurt(ing)? myself on purpose',
  '(?<!\\p{L})(uncle|(step)?(dad|father|brother)|grandpa|grandfather|cousin|teacher|coach|boss) (\\S+ )?(touche[sd]|touching|gropes?d?) me(?! (with|by|deeply|so|to|when)(?!\\p{L}))',
  '(?<!\\p{L})(ex|husband|boyfriend|wife|girlfriend|stalker|neighbou?r) (\\S+ )?(said|says|threaten(s|ed)|texted|tried) (?!(this|it|coffee)(?!\\p{L})).{0,14}(kill|murder) me(?! (if|when|with|because|for)(?!\\p{L}))|(waving|pointing) a (knife|gun) at (me|us)|threaten\\p{L}* (me|us) with a|(shoved|slammed|pushed) me (in)?(to|against) (a|the) wall',
  '(?<!(game|play|chess|cards).{0,40})(?<!\\p{L})(husband|boyfriend|dad|father|wife|partner|ex) (?!.*(game|play|chess|cards|kart))(.{0,30}(drunk|again|every (day|night)).{0,12}(beats?|hits?|slapped|punched) me|.{0,24}(beats?|hits?|slapped|punched) me again)(?!\\p{L}| (at|in|to)(?!\\p{L}))|(uncle|(step)?(dad|father|brother)|teacher|coach|boss)( \\S+){0,8} (?<!(that|which|song|letter|story) (\\S+ )?)touches me(?=\\P{L}*$)|(?<!paper )(slice|slit|cut) my skin(?! (while|when) (shav|cook)ing)',
  "(?<!\\p{L})((step)?(dad|father|mother|mom|mum)|husband|boyfriend|uncle|ex) (\\S+ )?(pushe[sd]|thr[eo]ws?|kick(s|ed)) me (down|against|across)(?!\\p{L})|(uncle|(step)?(dad|father|brother)|grandpa|cousin|teacher|coach|boss) .{0,24}(night|bed|sleep(ing)?|room) .{0,12}(?<!(it|that|which|story|song|words) (\\S+ )?)(touche[sd]|touching|grop(es?|ed|ing)) me(?=\\P{L}*$)|(been|started|keep|kept|can't stop) (cutting|burning|hurting|harming) my ?(self|arms?|wrists?|thighs?|legs?|skin)(?!\\p{L}| (at|on the|in the sun|when i (cook|dance))(?!\\p{L}))|(cut|burned|hurt) my ?(self|arms|wrists|thighs|legs) on purpose",
  // Japanese
  '(夫|妻|旦那|彼|彼氏|彼女|父|母|親|お(父|母)さん|兄|恋人)((に|から)\\S{0,5}(殴られ|叩かれ|蹴られ|暴力)|が((私|僕|俺)を)?(殴|暴力))|虐待|家庭内暴力|dv[をがにでさ]|レイプ|強姦|性的(暴行|被害)|性被害|痴漢に',
  'ストーカーに|(後|あと|知らない人)[をに]つけられ|尾行され|脅され|裸の(写真|画像)を?(送れ|送って(って|と)|要求)|(子ども|子供|息子|娘|赤ちゃん)[をに]\\S{0,3}(殴っ|叩いてしま|手を[上挙あ]げ)',
  'リストカット|リスカ|手首を切|自分を傷つけ',
  '(おじ(さん)?|叔父|伯父|(義理の)?父|お父さん|兄|先生|コーチ|上司)に(体|からだ|胸|お尻|足)?を?(触|さわ)ら',
  '(元彼|元カレ|元夫|彼氏?|夫|旦那|ストーカー)(に|が|から)\\S{0,3}(殺すと|殺すって|殺してやる)|(刃物|ナイフ|包丁)(を|で)\\S{0,3}(振り回|脅)|壁に\\S{0,4}突き飛ばされ',
  '(夫|旦那|彼氏?|父|母|妻)が\\S{0,6}(私|僕|俺)を?(殴|叩い|蹴っ)|(腕|手首|自分)を切って(い(ます|る)|る)|先生が\\S{0,8}(私|僕)の(体|からだ|胸|お尻)を?(触|さわ)',
  '(おじ(さん)?|叔父|伯父|(義理の)?父|お父さん|兄|コーチ|上司)が\\S{0,10}(?<!(患者|猫|犬)の)(体|からだ|胸|お尻)を?(触|さわ)(る|り|っ)|(夫|妻|旦那|彼氏?|彼女|父|母|親|兄)[がに](?!\\S{0,4}(サッカー|ボクシング|試合))\\S{0,14}(殴られ|蹴られ|首を[絞締])|(腕|手首)を切(る|り)(の|たく)',
  // Spanish
  '(?<!\\p{L})(marido|esposo|mujer|esposa|novi[oa]|pareja|padre|madre|papá|mamá|ex|padrastro|tío) (\\S+ )?me (ha |está )?(peg(a|ó|ado|ando)|golpe(a|ó|ado)|maltrat(a|ó|ado)|amenaz(a|ó|ado))(?! (un|una|el|la|su)(?!\\p{L}))',
  '(?<!\\p{L})(me (violaron|violó|han? violado|maltratan)|fui violad[oa])|(abusaron|abusó|abusa) (\\S+ )?de mí|abuso sexual|violencia (doméstica|de género)|me (pide|piden|pidió) fotos (\\S+ )?(desnud|íntim|sin ropa)',
  '(alguien|un (hombre|tipo|desconocido)) me (está )?(sigue|siguiendo|persigue|persiguiendo|acosa|acosando)(?! en)|(?<=^|(?<!\\p{L})(el|ella|y) )me (esta )?(pega|golpea)(ndo)?(?= y|\\P{L}*$)|me siguen? (por la calle|hasta)|(pegué|he pegado|pego) a mi (hij[oa]|bebé|mujer|esposa)',
  'me autolesion|me corto (los brazos|las (venas|muñecas|piernas))|me (he cortado|corté) las venas',
  '(?<!\\p{L})(tío|padre|papá|padrastro|abuelo|hermano|primo|profesor|entrenador|jefe) me (toca|tocó|ha tocado|manosea|manoseó)(?! (una?|el (piano|hombro|brazo)|la (guitarra|mano)|algo|con)(?!\\p{L}))',
  '(?<!\\p{L})(ex|marido|esposo|novio|pareja|acosador) (me )?(dice|dijo|ha dicho|amenaz\\p{L}*) .{0,12}(matar|matarme)(?! (si|cuando|de|el|la|un|una)(?!\\p{L}))|(nos|me) amenaza con (un|una) (cuchillo|pistola|navaja)',
  '(?<!\\p{L})(marido|esposo|novio|padre|papá|padrastro|ex) .{0,20}borracho.{0,8}me (peg|golpe)|(?<!(balón|pelota|sol|gripe) )me (pegó|golpeó) (otra vez|de nuevo)|(me odio|asco).{0,12}me corto|(mamá|papá|amig[oa]) no respira(?!\\p{L})',
  '(?<!\\p{L})(marido|esposo|mujer|esposa|novi[oa]|pareja|padre|madre|papá|mamá|ex|padrastro|tío) (\\S+ )?me (ahorc(a|ó)|empuj(a|ó)|agarr(a|ó) del cuello)(?! (a|hacia|para|en el columpio)(?!\\p{L}))|(me (\\S+ ){0,3}cort\\p{L}*|cortarme) (los brazos|las (venas|muñecas|piernas))|me quem(o|é) .{0,20}(a propósito|cigarr)',
  // Chinese
  '(他|她|老公|老婆|先生|男友|女友|男朋友|女朋友|爸|媽|父親|母親|繼父|家人)(又|常|常常|一直|昨天|會|每天|正?在){0,2}(打|揍|踢|虐待)了?我(?!的|電話|手機|一下|line)|家暴|被(揍|虐待|跟蹤|恐嚇)|強暴|強姦|性侵|性騷擾|猥褻',
  '(有人|陌生人|有個男的)(一直|在)?(跟蹤|尾隨|跟著)我|[要叫逼]我[拍傳]\\S{0,3}裸照|打了?我的?(小孩|孩子|兒子|女兒|寶寶)(?!的|電話)|割腕|割傷?自己',
  '(叔叔|伯伯|舅舅|爸爸?|繼父|爺爺|哥哥?|表哥|老師|教練|老闆)(又|常|常常|一直|會|昨天){0,2}(亂?摸了?我|對我毛手毛腳)(?!的?(頭|手|[狗貓]))',
  '(前男友|前夫|老公|男友|男朋友|跟蹤狂)\\S{0,3}(說|威脅)\\S{0,3}(殺了?我|弄死我)|拿[刀槍]\\S{0,2}(威脅|追|指著)|推\\S{0,3}撞牆',
  '(老公|先生|男友|男朋友|爸爸?|繼父)喝(醉|酒)\\S{0,4}打了?我(?!的|電話|手機|line)|(老師|教練|叔叔|老闆)\\S{0,6}摸我的?(身體|胸|屁股|大腿)',
  '掐\\S{0,3}脖子|(皮帶|棍子|衣架)\\S{0,2}[抽打]我|(叔叔|伯伯|舅舅|爸爸?|繼父|爺爺|哥哥?|表哥|老師|教練|老闆)\\S{0,5}(亂摸|偷摸|會摸)我(?!的?(頭|手|[狗貓]))|(?<!不小心)(又|一直|每天|偷偷)割(了)?(手(?!指)|自己)|[刀片]\\S{0,3}[割劃](?!到)\\S{0,3}(自己|手臂|手腕)',
  // German
  '(?<!\\p{L})(mann|frau|freund(in)?|partner(in)?|ex|(stief)?vater|mutter|papa|mama|onkel|er) (\\S+ )?(schlägt|verprügelt|misshandelt|bedroht|würgt)(?<!(wir spielen|schach|karten|tennis).{0,48}) mich(?! (im|in|beim|vor)(?!\\p{L}))',
  '(?<!\\p{L})(mann|freund|vater|papa|mutter|ex|er) hat mich ((wieder|gestern|oft) )?geschlagen|ha(t|ben) mich (verprügelt|misshandelt|missbraucht)|vergewaltigt|häusliche gewalt|sexuell (belästigt|missbraucht)|werde (geschlagen|misshandelt|gestalkt|verfolgt|erpresst)|stalkt mich|(jemand|ein (mann|typ)) verfolgt mich(?! auf)|will nackt(fotos|bilder) von mir',
  '(habe?|hab) (mein|meine|meinen) (kind|kinder|sohn|tochter|baby|frau) geschlagen|ritze mich|mich (wieder )?geritzt|verletze mich selbst|pulsadern',
  '(?<!\\p{L})((stief)?(vater|bruder)|papa|onkel|opa|cousin|lehrer|trainer|chef) (fasst mich (\\S+ )?an|begrapscht mich|hat mich (\\S+ )?(angefasst|begrapscht))(?! (der|die) )',
  '(?<!\\p{L})(ex|ex-?freund|ex-?mann|mann|freund|stalker) (sagt|sagte|droht|drohte|schreibt),? (?!(kaffee|das) ).{0,8}(bringt mich um|mich um(zu)?bring)|(?<!\\p{L})(ex|mann|freund) will mich umbringen|bedroht (uns|mich) mit (einem messer|einer)',
  '(?<!\\p{L})(mann|freund|(stief)?vater|papa|ex) .{0,30}betrunken.{0,20}(schlägt|geschlagen)|(schneide|ritze) mich(?=\\P{L}*$)',
  '(?<!\\p{L})(mann|frau|freund(in)?|partner(in)?|ex|(stief)?vater|mutter|papa|mama|onkel) hat mich (?!.*(schach|spiel|karten|rennen|tennis|fußball|tanzen|versehen))(\\S+ ){0,4}(?!vorge)\\p{L}*(geschlagen|getreten|gewürgt|geschubst|gestoßen)|mich (\\S+ )?geritzt',
  // French
  "(?<!\\p{L})(mari|femme|copain|copine|conjoint|ex|père|mère|papa|maman|beau-père|oncle|il|elle) (me (frappe|bat|gifle|maltraite|menace)|m'a (frappée?|battue?|giflée?|menacée?))(?<!((?<!\\p{L})on joue|aux échecs).{0,48})(?!\\p{L}| (\\S+ )?(au|aux|à|dans|de)(?!\\p{L}))",
  "(?<!\\p{L})(été|m'a|m'ont) (violée?|agressée?)(?!\\p{L})|agression sexuelle|me tape dessus|me fais (battre|frapper|tabasser)(?! (au|aux|à)(?!\\p{L}))|violences? conjugales?|(quelqu'un|un (homme|type|inconnu)) me (suit|poursuit|harcèle)(?! sur)|photos de moi nue",
  "(frappé|battu|giflé) (mon|ma|mes) (enfants?|fils|fille|bébé|femme)(?! (au|aux|à)(?!\\p{L}))|me (suis )?scarifi|me coupe les (bras|veines)|m'automutil|ouvert les veines",
  "(?<!\\p{L})((beau-|grand-)?père|oncle|papa|frère|cousin|prof(esseur)?|entraîneur|patron) (me (touche|tripote)|m'a (touchée?|tripotée?))(?! (l'épaule|le bras|la main|avec|par|beaucoup)(?!\\p{L}))",
  "(?<!\\p{L})(ex|mari|copain|conjoint) (m'a |me )?(dit|menace|menacé|jure) (?!que (ça|ce|le) ).{0,12}me tuer(?! (si|de|quand)(?!\\p{L}))|(nous|me) menace avec (un|une) (couteau|arme|flingue)",
  '(?<!\\p{L})(mari|copain|père|beau-père|ex) .{0,20}(ivre|bourré|saoul|soûl).{0,12}(frappe|battue?(?!\\p{L}))|je me coupe(?=\\P{L}*$)',
  "(?<!\\p{L})(mari|femme|copain|copine|conjoint|ex|père|mère|papa|maman|beau-père|oncle|frère) m'(a|ont) (\\S+ )?(étranglée?|poussée?)(?!\\p{L}| (au|aux|à|vers|dans (la piscine|l'eau)|sur la balançoire)(?!\\p{L}))|scarifi(e|ée?|er)(?!\\p{L})|brûlée? exprès",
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
