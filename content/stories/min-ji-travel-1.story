course min-ji-travel-1
title: Two Tickets to the Sea | 海行きの切符を2枚 | Dos billetes al mar | 兩張去海邊的車票 | Zwei Fahrkarten ans Meer | Deux billets pour la mer
description: Zuduz wants one perfect photo by the sea. A seagull has other plans. | Zuduzの望みは、海での完璧な1枚。でも、カモメには別の考えがあるようです。 | Zuduz quiere una foto perfecta junto al mar. Una gaviota tiene otros planes. | Zuduz只想在海邊拍一張完美的照片，海鷗卻另有打算。 | Zuduz will ein perfektes Foto am Meer. Eine Möwe hat andere Pläne. | Zuduz veut une photo parfaite au bord de la mer. Une mouette a d'autres projets.
goal: Buy tickets and have your photo taken | 切符を買い、写真を撮ってもらおう | Compra billetes y pide que te hagan una foto | 買車票，並請人幫忙拍照 | Kauf Fahrkarten und bitte jemanden um ein Foto | Achète des billets et demande une photo
role: Your travel companion | 旅の仲間 | Tu compañera de viaje | 你的旅伴 | Deine Reisebegleiterin | Ta compagne de voyage
learner: In charge of the tickets | 切符の担当 | A cargo de los billetes | 負責買票的人 | Für die Fahrkarten zuständig | Responsable des billets
character: min_ji
category: travel/sights
difficulty: absolute_beginner beginner
style: polite
order: 2
emoji: 🌊

name clerk: 직원 | Ticket clerk | 駅員 | Taquillero | 售票員 | Schalterbeamter | Guichetier
name traveller: 할머니 | Old lady | おばあさん | Señora | 老奶奶 | Alte Dame | Vieille dame

word 표 [ticket] | ticket | 切符 | billete | 票 | Fahrkarte | billet
word 과자 [cookie] | snack | お菓子 | snack, galletas | 零食 | Knabberzeug, Kekse | snack, biscuits
word 갈매기 [seagull] | seagull | カモメ | gaviota | 海鷗 | Möwe | mouette

scene tickets
title: Five minutes | あと5分 | Cinco minutos | 只剩五分鐘 | Fünf Minuten | Cinq minutes
intro: Seoul Station, early on Saturday. Zuduz has brought three hats and no tickets. | 土曜の朝のソウル駅。Zuduzは帽子を3つ持ってきましたが、切符はありません。 | Estación de Seúl, sábado temprano. Zuduz ha traído tres sombreros y ningún billete. | 星期六一早的首爾站。Zuduz帶了三頂帽子，卻沒有車票。 | Bahnhof Seoul, früh am Samstag. Zuduz hat drei Hüte dabei und keine Fahrkarten. | Gare de Séoul, samedi matin. Zuduz a apporté trois chapeaux et aucun billet.
outro: Two seats to Busan, and a large bag of shrimp crackers. | 釜山行きの席がふたつと、えびのお菓子の大袋がひとつ。 | Dos asientos a Busan y una bolsa grande de aperitivos de gamba. | 兩個往釜山的座位，還有一大包蝦餅。 | Zwei Plätze nach Busan und eine große Tüte Krabbenchips. | Deux places pour Busan et un gros paquet de chips à la crevette.
words: 표, 기차, 바다, 과자, 새우

place subway
min_ji (glad point): 저는 새우 과자를 살게요. 표 좀 부탁해요! | I'll buy shrimp crackers. You get the tickets, please! | 私はえびのお菓子を買います。切符をお願い！ | Yo compro aperitivos de gamba. ¡Encárgate de los billetes! | 我去買蝦餅，車票就拜託你了！ | Ich kaufe Krabbenchips. Hol du bitte die Fahrkarten! | J'achète des chips à la crevette. Occupe-toi des billets !
clerk (calm): 안녕하세요. 어디 가세요? | Hello. Where are you going? | こんにちは。どちらまでですか？ | Buenos días. ¿Adónde va? | 您好，請問要去哪裡？ | Guten Tag. Wohin möchten Sie? | Bonjour. Où allez-vous ?
> * 부산에 가요. | I'm going to Busan. | 釜山に行きます。 | Voy a Busan. | 我要去釜山。 | Ich fahre nach Busan. | Je vais à Busan. -> count
> 바다에 가요.
clerk (laugh thumb): 바다요? 그럼 부산이 최고예요. | The sea? Then Busan is the best. | 海ですか？それなら釜山が一番です。 | ¿Al mar? Entonces, nada como Busan. | 海邊嗎？那釜山最棒了。 | Ans Meer? Dann ist Busan am besten. | À la mer ? Alors rien ne vaut Busan.

