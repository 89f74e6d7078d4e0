drama debut-night
title: 데뷔 전날 밤 | The Night Before the Debut | デビュー前夜 | La noche antes del debut | 出道前夜 | Die Nacht vor dem Debüt | La veille du grand soir
description: Twelve hours to the first stage, and Yuna has lost her voice. You are on her team. | 初ステージまであと12時間。Yunaの声が出なくなりました。あなたは彼女のスタッフです。 | Faltan doce horas para el primer concierto y Yuna se ha quedado sin voz. Tú eres de su equipo. | 距離首次登台只剩十二小時，Yuna卻失聲了。而你是她的工作人員。 | Zwölf Stunden bis zum ersten Auftritt, und Yuna hat ihre Stimme verloren. Du gehörst zu ihrem Team. | Douze heures avant la première scène, et Yuna n'a plus de voix. Toi, tu es dans son équipe.
category: culture
level: 4
order: 42
films: episode
policy: public
poster: stage yuna worried hold:microphone

name boss: 대표님 | The boss | 社長 | El director | 老闆 | Der Chef | Le patron
name neighbour: 아랫집 할머니 | Lady from downstairs | 下の階のおばあさん | La señora de abajo | 樓下奶奶 | Dame von unten | La dame du dessous
name child: 만두 | Mandu | マンドゥ | Mandu | 餃子 | Mandu | Mandu

word 마이크 [microphone] | microphone | マイク | micrófono | 麥克風 | Mikrofon | micro
word 가수 [woman-singer] | singer | 歌手 | cantante | 歌手 | Sängerin, Sänger | chanteuse, chanteur
word 팬 [fan] | fan | ファン | fan | 粉絲 | Fan | fan
word 무대 [performing-arts] | stage | ステージ | escenario | 舞台 | Bühne | scène
word 박수 [clapping-hands] | applause | 拍手 | aplauso | 掌聲 | Applaus | applaudissements
word 외웠어요 [books] | know by heart | 覚えました | me lo sé de memoria | 背起來了 | kann ich auswendig | je sais par cœur
word 가사 [musical-score] | lyrics | 歌詞 | letra de una canción | 歌詞 | Liedtext | paroles
word 아내 [woman-with-veil] | wife | 妻 | mujer, esposa | 太太 | Ehefrau | femme, épouse
word 계획 [spiral-notepad] | plan | 計画 | plan | 計畫 | Plan | plan
word 무서워요 [fearful-face] | it's scary, I'm scared | 怖いです | da miedo, tengo miedo | 可怕、害怕 | es ist unheimlich, ich habe Angst | ça fait peur, j'ai peur
word 높아요 [snow-capped-mountain] | it's high | 高いです | es alto | 很高 | es ist hoch | c'est haut

episode debut-night-1
title: 비밀 노래 | A Secret Song | 秘密の歌 | Una canción secreta | 祕密歌曲 | Ein geheimes Lied | Une chanson secrète
description: Midnight. The show is at noon, the microphone works, and the singer doesn't. | 真夜中。本番は正午。マイクは無事ですが、歌手が無事ではありません。 | Medianoche. El concierto es a mediodía, el micrófono funciona y la cantante no. | 半夜十二點，中午就要演出。麥克風沒壞，壞的是歌手的嗓子。 | Mitternacht. Mittags ist der Auftritt, das Mikrofon funktioniert, die Sängerin nicht. | Minuit. Le concert est à midi, le micro marche, la chanteuse non.
words: 가수, 목소리, 외웠어요, 팬, 무대

