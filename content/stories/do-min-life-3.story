course do-min-life-3
title: The Chicken Downstairs | 下の階のチキン | El pollo del piso de abajo | 樓下的炸雞 | Das Hähnchen von unten | Le poulet du dessous
description: Dinner was delivered to the one neighbor Vezid has been avoiding. | 夕食の届いた先は、Vezidがずっと避けてきたご近所さんの家でした。 | La cena ha acabado en casa de la única vecina a la que Vezid evita. | 晚餐被送到Vezid一直躲著的那位鄰居家。 | Das Abendessen ist bei der einen Nachbarin gelandet, der Vezid aus dem Weg geht. | Le dîner a été livré chez la seule voisine que Vezid évite.
goal: Find a delivery, explain and apologize | 出前の行方を調べ、間違いを説明して謝ろう | Localiza un pedido, explica un error y pide disculpas | 找出外送、說明誤會並道歉 | Finde eine Lieferung und entschuldige dich | Retrouve une livraison et excuse-toi
role: Your hungry neighbor | おなかをすかせたとなりの人 | Tu vecino hambriento | 你飢腸轆轆的鄰居 | Dein hungriger Nachbar | Ton voisin affamé
learner: The braver of the two | ふたりのうち勇敢なほう | Quien tiene más valor de los dos | 兩人中比較勇敢的那個 | Mutiger als er | Plus de courage que lui
character: do_min
category: life/food
difficulty: beginner
style: polite
order: 6
emoji: 🍗

name neighbour: 할머니 | Neighbor | 下の階のおばあさん | Vecina | 樓下奶奶 | Nachbarin | Voisine

word 문 [door] | door | ドア | puerta | 門 | Tür | porte
word 노래 [musical-notes] | song | 歌 | canción | 歌 | Lied | chanson
word 춤 [man-dancing] | dance | ダンス | baile | 舞蹈 | Tanz | danse

scene delivered
title: Delivered, it says | 配達完了のはずが | Entregado, dicen | 明明顯示已送達 | Angeblich zugestellt | Livré, paraît-il
intro: You ordered fried chicken an hour ago. The app says it has arrived. The doormat disagrees. | 1時間前にチキンを注文しました。アプリでは配達完了。でも玄関には何もありません。 | Pediste pollo frito hace una hora. La aplicación dice que ha llegado. El felpudo opina lo contrario. | 你們一小時前點了炸雞。App 顯示已經送到，門口卻空空如也。 | Vor einer Stunde habt ihr Hähnchen bestellt. Die App sagt, es sei da. Die Fußmatte ist anderer Meinung. | Vous avez commandé du poulet frit il y a une heure. L'appli dit qu'il est arrivé. Le paillasson n'est pas d'accord.
outro: The chicken is one floor down, and so is Vezid's bad conscience. | チキンは1階下に。Vezidの後ろめたさの理由も、同じ場所に。 | El pollo está un piso más abajo, igual que la mala conciencia de Vezid. | 炸雞在樓下，讓Vezid心虛的人也在樓下。 | Das Hähnchen ist ein Stockwerk tiefer, genau wie Vezids schlechtes Gewissen. | Le poulet est un étage plus bas, comme la mauvaise conscience de Vezid.
words: 치킨, 문, 사진, 꽃, 춤

place hallway
do_min (worried): 이상해요. 문 앞에 치킨이 없어요. | That's odd. There's no chicken at the door. | おかしいな。ドアの前にチキンがありません。 | Qué raro. No hay pollo en la puerta. | 奇怪，門口沒有炸雞。 | Komisch. Vor der Tür ist kein Hähnchen. | C'est bizarre. Il n'y a pas de poulet devant la porte.
> * 제가 전화해 볼게요. | I'll try calling. | 私が電話してみます。 | Voy a llamar. | 我打電話問問看。 | Ich rufe mal an. | Je vais essayer d'appeler. -> call
> 사진 좀 보여 주세요. | Please show me the photo. | 写真を見せてください。 | Enséñame la foto, por favor. | 請讓我看一下照片。 | Zeig mir bitte das Foto. | Montre-moi la photo, s'il te plaît. -> photo

# call
place street
hyunjun (calm hold:mobile-phone): 네, 배달 기사입니다. | Hello, this is the courier. | はい、配達員です。 | Sí, habla el repartidor. | 喂，我是外送員。 | Ja, hier ist der Lieferfahrer. | Oui, c'est le livreur.
> * 치킨이 아직 안 왔어요. | The chicken hasn't come yet. | チキンがまだ届いていません。 | El pollo aún no ha llegado. | 炸雞還沒送來。 | Das Hähnchen ist noch nicht da. | Le poulet n'est pas encore arrivé.
> 치킨을 어디에 두셨어요? | Where did you leave the chicken? | チキンをどこに置きましたか？ | ¿Dónde dejó el pollo? | 請問你把炸雞放在哪裡？ | Wo haben Sie das Hähnchen abgestellt? | Où avez-vous laissé le poulet ?
hyunjun (surprised): {2층=이층} 문 앞에 뒀는데요. 꽃 옆에요. | I left it at the door on the second floor. Next to the flowers. | 2階のドアの前に置きましたよ。花の横です。 | Lo dejé en la puerta del piso 2, junto a las flores. | 我放在二樓門口了，就在花旁邊。 | Das steht auf Etage 2 vor der Tür. Neben den Blumen. | Je l'ai laissé devant la porte, à l'étage 2. À côté des fleurs.
-> whose

