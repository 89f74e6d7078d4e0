drama yellow-umbrella
title: 노란 우산 | The Yellow Umbrella | 黄色い傘 | El paraguas amarillo | 黃色雨傘 | Der gelbe Schirm | Le parapluie jaune
description: A stranger lends you his umbrella and runs off into the rain. Giving it back is harder than you think. | 見知らぬ人が傘を貸して、雨の中へ走り去りました。返すのは、思ったより難しいようです。 | Un desconocido te presta su paraguas y echa a correr bajo la lluvia. Devolverlo es más difícil de lo que crees. | 陌生人把傘借給你，自己跑進雨中。還傘比你想的更難。 | Ein Fremder leiht dir seinen Schirm und läuft in den Regen. Ihn zurückzugeben ist schwerer als gedacht. | Un inconnu te prête son parapluie et s'enfuit sous la pluie. Le rendre est plus dur que tu ne crois.
category: romance
level: 2
order: 2
films: segment
policy: signed
poster: rain taeo shy hold:yellow-umbrella

word 비 [cloud-with-rain] | rain | 雨 | lluvia | 雨 | Regen | pluie
word 편지 [love-letter] | letter | 手紙 | carta | 信 | Brief | lettre
word 책 [open-book] | book | 本 | libro | 書 | Buch | livre
word 감기 [sneezing-face] | a cold | 風邪 | resfriado | 感冒 | Erkältung | rhume

episode yellow-umbrella-1
title: 비 오는 정류장 | A Bus Stop in the Rain | 雨のバス停 | Una parada bajo la lluvia | 雨中的公車站 | Eine Haltestelle im Regen | Un arrêt sous la pluie
description: It is pouring, the bus is late, and the man beside you seems to know you. | どしゃ降りで、バスは来ません。となりの人は、あなたを知っているようです。 | Llueve a cántaros, el autobús no llega y el hombre de al lado parece conocerte. | 大雨傾盆，公車遲遲不來，身旁的男人好像認識你。 | Es gießt, der Bus kommt nicht, und der Mann neben dir scheint dich zu kennen. | Il pleut à verse, le bus est en retard, et ton voisin semble te connaître.
words: 비, 우산, 버스, 책, 정류장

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
words: 감기, 편지, 기차, 바다, 우산

place cafe
caption: 금요일 오후 | Friday afternoon | 金曜日の午後 | Viernes por la tarde | 星期五下午 | Freitagnachmittag | Vendredi après-midi
jia (surprised point): 어? 그거 우리 오빠 우산이에요! | Hey! That's my brother's umbrella! | あれ？それ、兄の傘です！ | ¡Anda! ¡Ese es el paraguas de mi hermano! | 咦？那是我哥哥的傘！ | Nanu? Das ist der Schirm meines Bruders! | Tiens ! C'est le parapluie de mon frère !
you: * 우산을 돌려주러 왔어요. | I came to give the umbrella back. | 傘を返しに来ました。 | Vengo a devolver el paraguas. | 我是來還傘的。 | Ich bringe den Schirm zurück. | Je viens rendre le parapluie.
jia (worried): 오빠는 비를 맞고 감기에 걸렸어요. | He got soaked and caught a cold. | 兄は雨に濡れて、風邪をひきました。 | Se empapó y se resfrió. | 哥哥淋了雨，感冒了。 | Er ist nass geworden und hat sich erkältet. | Il a pris la pluie et attrapé un rhume.
jia (sad): 그리고 오늘 부산으로 이사 가요. | And today he's moving to Busan. | それに今日、釜山に引っ越すんです。 | Y hoy se muda a Busan. | 而且他今天要搬去釜山。 | Und heute zieht er nach Busan. | Et aujourd'hui, il déménage à Busan.
> * 기차가 몇 시예요? | What time is his train? | 列車は何時ですか？ | ¿A qué hora sale el tren? | 火車是幾點？ | Wann geht sein Zug? | Son train est à quelle heure ? -> train
> 저한테 남긴 말 있어요? | Did he leave a message for me? | 私に伝言はありますか？ | ¿Me ha dejado algún mensaje? | 他有留話給我嗎？ | Hat er mir etwas ausrichten lassen? | Il m'a laissé un message ? -> letter

# letter
jia (wink hold:love-letter): 편지가 있어요. 열 번이나 다시 썼어요. | There's a letter. He rewrote it ten times. | 手紙があります。10回も書き直したんですよ。 | Hay una carta. La reescribió diez veces. | 有一封信。他重寫了十次呢。 | Es gibt einen Brief. Er hat ihn zehnmal neu geschrieben. | Il y a une lettre. Il l'a réécrite dix fois.
show love-letter
taeo: 매일 인사하고 싶었어요. 비가 와서 다행이었어요. | Every day I wanted to say hello. I was glad it rained. | 毎日、声をかけたかったんです。雨が降ってよかった。 | Todos los días quería saludarte. Menos mal que llovió. | 我每天都想跟你打招呼。幸好那天下雨了。 | Jeden Tag wollte ich Sie ansprechen. Zum Glück hat es geregnet. | Chaque jour, je voulais vous saluer. Heureusement qu'il a plu.