place studio
caption: 밤 12시 | Midnight | 夜12時 | Medianoche | 半夜12點 | Mitternacht | Minuit
siyun (calm hold:alarm-clock): 시계를 보세요. 열두 시간 뒤에 첫 무대입니다. | Look at the clock. In twelve hours you're on stage. | 時計を見てください。12時間後には初ステージです。 | Mira el reloj. Dentro de doce horas es tu primer concierto. | 看看時鐘。十二小時後就是第一場演出了。 | Schau auf die Uhr. In zwölf Stunden ist dein erster Auftritt. | Regarde l'heure. Dans douze heures, c'est ta première scène.
shot yuna close
yuna (worried): * 목소리가 안 나와요. | I've lost my voice. | 声が出ません。 | Me he quedado sin voz. | 我發不出聲音。 | Meine Stimme ist weg. | Je n'ai plus de voix.
> * 감기에 걸린 것 같아요. | It looks like a cold. | 風邪をひいたみたいです。 | Parece un resfriado. | 好像感冒了。 | Das sieht nach einer Erkältung aus. | On dirait un rhume.
> 무슨 일이에요? | What happened? | 何があったんですか？ | ¿Qué ha pasado? | 怎麼了？ | Was ist passiert? | Qu'est-ce qui s'est passé ?
shot yuna
yuna (shy hold:love-letter): 첫 팬레터를 받고 하루 종일 소리를 질렀어요. 읽어 주세요! | I got my first fan letter and screamed all day. Please read it! | 初めてファンレターをもらって、一日中叫んでたんです。読んでください！ | Recibí mi primera carta de un fan y estuve gritando todo el día. ¡Léela! | 我收到第一封粉絲信，尖叫了一整天。請唸給大家聽！ | Mein erster Fanbrief! Ich habe den ganzen Tag geschrien. Lies ihn vor! | J'ai reçu ma première lettre de fan, et j'ai crié toute la journée. Lis-la !
shot siyun
siyun (shy hold:love-letter): 밤에 일할 때 유나 씨 노래를 들으면 힘이 나요. | "When I work at night, your singing gives me strength." | 「夜、仕事をしているときにYunaさんの歌を聴くと、元気が出ます。」 | «Cuando trabajo de noche, oírte cantar me da fuerzas». | 「晚上工作的時候，聽到你唱歌，我就有力氣了。」 | „Wenn ich nachts arbeite, gibt mir dein Gesang Kraft.“ | « Quand je travaille la nuit, t'entendre chanter me donne des forces. »
siyun (calm hold:love-letter): 저는 노래를 못하지만 매일 혼자 따라 불러요. | "I can't sing, but every day I sing along on my own." | 「歌は下手ですが、毎日ひとりで一緒に歌っています。」 | «Yo canto mal, pero todos los días canto contigo a solas». | 「我唱得不好，但是每天都一個人跟著唱。」 | „Ich kann nicht singen, aber ich singe jeden Tag für mich allein mit.“ | « Je chante mal, mais tous les jours, je t'accompagne dans mon coin. »
shot siyun yuna
siyun (calm hold:love-letter): 아직 팬이 없다고 걱정하지 마세요. | "Don't worry that you have no fans yet." | 「まだファンがいないからって、心配しないでください。」 | «No te preocupes por no tener fans todavía». | 「別擔心自己還沒有粉絲。」 | „Mach dir keine Sorgen, dass du noch keine Fans hast.“ | « Ne t'inquiète pas de ne pas encore avoir de fans. »
siyun (love hold:love-letter): 무대에서 틀려도 제가 제일 크게 박수를 칠게요. | "Even if you make a mistake on stage, I'll clap the loudest." | 「ステージで間違えても、私が一番大きな拍手を送ります。」 | «Aunque te equivoques en el escenario, yo aplaudiré más que nadie». | 「就算你在台上唱錯，我也會拍手拍得最大聲。」 | „Auch wenn auf der Bühne etwas schiefgeht: Ich klatsche am lautesten.“ | « Même si tu te trompes sur scène, c'est moi qui applaudirai le plus fort. »
shot yuna
yuna (love): 제 팬은 어떤 사람일까요? | What do you think my fan is like? | 私のファンって、どんな人でしょう？ | ¿Cómo será mi fan? | 我的粉絲會是什麼樣的人呢？ | Was für ein Mensch ist mein Fan wohl? | Il est comment, mon fan, à ton avis ?
> 일이 많은 사람인 것 같아요. | I think it's somebody with a lot of work. | 仕事が多い人だと思います。 | Creo que es alguien con mucho trabajo. | 我覺得是工作很多的人。 | Ich glaube, jemand mit viel Arbeit. | Je crois que c'est quelqu'un qui a beaucoup de travail. -> busy
> 노래를 잘하는 사람인 것 같아요. | I think it's a good singer. | 歌が上手な人だと思います。 | Creo que es alguien que canta bien. | 我覺得是很會唱歌的人。 | Ich glaube, jemand, der gut singt. | Je crois que c'est quelqu'un qui chante bien. -> singer

# singer
yuna (laugh): 아니요, 노래를 못한다고 썼어요. | No, the letter says, "I can't sing." | いいえ、歌は下手だって書いてありました。 | No, pone que canta mal. | 不是，信上說唱得不好。 | Nein, im Brief steht: „Ich kann nicht singen.“ | Non, c'est écrit « je chante mal ».
-> plan

# busy
siyun (surprised): 일이 많은 사람은 많아요! | Lots of people have a lot of work! | 仕事が多い人なんて、たくさんいますよ！ | ¡Hay mucha gente con mucho trabajo! | 工作很多的人多的是！ | Viele Leute haben viel Arbeit! | Des gens qui ont beaucoup de travail, il y en a beaucoup !

