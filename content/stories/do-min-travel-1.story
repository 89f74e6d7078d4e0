course do-min-travel-1
title: The Wrong Suitcase | 違うスーツケース | La maleta equivocada | 拿錯的行李箱 | Der falsche Koffer | La mauvaise valise
description: You land in Korea with a suitcase full of kimchi. You didn't pack any. | 韓国に着くと、スーツケースはキムチでいっぱい。入れた覚えはありません。 | Aterrizas en Corea con una maleta llena de kimchi. Tú no metiste ninguno. | 你抵達韓國，行李箱裡全是泡菜，但你根本沒帶泡菜。 | Du landest in Korea mit einem Koffer voller Kimchi. Eingepackt hast du keines. | Tu atterris en Corée avec une valise pleine de kimchi. Tu n'en avais pas mis.
goal: Get your bag back, find your hotel and check in | かばんを取り戻し、ホテルにチェックインしよう | Recupera tu maleta y encuentra el hotel | 拿回行李並找到飯店 | Hol deinen Koffer zurück und finde dein Hotel | Récupère ta valise et trouve ton hôtel
role: The friend who meets you | 迎えに来た友だち | El amigo que va a recogerte | 來接機的朋友 | Der Freund, der dich abholt | L'ami qui vient te chercher
learner: Just landed | 着いたばかりの旅行者 | Acabas de aterrizar | 剛下飛機的旅客 | Gerade gelandet | Tu viens d'atterrir
character: do_min
category: travel/arrival
difficulty: absolute_beginner beginner
style: polite
order: 1
emoji: 🧳

name traveller: 할머니 | Old lady | おばあさん | Señora | 老奶奶 | Alte Dame | Vieille dame
name officer: 경찰 | Police officer | 警察官 | Policía | 警察 | Polizist | Policier

scene airport
title: Whose kimchi? | 誰のキムチ？ | ¿De quién es? | 這是誰的泡菜？ | Wessen Kimchi? | À qui ce kimchi ?
intro: Vezid is waiting at arrivals. Your suitcase feels heavier than it did at home. | 到着ロビーでVezidが待っています。スーツケースが、家を出たときより重い気がします。 | Vezid te espera en llegadas. Tu maleta pesa más que en casa. | Vezid在入境大廳等你。行李箱好像比出門時重。 | Vezid wartet in der Ankunftshalle. Dein Koffer ist schwerer als zu Hause. | Vezid t'attend aux arrivées. Ta valise est plus lourde qu'au départ.
outro: You have your own suitcase again, and a jar of kimchi. | 自分のスーツケースが戻り、キムチまでもらいました。 | Vuelves a tener tu maleta, y un tarro de kimchi. | 你拿回了自己的行李箱，還多了一罐泡菜。 | Du hast deinen Koffer wieder, und dazu ein Glas Kimchi. | Tu as retrouvé ta valise, avec un pot de kimchi en plus.
words: 가방, 김치, 할머니, 죄송합니다

place airport
do_min (glad wave): 여기예요! 한국에 잘 왔어요! | Over here! Welcome to Korea! | こっちです！韓国へようこそ！ | ¡Aquí! ¡Qué bien que estés en Corea! | 這邊！歡迎來到韓國！ | Hier drüben! Willkommen in Korea! | Par ici ! Bienvenue en Corée !
do_min (think hold:luggage): 어? 가방에 김치 있어요? | Huh? Is there kimchi in your bag? | あれ？かばんにキムチが入っていますか？ | ¿Eh? ¿Llevas kimchi en la maleta? | 咦？行李箱裡有泡菜嗎？ | Hm? Hast du Kimchi im Koffer? | Hein ? Il y a du kimchi dans ta valise ?
> 아니요, 없어요. | No, there isn't. | いいえ、ありません。 | No, no llevo. | 不，沒有。 | Nein, habe ich nicht. | Non, il n'y en a pas.
> 김치요? | Kimchi? | キムチですか？ | ¿Kimchi? | 泡菜？ | Kimchi? | Du kimchi ?
show kimchi
do_min: 보세요. 다 김치예요! | Look. It's all kimchi! | 見てください。全部キムチです！ | Mira. ¡Es todo kimchi! | 你看，全都是泡菜！ | Schau. Alles Kimchi! | Regarde. Il n'y a que du kimchi !
> * 제 가방이 아니에요. | That's not my bag. | 私のかばんではありません。 | No es mi maleta. | 這不是我的行李。 | Das ist nicht mein Koffer. | Ce n'est pas ma valise. -> owner
> * 도와주세요. | Please help me. | 助けてください。 | Ayúdame, por favor. | 請幫幫我。 | Bitte helfen Sie mir. | Aidez-moi, s'il vous plaît.
officer (calm point): 가방이요? 저 할머니도 가방을 찾고 계세요. | A bag? That lady is looking for her bag, too. | かばんですか？あのおばあさんも、かばんをお探しです。 | ¿Una maleta? Esa señora también busca la suya. | 行李嗎？那位奶奶也在找行李。 | Ein Koffer? Die Dame dort sucht ihren auch. | Une valise ? Cette dame cherche aussi la sienne.

