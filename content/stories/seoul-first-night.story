drama seoul-first-night
title: 달빛 민박 | Moonlight Guesthouse | 月あかりの宿 | La pensión Luz de Luna | 月光民宿 | Pension Mondschein | La pension Clair de Lune
description: Your first night in Seoul: a dead phone, an address on a scrap of paper, and a stranger who knows the way suspiciously well. | ソウルで初めての夜。電池の切れたスマホ、住所のメモ、そして妙に道に詳しい見知らぬ人。 | Tu primera noche en Seúl: un móvil sin batería, una dirección en un papel y una desconocida que conoce el camino sospechosamente bien. | 在首爾的第一晚：沒電的手機、一張寫著地址的紙條，還有一位對路熟得可疑的陌生人。 | Deine erste Nacht in Seoul: ein leerer Akku, eine Adresse auf einem Zettel und eine Fremde, die den Weg verdächtig gut kennt. | Ta première nuit à Séoul : un téléphone à plat, une adresse sur un bout de papier et une inconnue qui connaît un peu trop bien le chemin.
category: basic-korean
level: 1
order: 11
films: episode
policy: public
poster: night min_ji glad wave

name grandmother: 할머니 | Grandma | おばあさん | Abuela | 奶奶 | Oma | Grand-mère
name stallholder: 사장님 | Stallholder | お店の人 | Vendedora | 老闆娘 | Marktfrau | Marchande

word 휴대폰 [mobile-phone] | mobile phone | 携帯電話 | móvil | 手機 | Handy | téléphone portable
word 열쇠 [key] | key | 鍵 | llave | 鑰匙 | Schlüssel | clé
word 물 [droplet] | water | 水 | agua | 水 | Wasser | eau
word 김치 [kimchi] | kimchi | キムチ | kimchi | 韓式泡菜 | Kimchi | kimchi
word 시장 [market] | market | 市場 | mercado | 市場 | Markt | marché
word 떡볶이 [tteokbokki] | tteokbokki | トッポッキ | tteokbokki | 辣炒年糕 | Tteokbokki | tteokbokki
word 꽃 [bouquet] | flower | 花 | flor | 花 | Blume | fleur
word 선물 [wrapped-gift] | present | プレゼント | regalo | 禮物 | Geschenk | cadeau

episode seoul-first-night-1
title: 어디 가요? | Where Are You Going? | どこへ行くの？ | ¿Adónde vas? | 你要去哪裡？ | Wohin geht's? | Où allez-vous ?
description: Seoul Station, eleven at night. Your phone has just died. | 夜11時のソウル駅。スマホの電池が切れてしまいました。 | Estación de Seúl, once de la noche. Tu móvil acaba de apagarse. | 晚上十一點的首爾站，你的手機剛好沒電了。 | Bahnhof Seoul, elf Uhr nachts. Dein Handy ist gerade ausgegangen. | Gare de Séoul, onze heures du soir. Ton téléphone vient de s'éteindre.
words: 안녕하세요, 감사합니다, 휴대폰, 지도, 버스, 택시

place subway
caption: 서울역, 밤 11시 | Seoul Station, 11 p.m. | ソウル駅、夜11時 | Estación de Seúl, 23:00 | 首爾站，晚上11點 | Bahnhof Seoul, 23 Uhr | Gare de Séoul, 23 h
min_ji (calm wave): 안녕하세요! | Hello! | こんばんは！ | ¡Hola! | 你好！ | Hallo! | Bonsoir !
you: 안녕하세요!
min_ji (worried): 괜찮아요? | Are you all right? | 大丈夫ですか？ | ¿Estás bien? | 你還好嗎？ | Alles in Ordnung? | Ça va ?
> * 네, 괜찮아요. | Yes, I'm fine. | はい、大丈夫です。 | Sí, estoy bien. | 嗯，我沒事。 | Ja, alles in Ordnung. | Oui, ça va. -> brave
> * 도와주세요. | Please help me. | 助けてください。 | Ayúdame, por favor. | 請幫幫我。 | Bitte helfen Sie mir. | Aidez-moi, s'il vous plaît. -> address

