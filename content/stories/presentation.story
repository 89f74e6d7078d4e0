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

// The film of the course "min-ji-career-1": first watched here, then played there.
episode presentation-1
title: 십 분 남았어요 | Ten Minutes to Go | あと10分 | Faltan diez minutos | 還有十分鐘 | Noch zehn Minuten | Plus que dix minutes
description: Zuduz prepared for weeks. Then, last night, she sang one song too many. | Zuduzは何週間も準備してきました。でも昨日の夜、少し歌いすぎたようです。 | Zuduz lleva semanas preparándose. Pero anoche cantó una canción de más. | Zuduz準備了好幾週，可是昨晚不小心唱過頭了。 | Wochenlang hat Zuduz sich vorbereitet. Nur hat sie gestern Abend ein Lied zu viel gesungen. | Zuduz s'est préparée pendant des semaines. Mais hier soir, elle a chanté une chanson de trop.
words: 회의, 발표, 노래방, 감기, 목소리

place office
siyun (glad thumb): 민지 씨, 오늘 발표 기대할게요! | Zuduz, I'm looking forward to your presentation! | Zuduzさん、今日の発表、楽しみにしています！ | ¡Zuduz, tengo muchas ganas de oír su presentación! | Zuduz，我很期待你今天的簡報！ | Zuduz, ich freue mich auf Ihre Präsentation! | Zuduz, j'ai hâte d'entendre votre présentation !
you: * 준비 많이 했어요? | Did you prepare well? | 準備はばっちりですか？ | ¿Lo llevas bien preparado? | 你準備得怎麼樣？ | Bist du gut vorbereitet? | Tu t'es bien préparée ?
plays: min-ji-career-1 hoarse
next: presentation-2

episode presentation-2
title: 질문이 있습니다 | One Hard Question | 難しい質問 | Una pregunta difícil | 一個難題 | Eine schwere Frage | Question difficile
description: You know two sentences by heart. The director asks for a third. | 暗記した文はふたつ。部長が求めたのは、みっつめでした。 | Te sabes dos frases de memoria. El director te pide una tercera. | 你背好了兩句話，部長卻想聽第三句。 | Zwei Sätze kannst du auswendig. Der Direktor will einen dritten hören. | Tu connais deux phrases par cœur. Le directeur en demande une troisième.
words: 지도, 지하철, 질문, 시계, 식당

place office
min_ji (worried point): 부장님이 벌써 시계를 보시네요. | The director is looking at his watch already. | 部長がもう時計を見ています。 | El director ya está mirando el reloj. | 部長已經在看手錶了。 | Der Direktor schaut schon auf die Uhr. | Le directeur regarde déjà sa montre.
you: * 저는 준비됐어요. | I'm ready. | 私は準備できました。 | Yo lo tengo todo listo. | 我準備好了。 | Ich bin so weit. | Moi, c'est bon, on peut y aller.
plays: min-ji-career-1 pitch
