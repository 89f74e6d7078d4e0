course do-min-life-2-casual
title: Between Friends | タメ口で話そう | En confianza | 朋友之間說半語 | Heute per Du | On se tutoie !
description: You and Vezid are friends now, so one little syllable has to go. Just in time for Mandu's birthday. | Vezidとは、もう友だち。だから小さな1音はいりません。ちょうど今日は、マンドゥの誕生日です。 | Entre Vezid y tú ya hay confianza, así que sobra una sílaba. Justo a tiempo para el cumpleaños de Mandu. | 你和Vezid已經是朋友了，有個小小的音節該退場了。今天正好是餃子的生日。 | Du und Vezid, ihr seid jetzt befreundet, also muss eine kleine Silbe weg. Gerade rechtzeitig zu Mandus Geburtstag. | Vezid et toi êtes amis, maintenant : une petite syllabe est de trop. Juste à temps pour l'anniversaire de Mandu.
goal: Talk like friends and buy a present | くだけた言葉で話し、プレゼントを買おう | Habla con confianza y compra un regalo | 用半語聊天、買禮物 | Rede wie unter Freunden, kauf ein Geschenk | Parle comme entre amis, achète un cadeau
role: Your neighbor | となりの人 | Tu vecino | 你的鄰居 | Dein Nachbar | Ton voisin
learner: The only party guest | たったひとりの招待客 | La única persona invitada | 唯一的客人 | Der einzige Gast | La seule personne invitée
character: do_min
category: life/shopping
difficulty: beginner
style: casual
order: 4
emoji: 🎁

// Casual with Vezid and the cat, polite with the shopkeeper.
name shopkeeper: 사장님 | Shopkeeper | 店主 | Tendera | 老闆 | Verkäuferin | Vendeuse

scene shop
title: Something for a cat | 猫に贈るもの | Algo para un gato | 給貓的東西 | Etwas für eine Katze | Pour un chat
intro: Vezid has dragged you into a pet shop. He has five thousand won and no idea. | Vezidに誘われて、ペットショップへ。彼の手元には5千ウォン。アイデアはありません。 | Vezid te ha arrastrado a una tienda de mascotas. Tiene cinco mil wones y ninguna idea. | Vezid把你拉進寵物用品店。他有五千韓元，卻毫無頭緒。 | Vezid hat dich in eine Zoohandlung geschleppt. Er hat fünftausend Won und keine Idee. | Vezid t'entraîne dans une animalerie. Il a cinq mille wons et aucune idée.
outro: One present, one free bag. Remember the bag. | プレゼントがひとつ、無料の紙袋がひとつ。この紙袋をお忘れなく。 | Un regalo y una bolsa gratis. No te olvides de la bolsa. | 一份禮物，一個免費的袋子。記住這個袋子。 | Ein Geschenk und eine Tüte gratis. Merk dir die Tüte. | Un cadeau et un sac gratuit. Retiens bien le sac.
words: 생일, 모자, 토끼, 새우, 쇼핑백

place shop
do_min (shy): 오늘은 말 놓자! | Let's talk like friends today! | 今日はタメ口で話そう！ | ¡Hoy hablemos con confianza! | 今天我們說半語吧！ | Heute sagen wir Du! | On se tutoie, aujourd'hui !
> * 그래, 좋아! | Sure, let's! | うん、いいよ！ | ¡Vale, genial! | 好啊！ | Ja, gern! | D'accord ! -> birthday
> 네, 좋아요! | Yes, I'd like that! | はい、いいですよ！ | ¡Sí, me encantaría! | 好的，沒問題！ | Ja, sehr gern! | Oui, avec plaisir !
do_min (laugh): 좋아요? 아니, 좋아! 요는 빼자! | "Joayo"? No, "joa"! Leave out the "yo"! | 「チョアヨ」？ううん、「チョア」！「ヨ」はいらないよ！ | ¿«Joayo»? No, ¡«joa»! ¡Sin la última sílaba! | 「좋아요」？不，是「좋아」！把「요」拿掉！ | „Joayo“? Nein, „joa“! Das „yo“ lassen wir weg! | « Joayo » ? Non, « joa » ! On enlève le « yo » !

# birthday
shot do_min
do_min (glad cheer): 오늘 만두 생일이야! | It's Mandu's birthday today! | 今日はマンドゥの誕生日だよ！ | ¡Hoy es el cumpleaños de Mandu! | 今天是餃子的生日！ | Mandu hat heute Geburtstag! | Aujourd'hui, c'est l'anniversaire de Mandu !

