drama moonlight-for-sale
title: 달빛 팝니다 | Moonlight for Sale | 月あかり、売ります | Se vende luz de luna | 月光出售中 | Mondschein zu verkaufen | Clair de lune à vendre
description: Your last weekend at the Moonlight Guesthouse. The hotel across the street wants to buy it, and the deciding vote is yours. | 「月あかりの宿」で過ごす最後の週末。向かいのホテルが宿を買いたいと言い、決め手はあなたの一票です。 | Tu último fin de semana en la pensión Luz de Luna. El hotel de enfrente quiere comprarla, y el voto decisivo es el tuyo. | 你在月光民宿的最後一個週末。對面的飯店想買下民宿，而關鍵的一票在你手上。 | Dein letztes Wochenende in der Pension Mondschein. Das Hotel gegenüber will sie kaufen, und deine Stimme entscheidet. | Ton dernier week-end à la pension Clair de Lune. L'hôtel d'en face veut l'acheter, et c'est ta voix qui décide.
category: daily-life
level: 4
order: 44
films: episode
policy: public
poster: rooftop grandmother wink hold:luggage

name grandmother: 할머니 | Grandma | おばあさん | Abuela | 奶奶 | Oma | Grand-mère
name soldier: 현준 | Hyunjun | Hyunjun | Hyunjun | Hyunjun | Hyunjun | Hyunjun

word 계약서 [page-with-curl] | contract | 契約書 | contrato | 合約 | Vertrag | contrat
word 가족 [family] | family | 家族 | familia | 家人 | Familie | famille
word 아침 [sunrise] | morning | 朝 | mañana | 早上 | Morgen | matin
word 손님 [guest] | guest | お客さん | huésped | 客人 | Gast | invité
word 냄새 [nose] | smell | におい | olor | 氣味 | Geruch | odeur
word 휴가 [beach-with-umbrella] | leave, vacation | 休暇 | permiso, vacaciones | 休假 | Urlaub | permission, congé
word 소금 [salt] | salt | 塩 | sal | 鹽 | Salz | sel
word 지붕 [hut] | roof | 屋根 | tejado | 屋頂 | Dach | toit
word 떠나요 [airplane-departure] | leave | 出発します | irse | 出發 | abreisen | partir
word 청소 [broom] | cleaning | 掃除 | limpieza | 打掃 | Putzen | ménage

// Hyunjun is on leave from the army, so he can't help speaking like a soldier.
episode moonlight-for-sale-1
title: 찬성 둘, 반대 둘 | Two For, Two Against | 賛成2、反対2 | Dos a favor, dos en contra | 兩票贊成，兩票反對 | Zwei dafür, zwei dagegen | Deux pour, deux contre
description: Haneul brings a contract that she would rather not bring. The family votes, and it's a tie. | Haneulが、できれば届けたくない契約書を持ってきます。家族投票の結果は、同数でした。 | Haneul trae un contrato que preferiría no traer. La familia vota, y hay empate. | Haneul送來一份她其實不想送的合約。全家投票，結果平手。 | Haneul bringt einen Vertrag, den sie lieber nicht brächte. Die Familie stimmt ab: unentschieden. | Haneul apporte un contrat qu'elle préférerait ne pas apporter. La famille vote : égalité.
words: 계약서, 가족, 냄새, 휴가, 열쇠

