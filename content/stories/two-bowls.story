drama two-bowls
title: 두 그릇 | Two Bowls | 二人前 | Dos cuencos | 兩碗麵 | Zwei Schüsseln | Deux bols
description: Your friend Rovizura has lost his heart to Haneul. Sadly, he can only talk while he runs. | 友だちのRovizuraは、Haneulに恋をしています。でも、走っているときしか話せません。 | Tu amigo Rovizura está loco por Haneul. Lástima que solo sepa hablar mientras corre. | 你的朋友Rovizura喜歡上了Haneul。可惜他只有跑步的時候才說得出話。 | Dein Kumpel Rovizura hat sein Herz an Haneul verloren. Leider kann er nur reden, wenn er läuft. | Ton ami Rovizura est fou de Haneul. Hélas, il ne sait parler qu'en courant.
category: romance
level: 2
order: 24
films: episode
policy: public
poster: rain rovizura love run

word 강 [national-park] | river | 川 | río | 河 | Fluss | fleuve
word 옷 [coat] | clothes | 服 | ropa | 衣服 | Kleidung | vêtements

episode two-bowls-1
title: 뛰어요! | Run! | 走って！ | ¡Corre! | 快跑！ | Lauf! | Cours !
description: Rovizura practices a question for Haneul. His coach brings a stopwatch. | RovizuraはHaneulへの質問を練習中。コーチが持ってきたのは、ストップウォッチでした。 | Rovizura practica una pregunta para Haneul. Su entrenadora trae un cronómetro. | Rovizura正在練習問Haneul一個問題。教練帶來的卻是碼錶。 | Rovizura übt eine Frage für Haneul. Seine Trainerin bringt eine Stoppuhr mit. | Rovizura répète une question pour Haneul. Sa coach arrive avec un chronomètre.
words: 운동화, 시계, 강, 옷, 물

place river
caption: 수요일 오후 | Wednesday afternoon | 水曜日の午後 | Miércoles por la tarde | 星期三下午 | Mittwochnachmittag | Mercredi après-midi
rovizura (shy): * 토요일에 뭐 해요? | What are you doing on Saturday? | 土曜日は何をしていますか？ | ¿Qué hace usted el sábado? | 你星期六要做什麼？ | Was machen Sie am Samstag? | Vous faites quoi samedi ?
> * 시간 있어요! | I'm free! | 空いてます！ | ¡Estoy libre! | 我有空！ | Ich habe Zeit! | Je suis libre !
> 토요일에는 자요. | On Saturdays I sleep. | 土曜日は寝ます。 | Los sábados duermo. | 星期六我要睡覺。 | Samstags schlafe ich. | Le samedi, je dors.
rovizura (surprised): 연습이에요! 하늘 씨를 만나고 싶어요. | I'm just practicing! It's Haneul I want to see. | 練習なんです！Haneulさんに会いたくて。 | ¡Solo practico! Quiero quedar con Haneul. | 我只是在練習！我想約Haneul見面。 | Ich übe nur! Ich möchte Haneul treffen. | Je m'entraîne ! C'est Haneul que je veux voir.
caption: 말하기 코치 | The speaking coach | 会話のコーチ | La entrenadora de conversación | 口說教練 | Die Sprechtrainerin | La coach de conversation
seoyeon (cross hold:stopwatch): 목소리가 작아요! 운동화 있어요? | Too quiet! Do you have sneakers? | 声が小さい！スニーカーはありますか？ | ¡Hablas muy bajito! ¿Tienes zapatillas? | 聲音太小了！有運動鞋嗎？ | Zu leise! Hast du Turnschuhe? | Pas assez fort ! Tu as des baskets ?
seoyeon (laugh cheer): 뛰어요! 그럼 말이 나와요! | Run! Then the words will come! | 走って！そうすれば言葉が出ます！ | ¡Corre! ¡Así salen las palabras! | 跑起來！話就出來了！ | Lauf! Dann kommen die Worte! | Cours ! Et les mots viendront !
rovizura (laugh run): 어? 말이 나와요! 강이 예뻐요! | Hey! I'm talking! The river is pretty! | あれ？言葉が出る！川がきれいです！ | ¿Eh? ¡Me salen! ¡El río está precioso! | 咦？我說得出話了！河好美！ | Oh! Ich rede! Der Fluss ist schön! | Tiens ! Je parle ! Le fleuve est beau !
seoyeon (glad hold:stopwatch): 시계 봐요! 오 분이에요! 또 무슨 말 할까요? | Look at the clock! Five minutes! What should he say next? | 時計を見て！5分です！次は何と言いましょうか？ | ¡Mira el reloj! ¡Cinco minutos! ¿Qué más puede decir? | 你看時間！五分鐘了！還要說什麼？ | Schau auf die Uhr! Fünf Minuten! Was soll er noch sagen? | Regarde le chrono ! Cinq minutes ! Il dit quoi, maintenant ?
> * 날씨가 좋아요. | The weather is nice. | 天気がいいです。 | Hace buen tiempo. | 天氣很好。 | Das Wetter ist schön. | Il fait beau. -> weather
> 하늘 씨가 좋아요. | I like Haneul. | Haneulさんが好きです。 | Me gusta Haneul. | 我喜歡Haneul。 | Ich mag Haneul. | J'aime bien Haneul. -> truth