# choose
shot do_min
do_min (think): 뭐 살까? | What shall we buy? | 何を買おうか？ | ¿Qué compramos? | 要買什麼呢？ | Was sollen wir kaufen? | Qu'est-ce qu'on achète ?
> 토끼 어때? | How about a rabbit? | うさぎはどう？ | ¿Qué tal un conejo? | 兔子怎麼樣？ | Wie wäre es mit einem Hasen? | Pourquoi pas un lapin ? -> rabbit
> * 모자 어때? | How about a hat? | 帽子はどう？ | ¿Qué tal un sombrero? | 帽子怎麼樣？ | Wie wäre es mit einem Hut? | Pourquoi pas un chapeau ? -> hat
> 새우 어때? | How about shrimp? | えびはどう？ | ¿Qué tal unas gambas? | 蝦子怎麼樣？ | Wie wäre es mit Garnelen? | Pourquoi pas des crevettes ? -> shrimp

# hat
shopkeeper (glad hold:top-hat): 이 모자는 오만 원이에요. | This hat is fifty thousand won. | この帽子は5万ウォンです。 | Este sombrero cuesta cincuenta mil wones. | 這頂帽子五萬韓元。 | Dieser Hut kostet fünfzigtausend Won. | Ce chapeau coûte cinquante mille wons.
shot do_min close
do_min (surprised): 내 모자보다 비싸! | That's more than my own hat! | 僕の帽子より高いよ！ | ¡Es más caro que el mío! | 比我的帽子還貴！ | Der ist teurer als meiner! | C'est plus cher que le mien !
-> choose

# rabbit
shopkeeper (glad hold:rabbit-face): 토끼 인형 여기 있어요. | Here is a toy rabbit. | うさぎのぬいぐるみです。 | Aquí tiene un conejo de peluche. | 兔子玩偶在這裡。 | Hier ist ein Stoffhase. | Voici un lapin en peluche.
> * 얼마예요? | How much is it? | いくらですか？ | ¿Cuánto cuesta? | 多少錢？ | Was kostet das? | C'est combien ? -> price
> * 이거 주세요. | This one, please. | これをください。 | Esto, por favor. | 請給我這個。 | Das hier, bitte. | Ceci, s'il vous plaît. -> price

# shrimp
shopkeeper (glad hold:shrimp): 새우 간식 여기 있어요. | Here are some shrimp treats. | えびのおやつです。 | Aquí tiene premios de gamba. | 蝦子零食在這裡。 | Hier sind Garnelen-Leckerli. | Voici des friandises à la crevette.
> 얼마예요?
> 이거 주세요.

# price
shot do_min shopkeeper
shopkeeper (calm): 오천 원이에요. 쇼핑백 드릴까요? | It's five thousand won. Would you like a bag? | 5千ウォンです。紙袋はいりますか？ | Son cinco mil wones. ¿Quiere una bolsa? | 五千韓元。需要購物袋嗎？ | Fünftausend Won. Möchten Sie eine Tüte? | Cinq mille wons. Vous voulez un sac ?
> 네, 주세요. | Yes, please. | はい、ください。 | Sí, por favor. | 好，請給我。 | Ja, bitte. | Oui, s'il vous plaît. -> done
> 아니요, 괜찮아요. | No, thank you. | いいえ、大丈夫です。 | No, gracias. | 不用了，謝謝。 | Nein, danke. | Non, merci.
shopkeeper (wink hold:shopping-bag): 공짜예요. 꼭 필요할 거예요. | It's free. You'll need it, believe me. | 無料です。きっと必要になりますよ。 | Es gratis. Le hará falta, créame. | 是免費的。你一定用得到。 | Sie ist gratis. Sie werden sie brauchen. | Il est gratuit. Vous en aurez besoin.

# done
shot do_min
do_min (laugh hold:shopping-bag): 완벽해! 집에 가자. 만두가 기다려! | Perfect! Let's go home. Mandu is waiting! | 完璧！帰ろう。マンドゥが待ってる！ | ¡Perfecto! Vamos a casa. ¡Mandu nos espera! | 完美！我們回家吧。餃子在等呢！ | Perfekt! Gehen wir nach Hause. Mandu wartet! | Parfait ! On rentre. Mandu nous attend !

