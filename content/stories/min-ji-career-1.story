course min-ji-career-1
title: The Presentation Is Yours | プレゼンはあなたに | La presentación es tuya | 簡報就交給你了 | Deine Präsentation | À toi la présentation
description: Zuduz has lost her voice, ten minutes before the meeting of the year. | 今年一番の会議まであと10分。Zuduzの声が出なくなりました。 | Zuduz se ha quedado afónica diez minutos antes de la reunión del año. | 年度最重要的會議前十分鐘，Zuduz的嗓子啞了。 | Zehn Minuten vor der wichtigsten Besprechung des Jahres ist Zuduz heiser. | Zuduz n'a plus de voix, dix minutes avant la réunion de l'année.
goal: Open a presentation and answer a question | 発表を始め、聞き返し、質問に答えよう | Abre una presentación y responde a una pregunta | 為簡報開場並回答問題 | Halte eine Präsentation und antworte auf Fragen | Lance une présentation et réponds à une question
role: Your colleague | 同僚 | Tu compañera de trabajo | 你的同事 | Deine Kollegin | Ta collègue
learner: Only meant to click the slides | スライド係のはずだった人 | Solo ibas a pasar las diapositivas | 原本只負責切換投影片的人 | Sollte nur die Folien weiterklicken | Tu devais juste passer les diapos
character: min_ji
category: career/meetings
difficulty: beginner
style: polite
order: 2
emoji: 📊

word 회의 [meeting] | meeting | 会議 | reunión | 會議 | Besprechung | réunion
word 발표 [presentation] | presentation | 発表 | presentación | 簡報 | Präsentation | présentation
word 질문 [red-question-mark] | question | 質問 | pregunta | 問題 | Frage | question

scene hoarse
title: Ten minutes to go | あと10分 | Faltan diez minutos | 還有十分鐘 | Noch zehn Minuten | Plus que dix minutes
intro: You and Zuduz have made an app that shows visitors the way. Today the director decides. | Zuduzとふたりで、旅行者向けの道案内アプリを作りました。今日、部長が判断します。 | Con Zuduz has creado una aplicación que guía a los turistas. Hoy decide el director. | 你和Zuduz做了一個幫旅客指路的 App，今天由部長定奪。 | Zuduz und du habt eine App gebaut, die Gästen den Weg zeigt. Heute entscheidet der Direktor. | Zuduz et toi avez créé une appli qui guide les visiteurs. Aujourd'hui, le directeur tranche.
outro: You have one opening line and one lifeline. It will have to do. | 最初のひと言と、困ったときのひと言。これで行くしかありません。 | Tienes una frase para empezar y otra de socorro. Tendrá que bastar. | 你有一句開場白和一句救命台詞，只能這樣上場了。 | Du hast einen Satz für den Anfang und einen für den Notfall. Das muss reichen. | Tu as une phrase pour commencer et une de secours. Il faudra faire avec.
words: 회의, 발표, 노래방, 감기, 질문

place office
min_ji (worried): 어떡해요? 목소리가 안 나와요. | What am I going to do? I've lost my voice. | どうしよう。声が出ません。 | ¿Qué hago? Me he quedado sin voz. | 怎麼辦？我發不出聲音。 | Was mache ich nur? Meine Stimme ist weg. | Comment je vais faire ? Je n'ai plus de voix.
> 감기에 걸렸어요? | Have you caught a cold? | 風邪をひいたんですか？ | ¿Te has resfriado? | 你感冒了嗎？ | Hast du dich erkältet? | Tu as attrapé un rhume ?
> 어제 뭐 했어요? | What did you do yesterday? | 昨日、何をしたんですか？ | ¿Qué hiciste ayer? | 你昨天做了什麼？ | Was hast du gestern gemacht? | Qu'est-ce que tu as fait hier ?
min_ji (shy hold:microphone): 긴장해서 노래방에 갔어요. 네 시간 동안요. | I was nervous, so I went to karaoke. For four hours. | 緊張して、カラオケに行ったんです。4時間も。 | Estaba nerviosa y me fui al karaoke. Cuatro horas. | 我太緊張，就去唱歌了。唱了四個小時。 | Ich war nervös und bin zum Karaoke gegangen. Vier Stunden lang. | J'avais le trac, alors je suis allée au karaoké. Pendant quatre heures.
> * 제가 대신 할게요. | I'll do it for you. | 私が代わりにやります。 | Lo haré yo en tu lugar. | 我來代替你。 | Ich übernehme das für dich. | Je vais le faire à ta place. -> practise
> 회의를 미룰 수 있어요? | Can we postpone the meeting? | 会議を延期できますか？ | ¿Podemos aplazar la reunión? | 會議可以延期嗎？ | Können wir die Besprechung verschieben? | On peut reporter la réunion ?
min_ji (worried point): 부장님이 내일 출장을 가세요. 발표 좀 부탁해요! | The director leaves on a trip tomorrow. Please give the presentation! | 部長は明日から出張です。発表をお願いします！ | El director se va de viaje mañana. ¡Haz tú la presentación! | 部長明天要出差。簡報拜託你了！ | Der Direktor ist ab morgen auf Dienstreise. Bitte halte du die Präsentation! | Le directeur part en déplacement demain. Fais la présentation, s'il te plaît !