# weather
rovizura (laugh run): 날씨가 좋아요! 오리도 좋아요! | The weather is nice! The ducks are nice, too! | 天気がいいです！カモもいいです！ | ¡Hace buen tiempo! ¡Y qué bonitos los patos! | 天氣很好！鴨子也很好！ | Das Wetter ist schön! Die Enten auch! | Il fait beau ! Les canards aussi sont beaux !
seoyeon (worried): 오리는 안 돼요! | No ducks, please! | カモはだめです！ | ¡Los patos, no! | 不要講鴨子！ | Bitte keine Enten! | Non, pas les canards !
-> street

# truth
rovizura (love run): 하늘 씨가 너무 좋아요! | I like Haneul so much! | Haneulさんが大好きです！ | ¡Me gusta muchísimo Haneul! | 我好喜歡Haneul！ | Ich mag Haneul so sehr! | J'aime tellement Haneul !
seoyeon (surprised): 와! 한강이 다 들었어요! | Wow! The whole river heard that! | わあ！川じゅうに聞こえました！ | ¡Vaya! ¡Lo ha oído todo el río! | 哇！整條河都聽到了！ | Wow! Das hat der ganze Fluss gehört! | Ouah ! Tout le fleuve a entendu !

# street
place street
haneul (glad wave): 어? 한결 씨! 그 옷 안 더워요? | Oh! Rovizura! Aren't you hot in that coat? | あれ？Rovizuraさん！その服、暑くないですか？ | ¡Oh, Rovizura! ¿No tiene calor con esa ropa? | 咦？Rovizura！穿那樣不熱嗎？ | Oh, Rovizura! Ist Ihnen nicht warm in den Sachen? | Oh, Rovizura ! Vous n'avez pas chaud, habillé comme ça ?
rovizura (shy): 어, 음, 떨려요… 물… | Er, um, I'm nervous… Water… | あの、えっと、緊張します…水… | Eh, um, qué nervios… Agua… | 呃，嗯，我好緊張…水… | Äh, hm, ich bin nervös … Wasser … | Euh, hum, j'ai le trac… De l'eau…
you: * 빨리 뛰어요! | Quick, run! | 早く走って！ | ¡Rápido, corre! | 快跑！ | Schnell, lauf! | Vite, cours !
rovizura (laugh run): 하늘 씨! 토요일에 뭐 해요? | Haneul! What are you doing on Saturday? | Haneulさん！土曜日は何をしていますか？ | ¡Haneul! ¿Qué hace usted el sábado? | Haneul！你星期六要做什麼？ | Haneul! Was machen Sie am Samstag? | Haneul ! Vous faites quoi samedi ?
haneul (surprised): 쉬어요. 그런데 어디 가요? | I'm off. But where are you going? | 休みです。でも、どこへ行くんですか？ | Tengo el día libre. Pero ¿adónde va? | 我休假。可是你要去哪裡？ | Da habe ich frei. Aber wohin wollen Sie denn? | Je ne travaille pas. Mais où allez-vous ?
caption: 한 바퀴 후 | One lap later | 1周走ったあと | Una vuelta después | 跑了一圈後 | Eine Runde später | Un tour plus tard
rovizura (laugh run): * 한강에서 만나요! | Let's meet at Hangang! | ハンガンで会いましょう！ | ¡Nos vemos en Hangang! | 我們在漢江見！ | Treffen wir uns am Hangang! | Rendez-vous au Hangang !
haneul (love wave): 좋아요! 거기 커피가 맛있어요! | Great! The coffee there is so good! | いいですね！あそこはコーヒーがおいしいです！ | ¡Vale! ¡Allí el café está buenísimo! | 好啊！那裡的咖啡很好喝！ | Gern! Der Kaffee dort ist so gut! | Avec plaisir ! Le café y est délicieux !
seoyeon (think): 강에 커피가 있어요? | There's coffee in the river? | 川にコーヒーがあるんですか？ | ¿Hay café en el río? | 河裡有咖啡？ | Im Fluss gibt es Kaffee? | Il y a du café dans le fleuve ?
end two-bowls-2

