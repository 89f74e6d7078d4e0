drama presentation
title: 발표를 부탁해 | The Presentation Is Yours | プレゼンはあなたに | La presentación es tuya | 簡報就交給你了 | Deine Präsentation | À toi la présentation
description: You were only meant to click the slides. Then Zuduz loses her voice, ten minutes before the meeting of the year. | あなたはスライド係のはずでした。ところが大事な会議の10分前、Zuduzの声が出なくなります。 | Solo ibas a pasar las diapositivas. Pero Zuduz se queda afónica diez minutos antes de la reunión del año. | 你原本只負責切換投影片。沒想到年度最重要的會議前十分鐘，Zuduz的嗓子啞了。 | Du solltest nur die Folien weiterklicken. Doch zehn Minuten vor der wichtigsten Besprechung des Jahres ist Zuduz heiser. | Tu devais juste passer les diapos. Mais dix minutes avant la réunion de l'année, Zuduz n'a plus de voix.
category: daily-life
level: 4
order: 43
films: episode
policy: public
poster: office min_ji worried hold:microphone

word 목소리 [speaking-head] | voice | 声 | voz | 聲音 | Stimme | voix
word 부장 [necktie] | department head | 部長 | director de área | 部長 | Abteilungsleiter | directeur
word 거꾸로 [upside-down-face] | upside down | 逆さま | al revés | 顛倒 | verkehrt herum | à l'envers
word 만들었어요 [hammer-and-wrench] | made | 作りました | hice | 做了 | ich habe gemacht | j'ai fait

// The film of the course "min-ji-career-1": first watched here, then played there.
episode presentation-1
title: 십 분 남았어요 | Ten Minutes to Go | あと10分 | Faltan diez minutos | 還有十分鐘 | Noch zehn Minuten | Plus que dix minutes
description: Zuduz prepared for weeks. Then, last night, she sang one song too many. | Zuduzは何週間も準備してきました。でも昨日の夜、少し歌いすぎたようです。 | Zuduz lleva semanas preparándose. Pero anoche cantó una canción de más. | Zuduz準備了好幾週，可是昨晚不小心唱過頭了。 | Wochenlang hat Zuduz sich vorbereitet. Nur hat sie gestern Abend ein Lied zu viel gesungen. | Zuduz s'est préparée pendant des semaines. Mais hier soir, elle a chanté une chanson de trop.
words: 회의, 발표, 목소리, 부장, 감기

place night
caption: 어젯밤, 음성 메시지 | Last night: a voice message | 昨夜のボイスメッセージ | Anoche: un mensaje de voz | 昨晚，一則語音訊息 | Gestern Abend: eine Sprachnachricht | Hier soir : un message vocal
min_ji (tired hold:mobile-phone): 낮에는 우리 회사, 밤에는 할머니 민박! 정말 바빠요. | Our company by day, Grandma's guesthouse by night! I'm so busy. | 昼は私たちの会社、夜はおばあちゃんの宿！本当に忙しいです。 | De día, nuestra empresa; de noche, ¡la pensión de la abuela! No paro. | 白天在我們公司，晚上在奶奶的民宿！我好忙。 | Tagsüber unsere Firma, abends Omas Pension! Ich komme zu nichts. | Le jour, notre entreprise ; le soir, la pension de mamie ! Je n'arrête pas.
min_ji (worried hold:mobile-phone): 준비는 끝났는데 떨려서 잠이 안 와요. | I've finished preparing, but I'm too nervous to sleep. | 準備は終わったんですが、緊張して眠れません。 | Ya lo tengo todo preparado, pero estoy tan nerviosa que no me duermo. | 我準備好了，可是緊張得睡不著。 | Ich habe alles vorbereitet, aber vor Aufregung kann ich nicht schlafen. | Tout est prêt, mais j'ai trop le trac pour dormir.
min_ji (calm hold:mobile-phone): 떨릴 때 노래하면 좋다고 해서 노래방에 왔어요. | They say singing helps when you're nervous, so I've come to karaoke. | 緊張したときは歌うといいと聞いて、カラオケに来ました。 | Dicen que cantar va bien para los nervios, así que he venido al karaoke. | 聽說緊張的時候唱歌很好，所以我來 KTV 了。 | Es heißt, Singen hilft gegen Aufregung, also bin ich beim Karaoke. | Il paraît que chanter aide quand on a le trac, alors je suis au karaoké.
show microphone
min_ji: 늦었으니까 딱 한 곡만 부를게요. | It's late, so I'll sing just one song. | もう遅いので、1曲だけ歌いますね。 | Como es tarde, solo cantaré una canción. | 因為很晚了，我只唱一首。 | Weil es schon spät ist, singe ich nur ein einziges Lied. | Comme il est tard, je ne chanterai qu'une seule chanson.
min_ji (laugh hold:microphone): 내일 제 목소리를 들으면 모두 놀랄 거예요! | When they hear my voice tomorrow, everybody will be amazed! | 明日、私の声を聞いたら、みんなびっくりしますよ！ | ¡Mañana, cuando oigan mi voz, se van a quedar de piedra! | 明天大家聽到我的聲音，一定會嚇一跳！ | Wenn morgen alle meine Stimme hören, werden sie staunen! | Demain, quand ils entendront ma voix, ils n'en reviendront pas !
place office
siyun (shy): 유나 씨 무대가 잘돼서 저는 이제 부장이에요. | Yuna's show went so well that I'm a director now. | Yunaさんのステージが大成功で、僕は今、部長なんです。 | El concierto de Yuna salió tan bien que ahora soy director. | Yuna的演出很成功，所以我現在是部長了。 | Yunas Auftritt lief so gut, dass ich jetzt Direktor bin. | Le concert de Yuna a si bien marché que je suis directeur, maintenant.
siyun (calm): 민지 씨는 일찍 잤어요? | Did Zuduz go to bed early? | Zuduzさんは早く寝ましたか？ | ¿Zuduz se acostó pronto? | Zuduz很早就睡了嗎？ | Ist Zuduz früh ins Bett gegangen? | Zuduz s'est couchée tôt ?
> 아니요, 노래방에 갔어요. | No, she went to karaoke. | いいえ、カラオケに行きました。 | No, fue al karaoke. | 沒有，她去 KTV 了。 | Nein, sie war beim Karaoke. | Non, elle est allée au karaoké. -> sang
> 네, 일찍 잤어요. | Yes, she did. | はい、早く寝ました。 | Sí, se acostó pronto. | 對，她很早就睡了。 | Ja, ganz früh. | Oui, très tôt. -> slept