place guesthouse
caption: 토요일 아침 | Saturday morning | 土曜日の朝 | Sábado por la mañana | 星期六早上 | Samstagmorgen | Samedi matin
haneul (calm bow): 안녕하십니까. 서울 호텔에서 왔습니다. | Good morning. I'm here on behalf of the Seoul Hotel. | おはようございます。ソウルホテルから参りました。 | Buenos días. Vengo de parte del Hotel Seúl. | 早安，我代表首爾飯店前來。 | Guten Morgen. Ich komme im Auftrag des Hotels Seoul. | Bonjour. Je viens de la part de l'hôtel Séoul.
shot rovizura haneul
rovizura (surprised): 하늘아? 우리 말 놓기로 했잖아. | Haneul? I thought we'd dropped the formalities. | Haneul？敬語はやめようって言ったよね。 | ¿Haneul? ¿No habíamos quedado en tutearnos? | Haneul？我們不是說好不用敬語了嗎？ | Haneul? Waren wir nicht per Du? | Haneul ? On ne devait pas se tutoyer ?
haneul (worried hold:page-with-curl): 근무 중입니다. 계약서를 가져왔습니다. | I'm on duty, sir. I have brought you a contract. | 勤務中です。契約書をお持ちしました。 | Estoy de servicio. Le traigo un contrato. | 我在上班。我為您帶來了合約。 | Ich bin im Dienst. Ich bringe Ihnen einen Vertrag. | Je suis en service. Je vous apporte un contrat.
haneul (calm hold:page-with-curl): 달이 아름다워서 저희 호텔은 이 집을 사고 싶습니다. | "The moon is so lovely here that our hotel would like to buy this house." | 「月が美しいので、当ホテルはこの家を購入したいと考えております。」 | «La luna es tan hermosa aquí que nuestro hotel desea comprar esta casa». | 「因為這裡的月色很美，本飯店希望買下這棟房子。」 | „Weil der Mond hier so schön ist, möchte unser Hotel dieses Haus kaufen.“ | « La lune est si belle ici que notre hôtel souhaite acheter cette maison. »
haneul (glad hold:page-with-curl): 집을 파시면 할머니께 제일 좋은 방을 드리겠습니다. | "If you sell it, your grandmother will receive our best room." | 「お売りいただければ、おばあさまに一番いいお部屋を差し上げます。」 | «Si la venden, daremos a su abuela nuestra mejor habitación». | 「如果您願意出售，我們會把最好的房間送給奶奶。」 | „Wenn Sie es verkaufen, bekommt Ihre Großmutter unser bestes Zimmer.“ | « Si vous la vendez, votre grand-mère recevra notre plus belle chambre. »
shot haneul close
haneul (worried): 방은 크지만 부엌은 없습니다. | "The room is large, but it has no kitchen." | 「お部屋は広いですが、台所はございません。」 | «La habitación es grande, pero no tiene cocina». | 「房間很大，但是沒有廚房。」 | „Das Zimmer ist groß, hat aber keine Küche.“ | « La chambre est grande, mais elle n'a pas de cuisine. »
haneul (shy): 밤에 라면 냄새가 나면 손님들이 못 주무시기 때문입니다. | "For when it smells of ramyeon at night, our guests can't sleep." | 「夜にラーメンのにおいがすると、お客様が眠れないからです。」 | «Porque, si de noche huele a ramyeon, los huéspedes no pueden dormir». | 「因為晚上飄出泡麵香的話，客人會睡不著。」 | „Denn wenn es nachts nach Ramyeon riecht, können unsere Gäste nicht schlafen.“ | « Car quand ça sent les ramyeon la nuit, nos clients ne peuvent pas dormir. »
shot min_ji
min_ji (worried): 할머니는 어디에서 라면을 끓이세요? | Then where will Grandma cook her ramyeon? | じゃあ、おばあちゃんはどこでラーメンを作るんですか？ | Entonces, ¿dónde hará la abuela su ramyeon? | 那奶奶要在哪裡煮泡麵？ | Und wo kocht Oma dann Ramyeon? | Alors, où mamie fera-t-elle ses ramyeon ?
> * 부엌이 없으면 못 끓이세요. | Without a kitchen, she can't. | 台所がなければ、作れません。 | Sin cocina no puede. | 沒有廚房就不能煮了。 | Ohne Küche geht das nicht. | Sans cuisine, elle ne peut pas. -> sad
> 제일 좋은 방에서 끓이세요. | In the best room. | 一番いいお部屋で作ります。 | En la mejor habitación. | 在最好的房間裡煮。 | Im besten Zimmer. | Dans la plus belle chambre. -> room

# room
shot haneul
haneul (worried bow): 죄송합니다. 그 방에는 부엌이 없습니다. | I'm sorry. That room has no kitchen. | 申し訳ございません。そのお部屋に台所はございません。 | Lo siento. Esa habitación no tiene cocina. | 很抱歉，那個房間沒有廚房。 | Es tut mir leid. Das Zimmer hat keine Küche. | Je suis désolée. Cette chambre n'a pas de cuisine.
-> council

# sad
shot haneul close
haneul (shy): 저도 슬픕니다. 하지만 그건 비밀입니다. | It makes me sad, too. But that is confidential. | 私も悲しいです。でも、それは秘密です。 | A mí también me da pena. Pero eso es confidencial. | 我也很難過。但這是機密。 | Mich macht das auch traurig. Aber das ist vertraulich. | Moi aussi, ça me rend triste. Mais c'est confidentiel.

