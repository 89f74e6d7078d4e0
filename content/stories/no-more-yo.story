drama no-more-yo
title: 요 금지 | No More Yo | 「요」禁止 | Prohibido decir 요 | 「요」禁令 | Kein Yo mehr | Fini le yo
description: Your friend Hyunjun wants a month without polite endings. Say "yo" first, and you pay for the chicken. | 友だちのHyunjunは、ひと月だけ敬語なしで話したいそうです。先に「요」と言ったほうが、チキンをおごります。 | Tu amigo Hyunjun quiere pasar un mes sin hablar de usted. Quien diga 요 primero paga el pollo. | 你的朋友Hyunjun想過一個月不說敬語的日子。誰先說出「요」，誰就請吃炸雞。 | Dein Freund Hyunjun will einen Monat lang nicht höflich reden. Wer zuerst „yo“ sagt, zahlt das Hähnchen. | Ton ami Hyunjun veut passer un mois sans formules de politesse. Qui dit « yo » en premier paie le poulet.
category: daily-life
level: 3
order: 34
films: episode
policy: public
poster: river hyunjun laugh hold:poultry-leg

name grandmother: 할머니 | Grandma | おばあさん | Abuela | 奶奶 | Oma | Grand-mère
name officer: 손님 | Customer | お客さん | Cliente | 客人 | Kunde | Client
name child: 아이 | Boy | 男の子 | Niño | 小朋友 | Junge | Petit garçon
// Hyunjun after the haircut: in a cap, without it, and in uniform.
name capped: 현준 | Hyunjun | Hyunjun | Hyunjun | Hyunjun | Hyunjun | Hyunjun
name recruit: 현준 | Hyunjun | Hyunjun | Hyunjun | Hyunjun | Hyunjun | Hyunjun
name soldier: 현준 | Hyunjun | Hyunjun | Hyunjun | Hyunjun | Hyunjun | Hyunjun

word 먼저 [first-in-line] | first | 先に | primero | 先 | zuerst | d'abord
word 반말 [without-yo] | casual speech | タメ口 | habla informal | 半語 | Duzen | langage familier
word 예의 [manners] | good manners | 礼儀 | buenos modales | 禮貌 | gutes Benehmen | politesse
word 졌어 [defeat] | lost | 負けた | he perdido | 輸了 | verloren | perdu
word 최고 [crown] | the best | 最高 | lo mejor | 最棒 | Spitze | le meilleur
word 아들 [boy] | son | 息子 | hijo | 兒子 | Sohn | fils
word 대신 [counterclockwise-arrows-button] | instead of | 代わりに | en lugar de | 代替 | anstelle von | à la place de
word 도와줘 [ring-buoy] | help me | 手伝って | ayúdame | 幫幫我 | hilf mir | aide-moi
word 끝 [chequered-flag] | end | 終わり | fin | 結束 | Ende | fin
word 양파 [onion] | onion | 玉ねぎ | cebolla | 洋蔥 | Zwiebel | oignon
word 울어 [loudly-crying-face] | cry | 泣く | llorar | 哭 | weinen | pleurer
word 일어나 [getting-up] | get up | 起きる | levantarse | 起床 | aufstehen | se lever
word 편하게 [sofa] | freely, at ease | 気楽に | con libertad, a gusto | 輕鬆地 | ungezwungen | librement
word 책상 [desk] | desk | 机 | escritorio | 書桌 | Schreibtisch | bureau
word 달력 [tear-off-calendar] | calendar | カレンダー | calendario | 月曆 | Kalender | calendrier

// Casual with Hyunjun, polite with Haneul.
episode no-more-yo-1
title: 먼저 말하면 져 | First to Say It Loses | 先に言ったら負け | Quien lo diga pierde | 先說就輸了 | Wer es sagt, verliert | Qui le dit a perdu
description: One box of chicken, one forbidden syllable, and the one person with whom you have to say it. | チキンひと箱と、禁止の1文字。そこへ、その1文字が欠かせない相手が現れます。 | Una caja de pollo, una sílaba prohibida y la única persona con la que hay que decirla. | 一盒炸雞、一個不准說的字，還有一個非說不可的對象。 | Eine Schachtel Hähnchen, eine verbotene Silbe und der eine Mensch, bei dem man sie braucht. | Une boîte de poulet, une syllabe interdite, et la seule personne avec qui il faut la dire.
words: 먼저, 반말, 예의, 졌어, 최고

