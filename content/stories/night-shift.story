course night-shift
title: The Night Shift | 深夜のシフト | El turno de noche | 大夜班 | Die Nachtschicht | Le service de nuit
description: Two in the morning at a convenience store. A dancer on a diet, his manager, and a shelf full of ramyeon. | 深夜2時のコンビニ。ダイエット中のダンサーと、そのマネージャー。そして、ラーメンの棚。 | Las dos de la madrugada en una tienda. Un bailarín a dieta, su mánager y un estante lleno de ramyeon. | 凌晨兩點的便利商店。減肥中的舞者、他的經紀人，還有一整櫃泡麵。 | Zwei Uhr nachts im Spätkauf. Ein Tänzer auf Diät, sein Manager und ein Regal voller Ramyeon. | Deux heures du matin à la supérette. Un danseur au régime, son manager et un rayon plein de ramyeon.
goal: Serve a customer and take the payment | お客さんを迎え、商品をすすめて会計をしよう | Saluda a un cliente, recomienda algo y cobra | 招呼客人、推薦商品並結帳 | Berate einen Kunden und kassiere | Accueille un client, conseille-le et encaisse
role: A late customer | 深夜のお客さん | Un cliente nocturno | 深夜的客人 | Ein später Kunde | Un client tardif
learner: Behind the counter | レジの店員 | Tras el mostrador | 櫃檯店員 | An der Kasse | Derrière la caisse
character: siyun
category: career/part-time
difficulty: beginner
style: polite
order: 3
emoji: 🏪
shared: yes

word 카드 [credit-card] | card | カード | tarjeta | 信用卡 | Bankkarte | carte bancaire
word 젓가락 [chopsticks] | chopsticks | 箸 | palillos | 筷子 | Stäbchen | baguettes
word 공짜 [free-button] | for free | 無料 | gratis | 免費 | gratis | gratuit
word 비밀 [shushing-face] | secret | 秘密 | secreto | 祕密 | Geheimnis | secret

scene counter
title: Just water | 水だけ | Solo agua | 只買水 | Nur Wasser | Juste de l'eau
intro: The door chimes. In comes a young man who has clearly been dancing for hours. | ドアのチャイムが鳴りました。何時間も踊ってきたらしい青年が入ってきます。 | Suena la puerta. Entra un joven que claramente lleva horas bailando. | 門鈴響了，走進一個顯然跳了好幾個小時舞的年輕人。 | Die Türglocke läutet. Herein kommt ein junger Mann, der offenbar stundenlang getanzt hat. | La porte tinte. Entre un jeune homme qui a visiblement dansé pendant des heures.
outro: He will be back tomorrow. Just for water. | 彼は明日も来るでしょう。水だけを買いに。 | Volverá mañana. Solo por agua. | 他明天還會再來。只是來買水。 | Er kommt morgen wieder. Nur wegen des Wassers. | Il reviendra demain. Juste pour de l'eau.
words: 물, 라면, 바나나, 도시락

place shop
shot do_min
> * 어서 오세요. | Welcome. | いらっしゃいませ。 | Adelante. | 歡迎光臨。 | Willkommen. | Bienvenue.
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
do_min (glad hold:banana): 좋아요. 바나나하고 도시락 주세요. | Good. A banana, please, and a boxed meal. | いいですね。バナナとお弁当をください。 | Bien. Un plátano y un almuerzo para llevar. | 好，請給我香蕉和便當。 | Gut. Eine Banane, bitte, und eine Lunchbox. | Très bien. Une banane et un panier-repas.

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

