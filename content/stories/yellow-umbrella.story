drama yellow-umbrella
title: 노란 우산 | The Yellow Umbrella | 黄色い傘 | El paraguas amarillo | 黃色雨傘 | Der gelbe Schirm | Le parapluie jaune
description: A stranger lends you his umbrella and runs off into the rain. Giving it back is harder than you think. | 見知らぬ人が傘を貸して、雨の中へ走り去りました。返すのは、思ったより難しいようです。 | Un desconocido te presta su paraguas y echa a correr bajo la lluvia. Devolverlo es más difícil de lo que crees. | 陌生人把傘借給你，自己跑進雨中。還傘比你想的更難。 | Ein Fremder leiht dir seinen Schirm und läuft in den Regen. Ihn zurückzugeben ist schwerer als gedacht. | Un inconnu te prête son parapluie et s'enfuit sous la pluie. Le rendre est plus dur que tu ne crois.
category: romance
level: 3
order: 33
films: segment
policy: signed
poster: rain taeo shy hold:yellow-umbrella

word 비 [cloud-with-rain] | rain | 雨 | lluvia | 雨 | Regen | pluie
word 편지 [love-letter] | letter | 手紙 | carta | 信 | Brief | lettre
word 책 [open-book] | book | 本 | libro | 書 | Buch | livre
word 읽어요 [reader] | read | 読みます | leer | 讀 | lesen | lire
word 주소 [round-pushpin] | address | 住所 | dirección | 地址 | Adresse | adresse
word 돌려줘요 [right-arrow-curving-left] | give back | 返します | devolver | 歸還 | zurückgeben | rendre
word 잠깐만요 [pause-button] | just a moment | ちょっと待って | un momento | 等一下 | einen Moment | un instant
word 방금 [stopwatch] | just now | たった今 | hace un momento | 剛剛 | gerade eben | à l'instant
word 나았어요 [recovered] | got better | 治りました | se curó | 痊癒了 | ist wieder gesund | a guéri
word 그동안 [hourglass-done] | all this time | これまで | todo este tiempo | 這段時間 | die ganze Zeit | tout ce temps
word 햇빛 [sun] | sunshine | 日差し | luz del sol | 陽光 | Sonnenschein | soleil
word 구름 [cloud] | cloud | 雲 | nube | 雲 | Wolke | nuage
word 모래 [sand] | sand | 砂 | arena | 沙子 | Sand | sable
word 대본 [scroll] | script | 台本 | guion | 劇本 | Drehbuch | scénario
word 감기 [sneezing-face] | a cold | 風邪 | resfriado | 感冒 | Erkältung | rhume

episode yellow-umbrella-1
title: 비 오는 정류장 | A Bus Stop in the Rain | 雨のバス停 | Una parada bajo la lluvia | 雨中的公車站 | Eine Haltestelle im Regen | Un arrêt sous la pluie
description: It is pouring, the bus is late, and the man beside you seems to know you. | どしゃ降りで、バスは来ません。となりの人は、あなたを知っているようです。 | Llueve a cántaros, el autobús no llega y el hombre de al lado parece conocerte. | 大雨傾盆，公車遲遲不來，身旁的男人好像認識你。 | Es gießt, der Bus kommt nicht, und der Mann neben dir scheint dich zu kennen. | Il pleut à verse, le bus est en retard, et ton voisin semble te connaître.
words: 비, 읽어요, 주소, 돌려줘요, 잠깐만요

