drama two-tickets
title: 바다로 가는 표 두 장 | Two Tickets to the Sea | 海行きの切符を2枚 | Dos billetes al mar | 兩張去海邊的車票 | Zwei Fahrkarten ans Meer | Deux billets pour la mer
description: You're off to the sea with a friend who packed three hats and no tickets. | 友だちと海へ出かけます。彼女が持ってきたのは、帽子が3つ。切符はありません。 | Te vas al mar con una amiga que ha traído tres sombreros y ningún billete. | 你和朋友要去海邊。她帶了三頂帽子，卻沒有車票。 | Du fährst ans Meer, mit einer Freundin, die drei Hüte dabeihat und keine Fahrkarten. | Tu pars à la mer avec une amie qui a pris trois chapeaux et aucun billet.
category: culture
level: 2
order: 23
films: episode
policy: public
poster: beach min_ji laugh hold:camera

name clerk: 직원 | Ticket clerk | 駅員 | Taquillero | 售票員 | Schalterbeamter | Guichetier
name traveller: 할머니 | Old lady | おばあさん | Señora | 老奶奶 | Alte Dame | Vieille dame

// The film of the course "min-ji-travel-1": first watched here, then played there.
episode two-tickets-1
title: 오 분 남았어요! | Five Minutes to Go | あと5分 | Faltan cinco minutos | 只剩五分鐘 | Noch fünf Minuten | Plus que cinq minutes
description: The train is about to leave, and the ticket clerk has questions. | 列車はもうすぐ出発。でも、駅員さんには聞きたいことがあるようです。 | El tren está a punto de salir, y el taquillero tiene preguntas. | 火車快開了，售票員卻還有問題要問。 | Der Zug fährt gleich ab, und der Mann am Schalter hat noch Fragen. | Le train va partir, et le guichetier a des questions.
words: 표, 기차, 모자, 과자, 새우

place subway
caption: 서울역, 토요일 아침 | Seoul Station, Saturday morning | ソウル駅、土曜の朝 | Estación de Seúl, sábado por la mañana | 首爾站，星期六早上 | Bahnhof Seoul, Samstagmorgen | Gare de Séoul, samedi matin
min_ji (love cheer): 오늘 바다에 가요! 모자도 세 개 있어요! | We're going to the sea today! I've even got three hats! | 今日は海に行きます！帽子も3つあります！ | ¡Hoy vamos al mar! ¡Y tengo tres sombreros! | 今天要去海邊！我還帶了三頂帽子！ | Heute fahren wir ans Meer! Ich habe sogar drei Hüte! | Aujourd'hui, on va à la mer ! J'ai même trois chapeaux !
you: * 표도 있어요? | Do you have the tickets, too? | 切符もありますか？ | ¿También tienes los billetes? | 車票也有嗎？ | Hast du auch die Fahrkarten? | Tu as aussi les billets ?
min_ji (shy): 표요? 없어요! | Tickets? No! | 切符？ありません！ | ¿Billetes? ¡No! | 車票？沒有！ | Fahrkarten? Nein! | Les billets ? Non !
plays: min-ji-travel-1 tickets
next: two-tickets-2

episode two-tickets-2
title: 완벽한 사진 | The Perfect Photo | 完璧な1枚 | La foto perfecta | 完美的照片 | Das perfekte Foto | La photo parfaite
description: Blue sky, blue sea, the best of three hats. What could go wrong? Look up. | 青い空、青い海、いちばん似合う帽子。あとは撮るだけです。ただし、頭上にご注意。 | Cielo azul, mar azul y el mejor de tres sombreros. ¿Qué puede fallar? Mira hacia arriba. | 藍天、碧海，再加上最好看的帽子，還會出什麼差錯？抬頭看看吧。 | Blauer Himmel, blaues Meer, der schönste von drei Hüten. Was soll da schiefgehen? Schau mal nach oben. | Ciel bleu, mer bleue, le plus beau des trois chapeaux. Que peut-il arriver ? Lève les yeux.
words: 바다, 사진, 카메라, 갈매기, 감사합니다

place bus-stop
caption: 부산 | Busan | 釜山 | Busan | 釜山 | Busan | Busan
min_ji (glad hold:camera): 부산이에요! 카메라도 있어요! | We're in Busan! And I have a camera! | 釜山です！カメラもあります！ | ¡Estamos en Busan! ¡Y tengo una cámara! | 到釜山了！我還帶了相機！ | Wir sind in Busan! Und eine Kamera habe ich auch! | On est à Busan ! Et j'ai un appareil photo !
you: * 바다에 가고 싶어요!
plays: min-ji-travel-1 photo