place river
caption: 토요일 저녁 | Saturday evening | 土曜日の夕方 | Sábado por la tarde | 星期六傍晚 | Samstagabend | Samedi soir
hyunjun (glad hold:poultry-leg): 이 치킨, 누가 살까? | Who's paying for this chicken? | このチキン、誰のおごり？ | ¿Quién paga este pollo? | 這份炸雞，誰請客？ | Wer zahlt dieses Hähnchen? | Qui paie ce poulet ?
hyunjun (wink): * 우리 말 놓자! | Let's drop the polite talk! | タメ口で話そう！ | ¡Vamos a tutearnos! | 我們別說敬語了！ | Lass uns Du sagen! | On se tutoie !
hyunjun (glad point): 먼저 요 쓰면 돈 내. 약속! 말해 봐! | Say "yo" first, and you pay. Deal! Now say something! | 先に「요」を使ったら、おごりね。約束！さあ、何か言ってみて！ | Si dices 요 primero, pagas tú. ¡Trato hecho! ¡Di algo! | 先說「요」的人付錢。一言為定！來，說句話！ | Wer zuerst „yo“ sagt, zahlt. Abgemacht! Los, sag was! | Si tu dis « yo » en premier, tu paies. Tope là ! Vas-y, parle !
> * 뭐 해? | What are you doing? | 何してるの？ | ¿Qué haces? | 你在幹嘛？ | Was machst du? | Tu fais quoi ? -> cool
> 뭐 해요? | May I ask what you're doing? | 何をしているんですか？ | ¿Qué hace usted? | 請問您在做什麼？ | Was machen Sie? | Que faites-vous ? -> oops

# cool
hyunjun (laugh thumb): 치킨 먹어. 이제 진짜 친구네! | Eating chicken. Now we're real friends! | チキン食べてる。これで本当の友だちだね！ | Comer pollo. ¡Ahora sí que somos amigos! | 在吃炸雞。現在我們真的是朋友了！ | Hähnchen essen. Jetzt sind wir richtige Freunde! | Je mange du poulet. Maintenant, on est vraiment amis !
-> guest

# oops
hyunjun (laugh): 벌써 졌어! 음, 이건 연습이야. | You've lost already! Well, let's call that practice. | もう負け！うーん、今のは練習ってことで。 | ¡Ya has perdido! Bueno, digamos que era un ensayo. | 這麼快就輸了！嗯，這次算練習。 | Schon verloren! Na ja, das war zum Üben. | Déjà perdu ! Bon, disons que c'était un essai.

# guest
hyunjun (surprised): 어? 하늘 누나! 반말은 안 돼! | Uh-oh, it's Haneul! No casual talk with her! | あっ、Haneulさんだ！タメ口はだめだよ！ | ¡Ay, es Haneul! ¡A ella no se la tutea! | 咦？是Haneul姊！不能不說敬語！ | Oh, da ist Haneul! Die duzt man nicht! | Oh, c'est Haneul ! Elle, on ne la tutoie pas !
shot haneul
haneul (glad wave): 안녕하세요! 여기서 뭐 해요? | Good evening! What are you doing here? | こんばんは！ここで何をしているんですか？ | ¡Buenas tardes! ¿Qué hacen aquí? | 你們好！在這裡做什麼呢？ | Guten Abend! Was machen Sie hier? | Bonsoir ! Que faites-vous ici ?
> 안녕하세요! 치킨 먹어요. | Good evening! We're having chicken. | こんばんは！チキンを食べています。 | ¡Buenas tardes! Estamos comiendo pollo. | 您好！我們在吃炸雞。 | Guten Abend! Wir essen Hähnchen. | Bonsoir ! Nous mangeons du poulet. -> polite
> 안녕! 게임 해. 요는 안 돼! | Hey! Playing a game. No "yo" allowed! | やあ！ゲーム中。「요」は禁止だよ！ | ¡Hola! Jugamos a algo. ¡Prohibido decir 요! | 嗨！在玩遊戲。不准說「요」喔！ | Hi du! Wir spielen was. „Yo“ ist verboten! | Salut, toi ! On joue. « Yo » est interdit ! -> casual