place rain
caption: 월요일 저녁 | Monday evening | 月曜日の夕方 | Lunes por la tarde | 星期一傍晚 | Montagabend | Lundi soir
taeo (calm hold:yellow-umbrella): * 비가 많이 오네요. | It's really pouring. | 雨がひどいですね。 | Cómo llueve. | 雨下得真大。 | Es regnet ganz schön. | Qu'est-ce qu'il pleut.
taeo (worried): 우산 없어요? | Don't you have an umbrella? | 傘、ないんですか？ | ¿No tienes paraguas? | 你沒有傘嗎？ | Haben Sie keinen Schirm? | Vous n'avez pas de parapluie ?
> * 집에 두고 왔어요. | I left it at home. | 家に置いてきました。 | Me lo he dejado en casa. | 我放在家裡了。 | Ich habe ihn zu Hause gelassen. | Je l'ai laissé chez moi. -> forgot
> 저는 비를 좋아해요. | I like the rain. | 私は雨が好きです。 | Me gusta la lluvia. | 我喜歡下雨。 | Ich mag Regen. | J'aime la pluie. -> brave

# forgot
taeo (glad): 지난주에도 두고 왔잖아요. | You left it last week too, remember? | 先週も置いてきたじゃないですか。 | La semana pasada también te lo dejaste. | 你上週也忘了帶啊。 | Letzte Woche doch auch schon. | La semaine dernière aussi, vous l'aviez oublié.
-> known

# brave
taeo (laugh hold:open-book): 책은 비를 싫어해요. 매일 읽잖아요. | Your book doesn't. And you read it every day. | 本は雨が嫌いですよ。毎日読んでるじゃないですか。 | A tu libro no. Y lo lees todos los días. | 書可不喜歡雨。你不是每天都在看嗎？ | Ihr Buch nicht. Und Sie lesen doch jeden Tag darin. | Votre livre, non. Et vous le lisez tous les jours.

# known
you: * 어떻게 알아요? | How do you know? | どうして知っているんですか？ | ¿Cómo lo sabes? | 你怎麼知道？ | Woher wissen Sie das? | Comment le savez-vous ?
shot taeo close
taeo (shy): 저도 매일 이 정류장에서 버스를 타요. | I take the bus from this stop every day, too. | 僕も毎日このバス停からバスに乗るんです。 | Yo también tomo el autobús en esta parada todos los días. | 我也每天在這一站搭公車。 | Ich steige auch jeden Tag an dieser Haltestelle ein. | Moi aussi, je prends le bus à cet arrêt tous les jours.
shot taeo
taeo (glad hold:yellow-umbrella): 이거 쓰세요. 저는 괜찮아요. | Take this. I'll be fine. | これ、使ってください。僕は大丈夫です。 | Usa este. Yo estaré bien. | 這把給你用，我沒關係。 | Nehmen Sie den. Ich komme schon klar. | Prenez-le. Moi, ça ira.
> * 같이 써요. | Let's share it. | 一緒に入りましょう。 | Compartámoslo. | 一起撐吧。 | Teilen wir ihn uns. | Partageons-le. -> share
> * 이름이 뭐예요? | What's your name? | お名前は何ですか？ | ¿Cómo te llamas? | 你叫什麼名字？ | Wie heißen Sie? | Comment vous appelez-vous ? -> name

# share
shot taeo close
taeo (surprised): 같이요? 아, 우산이 좀 작아서요. | Together? Oh, the umbrella is a bit small. | 一緒に？あ、傘がちょっと小さいので。 | ¿Juntos? Ah, es que el paraguas es algo pequeño. | 一起？啊，傘有點小。 | Zusammen? Oh, der Schirm ist etwas klein. | Ensemble ? Oh, le parapluie est un peu petit.
taeo (shy): 얼굴이요? 더워서 빨개요. | My face? It's red because I'm hot. | 顔ですか？暑くて赤いんです。 | ¿Mi cara? Está roja por el calor. | 我的臉？是太熱才紅的。 | Mein Gesicht? Das ist rot, weil mir warm ist. | Mon visage ? Il est rouge parce que j'ai chaud.
-> gone