# slept
siyun (think): 밤에 저한테 노래를 보냈는데요? | But she sent me a song in the middle of the night. | でも、夜中に歌が送られてきたんですが。 | Pues de madrugada me mandó una canción. | 可是她半夜還傳了一首歌給我耶。 | Aber mitten in der Nacht hat sie mir ein Lied geschickt. | Pourtant, en pleine nuit, elle m'a envoyé une chanson.
-> morning

# sang
siyun (glad thumb): 그럼 오늘 목소리가 좋겠네요! | Then her voice must be in great shape today! | じゃあ、今日は声の調子がよさそうですね！ | ¡Entonces hoy tendrá una voz estupenda! | 那她今天的聲音一定很好聽！ | Dann ist ihre Stimme heute bestimmt in Form! | Alors, elle doit être en voix aujourd'hui !

# morning
plays: min-ji-career-1 hoarse
next: presentation-2

episode presentation-2
title: 질문이 있습니다 | One Hard Question | 難しい質問 | Una pregunta difícil | 一個難題 | Eine schwere Frage | Question difficile
description: You know two sentences by heart. The director asks for a third. | 暗記した文はふたつ。部長が求めたのは、みっつめでした。 | Te sabes dos frases de memoria. El director te pide una tercera. | 你背好了兩句話，部長卻想聽第三句。 | Zwei Sätze kannst du auswendig. Der Direktor will einen dritten hören. | Tu connais deux phrases par cœur. Le directeur en demande une troisième.
words: 질문, 발표, 거꾸로, 만들었어요, 지도

place office
min_ji (calm): 처음 만난 날 휴대폰이 꺼져서 길을 못 찾았잖아요. | The day we met, your phone had died and you couldn't find your way. | 初めて会った日、携帯の電池が切れて、道がわからなかったでしょう。 | El día que nos conocimos, tu móvil se apagó y no encontrabas el camino. | 我們第一次見面那天，你的手機沒電，找不到路。 | Als wir uns trafen, war dein Handy aus, und du hast den Weg nicht gefunden. | À notre rencontre, ton téléphone était éteint, et tu cherchais ton chemin.
min_ji (laugh hold:world-map): 지도가 있었지만 거꾸로였어요. | You had a map, but it was upside down. | 地図は持っていましたが、逆さまでした。 | Tenías un mapa, pero estaba al revés. | 你有地圖，可是拿反了。 | Du hattest eine Karte, aber sie stand auf dem Kopf. | Tu avais un plan, mais il était à l'envers.
min_ji (love): 그래서 쉬운 말로 알려 주는 앱이 필요하다고 생각했어요. | That's why I thought we needed an app that explains things in easy words. | だから、やさしい言葉で教えてくれるアプリが必要だと思ったんです。 | Pensé que hacía falta una aplicación que explicara con palabras fáciles. | 所以我覺得，需要一個用簡單的話說明的 App。 | Also dachte ich: Man braucht eine App, die mit einfachen Worten erklärt. | Alors j'ai pensé qu'il fallait une appli qui explique avec des mots simples.
min_ji (wink): 떨릴 때는 그날을 생각하세요. | When you get nervous, think of that day. | 緊張したときは、あの日を思い出してください。 | Cuando te entren los nervios, piensa en aquel día. | 緊張的時候，就想想那一天。 | Wenn du nervös wirst, denk an diesen Tag. | Quand tu auras le trac, pense à ce jour-là.
min_ji (think): 왜 이 앱을 만들었죠? | So why did we make this app? | じゃあ、どうしてこのアプリを作ったんでしょう？ | Entonces, ¿por qué creamos esta aplicación? | 那我們為什麼要做這個 App？ | Also, warum haben wir diese App gebaut? | Alors, pourquoi a-t-on créé cette appli ?
> 제가 길을 못 찾았기 때문이에요. | Because I couldn't find my way. | 私が道に迷ったからです。 | Porque yo no encontraba el camino. | 因為我找不到路。 | Weil ich den Weg nicht gefunden habe. | Parce que je ne trouvais pas mon chemin. -> way
> 휴대폰을 잃어버렸기 때문이에요. | Because I'd lost my phone. | 携帯をなくしたからです。 | Porque había perdido el móvil. | 因為我弄丟了手機。 | Weil ich mein Handy verloren hatte. | Parce que j'avais perdu mon téléphone. -> phone

# phone
min_ji (laugh): 아니요, 길을 잃어버렸죠! | No, what you'd lost was your way! | いいえ、迷ったのは道ですよ！ | No, ¡lo que perdiste fue el camino! | 不是，你是迷路了！ | Nein, verloren hattest du den Weg! | Non, c'est ton chemin que tu avais perdu !
-> start

# way
min_ji (glad thumb): 맞아요! 그거예요! | Right! That's it! | はい！それです！ | ¡Sí! ¡Eso es! | 對！就是這樣！ | Richtig! Genau das! | Oui ! C'est ça !

# start
plays: min-ji-career-1 pitch