# brave
min_ji (laugh): 정말요? | Really? | 本当に？ | ¿De verdad? | 真的嗎？ | Wirklich? | Vraiment ?

# address
min_ji (laugh hold:world-map): 지도가 거꾸로예요. | Your map is upside down. | 地図が逆さまですよ。 | Tienes el mapa al revés. | 地圖拿反了喔。 | Die Karte steht auf dem Kopf. | Votre plan est à l'envers.
show low-battery
min_ji: 아, 휴대폰이 꺼졌어요? | Oh, your phone has died? | あ、携帯の電池が切れたんですか？ | Ah, ¿se te ha apagado el móvil? | 啊，手機沒電了嗎？ | Ach, das Handy ist aus? | Ah, votre téléphone s'est éteint ?
min_ji (calm): 어디 가요? | Where are you going? | どこへ行きますか？ | ¿Adónde vas? | 你要去哪裡？ | Wohin wollen Sie? | Où allez-vous ?
you: * 여기 가요. | I'm going here. | ここへ行きます。 | Voy aquí. | 我要去這裡。 | Ich will hierhin. | Je vais là.
shot min_ji close
min_ji (surprised): 달빛 민박? 정말요? | Moonlight Guesthouse? Really? | 月あかりの宿？本当に？ | ¿La pensión Luz de Luna? ¿De verdad? | 月光民宿？真的嗎？ | Pension Mondschein? Wirklich? | La pension Clair de Lune ? Vraiment ?
shot min_ji
min_ji (wink thumb): 같이 가요! 버스? 택시? | Let's go together! Bus? Taxi? | 一緒に行きましょう！バス？タクシー？ | ¡Te acompaño! ¿Autobús? ¿Taxi? | 一起去吧！公車？計程車？ | Fahren wir zusammen! Bus? Taxi? | Allons-y ensemble ! Bus ? Taxi ?
> 버스 타고 가요. | Let's take the bus. | バスで行きましょう。 | Vamos en autobús. | 搭公車去吧。 | Nehmen wir den Bus. | Prenons le bus. -> bus
> 택시 타고 가요. | Let's take a taxi. | タクシーで行きましょう。 | Vamos en taxi. | 搭計程車去吧。 | Nehmen wir ein Taxi. | Prenons un taxi. -> taxi

# bus
place night
show bus
min_ji: 어? 버스가 가요! | Oh no, there goes the bus! | あっ、バスが行っちゃう！ | ¡Ay, se va el autobús! | 咦？公車開走了！ | Oh, da fährt der Bus! | Oh, le bus s'en va !
min_ji (laugh point): 괜찮아요. 저기 택시가 와요! | Never mind. Here comes a taxi! | 大丈夫。あそこにタクシーが来ます！ | No pasa nada. ¡Ahí viene un taxi! | 沒關係，那邊來了一輛計程車！ | Macht nichts. Da kommt ein Taxi! | Tant pis. Voilà un taxi !

# taxi
place night
show taxi
rovizura: 어디 가세요? | Where to? | どちらまで？ | ¿Adónde vamos? | 要去哪裡？ | Wohin soll es gehen? | Vous allez où ?
you: 여기 가요.
rovizura (glad thumb): 네, 타세요! | Sure, get in! | はい、どうぞ！ | ¡Claro, sube! | 好，上車吧！ | Gern, steigen Sie ein! | Bien sûr, montez !
you: 감사합니다! | Thank you! | ありがとうございます！ | ¡Gracias! | 謝謝！ | Danke! | Merci !
shot min_ji rovizura
min_ji (laugh): 우리 오빠예요. 말이 없어요. | That's my brother. He doesn't talk much. | 兄です。無口なんです。 | Es mi hermano. No habla mucho. | 這是我哥。他話不多。 | Das ist mein Bruder. Er redet nicht viel. | C'est mon frère. Il ne parle pas beaucoup.
shot rovizura
rovizura (shy): 달이 예뻐요. | The moon is pretty. | 月がきれいです。 | La luna está preciosa. | 月亮好美。 | Der Mond ist schön. | La lune est belle.
end seoul-first-night-2