# owner
traveller (worried hold:luggage): 아이고, 내 김치! 이 가방은 누구 거예요? | Oh dear, my kimchi! And whose bag is this? | まあ、私のキムチ！このかばんは誰の？ | ¡Ay, mi kimchi! ¿Y esta maleta de quién es? | 哎呀，我的泡菜！這個行李是誰的？ | Ach je, mein Kimchi! Und wem gehört dieser Koffer? | Oh là là, mon kimchi ! Et cette valise, elle est à qui ?
> * 제 가방이에요. | It's my bag. | 私のかばんです。 | Es mi maleta. | 是我的行李。 | Das ist mein Koffer. | C'est ma valise.
> 제 거예요. 죄송합니다. | It's mine. I'm sorry. | 私のです。すみません。 | Es mía. Lo siento. | 是我的，對不起。 | Das ist meiner. Entschuldigung. | C'est la mienne. Pardon.
shot do_min traveller
traveller (love hold:kimchi): 고마워요. 김치 하나 가져가요! | Thank you. Take some kimchi with you! | ありがとう。キムチをひとつ持っていって！ | Gracias. ¡Llévese un tarro de kimchi! | 謝謝你。帶一罐泡菜走吧！ | Danke. Nehmen Sie ein Glas Kimchi mit! | Merci. Prenez donc un pot de kimchi !
shot do_min
do_min (wink thumb): 이제 호텔에 가요. 제가 길을 알아요! | Now to the hotel. I know the way! | じゃあ、ホテルに行きましょう。僕は道を知っています！ | Ahora, al hotel. ¡Yo me sé el camino! | 現在去飯店吧。我認得路！ | Jetzt zum Hotel. Ich kenne den Weg! | Maintenant, à l'hôtel. Je connais le chemin !

scene hotel
title: He knows the way | 道なら任せて | Él se sabe el camino | 他說他認得路 | Er kennt den Weg | Il connaît le chemin
intro: Vezid has lived in Seoul all his life. You have passed the same pharmacy three times. | Vezidはソウル生まれのソウル育ち。同じ薬局の前を通るのは、これで3回目です。 | Vezid ha vivido siempre en Seúl. Ya has pasado tres veces por la misma farmacia. | Vezid從小住在首爾，而你們已經第三次經過同一家藥局。 | Vezid lebt schon immer in Seoul. Ihr kommt zum dritten Mal an derselben Apotheke vorbei. | Vezid vit à Séoul depuis toujours. Vous passez pour la troisième fois devant la même pharmacie.
outro: One day in Korea, and you are already the guide. | 韓国に来て1日目。案内役はもうあなたです。 | Un día en Corea y ya haces de guía. | 來韓國第一天，你已經成了嚮導。 | Ein Tag in Korea, und schon zeigst du den Weg. | Un jour en Corée, et c'est déjà toi qui guides.
words: 호텔, 약국, 택시, 여권, 지하철