# plan
siyun (calm thumb): 목소리는 걱정하지 마세요. 노래는 컴퓨터가 해요. | Don't worry about your voice. The computer will do the singing. | 声のことは心配いりません。歌うのはパソコンです。 | No te preocupes por la voz. Cantará el ordenador. | 不用擔心嗓子，歌由電腦來唱。 | Mach dir keine Sorgen um deine Stimme. Singen wird der Computer. | Ne t'inquiète pas pour ta voix. C'est l'ordinateur qui chantera.
yuna (cross): 그건 거짓말이에요! 팬이 제 목소리를 기다려요. | That's a lie! My fan is waiting for my voice. | それはうそです！ファンは私の声を待ってるんです。 | ¡Eso es mentir! Mi fan espera mi voz. | 那是騙人！粉絲在等我的聲音。 | Das ist eine Lüge! Mein Fan wartet auf meine Stimme. | C'est un mensonge ! Mon fan attend ma voix.
> * 팬들이 실망할 것 같아요. | I think the fans would be disappointed. | ファンががっかりすると思います。 | Creo que los fans se llevarían una decepción. | 我覺得粉絲會失望。 | Ich glaube, die Fans wären enttäuscht. | Je crois que les fans seraient déçus. -> honest
> 컴퓨터가 좋은 것 같아요. | I think the computer is a good idea. | パソコンがいいと思います。 | Creo que el ordenador es buena idea. | 我覺得用電腦不錯。 | Ich finde die Idee mit dem Computer gut. | Je trouve que l'ordinateur est une bonne idée. -> computer
> * 취소하는 게 좋겠어요. | We'd better cancel. | 中止にしたほうがよさそうです。 | Será mejor cancelarlo. | 還是取消比較好。 | Wir sagen besser ab. | Il vaut mieux annuler. -> cancel

# honest
siyun (worried): 그 말도 맞지만, 조용한 가수는 없어요. | That may be true, but there are no silent singers. | それもそうですが、黙っている歌手なんていません。 | Es verdad, pero no hay cantantes silenciosos. | 你說得也對，可是沒有不出聲的歌手啊。 | Da ist was dran, aber lautlose Sängerinnen gibt es nicht. | C'est vrai, mais une chanteuse silencieuse, ça n'existe pas.
-> song

# computer
yuna (shy hold:love-letter): 그 말도 맞지만, 저는 팬이 한 명뿐이에요. | That may be true, but I only have one fan. | それもそうですが、私のファンは1人だけなんです。 | Es verdad, pero solo tengo un fan. | 你說得也對，可是我只有一個粉絲。 | Da ist was dran, aber ich habe nur einen Fan. | C'est vrai, mais je n'ai qu'un seul fan.
-> song

# cancel
yuna (surprised): 안 돼요! 엄마가 표를 백 장 샀어요! | We can't! My mom has bought a hundred tickets! | だめです！母がチケットを100枚買ったんです！ | ¡No! ¡Mi madre ha comprado cien entradas! | 不行！我媽買了一百張票！ | Geht nicht! Meine Mutter hat hundert Karten gekauft! | Impossible ! Ma mère a acheté cent billets !

# song
show musical-notes
do_min: 네 목소리를 들려줘! | Let me hear your voice! | 君の声を聞かせて！ | ¡Déjame oír tu voz! | 讓我聽聽你的聲音！ | Lass mich deine Stimme hören! | Fais-moi entendre ta voix !
siyun (surprised): 어? 이 노래는 아직 비밀이에요! | Huh? This song is still a secret! | あれ？この曲はまだ秘密なのに！ | ¿Eh? ¡Esta canción todavía es secreta! | 咦？這首歌還是祕密啊！ | Moment mal! Das Lied ist doch noch geheim! | Hein ? Cette chanson est encore secrète !
do_min (glad hold:steaming-bowl): 라면 먹을까요? 어, 왜 저를 봐요? | Shall we have ramyeon? Uh, why are you looking at me? | ラーメン食べませんか？あれ、なんで僕を見るんですか？ | ¿Comemos ramyeon? Eh, ¿por qué me miran? | 要吃泡麵嗎？咦，怎麼都看著我？ | Wollen wir Ramyeon essen? Äh, warum schaut ihr mich so an? | On mange des ramyeon ? Euh, pourquoi vous me regardez ?
shot yuna do_min
yuna (surprised point): 도민 씨, 제 노래를 어떻게 알아요? | Vezid, how do you know my song? | Vezidさん、どうして私の歌を知ってるんですか？ | Vezid, ¿de qué conoces mi canción? | Vezid，你怎麼會唱我的歌？ | Vezid, woher kennst du mein Lied? | Vezid, comment tu connais ma chanson ?
do_min (shy): 매일 밤 문밖까지 들려요. 이제 다 외웠어요. | You can hear it outside the door every night. Now I know it by heart. | 毎晩、ドアの外まで聞こえるんです。もう全部覚えました。 | Todas las noches se oye desde el pasillo. Ya me la sé entera. | 每天晚上門外都聽得到，我現在全會了。 | Man hört es jeden Abend bis vor die Tür. Jetzt kann ich es auswendig. | Tous les soirs, on l'entend dans le couloir. Maintenant, je la sais par cœur.
shot siyun close
siyun (think): 좋은 생각이 있어요. 무대에 커튼이 있잖아요. | I have an idea. There's a curtain on the stage, isn't there? | いい考えがあります。ステージにはカーテンがあるじゃないですか。 | Tengo una idea. En el escenario hay un telón. | 我有個好主意。舞台上不是有布幕嗎？ | Ich habe eine Idee. Auf der Bühne gibt es doch einen Vorhang. | J'ai une idée. Sur la scène, il y a bien un rideau.
end debut-night-2

