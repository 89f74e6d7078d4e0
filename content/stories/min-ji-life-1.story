course min-ji-life-1
title: The Spice Champion | 激辛チャンピオン | La campeona del picante | 吃辣冠軍 | Die Schärfe-Meisterin | La championne du piment
description: Zuduz says no food is too hot for her. Lunch will tell. | どんなに辛くても平気だというZuduz。お昼ごはんでわかります。 | Zuduz dice que nada le pica demasiado. La comida lo dirá. | Zuduz說再辣她都不怕。吃頓午餐就知道了。 | Zuduz behauptet, ihr sei nichts zu scharf. Das Mittagessen wird es zeigen. | Zuduz dit que rien n'est trop épicé pour elle. Le déjeuner le dira.
goal: Order a meal, ask for water and go shopping | 料理を注文し、水を頼み、お店で買い物をしよう | Pide de comer, pide agua y compra algo en una tienda | 點餐、要水、到商店買東西 | Bestelle Essen, bitte um Wasser und kauf ein | Commande un plat et demande de l'eau
role: Your first friend in Seoul | ソウルで最初の友だち | Tu primera amiga en Seúl | 你在首爾的第一個朋友 | Deine erste Freundin in Seoul | Ta première amie à Séoul
learner: Out for a first Korean lunch | 初めての韓国ランチ | En tu primera comida coreana | 第一次吃韓式午餐的人 | Beim ersten koreanischen Mittagessen | À ton premier déjeuner coréen
character: min_ji
category: life/food
difficulty: absolute_beginner
style: polite
order: 2
emoji: 🌶️

name cook: 사장님 | Owner | 店主 | Dueña | 老闆 | Wirtin | Patronne
name cashier: 직원 | Clerk | 店員 | Dependienta | 店員 | Verkäuferin | Vendeuse

scene lunch
title: Extra hot, please | 激辛でお願いします | Muy picante | 請給我特辣 | Extra scharf, bitte | Très épicé, merci
intro: A tiny restaurant, four tables, one menu. Zuduz wants to impress you. | テーブルが4つだけの小さな食堂。Zuduzはいいところを見せたいようです。 | Un restaurante diminuto con cuatro mesas. Zuduz quiere impresionarte. | 只有四張桌子的小吃店。Zuduz想在你面前表現一下。 | Ein winziges Lokal mit vier Tischen. Zuduz will dich beeindrucken. | Un tout petit restaurant, quatre tables. Zuduz veut t'impressionner.
outro: The champion needs milk, and this place has none. | チャンピオンには牛乳が必要です。でも、この店にはありません。 | La campeona necesita leche, y aquí no hay. | 冠軍需要牛奶，可是這家店沒有。 | Die Meisterin braucht Milch, und hier gibt es keine. | La championne a besoin de lait, et il n'y en a pas ici.
words: 우유, 라면, 만두, 떡볶이, 물

place restaurant
min_ji (glad wave): 여기 앉아요! 배고파요? | Sit here! Are you hungry? | ここに座って！おなか、すいていますか？ | ¡Siéntate aquí! ¿Tienes hambre? | 坐這裡！你餓嗎？ | Setz dich hierher! Hast du Hunger? | Assieds-toi là ! Tu as faim ?
> 네, 배고파요. | Yes, I'm hungry. | はい、おなかがすきました。 | Sí, tengo hambre. | 對，我餓了。 | Ja, ich habe Hunger. | Oui, j'ai faim.
> 네, 조금요. | Yes, a little. | はい、少し。 | Sí, un poco. | 嗯，有一點。 | Ja, ein bisschen. | Oui, un peu.
cook (glad): 어서 오세요. 뭐 드릴까요? | Welcome. What can I get you? | いらっしゃい。何にしますか？ | Buenas. ¿Qué les pongo? | 歡迎光臨，要點什麼？ | Willkommen. Was darf es sein? | Bonjour. Qu'est-ce que je vous sers ?
> * 만두 주세요. | Dumplings, please. | 餃子をください。 | Empanadillas, por favor. | 請給我餃子。 | Teigtaschen, bitte. | Des raviolis, s'il vous plaît. -> dumplings
> 라면 주세요. | Ramyeon, please. | ラーメンをください。 | Ramyeon, por favor. | 請給我泡麵。 | Ramyeon, bitte. | Des ramyeon, s'il vous plaît.
cook (calm hold:steaming-bowl): 라면 하나요. 안 맵게 해 드릴게요. | One ramyeon. I'll make it mild for you. | ラーメンひとつね。辛くないようにしますね。 | Un ramyeon. Se lo hago sin picante. | 一碗泡麵。我幫你做不辣的。 | Einmal Ramyeon. Ich mache es Ihnen mild. | Un ramyeon. Je vous le fais doux.
-> boast

