drama wrong-suitcase
title: 바뀐 가방 | The Wrong Suitcase | 違うスーツケース | La maleta equivocada | 拿錯的行李箱 | Der falsche Koffer | La mauvaise valise
description: You have just landed in Korea. Your suitcase is full of kimchi, and you didn't pack any. | 韓国に着いたばかりのあなた。スーツケースはキムチでいっぱいです。入れた覚えはありません。 | Acabas de aterrizar en Corea. Tu maleta está llena de kimchi, y tú no metiste ninguno. | 你剛抵達韓國，行李箱裡全是泡菜，但你根本沒帶泡菜。 | Du bist gerade in Korea gelandet. Dein Koffer ist voller Kimchi, und eingepackt hast du keines. | Tu viens d'atterrir en Corée. Ta valise est pleine de kimchi, et tu n'en avais pas mis.
category: daily-life
level: 2
order: 21
films: episode
policy: public
poster: airport do_min surprised hold:luggage

name officer: 경찰 | Police officer | 警察官 | Policía | 警察 | Polizist | Policier
name traveller: 할머니 | Old lady | おばあさん | Señora | 老奶奶 | Alte Dame | Vieille dame

// The film of the course "do-min-travel-1": first watched here, then played there.
episode wrong-suitcase-1
title: 다 김치예요! | It's All Kimchi! | 全部キムチです！ | ¡Es todo kimchi! | 全都是泡菜！ | Alles Kimchi! | Rien que du kimchi !
description: The suitcase looks like yours, but it is far too heavy. And it smells like lunch. | 見た目はあなたのスーツケース。でも、重すぎます。それに、おいしそうなにおいがします。 | La maleta parece la tuya, pero pesa demasiado. Y huele a comida. | 看起來是你的行李箱，卻重得離譜，而且還飄出飯菜香。 | Der Koffer sieht aus wie deiner, ist aber viel zu schwer. Und er riecht nach Mittagessen. | La valise ressemble à la tienne, mais elle est bien trop lourde. Et elle sent bon le déjeuner.
words: 가방, 김치, 호텔, 할머니, 비행기

place airport
caption: 인천공항 | Incheon Airport | 仁川空港 | Aeropuerto de Incheon | 仁川機場 | Flughafen Incheon | Aéroport d'Incheon
show airplane
do_min: 비행기가 도착했어요! | The plane has landed! | 飛行機が着きました！ | ¡Ha llegado el avión! | 飛機到了！ | Das Flugzeug ist da! | L'avion est arrivé !
you: * 가방이 너무 무거워요! | My bag is too heavy! | かばんが重すぎます！ | ¡La maleta pesa demasiado! | 行李太重了！ | Der Koffer ist zu schwer! | Ma valise est trop lourde !
plays: do-min-travel-1 airport
next: wrong-suitcase-2

episode wrong-suitcase-2
title: 길을 알아요 | He Knows the Way | 道なら任せて | Él se sabe el camino | 他說他認得路 | Er kennt den Weg | Il connaît le chemin
description: Your friend has lived in Seoul all his life. This is the third time you've passed this pharmacy. | 友だちはソウル生まれのソウル育ち。この薬局の前を通るのは、これで3回目です。 | Tu amigo ha vivido siempre en Seúl. Es la tercera vez que pasas por esta farmacia. | 你的朋友從小住在首爾，而這已經是你們第三次經過這家藥局。 | Dein Freund lebt schon immer in Seoul. An dieser Apotheke kommt ihr gerade zum dritten Mal vorbei. | Ton ami vit à Séoul depuis toujours. C'est la troisième fois que vous passez devant cette pharmacie.
words: 호텔, 약국, 지도, 여권, 택시

place street
do_min (wink hold:world-map): 괜찮아요. 지도가 있어요! | No problem. I have a map! | 大丈夫。地図があります！ | No pasa nada. ¡Tengo un mapa! | 沒問題，我有地圖！ | Kein Problem. Ich habe eine Karte! | Pas de souci. J'ai un plan !
place pharmacy
shot do_min
you: 약국이 또 있어요! | There's another pharmacy! | また薬局があります！ | ¡Otra farmacia! | 又有一家藥局！ | Da ist noch eine Apotheke! | Encore une pharmacie !
do_min (shy): 아니요, 같은 약국이에요. | No, it's the same one. | いいえ、同じ薬局です。 | No, es la misma. | 不，是同一家。 | Nein, das ist dieselbe. | Non, c'est la même.
plays: do-min-travel-1 hotel
