course do-min-life-1
title: The Cat Next Door | となりの猫 | El gato de al lado | 隔壁的貓 | Die Katze von nebenan | Le chat d'à côté
description: A cat moves in with you. Its owner is not far behind. | 猫が部屋に入ってきました。飼い主もすぐにやって来ます。 | Un gato se instala en tu casa. Su dueño no tarda en llegar. | 一隻貓住進了你家，牠的主人隨後就到。 | Eine Katze zieht bei dir ein. Ihr Besitzer lässt nicht lange auf sich warten. | Un chat s'installe chez toi. Son maître n'est pas loin.
goal: Greet your neighbor, order a drink and make a friend | あいさつして飲み物を注文し、友だちになろう | Saluda a tu vecino, pide una bebida y haz un amigo | 向鄰居打招呼並點杯飲料 | Begrüße den Nachbarn und bestelle ein Getränk | Salue ton voisin et commande une boisson
role: Your neighbor | となりの人 | Tu vecino | 你的鄰居 | Dein Nachbar | Ton voisin
learner: New in the building | 引っ越してきたばかりの人 | Acabas de mudarte | 剛搬來的住戶 | Neu im Haus | Tu viens d'emménager
character: do_min
category: life/neighbours
difficulty: absolute_beginner
style: polite
order: 1
emoji: 🐈

word 지갑 [purse] | wallet | 財布 | cartera | 錢包 | Geldbeutel | portefeuille
word 가방 [backpack] | bag | かばん | bolso, maleta | 包包、行李 | Tasche, Koffer | sac, valise
word 집 [house] | home | 家 | casa | 家 | Zuhause | maison

scene knock
title: A knock at the door | ノックの音 | Llaman a la puerta | 有人敲門 | Es klopft | On frappe à la porte
intro: Your first evening in your new apartment. A cat has strolled in and won't leave. Then somebody knocks. | 新しい部屋での初めての夜。猫が入ってきて、帰ろうとしません。そのとき、ノックの音が。 | Tu primera noche en tu nueva casa. Un gato se ha colado y no quiere irse. Entonces llaman a la puerta. | 搬進新家的第一晚，一隻貓溜進來不肯走。這時有人敲門。 | Dein erster Abend in der neuen Wohnung. Eine Katze ist hereinspaziert und will nicht gehen. Da klopft es. | Ta première soirée dans ton nouvel appartement. Un chat est entré et refuse de partir. Soudain, on frappe.
outro: The cat is home, and somebody owes you a coffee. | 猫は家に帰り、コーヒーをごちそうしてもらうことになりました。 | El gato ha vuelto a casa y alguien te debe un café. | 貓回家了，還有人欠你一杯咖啡。 | Die Katze ist zu Hause, und jemand schuldet dir einen Kaffee. | Le chat est rentré, et quelqu'un te doit un café.
words: 안녕하세요, 고양이, 강아지, 모자

place hallway
do_min (worried wave): 저기요, 안녕하세요! | Excuse me, hello! | すみません、こんにちは！ | Perdona, ¡hola! | 不好意思，你好！ | Entschuldigung, hallo! | Excusez-moi, bonjour !
> * 안녕하세요! | Hello! | こんにちは！ | ¡Hola! | 你好！ | Hallo! | Bonjour ! -> ask
> 누구세요? | Who are you? | どなたですか？ | ¿Quién eres? | 請問你是誰？ | Wer sind Sie? | Qui êtes-vous ?
do_min (shy bow): 아, 죄송합니다. 옆집 사람이에요. | Oh, sorry. I'm from next door. | あ、すみません。となりの者です。 | Ah, perdona. Soy el vecino de al lado. | 啊，對不起。我是隔壁的鄰居。 | Oh, Entschuldigung. Ich bin von nebenan. | Oh, pardon. Je suis le voisin d'à côté.