# name
shot taeo
taeo (wink): 태오예요. 다음에 만나면 이름 알려 주세요. | I'm Taeo. Tell me yours when we meet again. | Taeoです。今度会ったら、名前を教えてください。 | Soy Taeo. Dime el tuyo cuando volvamos a vernos. | 我叫Taeo。下次見面再告訴我你的名字。 | Taeo. Ihren Namen verraten Sie mir beim nächsten Mal. | Taeo. Vous me direz le vôtre la prochaine fois.

# gone
shot taeo
taeo (glad wave): 오늘은 뛰어갈게요! | Today I'll run! | 今日は走って帰ります！ | ¡Hoy me voy corriendo! | 今天我用跑的！ | Heute renne ich! | Aujourd'hui, je cours !
you: 잠깐만요! 우산은요? | Wait! What about the umbrella? | 待って！傘はどうするんですか？ | ¡Espera! ¿Y el paraguas? | 等一下！那雨傘呢？ | Moment! Und der Schirm? | Attendez ! Et le parapluie ?
caption: 카페 한강 | Café Hangang | カフェ・ハンガン | Café Hangang | 漢江咖啡廳 | Café Hangang | Café Hangang
show label
taeo: 거기 주소가 있어요! 천천히 돌려주세요! | The address is on it! Take your time! | そこに住所があります！ゆっくりでいいですよ！ | ¡Ahí está la dirección! ¡No hay prisa! | 上面有地址！不用急著還！ | Die Adresse hängt dran! Lassen Sie sich Zeit! | L'adresse est dessus ! Prenez votre temps !
end yellow-umbrella-2

episode yellow-umbrella-2
title: 돌려주러 왔어요 | I Came to Give It Back | 返しに来ました | Vengo a devolverlo | 我是來還傘的 | Ich bringe ihn zurück | Je viens le rendre
description: He hasn't been at the bus stop all week. The tag leads to a café, and to a choice. | 彼は一週間バス停に来ません。傘の札をたどるとカフェがあり、選択が待っています。 | Lleva toda la semana sin ir a la parada. La etiqueta te lleva a una cafetería, y a una decisión. | 他整個星期都沒出現在公車站。吊牌帶你來到咖啡廳，也帶來一個抉擇。 | Er war die ganze Woche nicht an der Haltestelle. Der Anhänger führt zu einem Café und zu einer Entscheidung. | Il n'est pas venu à l'arrêt de la semaine. L'étiquette mène à un café, et à un choix.
words: 감기, 편지, 방금, 나았어요, 그동안

place cafe
caption: 금요일 오후 | Friday afternoon | 金曜日の午後 | Viernes por la tarde | 星期五下午 | Freitagnachmittag | Vendredi après-midi
jia (surprised point): 어? 그거 우리 오빠 우산이에요! | Hey! That's my brother's umbrella! | あれ？それ、兄の傘です！ | ¡Anda! ¡Ese es el paraguas de mi hermano! | 咦？那是我哥哥的傘！ | He! Das ist der Schirm meines Bruders! | Tiens ! C'est le parapluie de mon frère !
you: * 우산을 돌려주러 왔어요. | I came to give the umbrella back. | 傘を返しに来ました。 | Vengo a devolver el paraguas. | 我是來還傘的。 | Ich bringe den Schirm zurück. | Je viens rendre le parapluie.
jia (worried): 오빠는 비를 맞고 감기에 걸렸어요. | He got soaked and caught a cold. | 兄は雨に濡れて、風邪をひきました。 | Se empapó y se resfrió. | 哥哥淋了雨，感冒了。 | Er ist nass geworden und hat sich erkältet. | Il a pris la pluie et attrapé un rhume.
jia (sad): 그리고 오늘 부산으로 이사 가요. | And today he's moving to Busan. | それに今日、釜山に引っ越すんです。 | Y hoy se muda a Busan. | 而且他今天要搬去釜山。 | Und heute zieht er nach Busan. | Et aujourd'hui, il déménage à Busan.
> * 기차가 몇 시예요? | What time is the train? | 列車は何時ですか？ | ¿A qué hora sale el tren? | 火車是幾點？ | Wann geht der Zug? | Le train est à quelle heure ? -> train
> 저한테 남긴 말 있어요? | Did he leave a message for me? | 私に伝言はありますか？ | ¿Me ha dejado algún mensaje? | 他有留話給我嗎？ | Hat er mir etwas ausrichten lassen? | Il m'a laissé un message ? -> letter

