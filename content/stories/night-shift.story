simulation night-shift
title: The Night Shift | 深夜のシフト | El turno de noche | 大夜班 | Die Nachtschicht | Le service de nuit
description: Two in the morning at a convenience store. Your only customer is on a diet, he says. | 深夜2時のコンビニ。たったひとりのお客さんは、ダイエット中だそうです。 | Las dos de la madrugada en una tienda. Tu único cliente dice que está a dieta. | 凌晨兩點的便利商店。唯一的客人說他正在減肥。 | Zwei Uhr nachts im Spätkauf. Dein einziger Kunde ist auf Diät, sagt er. | Deux heures du matin à la supérette. Ton seul client dit qu'il est au régime.
goal: Serve a customer and take the payment | お客さんを迎え、商品をすすめて会計をしよう | Saluda a un cliente, recomienda algo y cobra | 招呼客人、推薦商品並結帳 | Berate einen Kunden und kassiere | Accueille un client, conseille-le et encaisse
role: A late customer | 深夜のお客さん | Un cliente nocturno | 深夜的客人 | Ein später Kunde | Un client tardif
learner: Behind the counter | レジの店員 | Tras el mostrador | 櫃檯店員 | An der Kasse | Derrière la caisse
character: do_min
category: career/part-time
difficulty: beginner
style: polite
order: 3
emoji: 🏪

word 카드 [credit-card] | card | カード | tarjeta | 信用卡 | Karte | carte

scene counter
title: Just water | 水だけ | Solo agua | 只買水 | Nur Wasser | Juste de l'eau
intro: The door chimes. In comes a young man who has clearly been dancing for hours. | ドアのチャイムが鳴りました。何時間も踊ってきたらしい青年が入ってきます。 | Suena la puerta. Entra un joven que claramente lleva horas bailando. | 門鈴響了，走進一個顯然跳了好幾個小時舞的年輕人。 | Die Türglocke läutet. Herein kommt ein junger Mann, der offenbar stundenlang getanzt hat. | La porte tinte. Entre un jeune homme qui a visiblement dansé pendant des heures.
outro: He will be back tomorrow. Just for water. | 彼は明日も来るでしょう。水だけを買いに。 | Volverá mañana. Solo a por agua. | 他明天還會再來。只是來買水。 | Er kommt morgen wieder. Nur wegen des Wassers. | Il reviendra demain. Juste pour de l'eau.
words: 물, 라면, 바나나, 도시락, 카드

place shop
shot do_min
> * 어서 오세요. | Welcome. | いらっしゃいませ。 | Buenas noches, adelante. | 歡迎光臨。 | Willkommen. | Bonsoir, bienvenue.
> * 뭐 찾으세요? | What are you looking for? | 何をお探しですか？ | ¿Qué busca? | 請問要找什麼？ | Was suchen Sie? | Que cherchez-vous ?
do_min (tired hold:droplet): 물만 살 거예요. 다이어트 중이거든요. | I'm only buying water. I'm on a diet, you see. | 水だけ買います。ダイエット中なんです。 | Solo quiero agua. Es que estoy a dieta. | 我只買水，因為我在減肥。 | Ich kaufe nur Wasser. Ich bin nämlich auf Diät. | Je prends juste de l'eau. Je suis au régime.
shot do_min close
do_min (shy): 그런데 혹시 살 안 찌는 음식 있어요? | But do you happen to have food that isn't fattening? | ところで、太らない食べ物はありますか？ | Pero ¿no tendrá algo que no engorde? | 不過，有沒有吃了不會胖的東西？ | Aber haben Sie zufällig etwas, das nicht dick macht? | Mais vous n'auriez pas quelque chose qui ne fait pas grossir ?
> 바나나는 어떠세요? | How about a banana? | バナナはいかがですか？ | ¿Qué le parece un plátano? | 香蕉怎麼樣？ | Wie wäre es mit einer Banane? | Que diriez-vous d'une banane ? -> banana
> 이 라면이 제일 맛있어요. | This ramyeon is the tastiest. | このラーメンが一番おいしいです。 | Este ramyeon es el más rico. | 這款泡麵最好吃。 | Dieses Ramyeon schmeckt am besten. | Ces ramyeon sont les meilleurs.
shot do_min
do_min (love hold:steaming-bowl): 맛있게 먹으면 살 안 찌죠? 주세요! | It isn't fattening if you enjoy it, right? I'll take it! | おいしく食べれば太りませんよね？ください！ | Si se disfruta no engorda, ¿no? ¡Me lo llevo! | 吃得開心就不會胖吧？我要了！ | Was schmeckt, macht nicht dick, oder? Her damit! | Si on se régale, ça ne fait pas grossir, hein ? Je prends !
-> pay

# banana
do_min (glad hold:banana): 좋아요. 바나나하고 도시락 주세요. | Good. A banana, please, and a boxed meal. | いいですね。バナナとお弁当をください。 | Bien. Un plátano y una bandeja de comida. | 好，請給我香蕉和便當。 | Gut. Eine Banane, bitte, und eine Lunchbox. | Très bien. Une banane et un plateau-repas.

# pay
do_min (calm hold:credit-card): 전부 얼마예요? | How much is it altogether? | 全部でいくらですか？ | ¿Cuánto es todo? | 總共多少錢？ | Was macht das zusammen? | Ça fait combien en tout ?
> * 오천 원입니다. | That's five thousand won. | 5千ウォンです。 | Son cinco mil wones. | 五千韓元。 | Das macht fünftausend Won. | Ça fait cinq mille wons.
> 오천 원이요. 봉투 필요하세요? | Five thousand won. Do you need a bag? | 5千ウォンです。袋はご利用ですか？ | Cinco mil wones. ¿Necesita bolsa? | 五千韓元。需要袋子嗎？ | Fünftausend Won. Brauchen Sie eine Tüte? | Cinq mille wons. Vous voulez un sac ?
do_min (wink point): 여기서 먹고 갈게요. 매니저님한테는 비밀이에요! | I'll eat it here. Don't tell my manager! | ここで食べていきます。マネージャーには秘密ですよ！ | Me lo como aquí. ¡No se lo diga a mi mánager! | 我在這裡吃。別告訴我的經紀人！ | Ich esse es gleich hier. Kein Wort zu meinem Manager! | Je mange sur place. Pas un mot à mon manager !
> 걱정하지 마세요. | Don't worry. | ご心配なく。 | No se preocupe. | 別擔心。 | Keine Sorge. | Ne vous inquiétez pas. -> safe
> 혹시 저분이세요? | Is that him, by any chance? | もしかして、あの方ですか？ | ¿No será aquel señor? | 該不會是那一位吧？ | Ist das zufällig der Herr dort? | Ce ne serait pas ce monsieur ?
shot do_min siyun
siyun (shy hold:steaming-bowl): 우리 오늘 서로 못 본 걸로 해요. | Let's say we never saw each other tonight. | 今夜はお互い、見なかったことにしましょう。 | Digamos que esta noche no nos hemos visto. | 今晚就當作我們沒見過面吧。 | Sagen wir, wir haben uns heute nicht gesehen. | Disons qu'on ne s'est pas vus ce soir.
-> next

# safe
shot do_min
do_min (laugh wave): 고마워요. 아, 물을 안 샀네요! | Thanks. Oh, I forgot to buy the water! | ありがとう。あ、水を買い忘れました！ | Gracias. ¡Uy, no he comprado el agua! | 謝謝。啊，我忘了買水！ | Danke. Oh, ich habe das Wasser vergessen! | Merci. Ah, j'ai oublié l'eau !