scene manager
title: Water again | また水だけ | Agua otra vez | 又是水 | Wieder nur Wasser | Encore de l'eau
intro: The next night, two o'clock. The door chimes. This time it is the dancer's manager, and he is never unprepared. | 次の日の深夜2時。チャイムが鳴りました。今度はダンサーのマネージャー。いつも準備は万全な人です。 | La noche siguiente, las dos. Suena la puerta. Esta vez es el mánager del bailarín, un hombre que lo tiene todo previsto. | 隔天凌晨兩點，門鈴又響了。這次來的是舞者的經紀人，一個永遠有備而來的人。 | Die nächste Nacht, zwei Uhr. Die Türglocke läutet. Diesmal ist es der Manager des Tänzers, ein Mann, der auf alles vorbereitet ist. | La nuit suivante, deux heures. La porte tinte. Cette fois, c'est le manager du danseur, un homme toujours prêt à tout.
outro: Two customers, two secrets, and still not one bottle of water sold. | お客さんふたり、秘密がふたつ。水は今夜も1本も売れませんでした。 | Dos clientes, dos secretos y ni una sola botella de agua vendida. | 兩位客人，兩個祕密，水還是一瓶都沒賣出去。 | Zwei Kunden, zwei Geheimnisse und noch immer keine Flasche Wasser verkauft. | Deux clients, deux secrets, et toujours pas une bouteille d'eau vendue.
words: 물, 라면, 젓가락, 공짜, 비밀

place shop
shot siyun
siyun (calm hold:briefcase): 물만 살 거예요. 라면은 안 먹어요. | I'm only buying water. I don't eat ramyeon. | 水だけ買います。ラーメンは食べません。 | Solo quiero agua. Yo no como ramyeon. | 我只買水。我不吃泡麵。 | Ich kaufe nur Wasser. Ramyeon esse ich nicht. | Je prends juste de l'eau. Je ne mange pas de ramyeon.
> * 물은 저기 있어요. | The water is over there. | 水はあちらです。 | El agua está allí. | 水在那邊。 | Das Wasser ist dort drüben. | L'eau est là-bas.
> 라면은 여기 있어요. | The ramyeon is over here. | ラーメンはこちらです。 | El ramyeon está aquí. | 泡麵在這邊。 | Ramyeon ist hier drüben. | Les ramyeon sont ici.
siyun (think): 음, 혹시 새로 나온 라면 있어요? | Hm, is there any new ramyeon, by any chance? | うーん、もしかして、新しいラーメンはありますか？ | Mmm, ¿hay por casualidad algún ramyeon nuevo? | 嗯，有沒有新出的泡麵？ | Hm, gibt es zufällig ein neues Ramyeon? | Hum, vous n'auriez pas de nouveaux ramyeon ?
> * 이거 새로 나왔어요. | This one is new. | これが新商品です。 | Este es nuevo. | 這個是新出的。 | Das hier ist neu. | Ceux-ci sont nouveaux. -> taste
> 이거 하나 사면 하나는 공짜예요. | Buy one of these and you get one free. | これは1つ買うと、もう1つ無料です。 | Si compra uno de estos, otro le sale gratis. | 這個買一送一。 | Kaufen Sie eins davon, ist das zweite gratis. | Pour un paquet acheté, le deuxième est gratuit.
siyun (shy hold:steaming-bowl): 공짜요? 그럼 어쩔 수 없네요. | Free? Then I have no choice. | 無料ですか？それなら、しかたないですね。 | ¿Gratis? Entonces no me queda otra. | 免費？那就沒辦法了。 | Gratis? Dann habe ich keine Wahl. | Gratuit ? Alors je n'ai pas le choix.
-> ask

# taste
siyun (love hold:steaming-bowl): 그럼 맛만 볼게요. 두 개 주세요. | Then I'll just have a taste. Two, please. | じゃあ、味見だけ。2つください。 | Entonces solo lo pruebo. Deme dos. | 那我嚐嚐味道就好。請給我兩碗。 | Dann koste ich nur mal. Zwei, bitte. | Alors je goûte, c'est tout. Deux, s'il vous plaît.