episode two-bowls-2
title: 지금 어디예요? | Where Are You Now? | 今、どこですか？ | ¿Dónde estás? | 你現在在哪裡？ | Wo bist du gerade? | Tu es où ?
description: He is at Hangang. She is at Hangang. They can't find each other, and both are calling you. | 彼はハンガンにいます。彼女もハンガンにいます。でも会えません。そして、二人ともあなたに電話してきます。 | Él está en Hangang. Ella está en Hangang. No se encuentran, y los dos te llaman a ti. | 他在漢江，她也在漢江，兩人卻見不到面，還都打電話給你。 | Er ist am Hangang. Sie ist am Hangang. Sie finden sich nicht, und beide rufen dich an. | Il est au Hangang. Elle est au Hangang. Ils ne se trouvent pas, et tous deux t'appellent.
words: 은행, 빵집, 휴대폰, 커피, 지도

place river
caption: 토요일 오후 | Saturday afternoon | 土曜日の午後 | Sábado por la tarde | 星期六下午 | Samstagnachmittag | Samedi après-midi
rovizura (worried hold:mobile-phone): 여보세요? 하늘 씨가 안 와요. | Hello? Haneul isn't coming. | もしもし？Haneulさんが来ません。 | ¿Hola? Haneul no viene. | 喂？Haneul沒有來。 | Hallo? Haneul kommt nicht. | Allô ? Haneul ne vient pas.
you: * 지금 어디예요? | Where are you now? | 今、どこですか？ | ¿Dónde estás ahora? | 你現在在哪裡？ | Wo bist du gerade? | Tu es où, là ?
rovizura (worried hold:mobile-phone): 한강이에요. 한 시간 기다렸어요. | At Hangang. I've been waiting for an hour. | ハンガンです。1時間待ちました。 | En Hangang. Llevo una hora esperando. | 在漢江。我等了一個小時。 | Am Hangang. Ich warte seit einer Stunde. | Au Hangang. J'attends depuis une heure.
place cafe
haneul (worried hold:mobile-phone): 여보세요? 저 한강이에요. 한결 씨는요? | Hello? I'm at Hangang. Where is Rovizura? | もしもし？ハンガンです。Rovizuraさんは？ | ¿Hola? Estoy en Hangang. ¿Y Rovizura? | 喂？我在漢江。Rovizura呢？ | Hallo? Ich bin am Hangang. Wo ist Rovizura? | Allô ? Je suis au Hangang. Et Rovizura ?
> * 거기 뭐가 있어요? | What is there around you? | そこには何がありますか？ | ¿Qué hay ahí? | 那裡有什麼？ | Was gibt es da? | Qu'est-ce qu'il y a, là-bas ? -> coffee
> 한결 씨도 거기 있어요! | But Rovizura is there, too! | Rovizuraさんもそこにいますよ！ | ¡Pero si Rovizura también está ahí! | Rovizura也在那裡啊！ | Aber Rovizura ist auch da! | Mais Rovizura y est aussi ! -> ladies

# coffee
haneul (calm hold:hot-beverage): 커피가 있어요. 케이크도 있어요. | There's coffee. There's cake, too. | コーヒーがあります。ケーキもあります。 | Hay café. También hay pastel. | 有咖啡，也有蛋糕。 | Es gibt Kaffee. Es gibt auch Kuchen. | Il y a du café. Il y a aussi du gâteau.
-> cafe