# dumplings
cook (calm hold:dumpling): 만두 하나요. 만두는 안 매워요. | One order of dumplings. They aren't spicy. | 餃子ひとつね。餃子は辛くないですよ。 | Una de empanadillas. No pican. | 一份餃子。餃子不辣。 | Einmal Teigtaschen. Die sind nicht scharf. | Des raviolis. Ils ne sont pas épicés.

# boast
shot min_ji
min_ji (wink hold:hot-pepper): 저는 떡볶이요. 아주 맵게 해 주세요! | Tteokbokki for me. Make it extra hot! | 私はトッポッキ。激辛でお願いします！ | Para mí, tteokbokki. ¡Muy picante! | 我要辣炒年糕，請做特辣！ | Für mich Tteokbokki. Extra scharf, bitte! | Pour moi, des tteokbokki. Très épicés !
show fire
min_ji: 잘 먹겠습니다! | Here goes! | いただきます！ | ¡Allá voy! | 我開動了！ | Guten Appetit! | Bon appétit !
> 맛있어요? | Is it good? | おいしいですか？ | ¿Está rico? | 好吃嗎？ | Schmeckt es? | C'est bon ?
> * 매워요? | Is it spicy? | 辛いですか？ | ¿Pica? | 會辣嗎？ | Ist es scharf? | Ça pique ?
shot min_ji close
min_ji (worried): 맛있어요. 하나도 안 매워요. | It's good. It's not spicy at all. | おいしいです。全然辛くないです。 | Está rico. No pica nada. | 好吃，一點都不辣。 | Es schmeckt. Es ist überhaupt nicht scharf. | C'est bon. Ça ne pique pas du tout.
> * 물 주세요! | Water, please! | お水をください！ | ¡Agua, por favor! | 請給我水！ | Wasser, bitte! | De l'eau, s'il vous plaît ! -> water
> 정말요? | Really? | 本当ですか？ | ¿De verdad? | 真的嗎？ | Wirklich? | Vraiment ?
min_ji (surprised): 아니요, 너무 매워요! 우유가 필요해요! | No, it's far too hot! I need milk! | いいえ、辛すぎます！牛乳がほしいです！ | ¡No, pica muchísimo! ¡Necesito leche! | 不，太辣了！我需要牛奶！ | Nein, es ist viel zu scharf! Ich brauche Milch! | Non, ça pique trop ! Il me faut du lait !
-> next

# water
shot min_ji cook
cook (laugh hold:droplet): 물은 소용없어요. 우유를 드세요! | Water won't help. Drink some milk! | お水じゃだめ。牛乳を飲みなさい！ | El agua no sirve. ¡Que beba leche! | 喝水沒用，要喝牛奶！ | Wasser hilft nicht. Trinken Sie Milch! | L'eau ne sert à rien. Buvez du lait !

scene rescue
title: To the rescue | 救出作戦 | Al rescate | 救援行動 | Die Rettung | À la rescousse
intro: Zuduz can't speak. There is a shop across the street, and it is all up to you. | Zuduzは話すこともできません。向かいにコンビニがあります。頼れるのはあなただけ。 | Zuduz no puede hablar. Enfrente hay una tienda, y todo depende de ti. | Zuduz說不出話來。對面有家便利商店，全靠你了。 | Zuduz bringt kein Wort heraus. Gegenüber ist ein Laden, und alles hängt an dir. | Zuduz ne peut plus parler. Il y a une supérette en face, et tout repose sur toi.
outro: You have saved a friend, in Korean, and learned her secret. | 韓国語で友だちを救い、秘密まで知ってしまいました。 | Has salvado a una amiga, en coreano, y conoces su secreto. | 你用韓文救了朋友，還知道了她的祕密。 | Du hast eine Freundin gerettet, auf Koreanisch, und kennst ihr Geheimnis. | Tu as sauvé une amie, en coréen, et tu connais son secret.
words: 우유, 아이스크림, 바나나, 딸기, 친구