# council
place kitchen
caption: 저녁, 가족회의 | Evening: family council | 夕方、家族会議 | Por la tarde: consejo de familia | 傍晚，家庭會議 | Abends: Familienrat | Le soir : conseil de famille
min_ji (worried): 저는 찬성이에요. 혼자 다 못 할 것 같아요. | I'm for it. I don't think I can do it all on my own. | 私は賛成です。ひとりで全部はできそうにありません。 | Yo estoy a favor. Creo que no puedo con todo yo sola. | 我贊成。我一個人好像忙不過來。 | Ich bin dafür. Ich glaube, allein schaffe ich das nicht alles. | Moi, je suis pour. Je crois que je n'y arriverai pas toute seule.
you: * 많이 힘들었어요? | Has it been hard? | 大変でしたか？ | ¿Ha sido muy duro? | 很辛苦嗎？ | War es sehr anstrengend? | C'était dur ?
shot rovizura
rovizura (worried): 몰랐어요. 하지만 제 생각은 달라요. | I didn't know. But I see it differently. | 知りませんでした。でも、僕の考えは違います。 | No lo sabía. Pero yo pienso otra cosa. | 我不知道。可是我的想法不一樣。 | Das wusste ich nicht. Aber ich sehe es anders. | Je ne savais pas. Mais je pense autrement.
shot do_min
do_min (glad cheer): 저는 찬성! 호텔에는 무대가 있잖아요! | I'm for it! A hotel has a stage! | 僕は賛成！ホテルにはステージがあるじゃないですか！ | ¡Yo, a favor! ¡Un hotel tiene escenario! | 我贊成！飯店有舞台啊！ | Ich bin dafür! Ein Hotel hat doch eine Bühne! | Moi, je suis pour ! Un hôtel, ça a une scène !
shot soldier
soldier (glad fist): 휴가 나왔습니다! 저는 반대입니다! | Home on leave, sir! I'm against it, sir! | 休暇で戻りました！自分は反対であります！ | ¡Soldado de permiso! ¡Voto en contra! | 報告，我放假了！報告，我反對！ | Melde mich im Urlaub! Melde: Ich bin dagegen! | Soldat en permission ! Je vote contre !
shot grandmother
grandmother (think): 찬성 둘, 반대 둘이네요. | Two for, two against. | 賛成が2人、反対が2人ですね。 | Dos a favor y dos en contra. | 兩票贊成，兩票反對呢。 | Zwei dafür, zwei dagegen. | Deux pour, deux contre.
> 그럼 누가 결정해요? | So who decides? | じゃあ、誰が決めるんですか？ | Entonces, ¿quién decide? | 那由誰決定？ | Und wer entscheidet? | Alors, qui décide ? -> game
> 만두도 한 표 있어요? | Does Mandu get a vote, too? | マンドゥにも一票ありますか？ | ¿Mandu también tiene voto? | 餃子也有一票嗎？ | Hat Mandu auch eine Stimme? | Mandu a une voix, lui aussi ? -> cat

# game
shot soldier
soldier (think fist): 가위바위보가 좋을 것 같습니다! | I suggest rock, paper, scissors, sir! | じゃんけんがいいと思います！ | ¡Propongo piedra, papel o tijera! | 報告，我覺得猜拳最好！ | Ich schlage Schere, Stein, Papier vor! | Je propose pierre-feuille-ciseaux !
-> key

# cat
shot do_min
do_min (shy point): 만두는 계약서 위에서 자고 있어요. | Mandu is asleep on the contract. | マンドゥは契約書の上で寝ています。 | Mandu está durmiendo encima del contrato. | 餃子在合約上睡著了。 | Mandu schläft auf dem Vertrag. | Mandu dort sur le contrat.

# key
show old-key
grandmother: 부엌 열쇠가 있으면 가족이에요. | Whoever has a key to the kitchen is family. | 台所の鍵を持っている人は、家族ですよ。 | Quien tiene la llave de la cocina es de la familia. | 有廚房鑰匙的人，就是家人。 | Wer einen Küchenschlüssel hat, gehört zur Familie. | Qui a la clé de la cuisine est de la famille.
shot min_ji
min_ji (surprised point): 어? 손님도 열쇠가 있잖아요! 한 표 더요! | Wait, you have a key, too! That's one more vote! | あれ？あなたも鍵を持ってるじゃないですか！もう一票です！ | ¿Eh? ¡Si tú también tienes llave! ¡Un voto más! | 咦？你也有鑰匙啊！再加一票！ | Moment, du hast ja auch einen Schlüssel! Noch eine Stimme! | Mais toi aussi, tu as une clé ! Encore une voix !
shot grandmother close
grandmother (wink): * 어떻게 생각하세요? | What do you think? | どう思いますか？ | ¿Qué opinas? | 你覺得怎麼樣？ | Was meinst du? | Qu'est-ce que tu en penses ?
end moonlight-for-sale-2

episode moonlight-for-sale-2
title: 아무도 안 여쭤봤어요 | Nobody Asked Her | 誰も聞いていませんでした | Nadie le preguntó | 沒有人問過奶奶 | Niemand hat sie gefragt | Personne ne lui a demandé
description: Everybody has a good reason. Only one person has said nothing, and now she's gone. | みんな、もっともな理由があります。ただひとり何も言わなかった人が、いなくなりました。 | Todos tienen un buen motivo. Solo una persona no ha dicho nada, y ahora no está. | 每個人都有好理由。只有一個人什麼都沒說，而她現在不見了。 | Alle haben einen guten Grund. Nur eine hat nichts gesagt, und jetzt ist sie weg. | Chacun a une bonne raison. Une seule personne n'a rien dit, et elle a disparu.
words: 손님, 소금, 지붕, 떠나요, 창문