scene party
title: Mandu is missing | 主役がいない | Falta el protagonista | 壽星不見了 | Mandu fehlt | Mandu a disparu
intro: The candles are lit and the present is wrapped. Only one thing is missing. | ろうそくもプレゼントも準備できました。足りないものは、ひとつだけ。 | Las velas están encendidas y el regalo, envuelto. Solo falta una cosa. | 蠟燭點好了，禮物也包好了，只差一樣。 | Die Kerzen brennen, das Geschenk ist verpackt. Nur eines fehlt. | Les bougies sont allumées, le cadeau est emballé. Il ne manque qu'une chose.
outro: Mandu's best present ever cost nothing at all. | マンドゥにとって最高のプレゼントは、無料でした。 | El mejor regalo de Mandu no costó nada. | 餃子最愛的禮物，一毛錢都沒花。 | Mandus schönstes Geschenk hat gar nichts gekostet. | Le plus beau cadeau de Mandu n'a rien coûté.
words: 케이크, 선물, 화장실, 사진

place home
do_min (worried hold:birthday-cake): 어? 만두가 없어! | Huh? Mandu isn't here! | あれ？マンドゥがいない！ | ¿Eh? ¡Mandu no está! | 咦？餃子不在！ | Oh! Mandu ist nicht da! | Hein ? Mandu n'est pas là !

# search
shot do_min
do_min (think): 어디에 있을까? | Where could he be? | どこにいるんだろう？ | ¿Dónde estará? | 會在哪裡呢？ | Wo kann Mandu nur sein? | Où peut-il bien être ?
> 쇼핑백에 있어? | Is he in the shopping bag? | 紙袋の中にいる？ | ¿Está en la bolsa? | 在購物袋裡嗎？ | In der Einkaufstüte? | Il est dans le sac ? -> found
> * 화장실에 있어? | Is he in the bathroom? | トイレにいる？ | ¿Está en el baño? | 在洗手間嗎？ | Im Bad? | Il est aux toilettes ?
show roll-of-paper
do_min: 아니, 휴지만 있어. | No, there's only toilet paper. | ううん、トイレットペーパーだけ。 | No, solo hay papel. | 沒有，只有衛生紙。 | Nein, da ist nur Klopapier. | Non, il n'y a que du papier.
-> search

# found
do_min (laugh hold:cat-face): 찾았다! 여기 있어! | Found him! Here he is! | 見つけた！ここにいるよ！ | ¡Lo encontré! ¡Aquí está! | 找到了！在這裡！ | Gefunden! Hier ist Mandu! | Trouvé ! Il est là !
> * 생일 축하해! | Happy birthday! | 誕生日おめでとう！ | ¡Feliz cumpleaños! | 生日快樂！ | Alles Gute zum Geburtstag! | Joyeux anniversaire !
> 선물이야! | Here's your present! | プレゼントだよ！ | ¡Es un regalo! | 這是禮物！ | Ein Geschenk für dich! | C'est un cadeau !
shot do_min close
do_min (sad): 선물은 안 봐. 쇼핑백만 좋아해. | He won't look at the present. He only likes the bag. | プレゼントは見もしないよ。紙袋だけが好きみたい。 | Ni mira el regalo. Solo le gusta la bolsa. | 牠不看禮物，只喜歡購物袋。 | Das Geschenk ist Mandu egal. Nur die Tüte zählt. | Il ne regarde pas le cadeau. Il n'aime que le sac.
> * 사진 찍자! | Let's take a photo! | 写真を撮ろう！ | ¡Hagamos una foto! | 來拍照吧！ | Machen wir ein Foto! | Prenons une photo ! -> photo
> 케이크 먹자! | Let's eat the cake! | ケーキを食べよう！ | ¡Comamos el pastel! | 來吃蛋糕吧！ | Essen wir den Kuchen! | Mangeons le gâteau !
shot do_min
do_min (wink hold:shortcake): 좋아. 케이크는 우리 거야! | Good idea. The cake is ours! | いいね。ケーキは僕たちのものだ！ | Vale. ¡El pastel es nuestro! | 好，蛋糕是我們的！ | Gut. Der Kuchen gehört uns! | D'accord. Le gâteau est à nous !
-> grandma

# photo
do_min (laugh hold:camera): 하나, 둘, 셋! 만두가 웃어! | One, two, three! Mandu is smiling! | いち、に、さん！マンドゥが笑ってる！ | ¡Un, dos, tres! ¡Mandu sonríe! | 一、二、三！餃子在笑！ | Eins, zwei, drei! Mandu lächelt! | Un, deux, trois ! Mandu sourit !

# grandma
do_min (wink point): 그런데 할머니한테는 요를 꼭 {붙여=부처}! | But with Grandma, never forget the "yo"! | でも、おばあさんには必ず「ヨ」を付けてね！ | ¡Pero con la abuela, no olvides nunca la última sílaba! | 不過跟奶奶說話，一定要加「요」喔！ | Aber bei Oma vergiss das „yo“ nie! | Mais avec grand-mère, n'oublie jamais le « yo » !