place street
do_min (worried hold:world-map): 이상해요. 호텔이 없어요. | That's odd. The hotel isn't here. | おかしいな。ホテルがありません。 | Qué raro. El hotel no está. | 奇怪，找不到飯店。 | Komisch. Das Hotel ist nicht da. | C'est bizarre. L'hôtel n'est pas là.
> * 호텔 어디예요? | Where is the hotel? | ホテルはどこですか？ | ¿Dónde está el hotel? | 飯店在哪裡？ | Wo ist das Hotel? | Où est l'hôtel ? -> ask
> 택시 타요. | Let's take a taxi. | タクシーに乗りましょう。 | Tomemos un taxi. | 搭計程車吧。 | Nehmen wir ein Taxi. | Prenons un taxi.
show taxi
do_min: 기사님이 웃어요. 호텔이 바로 뒤에 있어요! | The driver is laughing. The hotel is right behind us! | 運転手さんが笑っています。ホテルはすぐ後ろです！ | El taxista se ríe. ¡El hotel está justo detrás! | 司機在笑。飯店就在我們後面！ | Der Fahrer lacht. Das Hotel ist direkt hinter uns! | Le chauffeur rit. L'hôtel est juste derrière nous !
-> desk

# ask
officer (glad point): * 약국 옆에 있어요.
do_min (shy): 아, 저도 알아요. | Oh, I knew that. | あ、僕も知っていましたよ。 | Ah, ya lo sabía. | 啊，我也知道啦。 | Ach, das wusste ich. | Ah, je le savais.

# desk
place hotel
haneul (glad bow): 어서 오세요. 여권 좀 보여 주세요. | Welcome. May I see your passport? | いらっしゃいませ。パスポートを見せてください。 | Buenas tardes. Su pasaporte, por favor. | 歡迎光臨，請出示護照。 | Willkommen. Ihren Pass, bitte. | Bienvenue. Votre passeport, s'il vous plaît.
> * 여기 있어요. | Here it is. | はい、どうぞ。 | Aquí tiene. | 在這裡。 | Hier, bitte. | Le voici.
> * 잠시만요. | One moment. | 少し待ってください。 | Un momento. | 請等一下。 | Einen Moment. | Un instant.
haneul (calm hold:key): 감사합니다. 방은 삼 층이에요. | Thank you. Your room is on the third floor. | ありがとうございます。お部屋は3階です。 | Gracias. Su habitación está en el piso 3. | 謝謝。房間在三樓。 | Danke. Ihr Zimmer ist auf Etage 3. | Merci. Votre chambre est à l'étage 3.
do_min (shy wave): 잘 자요! 그런데 지하철역이 어디예요? | Good night! Er, where is the subway station? | おやすみなさい！ところで、地下鉄の駅はどこですか？ | ¡Buenas noches! Oye, ¿dónde está el metro? | 晚安！對了，地鐵站在哪裡？ | Gute Nacht! Äh, wo ist die U-Bahn? | Bonne nuit ! Euh, où est le métro ?
> 저기예요. | It's over there. | あそこです。 | Está allí. | 在那邊。 | Da drüben. | C'est là-bas. -> there
> 같이 가요. | I'll come with you. | 一緒に行きましょう。 | Te acompaño. | 我陪你去。 | Ich komme mit. | Je t'accompagne.
do_min (love): 고마워요. 최고의 가이드예요! | Thank you. You're the best guide! | ありがとう。最高のガイドです！ | Gracias. ¡No hay mejor guía! | 謝謝，你是最棒的嚮導！ | Danke. Du bist besser als jeder Reiseführer! | Merci. Tu vaux tous les guides !
-> roof

# there
do_min (laugh thumb): 와, 벌써 서울 사람이에요! | Wow, you're a Seoul local already! | わあ、もうソウルっ子ですね！ | ¡Vaya, ya eres de Seúl! | 哇，你已經是首爾人了！ | Wow, du bist ja schon von hier! | Waouh, tu es déjà de Séoul !

# roof
haneul (shy point): 창밖을 보세요. 옥상에 누가 있어요! | Look out of the window. There's somebody on the roof! | 窓の外を見てください。屋上に誰かいます！ | Mire por la ventana. ¡Hay alguien en la azotea! | 請看看窗外。那邊屋頂上有人！ | Schauen Sie aus dem Fenster. Auf dem Dach drüben ist jemand! | Regardez par la fenêtre. Il y a quelqu'un sur le toit d'en face !