place rooftop
caption: 그날 밤 | That night | その日の夜 | Esa noche | 當天晚上 | Am selben Abend | Ce soir-là
min_ji (worried): 집을 파는 게 좋겠어요. | I think we'd better sell the house. | 家は売ったほうがよさそうです。 | Creo que es mejor vender la casa. | 我看還是把房子賣掉比較好。 | Ich glaube, wir sollten das Haus verkaufen. | Je crois qu'il vaut mieux vendre la maison.
> * 왜 그렇게 생각하세요? | Why do you think so? | どうしてそう思うんですか？ | ¿Por qué lo crees? | 你為什麼這麼想？ | Warum denkst du das? | Pourquoi tu penses ça ? -> salt
> 저도 찬성이에요. | I'm for it, too. | 私も賛成です。 | Yo también estoy a favor. | 我也贊成。 | Ich bin auch dafür. | Moi aussi, je suis pour. -> salt
> * 돈보다 추억이 중요하다고 생각해요. | I think memories matter more than money. | お金より思い出が大切だと思います。 | Creo que los recuerdos importan más que el dinero. | 我認為回憶比錢重要。 | Ich finde, Erinnerungen sind wichtiger als Geld. | Je pense que les souvenirs comptent plus que l'argent. -> roof

# salt
min_ji (worried): 할머니가 커피에 소금을 넣으셨어요. 쉬셔야 해요. | Grandma put salt in the coffee. She needs a rest. | おばあちゃんがコーヒーに塩を入れたんです。休ませてあげないと。 | La abuela le puso sal al café. Tiene que descansar. | 奶奶在咖啡裡加了鹽。她該休息了。 | Oma hat Salz in den Kaffee getan. Sie braucht Ruhe. | Mamie a mis du sel dans le café. Il faut qu'elle se repose.
-> brother

# roof
min_ji (worried): 추억도 중요하지만 지붕도 중요해요. | Memories matter, but so does the roof. | 思い出も大切ですが、屋根も大切です。 | Los recuerdos importan, pero el tejado también. | 回憶很重要，但是屋頂也很重要。 | Erinnerungen sind wichtig, aber das Dach auch. | Les souvenirs comptent, mais le toit aussi.

# brother
shot rovizura
rovizura (think): 할머니는 이 집을 못 떠나실 것 같아요. | I don't think Grandma could ever leave this house. | おばあちゃんは、この家を離れられないと思います。 | No creo que la abuela pueda dejar esta casa. | 我覺得奶奶離不開這個家。 | Ich glaube, Oma könnte dieses Haus nie verlassen. | Je crois que mamie ne pourrait jamais quitter cette maison.
you: * 할머니께 여쭤봤어요? | Have you asked Grandma? | おばあさんに聞いてみましたか？ | ¿Alguien le preguntó a la abuela? | 你們問過奶奶了嗎？ | Habt ihr Oma gefragt? | Vous avez demandé à grand-mère ?
shot min_ji rovizura
min_ji (surprised): 오빠, 안 여쭤봤어? | You didn't ask her? | お兄ちゃん、聞いてないの？ | ¿Tú no le preguntaste? | 哥，你沒問嗎？ | Hast du sie nicht gefragt? | Tu ne lui as pas demandé ?
rovizura (surprised): 너도 안 여쭤봤어? | You didn't, either? | そっちも聞いてないの？ | ¿Tú tampoco? | 你也沒問嗎？ | Du etwa auch nicht? | Toi non plus ?
place kitchen
do_min (surprised): 할머니가 창문으로 나가신 것 같아요! | I think Grandma went out the window! | おばあさん、窓から出ていったみたいです！ | ¡Creo que la abuela ha salido por la ventana! | 奶奶好像從窗戶出去了！ | Ich glaube, Oma ist aus dem Fenster geklettert! | Je crois que grand-mère est sortie par la fenêtre !
> 창문이 너무 작잖아요. | But the window is much too small. | 窓が小さすぎるじゃないですか。 | Pero si la ventana es muy pequeña. | 可是窗戶太小了啊。 | Das Fenster ist doch viel zu klein. | Mais la fenêtre est bien trop petite. -> window
> 호텔에 가 볼까요? | Shall we try the hotel? | ホテルに行ってみましょうか？ | ¿Probamos en el hotel? | 要不要去飯店看看？ | Versuchen wir es im Hotel? | On va voir à l'hôtel ? -> hotel

# window
shot soldier
soldier (glad thumb): 괜찮습니다! 저는 그 창문으로 배달했습니다! | It's big enough, sir! I used to deliver through it! | 大丈夫です！自分はあの窓から配達していました！ | ¡Cabe de sobra! ¡Yo repartía por esa ventana! | 報告，夠大！我以前都從那扇窗戶外送！ | Das reicht! Ich habe durch dieses Fenster geliefert! | Ça passe ! Je livrais par cette fenêtre !
-> book