episode debut-night-2
title: 커튼이 노래해요 | The Curtain Sings | 歌うカーテン | El telón canta | 會唱歌的布幕 | Der Vorhang singt | Le rideau chante
description: A plan, a curtain, and a boss who waters his plants at two in the morning. | 計画と、カーテンと、深夜2時に植木に水をやる社長。 | Un plan, un telón y un director que riega sus plantas a las dos de la madrugada. | 一個計畫、一面布幕，還有一位凌晨兩點來澆花的老闆。 | Ein Plan, ein Vorhang und ein Chef, der um zwei Uhr nachts seine Pflanzen gießt. | Un plan, un rideau et un patron qui arrose ses plantes à deux heures du matin.
words: 가사, 아내, 가수, 박수, 마이크

place stage
caption: 새벽 2시 | 2 a.m. | 深夜2時 | 2 de la madrugada | 凌晨2點 | 2 Uhr nachts | 2 h du matin
shot siyun yuna
siyun (calm point): 마이크 앞에서 입만 움직이세요. 노래는 커튼이 해요. | Just move your lips at the microphone. The curtain does the singing. | マイクの前で口だけ動かしてください。歌うのはカーテンです。 | Tú solo mueve los labios ante el micrófono. El telón canta por ti. | 你在麥克風前動嘴巴就好，歌由布幕來唱。 | Beweg am Mikrofon nur die Lippen. Singen wird der Vorhang. | Au micro, bouge juste les lèvres. C'est le rideau qui chante.
yuna (worried): * 거짓말인 것 같아요. | I think that's a lie. | それはうそだと思います。 | Creo que eso es mentir. | 我覺得這是騙人的。 | Ich finde, das ist eine Lüge. | Je trouve que c'est un mensonge.
siyun (calm ok): 괜찮아요. 아무도 몰라요. | It's fine. Nobody will know. | 大丈夫。誰にも分かりません。 | Tranquila. Nadie lo sabrá. | 沒關係，沒有人會知道。 | Schon gut. Das merkt niemand. | Ça va aller. Personne ne le saura.
you: * 그 말도 맞지만, 제 생각은 달라요. | That may be true, but I see it differently. | それもそうですが、私の考えは違います。 | Es verdad, pero yo lo veo de otra manera. | 你說得也對，可是我的想法不一樣。 | Da ist was dran, aber ich sehe das anders. | C'est vrai, mais je vois les choses autrement.
show musical-notes
do_min: 네 목소리를 들려줘!
shot yuna
yuna (surprised): 와, 저보다 잘하네요. | Wow, he's better than me. | わあ、私より上手ですね。 | Vaya, lo hace mejor que yo. | 哇，他唱得比我好。 | Wow, er singt besser als ich. | Ouah, il chante mieux que moi.
shot boss
boss (calm hold:potted-plant): 화분에 물을 주러 왔어요. 방금 누가 노래했어요? | I came to water the plants. Who was that singing just now? | 植木に水をやりに来ました。今、歌っていたのは誰ですか？ | He venido a regar las plantas. ¿Quién cantaba? | 我來澆花。剛才是誰在唱歌？ | Ich wollte die Pflanzen gießen. Wer hat da gesungen? | Je venais arroser les plantes. Qui chantait ?
shot siyun close
siyun (surprised): 대표님이 오셨어요! 어떻게 할까요? | It's the boss! What do we do? | 社長です！どうしましょう？ | ¡Es el director! ¿Qué hacemos? | 是老闆！怎麼辦？ | Der Chef! Was machen wir jetzt? | C'est le patron ! On fait quoi ?
> * 솔직하게 말하는 게 좋겠어요. | We'd better be honest. | 正直に話したほうがよさそうです。 | Será mejor decir la verdad. | 還是老實說比較好。 | Wir sollten lieber ehrlich sein. | Il vaut mieux être honnête. -> honest
> 화분이 노래했어요. | The plant was singing. | 植木が歌いました。 | Ha cantado la planta. | 是盆栽在唱歌。 | Die Pflanze hat gesungen. | C'est la plante qui chantait. -> plant