episode seoul-first-night-2
title: 배고파요? | Are You Hungry? | おなか、すいてますか？ | ¿Tienes hambre? | 肚子餓嗎？ | Haben Sie Hunger? | Vous avez faim ?
description: Midnight at the Moonlight Guesthouse. Whatever you answer, the water is already boiling. | 真夜中の「月あかりの宿」。何と答えても、お湯はもう沸いています。 | Medianoche en la pensión Luz de Luna. Respondas lo que respondas, el agua ya está hirviendo. | 午夜的月光民宿。不管你怎麼回答，水都已經滾了。 | Mitternacht in der Pension Mondschein. Was du auch antwortest, das Wasser kocht schon. | Minuit à la pension Clair de Lune. Quoi que tu répondes, l'eau bout déjà.
words: 할머니, 라면, 김치, 집, 열쇠

place guesthouse
caption: 밤 12시 | Midnight | 夜12時 | Medianoche | 半夜12點 | Mitternacht | Minuit
shot min_ji grandmother
min_ji (glad wave): 할머니, 손님 오셨어요! | Grandma, our guest is here! | おばあちゃん、お客さんですよ！ | ¡Abuela, tenemos visita! | 奶奶，客人來了！ | Oma, unser Gast ist da! | Mamie, on a de la visite !
shot grandmother
grandmother (glad): 어서 와요. 배고파요? | Welcome. Are you hungry? | いらっしゃい。おなか、すいていますか？ | Adelante. ¿Tienes hambre? | 歡迎。肚子餓嗎？ | Willkommen. Haben Sie Hunger? | Bienvenue. Vous avez faim ?
> * 네, 배고파요. | Yes, I'm hungry. | はい、おなかがすきました。 | Sí, tengo hambre. | 對，我餓了。 | Ja, ich habe Hunger. | Oui, j'ai faim. -> supper
> * 아니요, 졸려요. | No, I'm sleepy. | いいえ、眠いです。 | No, tengo sueño. | 不，我想睡了。 | Nein, ich bin müde. | Non, j'ai sommeil. -> bed

# bed
grandmother (laugh): 그래도 라면은 먹고 자요! | But eat some ramyeon before you sleep! | でも、ラーメンは食べてから寝てくださいね！ | ¡Pero cómete el ramyeon antes de dormir! | 不過還是吃了泡麵再睡吧！ | Aber erst Ramyeon, dann ins Bett! | Mais mangez des ramyeon avant de dormir !

# supper
grandmother (love hold:steaming-bowl): 라면 먹어요. 김치도 있어요! | Have some ramyeon. There's kimchi, too! | ラーメンをどうぞ。キムチもありますよ！ | Prueba el ramyeon. ¡También hay kimchi! | 吃泡麵吧，還有泡菜喔！ | Essen Sie Ramyeon. Kimchi gibt es auch! | Prenez des ramyeon. Il y a aussi du kimchi !
you: * 맛있어요! | It's delicious! | おいしいです！ | ¡Está rico! | 好好吃！ | Das schmeckt! | C'est bon !
min_ji (wink): 사실 여기 우리 집이에요. | Actually, this is my home. | 実は、ここはうちなんです。 | En realidad, esta es mi casa. | 其實這裡是我家。 | Ehrlich gesagt: Hier wohne ich. | En fait, ici, c'est chez moi.
min_ji (glad hold:key): 열쇠 여기 있어요. 잘 자요! | Here is your key. Good night! | はい、鍵です。おやすみなさい！ | Aquí tienes la llave. ¡Buenas noches! | 這是你的鑰匙。晚安！ | Hier ist der Schlüssel. Gute Nacht! | Voici la clé. Bonne nuit !
you: * 잘 자요! | Good night! | おやすみなさい！ | ¡Buenas noches! | 晚安！ | Gute Nacht! | Bonne nuit !
place guesthouse
caption: 밤 1시 | 1 a.m. | 夜中の1時 | 1 de la madrugada | 半夜1點 | 1 Uhr nachts | 1 h du matin
grandmother (wink hold:steaming-bowl): 배고파요? 라면 더 있어요! | Hungry? There's more ramyeon! | おなか、すいていますか？ラーメン、まだありますよ！ | ¿Tienes hambre? ¡Queda ramyeon! | 肚子餓嗎？還有泡麵喔！ | Hunger? Es ist noch Ramyeon da! | Vous avez faim ? Il reste des ramyeon !
end seoul-first-night-3

