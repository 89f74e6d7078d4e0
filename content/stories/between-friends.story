drama between-friends
title: 말 놓자! | Between Friends | タメ口で話そう | En confianza | 朋友之間說半語 | Heute per Du | On se tutoie !
description: You and your neighbor are friends now, so one little syllable has to go. Just in time for his cat's birthday. | となりの彼とは、もう友だち。だから小さな1音はいりません。ちょうど今日は、彼の猫の誕生日です。 | Entre tu vecino y tú ya hay confianza, así que sobra una sílaba. Justo a tiempo para el cumpleaños de su gato. | 你和鄰居已經是朋友了，有個小小的音節該退場了。今天正好是他家貓咪的生日。 | Du und dein Nachbar seid jetzt befreundet, also muss eine kleine Silbe weg. Gerade rechtzeitig zum Geburtstag seiner Katze. | Ton voisin et toi êtes amis, maintenant : une petite syllabe est de trop. Juste à temps pour l'anniversaire de son chat.
category: daily-life
level: 2
order: 25
films: episode
policy: public
poster: shop do_min wink thumb

name shopkeeper: 사장님 | Shopkeeper | 店主 | Tendera | 老闆 | Verkäuferin | Vendeuse

// "A Present for Mandu" once more, among friends: the film of the course "do-min-life-2-casual".
episode between-friends-1
title: 요는 빼자 | Leave Out the Yo | 「ヨ」はいらない | Una sílaba menos | 把「요」拿掉 | Eine Silbe weniger | Une syllabe de trop
description: Vezid has five thousand won, no idea, and a new rule for the two of you. | Vezidの手元には5千ウォン。アイデアはありません。あるのは、ふたりの新しいルールです。 | Vezid tiene cinco mil wones, ninguna idea y una regla nueva para los dos. | Vezid有五千韓元、毫無頭緒，還有一條你們倆的新規矩。 | Vezid hat fünftausend Won, keine Idee und eine neue Regel für euch beide. | Vezid a cinq mille wons, aucune idée et une nouvelle règle pour vous deux.
words: 생일, 모자, 토끼, 새우, 쇼핑백
plays: do-min-life-2-casual shop
next: between-friends-2

episode between-friends-2
title: 생일 축하해! | Happy Birthday, Mandu! | マンドゥ、おめでとう！ | ¡Felicidades, Mandu! | 餃子，生日快樂！ | Alles Gute, Mandu! | Bon anniversaire, Mandu !
description: The cake is here, and so are you. The birthday cat is not. | ケーキは来ました。あなたも来ました。来ていないのは、主役の猫だけです。 | Ha llegado el pastel y has llegado tú. Quien cumple años, no. | 蛋糕來了，你也來了，壽星貓卻沒出現。 | Der Kuchen ist da, und du bist da. Das Geburtstagskind nicht. | Le gâteau est là, toi aussi. Pas le chat dont c'est l'anniversaire.
words: 케이크, 선물, 화장실, 고양이, 사진

place home
do_min (glad wave): 어서 와! | Come in! | いらっしゃい！ | ¡Pasa! | 進來吧！ | Komm rein! | Entre !
you: * 화장실 어디야? | Where's the bathroom? | トイレはどこ？ | ¿Dónde está el baño? | 廁所在哪裡？ | Wo ist das Bad? | C'est où, les toilettes ?
do_min (laugh point): 저기야. 여기는 고양이 화장실이야! | Over there. This one is the cat's! | あそこ。こっちは猫のトイレだよ！ | Está allí. ¡Este es el del gato! | 在那邊。這裡是貓的廁所！ | Da drüben. Das hier ist das Katzenklo! | Là-bas. Ici, c'est la litière du chat !
plays: do-min-life-2-casual party