# hotel
place hotel
haneul (worried): 비밀입니다. 매일 지도를 보셨습니다. | That is confidential. She looked at maps every day. | 秘密です。毎日、地図をご覧になっていました。 | Es confidencial. Miraba mapas todos los días. | 這是機密。奶奶每天都在看地圖。 | Das ist vertraulich. Sie hat sich jeden Tag Landkarten angesehen. | C'est confidentiel. Elle regardait des cartes tous les jours.

# book
place kitchen
show notebook-with-decorative-cover
min_ji: 손님들이 쓴 책이에요! | It's the guest book! | お客さんが書いたノートです！ | ¡Es el libro de visitas! | 這是客人寫的留言本！ | Das ist das Gästebuch! | C'est le livre d'or !
shot rovizura
rovizura (calm hold:notebook-with-decorative-cover): 할머니, 비가 오면 지금도 그날 밤이 생각나요. | "Grandma, when it rains, I still think of that night." | 「おばあさん、雨が降ると、今でもあの夜を思い出します。」 | «Abuela, cuando llueve, todavía me acuerdo de aquella noche». | 「奶奶，每次下雨，我都會想起那個晚上。」 | „Oma, wenn es regnet, denke ich heute noch an jene Nacht.“ | « Grand-mère, quand il pleut, je repense encore à cette nuit-là. »
rovizura (calm hold:notebook-with-decorative-cover): 제가 길을 잃고 울 때, 라면을 끓여 주셨잖아요. | "I was lost and crying, and you made me ramyeon." | 「道に迷って泣いていたとき、ラーメンを作ってくれましたよね。」 | «Yo lloraba porque me había perdido, y tú me preparaste ramyeon». | 「我迷路在哭的時候，您煮了泡麵給我吃。」 | „Ich hatte mich verlaufen und weinte, und du hast mir Ramyeon gekocht.“ | « Je pleurais, j'avais perdu mon chemin, et tu m'as fait des ramyeon. »
rovizura (worried hold:notebook-with-decorative-cover): 여행하고 싶지만 손님이 있어서 못 간다고 하셨죠? | "You said you'd love to travel, but couldn't go because you had guests." | 「旅行したいけれど、お客さんがいるから行けないと言っていましたね。」 | «Me dijiste que querías viajar, pero que no podías porque tenías huéspedes». | 「您說過很想去旅行，可是有客人在，走不開。」 | „Du hast gesagt, du willst reisen, kannst aber wegen der Gäste nicht weg.“ | « Tu disais vouloir voyager, mais ne pas pouvoir, à cause des clients. »
shot rovizura close
rovizura (love): 이번에는 제가 라면을 끓여 드릴게요. | "This time, I'll make ramyeon for you." | 「今度は私がラーメンを作ってあげますね。」 | «Esta vez, yo te preparo el ramyeon». | 「這次換我煮泡麵給您吃。」 | „Diesmal koche ich Ramyeon für dich.“ | « Cette fois, c'est moi qui te ferai des ramyeon. »
you: * 우리 집에도 놀러 오세요! | Come and visit us, too! | うちにも遊びに来てください！ | ¡Ven tú también a visitarnos! | 也來我們家玩吧！ | Besuch uns auch einmal! | Viens nous voir, toi aussi !
shot min_ji close
min_ji (worried): 할머니는 왜 한 번도 안 가셨을까요? | Why did Grandma never go? Not even once? | おばあちゃんは、どうして一度も行かなかったんでしょう？ | ¿Por qué no habrá ido la abuela ni una sola vez? | 奶奶為什麼一次都沒去呢？ | Warum ist Oma nie hingefahren? Kein einziges Mal? | Pourquoi mamie n'y est-elle jamais allée ? Pas une seule fois ?
> 손님이 있어서 못 가셨어요. | She couldn't, because there were guests. | お客さんがいて、行けなかったんです。 | No pudo, porque tenía huéspedes. | 因為有客人，所以走不開。 | Sie konnte nicht, weil Gäste da waren. | Elle n'a pas pu, parce qu'il y avait des clients. -> guests
> 여행을 싫어하셔서 안 가셨어요. | She didn't, because she doesn't like to travel. | 旅行が嫌いで、行かなかったんです。 | No fue, porque no le gusta viajar. | 因為她不喜歡旅行，所以沒去。 | Sie wollte nicht, weil sie nicht gern reist. | Elle n'a pas voulu, parce qu'elle n'aime pas voyager. -> dream

# dream
min_ji (sad): 아니요, 여행하고 싶다고 하셨어요. | No, she said she wanted to travel. | いいえ、旅行したいと言っていたんです。 | No, dijo que quería viajar. | 不是，她說過想去旅行。 | Doch, sie hat gesagt, dass sie gern reisen möchte. | Si, elle a dit qu'elle voulait voyager.
-> ticket