episode seoul-first-night-3
title: 비밀이에요 | It's a Secret | 内緒です | Es un secreto | 這是祕密 | Streng geheim | C'est un secret
description: Grandma's birthday, ten thousand won, and a market where everybody knows her. | おばあさんの誕生日。手元には1万ウォン。市場の人はみんな、おばあさんの知り合いです。 | El cumpleaños de la abuela, diez mil wones y un mercado donde todos la conocen. | 奶奶的生日、一萬韓元，還有一個人人都認識她的市場。 | Omas Geburtstag, zehntausend Won und ein Markt, auf dem jeder sie kennt. | L'anniversaire de grand-mère, dix mille wons et un marché où tout le monde la connaît.
words: 시장, 선물, 꽃, 딸기, 떡볶이, 물

place guesthouse
caption: 다음 날 아침 | The next morning | 翌朝 | A la mañana siguiente | 隔天早上 | Am nächsten Morgen | Le lendemain matin
min_ji (wink point): 쉿! 오늘 할머니 생신이에요. | Shh! Today is Grandma's birthday. | しーっ！今日はおばあちゃんの誕生日なんです。 | ¡Chis! Hoy es el cumpleaños de la abuela. | 噓！今天是奶奶的生日。 | Pst! Heute hat Oma Geburtstag. | Chut ! Aujourd'hui, c'est l'anniversaire de mamie.
min_ji (worried): 그런데 선물이 없어요. | But I have no present. | でも、プレゼントがないんです。 | Pero no tengo regalo. | 可是我沒有禮物。 | Aber ich habe kein Geschenk. | Mais je n'ai pas de cadeau.
you: * 같이 시장에 가요. | Let's go to the market together. | 一緒に市場へ行きましょう。 | Acompáñame al mercado. | 一起去市場吧。 | Gehen wir zusammen zum Markt. | Allons ensemble au marché.
place market
min_ji (think hold:purse): 만 원 있어요. 뭐 살까요? | I have ten thousand won. What shall we buy? | 1万ウォンあります。何を買いましょうか？ | Tengo diez mil wones. ¿Qué compramos? | 我有一萬韓元。要買什麼呢？ | Ich habe zehntausend Won. Was kaufen wir? | J'ai dix mille wons. Qu'est-ce qu'on achète ?
> 딸기 사요. | Let's buy strawberries. | いちごを買いましょう。 | Compremos fresas. | 買草莓吧。 | Kaufen wir Erdbeeren. | Achetons des fraises. -> berries
> 꽃 사요. | Let's buy flowers. | 花を買いましょう。 | Compremos flores. | 買花吧。 | Kaufen wir Blumen. | Achetons des fleurs. -> flowers
> 먼저 떡볶이 먹어요. | Let's eat tteokbokki first. | まずトッポッキを食べましょう。 | Primero comamos tteokbokki. | 先吃辣炒年糕吧。 | Essen wir erst Tteokbokki. | Mangeons d'abord des tteokbokki. -> snack

# snack
min_ji (laugh hold:tteokbokki): 좋아요! 그런데 조금 매워요. | Good idea! It's a little spicy, though. | いいですね！でも、ちょっと辛いですよ。 | ¡Vale! Pero pica un poco. | 好啊！不過有點辣。 | Gern! Es ist aber ein bisschen scharf. | D'accord ! Mais c'est un peu piquant.
you: 물 주세요! | Water, please! | お水をください！ | ¡Agua, por favor! | 請給我水！ | Wasser, bitte! | De l'eau, s'il vous plaît !
min_ji (worried): 미안해요! 이제 선물 사러 가요. | Sorry! Now let's go and buy the present. | ごめんなさい！さあ、プレゼントを買いに行きましょう。 | ¡Perdón! Ahora vamos a comprar el regalo. | 抱歉！現在去買禮物吧。 | Tut mir leid! Jetzt kaufen wir das Geschenk. | Désolée ! Maintenant, allons acheter le cadeau.