# polite
hyunjun (laugh cheer): 요 썼어! 내가 이겼어! | You said "yo"! I win! | 「요」って言った！僕の勝ち！ | ¡Has dicho 요! ¡He ganado! | 你說「요」了！我贏了！ | Du hast „yo“ gesagt! Gewonnen! | Tu as dit « yo » ! J'ai gagné !
shot haneul
haneul (cross point): 예의는 안 져요. 다시 해요! | Good manners never lose. Start again! | 礼儀は絶対に負けません。やり直しです！ | La buena educación nunca pierde. ¡Vuelvan a empezar! | 有禮貌的人永遠不會輸。重來！ | Höflichkeit verliert nie. Noch mal von vorn! | La politesse ne perd jamais. Recommencez !
-> quiet

# casual
haneul (cross point): 우리가 언제 말 놨어요? 허리 펴세요! | Since when are we so close? And sit up straight! | いつからタメ口になったんですか？それと、背筋を伸ばして！ | ¿Desde cuándo tanta confianza? ¡Y la espalda recta! | 我們什麼時候這麼熟了？還有，請坐直！ | Seit wann duzen wir uns? Und sitzen Sie gerade! | Depuis quand on se tutoie ? Et tenez-vous droit !

# quiet
shot haneul hyunjun
haneul (think): 현준 씨, 치킨 맛있어요? | Is the chicken good, Hyunjun? | Hyunjunさん、チキンはおいしいですか？ | Hyunjun, ¿está bueno el pollo? | Hyunjun，炸雞好吃嗎？ | Hyunjun, schmeckt das Hähnchen? | Hyunjun, il est bon, ce poulet ?
hyunjun (shy thumb): 치킨! 진짜! 최고! | Chicken! Really! Great! | チキン！マジ！最高！ | ¡Pollo! ¡Mucho! ¡Genial! | 炸雞！真的！超讚！ | Hähnchen! Echt! Spitze! | Poulet ! Vraiment ! Top !
show mobile-phone
hyunjun: 어? 내 휴대폰! 엄마 전화! | Oh, my phone! It's Mom! | あっ、僕の携帯！母さんからだ！ | ¡Ay, mi móvil! ¡Es mi madre! | 咦？我的手機！是我媽打來的！ | Oh, mein Handy! Das ist Mama! | Oh, mon portable ! C'est ma mère !
shot hyunjun
hyunjun (worried hold:mobile-phone): 네, 엄마. 아직 말 안 했어요! | Yes, Mom. I haven't told anybody yet! | はい、母さん。まだ言ってません！ | Sí, mamá. ¡Todavía no se lo he dicho! | 是，媽。我還沒說！ | Ja, Mama. Ich habe es noch keinem gesagt! | Oui, maman. Je ne l'ai pas encore dit !
shot haneul hyunjun
haneul (laugh point): 어? 현준 씨! 요! 요! | Oh! Hyunjun! "Yo"! "Yo"! | あっ！Hyunjunさん！「요」！「요」！ | ¡Anda! ¡Hyunjun! ¡요! ¡요! | 咦？Hyunjun！「요」！「요」！ | Oh! Hyunjun! „Yo“! „Yo“! | Oh ! Hyunjun ! « Yo » ! « Yo » !
you: * 내가 이겼어! | I win! | 私の勝ち！ | ¡He ganado! | 我贏了！ | Ich habe gewonnen! | J'ai gagné !
shot hyunjun
hyunjun (worried): 엄마한테 졌어. 치킨은 내가 살게. | Beaten by my own mom. The chicken's on me. | 母さんに負けた。チキンは僕がおごるよ。 | Me ha ganado mi madre. El pollo lo pago yo. | 我輸給我媽了。炸雞我請。 | Von Mama besiegt. Das Hähnchen geht auf mich. | Battu par ma mère. Le poulet, c'est pour moi.
you: 무슨 말을 안 했어? | What haven't you told us? | 何を言ってないの？ | ¿Qué es lo que no has dicho? | 你什麼事沒說？ | Was hast du keinem gesagt? | Qu'est-ce que tu n'as pas dit ?
hyunjun (shy hold:poultry-leg): * 같이 먹자! | Let's eat together! | 一緒に食べよう！ | ¡Comamos juntos! | 一起吃吧！ | Lass uns zusammen essen! | Mangeons ensemble !
end no-more-yo-2

