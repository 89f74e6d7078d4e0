drama bicycle
title: 거의 새 자전거 | A Bicycle, Almost New | ほぼ新品の自転車 | Una bici casi nueva | 九成新的腳踏車 | Ein Fahrrad, fast neu | Un vélo presque neuf
description: You bargain for Zuduz's first bicycle. So why does she only want to push it? | Zuduzの初めての自転車を値切るのは、あなた。でも彼女、どうして押して歩くばかりなのでしょう？ | Regateas por la primera bici de Zuduz. ¿Y por qué quiere llevarla empujando? | 你幫Zuduz的第一台腳踏車殺價。可是她為什麼只想用牽的？ | Du handelst für Zuduz das erste Fahrrad herunter. Warum will sie es dann nur schieben? | Tu marchandes le premier vélo de Zuduz. Alors pourquoi veut-elle le pousser ?
category: daily-life
level: 3
order: 31
films: episode
policy: public
poster: river min_ji worried hold:cycling-helmet

word 역 [station] | station | 駅 | estación | 車站 | Bahnhof | gare
word 벨 [bell] | bell | ベル | timbre | 鈴 | Klingel | sonnette
word 색깔 [artist-palette] | color | 色 | color | 顏色 | Farbe | couleur
word 날씨 [sun-behind-rain-cloud] | weather | 天気 | tiempo | 天氣 | Wetter | météo
word 고장 [broken-chain] | breakdown | 故障 | avería | 故障 | Defekt | panne
word 절대 [prohibited] | never | 絶対に | nunca | 絕對 | niemals | jamais
word 잡아요 [strap] | hold | つかみます | agarrar | 抓住 | festhalten | tenir
word 멀리 [telescope] | far away | 遠くに | lejos | 遠處 | weit weg | loin
word 빨리 [dashing-away] | quickly | 早く | rápido | 快 | schnell | vite
word 해냈어요 [sports-medal] | I did it | やりました | lo conseguí | 我做到了 | geschafft | j'ai réussi
word 손 [raised-hand] | hand | 手 | mano | 手 | Hand | main

// The film of the course "min-ji-life-2": first watched here, then played there.
episode bicycle-1
title: 만 원이 모자라요 | Ten Thousand Short | 1万ウォン足りない | Faltan diez mil | 還差一萬 | Zu wenig Geld | Il manque dix mille
description: The bicycle costs sixty thousand won. Zuduz has fifty thousand, and you. | 自転車は6万ウォン。Zuduzにあるのは、5万ウォンとあなたです。 | La bici cuesta sesenta mil wones. Zuduz tiene cincuenta mil y te tiene a ti. | 腳踏車要六萬韓元。Zuduz只有五萬，還有你。 | Das Fahrrad kostet sechzigtausend Won. Zuduz hat fünfzigtausend, und sie hat dich. | Le vélo coûte soixante mille wons. Zuduz en a cinquante mille, et un atout : toi.
words: 헬멧, 벨, 색깔, 날씨, 고장

place street
min_ji (laugh hold:purse): 역에 다 왔어요! 지갑에 오만 원 있어요. | Here's the station! I have fifty thousand won in my purse. | 駅に着きました！お財布に5万ウォンあります。 | ¡Ya estamos en la estación! Llevo cincuenta mil wones en la cartera. | 車站到了！我錢包裡有五萬韓元。 | Da ist der Bahnhof! Ich habe fünfzigtausend Won im Geldbeutel. | Voilà la gare ! J'ai cinquante mille wons dans mon porte-monnaie.
you: * 자전거 잘 타요? | Are you good at cycling? | 自転車、得意ですか？ | ¿Montas bien en bici? | 你很會騎腳踏車嗎？ | Kannst du gut Rad fahren? | Tu fais bien du vélo ?
min_ji (shy): 음… 색깔이 예뻐요! | Um… It's a pretty color! | えっと…色がかわいいんです！ | Eh… ¡El color es precioso! | 嗯…顏色很漂亮！ | Hm … Die Farbe ist schön! | Euh… La couleur est jolie !
hyunjun (glad wave): 안녕하세요! 날씨가 좋네요! | Hello! Lovely weather! | こんにちは！いい天気ですね！ | ¡Hola! ¡Qué buen tiempo hace! | 你好！天氣真好！ | Hallo! Schönes Wetter heute! | Bonjour ! Quel beau temps !
plays: min-ji-life-2 deal
next: bicycle-2

episode bicycle-2
title: 놓지 마세요 | Don't Let Go | 手を離さないで | No me sueltes | 不要放手 | Nicht loslassen | Ne lâche pas
description: A flat path, a fine evening, a new bicycle. Zuduz would rather take photos. | 平らな道、気持ちのいい夕方、新しい自転車。なのにZuduzは写真ばかり撮りたがります。 | Un camino llano, una tarde preciosa, una bici nueva. Y Zuduz solo quiere hacer fotos. | 平坦的路、舒服的傍晚、新的腳踏車。Zuduz卻只想拍照。 | Ein ebener Weg, ein schöner Abend, ein neues Fahrrad. Und Zuduz will nur Fotos machen. | Un chemin plat, une belle soirée, un vélo neuf. Et Zuduz ne veut que prendre des photos.
words: 절대, 잡아요, 멀리, 빨리, 해냈어요

place river
min_ji (laugh point): 강이 예쁘네요! 사진 찍을까요? | The river is so pretty! Shall we take a photo? | 川がきれいですね！写真を撮りましょうか？ | ¡Qué bonito está el río! ¿Hacemos una foto? | 河好漂亮！要不要拍張照？ | Der Fluss ist so schön! Machen wir ein Foto? | Que le fleuve est beau ! On prend une photo ?
you: * 자전거는 언제 타요? | When do we ride the bicycle? | 自転車にはいつ乗りますか？ | ¿Y cuándo montamos en la bici? | 什麼時候騎腳踏車？ | Wann fahren wir denn Rad? | Et le vélo, c'est pour quand ?
min_ji (worried): 잠깐만요. 손이 떨려요. | Wait a moment. My hands are shaking. | ちょっと待って。手が震えています。 | Un momento. Me tiemblan las manos. | 等一下，我的手在發抖。 | Einen Moment. Mir zittern die Hände. | Un instant. J'ai les mains qui tremblent.
plays: min-ji-life-2 ride