# honest
do_min (worried bow): 대표님, 저예요. 죄송합니다. | It was me, sir. I'm sorry. | 社長、僕です。すみません。 | He sido yo, señor. Lo siento. | 老闆，是我。對不起。 | Das war ich, Chef. Entschuldigung. | C'était moi, monsieur. Pardon.
-> known

# plant
boss (laugh hold:potted-plant): 마이크가 켜져 있어요. 다 들려요. | The microphone is on. I can hear everything. | マイクが入っていますよ。全部聞こえます。 | El micrófono está encendido. Se oye todo. | 麥克風開著喔，我全聽見了。 | Das Mikrofon ist an. Ich höre alles. | Le micro est allumé. J'entends tout.

# known
shot boss
boss (wink hold:potted-plant): 매일 밤 도민 씨 노래를 들어요. 문 앞에도 화분이 있거든요. | I hear you sing every night, Vezid. There's a plant outside your door, too. | 毎晩、Vezidさんの歌を聴いていますよ。ドアの前にも植木があるので。 | Todas las noches le oigo cantar, Vezid. Es que hay otra planta ante su puerta. | Vezid，我每天晚上都聽你唱歌，因為你門口也有盆栽。 | Ich höre Sie jeden Abend singen, Vezid. Vor Ihrer Tür steht auch eine Pflanze. | Je vous entends tous les soirs, Vezid. J'ai aussi une plante devant votre porte.
yuna (worried): * 팬한테 거짓말하고 싶지 않아요. | I don't want to lie to my fan. | ファンにうそをつきたくないんです。 | No quiero mentirle a mi fan. | 我不想對粉絲說謊。 | Ich will meinen Fan nicht anlügen. | Je ne veux pas mentir à mon fan.
shot boss
boss (calm): 저도 젊었을 때 가수였는데 첫 무대에서 가사를 잊어버렸어요. | When I was young, I sang, too. At my first concert, I forgot the lyrics. | 私も若いころは歌手でしたが、初ステージで歌詞を忘れてしまいました。 | De joven yo también cantaba, y en mi primer concierto olvidé la letra. | 我年輕的時候也是歌手，第一次上台就忘了歌詞。 | Ich war früher auch Sänger und habe beim ersten Auftritt den Text vergessen. | Jeune, moi aussi, je chantais. À ma première scène, j'ai oublié les paroles.
boss (shy): 노래할 수 없었기 때문에 한 시간 동안 화분 이야기를 했어요. | Because I couldn't sing, I talked about plants for an hour. | 歌えなかったので、1時間、植木の話をしました。 | Como no podía cantar, hablé de plantas durante una hora. | 因為沒辦法唱歌，我就講了一個小時的盆栽。 | Weil ich nicht singen konnte, habe ich eine Stunde lang von Pflanzen erzählt. | Comme je ne pouvais pas chanter, j'ai parlé de plantes pendant une heure.
boss (calm): 모두 집에 갔지만 한 사람은 끝까지 듣고 박수를 쳤어요. | Everybody went home, but one person listened to the end and clapped. | みんな帰りましたが、ひとりだけ最後まで聞いて拍手してくれました。 | Todos se fueron a casa, pero una persona me escuchó hasta el final y aplaudió. | 大家都回家了，但是有一個人聽到最後，還拍了手。 | Alle gingen heim, nur eine Person hat bis zum Schluss zugehört und geklatscht. | Tous sont rentrés, mais une personne a écouté jusqu'au bout et a applaudi.
shot boss close
boss (love): 그 사람이 지금 제 아내예요. | Today she's my wife. | その人が、今の妻です。 | Hoy es mi mujer. | 那個人現在是我太太。 | Heute ist sie meine Frau. | Aujourd'hui, c'est ma femme.
boss (wink): 제가 몇 곡을 불렀을까요? | So how many songs did I sing that day? | さて、その日、私は何曲歌ったでしょう？ | A ver, ¿cuántas canciones canté aquel día? | 那麼，我那天唱了幾首歌？ | Na, wie viele Lieder habe ich an dem Tag gesungen? | Alors, combien de chansons ai-je chantées ce jour-là ?
> 한 곡도 못 부르셨어요. | Not a single one. | 1曲も歌えませんでした。 | Ni una sola. | 一首都沒唱。 | Kein einziges. | Pas une seule. -> none
> 한 시간 동안 부르셨어요. | You sang for an hour. | 1時間歌いました。 | Cantó durante una hora. | 您唱了一個小時。 | Sie haben eine Stunde lang gesungen. | Vous avez chanté pendant une heure. -> hour

