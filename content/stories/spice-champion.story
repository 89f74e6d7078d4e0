drama spice-champion
title: 매운맛 챔피언 | The Spice Champion | 激辛チャンピオン | La campeona del picante | 吃辣冠軍 | Die Schärfe-Meisterin | La championne du piment
description: Lunchtime in Seoul. Your friend says nothing is too spicy for her. The cook just smiles. | ソウルのお昼どき。友だちは「どんなに辛くても平気」と言います。お店の人は、にっこり笑うだけ。 | Hora de comer en Seúl. Tu amiga dice que nada le pica demasiado. La cocinera se limita a sonreír. | 首爾的午餐時間。朋友說再辣她都不怕，老闆只是笑而不語。 | Mittagszeit in Seoul. Deine Freundin sagt, ihr sei nichts zu scharf. Die Wirtin lächelt nur. | L'heure du déjeuner à Séoul. Ton amie dit que rien n'est trop épicé pour elle. La patronne se contente de sourire.
category: daily-life
level: 1
order: 13
films: episode
policy: public
poster: restaurant min_ji wink hold:hot-pepper

name cook: 사장님 | Owner | 店主 | Dueña | 老闆 | Wirtin | Patronne
name cashier: 직원 | Clerk | 店員 | Dependienta | 店員 | Verkäuferin | Vendeuse

// The film of the course "min-ji-life-1": first watched here, then played there.
episode spice-champion-1
title: 아주 맵게! | Extra Hot, Please | 激辛でお願いします | Muy picante, por favor | 請給我特辣 | Extra scharf, bitte | Très épicé, merci
description: Four tables, one cook, and a friend no chili has ever beaten. Or so she says. | テーブルは4つ、料理人はひとり。友だちは唐辛子に負けたことがありません。本人の話では。 | Cuatro mesas, una cocinera y una amiga a la que ningún picante ha vencido. Eso dice ella. | 四張桌子、一位老闆，還有一個從沒輸給辣椒的朋友。至少她是這麼說的。 | Vier Tische, eine Wirtin und eine Freundin, die noch keine Chili besiegt hat. Sagt sie. | Quatre tables, une patronne et une amie qu'aucun piment n'a jamais vaincue. C'est elle qui le dit.
words: 우유, 라면, 만두, 떡볶이, 물

place street
min_ji (glad wave): 지금 배고파요! 떡볶이 좋아해요? | I'm hungry! Do you like tteokbokki? | おなかがすきました！トッポッキは好きですか？ | ¡Tengo hambre! ¿Te gusta el tteokbokki? | 我現在好餓！你喜歡辣炒年糕嗎？ | Ich habe Hunger! Magst du Tteokbokki? | J'ai faim ! Tu aimes les tteokbokki ?
you: 네, 좋아해요. | Yes, I do. | はい、好きです。 | Sí, me gusta. | 嗯，喜歡。 | Ja, gern. | Oui, j'aime ça.
min_ji (wink fist): 저는 매운맛 챔피언이에요! | I'm the spice champion! | 私は激辛チャンピオンです！ | ¡Soy la campeona del picante! | 我是吃辣冠軍！ | Ich bin die Schärfe-Meisterin! | Je suis la championne du piment !
plays: min-ji-life-1 lunch
next: spice-champion-2

episode spice-champion-2
title: 우유, 빨리요! | Milk, Quick! | 牛乳、早く！ | ¡Leche, rápido! | 快，牛奶！ | Milch, schnell! | Du lait, vite !
description: Your friend's mouth is on fire, and only you can still talk. Find milk. | 友だちの口の中は大火事。まだ話せるのは、あなたひとり。牛乳を探しましょう。 | A tu amiga le arde la boca, y solo tú puedes hablar todavía. Busca leche. | 朋友的嘴巴著火了，現在還能說話的只有你。快去找牛奶。 | Deiner Freundin brennt der Mund, und nur du kannst noch sprechen. Finde Milch. | Ton amie a la bouche en feu, et il n'y a plus que toi pour parler. Trouve du lait.
words: 우유, 아이스크림, 바나나, 딸기, 친구

place restaurant
min_ji (surprised hold:hot-pepper): * 너무 매워요! | It's too spicy! | 辛すぎます！ | ¡Pica demasiado! | 太辣了！ | Das ist zu scharf! | C'est trop épicé !
cook (worried): 우유는 없어요. 가게에 있어요! | We have no milk. The shop does! | 牛乳はないんです。お店にありますよ！ | No tenemos leche. ¡En la tienda hay! | 我們沒有牛奶。商店裡有！ | Milch haben wir nicht. Im Laden gibt es welche! | Nous n'avons pas de lait. La supérette en a !
you: 제가 갈게요! | I'll go! | 私が行きます！ | ¡Voy yo! | 我去！ | Ich gehe! | J'y vais !
place shop
cashier (glad wave): 어서 오세요! | Welcome! | いらっしゃいませ！ | ¡Adelante! | 歡迎光臨！ | Willkommen! | Bienvenue !
plays: min-ji-life-1 rescue