# guests
shot rovizura
rovizura (worried): 네. 사십 년 동안 매일 있었어요. | Yes. Every day, for forty years. | はい。40年間、毎日です。 | Sí. Todos los días, durante cuarenta años. | 對。四十年來，天天都有。 | Ja. Jeden Tag, vierzig Jahre lang. | Oui. Tous les jours, pendant quarante ans.

# ticket
shot grandmother
grandmother (wink hold:ticket): 저도 한 표 있어요. 비행기 표요! | I have a "pyo", too. Not a vote: a plane ticket! | 私にも「ピョ」がありますよ。一票じゃなくて、飛行機の切符！ | Yo también tengo un «pyo». No un voto: ¡un billete de avión! | 我也有一票。是機票！ | Ich habe auch ein „Pyo“. Keine Stimme, sondern ein Flugticket! | Moi aussi, j'ai un « pyo ». Pas une voix : un billet d'avion !
shot min_ji grandmother
min_ji (surprised): 할머니! 그럼 우리 집은요? | Grandma! Then what about our house? | おばあちゃん！じゃあ、うちはどうなるの？ | ¡Abuela! ¿Y nuestra casa? | 奶奶！那我們家呢？ | Oma! Und unser Haus? | Mamie ! Et notre maison, alors ?
grandmother (laugh hold:luggage): 집은 안 팔지만 저는 내일 떠나요! | The house isn't for sale, but I'm leaving tomorrow! | 家は売りませんけど、私は明日、旅立ちます！ | La casa no se vende, ¡pero yo me voy mañana! | 房子不賣，但是我明天要出發了！ | Das Haus wird nicht verkauft, aber ich reise morgen ab! | La maison n'est pas à vendre, mais moi, je pars demain !
end moonlight-for-sale-3

// It mirrors the first episode of Moonlight Guesthouse: the map, the scrap of paper, the ramyeon.
episode moonlight-for-sale-3
title: 이제 제가 손님이에요 | Now I'm the Guest | 今度は私がお客さん | Ahora la huésped soy yo | 現在我是客人 | Jetzt bin ich der Gast | Maintenant, l'invitée, c'est moi
description: You're flying home. At the airport stands somebody with a scrap of paper, just like you on your first night. | あなたは帰国の日。空港には、最初の夜のあなたのように、メモを手にした人がいます。 | Vuelves a casa. En el aeropuerto hay alguien con un papel en la mano, como tú en tu primera noche. | 你要搭機回家了。機場裡有個人拿著紙條，就像第一晚的你。 | Du fliegst nach Hause. Am Flughafen steht jemand mit einem Zettel, so wie du an deinem ersten Abend. | Tu rentres chez toi. À l'aéroport, quelqu'un tient un bout de papier, comme toi le premier soir.
words: 손님, 청소, 떠나요, 거꾸로, 여권

place airport
caption: 아침 7시 | 7 a.m. | 朝7時 | 7:00 | 早上7點 | 7 Uhr | 7 h
grandmother (calm hold:world-map): 걱정하지 마세요. 길을 잘 알아요. | Don't worry. I know the way. | 心配しないで。道はよく知っています。 | No te preocupes. Conozco bien el camino. | 別擔心，我很清楚路。 | Keine Sorge. Ich kenne den Weg. | Ne t'inquiète pas. Je connais bien le chemin.
you: 할머니, 지도가 거꾸로예요. | Grandma, your map is upside down. | おばあさん、地図が逆さまですよ。 | Abuela, tienes el mapa al revés. | 奶奶，地圖拿反了。 | Oma, die Karte steht auf dem Kopf. | Grand-mère, ton plan est à l'envers.
grandmother (shy): 사실 여행은 처음이에요. 조금 떨리네요. | To be honest, it's my first trip. I'm a little nervous. | 実は、初めての旅行なんです。少し緊張しますね。 | En realidad es mi primer viaje. Estoy un poco nerviosa. | 其實這是我第一次旅行，有點緊張呢。 | Ehrlich gesagt ist es meine erste Reise. Ich bin etwas aufgeregt. | En fait, c'est mon premier voyage. J'ai un peu le trac.
you: * 어디 가세요? | Where are you going? | どちらへ行かれますか？ | ¿Adónde vas? | 您要去哪裡？ | Wohin geht's? | Où vas-tu ?
show memo
grandmother: 여기 가요. | I'm going here. | ここへ行きます。 | Voy aquí. | 我要去這裡。 | Ich will hierhin. | Je vais ici.
shot min_ji
min_ji (surprised point): 어? 손님 집 주소잖아요! | Huh? That's your address! | あれ？あなたの家の住所じゃないですか！ | ¿Eh? ¡Pero si es tu dirección! | 咦？這不是你家的地址嗎？ | Moment mal! Das ist ja deine Adresse! | Hein ? Mais c'est ton adresse !
> * 좋은 생각인 것 같아요. | I think that's a good idea. | いい考えだと思います。 | Me parece una buena idea. | 我覺得這是個好主意。 | Ich finde, das ist eine gute Idee. | Je trouve que c'est une bonne idée. -> book
> 우리 집이요? 청소를 안 했어요! | My place? I haven't cleaned! | うちですか？掃除していません！ | ¿Mi casa? ¡No he limpiado! | 我家嗎？我還沒打掃！ | Zu mir? Ich habe nicht geputzt! | Chez moi ? Je n'ai pas fait le ménage ! -> mess