# hour
shot boss
boss (laugh): 화분 이야기만 했어요! | I only talked about plants! | 植木の話をしただけですよ！ | ¡Solo hablé de plantas! | 我只講了盆栽！ | Ich habe nur von Pflanzen erzählt! | Je n'ai fait que parler de plantes !
-> poster

# none
shot boss
boss (laugh thumb): 그래도 박수를 받았어요! | And still I got applause! | それでも拍手をもらいましたよ！ | ¡Y aun así me aplaudieron! | 可是我還是得到了掌聲！ | Und trotzdem bekam ich Applaus! | Et pourtant, on m'a applaudi !

# poster
shot boss
boss (think): 그럼 포스터에 누구 이름을 쓸까요? | So whose name do we put on the poster? | では、ポスターには誰の名前を書きましょうか？ | Entonces, ¿qué nombre ponemos en el cartel? | 那海報上要寫誰的名字呢？ | Also, wessen Namen schreiben wir aufs Plakat? | Alors, quel nom met-on sur l'affiche ?
shot do_min yuna
do_min (surprised point): 유나 씨요! | Yuna's! | Yunaさんです！ | ¡El de Yuna! | Yuna的！ | Den von Yuna! | Celui de Yuna !
yuna (surprised point): 도민 씨요! | Vezid's! | Vezidさんです！ | ¡El de Vezid! | Vezid的！ | Den von Vezid! | Celui de Vezid !
end debut-night-3

episode debut-night-3
title: 같이 불러 주세요 | Sing Along | 一緒に歌ってください | Canten conmigo | 請一起唱 | Singt mit | Chantez avec moi
description: Noon. A full hall, a sheet of paper, and a guest whom nobody invited. | 正午。満員の会場と、1枚の紙と、誰も招いていないお客。 | Mediodía. Una sala llena, una hoja de papel y un invitado sorpresa. | 中午十二點。滿場的觀眾、一張紙，還有一位不請自來的嘉賓。 | Mittag. Ein voller Saal, ein Blatt Papier und ein Gast, den niemand eingeladen hat. | Midi. Une salle pleine, une feuille de papier et un visiteur que personne n'a invité.
words: 계획, 무서워요, 높아요, 무대, 박수