// Each buyer is spoken to in another way; the child, casually.
episode no-more-yo-2
title: 다 팔아요 | Everything Must Go | 全部売ります | Se vende todo | 通通賣掉 | Alles muss raus | Tout doit partir
description: Hyunjun is selling all he has, in three kinds of Korean. Only the cap stays on his head. | Hyunjunが持ち物を全部売っています。話し方は相手しだい。でも、帽子だけは脱ぎません。 | Hyunjun vende todo lo que tiene y habla a cada cliente de una manera. Solo la gorra no se la quita. | Hyunjun要賣掉所有的東西，對每位客人都用不同的說法。只有頭上的帽子怎麼也不脫。 | Hyunjun verkauft alles, was er hat, und spricht mit jedem anders. Nur die Kappe bleibt auf dem Kopf. | Hyunjun vend tout ce qu'il a, et parle à chacun autrement. Seule sa casquette reste sur sa tête.
words: 책상, 아들, 대신, 도와줘, 끝

place market
caption: 삼 주 후 | Three weeks later | 3週間後 | Tres semanas después | 三週後 | Drei Wochen später | Trois semaines plus tard
capped (glad hold:guitar): 기타 팔아요! 컴퓨터도 팔아요! | Guitar for sale! Computer for sale! | ギター売ります！パソコンも売ります！ | ¡Vendo guitarra! ¡Y ordenador! | 賣吉他！也賣電腦！ | Gitarre zu verkaufen! Computer auch! | Guitare à vendre ! Ordinateur aussi !
you: * 왜 다 팔아? | Why are you selling everything? | なんで全部売るの？ | ¿Por qué lo vendes todo? | 你為什麼全都要賣？ | Warum verkaufst du alles? | Pourquoi tu vends tout ?
capped (shy): 방이 너무 작아. | My room's too small. | 部屋が狭すぎるんだ。 | Mi cuarto es demasiado pequeño. | 我的房間太小了。 | Mein Zimmer ist zu klein. | Ma chambre est trop petite.
capped (glad): * 좀 도와줘! | Give me a hand! | ちょっと手伝って！ | ¡Échame una mano! | 幫我一下！ | Hilf mir mal! | Aide-moi un peu !
shot grandmother
show desk
grandmother: 이 책상 얼마예요? | How much is this desk? | この机、おいくら？ | ¿Cuánto cuesta este escritorio? | 這張書桌多少錢？ | Was kostet dieser Schreibtisch? | Combien coûte ce bureau ?
> * 만 원이에요. | It's ten thousand won. | 1万ウォンです。 | Son diez mil wones. | 一萬韓元。 | Zehntausend Won. | Dix mille wons. -> price
> 할머니, 많이 무거워요! | It's very heavy, Grandma! | おばあさん、すごく重いですよ！ | ¡Abuela, pesa mucho! | 奶奶，這個很重喔！ | Oma, der ist sehr schwer! | Il est très lourd, grand-mère ! -> heavy

# price
grandmother (wink hold:kimchi): 김치 줄게요. 좀 깎아 주세요. | I'll give you kimchi. Make it a bit cheaper. | キムチをあげるから、少しまけてちょうだい。 | Te doy kimchi. Rebájamelo un poco. | 我送你泡菜，算便宜一點吧。 | Du bekommst Kimchi von mir. Mach es etwas billiger. | Je te donne du kimchi. Baisse un peu le prix.
-> son

# heavy
grandmother (laugh hold:kimchi): 괜찮아요. 우리 김치가 더 무거워요! | No problem. My kimchi is heavier! | 大丈夫。うちのキムチのほうが重いわよ！ | No pasa nada. ¡Mi kimchi pesa más! | 沒關係，我家的泡菜更重！ | Macht nichts. Mein Kimchi ist schwerer! | Pas de souci. Mon kimchi est plus lourd !