# ask
do_min (worried): 혹시 여기 고양이 있어요? | Is there a cat here, by any chance? | もしかして、ここに猫がいますか？ | ¿Por casualidad hay un gato aquí? | 請問這裡有貓嗎？ | Ist hier zufällig eine Katze? | Il n'y aurait pas un chat ici ?
> * 네, 있어요. | Yes, there is. | はい、います。 | Sí, hay uno. | 對，有。 | Ja, hier ist eine. | Oui, il y en a un. -> found
> 아니요, 없어요. | No, there isn't. | いいえ、いません。 | No, no hay. | 不，沒有。 | Nein, hier ist keine. | Non, il n'y en a pas.

# fib
show cat
do_min: 그럼 저건 뭐예요? | Then what is that? | じゃあ、あれは何ですか？ | Entonces, ¿qué es eso? | 那麼，那是什麼？ | Und was ist dann das da? | Alors, c'est quoi, ça ?
> 고양이예요. 죄송합니다. | It's a cat. I'm sorry. | 猫です。すみません。 | Es un gato. Lo siento. | 是貓。對不起。 | Eine Katze. Entschuldigung. | C'est un chat. Pardon. -> found
> 제 모자예요. | It's my hat. | 私の帽子です。 | Es mi gorro. | 是我的帽子。 | Das ist meine Mütze. | C'est mon chapeau.
do_min (laugh): 모자에 꼬리가 있어요? | Your hat has a tail? | 帽子にしっぽがあるんですか？ | ¿Tu gorro tiene cola? | 帽子有尾巴嗎？ | Ihre Mütze hat einen Schwanz? | Votre chapeau a une queue ?
-> ask

# found
do_min (love hold:cat): 만두야! 여기 있었구나! | Mandu! So this is where you were! | マンドゥ！ここにいたんだね！ | ¡Mandu! ¡Así que estabas aquí! | 餃子！原來你在這裡！ | Mandu! Hier steckst du also! | Mandu ! Tu étais donc là !
shot do_min close
do_min (glad): 감사합니다. 고양이 좋아해요? | Thank you. Do you like cats? | ありがとうございます。猫は好きですか？ | Gracias. ¿Te gustan los gatos? | 謝謝。你喜歡貓嗎？ | Danke. Mögen Sie Katzen? | Merci. Vous aimez les chats ?
> * 네, 좋아해요. | Yes, I like them. | はい、好きです。 | Sí, me gustan. | 對，我喜歡。 | Ja, ich mag sie. | Oui, je les aime bien. -> invite
> 저는 강아지를 좋아해요.
do_min (surprised): 쉿! 만두가 듣고 있어요. | Shh! Mandu can hear you. | しーっ！マンドゥに聞こえますよ。 | ¡Chis! Que Mandu te oye. | 噓！餃子會聽到。 | Pst! Mandu hört mit. | Chut ! Mandu vous entend.

# invite
shot do_min
do_min (wink thumb): 내일 제가 커피 살게요! | I'll buy you a coffee tomorrow! | 明日、コーヒーをごちそうしますね！ | ¡Mañana te invito a un café! | 明天我請你喝咖啡！ | Morgen lade ich Sie auf einen Kaffee ein! | Demain, je vous offre un café !

scene treat
title: His treat | 彼のおごり | Invita él | 他請客 | Er lädt ein | C'est lui qui invite
intro: The next morning, at the café on the corner. Vezid is paying, and you order first. | 翌朝、角のカフェで。Vezidのおごりです。まずはあなたから注文しましょう。 | A la mañana siguiente, en la cafetería de la esquina. Paga Vezid, y tú pides primero. | 隔天早上，在轉角的咖啡廳。Vezid請客，你先點。 | Am nächsten Morgen im Café an der Ecke. Vezid zahlt, und du bestellst zuerst. | Le lendemain matin, au café du coin. Vezid paie, et tu commandes d'abord.
outro: Your first order in Korean, and it came with cake. | 韓国語で初めての注文。ケーキまで付いてきました。 | Tu primer pedido en coreano, y con pastel. | 第一次用韓文點餐，還吃到了蛋糕。 | Deine erste Bestellung auf Koreanisch, und Kuchen gab es auch. | Ta première commande en coréen, avec du gâteau en prime.
words: 커피, 우유, 케이크, 지갑, 가방

