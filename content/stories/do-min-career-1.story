course do-min-career-1
title: The Man with the Plant | 植木鉢のおじさん | El hombre de la maceta | 搬盆栽的大叔 | Der Mann mit der Topfpflanze | L'homme à la plante verte
description: Your first day at a music agency. Be nice to everybody; you never know. | 芸能事務所に初出勤。誰にでも感じよく。相手が誰かはわかりませんから。 | Tu primer día en una agencia musical. Sé amable con todos: nunca se sabe. | 到經紀公司上班的第一天。對每個人都客氣點，誰知道對方是誰呢。 | Dein erster Tag in einer Musikagentur. Sei zu allen nett, man weiß ja nie. | Ton premier jour dans une agence de musique. Sois aimable avec tout le monde, on ne sait jamais.
goal: Make small talk and introduce yourself | 職場で雑談し、チームに自己紹介しよう | Charla en el trabajo y preséntate al equipo | 在職場寒暄並自我介紹 | Plaudere im Büro und stell dich dem Team vor | Discute au bureau et présente-toi à l'équipe
role: A trainee at the agency | 事務所の練習生 | Un aprendiz de la agencia | 公司的練習生 | Ein Trainee der Agentur | Un apprenti de l'agence
learner: The new employee | 新入社員 | La nueva incorporación | 新進員工 | Neu im Team | La nouvelle recrue
character: do_min
category: career/first-day
difficulty: beginner
style: polite
order: 1
emoji: 🪴

name boss: 아저씨 | Older man | おじさん | Un señor | 大叔 | Älterer Herr | Un monsieur

word 회사 [office-building] | company | 会社 | empresa | 公司 | Firma | entreprise
word 화분 [potted-plant] | potted plant | 植木鉢 | maceta | 盆栽 | Topfpflanze | plante en pot

scene lobby
title: Ten to nine | 9時10分前 | Las nueve menos diez | 八點五十分 | Zehn vor neun | Il est 8 h 50
intro: Vezid has promised to show you around. First he has a warning for you. | Vezidが社内を案内してくれる約束です。その前に、ひとつ忠告があるようです。 | Vezid ha prometido enseñarte la oficina. Antes quiere advertirte de algo. | Vezid答應帶你認識環境，不過他要先給你一個忠告。 | Vezid will dir alles zeigen. Vorher hat er eine Warnung für dich. | Vezid a promis de te faire visiter. Mais d'abord, il a un avertissement.
outro: At least the gardener is friendly. | 少なくとも、植木係のおじさんは親切でした。 | Al menos el jardinero es simpático. | 至少澆花的大叔很親切。 | Wenigstens der Gärtner ist nett. | Au moins, le jardinier est sympathique.
words: 회사, 대표님, 화분, 물, 커피

place office
do_min (glad wave): 첫 출근 축하해요! 기분이 어때요? | Congratulations on your first day! How do you feel? | 初出勤おめでとう！気分はどうですか？ | ¡Enhorabuena por tu primer día! ¿Cómo te sientes? | 恭喜第一天上班！心情怎麼樣？ | Glückwunsch zum ersten Tag! Wie fühlst du dich? | Bravo pour ton premier jour ! Comment tu te sens ?
> * 조금 긴장돼요. | I'm a little nervous. | 少し緊張しています。 | Tengo algo de nervios. | 有點緊張。 | Ich bin etwas nervös. | J'ai un peu le trac.
> 정말 기대돼요. | I'm really looking forward to it. | とても楽しみです。 | Tengo muchas ganas. | 我非常期待。 | Ich freue mich sehr darauf. | J'ai vraiment hâte.
do_min (worried point): 대표님만 조심하세요. 무서우시대요. 커피 사 올게요! | Just watch out for the boss. They say he's scary. I'll go and get coffee! | 社長にだけは気をつけて。怖い人だそうです。コーヒーを買ってきますね！ | Solo ten cuidado con el director. Dicen que da miedo. ¡Voy a comprar café! | 只要小心老闆就好，聽說他很兇。我去買咖啡！ | Nimm dich nur vor dem Chef in Acht. Er soll streng sein. Ich hole Kaffee! | Méfie-toi du patron. Il paraît qu'il est terrible. Je vais chercher du café !
boss (tired hold:potted-plant): 아이고, 무거워라. 처음 보는 얼굴이네요. | Oof, this is heavy. I haven't seen you before. | よいしょ、重いなあ。初めて見る顔ですね。 | Uf, cómo pesa. Su cara no me suena. | 哎呀，真重。以前沒見過你呢。 | Uff, ist das schwer. Sie habe ich noch nie gesehen. | Ouf, que c'est lourd. Tiens, un nouveau visage.
> * 제가 도와드릴까요? | May I help you? | お手伝いしましょうか？ | ¿Le ayudo? | 需要我幫忙嗎？ | Darf ich Ihnen helfen? | Je peux vous aider ? -> help
> * 오늘부터 여기에서 일해요. | I work here from today. | 今日からここで働きます。 | Desde hoy trabajo aquí. | 我從今天起在這裡工作。 | Ich arbeite ab heute hier. | Je travaille ici à partir d'aujourd'hui.
boss (glad hold:potted-plant): 잘됐네요! 그럼 첫 업무예요. 이것 좀 들어 줘요. | Splendid! Then here's your first task. Hold this for me. | それはいい！では初仕事です。これを持ってください。 | ¡Estupendo! Pues aquí va su primera tarea. Sujéteme esto. | 太好了！那這是你的第一份工作，幫我拿一下。 | Wunderbar! Dann ist das Ihre erste Aufgabe. Halten Sie mal. | Parfait ! Voici donc votre première mission. Tenez-moi ça.
-> question