# son
grandmother (think): 우리 아들도 그때 다 팔았어요. | My son sold everything back then, too. | うちの息子も、あのとき全部売ったわ。 | Mi hijo también lo vendió todo, en su día. | 我兒子那時候也全都賣掉了。 | Mein Sohn hat damals auch alles verkauft. | Mon fils aussi a tout vendu, à l'époque.
shot min_ji capped
min_ji (think): 현준 씨, 모자 쓰면 안 더워요? | Aren't you hot in that cap, Hyunjun? | Hyunjunさん、帽子、暑くないですか？ | Hyunjun, ¿no te da calor la gorra? | Hyunjun，戴帽子不熱嗎？ | Hyunjun, ist dir mit der Kappe nicht heiß? | Hyunjun, tu n'as pas chaud avec ta casquette ?
capped (shy): 안 더워요! 저는 모자를 좋아해요. | Not at all! I just like caps. | 暑くないです！帽子が好きなんです。 | ¡Qué va! Es que me gustan las gorras. | 不熱！我就是喜歡帽子。 | Gar nicht! Ich mag einfach Kappen. | Pas du tout ! J'aime les casquettes, c'est tout.
shot officer
officer (calm): 이 컴퓨터는 얼마입니까? | May I ask the price of this computer? | このパソコンは、おいくらでしょうか？ | ¿Qué precio tiene este ordenador, caballero? | 請問這台電腦售價多少？ | Wie viel kostet dieser Computer, bitte? | Quel est le prix de cet ordinateur, monsieur ?
capped (surprised bow): 오만 원입니다! 감사합니다! | Fifty thousand, sir! Thank you, sir! | 5万ウォンであります！ありがとうございます！ | ¡Cincuenta mil, señor! ¡Gracias, señor! | 報告，五萬韓元！謝謝您！ | Jawohl, fünfzigtausend! Vielen Dank! | Cinquante mille, monsieur ! Merci, monsieur !
shot child
child (love hold:guitar): 형, 이 기타 얼마예요? | How much is this guitar, mister? | お兄さん、このギター、いくらですか？ | Oye, ¿cuánto vale esta guitarra? | 哥哥，這把吉他多少錢？ | Du, was kostet die Gitarre? | Dis, elle coûte combien, la guitare ?
> 그냥 줘! | Just give it to him! | あげちゃいなよ！ | ¡Regálasela! | 直接送他吧！ | Schenk sie ihm! | Donne-la-lui ! -> gift
> 먼저 쳐 봐! | Play something first! | まず弾いてみて！ | ¡Primero toca algo! | 先彈彈看！ | Spiel erst mal was! | Joue d'abord quelque chose ! -> play

# gift
child (surprised hold:guitar): 진짜요? 저 돈 없어요! | Really? I haven't got any money! | ほんと？僕、お金ないです！ | ¿De verdad? ¡No tengo dinero! | 真的嗎？我沒有錢耶！ | Echt? Ich habe gar kein Geld! | C'est vrai ? Je n'ai pas d'argent !
-> free

# play
child (laugh hold:guitar): 띵! 띵! 이제 끝이에요. | Plink! Plonk! That's all I know. | ポロン！ポロン！これでおしまいです。 | ¡Plin! ¡Plon! Ya está. | 噹！噹！彈完了。 | Pling! Plong! Mehr kann ich nicht. | Pling ! Plong ! C'est tout.

# free
capped (love): 공짜! 형 대신 매일 쳐! | It's free! Play it every day, for me! | ただでいいよ！僕の代わりに毎日弾いてね！ | ¡Gratis! ¡Tócala todos los días por mí! | 免費！你要替我每天彈！ | Geschenkt! Spiel jeden Tag, für mich! | Gratuit ! Joue tous les jours, à ma place !
you: * 모자도 팔아? | Is the cap for sale, too? | 帽子も売るの？ | ¿La gorra también la vendes? | 帽子也要賣嗎？ | Verkaufst du die Kappe auch? | Tu vends aussi ta casquette ?
recruit (shy hold:billed-cap): 응. 다음 달에 새 모자 받아. | Yes. I'm getting a new one next month. | うん。来月、新しいのをもらうんだ。 | Sí. El mes que viene me dan una nueva. | 嗯，下個月會拿到新的。 | Ja. Nächsten Monat bekomme ich eine neue. | Oui. Le mois prochain, on m'en donne une neuve.
shot min_ji close
min_ji (surprised): 현준 씨! 머리가 너무 짧아요! | Hyunjun! Your hair is so short! | Hyunjunさん！髪、短すぎます！ | ¡Hyunjun! ¡Qué pelo tan corto! | Hyunjun！你的頭髮好短！ | Hyunjun! Deine Haare sind ja ganz kurz! | Hyunjun ! Tes cheveux sont tout courts !
end no-more-yo-3

