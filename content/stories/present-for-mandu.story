drama present-for-mandu
title: 만두의 생일 선물 | A Present for Mandu | マンドゥへのプレゼント | Un regalo para Mandu | 給餃子的禮物 | Ein Geschenk für Mandu | Un cadeau pour Mandu
description: The cat next door has everything. Today is his birthday, and his owner takes you shopping. | となりの猫は、何でも持っています。今日はその誕生日。あなたは飼い主と買い物に出かけます。 | El gato de al lado lo tiene todo. Hoy es su cumpleaños, y su dueño te lleva de compras. | 隔壁的貓什麼都不缺。今天是牠的生日，主人帶你去挑禮物。 | Die Katze von nebenan hat alles. Heute ist ihr Geburtstag, und ihr Besitzer nimmt dich zum Einkaufen mit. | Le chat d'à côté a déjà tout. C'est son anniversaire, et son maître t'emmène faire les magasins.
category: basic-korean
level: 1
order: 14
films: episode
policy: public
poster: home do_min glad hold:birthday-cake

name shopkeeper: 사장님 | Shopkeeper | 店主 | Tendera | 老闆 | Verkäuferin | Vendeuse

// The film of the course "do-min-life-2": first watched here, then played there.
episode present-for-mandu-1
title: 뭐 살까요? | What Does a Cat Want? | 猫がほしいもの | ¿Qué quiere un gato? | 貓想要什麼？ | Was will eine Katze? | Que veut un chat ?
description: A rabbit, a hat or shrimp? Vezid has five thousand won and no idea. | うさぎ、帽子、それともえび？Vezidの手元には5千ウォン。アイデアはありません。 | ¿Un conejo, un sombrero o unas gambas? Vezid tiene cinco mil wones y ninguna idea. | 兔子、帽子還是蝦子？Vezid有五千韓元，卻毫無頭緒。 | Hase, Hut oder Garnelen? Vezid hat fünftausend Won und keine Idee. | Un lapin, un chapeau ou des crevettes ? Vezid a cinq mille wons et aucune idée.
words: 생일, 모자, 토끼, 새우, 쇼핑백

place shop
show billed-cap
shopkeeper: 어서 오세요! | Welcome! | いらっしゃいませ！ | ¡Adelante! | 歡迎光臨！ | Willkommen! | Bienvenue !
you: * 이 모자 얼마예요?
shopkeeper (laugh hold:billed-cap): 이건 제 모자예요!
plays: do-min-life-2 shop
next: present-for-mandu-2

episode present-for-mandu-2
title: 만두가 없어요 | The Missing Birthday Cat | 主役がいない | Falta el cumpleañero | 壽星不見了 | Das Geburtstagskind fehlt | Mandu a disparu
description: There is cake, there is a present, and you are the only guest. Now all you need is the cat. | ケーキもプレゼントもあります。お客さんはあなただけ。あとは猫がいれば完璧です。 | Hay pastel, hay regalo y nadie más que tú en la fiesta. Solo falta el gato. | 蛋糕有了，禮物有了，客人只有你一個。現在就差那隻貓了。 | Kuchen und Geschenk sind da, und du bist der einzige Gast. Fehlt nur noch die Katze. | Il y a un gâteau, un cadeau, et personne d'autre que toi à la fête. Il ne manque que le chat.
words: 케이크, 선물, 화장실, 고양이, 사진

place home
do_min (glad wave): 어서 와요! | Welcome! | いらっしゃい！ | ¡Adelante! | 歡迎！ | Willkommen! | Bienvenue !
you: * 화장실 어디예요?
do_min (laugh point): 저기예요. 여기는 고양이 화장실이에요! | Over there. This one is the cat's! | あそこです。こっちは猫のトイレですよ！ | Está allí. ¡Este es el del gato! | 在那邊。這裡是貓的廁所！ | Da drüben. Das hier ist das Katzenklo! | Là-bas. Ici, c'est la litière du chat !
plays: do-min-life-2 party