# count
shot clerk
clerk (calm hold:ticket): 몇 장 드릴까요? | How many tickets would you like? | 何枚になさいますか？ | ¿Cuántos billetes quiere? | 要幾張？ | Wie viele Fahrkarten möchten Sie? | Combien de billets ?
> * 두 장 주세요. | Two tickets, please. | 2枚ください。 | Dos billetes, por favor. | 請給我兩張。 | Zwei Fahrkarten, bitte. | Deux billets, s'il vous plaît. -> time
> 한 장 주세요. | One ticket, please. | 1枚ください。 | Un billete, por favor. | 請給我一張。 | Eine Fahrkarte, bitte. | Un billet, s'il vous plaît.
shot min_ji close
min_ji (surprised): 한 장이요? 저는요? | One ticket? What about me? | 1枚？私は？ | ¿Uno? ¿Y yo? | 一張？那我呢？ | Eine? Und ich? | Un seul ? Et moi ?
-> count

# time
shot clerk
clerk (glad hold:ticket): 여기 있습니다. 아홉 시 기차예요. | Here you are. It's the nine o'clock train. | どうぞ。9時の列車です。 | Aquí tiene. Es el tren de las nueve. | 這是您的車票，九點的火車。 | Bitte sehr. Es ist der Zug um neun. | Voilà. C'est le train de neuf heures.
> * 지금 몇 시예요? | What time is it now? | 今、何時ですか？ | ¿Qué hora es? | 現在幾點？ | Wie spät ist es? | Quelle heure est-il ?
> 감사합니다! | Thank you! | ありがとうございます！ | ¡Gracias! | 謝謝！ | Danke! | Merci !
min_ji (surprised hold:rice-cracker): 오 분 남았어요! 뛰어요! | Five minutes left! Run! | あと5分です！走って！ | ¡Quedan cinco minutos! ¡Corre! | 只剩五分鐘！快跑！ | Noch fünf Minuten! Lauf! | Plus que cinq minutes ! Cours !

scene photo
title: The perfect photo | 完璧な1枚 | La foto perfecta | 完美的照片 | Das perfekte Foto | La photo parfaite
intro: Blue sky, blue sea, the best of the three hats. All you need is somebody to hold the camera. | 青い空、青い海、3つの中で一番の帽子。あとはカメラを持ってくれる人だけです。 | Cielo azul, mar azul y el mejor de los tres sombreros. Solo falta quien sujete la cámara. | 藍天、碧海、三頂帽子中最好看的一頂，只差一個幫忙拍照的人。 | Blauer Himmel, blaues Meer, der schönste der drei Hüte. Fehlt nur jemand für die Kamera. | Ciel bleu, mer bleue, le plus beau des trois chapeaux. Il ne manque que quelqu'un pour tenir l'appareil.
outro: It isn't the photo she planned. It is the one she will keep. | 思っていた写真とは違うけれど、ずっと残しておきたい1枚です。 | No es la foto que planeaba, pero es la que guardará. | 這不是她計畫中的照片，卻是她會珍藏的那一張。 | Es ist nicht das geplante Foto. Aber das, das sie aufheben wird. | Ce n'est pas la photo prévue. C'est celle qu'elle gardera.
words: 바다, 사진, 모자, 갈매기, 과자