episode no-more-yo-3
title: 잘 다녀와 | Come Back Soon | 行ってらっしゃい | Vuelve pronto | 早點回來 | Komm bald wieder | Reviens vite
description: Where Hyunjun is going, every sentence has a long ending. Yours may be short. | Hyunjunが行く場所では、どの文にも長い語尾が付きます。あなたの言葉は、短くて大丈夫。 | Adonde va Hyunjun, todas las frases tienen un final largo. La tuya puede ser corta. | Hyunjun要去的地方，每句話都有長長的語尾。你的可以短一點。 | Wo Hyunjun hingeht, hat jeder Satz eine lange Endung. Deiner darf kurz sein. | Là où va Hyunjun, chaque phrase a une longue terminaison. La tienne peut être courte.
words: 달력, 양파, 울어, 일어나, 편하게

place river
caption: 그날 저녁 | That evening | その日の夕方 | Esa misma tarde | 當天傍晚 | Am selben Abend | Le soir même
recruit (shy): 나 이상해? | Do I look weird? | 僕、変かな？ | ¿Se me ve raro? | 我看起來很怪嗎？ | Sehe ich komisch aus? | J'ai l'air bizarre ?
you: * 머리 잘랐어? | Did you get a haircut? | 髪、切ったの？ | ¿Te has cortado el pelo? | 你剪頭髮了？ | Warst du beim Friseur? | Tu t'es coupé les cheveux ?
recruit (calm): * 다음 달에 군대 가. | I'm joining the army next month. | 来月、軍隊に行くんだ。 | El mes que viene me voy al ejército. | 我下個月要去當兵。 | Nächsten Monat muss ich zur Armee. | Le mois prochain, je pars à l'armée.
show end-of-month
recruit: 달력 봐. 삼 일 후면 다음 달이야. | Look at the calendar. Next month starts in three days. | カレンダー見て。来月って、3日後だよ。 | Mira el calendario. El mes que viene empieza en tres días. | 你看月曆，三天後就是下個月了。 | Schau auf den Kalender. In drei Tagen ist nächster Monat. | Regarde le calendrier. Le mois prochain, c'est dans trois jours.
shot recruit
> * 나도 갈래! | I'm coming, too! | 私も行く！ | ¡Yo también voy! | 我也要去！ | Ich komme mit! | Je viens aussi ! -> me-too
> 왜 말 안 했어? | Why didn't you tell me? | なんで言ってくれなかったの？ | ¿Por qué no me lo dijiste? | 你怎麼沒跟我說？ | Warum hast du nichts gesagt? | Pourquoi tu ne me l'as pas dit ? -> why

# me-too
recruit (laugh): 매일 여섯 시에 일어나. 그래도 갈래? | They get up at six every day. Still want to come? | 毎日6時起きだよ。それでも行く？ | Allí se levantan todos los días a las seis. ¿Aún quieres venir? | 每天六點就要起床喔。還要去嗎？ | Da steht man jeden Tag um sechs auf. Willst du immer noch mit? | Là-bas, on se lève tous les jours à six heures. Tu viens toujours ?
-> endings

# why
recruit (worried): 말하면 다 울어. 엄마는 매일 울어. | When I tell people, they all cry. Mom does every day. | 言うと、みんな泣くから。母さんなんて毎日だよ。 | Cuando lo digo, todos lloran. Mi madre, cada día. | 我一說，大家都哭。我媽每天都在哭。 | Wenn ich es sage, weinen alle. Mama weint jeden Tag. | Quand je le dis, tout le monde pleure. Maman, c'est tous les jours.