# help
boss (love): 고마워요. 물어본 사람은 처음이에요. | Thank you. You're the first who has ever asked. | ありがとう。声をかけてくれたのは、あなたが初めてです。 | Gracias. Es la primera persona que me lo pregunta. | 謝謝。你是第一個問我的人。 | Danke. Das hat mich noch niemand gefragt. | Merci. Vous êtes la première personne à le proposer.

# question
boss (calm): 회사에 대해 궁금한 거 있어요? | Is there anything you'd like to know about the company? | 会社について、聞きたいことはありますか？ | ¿Quiere saber algo de la empresa? | 對公司有什麼想知道的嗎？ | Möchten Sie etwas über die Firma wissen? | Vous avez des questions sur l'entreprise ?
> 대표님이 정말 무서워요? | Is the boss really scary? | 社長は本当に怖いんですか？ | ¿De verdad da miedo el director? | 老闆真的很兇嗎？ | Ist der Chef wirklich so streng? | Le patron est vraiment terrible ? -> scary
> 회의실이 어디예요? | Where is the meeting room? | 会議室はどこですか？ | ¿Dónde está la sala de reuniones? | 會議室在哪裡？ | Wo ist der Besprechungsraum? | Où est la salle de réunion ?
boss (wink point): 저쪽이에요. 이따가 봐요. | That way. See you later. | あちらです。またあとで。 | Por allí. Hasta luego. | 在那邊。待會見。 | Dort entlang. Bis nachher. | Par là. À tout à l'heure.
-> next

# scary
boss (laugh): 글쎄요. 화분에 물을 안 주면 무서워요. | Well, he is when nobody waters the plants. | さあね。植木に水をやらないと怖いですよ。 | Bueno, solo si nadie riega las plantas. | 這個嘛，沒人澆花的時候是很兇。 | Nun ja. Wenn niemand die Pflanzen gießt, schon. | Eh bien, seulement si on n'arrose pas les plantes.

scene meeting
title: Meet the boss | 社長との対面 | Conoce al director | 見老闆 | Der Chef kommt | Voici le patron
intro: Nine o'clock. The team is waiting, and the chair at the head of the table is empty. | 9時。チームが集まっています。上座の席だけが空いています。 | Las nueve. El equipo espera y la silla de la cabecera está vacía. | 九點了。大家都在等，主位還空著。 | Neun Uhr. Das Team wartet, der Stuhl am Kopfende ist leer. | Neuf heures. L'équipe attend, et la chaise en bout de table est vide.
outro: You have a desk, a plant, and a boss who remembers your face. | 机と植木鉢、そして顔を覚えてくれた社長。いい初日です。 | Tienes mesa, planta y un director que recuerda tu cara. | 你有了座位、一盆植物，還有一位記得你的老闆。 | Du hast einen Schreibtisch, eine Pflanze und einen Chef, der dein Gesicht kennt. | Tu as un bureau, une plante et un patron qui se souvient de toi.
words: 컴퓨터, 화분, 선물, 커피