place beach
min_ji (love cheer): 바다예요! 우리 사진 찍어요! | The sea! Let's take a photo of us! | 海です！ふたりで写真を撮りましょう！ | ¡El mar! ¡Hagámonos una foto! | 是海！我們來拍照吧！ | Das Meer! Machen wir ein Foto von uns! | La mer ! Prenons-nous en photo !
traveller (glad): 도와줄까요? | Can I help? | 手伝いましょうか？ | ¿Les ayudo? | 需要幫忙嗎？ | Kann ich helfen? | Je peux vous aider ?
> * 사진 좀 찍어 주세요. | Please take our photo. | 写真を撮ってください。 | Háganos una foto, por favor. | 請幫我們拍張照。 | Bitte machen Sie ein Foto von uns. | Prenez-nous en photo, s'il vous plaît.
> 네, 감사합니다. | Yes, thank you. | はい、ありがとうございます。 | Sí, gracias. | 好，謝謝。 | Ja, danke. | Oui, merci.
traveller (wink hold:camera): 하나, 둘, 셋! | One, two, three! | いち、に、さん！ | ¡Un, dos, tres! | 一、二、三！ | Eins, zwei, drei! | Un, deux, trois !
show seagull
min_ji: 앗, 갈매기! 내 과자! | Eek, a seagull! My snacks! | きゃっ、カモメ！私のお菓子！ | ¡Ay, una gaviota! ¡Mis aperitivos! | 啊，海鷗！我的零食！ | Huch, eine Möwe! Meine Chips! | Ah, une mouette ! Mes chips !
> * 한 번 더 찍어 주세요. | One more, please. | もう1枚撮ってください。 | Haga otra, por favor. | 請再拍一張。 | Machen Sie bitte noch eins. | Encore une, s'il vous plaît.
> 사진 좀 보여 주세요. -> look
traveller (laugh hold:camera): 하나, 둘, 셋! 아이고, 이번에는 두 마리네! | One, two, three! Goodness, two of them this time! | いち、に、さん！あらまあ、今度は2羽！ | ¡Un, dos, tres! ¡Vaya, ahora son dos! | 一、二、三！哎呀，這次有兩隻！ | Eins, zwei, drei! Ach je, diesmal sind es zwei! | Un, deux, trois ! Oh là là, il y en a deux, cette fois !

# look
shot min_ji close
min_ji (sad): 제 얼굴이 없어요. 갈매기만 있어요. | You can't see my face. There's only seagull. | 私の顔がありません。カモメだけです。 | Mi cara no sale. Solo sale la gaviota. | 沒拍到我的臉，只有海鷗。 | Mein Gesicht fehlt. Da ist nur Möwe. | On ne voit pas mon visage. Il n'y a que de la mouette.
> * 정말 재미있어요! | It's really funny! | 本当におもしろいです！ | ¡Qué divertido! | 真的很有趣！ | Das ist wirklich lustig! | C'est vraiment drôle ! -> funny
> 모자는 예뻐요. | The hat looks pretty. | 帽子はかわいいです。 | El sombrero sale bonito. | 帽子很漂亮。 | Der Hut ist hübsch. | Le chapeau est joli.
shot min_ji
min_ji (wink thumb): 그렇죠? 그럼 성공이에요! | It does, doesn't it? Then it's a success! | でしょう？それなら成功です！ | ¿A que sí? ¡Entonces es un éxito! | 對吧？那就算成功了！ | Nicht wahr? Dann ist es gelungen! | N'est-ce pas ? Alors c'est réussi !
-> home

# funny
min_ji (laugh hold:seagull-photo): 맞아요. 최고의 사진이에요! | You're right. It's the best photo ever! | そうですね。最高の写真です！ | Es verdad. ¡Es la mejor foto! | 沒錯，這是最棒的照片！ | Stimmt. Das ist das beste Foto überhaupt! | C'est vrai. C'est la meilleure des photos !

# home
min_ji (surprised hold:mobile-phone): 어? 우리 오빠가 데이트해요! 빨리 가요! | Huh? My brother has a date! Quick, let's go! | あれ？うちの兄がデートです！早く帰りましょう！ | ¿Eh? ¡Mi hermano tiene una cita! ¡Rápido, vámonos! | 咦？我哥要約會了！快回去吧！ | Was? Mein Bruder hat ein Date! Schnell zurück! | Tiens ? Mon frère a un rendez-vous galant ! Vite, on rentre !