# endings
shot recruit close
recruit (calm): 군대에서는 말이 다 습니다로 끝나. | In the army, every sentence ends in "seumnida." | 軍隊では、どの文も「습니다」で終わるんだ。 | En el ejército, todas las frases acaban en 습니다. | 在軍隊裡，每句話都要用「습니다」結尾。 | In der Armee endet jeder Satz auf „seumnida“. | À l'armée, toutes les phrases finissent par « seumnida ».
recruit (shy): 한 달만 편하게 말하고 싶었어. | I wanted to talk freely, for just one month. | ひと月だけ、気楽に話したかったんだ。 | Quería hablar a mis anchas, solo un mes. | 我只是想輕鬆說話，一個月就好。 | Ich wollte einfach mal frei reden, nur einen Monat. | Je voulais parler librement, juste un mois.
shot haneul recruit
haneul (cross point): 연습입니다! 치킨 먹었습니까? | This is a drill! Have you eaten your chicken? | 練習です！チキンは食べましたか！ | ¡Esto es un simulacro! ¿Se ha comido el pollo? | 現在開始練習！炸雞吃了沒有？ | Das ist eine Übung! Haben Sie das Hähnchen gegessen? | Exercice ! Avez-vous mangé le poulet ?
recruit (surprised fist): 네! 다 먹었습니다! | Yes, ma'am! All of it, ma'am! | はい！全部食べました！ | ¡Sí, señora! ¡Entero, señora! | 報告！全部吃完了！ | Jawohl! Alles aufgegessen! | Oui, chef ! Tout, chef !
place bus-stop
caption: 삼 일 후 | Three days later | 3日後 | Tres días después | 三天後 | Drei Tage später | Trois jours plus tard
min_ji (sad): 안 울어요. 가방에 양파가 있어요! | I'm not crying. There are onions in my bag! | 泣いてません。かばんに玉ねぎが入ってるんです！ | No lloro. ¡Es que llevo cebollas en el bolso! | 我沒有哭，是包包裡有洋蔥！ | Ich weine nicht. Ich habe Zwiebeln in der Tasche! | Je ne pleure pas. J'ai des oignons dans mon sac !
recruit (glad bow): 버스 왔네. 다녀오겠습니다! | There's my bus. I'm off, and I'll be back, sir! | バスが来た。行ってまいります！ | Ya está aquí el autobús. ¡A sus órdenes, me marcho! | 公車來了。報告，我出發了！ | Da ist der Bus. Melde mich ab! | Voilà le bus. Permission de partir, chef !
> * 잘 다녀와! | Take care, and come back soon! | 行ってらっしゃい！ | ¡Cuídate y vuelve pronto! | 路上小心，早點回來！ | Mach's gut und komm bald wieder! | Prends soin de toi et reviens vite ! -> friend
> 잘 다녀와요! | I wish you a safe return! | 気をつけて行ってきてくださいね！ | ¡Cuídese y vuelva pronto! | 請一路小心，早點回來！ | Alles Gute, und kommen Sie bald wieder! | Prenez soin de vous et revenez vite ! -> polite

# friend
recruit (love): 요 안 썼네! 치킨은 내가 살게. | No "yo"! Then the chicken's on me. | 「요」なしだね！チキンは僕がおごるよ。 | ¡Sin 요! Entonces el pollo lo pago yo. | 你沒說「요」呢！炸雞我請。 | Kein „yo“! Dann geht das Hähnchen auf mich. | Sans « yo » ! Alors le poulet, c'est pour moi.
-> letter

# polite
recruit (laugh point): 요 썼어! 다음에 치킨 사 줘! | You said "yo"! Next time, you owe me chicken! | 「요」って言った！次はチキンおごってね！ | ¡Has dicho 요! ¡La próxima vez me invitas a pollo! | 你說「요」了！下次要請我吃炸雞！ | Du hast „yo“ gesagt! Nächstes Mal zahlst du das Hähnchen! | Tu as dit « yo » ! La prochaine fois, tu me paies un poulet !

# letter
caption: 이 주 후, 첫 편지 | Two weeks later, the first letter | 2週間後、初めての手紙 | Dos semanas después, la primera carta | 兩週後，第一封信 | Zwei Wochen später: der erste Brief | Deux semaines plus tard, la première lettre
show military-helmet
recruit: 저는 잘 있습니다. 아니, 나 잘 있어! | I am well, sir. I mean, I'm fine! | 元気であります。じゃなくて、元気だよ！ | Me encuentro bien, señor. Digo, ¡estoy bien! | 報告，我一切安好。不對，我很好啦！ | Melde: Ich bin wohlauf. Ach was, mir geht's gut! | Je me porte bien, chef. Enfin, je vais bien !
show poultry-leg
recruit: 치킨이 보고 싶어. 아, 너도! | I miss chicken. Oh, and you, too! | チキンが恋しい。あ、君もね！ | Echo de menos el pollo. ¡Ah, y a ti! | 我好想念炸雞。啊，也想你！ | Ich vermisse Hähnchen. Ach ja, dich auch! | Le poulet me manque. Ah, et toi aussi !
place river
shot soldier close
soldier (laugh hold:love-letter): 편지 써 줘. 그런데 요는 안 돼! | Write to me. But no "yo"! | 手紙ちょうだい。でも「요」は禁止だよ！ | Escríbeme. ¡Pero nada de 요! | 寫信給我。不過不准說「요」！ | Schreib mir. Aber ohne „yo“! | Écris-moi. Mais sans « yo » !
end