# letter
jia (wink hold:love-letter): 편지가 있어요. 열 번이나 다시 썼어요. | There's a letter. He rewrote it ten times. | 手紙があります。10回も書き直したんですよ。 | Hay una carta. La reescribió diez veces. | 有一封信。他重寫了十次呢。 | Es gibt einen Brief. Er hat ihn zehnmal neu geschrieben. | Il y a une lettre. Il l'a réécrite dix fois.
show love-letter
taeo: 매일 인사하고 싶었어요. 비가 와서 다행이었어요. | Every day I wanted to say hello. I was glad it rained. | 毎日、声をかけたかったんです。雨が降ってよかった。 | Todos los días quería saludarte. Menos mal que llovió. | 我每天都想跟你打招呼。幸好那天下雨了。 | Ich wollte Sie jeden Tag grüßen. Zum Glück kam der Regen. | Chaque jour, je voulais vous saluer. Heureusement qu'il a plu.

# train
jia (glad fist): {5시=다섯시} 기차예요. 빨리 가세요! | It's the five o'clock train. Hurry! | 5時の列車です。急いで！ | Es el tren de las cinco. ¡Corre! | 是五點的火車。快去吧！ | Der Zug geht um fünf. Schnell! | C'est le train de cinq heures. Dépêchez-vous !
place subway
taeo (surprised hold:luggage): 어떻게 여기까지 왔어요? | What are you doing all the way out here? | どうしてここまで？ | ¿Cómo has llegado hasta aquí? | 你怎麼會來這裡？ | Wie kommen Sie denn hierher? | Comment avez-vous fait pour venir jusqu'ici ?
you: * 감기는 괜찮아요? | How is your cold? | 風邪は大丈夫ですか？ | ¿Qué tal el resfriado? | 感冒還好嗎？ | Was macht die Erkältung? | Ça va, votre rhume ?
shot taeo close
taeo (love): 방금 다 나았어요. | It got better just now. | たった今、治りました。 | Se me acaba de curar. | 剛剛全好了。 | Die ist gerade eben verschwunden. | Il vient de guérir à l'instant.
taeo (sad): 우산을 받으면 이제 만날 이유가 없네요. | Once I take the umbrella, we'll have no reason to meet. | 傘を受け取ったら、もう会う理由がないですね。 | Si acepto el paraguas, ya no tendremos motivo para vernos. | 收下傘之後，就沒有理由見面了呢。 | Nehme ich ihn, haben wir keinen Grund mehr, uns zu sehen. | Si je le reprends, nous n'aurons plus de raison de nous voir.
> * 부산에서 돌려줄게요. | I'll give it back in Busan. | 釜山で返しますね。 | Te lo devolveré en Busan. | 我到釜山再還你。 | Ich gebe ihn in Busan zurück. | Je vous le rendrai à Busan. -> promise
> * 그동안 고마웠어요. | Thank you for everything. | 今までありがとうございました。 | Gracias por todo. | 這段時間謝謝你。 | Danke für alles. | Merci pour tout. -> farewell

# promise
shot taeo
taeo (laugh): 정말요? 그럼 일요일에 바다에서 만나요. | Really? Then let's meet by the sea on Sunday. | 本当に？じゃあ、日曜日に海で会いましょう。 | ¿De verdad? Entonces nos vemos el domingo junto al mar. | 真的嗎？那星期天在海邊見。 | Wirklich? Dann treffen wir uns am Sonntag am Meer. | Vraiment ? Alors rendez-vous dimanche au bord de la mer.
taeo (wink wave): 그날도 비가 오면 좋겠어요. | I hope it rains that day, too. | その日も雨だといいな。 | Ojalá llueva también ese día. | 希望那天也下雨。 | Hoffentlich regnet es dann auch. | J'espère qu'il pleuvra aussi ce jour-là.
end yellow-umbrella-3