place cafe
shot jia
> * 커피 주세요. -> coffee
> 우유 주세요. -> milk
jia (glad ok): 네, 잠시만요. | Sure, one moment. | はい、少々お待ちください。 | Claro, un momento. | 好的，請稍等。 | Gern, einen Moment. | Bien sûr, un instant.

# coffee
jia (glad hold:hot-beverage): 커피 나왔습니다. | Here is your coffee. | コーヒー、お待たせしました。 | Aquí tiene su café. | 您的咖啡好了。 | Hier ist Ihr Kaffee. | Voici votre café.
-> cake

# milk
jia (glad hold:glass-of-milk): 우유 나왔습니다. | Here is your milk. | 牛乳、お待たせしました。 | Aquí tiene su leche. | 您的牛奶好了。 | Hier ist Ihre Milch. | Voici votre lait.

# cake
shot do_min jia
do_min (glad point): 케이크도 주세요. 얼마예요? | Cake too, please. How much is it? | ケーキもください。いくらですか？ | Y pastel, por favor. ¿Cuánto es? | 也請給我蛋糕。多少錢？ | Kuchen auch, bitte. Was macht das? | Du gâteau aussi, s'il vous plaît. C'est combien ?
jia: 만 원입니다. | That's ten thousand won. | 1万ウォンです。 | Son diez mil wones. | 一萬韓元。 | Zehntausend Won. | Ça fait dix mille wons.
shot do_min close
do_min (surprised): 어? 지갑이 없어요! | Huh? My wallet is gone! | あれ？財布がありません！ | ¿Eh? ¡No tengo la cartera! | 咦？錢包不見了！ | Oh nein! Mein Geldbeutel ist weg! | Hein ? Je n'ai pas mon portefeuille !
> * 가방에 있어요? | Is it in your bag? | かばんにありますか？ | ¿Está en tu bolso? | 在包包裡嗎？ | Ist er in der Tasche? | Il est dans ton sac ? -> bag
> * 제가 살게요. | It's on me. | 私がおごります。 | Invito yo. | 我來請客。 | Ich lade dich ein. | C'est moi qui invite.
shot do_min
do_min (shy bow): 죄송합니다. 다음에는 꼭 제가 살게요. | I'm sorry. Next time it's on me, I promise. | すみません。次は必ず僕がおごります。 | Lo siento. La próxima vez invito yo, seguro. | 對不起。下次一定我請。 | Entschuldigung. Nächstes Mal zahle ganz bestimmt ich. | Pardon. La prochaine fois, c'est moi, promis.
-> eat

# bag
show cat-face
do_min: 가방에? 어, 만두야! | In my bag? Oh, Mandu! | かばんに？あっ、マンドゥ！ | ¿En el bolso? ¡Anda, Mandu! | 包包裡？啊，餃子！ | In der Tasche? Oh, Mandu! | Dans mon sac ? Oh, Mandu !
shot do_min
do_min (laugh hold:purse): 지갑이 만두 밑에 있어요! | The wallet is under Mandu! | 財布がマンドゥの下にあります！ | ¡La cartera está debajo de Mandu! | 錢包在餃子下面！ | Der Geldbeutel liegt unter Mandu! | Le portefeuille est sous Mandu !

# eat
do_min (glad hold:shortcake): 케이크 같이 먹어요! | Let's share the cake! | ケーキ、一緒に食べましょう！ | ¡Compartamos el pastel! | 一起吃蛋糕吧！ | Essen wir den Kuchen zusammen! | Partageons le gâteau !
> 감사합니다! | Thank you! | ありがとうございます！ | ¡Gracias! | 謝謝！ | Danke! | Merci ! -> next
> 잘 먹겠습니다! | Thank you for the meal! | いただきます！ | ¡Buen provecho! | 我要開動了！ | Guten Appetit! | Je vais me régaler ! -> next

