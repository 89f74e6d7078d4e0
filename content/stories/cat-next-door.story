drama cat-next-door
title: 옆집 고양이 | The Cat Next Door | となりの猫 | El gato de al lado | 隔壁的貓 | Die Katze von nebenan | Le chat d'à côté
description: A cat moves in with you. Its owner is not far behind. | 猫が部屋に入ってきました。飼い主もすぐにやって来ます。 | Un gato se instala en tu casa. Su dueño no tarda en llegar. | 一隻貓住進了你家，牠的主人隨後就到。 | Eine Katze zieht bei dir ein. Ihr Besitzer lässt nicht lange auf sich warten. | Un chat s'installe chez toi. Son maître n'est pas loin.
category: basic-korean
level: 1
order: 12
films: episode
policy: public
poster: hallway do_min love hold:cat

// The film of the course "do-min-life-1": first watched here, then played there.
episode cat-next-door-1
title: 누구세요? | A Knock at the Door | ノックの音 | Llaman a la puerta | 有人敲門 | Es klopft | On frappe à la porte
description: Your first evening in an apartment of your own. A cat has strolled in and won't leave. | 初めてのひとり暮らしの夜。猫が入ってきて、帰ろうとしません。 | Tu primera noche en tu propio apartamento. Un gato se ha colado y no quiere irse. | 搬進自己房間的第一晚，一隻貓溜進來不肯走。 | Dein erster Abend in der eigenen Wohnung. Eine Katze ist hereinspaziert und will nicht gehen. | Ta première soirée dans ton propre appartement. Un chat est entré et refuse de partir.
words: 안녕하세요, 고양이, 강아지, 모자, 만두

place home
show cat
do_min: 만두야! 어디 있어? | Mandu! Where are you? | マンドゥ！どこにいるの？ | ¡Mandu! ¿Dónde estás? | 餃子！你在哪裡？ | Mandu! Wo bist du? | Mandu ! Où es-tu ?
you: * 고양이가 있어요! | There's a cat! | 猫がいます！ | ¡Hay un gato! | 有一隻貓！ | Da ist eine Katze! | Il y a un chat !
plays: do-min-life-1 knock
next: cat-next-door-2

episode cat-next-door-2
title: 제가 살게요 | His Treat | 彼のおごり | Invita él | 他請客 | Er lädt ein | C'est lui qui invite
description: Vezid is paying, and you order first. Only his wallet hasn't come along. | Vezidのおごりで、注文はあなたから。でも、財布がついて来ていません。 | Paga Vezid, y tú pides primero. Solo falta su cartera. | Vezid請客，你先點。只是他的錢包沒跟來。 | Vezid zahlt, und du bestellst zuerst. Nur sein Geldbeutel ist nicht mitgekommen. | Vezid paie, et tu commandes d'abord. Seul son portefeuille n'est pas venu.
words: 커피, 우유, 케이크, 지갑, 가방

place cafe
jia (glad wave): 어서 오세요! | Welcome! | いらっしゃいませ！ | ¡Adelante! | 歡迎光臨！ | Willkommen! | Bienvenue !
plays: do-min-life-1 treat
next: cat-next-door-3

episode cat-next-door-3
title: 만두의 계획 | Mandu Has a Plan | マンドゥの作戦 | Mandu tiene un plan | 餃子的計畫 | Mandus Plan | Mandu a un plan
description: Mandu is asleep on your pillow again. This time it is you who knocks. | マンドゥがまたあなたの枕で寝ています。今度はあなたがノックする番です。 | Mandu vuelve a dormir en tu almohada. Esta vez llamas tú a la puerta. | 餃子又睡在你的枕頭上。這次換你去敲門。 | Mandu schläft wieder auf deinem Kissen. Diesmal klopfst du. | Mandu dort encore sur ton oreiller. Cette fois, c'est toi qui frappes.
words: 집, 친구, 라면, 죄송합니다, 만두

place home
do_min (surprised): 어? 무슨 일이에요? | Huh? What's the matter? | あれ？どうしましたか？ | ¿Eh? ¿Qué pasa? | 咦？怎麼了？ | Oh, was ist los? | Tiens ? Qu'est-ce qu'il y a ?
plays: do-min-life-1 friends