# berries
stallholder (glad hold:strawberry): 어서 오세요! 딸기가 아주 달아요. | Welcome! The strawberries are very sweet. | いらっしゃい！いちごがとても甘いですよ。 | ¡Adelante! Las fresas están muy dulces. | 歡迎光臨！草莓很甜喔。 | Willkommen! Die Erdbeeren sind ganz süß. | Bienvenue ! Les fraises sont très sucrées.
-> price

# flowers
stallholder (glad hold:bouquet): 어서 오세요! 꽃이 아주 예뻐요. | Welcome! The flowers are very pretty. | いらっしゃい！花がとてもきれいですよ。 | ¡Adelante! Las flores están preciosas. | 歡迎光臨！花很漂亮喔。 | Willkommen! Die Blumen sind wunderschön. | Bienvenue ! Les fleurs sont très jolies.

# price
you: * 얼마예요? | How much is it? | いくらですか？ | ¿Cuánto cuesta? | 多少錢？ | Was kostet das? | C'est combien ?
stallholder (calm): 이만 원이에요. | It's twenty thousand won. | 2万ウォンです。 | Son veinte mil wones. | 兩萬韓元。 | Zwanzigtausend Won. | Ça fait vingt mille wons.
shot min_ji close
min_ji (sad): 어떡해요? 돈이 모자라요. | What do we do? We don't have enough money. | どうしましょう？お金が足りません。 | ¿Qué hacemos? No nos alcanza el dinero. | 怎麼辦？錢不夠。 | Was nun? Das Geld reicht nicht. | Que faire ? On n'a pas assez d'argent.
> * 깎아 주세요. | Please make it cheaper. | まけてください。 | Rebájemelo, por favor. | 請算便宜一點。 | Geht es etwas billiger? | Faites-moi un prix, s'il vous plaît. -> haggle
> * 할머니 선물이에요. | It's a present for Grandma. | おばあさんへのプレゼントです。 | Es un regalo para la abuela. | 這是給奶奶的禮物。 | Es ist ein Geschenk für Oma. | C'est un cadeau pour grand-mère. -> friend

# haggle
stallholder (laugh thumb): 한국어 잘하네요! 만 원만 주세요. | Your Korean is good! Just give me ten thousand. | 韓国語、お上手ですね！1万ウォンでいいですよ。 | ¡Qué bien hablas coreano! Dame solo diez mil. | 韓文說得真好！給我一萬就好。 | Sie sprechen gut Koreanisch! Geben Sie mir nur zehntausend. | Vous parlez bien coréen ! Donnez-moi juste dix mille.
you: 감사합니다!
min_ji (laugh cheer): 최고예요! 빨리 집에 가요. | You're the best! Quick, let's go home. | 最高です！早く家に帰りましょう。 | ¡Eres genial! Rápido, vamos a casa. | 你最棒了！快回家吧。 | Spitze! Schnell nach Hause. | Génial ! Vite, rentrons.
end seoul-first-night-4

# friend
stallholder (love hold:wrapped-gift): 달빛 민박 할머니요? 그냥 가져가요! | The Moonlight Guesthouse's grandma? Just take it! | 月あかりの宿のおばあさん？そのまま持っていってください！ | ¿La abuela de la pensión Luz de Luna? ¡Llévatelo gratis! | 月光民宿的奶奶嗎？直接拿去吧！ | Die Oma von der Pension Mondschein? Nehmen Sie es einfach mit! | La grand-mère du Clair de Lune ? Prenez-le, c'est offert !
you: 감사합니다!
shot stallholder close
stallholder (think): 그런데 생신이 오늘이에요? 이상하다. | But is her birthday today? That's odd. | でも、お誕生日は今日ですか？おかしいわね。 | Pero ¿su cumpleaños es hoy? Qué raro. | 不過她生日是今天嗎？真奇怪。 | Aber hat sie heute Geburtstag? Seltsam. | Mais son anniversaire, c'est aujourd'hui ? Bizarre.
end seoul-first-night-4