# book
shot grandmother
grandmother (love): 제 책에 놀러 오라고 썼잖아요! | You wrote it in my guest book, remember? "Come and visit!" | うちのノートに書いてくれたでしょう。「遊びに来てください」って！ | Lo escribiste en mi libro de visitas: «¡Ven a vernos!». | 你在我的留言本上寫過啊：「來我們家玩吧！」 | Das hast du doch in mein Gästebuch geschrieben: „Besuch uns!“ | Tu l'as écrit dans mon livre d'or : « Viens nous voir ! »
-> keepers

# mess
shot grandmother
grandmother (wink): 괜찮아요. 부엌 열쇠만 주세요. | Never mind. Just give me the key to the kitchen. | 大丈夫。台所の鍵だけくださいな。 | No pasa nada. Dame solo la llave de la cocina. | 沒關係，給我廚房鑰匙就好。 | Macht nichts. Gib mir nur den Küchenschlüssel. | Ce n'est rien. Donne-moi juste la clé de la cuisine.

# keepers
shot rovizura haneul
haneul (laugh): 호텔을 그만뒀습니다! 아니, 그만뒀어요! | I have resigned from the hotel! I mean, I quit! | ホテルを退職いたしました！いえ、辞めました！ | ¡He presentado mi renuncia al hotel! O sea, ¡lo he dejado! | 我已向飯店請辭！不對，我不幹了！ | Ich habe im Hotel gekündigt! Ich meine: Ich hab's geschmissen! | J'ai démissionné de l'hôtel ! Enfin, j'ai lâché l'hôtel !
rovizura (glad hold:key): 이제 우리가 달빛 민박을 지킬게요. | We'll look after the Moonlight Guesthouse now. | これからは僕たちが「月あかりの宿」を守ります。 | Ahora cuidaremos nosotros de la pensión Luz de Luna. | 以後由我們來守護月光民宿。 | Ab jetzt kümmern wir uns um die Pension Mondschein. | Maintenant, c'est nous qui veillons sur la pension Clair de Lune.
shot grandmother
grandmother (worried): 정말 제가 떠나도 돼요? | Is it really all right for me to leave? | 本当に、私が行ってもいいのかしら？ | ¿De verdad puedo irme? | 我真的可以離開嗎？ | Darf ich wirklich einfach wegfahren? | Je peux vraiment partir ?
> * 하고 싶은 대로 하세요. | Do whatever you want to do. | したいようにしてください。 | Haz lo que te apetezca. | 照您的心意去做吧。 | Tu, was du wirklich möchtest. | Fais ce dont tu as envie. -> free
> 여권만 있으면 돼요. | All you need is your passport. | パスポートさえあれば大丈夫です。 | Solo te hace falta el pasaporte. | 只要有護照就可以。 | Du brauchst nur deinen Pass. | Il te faut juste ton passeport. -> passport

# free
grandmother (love): 그 말을 사십 년 기다렸어요. | I've waited forty years to hear that. | その言葉を40年待っていました。 | Llevo cuarenta años esperando oír eso. | 這句話我等了四十年。 | Darauf habe ich vierzig Jahre gewartet. | J'attends ces mots depuis quarante ans.
-> moon

# passport
shot soldier
soldier (glad cheer): 배달입니다! 여권이 냉장고에 있었습니다! | Delivery, ma'am! Your passport was in the fridge! | 配達です！パスポートは冷蔵庫にありました！ | ¡Entrega especial! ¡El pasaporte estaba en la nevera! | 報告，外送！護照在冰箱裡！ | Lieferung! Der Pass lag im Kühlschrank! | Livraison ! Le passeport était dans le frigo !