# ladies
haneul (think hold:mobile-phone): 아니요. 할머니 두 분만 계세요. | No. There are only two old ladies. | いいえ。おばあさんが二人いらっしゃるだけです。 | No. Solo hay dos señoras mayores. | 沒有。只有兩位老奶奶。 | Nein. Hier sind nur zwei alte Damen. | Non. Il n'y a que deux vieilles dames.

# cafe
shot haneul close
haneul (surprised): 아! 여기는 카페 한강이에요! | Oh! This is Café Hangang! | あっ！ここはカフェ・ハンガンです！ | ¡Ah! ¡Esto es el Café Hangang! | 啊！這裡是漢江咖啡廳！ | Oh! Das hier ist das Café Hangang! | Ah ! Ici, c'est le Café Hangang !
you: * 거기에서 기다려요! | Wait there! | そこで待っていてください！ | ¡Espere ahí! | 你在那裡等！ | Warten Sie dort! | Attendez là !
place street
rovizura (laugh run): 휴대폰에 지도가 없어요! 카페 어디예요? | There's no map on my phone! Where is the café? | 携帯に地図がありません！カフェはどこですか？ | ¡No tengo mapa en el móvil! ¿Dónde está el café? | 我手機裡沒有地圖！咖啡廳在哪裡？ | Ich habe keine Karte auf dem Handy! Wo ist das Café? | Je n'ai pas de plan sur mon portable ! Où est le café ?
> * 왼쪽으로 가세요. | Go left. | 左に行ってください。 | Ve a la izquierda. | 往左邊走。 | Geh nach links. | Va à gauche. -> left
> 오른쪽으로 가세요. | Go right. | 右に行ってください。 | Ve a la derecha. | 往右邊走。 | Geh nach rechts. | Va à droite. -> right

# left
rovizura (laugh hold:croissant): 빵집이에요! 빵이 맛있어요! | It's a bakery! The croissants are delicious! | パン屋です！パンがおいしいです！ | ¡Es una panadería! ¡Qué ricos los cruasanes! | 是麵包店！麵包好好吃！ | Das ist eine Bäckerei! Die Croissants sind lecker! | C'est une boulangerie ! Les croissants sont délicieux !
-> beside

# right
rovizura (worried): 은행이에요! 돈은 있어요! | It's a bank! I do have money! | 銀行です！お金ならありますよ！ | ¡Es un banco! ¡Si yo ya tengo dinero! | 是銀行！我有錢啊！ | Das ist eine Bank! Geld habe ich doch! | C'est une banque ! Mais j'ai de l'argent !

# beside
you: * 은행 옆에 있어요. | It's next to the bank. | 銀行のとなりにあります。 | Está al lado del banco. | 在銀行旁邊。 | Es ist neben der Bank. | C'est à côté de la banque.
place cafe
rovizura (surprised hold:mobile-phone): 카페예요! 하늘 씨가 없어요! | I'm at the café! Haneul isn't here! | カフェです！Haneulさんがいません！ | ¡Estoy en el café! ¡Haneul no está! | 到咖啡廳了！Haneul不在！ | Ich bin im Café! Haneul ist nicht da! | Je suis au café ! Haneul n'est pas là !
place river
haneul (shy hold:mobile-phone): 너무 미안했어요. 그래서 강에 왔어요. | I felt so bad about it. So I came to the river. | 申し訳なくて。だから、川に来ました。 | Me sentía fatal. Por eso he venido al río. | 我覺得很不好意思，所以來河邊了。 | Es tat mir so leid. Also bin ich zum Fluss gekommen. | Je m'en voulais. Alors je suis venue au fleuve.
show cloud-with-rain
haneul: 어? 비가 와요! | Oh! It's raining! | あれ？雨です！ | ¿Eh? ¡Está lloviendo! | 咦？下雨了！ | Oh! Es regnet! | Oh ! Il pleut !
you: 정류장에서 만나요! | Meet at the bus stop! | バス停で会いましょう！ | ¡Nos vemos en la parada! | 在公車站見！ | Wir treffen uns an der Haltestelle! | Rendez-vous à l'arrêt de bus !
shot haneul close
haneul (worried): 네! 그런데 어느 정류장이에요? | All right! But which bus stop? | はい！でも、どのバス停ですか？ | ¡Vale! Pero ¿en qué parada? | 好！可是，是哪一個公車站？ | Gut! Aber an welcher Haltestelle? | D'accord ! Mais à quel arrêt ?
end two-bowls-3