episode seoul-first-night-4
title: 축하해요! | Surprise! | おめでとう！ | ¡Sorpresa! | 驚喜！ | Überraschung! | Surprise !
description: Keep Grandma out of the kitchen for five minutes. She has a secret, too. | 5分だけ、おばあさんを台所に入れないで。おばあさんにも秘密があるようです。 | Mantén a la abuela lejos de la cocina cinco minutos. Ella también tiene un secreto. | 別讓奶奶進廚房，五分鐘就好。她也有個祕密。 | Halte Oma fünf Minuten von der Küche fern. Auch sie hat ein Geheimnis. | Éloigne grand-mère de la cuisine pendant cinq minutes. Elle aussi a un secret.
words: 케이크, 생일, 사진, 김치, 열쇠, 고양이

place kitchen
min_ji (worried hold:birthday-cake): 할머니가 오세요! 오 분만 부탁해요. | Grandma is coming! Buy me five minutes, please. | おばあちゃんが来ます！5分だけお願いします。 | ¡Viene la abuela! Dame solo cinco minutos, por favor. | 奶奶來了！幫我拖五分鐘。 | Oma kommt! Verschaff mir fünf Minuten. | Mamie arrive ! Fais-moi gagner cinq minutes.
place guesthouse
grandmother (think): 부엌에 누구 있어요? | Is somebody in the kitchen? | 台所に誰かいるんですか？ | ¿Hay alguien en la cocina? | 廚房裡有人嗎？ | Ist jemand in der Küche? | Il y a quelqu'un dans la cuisine ?
> 고양이예요. | It's a cat. | 猫です。 | Es un gato. | 是貓。 | Das ist eine Katze. | C'est un chat. -> cat
> * 같이 사진 찍어요! | Let's take a photo together! | 一緒に写真を撮りましょう！ | ¡Hagámonos una foto! | 一起拍照吧！ | Machen wir ein Foto zusammen! | Prenons une photo ensemble ! -> photo

# cat
grandmother (surprised): 우리 집에는 고양이가 없어요. | We don't have a cat. | うちに猫はいませんよ。 | En esta casa no hay gato. | 我們家沒有貓啊。 | Wir haben keine Katze. | Nous n'avons pas de chat.
place kitchen
min_ji (shy): 야옹! | Meow! | にゃー！ | ¡Miau! | 喵！ | Miau! | Miaou !
place guesthouse
grandmother (laugh): 고양이가 아주 크네요. | That is one big cat. | ずいぶん大きな猫ですねえ。 | Vaya gato tan grande. | 這隻貓還真大呢。 | Das ist aber eine große Katze. | En voilà un gros chat.
-> party

# photo
grandmother (love hold:camera): 좋아요! 하나, 둘, 셋, 김치! | Lovely! One, two, three, kimchi! | いいですね！いち、に、さん、キムチ！ | ¡Vale! Uno, dos, tres, ¡kimchi! | 好啊！一、二、三，泡菜！ | Gern! Eins, zwei, drei, Kimchi! | D'accord ! Un, deux, trois, kimchi !
you: 김치! | Kimchi! | キムチ！ | ¡Kimchi! | 泡菜！ | Kimchi! | Kimchi !
grandmother (wink): 예뻐요. 이제 부엌에 가요. | Very pretty. Now, off to the kitchen. | きれいですね。さあ、台所へ行きましょう。 | Muy bonita. Ahora, a la cocina. | 真好看。現在去廚房吧。 | Hübsch. Und jetzt ab in die Küche. | Très jolie. Maintenant, à la cuisine.