# practise
min_ji (calm hold:bar-chart): 연습해 봐요. 처음에 뭐라고 해요? | Let's practice. What do you say first? | 練習しましょう。最初に何と言いますか？ | Ensayemos. ¿Qué dices primero? | 來練習一下。一開始要說什麼？ | Üben wir. Was sagst du zuerst? | On répète. Qu'est-ce que tu dis en premier ?
> * 발표를 시작하겠습니다. | I will now begin the presentation. | 発表を始めます。 | Voy a comenzar la presentación. | 現在開始簡報。 | Ich beginne nun mit der Präsentation. | Je vais commencer la présentation. -> lifeline
> 잘 먹겠습니다. | Thank you for the meal. | いただきます。 | Que aproveche. | 我要開動了。 | Guten Appetit. | Bon appétit.
min_ji (laugh): 그건 점심시간에 해요! | Save that one for lunch! | それはお昼に言いましょう！ | ¡Eso déjalo para la comida! | 那句留到午餐再說！ | Das hebst du dir fürs Mittagessen auf! | Garde ça pour le déjeuner !
-> practise

# lifeline
min_ji (glad ok): 좋아요! 질문을 못 알아들으면요? | Good! And if you don't understand a question? | いいですね！質問が聞き取れなかったら？ | ¡Bien! ¿Y si no entiendes una pregunta? | 很好！如果聽不懂問題呢？ | Gut! Und wenn du eine Frage nicht verstehst? | Bien ! Et si tu ne comprends pas une question ?
> * 다시 한번 말씀해 주세요. | Please say that once more. | もう一度おっしゃってください。 | Repítalo, por favor. | 請再說一次。 | Bitte sagen Sie das noch einmal. | Pourriez-vous répéter ?
> 천천히 말씀해 주세요. | Please speak slowly. | ゆっくりお話しください。 | Hable despacio, por favor. | 請說慢一點。 | Bitte sprechen Sie langsam. | Parlez lentement, s'il vous plaît.
min_ji (wink fist): 완벽해요. 제가 옆에 있을게요. | Perfect. I'll be right beside you. | 完璧です。私がとなりにいますから。 | Perfecto. Estaré a tu lado. | 完美。我會在你旁邊。 | Perfekt. Ich bin direkt neben dir. | Parfait. Je serai à côté de toi.

scene pitch
title: One hard question | 難しい質問 | Una pregunta difícil | 一個難題 | Eine schwere Frage | Question difficile
intro: The director looks at his watch. Zuduz gives you a silent thumbs-up. | 部長が時計を見ています。Zuduzは無言で親指を立てました。 | El director mira el reloj. Zuduz levanta el pulgar en silencio. | 部長看了看手錶。Zuduz默默對你比了個讚。 | Der Direktor schaut auf die Uhr. Zuduz hebt stumm den Daumen. | Le directeur regarde sa montre. Zuduz lève le pouce en silence.
outro: The app is approved. Nobody could have explained it better than somebody who needed it. | アプリは承認されました。必要としていた本人ほど、うまく説明できる人はいません。 | La aplicación está aprobada. Nadie la explica mejor que quien la necesitó. | 提案通過了。最能說明它的，正是曾經需要它的人。 | Die App ist genehmigt. Niemand erklärt sie besser als jemand, der sie gebraucht hat. | L'appli est validée. Personne ne l'explique mieux que quelqu'un qui en a eu besoin.
words: 지도, 지하철, 질문, 방금, 노래방