# farewell
shot taeo
taeo (calm hold:yellow-umbrella): 우산은 선물이에요. 부산에서 같이 써요. | The umbrella is a present. Let's share it in Busan. | 傘はプレゼントです。釜山で一緒に入りましょう。 | El paraguas es un regalo. Compartámoslo en Busan. | 傘送給你。我們到釜山一起撐吧。 | Der Schirm ist ein Geschenk. Teilen wir ihn uns in Busan. | Le parapluie est un cadeau. Partageons-le à Busan.
taeo (glad wave): 일요일에 집에 두고 오지 마세요! | Just don't leave it at home on Sunday! | 日曜日は、家に置いてこないでくださいね！ | ¡El domingo no te lo dejes en casa! | 星期天可別忘在家裡了！ | Lassen Sie ihn am Sonntag nicht zu Hause! | Dimanche, ne le laissez pas chez vous !
end yellow-umbrella-3

episode yellow-umbrella-3
title: 부산은 맑음 | Sunny in Busan | 釜山は晴れ | Sol en Busan | 釜山天氣晴 | Sonne in Busan | Soleil à Busan
description: Sunday, the sea, and not a cloud in the sky. | 日曜日の海。空には雲ひとつありません。 | Domingo, el mar y ni una nube en el cielo. | 星期天，海邊，天空萬里無雲。 | Sonntag, das Meer und keine Wolke am Himmel. | Dimanche, la mer, et pas un nuage.
words: 햇빛, 구름, 갈매기, 모래, 대본

place beach
caption: 일요일, 부산 | Sunday, Busan | 日曜日、釜山 | Domingo, Busan | 星期日，釜山 | Sonntag, Busan | Dimanche, Busan
min_ji (surprised hold:rice-cracker): 도와주세요! 갈매기가 제 과자를 봤어요! | Help! A seagull has seen my snack! | 助けて！カモメにお菓子を見られました！ | ¡Socorro! ¡Una gaviota ha visto mis galletas! | 救命！海鷗看到我的餅乾了！ | Hilfe! Eine Möwe hat meine Kekse gesehen! | À l'aide ! Une mouette a vu mes biscuits !
shot taeo
taeo (worried): * 날씨가 너무 좋네요. | The weather is just too nice. | 天気がよすぎますね。 | Hace demasiado buen tiempo. | 天氣太好了呢。 | Das Wetter ist einfach zu schön. | Il fait vraiment trop beau.
you: 비가 오면 좋겠어요? | Would you like some rain? | 雨のほうがいいですか？ | ¿Preferirías que lloviera? | 你希望下雨嗎？ | Hättest du lieber Regen? | Tu préférerais qu'il pleuve ?
taeo (shy): 네. 맑으면 우산을 쓸 이유가 없거든요. | Yes. When it's sunny, there's no reason for an umbrella. | はい。晴れていると、傘をさす理由がないんです。 | Sí. Con sol no hay motivo para abrir el paraguas. | 對。晴天就沒有理由撐傘了。 | Ja. Bei Sonne gibt es keinen Grund für einen Schirm. | Oui. Sans pluie, aucune raison d'ouvrir un parapluie.
> * 더우니까 같이 써요. | It's hot, so let's share it. | 暑いから、一緒に入りましょう。 | Hace calor, así que compartámoslo. | 很熱，一起撐吧。 | Es ist heiß, also teilen wir ihn uns. | Il fait chaud, alors partageons-le. -> shade
> 그럼 우산을 돌려줄게요. | Then I'll give you your umbrella back. | じゃあ、傘を返しますね。 | Entonces te devuelvo el paraguas. | 那我把傘還給你。 | Dann gebe ich dir den Schirm zurück. | Alors je te rends ton parapluie. -> back