// Hyunjun and Rovizura see each other every night and are casual by now.
episode two-bowls-3
title: 하늘이 예뻐요 | A Beautiful Sky | きれいな空 | Un cielo precioso | 天空好美 | Ein schöner Himmel | Un beau ciel
description: One bus stop, no umbrella, and a man who can't run forever. | バス停がひとつ。傘はなし。そして、いつまでも走ってはいられない男がひとり。 | Una parada, ningún paraguas y un hombre que no puede correr para siempre. | 一個公車站，沒有傘，還有一個不能永遠跑下去的男人。 | Eine Haltestelle, kein Schirm und ein Mann, der nicht ewig laufen kann. | Un arrêt de bus, pas de parapluie et un homme qui ne peut pas courir toujours.
words: 비, 우산, 정류장, 짜장면, 그릇

place rain
caption: 은행 옆 정류장 | The bus stop by the bank | 銀行のとなりのバス停 | La parada junto al banco | 銀行旁邊的公車站 | Die Haltestelle neben der Bank | L'arrêt à côté de la banque
haneul (worried): * 비가 와요. | It's raining. | 雨が降っています。 | Está lloviendo. | 下雨了。 | Es regnet. | Il pleut.
haneul (shy): 우산 있어요? | Do you have an umbrella? | 傘はありますか？ | ¿Tiene paraguas? | 你有傘嗎？ | Haben Sie einen Schirm? | Vous avez un parapluie ?
> 아니요, 저도 없어요. | No, I don't have one either. | いいえ、私もありません。 | No, yo tampoco. | 沒有，我也沒有。 | Nein, ich habe auch keinen. | Non, moi non plus. -> none
> 네! 아주 작아요. | Yes! It's very small. | はい！とても小さいです。 | ¡Sí! Es muy pequeño. | 有！非常小。 | Ja! Er ist sehr klein. | Oui ! Il est tout petit. -> tiny

# tiny
haneul (laugh hold:tropical-drink): 이건 주스 우산이에요! | That's an umbrella for juice! | これはジュースの傘です！ | ¡Eso es un paraguas para zumos! | 這是果汁用的小傘！ | Das ist ein Schirm für Saft! | C'est un parapluie pour jus de fruits !
-> name

# none
haneul (shy hold:hot-beverage): 저는 커피만 있어요. | All I have is coffee. | 私はコーヒーしかありません。 | Yo solo tengo café. | 我只有咖啡。 | Ich habe nur Kaffee. | Moi, je n'ai que du café.

# name
haneul (glad): 괜찮아요. 제 이름은 하늘이에요. | It's all right. "Haneul" means "sky", after all. | 大丈夫です。「Haneul」は「空」という意味ですから。 | No importa. «Haneul» significa «cielo». | 沒關係。「Haneul」就是「天空」的意思。 | Macht nichts. „Haneul“ heißt ja „Himmel“. | Ce n'est rien. « Haneul » veut dire « ciel ».
you: 저기 한결 씨가 와요! | There comes Rovizura! | あそこにRovizuraさんが来ます！ | ¡Ahí viene Rovizura! | Rovizura來了！ | Da kommt Rovizura! | Voilà Rovizura !
rovizura (laugh run): 늦었어요! 정류장 세 곳에 갔어요! | I'm late! I went to three bus stops! | 遅くなりました！バス停を3つ回りました！ | ¡Llego tarde! ¡He ido a tres paradas! | 我遲到了！我跑了三個公車站！ | Ich bin zu spät! Ich war an drei Haltestellen! | Je suis en retard ! J'ai fait trois arrêts !
rovizura (love run): * 보고 싶었어요! | I missed you! | 会いたかったです！ | ¡La he echado de menos! | 我好想你！ | Ich habe Sie vermisst! | Vous m'avez manqué !
shot rovizura haneul
caption: 멈췄어요 | He has stopped running | 走るのをやめました | Ha dejado de correr | 他停下來了 | Er bleibt stehen | Il s'est arrêté
rovizura (shy): 어, 음… 하늘이 예뻐요. | Er, um… the sky is beautiful. | あの、えっと…空がきれいです。 | Eh, um… El cielo está precioso. | 呃，嗯…天空好美。 | Äh, hm … der Himmel ist schön. | Euh, hum… le ciel est beau.
haneul (surprised): 하늘이요? 까매요! | The sky? It's black! | 空ですか？真っ黒ですよ！ | ¿El cielo? ¡Si está negro! | 天空？黑漆漆的！ | Der Himmel? Der ist schwarz! | Le ciel ? Il est tout noir !
> 다시 뛰어요! | Run again! | もう一度走って！ | ¡Vuelve a correr! | 再跑一次！ | Lauf wieder! | Recommence à courir ! -> run
> * 천천히 말해요. | Say it slowly. | ゆっくり話してください。 | Dilo despacio. | 慢慢說。 | Sag es langsam. | Dis-le lentement. -> slow