place office
siyun (calm hold:watch): 시간이 없으니까 바로 시작하죠. | We're short of time, so let's begin. | 時間がないので、すぐ始めましょう。 | Hay poco tiempo, así que empecemos. | 時間不多，直接開始吧。 | Wir haben wenig Zeit, fangen wir an. | Nous avons peu de temps, commençons.
> 발표를 시작하겠습니다.
> * 이 지도를 봐 주세요. | Please look at this map. | この地図をご覧ください。 | Miren este mapa, por favor. | 請看這張地圖。 | Bitte sehen Sie sich diese Karte an. | Regardez cette carte, s'il vous plaît.
siyun (think): 기존 서비스와의 차별점이 뭡니까? | What differentiates this from existing services? | 既存サービスとの差別化ポイントは何ですか？ | ¿Cuál es el factor diferencial frente a los servicios existentes? | 與現有服務的差異化優勢是什麼？ | Worin liegt das Alleinstellungsmerkmal gegenüber bestehenden Diensten? | Quel est le facteur de différenciation par rapport aux services existants ?
> 다시 한번 말씀해 주세요. -> simply
> 네, 맞습니다. | Yes, that's right. | はい、そのとおりです。 | Sí, así es. | 是的，沒錯。 | Ja, das stimmt. | Oui, c'est exact.
shot min_ji close
min_ji (worried): 아니에요, 질문이에요! | No, it was a question! | 違います、質問ですよ！ | ¡No, era una pregunta! | 不是啦，那是問題！ | Nein, das war eine Frage! | Non, c'était une question !

# simply
siyun (shy): 제 말이 어려웠네요. 이 앱이 왜 필요해요? | That was a hard way to put it. Why do we need this app? | 難しい言い方でしたね。このアプリはなぜ必要ですか？ | Lo he dicho muy complicado. ¿Por qué hace falta esta aplicación? | 我說得太難了。為什麼需要這個 App？ | Das war zu kompliziert. Warum braucht man diese App? | J'ai parlé trop compliqué. Pourquoi a-t-on besoin de cette appli ?
> * 쉬운 말로 알려 줍니다. | It explains things in easy words. | やさしい言葉で教えてくれます。 | Lo explica con palabras fáciles. | 它會用簡單的話說明。 | Sie erklärt alles in einfachen Worten. | Elle explique avec des mots simples. -> easy
> * 저도 길을 자주 잃어버려요. | I often get lost myself. | 私もよく道に迷います。 | Yo también me pierdo a menudo. | 我自己也常常迷路。 | Ich verlaufe mich selbst oft. | Moi aussi, je me perds souvent.
siyun (laugh): 사실 저도 지하철에서 자주 헤매요. | To be honest, I often get lost in the subway, too. | 実は私も、地下鉄でよく迷います。 | La verdad es que yo también me pierdo en el metro. | 其實我也常在地鐵裡迷路。 | Ehrlich gesagt verirre ich mich auch oft in der U-Bahn. | À vrai dire, moi aussi, je me perds dans le métro.
-> verdict

# easy
siyun (laugh): 방금 저한테 필요했던 거네요. | Just what I needed a moment ago. | さっきの私に必要だったものですね。 | Justo lo que me hacía falta hace un momento. | 正是我剛才需要的呢。 | Genau das hätte ich eben gebraucht. | C'est ce qu'il m'aurait fallu à l'instant.

# verdict
shot min_ji siyun
siyun (glad thumb): 좋습니다, 해 봅시다. 오늘 회식은 노래방 어때요? | Good, let's do it. How about karaoke with the team tonight? | いいでしょう、やりましょう。今夜の打ち上げはカラオケでどうですか？ | Bien, adelante. ¿Lo celebramos esta noche en el karaoke? | 很好，就這麼辦。今晚聚餐去唱歌如何？ | Gut, machen wir es. Feiern wir heute beim Karaoke? | Très bien, allons-y. On fête ça au karaoké ce soir ?
> 좋습니다! | Sounds good! | いいですね！ | ¡Estupendo! | 好啊！ | Sehr gern! | Volontiers !
> 식당이 더 좋겠습니다. | A restaurant would be better. | レストランのほうがよさそうです。 | Mejor un restaurante. | 去餐廳比較好。 | Ein Restaurant wäre besser. | Un restaurant serait préférable. -> spared
min_ji (tired): 저는 탬버린만 칠게요. | I'll just play the tambourine. | 私はタンバリンだけにします。 | Yo solo tocaré la pandereta. | 我負責搖鈴鼓就好。 | Ich spiele nur Tamburin. | Moi, je jouerai juste du tambourin.
-> again

# spared
min_ji (love): 오늘 저를 두 번 살렸어요! | That's twice you've saved me today! | 今日は2回も助けられました！ | ¡Hoy me has salvado dos veces! | 你今天救了我兩次！ | Heute hast du mich zweimal gerettet! | Tu m'as sauvée deux fois aujourd'hui !

# again
shot siyun
siyun (wink): 다음 주 발표도 부탁드립니다. | Next week's presentation is yours, too. | 来週の発表もお願いします。 | La presentación de la semana que viene también es suya. | 下週的簡報也麻煩你了。 | Die Präsentation nächste Woche übernehmen Sie auch. | La présentation de la semaine prochaine est pour vous aussi.