place stage
caption: 낮 12시, 유나와 친구들 | Noon: Yuna and Friends | 昼12時「Yunaと仲間たち」 | Mediodía: Yuna y sus amigos | 中午12點：Yuna與朋友們 | Mittag: Yuna und Freunde | Midi : Yuna et ses amis
siyun (worried hold:clipboard): 계획이 열 개 있지만 다 안 좋은 것 같아요. | I have ten plans, but I don't think any of them is good. | 計画は10個ありますが、全部だめな気がします。 | Tengo diez planes, pero creo que ninguno es bueno. | 我有十個計畫，可是好像沒一個好的。 | Ich habe zehn Pläne, aber ich glaube, keiner taugt was. | J'ai dix plans, mais je crois qu'aucun n'est bon.
yuna (worried hold:page-facing-up): 저는 종이 한 장뿐이에요. 너무 떨려요. | All I have is a sheet of paper. I'm so nervous. | 私は紙が1枚だけです。すごく緊張してます。 | Yo solo tengo una hoja de papel. Qué nervios. | 我只有一張紙。好緊張。 | Ich habe nur ein Blatt Papier. Ich bin so aufgeregt. | Moi, je n'ai qu'une feuille de papier. J'ai un trac fou.
> * 용기를 내세요. | Be brave. | 勇気を出してください。 | Sé valiente. | 拿出勇氣來。 | Nur Mut. | Courage.
> * 저도 떨려요. | I'm nervous, too. | 私も緊張しています。 | Yo también tengo nervios. | 我也很緊張。 | Ich bin auch aufgeregt. | Moi aussi, j'ai le trac.
show page-facing-up
siyun: 여러분, 감기에 걸려서 목소리가 안 나와요. | "Everybody, I've caught a cold and lost my voice." | 「みなさん、風邪をひいて声が出ません。」 | «Amigos, me he resfriado y me he quedado sin voz». | 「各位，我感冒了，發不出聲音。」 | „Liebe Leute, ich bin erkältet, und meine Stimme ist weg.“ | « Chers amis, j'ai attrapé un rhume et je n'ai plus de voix. »
siyun (calm hold:page-facing-up): 컴퓨터가 대신할 수 있었지만 거짓말은 싫었어요. | "The computer could have done it for me, but I didn't want to lie." | 「パソコンに代わってもらえましたが、うそは嫌でした。」 | «El ordenador podía hacerlo por mí, pero yo no quería mentir». | 「本來可以讓電腦代替我，但是我不想騙人。」 | „Der Computer hätte für mich singen können, aber ich wollte nicht lügen.“ | « L'ordinateur pouvait le faire à ma place, mais je ne voulais pas mentir. »
siyun (calm hold:page-facing-up): 이 노래는 밤에 혼자 무서울 때 만들었어요. | "I wrote this song at night, when I was alone and scared." | 「この歌は、夜ひとりで怖かったときに作りました。」 | «Escribí esta canción de noche, cuando estaba sola y tenía miedo». | 「這首歌是我晚上一個人害怕的時候寫的。」 | „Dieses Lied habe ich nachts geschrieben, als ich allein war und Angst hatte.“ | « J'ai écrit cette chanson la nuit, quand j'étais seule et que j'avais peur. »
siyun (love hold:page-facing-up): 하지만 오늘은 여러분이 있기 때문에 안 무서워요. | "But today I'm not scared, because you're here." | 「でも今日は、みなさんがいるので怖くありません。」 | «Pero hoy no tengo miedo, porque están ustedes aquí». | 「不過今天我不怕，因為有你們在。」 | „Aber heute habe ich keine Angst, weil ihr da seid.“ | « Mais aujourd'hui, je n'ai pas peur, parce que vous êtes là. »
shot neighbour
neighbour (think): 안 들려요! 가수가 왜 노래를 안 해요? | I can't hear! Why isn't the singer singing? | 聞こえないわ！歌手がどうして歌わないの？ | ¡No oigo nada! ¿Por qué no canta la cantante? | 我聽不到！歌手怎麼不唱歌？ | Ich höre nichts! Warum singt die Sängerin nicht? | Je n'entends rien ! Pourquoi la chanteuse ne chante pas ?
> 감기에 걸려서요. | Because she's caught a cold. | 風邪をひいたからです。 | Porque se ha resfriado. | 因為她感冒了。 | Weil sie erkältet ist. | Parce qu'elle a attrapé un rhume. -> cold
> 무대가 무서워서요. | Because she's scared of the stage. | ステージが怖いからです。 | Porque le da miedo el escenario. | 因為她害怕上台。 | Weil sie Angst vor der Bühne hat. | Parce que la scène lui fait peur. -> scared

# scared
neighbour (wink): 오늘은 안 무섭다고 했어요! | She said she isn't scared today! | 今日は怖くないって言ってたわよ！ | ¡Ha dicho que hoy no tiene miedo! | 她說她今天不怕！ | Sie hat gesagt, heute hat sie keine Angst! | Elle a dit qu'aujourd'hui, elle n'avait pas peur !
-> chorus

# cold
neighbour (surprised): 그럼 우리가 불러야죠! | Then we'll have to sing! | じゃあ、私たちが歌わなくちゃ！ | ¡Entonces tenemos que cantar nosotros! | 那就該我們來唱啊！ | Dann müssen eben wir singen! | Alors, c'est à nous de chanter !

# chorus
you: * 같이 불러 주세요! | Please sing along! | 一緒に歌ってください！ | ¡Canten conmigo, por favor! | 請一起唱！ | Bitte singt mit! | Chantez avec moi, s'il vous plaît !
shot neighbour
neighbour (laugh cheer): 네 목소리를 들려줘!
do_min (surprised): 할머니! 이 노래를 어떻게 아세요? | Ma'am! How do you know this song? | おばあさん！どうしてこの歌を知ってるんですか？ | ¡Señora! ¿De qué conoce esta canción? | 奶奶！您怎麼會唱這首歌？ | Sie hier? Woher kennen Sie das Lied? | Madame ! Comment connaissez-vous cette chanson ?
shot neighbour
neighbour (wink point): 매일 밤 천장에서 들려요. | It comes through my ceiling every night. | 毎晩、天井から聞こえるのよ。 | Todas las noches la oigo por el techo. | 每天晚上都從天花板傳下來啊。 | Das kommt jeden Abend durch meine Decke. | Tous les soirs, elle traverse mon plafond.
shot yuna close
show audience
yuna: 와, 모두 노래하고 있어요! | Wow, everybody is singing! | わあ、みんなが歌ってる！ | ¡Vaya, cantan todos! | 哇，大家都在唱！ | Wow, alle singen! | Ouah, tout le monde chante !
yuna (love): 제 목소리가 백 개예요! | I have a hundred voices! | 私の声が100人分です！ | ¡Tengo cien voces! | 我有一百個聲音！ | Ich habe hundert Stimmen! | J'ai cent voix !
siyun (surprised): 너무 높아요! 아무도 못 불러요! | It goes too high! Nobody can sing that! | 高すぎます！誰も歌えません！ | ¡Sube demasiado! ¡Nadie llega! | 太高了！沒人唱得上去！ | Es geht zu hoch! Das schafft niemand! | Ça monte trop haut ! Personne n'y arrive !
> 도민 씨, 지금이에요! | Vezid, now! | Vezidさん、今です！ | ¡Vezid, ahora! | Vezid，就是現在！ | Vezid, jetzt! | Vezid, maintenant ! -> debut
> 커튼을 열까요? | Shall I open the curtain? | カーテンを開けましょうか？ | ¿Abro el telón? | 要拉開布幕嗎？ | Soll ich den Vorhang aufmachen? | J'ouvre le rideau ? -> curtain