# party
place kitchen
shot min_ji grandmother
min_ji (laugh hold:birthday-cake): 할머니, 케이크예요! | Grandma, here's a cake! | おばあちゃん、ケーキです！ | ¡Abuela, un pastel! | 奶奶，是蛋糕！ | Oma, eine Torte! | Mamie, un gâteau !
you: * 생신 축하드려요! | Happy birthday! | お誕生日おめでとうございます！ | ¡Feliz cumpleaños! | 祝您生日快樂！ | Alles Gute zum Geburtstag! | Joyeux anniversaire !
grandmother (laugh): 고마워요. 그런데 내 생일은 다음 달이에요. | Thank you. But my birthday is next month. | ありがとう。でも、私の誕生日は来月ですよ。 | Gracias. Pero mi cumpleaños es el mes que viene. | 謝謝。不過我的生日是下個月。 | Danke. Aber ich habe nächsten Monat Geburtstag. | Merci. Mais mon anniversaire, c'est le mois prochain.
shot min_ji close
min_ji (surprised): 아, 맞다! 음력이에요! | Oh, right! It goes by the lunar calendar! | あ、そうだ！旧暦でした！ | ¡Ah, claro! ¡Va por el calendario lunar! | 啊，對喔！是農曆！ | Ach, stimmt! Nach dem Mondkalender! | Ah, c'est vrai ! C'est le calendrier lunaire !
shot grandmother
grandmother (wink hold:wrapped-gift): 그럼 오늘은 환영 파티예요. 자, 선물! | Then today is a welcome party. Here, a present! | じゃあ、今日は歓迎会ですね。はい、プレゼント！ | Entonces hoy es una fiesta de bienvenida. ¡Toma, un regalo! | 那今天就是歡迎派對。來，禮物！ | Dann ist heute eine Willkommensfeier. Hier, ein Geschenk! | Alors aujourd'hui, on fête ton arrivée. Tiens, un cadeau !
you: * 이게 뭐예요? | What is this? | これは何ですか？ | ¿Qué es esto? | 這是什麼？ | Was ist das? | Qu'est-ce que c'est ?
show old-key
grandmother: 부엌 열쇠예요. 이제 우리 가족이에요. | The key to the kitchen. You're family now. | 台所の鍵ですよ。もう家族ですからね。 | La llave de la cocina. Ya eres de la familia. | 是廚房的鑰匙。現在你是我們的家人了。 | Der Küchenschlüssel. Du gehörst jetzt zur Familie. | La clé de la cuisine. Tu es de la famille, maintenant.
> * 정말 행복해요. | I'm so happy. | 本当に幸せです。 | Estoy muy feliz. | 我真的好幸福。 | Ich bin so glücklich. | Quel bonheur !
> 다음 달에 또 파티해요! | Let's party again next month! | 来月またパーティーをしましょう！ | ¡El mes que viene, otra fiesta! | 下個月再開派對吧！ | Nächsten Monat feiern wir wieder! | On refait la fête le mois prochain !
shot min_ji grandmother
min_ji (laugh cheer): 좋아요! 이제 케이크 먹어요! | Wonderful! Now let's eat the cake! | いいですね！さあ、ケーキを食べましょう！ | ¡Qué bien! ¡Ahora, a comer pastel! | 太好了！現在來吃蛋糕吧！ | Wunderbar! Jetzt essen wir die Torte! | Parfait ! Maintenant, mangeons le gâteau !
place night
do_min (worried): 만두야! 어디 있어? | Mandu! Where are you? | マンドゥ！どこにいるの？ | ¡Mandu! ¿Dónde estás? | 餃子！你在哪裡？ | Mandu! Wo bist du? | Mandu ! Où es-tu ?
place kitchen
show cat
grandmother: 어? 우리 집에 고양이가 있네요! | Oh? There's a cat in our house! | あら？うちに猫がいますね！ | ¿Eh? ¡Pero si hay un gato en casa! | 咦？我們家有貓呢！ | Oh! Wir haben ja eine Katze! | Tiens ? Mais il y a un chat chez nous !
end