# ask
shot siyun close
siyun (worried): 그런데 오늘 도민 씨 왔어요? | By the way, has Vezid been here tonight? | ところで、今夜、Vezidさんは来ましたか？ | Por cierto, ¿ha venido Vezid esta noche? | 對了，Vezid今晚來過嗎？ | Übrigens, war Vezid heute Nacht schon hier? | Au fait, Vezid est passé ce soir ?
> * 그건 비밀이에요. | That's a secret. | それは秘密です。 | Eso es un secreto. | 那是祕密。 | Das ist ein Geheimnis. | Ça, c'est un secret. -> secret
> 아직 안 오셨어요. | Not yet. | まだいらしていません。 | Todavía no. | 他還沒來。 | Noch nicht. | Pas encore.
siyun (surprised): 아직이요? 그럼 매일 와요? | Not yet? So he comes every night? | まだ？じゃあ、毎晩来るんですか？ | ¿Todavía? O sea, ¿viene todas las noches? | 還沒？所以他每天都來？ | Noch nicht? Also kommt er jede Nacht? | Pas encore ? Alors il vient tous les soirs ?
-> door

# secret
siyun (wink thumb): 좋아요. 저도 비밀로 해 주세요. | Good. Then keep me a secret, too. | いいですね。私のことも秘密にしてください。 | Muy bien. Pues guarde también mi secreto. | 很好。那也請幫我保密。 | Gut. Dann verraten Sie mich bitte auch nicht. | Parfait. Alors gardez aussi mon secret.

# door
shot siyun do_min
do_min (surprised): 어? 매니저님! 여기서 뭐 하세요? | Oh! What are you doing here? | あれ？マネージャー！ここで何をしているんですか？ | ¿Eh? ¡Usted! ¿Qué hace aquí? | 咦？經紀人！你在這裡做什麼？ | Oh! Was machen Sie denn hier? | Hein ? Qu'est-ce que vous faites ici ?
siyun (calm): 물 사러 왔어요. 도민 씨는요? | I came to buy water. And you? | 水を買いに来ました。Vezidさんは？ | He venido a comprar agua. ¿Y tú? | 我來買水。你呢？ | Ich wollte Wasser kaufen. Und Sie? | Je suis venu acheter de l'eau. Et vous ?
do_min (shy): 저도 물 사러 왔어요. | I came to buy water, too. | 僕も水を買いに来ました。 | Yo también vengo a comprar agua. | 我也是來買水的。 | Ich wollte auch Wasser kaufen. | Moi aussi, je viens acheter de l'eau.
> * 젓가락도 드릴까요? | Would you like chopsticks, too? | お箸もおつけしますか？ | ¿Quieren también palillos? | 需要筷子嗎？ | Möchten Sie auch Stäbchen? | Vous voulez aussi des baguettes ? -> chopsticks
> 물 두 병 드릴까요? | Two bottles of water, then? | 水を2本ですね？ | ¿Les doy dos botellas de agua? | 那要兩瓶水嗎？ | Also zwei Flaschen Wasser? | Alors, deux bouteilles d'eau ?
do_min (laugh point): 아니요, 라면 물이요! 뜨거운 물이요! | No, water for the ramyeon! Hot water! | いえ、ラーメンの水です！お湯ですよ！ | No, ¡agua para el ramyeon! ¡Agua caliente! | 不，是泡麵的水！熱水！ | Nein, Wasser fürs Ramyeon! Heißes Wasser! | Non, de l'eau pour les ramyeon ! De l'eau chaude !
-> next

# chopsticks
siyun (shy hold:chopsticks): 네, 두 개 주세요. 우리는 서로 못 본 거예요. | Yes, two pairs, please. And we never saw each other. | はい、2膳ください。私たちは会わなかったことにしましょう。 | Sí, dos pares, por favor. Y nosotros no nos hemos visto. | 好，請給我們兩雙。我們沒見過面喔。 | Ja, zwei Paar, bitte. Und wir haben uns nie gesehen. | Oui, deux paires, s'il vous plaît. Et on ne s'est jamais vus.