place office
siyun (calm): 새로 오신 분이죠? 인사 부탁드립니다. | You're our new colleague, aren't you? Please say a few words. | 新しく来た方ですね。ごあいさつをお願いします。 | Es la nueva incorporación, ¿verdad? Salude al equipo, por favor. | 你是新同事吧？請跟大家打個招呼。 | Sie sind neu bei uns, richtig? Stellen Sie sich bitte vor. | Vous venez d'arriver, c'est ça ? Dites-nous quelques mots.
> * 처음 뵙겠습니다. | How do you do. | はじめまして。 | Mucho gusto. | 初次見面，大家好。 | Sehr erfreut. | C'est un plaisir de vous rencontrer.
> * 잘 부탁드립니다. | I look forward to working with you. | よろしくお願いします。 | Será un placer trabajar con ustedes. | 請多多指教。 | Auf gute Zusammenarbeit. | Je me réjouis de travailler avec vous.
siyun (glad bow): 반갑습니다. 아, 대표님 오셨습니다. | Glad to meet you. Ah, here is the boss. | よろしくお願いします。あ、社長がお見えです。 | Encantado. Ah, ha llegado el director. | 很高興認識你。啊，老闆來了。 | Freut mich. Ah, da ist der Chef. | Enchanté. Ah, voici le patron.
shot boss close
boss (wink): 또 만났네요. 제가 그 무서운 대표예요. | We meet again. I'm that scary boss. | また会いましたね。私がその怖い社長です。 | Volvemos a vernos. Yo soy ese director que da tanto miedo. | 又見面了。我就是那個很兇的老闆。 | So sieht man sich wieder. Ich bin der strenge Chef. | On se retrouve. C'est moi, le terrible patron.
name boss: 대표님 | The boss | 社長 | El director | 老闆 | Der Chef | Le patron
> 몰라봬서 죄송합니다. | I'm sorry I didn't recognize you. | 気づかず、失礼しました。 | Perdone que no lo reconociera. | 抱歉，我沒認出您。 | Verzeihung, ich habe Sie nicht erkannt. | Pardon de ne pas vous avoir reconnu. -> sorry
> 하나도 안 무서우세요. | You're not scary at all. | 全然怖くありません。 | Usted no da nada de miedo. | 您一點都不兇。 | Sie sind gar nicht streng. | Vous n'avez rien de terrible.
shot do_min boss
boss (think): 그렇죠? 누가 그런 소문을 냈을까요? | I'm not, am I? I wonder who started that rumor. | でしょう？誰がそんなうわさを流したのかな。 | ¿Verdad? ¿Quién habrá lanzado ese rumor? | 對吧？是誰傳出這種謠言的呢？ | Nicht wahr? Wer hat das Gerücht wohl in die Welt gesetzt? | N'est-ce pas ? Qui a bien pu lancer cette rumeur ?
do_min (worried hold:hot-beverage): 대표님, 커피 드시겠어요? | Would you like a coffee, sir? | 社長、コーヒーはいかがですか？ | ¿Le apetece un café, señor? | 老闆，要喝咖啡嗎？ | Möchten Sie einen Kaffee, Chef? | Un café, monsieur ?
-> gift

# sorry
shot boss
boss (laugh): 괜찮아요. 모르면서도 친절했잖아요. | That's all right. You were kind without knowing. | いいんですよ。知らなくても親切でしたから。 | No importa. Fue amable sin saberlo. | 沒關係。你不知道我是誰，也一樣親切。 | Schon gut. Sie waren auch so freundlich. | Ce n'est rien. Vous avez été aimable sans le savoir.

# gift
shot boss
boss (glad hold:potted-plant): 이 화분은 선물이에요. 컴퓨터 옆에 두세요. | This plant is a present. Put it next to your computer. | この植木鉢はプレゼントです。パソコンの横に置いてください。 | Esta planta es un regalo. Póngala junto a su ordenador. | 這盆植物送給你，放在電腦旁邊吧。 | Diese Pflanze ist ein Geschenk. Stellen Sie sie neben Ihren Computer. | Cette plante est un cadeau. Mettez-la à côté de votre ordinateur.
> * 열심히 하겠습니다. | I'll do my best. | 一生懸命がんばります。 | Me esforzaré mucho. | 我會努力的。 | Ich werde mein Bestes geben. | Je ferai de mon mieux.
> 매일 물을 주겠습니다. | I'll water it every day. | 毎日水をやります。 | La regaré todos los días. | 我會每天澆水。 | Ich werde sie jeden Tag gießen. | Je l'arroserai tous les jours.
do_min (laugh thumb): 대단해요! 저는 삼 년 동안 정원사인 줄 알았어요. | Amazing! For three years I thought he was the gardener. | すごい！僕は3年間、植木屋さんだと思っていました。 | ¡Increíble! Llevo tres años creyendo que era el jardinero. | 太厲害了！這三年我一直以為他是園丁。 | Wahnsinn! Ich habe ihn drei Jahre lang für den Gärtner gehalten. | Incroyable ! Pendant trois ans, je l'ai pris pour le jardinier.
shot do_min boss
boss (think): 그런데 밤마다 누가 노래해요? | By the way, who sings here every night? | ところで、毎晩ここで歌っているのは誰ですか？ | Por cierto, ¿quién canta aquí todas las noches? | 對了，每天晚上是誰在這裡唱歌？ | Übrigens, wer singt hier jeden Abend? | Au fait, qui chante ici tous les soirs ?
do_min (shy): 아마 고양이일 거예요. | It's probably the cat. | たぶん猫だと思います。 | Será el gato. | 大概是貓吧。 | Das ist bestimmt die Katze. | C'est sans doute le chat.