# photo
place downstairs
show tulip
do_min: 어? 사진에 꽃이 있어요. 우리 집이 아니에요. | Huh? There are flowers in the photo. That isn't my door. | あれ？写真に花が写っています。うちじゃありません。 | ¿Eh? En la foto hay flores. No es mi casa. | 咦？照片裡有花。這不是我家。 | Hm? Auf dem Foto sind Blumen. Das ist nicht meine Tür. | Hein ? Il y a des fleurs sur la photo. Ce n'est pas chez moi.

# whose
place hallway
shot do_min close
do_min (surprised): 큰일 났어요. 아랫집 할머니 댁이에요! | Oh no. It's the old lady's, downstairs! | 大変だ。下の階のおばあさんのお宅です！ | Ay, no. ¡Es la casa de la señora de abajo! | 糟了，是樓下奶奶家！ | Oje. Das ist bei der alten Dame unter mir! | Oh non. C'est chez la vieille dame du dessous !
> 왜 큰일이에요? | Why is that so bad? | どうして大変なんですか？ | ¿Y qué tiene de malo? | 為什麼糟了？ | Was ist daran so schlimm? | Pourquoi c'est grave ?
> 할머니가 무서워요? | Are you afraid of her? | おばあさんが怖いんですか？ | ¿Le tienes miedo? | 你怕那位奶奶嗎？ | Hast du Angst vor ihr? | Elle te fait peur ?
shot do_min
do_min (shy): 제가 매일 밤 춤 연습을 하거든요. | You see, I practice dancing every night. | 僕、毎晩ダンスの練習をしているんです。 | Es que ensayo baile todas las noches. | 因為我每天晚上都在練舞。 | Ich übe nämlich jeden Abend tanzen. | C'est que je répète mes danses tous les soirs.
> * 걱정하지 마세요. 같이 가요. | Don't worry. Let's go together. | 心配しないで。一緒に行きましょう。 | No te preocupes. Vamos los dos. | 別擔心，我們一起去。 | Keine Sorge. Wir gehen zusammen. | Ne t'inquiète pas. On y va ensemble. -> go
> 그냥 라면 먹을까요? | Shall we just have ramyeon? | ラーメンで済ませましょうか？ | ¿Y si cenamos ramyeon? | 要不要乾脆吃泡麵？ | Sollen wir einfach Ramyeon essen? | Et si on mangeait juste des ramyeon ?
do_min (cross fist): 안 돼요. 치킨은 포기할 수 없어요! | No way. I can't give up on chicken! | だめです。チキンはあきらめられません！ | Ni hablar. ¡Al pollo no renuncio! | 不行，炸雞不能放棄！ | Niemals. Auf Hähnchen verzichte ich nicht! | Pas question. Je ne renonce pas au poulet !
-> next

# go
do_min (wink thumb): 고마워요. 저는 뒤에 있을게요! | Thanks. I'll be right behind you! | ありがとう。僕は後ろにいますね！ | Gracias. ¡Yo voy detrás de ti! | 謝謝。我會站在你後面！ | Danke. Ich bleibe hinter dir! | Merci. Je reste derrière toi !

scene downstairs
title: She heard it all | 全部聞こえていた | Lo ha oído todo | 她全都聽見了 | Sie hat alles gehört | Elle a tout entendu
intro: The door with the flowers opens. Vezid is hiding behind you, so you do the talking. | 花のあるドアが開きます。Vezidは後ろに隠れているので、話すのはあなたです。 | Se abre la puerta de las flores. Vezid se esconde detrás de ti, así que hablas tú. | 擺著花的那扇門開了。Vezid躲在你身後，只好由你開口。 | Die Tür mit den Blumen geht auf. Vezid versteckt sich hinter dir, also redest du. | La porte aux fleurs s'ouvre. Vezid se cache derrière toi, alors c'est toi qui parles.
outro: Vezid has his chicken back, and his very first fan. | Vezidはチキンを取り戻し、初めてのファンもできました。 | Vezid ha recuperado el pollo y tiene a su primera fan. | Vezid拿回了炸雞，還有了第一位粉絲。 | Vezid hat sein Hähnchen wieder und seinen allerersten Fan. | Vezid a retrouvé son poulet, et sa toute première fan.
words: 윗집, 노래, 치킨, 죄송합니다, 고양이