scene friends
title: Mandu has a plan | マンドゥの作戦 | Mandu tiene un plan | 餃子的計畫 | Mandus Plan | Mandu a un plan
intro: That night Mandu is asleep on your pillow again. This time it is you who knocks. | その夜、マンドゥがまたあなたの枕で寝ています。今度はあなたがノックする番です。 | Esa noche, Mandu vuelve a dormir en tu almohada. Esta vez llamas tú a la puerta. | 那天晚上，餃子又睡在你的枕頭上。這次換你去敲門。 | Am Abend schläft Mandu wieder auf deinem Kissen. Diesmal klopfst du. | Ce soir-là, Mandu dort encore sur ton oreiller. Cette fois, c'est toi qui frappes.
outro: Two days in the building, two friends. One of them has a tail. | 引っ越して2日で、友だちがふたり。ひとりにはしっぽがあります。 | Dos días en el edificio, dos amigos. Uno de ellos tiene cola. | 搬來兩天，交了兩個朋友，其中一個有尾巴。 | Zwei Tage im Haus, zwei Freunde. Einer davon hat Schnurrhaare. | Deux jours dans l'immeuble, deux amis. L'un d'eux a des moustaches.
words: 집, 친구, 라면, 죄송합니다, 만두
clips: 2 1

place home
shot do_min
> 만두 여기 있어요. | Here is Mandu. | マンドゥはここにいます。 | Aquí está Mandu. | 餃子在這裡。 | Hier ist Mandu. | Voilà Mandu.
> 만두가 우리 집에 왔어요. | Mandu came to my place. | マンドゥがうちに来ました。 | Mandu ha venido a mi casa. | 餃子跑來我家了。 | Mandu ist zu mir gekommen. | Mandu est venu chez moi.
do_min (surprised hold:cat): 또요? 정말 죄송합니다! | Again? I'm so sorry! | またですか？本当にすみません！ | ¿Otra vez? ¡Lo siento mucho! | 又來了？真的很抱歉！ | Schon wieder? Das tut mir wirklich leid! | Encore ? Je suis vraiment désolé !
> * 괜찮아요. | It's all right. | 大丈夫です。 | No pasa nada. | 沒關係。 | Das macht nichts. | Ce n'est pas grave.
> 만두는 제 친구예요. | Mandu is my friend. | マンドゥは私の友だちです。 | Mandu es mi amigo. | 餃子是我的朋友。 | Mandu und ich sind Freunde. | Mandu est mon ami.
do_min (think): 만두는 벌써 친구가 생겼네요. | So Mandu has already made a friend. | マンドゥにはもう友だちができたんですね。 | Así que Mandu ya ha hecho amistad. | 餃子已經交到朋友了呢。 | Mandu hat also schon Freundschaft geschlossen. | Mandu s'est donc déjà lié d'amitié.
shot do_min close
do_min (shy): 우리도 친구 할까요? | Shall we be friends, too? | 僕たちも友だちになりませんか？ | ¿Y si nos hacemos amigos también? | 我們也當朋友好嗎？ | Wollen wir auch Freunde sein? | Et si on devenait amis, nous aussi ?
> * 네, 좋아요! | Yes, I'd like that! | はい、ぜひ！ | ¡Sí, me encantaría! | 好啊！ | Ja, gern! | Oui, avec plaisir ! -> yes
> * 라면 있어요? | Do you have ramyeon? | ラーメンはありますか？ | ¿Tienes ramyeon? | 有泡麵嗎？ | Hast du Ramyeon? | Tu as des ramyeon ?
shot do_min
do_min (laugh hold:steaming-bowl): 그럼요! 두 개 있어요. | Of course! I have two. | もちろん！2つありますよ。 | ¡Claro! Tengo dos. | 當然！有兩包。 | Na klar! Ich habe zwei. | Bien sûr ! J'en ai deux.
do_min (wink thumb): 같이 먹으면 친구예요! | If we eat together, we're friends! | 一緒に食べたら友だちです！ | ¡Si comemos juntos, somos amigos! | 一起吃飯就是朋友了！ | Wer zusammen isst, ist befreundet! | Si on mange ensemble, on est amis !
-> next

# yes
shot do_min
do_min (laugh cheer): 와! 오늘부터 친구예요! | Yay! We're friends from today! | やった！今日から友だちです！ | ¡Bien! ¡Desde hoy somos amigos! | 哇！從今天起就是朋友了！ | Juhu! Ab heute sind wir Freunde! | Youpi ! À partir d'aujourd'hui, on est amis !