# run
rovizura (tired): 다리가 아파요. 못 뛰어요. | My legs hurt. I can't run. | 脚が痛いです。走れません。 | Me duelen las piernas. No puedo correr. | 我腿好痛，跑不動了。 | Mir tun die Beine weh. Ich kann nicht laufen. | J'ai mal aux jambes. Je ne peux plus courir.
-> said

# slow
rovizura (think): 네. 하나, 둘, 셋… | Yes. One, two, three… | はい。いち、に、さん… | Sí. Uno, dos, tres… | 好。一、二、三… | Ja. Eins, zwei, drei … | Oui. Un, deux, trois…

# said
shot rovizura close
rovizura (love): 하늘 씨가 예뻐요. | I mean you, Haneul. You are beautiful. | Haneulさんが、きれいです。 | Usted, Haneul. Usted es preciosa. | Haneul，我是說你很美。 | Ich meine Sie, Haneul. Sie sind schön. | Vous, Haneul. C'est vous qui êtes belle.
haneul (love): 안 뛰었어요. 그런데 말했어요! | You weren't running. And you said it! | 走っていませんでした。でも、言えましたね！ | No corría. ¡Y lo ha dicho! | 你沒有跑，卻說出來了！ | Sie sind nicht gelaufen. Und haben es gesagt! | Vous ne couriez pas. Et vous l'avez dit !
hyunjun (glad hold:jjajangmyeon): 배달이에요! 짜장면 두 그릇! | Delivery! Two bowls of noodles! | 出前です！ジャージャー麺、二人前！ | ¡Pedido a domicilio! ¡Dos cuencos de fideos! | 外送！兩碗炸醬麵！ | Lieferung! Zwei Schüsseln Nudeln! | Livraison ! Deux bols de nouilles !
you: 제가 주문했어요! | I ordered them! | 私が注文しました！ | ¡Los he pedido yo! | 是我點的！ | Die habe ich bestellt! | C'est moi qui ai commandé !
shot rovizura haneul
rovizura (love hold:jjajangmyeon): 매일 한 그릇 먹었어요. 오늘은 두 그릇이에요. | Every day I had one bowl. Today there are two. | 毎日、一人前でした。今日は二人前です。 | Cada día comía un cuenco. Hoy son dos. | 我每天吃一碗，今天有兩碗。 | Jeden Tag war es eine Schüssel. Heute sind es zwei. | Chaque jour, je mangeais un bol. Aujourd'hui, il y en a deux.
hyunjun (laugh wave): 형, 맛있게 먹어! | Enjoy your meal, buddy! | 兄さん、ゆっくり食べてね！ | ¡Que aproveche, hermano! | 哥，慢慢吃！ | Lass es dir schmecken, Kumpel! | Régale-toi, mon vieux !
shot rovizura haneul
haneul (shy): * 우리도 말 놓을까요? | Should we drop the formalities, too? | 私たちも、タメ口にしましょうか？ | ¿Nos tuteamos nosotros también? | 我們也不說敬語了，好嗎？ | Wollen wir uns auch duzen? | On se tutoie, nous aussi ?
rovizura (love): 응! | Yeah! | うん！ | ¡Sí! | 嗯！ | Ja! | Oui !
end