# curtain
do_min (shy wave): 안녕하세요. 저는 커튼이에요. | Hello. I'm the curtain. | こんにちは。カーテンです。 | Hola. Soy el telón. | 大家好，我是布幕。 | Hallo. Ich bin der Vorhang. | Bonjour. Je suis le rideau.

# debut
shot do_min close
caption: 도민의 첫 무대, 8초 | Vezid's debut: 8 seconds | Vezidの初ステージ、8秒 | El debut de Vezid: 8 segundos | Vezid的初登台：8秒 | Vezids Debüt: 8 Sekunden | Les débuts de Vezid : 8 secondes
do_min (glad hold:microphone): 들려줘! | Let me hear it! | 聞かせて！ | ¡Déjame oírla! | 讓我聽！ | Lass mich hören! | Fais-la entendre !
shot siyun yuna
siyun (shy): 사실 그 팬레터는 제가 썼어요. | Actually, I wrote that fan letter. | 実は、あのファンレターを書いたのは僕です。 | En realidad, esa carta de fan la escribí yo. | 其實那封粉絲信是我寫的。 | Ehrlich gesagt: Der Fanbrief war von mir. | En fait, cette lettre de fan, c'est moi qui l'ai écrite.
yuna (laugh): 알아요. 종이 뒤에 계획이 있었어요. | I know. There was a plan on the back. | 知ってます。紙の裏に計画が書いてありました。 | Lo sé. Por detrás había un plan. | 我知道，紙的背面有計畫。 | Ich weiß. Auf der Rückseite stand ein Plan. | Je sais. Au dos, il y avait un plan.
show cat
do_min: 만두야! 무대에서 뭐 해? | Mandu! What are you doing on stage? | マンドゥ！ステージで何してるの？ | ¡Mandu! ¿Qué haces en el escenario? | 餃子！你在舞台上做什麼？ | Mandu! Was machst du auf der Bühne? | Mandu ! Qu'est-ce que tu fais sur scène ?
place office
caption: 다음 날 | The next day | 翌日 | Al día siguiente | 隔天 | Am nächsten Tag | Le lendemain
boss (think hold:mobile-phone): 백만 명이 봤어요. 박수는 고양이가 받았어요. | A million people have watched. The applause went to the cat. | 100万人が見ました。拍手をもらったのは猫です。 | Lo ha visto un millón de personas. El aplauso se lo llevó el gato. | 有一百萬人看了，掌聲全給了貓。 | Eine Million Leute haben zugeschaut. Den Applaus bekam der Kater. | Un million de personnes ont regardé. Et c'est le chat qu'on a applaudi.
boss (glad hold:potted-plant): 다음에는 누구 이름을 쓸까요? | Whose name do we put up next time? | 次は、誰の名前を書きましょうか？ | ¿Qué nombre ponemos la próxima vez? | 下次要寫誰的名字呢？ | Wessen Namen schreiben wir beim nächsten Mal? | Quel nom met-on la prochaine fois ?
> 만두 이름을 쓰는 게 좋겠어요. | We'd better put Mandu's. | マンドゥの名前がよさそうです。 | Será mejor poner el de Mandu. | 還是寫餃子的名字比較好。 | Am besten den von Mandu. | Il vaut mieux mettre celui de Mandu.
> 제 이름은 어때요? | How about mine? | 私の名前はどうですか？ | ¿Qué tal el mío? | 寫我的名字怎麼樣？ | Wie wäre es mit meinem? | Pourquoi pas le mien ?
boss (laugh): 좋아요! 노래는 할 수 있어요? | Good! But what about the singing? | いいですね！歌は歌えますか？ | ¡Bien! ¿Y lo de cantar? | 好啊！那會唱歌嗎？ | Gut! Und wie steht es mit dem Singen? | Parfait ! Et côté chant ?
show cat-face
child: 야옹! | Meow! | にゃー！ | ¡Miau! | 喵！ | Miau! | Miaou !
end