# shade
taeo (shy hold:yellow-umbrella): 이제 햇빛이 없네요. 그런데 더 더워요. | No more sun. And yet I'm even hotter. | 日陰になりましたね。でも、もっと暑いです。 | Ya no da el sol. Pero ahora tengo más calor. | 曬不到太陽了。可是我更熱了。 | Keine Sonne mehr. Aber jetzt ist mir noch heißer. | Plus de soleil. Et pourtant, j'ai encore plus chaud.
-> speech

# back
taeo (surprised hold:yellow-umbrella): 벌써요? 잠깐만요, 할 말이 있어요! | Already? Wait, there's something I want to say! | もうですか？待ってください、話があるんです！ | ¿Ya? ¡Espera, tengo algo que decirte! | 這麼快？等一下，我有話想說！ | Jetzt schon? Warte, ich muss dir etwas sagen! | Déjà ? Attends, j'ai quelque chose à te dire !

# speech
shot taeo close
taeo (love): 당신은 제 인생의 노란 우산입니다. | You are the yellow umbrella of my life. | あなたは、僕の人生の黄色い傘です。 | Eres el paraguas amarillo de mi vida. | 你是我人生中的黃色雨傘。 | Du bist der gelbe Schirm meines Lebens. | Tu es le parapluie jaune de ma vie.
> * 대사예요? | Is that a line from a script? | それ、台詞ですか？ | ¿Es una frase de guion? | 這是台詞嗎？ | Ist das aus einem Drehbuch? | C'est une réplique de film ? -> script
> 모래 위에 대본이 있네요. | There's a script lying in the sand. | 砂の上に台本がありますね。 | Hay un guion en la arena. | 沙灘上有一份劇本呢。 | Da liegt ein Drehbuch im Sand. | Tiens, il y a un scénario sur le sable. -> sand

# script
taeo (shy): 네. 어젯밤에 백 번 연습했어요. | Yes. I practiced it a hundred times last night. | はい。昨日の夜、100回練習しました。 | Sí. Anoche la ensayé cien veces. | 對。我昨晚練習了一百次。 | Ja. Ich habe es gestern Abend hundertmal geübt. | Oui. Je l'ai répétée cent fois hier soir.
-> gull

# sand
taeo (surprised): 안 돼요! 아직 끝이 없어요. | Don't read it! It doesn't have an ending yet. | だめです！まだ結末がないんです。 | ¡No! Todavía no tiene final. | 不行！還沒有結局。 | Nicht lesen! Es hat noch kein Ende. | Non, ne lis pas ! Il n'a pas encore de fin.