# moon
shot rovizura close
rovizura (shy): 할머니, 달이… 아니, 사랑해요. | Grandma, the moon is… no. I love you. | おばあちゃん、月が…いや、大好きです。 | Abuela, la luna… No. Te quiero. | 奶奶，月亮…不對，我愛您。 | Oma, der Mond ist … nein. Ich hab dich lieb. | Mamie, la lune… non. Je t'aime.
shot min_ji
min_ji (worried): 할머니는 길을 안다고 하시지만 믿지 마세요. | Grandma says she knows the way, but don't believe her. | おばあちゃんは道をよく知っていると言いますが、信じないでください。 | La abuela dice que conoce bien el camino, pero no la creas. | 奶奶說她很會認路，但是別相信她。 | Oma sagt, sie kennt den Weg, aber glaub ihr nicht. | Mamie dit qu'elle connaît bien le chemin, mais ne la crois pas.
min_ji (wink): 배가 안 고프다고 하실 때는 배고프신 거예요. | When she says she isn't hungry, she's hungry. | おなかはすいていないと言うときは、すいているんです。 | Cuando dice que no tiene hambre, es que tiene hambre. | 她說不餓的時候，就是餓了。 | Wenn sie sagt, sie hat keinen Hunger, dann hat sie Hunger. | Quand elle dit qu'elle n'a pas faim, c'est qu'elle a faim.
min_ji (laugh): 밤에 부엌에서 소리가 나면 같이 드세요. | If you hear a noise in the kitchen at night, go and eat with her. | 夜、台所で音がしたら、一緒に食べてください。 | Si de noche oyes ruido en la cocina, ve a comer con ella. | 晚上要是聽到廚房有聲音，就陪她一起吃。 | Wenn du nachts in der Küche etwas hörst, iss mit ihr. | Si tu entends du bruit dans la cuisine la nuit, va manger avec elle.
shot min_ji close
min_ji (love): 그리고 달을 오래 보시면 전화해 주세요. | And if she looks at the moon for a long time, please call me. | それから、長いこと月を見ていたら、私に電話してください。 | Y si se queda mucho rato mirando la luna, llámame, por favor. | 還有，要是她看月亮看了很久，請打電話給我。 | Und wenn sie lange den Mond anschaut, ruf mich bitte an. | Et si elle regarde longtemps la lune, appelle-moi, s'il te plaît.
shot min_ji
min_ji (think): 안 고프다고 하시면요? | So if Grandma says she isn't hungry? | じゃあ、おばあちゃんが、おなかはすいていないと言ったら？ | Entonces, ¿y si la abuela dice que no tiene hambre? | 那如果奶奶說她不餓呢？ | Also, wenn Oma sagt, sie hat keinen Hunger? | Alors, si mamie dit qu'elle n'a pas faim ?
> 라면을 끓여 드릴게요. | I'll make her ramyeon. | ラーメンを作ってあげます。 | Le prepararé ramyeon. | 我就煮泡麵給她吃。 | Dann koche ich ihr Ramyeon. | Je lui ferai des ramyeon. -> cook
> 그럼 그냥 잘게요. | Then I'll just go to sleep. | じゃあ、そのまま寝ます。 | Entonces me iré a dormir. | 那我就去睡了。 | Dann gehe ich einfach schlafen. | Alors, j'irai dormir. -> sleep

# sleep
min_ji (surprised): 그건 배고프시다는 말이에요! | But that means she's hungry! | それは、おなかがすいたという意味です！ | ¡Pero eso quiere decir que tiene hambre! | 那就是餓了的意思！ | Aber das heißt, dass sie Hunger hat! | Mais ça veut dire qu'elle a faim !
-> goodbye

# cook
min_ji (glad thumb): 이제 걱정 안 해요! | Now I'm not worried anymore! | もう心配していません！ | ¡Ya no me preocupo! | 現在我不擔心了！ | Jetzt mache ich mir keine Sorgen mehr! | Maintenant, je ne m'inquiète plus !

# goodbye
you: * 또 만나요! | See you again! | また会いましょう！ | ¡Hasta la próxima! | 下次再見！ | Wir sehen uns wieder! | À la prochaine !
place home
caption: 다음 날, 우리 집 | The next day, your place | 翌日、あなたの家 | Al día siguiente, en tu casa | 隔天，你家 | Am nächsten Tag, bei dir | Le lendemain, chez toi
grandmother (glad hold:luggage): 안녕하세요! 이제 제가 손님이에요. | Hello! Now I'm the guest. | こんにちは！今度は私がお客さんですよ。 | ¡Hola! Ahora la huésped soy yo. | 你好！現在我是客人了。 | Hallo! Jetzt bin ich der Gast. | Bonjour ! Maintenant, l'invitée, c'est moi.
you: 어서 오세요. 배고프세요? | Welcome. Are you hungry? | いらっしゃい。おなかはすいていますか？ | Adelante. ¿Tienes hambre? | 歡迎。您肚子餓嗎？ | Willkommen. Hast du Hunger? | Bienvenue. Tu as faim ?
grandmother (laugh hold:steaming-bowl): 아니요! 그런데 라면을 선물로 가져왔어요! | No! But I've brought ramyeon as a present! | いいえ！でも、お土産にラーメンを持ってきました！ | ¡No! ¡Pero he traído ramyeon de regalo! | 不餓！不過我帶了泡麵當禮物！ | Nein! Aber ich habe Ramyeon als Geschenk mitgebracht! | Non ! Mais j'ai apporté des ramyeon en cadeau !
end