place downstairs
neighbour (cross): 이 시간에 누구세요? | Who is it, at this hour? | こんな時間にどなた？ | ¿Quién es a estas horas? | 這麼晚了，是誰啊？ | Wer ist da, um diese Zeit? | Qui est là, à cette heure-ci ?
> * 윗집에서 왔어요. | We're from upstairs. | 上の階の者です。 | Venimos del piso de arriba. | 我們是樓上的住戶。 | Wir kommen von oben. | On vient de l'étage au-dessus.
> * 배달이 잘못 왔어요. | A delivery came here by mistake. | 出前が間違って届いたんです。 | Un pedido llegó aquí por error. | 外送送錯地方了。 | Eine Lieferung wurde falsch zugestellt. | Une livraison est arrivée ici par erreur.
neighbour (think hold:poultry-leg): 아, 이 치킨? 그런데 밤마다 누가 노래해요? | Oh, this chicken? By the way, who is it that sings every night? | ああ、このチキン？ところで、毎晩歌っているのは誰？ | Ah, ¿este pollo? Por cierto, ¿quién canta todas las noches? | 喔，這份炸雞？對了，每天晚上是誰在唱歌？ | Ach, dieses Hähnchen? Übrigens, wer singt da jeden Abend? | Ah, ce poulet ? Au fait, qui chante tous les soirs ?
> * 시끄럽게 해서 죄송합니다. | We're sorry about the noise. | うるさくしてすみません。 | Perdone por el ruido. | 抱歉吵到您了。 | Entschuldigen Sie den Lärm. | Pardon pour le bruit. -> own-up
> 아마 고양이일 거예요. | It's probably the cat. | たぶん猫だと思います。 | Será el gato. | 大概是貓吧。 | Das ist bestimmt die Katze. | C'est sans doute le chat.
neighbour (laugh): 고양이가 춤도 춰요? | Does the cat dance, too? | 猫がダンスもするの？ | ¿Y el gato también baila? | 貓還會跳舞啊？ | Und die Katze tanzt auch? | Et le chat danse aussi ?

# own-up
shot do_min neighbour
do_min (worried bow): 사실은 저예요. 이제 안 할게요. | Actually, it's me. I won't do it anymore. | 実は僕です。もうしません。 | La verdad es que soy yo. No lo haré más. | 其實是我。我以後不會了。 | Eigentlich bin ich das. Ich höre damit auf. | En fait, c'est moi. Je ne le ferai plus.
shot neighbour close
neighbour (love): 안 돼요! 나는 그 노래를 들어야 잠이 와요. | Don't you dare! I can't fall asleep without that song. | だめよ！あの歌を聞かないと眠れないの。 | ¡Ni se te ocurra! Sin esa canción no me duermo. | 不行！我要聽那首歌才睡得著。 | Bloß nicht! Ohne dieses Lied kann ich nicht einschlafen. | Surtout pas ! Sans cette chanson, je ne m'endors pas.
> 치킨 같이 드실래요? | Would you like to share our chicken? | チキン、ご一緒にいかがですか？ | ¿Quiere cenar pollo con nosotros? | 要不要一起吃炸雞？ | Möchten Sie mit uns Hähnchen essen? | Voulez-vous partager notre poulet ? -> share
> 지금 들어 보실래요? | Would you like to hear it now? | 今、お聞きになりますか？ | ¿Quiere oírla ahora? | 您現在想聽聽看嗎？ | Möchten Sie es jetzt hören? | Voulez-vous l'entendre maintenant ?
shot do_min neighbour
do_min (laugh hold:microphone): 제 첫 번째 콘서트예요! | This is my very first concert! | 僕の初めてのコンサートです！ | ¡Es mi primer concierto! | 這是我的第一場演唱會！ | Das ist mein allererstes Konzert! | C'est mon tout premier concert !

# share
shot do_min neighbour
neighbour (wink): 들어와요. 다리 하나는 벌써 먹었어요. | Come in. I've already eaten one drumstick. | お入りなさい。もも肉は1本もういただいたわ。 | Adelante. Ya me he comido un muslo. | 進來吧。我已經吃掉一隻雞腿了。 | Kommt rein. Eine Keule habe ich schon gegessen. | Entrez. J'ai déjà mangé un pilon.
do_min (surprised): 어? 다른 다리는요? | Huh? And the other drumstick? | あれ？もう1本は？ | ¿Eh? ¿Y el otro muslo? | 咦？另一隻雞腿呢？ | Moment! Und die andere Keule? | Hein ? Et l'autre pilon ?
show cat
neighbour: 고양이도 배고팠어요. | The cat was hungry, too. | 猫もおなかがすいていたのよ。 | El gato también tenía hambre. | 貓也餓了呀。 | Die Katze hatte auch Hunger. | Le chat aussi avait faim.