place shop
shot cashier
> * 우유 있어요? | Do you have milk? | 牛乳はありますか？ | ¿Tienen leche? | 有牛奶嗎？ | Haben Sie Milch? | Vous avez du lait ? -> milk
> 아이스크림 있어요? | Do you have ice cream? | アイスクリームはありますか？ | ¿Tienen helado? | 有冰淇淋嗎？ | Haben Sie Eis? | Vous avez des glaces ? -> ice
cashier (glad ok): 네, 있어요. | Yes, we do. | はい、あります。 | Sí, tenemos. | 有的。 | Ja, haben wir. | Oui, nous en avons.

# milk
cashier (calm hold:glass-of-milk): 바나나 우유, 딸기 우유 있어요. | There's banana milk and strawberry milk. | バナナ牛乳と、いちご牛乳があります。 | Hay leche de plátano y de fresa. | 有香蕉牛奶和草莓牛奶。 | Es gibt Bananenmilch und Erdbeermilch. | Il y a du lait à la banane et à la fraise.
> 바나나 우유 주세요. | Banana milk, please. | バナナ牛乳をください。 | Leche de plátano, por favor. | 請給我香蕉牛奶。 | Bananenmilch, bitte. | À la banane, s'il vous plaît. -> free
> 딸기 우유 주세요. | Strawberry milk, please. | いちご牛乳をください。 | Leche de fresa, por favor. | 請給我草莓牛奶。 | Erdbeermilch, bitte. | À la fraise, s'il vous plaît. -> free

# ice
cashier (calm hold:soft-ice-cream): 우유 아이스크림이에요. 천 원이에요. | This is milk ice cream. It's a thousand won. | ミルクアイスです。千ウォンです。 | Es helado de leche. Son mil wones. | 這是牛奶冰淇淋，一千韓元。 | Das ist Milcheis. Tausend Won. | C'est une glace au lait. Mille wons.
> * 하나 주세요. | One, please. | ひとつください。 | Uno, por favor. | 請給我一個。 | Eins, bitte. | Une, s'il vous plaît.
> 빨리 주세요! | Quickly, please! | 早くください！ | ¡Rápido, por favor! | 請快一點！ | Schnell, bitte! | Vite, s'il vous plaît !

# free
cashier (wink thumb): 오늘은 하나 사면 하나 더 드려요! | Today it's buy one, get one free! | 今日はひとつ買うと、もうひとつ無料です！ | ¡Hoy hay dos por uno! | 今天買一送一！ | Heute gibt es zwei zum Preis von einem! | Aujourd'hui, un acheté, un offert !
place street
min_ji (love): 살았어요! 사실 저는 매운 음식을 못 먹어요. | I'm saved! The truth is, I can't eat spicy food. | 助かりました！実は私、辛いものが食べられないんです。 | ¡Me has salvado! La verdad es que no aguanto el picante. | 得救了！其實我不敢吃辣。 | Gerettet! In Wahrheit vertrage ich nichts Scharfes. | Sauvée ! En vrai, je ne supporte pas le piment.
> * 알아요. | I know. | 知っています。 | Ya lo sé. | 我知道。 | Ich weiß. | Je sais. -> secret
> 저도요! | Me neither! | 私もです！ | ¡Yo tampoco! | 我也是！ | Ich auch nicht! | Moi non plus !
min_ji (laugh cheer): 그럼 우리는 우유 친구예요! | Then we're milk buddies! | じゃあ、私たちは牛乳仲間ですね！ | ¡Entonces somos el club de la leche! | 那我們就是牛奶之友！ | Dann sind wir jetzt der Milchklub! | Alors on forme le club du lait !
-> tomorrow

# secret
min_ji (wink point): 쉿! 비밀이에요. | Shh! It's a secret. | しーっ！秘密ですよ。 | ¡Chis! Es un secreto. | 噓！這是祕密。 | Pst! Das ist ein Geheimnis. | Chut ! C'est un secret.

# tomorrow
min_ji (glad hold:cat-face): 내일은 만두 생일이에요. 고양이 만두요! | Tomorrow is Mandu's birthday. Mandu the cat! | 明日はマンドゥの誕生日です。猫のマンドゥですよ！ | Mañana es el cumpleaños de Mandu. ¡Mandu, el gato! | 明天是餃子的生日。是那隻叫餃子的貓！ | Morgen hat Mandu Geburtstag. Mandu, die Katze! | Demain, c'est l'anniversaire de Mandu. Mandu, le chat !