# gull
show seagull
min_ji: 어? 갈매기가 대본을 가져가요! | Hey! The seagull is taking the script! | あれ？カモメが台本を持っていきます！ | ¡Eh! ¡La gaviota se lleva el guion! | 咦？海鷗把劇本叼走了！ | He! Die Möwe nimmt das Drehbuch mit! | Hé ! La mouette emporte le scénario !
you: 대본 없이 말해 보세요. | Try it without the script. | 台本なしで話してみてください。 | Prueba a decirlo sin guion. | 不看劇本，說說看吧。 | Versuch es mal ohne Drehbuch. | Essaie sans scénario.
shot taeo close
taeo (shy): 처음 만난 날 기억해요? 떨려서 뛰어갔어요. | Remember the day we met? I ran away because I was nervous. | 初めて会った日を覚えていますか？緊張して走って逃げたんです。 | ¿Recuerdas el primer día? Salí corriendo de los nervios. | 還記得我們認識那天嗎？我是太緊張才跑掉的。 | Weißt du noch, damals im Regen? Ich lief vor Aufregung weg. | Tu te souviens de notre rencontre ? J'ai fui à cause du trac.
you: 그것도 대사예요? | Is that from the script, too? | それも台詞ですか？ | ¿Eso también es del guion? | 這也是台詞嗎？ | Ist das auch aus dem Drehbuch? | Ça aussi, c'est dans le scénario ?
taeo (love): * 이번에는 진짜예요. | This time it's real. | 今度は本当です。 | Esta vez es de verdad. | 這次是真的。 | Diesmal ist es echt. | Cette fois, c'est pour de vrai.
caption: 비, {10초=십초} | Rain, 10 seconds | 雨、10秒間 | Lluvia, 10 segundos | 雨，下了10秒 | Regen, 10 Sekunden | Pluie, 10 secondes
show sweat-droplets
taeo: 어? 진짜 비가 와요! | Huh? It's really raining! | あれ？本当に雨です！ | ¿Eh? ¡Llueve de verdad! | 咦？真的下雨了！ | Oh! Es regnet wirklich! | Hein ? Il pleut pour de vrai !
shot taeo jia
jia (laugh hold:water-pistol): 오빠, 구름이 없어서 내가 도와줬어! | There were no clouds, so I gave you a hand! | お兄ちゃん、雲がないから手伝ってあげたよ！ | ¡No había nubes, así que te he echado una mano! | 哥，沒有雲，所以我來幫你！ | Es gab keine Wolken, da habe ich nachgeholfen! | Il n'y avait pas de nuages, alors je t'ai aidé !
> * 비가 오면 전화할게요. | I'll call you when it rains. | 雨が降ったら電話しますね。 | Te llamaré cuando llueva. | 下雨的話，我打給你。 | Wenn es regnet, rufe ich dich an. | Je t'appellerai quand il pleuvra. -> call
> 이제 만날 이유가 없네요. | Now we have no more reason to meet. | もう会う理由がないですね。 | Ya no tenemos motivo para vernos. | 現在沒有理由見面了呢。 | Jetzt haben wir keinen Grund mehr, uns zu sehen. | Maintenant, on n'a plus de raison de se voir. -> reason

# call
shot taeo
taeo (laugh): 내일도 맑아요. 그냥 전화하세요! | It'll be sunny tomorrow, too. Just call! | 明日も晴れですよ。普通に電話してください！ | Mañana también hará sol. ¡Llama y ya está! | 明天也是晴天。直接打給我吧！ | Morgen scheint auch die Sonne. Ruf einfach an! | Demain aussi, il fera beau. Appelle, tout simplement !
-> next-time

# reason
shot taeo
taeo (think): 그럼 또 감기에 걸릴게요. | Then I'll catch another cold. | じゃあ、また風邪をひきますね。 | Entonces me resfriaré otra vez. | 那我再感冒一次好了。 | Dann erkälte ich mich eben noch mal. | Alors je vais attraper un autre rhume.

# next-time
shot taeo close
taeo (love): 다음에는 이유 없이 만나요. | Next time, let's meet for no reason at all. | 次は、理由なしで会いましょう。 | La próxima vez nos vemos sin ningún motivo. | 下次沒有理由也見面吧。 | Nächstes Mal treffen wir uns ganz ohne Grund. | La prochaine fois, voyons-nous sans raison.
shot jia
jia (wink): 오빠, 그것도 대사야? | And is that from the script, too? | お兄ちゃん、それも台詞？ | Hermano, ¿eso también es del guion? | 哥，這也是台詞嗎？ | Ist das auch aus dem Drehbuch? | Et ça aussi, c'est dans le scénario ?
shot min_ji
min_ji (surprised): 도와주세요! 이제 갈매기가 세 마리예요! | Help! Now there are three seagulls! | 助けて！カモメが3羽になりました！ | ¡Socorro! ¡Ahora son tres gaviotas! | 救命！現在有三隻海鷗了！ | Hilfe! Jetzt sind es drei Möwen! | À l'aide ! Maintenant, il y a trois mouettes !
end