# train
jia (glad fist): {5시=다섯시} 기차예요. 빨리 가세요! | It's the five o'clock train. Hurry! | 5時の列車です。急いで！ | Es el tren de las cinco. ¡Corre! | 是五點的火車。快去吧！ | Der Zug geht um fünf. Schnell! | C'est le train de cinq heures. Dépêchez-vous !
place subway
taeo (surprised hold:luggage): 어떻게 여기까지 왔어요? | What are you doing all the way out here? | どうしてここまで？ | ¿Cómo has llegado hasta aquí? | 你怎麼會來這裡？ | Wie kommen Sie denn hierher? | Comment avez-vous fait pour venir jusqu'ici ?
you: * 감기는 괜찮아요? | How is your cold? | 風邪は大丈夫ですか？ | ¿Qué tal el resfriado? | 感冒還好嗎？ | Was macht die Erkältung? | Ça va, votre rhume ?
shot taeo close
taeo (love): 방금 다 나았어요. | It got better just now. | たった今、治りました。 | Se me acaba de curar. | 剛剛全好了。 | Die ist gerade eben verschwunden. | Il vient de guérir à l'instant.
taeo (sad): 우산을 받으면 이제 만날 이유가 없네요. | Once I take the umbrella, we'll have no reason to meet. | 傘を受け取ったら、もう会う理由がないですね。 | Si acepto el paraguas, ya no tendremos motivo para vernos. | 收下傘之後，就沒有理由見面了呢。 | Wenn ich den Schirm nehme, haben wir keinen Grund mehr, uns zu sehen. | Si je reprends le parapluie, nous n'aurons plus de raison de nous voir.
> * 부산에서 돌려줄게요. | I'll give it back in Busan. | 釜山で返しますね。 | Te lo devolveré en Busan. | 我到釜山再還你。 | Ich gebe ihn in Busan zurück. | Je vous le rendrai à Busan. -> promise
> * 그동안 고마웠어요. | Thank you for everything. | 今までありがとうございました。 | Gracias por todo. | 這段時間謝謝你。 | Danke für alles. | Merci pour tout. -> farewell

# promise
shot taeo
taeo (laugh): 정말요? 그럼 일요일에 바다에서 만나요. | Really? Then let's meet by the sea on Sunday. | 本当に？じゃあ、日曜日に海で会いましょう。 | ¿De verdad? Entonces nos vemos el domingo junto al mar. | 真的嗎？那星期天在海邊見。 | Wirklich? Dann treffen wir uns am Sonntag am Meer. | Vraiment ? Alors rendez-vous dimanche au bord de la mer.
taeo (wink wave): 그날도 비가 오면 좋겠어요. | I hope it rains that day, too. | その日も雨だといいな。 | Ojalá llueva también ese día. | 希望那天也下雨。 | Hoffentlich regnet es dann auch. | J'espère qu'il pleuvra aussi ce jour-là.
end yellow-umbrella-3

# farewell
shot taeo
taeo (calm hold:yellow-umbrella): 저도 고마웠어요. 우산은 선물이에요. | Thank you, too. The umbrella is a present. | こちらこそ。傘はプレゼントです。 | Gracias a ti. El paraguas es un regalo. | 我也謝謝你。傘就送給你吧。 | Ich danke Ihnen. Der Schirm ist ein Geschenk. | Merci à vous. Le parapluie est un cadeau.
taeo (glad wave): 이제 집에 두고 오지 마세요! | Don't leave it at home any more! | もう家に置いてこないでくださいね！ | ¡No vuelvas a dejártelo en casa! | 以後別再忘在家裡了！ | Lassen Sie ihn nicht mehr zu Hause! | Ne le laissez plus chez vous !
end

episode yellow-umbrella-3
title: 부산은 맑음 | Sunny in Busan | 釜山は晴れ | Sol en Busan | 釜山天氣晴 | Sonne in Busan | Soleil à Busan
description: Sunday, the sea, and not a cloud in the sky. | 日曜日の海。空には雲ひとつありません。 | Domingo, el mar y ni una nube en el cielo. | 星期天，海邊，天空萬里無雲。 | Sonntag, das Meer und keine Wolke am Himmel. | Dimanche, la mer, et pas un nuage.
soon: yes
