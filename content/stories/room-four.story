drama room-four
title: 사 호실 | Room Four | 4号室 | La habitación 4 | 四號房 | Zimmer 4 | La chambre 4
description: Every night somebody orders noodles to a room that doesn't exist. | 毎晩、存在しない部屋に出前の麺が届きます。 | Cada noche alguien pide fideos para una habitación que no existe. | 每天晚上，都有人點麵送到一間不存在的房間。 | Jeden Abend bestellt jemand Nudeln in ein Zimmer, das es nicht gibt. | Chaque soir, quelqu'un commande des nouilles pour une chambre qui n'existe pas.
category: daily-life
level: 2
order: 22
films: episode
policy: public
poster: rooftop hyunjun surprised hold:jjajangmyeon

name grandmother: 할머니 | Grandma | おばあさん | Abuela | 奶奶 | Oma | Grand-mère

word 짜장면 [jjajangmyeon] | black bean noodles | ジャージャー麺 | fideos con salsa negra | 炸醬麵 | Nudeln mit schwarzer Soße | nouilles à la sauce noire
word 방 [bed] | room | 部屋 | habitación | 房間 | Zimmer | chambre
word 그릇 [bowl-with-spoon] | bowl | 器 | cuenco | 碗 | Schüssel | bol
word 숫자 [input-numbers] | number | 数字 | número | 數字 | Zahl | chiffre
word 메모 [memo] | note | メモ | nota | 便條 | Notiz | petit mot
word 코 [nose] | nose | 鼻 | nariz | 鼻子 | Nase | nez
word 불 [light-bulb] | light | 明かり | luz | 燈 | Licht | lumière
word 창문 [window] | window | 窓 | ventana | 窗戶 | Fenster | fenêtre
word 종이 [page-facing-up] | paper | 紙 | papel | 紙 | Papier | papier
word 밥 [cooked-rice] | rice, meal | ごはん | arroz, comida | 飯 | Reis, Essen | riz, repas

episode room-four-1
title: 사 호실이 없어요 | There Is No Room Four | 4号室はありません | No hay habitación 4 | 沒有四號房 | Es gibt kein Zimmer 4 | Il n'y a pas de chambre 4
description: A courier, a bowl of noodles, and a number that nobody wants on a door. | 配達員と、一杯の麺と、誰もドアに付けたがらない数字。 | Un repartidor, un cuenco de fideos y un número que nadie quiere en su puerta. | 一位外送員、一碗麵，還有一個沒人想掛在門上的數字。 | Ein Bote, eine Schüssel Nudeln und eine Zahl, die niemand an der Tür haben will. | Un livreur, un bol de nouilles et un chiffre dont personne ne veut sur sa porte.
words: 짜장면, 방, 숫자, 그릇, 메모

place guesthouse
caption: 밤 {9시=아홉시} | 9 p.m. | 夜9時 | 21:00 | 晚上9點 | 21 Uhr | 21 h
hyunjun (glad hold:jjajangmyeon): 배달이에요! 사 호실 어디예요? | Delivery! Where is Room Four? | 出前です！4号室はどこですか？ | ¡Pedido a domicilio! ¿Dónde está la habitación 4? | 外送！四號房在哪裡？ | Lieferung! Wo ist Zimmer 4? | Livraison ! Où est la chambre 4 ?
> * 잘 모르겠어요. | I'm not sure. | よく分かりません。 | No lo sé. | 我不太清楚。 | Ich weiß nicht. | Je ne sais pas.
> 사 호실이요? | Room Four? | 4号室ですか？ | ¿La habitación 4? | 四號房嗎？ | Zimmer 4? | La chambre 4 ?
shot min_ji hyunjun
min_ji (think): 방은 일, 이, 삼, 오. 사 호실은 없어요. | We have rooms one, two, three and five. There is no Room Four. | 部屋は1、2、3、5。4号室はありません。 | Tenemos la 1, la 2, la 3 y la 5. No hay habitación 4. | 房間有一、二、三、五。沒有四號房。 | Wir haben Zimmer 1, 2, 3 und 5. Zimmer 4 gibt es nicht. | On a les chambres 1, 2, 3 et 5. Il n'y a pas de chambre 4.
you: * 왜 없어요? | Why isn't there one? | どうしてないんですか？ | ¿Por qué no hay? | 為什麼沒有？ | Warum gibt es das nicht? | Pourquoi il n'y en a pas ?
min_ji (worried): 사는 안 좋은 숫자예요. | Four is an unlucky number. | 4は縁起の悪い数字なんです。 | El cuatro trae mala suerte. | 四是不吉利的數字。 | Die Vier bringt Unglück. | Le quatre porte malheur.
shot hyunjun
hyunjun (worried hold:jjajangmyeon): 그런데 사 호실에서 매일 주문해요. | But Room Four orders every day. | でも、4号室から毎日注文が来るんです。 | Pero la habitación 4 hace un pedido todos los días. | 可是四號房每天都點餐。 | Aber Zimmer 4 bestellt jeden Tag. | Mais la chambre 4 commande tous les jours.
> * 누가 주문해요? | Who orders it? | 誰が注文するんですか？ | ¿Quién lo pide? | 是誰點的？ | Wer bestellt das? | Qui commande ? -> who
> * 그럼 제가 먹을게요. | Then I'll eat it. | じゃあ、私が食べます。 | Entonces me lo como yo. | 那我來吃吧。 | Dann esse ich es. | Alors, je le mange. -> eat

# who
hyunjun (think): 이름이 없어요. 돈은 벌써 받았어요. | There's no name. It's already paid for. | 名前がないんです。お金はもうもらいました。 | No hay nombre. Ya está pagado. | 沒有名字，錢已經收了。 | Da steht kein Name. Bezahlt ist es schon. | Il n'y a pas de nom. C'est déjà payé.
-> watch

# eat
hyunjun (surprised): 안 돼요! 어제 제가 먹었어요. 바로 전화가 왔어요! | Don't! I ate it yesterday. The phone rang at once! | だめです！昨日、僕が食べたんです。すぐに電話が来ました！ | ¡No! Ayer me lo comí yo. ¡Y enseguida sonó el teléfono! | 不行！昨天我吃了，電話馬上就響了！ | Nein! Gestern habe ich es gegessen. Sofort kam ein Anruf! | Surtout pas ! Hier, je l'ai mangé. Le téléphone a sonné tout de suite !

# watch
shot min_ji
min_ji (wink point): 문 앞에 두고 기다려요. | Let's leave it at the door and wait. | ドアの前に置いて、待ちましょう。 | Dejémoslo en la puerta y esperemos. | 放在門口，我們等等看。 | Stellen wir es vor die Tür und warten wir. | Laissons-le devant la porte et attendons.
caption: 한 시간 후 | An hour later | 1時間後 | Una hora después | 一小時後 | Eine Stunde später | Une heure plus tard
min_ji (tired): 어? 저 잤어요? | Huh? Did I fall asleep? | あれ？私、寝てました？ | ¿Eh? ¿Me he dormido? | 咦？我睡著了嗎？ | Huch! Bin ich eingeschlafen? | Hein ? Je me suis endormie ?
show bowl-with-spoon
min_ji: 짜장면이 없어요! 그릇만 있어요! | The noodles are gone! There's only the bowl! | 麺がない！器だけです！ | ¡No están los fideos! ¡Solo queda el cuenco! | 麵不見了！只剩下碗！ | Die Nudeln sind weg! Nur die Schüssel ist noch da! | Plus de nouilles ! Il ne reste que le bol !
show memo
min_ji: 메모도 있어요. 읽어 주세요! | There's a note, too. Please read it! | メモもあります。読んでください！ | También hay una nota. ¡Léela, por favor! | 還有一張便條。請你唸一下！ | Da ist auch eine Notiz. Lies mal vor! | Il y a aussi un petit mot. Lis-le, s'il te plaît !
you: * 맛있었어요. 고마워요. | It was delicious. Thank you. | おいしかったです。ありがとう。 | Estaba delicioso. Gracias. | 很好吃，謝謝。 | Es war lecker. Danke. | C'était délicieux. Merci.
shot min_ji close
min_ji (surprised): 우리 집에 누가 있어요! | There's somebody in our house! | うちに誰かいます！ | ¡Hay alguien en nuestra casa! | 我們家裡有人！ | In unserem Haus ist jemand! | Il y a quelqu'un chez nous !
end room-four-2

episode room-four-2
title: 까만 코 | The Black Nose | 黒い鼻 | La nariz negra | 黑鼻子 | Die schwarze Nase | Le nez noir
description: An empty bowl, a cat with sauce on his nose, and a grandma with one key too many. | 空の器、鼻にソースのついた猫、そして鍵をひとつ多く持っているおばあさん。 | Un cuenco vacío, un gato con salsa en la nariz y una abuela con una llave de más. | 一個空碗、一隻鼻子沾了醬的貓，還有一位多了一把鑰匙的奶奶。 | Eine leere Schüssel, ein Kater mit Soße auf der Nase und eine Oma mit einem Schlüssel zu viel. | Un bol vide, un chat avec de la sauce sur le nez et une grand-mère avec une clé de trop.
words: 고양이, 코, 열쇠, 시장, 불

place guesthouse
caption: 다음 날 아침 | The next morning | 翌朝 | A la mañana siguiente | 隔天早上 | Am nächsten Morgen | Le lendemain matin
min_ji (cross fist): 오늘 범인을 찾아요! | Today we catch the culprit! | 今日は犯人を見つけましょう！ | ¡Hoy encontramos al culpable! | 今天要找出犯人！ | Heute finden wir den Täter! | Aujourd'hui, on trouve le coupable !
shot do_min
do_min (glad wave): 안녕하세요! 우리 고양이 여기 있어요? | Hello! Is my cat here? | こんにちは！うちの猫、ここにいますか？ | ¡Hola! ¿Está aquí mi gato? | 你好！我家的貓在這裡嗎？ | Hallo! Ist mein Kater Mandu hier? | Bonjour ! Mon chat est ici ?
you: * 어젯밤에 뭐 했어요? | What did you do last night? | 昨日の夜、何をしていましたか？ | ¿Qué hiciste anoche? | 你昨晚做了什麼？ | Was hast du gestern Abend gemacht? | Tu as fait quoi hier soir ?
do_min (surprised): 저요? 집에 있었어요. 짜장면은 안 먹었어요! | Me? I was at home. I didn't eat any noodles! | 僕ですか？家にいました。ジャージャー麺は食べてません！ | ¿Yo? Estaba en casa. ¡No comí fideos! | 我嗎？我在家。我沒吃炸醬麵！ | Ich? Ich war zu Hause. Ich habe keine Nudeln gegessen! | Moi ? J'étais chez moi. Je n'ai pas mangé de nouilles !
> * 짜장면이요? 어떻게 알아요? | Noodles? How do you know? | ジャージャー麺？どうして知ってるんですか？ | ¿Fideos? ¿Cómo lo sabes? | 炸醬麵？你怎麼知道？ | Nudeln? Woher weißt du das? | Des nouilles ? Comment tu le sais ? -> smell
> 고양이 코가 까매요. | The cat's nose is black. | 猫の鼻が黒いです。 | El gato tiene la nariz negra. | 貓的鼻子黑黑的。 | Der Kater hat eine schwarze Nase. | Le chat a le nez noir. -> nose

# smell
do_min (shy): 매일 밤 냄새가 나요. 옥상에서요! | I smell them every night. From the roof! | 毎晩、においがするんです。屋上から！ | Los huelo todas las noches. ¡Viene de la azotea! | 每天晚上都聞得到。從屋頂傳來的！ | Ich rieche sie jeden Abend. Vom Dach! | Je les sens tous les soirs. Ça vient du toit !
-> roof

# nose
do_min (surprised hold:cat-face): 만두야, 너였어? 매일 밤 옥상에 가요! | Mandu, was it you? He goes up to the roof every night! | マンドゥ、お前だったの？毎晩、屋上に行くんです！ | Mandu, ¿fuiste tú? ¡Sube a la azotea todas las noches! | 餃子，是你嗎？牠每天晚上都去屋頂！ | Mandu, warst du das? Er geht jeden Abend aufs Dach! | Mandu, c'était toi ? Il monte sur le toit tous les soirs !

# roof
shot grandmother
you: * 할머니, 옥상에 뭐 있어요? | Grandma, what's up on the roof? | おばあさん、屋上に何があるんですか？ | Abuela, ¿qué hay en la azotea? | 奶奶，屋頂上有什麼？ | Oma, was ist auf dem Dach? | Mamie, qu'est-ce qu'il y a sur le toit ?
grandmother (shy): 아무것도 없어요. 저는 시장에 가요! | Nothing at all. I'm off to the market! | 何もありませんよ。私は市場に行きますね！ | Nada de nada. ¡Me voy al mercado! | 什麼都沒有。我要去市場了！ | Gar nichts. Ich gehe auf den Markt! | Rien du tout. Je vais au marché !
show key
min_ji: 어? 열쇠를 두고 가셨어요. 사 번이에요! | Huh? She left a key behind. It's number four! | あれ？鍵を置いていっちゃいました。4番です！ | ¿Eh? Se ha dejado una llave. ¡Es la número 4! | 咦？奶奶忘了帶鑰匙。是四號！ | Oh! Sie hat einen Schlüssel liegen lassen. Nummer 4! | Tiens ? Elle a oublié une clé. C'est la numéro 4 !
> * 지금 옥상에 가요. | Let's go up to the roof now. | 今、屋上に行きましょう。 | Subamos ahora a la azotea. | 現在就去屋頂吧。 | Gehen wir jetzt aufs Dach. | Montons sur le toit maintenant. -> now
> 밤까지 기다려요. | Let's wait until tonight. | 夜まで待ちましょう。 | Esperemos hasta la noche. | 等到晚上吧。 | Warten wir bis heute Abend. | Attendons ce soir. -> night

# now
show door
min_ji: 사 호실이에요! 아무도 없어요. 밤에 다시 와요. | It's Room Four! But nobody's in. Let's come back tonight. | 4号室です！でも、誰もいません。夜にまた来ましょう。 | ¡La habitación 4! Pero no hay nadie. Volvamos esta noche. | 是四號房！可是沒有人。晚上再來吧。 | Zimmer 4! Aber es ist niemand da. Kommen wir heute Abend wieder. | La chambre 4 ! Mais il n'y a personne. Revenons ce soir.

# night
place rooftop
caption: 밤 {9시=아홉시} | 9 p.m. | 夜9時 | 21:00 | 晚上9點 | 21 Uhr | 21 h
min_ji (worried): 쉿! 방에 불이 켜졌어요. | Shh! There's a light on in the room. | しーっ！部屋に明かりがつきました。 | ¡Chis! Se ha encendido la luz de la habitación. | 噓！房間的燈亮了。 | Pst! Im Zimmer ist Licht. | Chut ! Il y a de la lumière dans la chambre.
min_ji (shy): 손님 먼저 가세요! | Guests first! | お客さまからどうぞ！ | ¡Los huéspedes primero! | 客人先請！ | Gäste zuerst! | Les invités d'abord !
you: * 누구세요? | Who's there? | どなたですか？ | ¿Quién es? | 是誰？ | Wer ist da? | Qui est là ?
show door
min_ji: 문이 열려요! | The door is opening! | ドアが開きます！ | ¡Se abre la puerta! | 門開了！ | Die Tür geht auf! | La porte s'ouvre !
end room-four-3

// Brother and sister are casual with each other, polite with the guest.
episode room-four-3
title: 편지 백 통 | A Hundred Letters | 100通の手紙 | Cien cartas | 一百封信 | Hundert Briefe | Cent lettres
description: Room Four has a lamp, a window, and a man who can't say hello. | 4号室にあったのは、明かりと、窓と、「こんにちは」が言えない人。 | En la habitación 4 hay una lámpara, una ventana y un hombre que no sabe decir hola. | 四號房裡有一盞燈、一扇窗，還有一個說不出「你好」的人。 | In Zimmer 4 sind eine Lampe, ein Fenster und ein Mann, der nicht Hallo sagen kann. | Dans la chambre 4 : une lampe, une fenêtre et un homme qui n'arrive pas à dire bonjour.
words: 편지, 호텔, 창문, 종이, 밥

place rooftop
rovizura (surprised): 배달이에요? 어? 민지야! | Is that my delivery? Oh! Zuduz! | 出前ですか？あれ？Zuduz！ | ¿Es mi pedido? ¿Eh? ¡Zuduz! | 是外送嗎？咦？Zuduz！ | Ist das meine Lieferung? Oh! Zuduz! | C'est ma livraison ? Oh ! Zuduz !
shot min_ji rovizura
min_ji (surprised): 오빠? 여기서 뭐 해? | My own brother? What are you doing here? | お兄ちゃん？ここで何してるの？ | ¿Hermano? ¿Qué haces aquí? | 哥？你在這裡做什麼？ | Mein Bruder? Was machst du denn hier? | Mon frère ? Qu'est-ce que tu fais ici ?
rovizura (shy hold:love-letter): 편지 써. | Writing a letter. | 手紙を書いてる。 | Escribo una carta. | 寫信。 | Ich schreibe einen Brief. | J'écris une lettre.
shot rovizura
> * 누구한테 써요? | Who are you writing to? | 誰に書いているんですか？ | ¿A quién le escribes? | 寫給誰？ | An wen schreibst du? | Tu écris à qui ? -> window
> 짜장면 맛있었어요? | Were the noodles good? | ジャージャー麺、おいしかったですか？ | ¿Estaban buenos los fideos? | 炸醬麵好吃嗎？ | Waren die Nudeln gut? | Elles étaient bonnes, les nouilles ? -> bowl

# bowl
rovizura (shy): 네. 먹고 또 편지를 써요. | Yes. I eat, and then I write again. | はい。食べたら、また手紙を書きます。 | Sí. Como y sigo escribiendo cartas. | 嗯。吃完再繼續寫信。 | Ja. Ich esse, und dann schreibe ich weiter. | Oui. Je mange, puis je continue à écrire.

# window
rovizura (love point): 저기 호텔 창문 보여요? 매일 밤 누가 인사해요. | Can you see that hotel window? Every night somebody waves to me. | あそこのホテルの窓、見えますか？毎晩、誰かが手を振ってくれるんです。 | ¿Ves esa ventana del hotel? Todas las noches alguien me saluda. | 看得到那邊飯店的窗戶嗎？每天晚上都有個人跟我打招呼。 | Siehst du das Hotelfenster? Jeden Abend grüßt mich jemand. | Tu vois cette fenêtre de l'hôtel ? Chaque soir, quelqu'un me salue.
you: * 이름을 알아요? | Do you know the name? | 名前は知っていますか？ | ¿Sabes su nombre? | 你知道名字嗎？ | Kennst du den Namen? | Tu connais son nom ?
shot rovizura close
rovizura (worried): 몰라요. 편지를 백 통 썼어요. 그런데 못 보냈어요. | No. I've written a hundred letters. But I couldn't send them. | 知りません。手紙を100通書きました。でも、送れませんでした。 | No. He escrito cien cartas. Pero no he podido enviarlas. | 不知道。信寫了一百封，可是寄不出去。 | Nein. Hundert Briefe, und ich konnte keinen abschicken. | Non. J'ai écrit cent lettres. Mais je n'ai pas pu les envoyer.
shot hyunjun grandmother
hyunjun (glad hold:jjajangmyeon): 배달이에요! 오늘은 할머니도 오셨어요. | Delivery! And today Grandma has come along. | 出前です！今日はおばあさんも一緒です。 | ¡Pedido a domicilio! Hoy también ha venido la abuela. | 外送！今天奶奶也來了。 | Lieferung! Heute ist Oma auch dabei. | Livraison ! Aujourd'hui, grand-mère est venue aussi.
shot grandmother
grandmother (wink): 사랑도 밥 먹고 해요. | Even love needs its dinner first. | 恋も、ごはんを食べてからですよ。 | Hasta para el amor hay que cenar antes. | 談戀愛也要先吃飯。 | Auch die Liebe braucht erst was zu essen. | Même en amour, on mange d'abord.
you: * 왜 사 호실이에요? | Why is it Room Four? | どうして4号室なんですか？ | ¿Por qué es la habitación 4? | 為什麼是四號房？ | Warum ist es Zimmer 4? | Pourquoi c'est la chambre 4 ?
shot grandmother close
grandmother (love): 사는 사랑의 사예요. | Four is "sa". Sa as in "sarang": love. | 4は「サ」。「サラン（愛）」のサですよ。 | Cuatro es «sa». Sa de «sarang»: amor. | 四是「사」，是「사랑（愛）」的「사」。 | Vier heißt „sa“. Sa wie in „sarang“: Liebe. | Quatre se dit « sa ». Sa comme « sarang » : l'amour.
shot rovizura
caption: 밤 {10시=열시} | 10 p.m. | 夜10時 | 22:00 | 晚上10點 | 22 Uhr | 22 h
rovizura (surprised point): 어? 창문에 종이가 있어요! 읽어 주세요! | Huh? There's a sheet of paper in the window! Please read it! | あれ？窓に紙が！読んでください！ | ¿Eh? ¡Hay un papel en la ventana! ¡Léelo, por favor! | 咦？窗戶上有一張紙！請你唸一下！ | Oh! Da hängt ein Papier im Fenster! Lies mal vor! | Tiens ? Il y a un papier à la fenêtre ! Lis-le, s'il te plaît !
you: * 저도 배고파요! | I'm hungry, too! | 私もおなかがすきました！ | ¡Yo también tengo hambre! | 我也餓了！ | Ich habe auch Hunger! | Moi aussi, j'ai faim !
rovizura (laugh cheer): 첫 편지예요! 아주 짧아요! | My first letter! And it's so short! | 初めての手紙です！とても短い！ | ¡Mi primera carta! ¡Y qué corta! | 第一封信！好短喔！ | Mein erster Brief! Und so kurz! | Ma première lettre ! Et elle est si courte !
> * 혼자 가세요. 할 수 있어요! | Go on your own. You can do it! | ひとりで行ってください。きっとできます！ | Ve tú solo. ¡Tú puedes! | 你自己去吧。你做得到！ | Geh allein. Du schaffst das! | Vas-y seul. Tu vas y arriver ! -> alone
> * 같이 가요. | Let's go together. | 一緒に行きましょう。 | Vamos juntos. | 一起去吧。 | Gehen wir zusammen. | Allons-y ensemble. -> together

# alone
place hotel
shot rovizura haneul
rovizura (shy hold:jjajangmyeon): 배달… 아니요. 안녕하세요! | Delivery… no. Hello! | 出前…いえ。こんにちは！ | Pedido… no. ¡Hola! | 外送…不對。你好！ | Lieferung … nein. Hallo! | Livraison… non. Bonjour !
haneul (love): 안녕하세요. 일 년 기다렸어요. | Hello. I've waited a year for that. | こんにちは。1年、待ちました。 | Hola. Llevo un año esperando. | 你好。我等了一年。 | Hallo. Darauf habe ich ein Jahr gewartet. | Bonjour. Ça fait un an que j'attends.
end

# together
place hotel
shot rovizura haneul
rovizura (worried hold:jjajangmyeon): 어, 음, 날씨가 좋아요. | Er, um, nice weather. | あの、えっと、いい天気ですね。 | Eh, um, hace buen tiempo. | 呃，嗯，天氣真好。 | Äh, hm, schönes Wetter. | Euh, hum, il fait beau.
you: * 안녕하세요, 배달이에요! | Hello, delivery! | こんにちは、出前です！ | Hola, ¡pedido a domicilio! | 你好，外送！ | Hallo, Lieferung! | Bonjour, livraison !
haneul (laugh): 감사합니다. 그런데 너무 많아요. 같이 먹어요! | Thank you. But it's too much. Let's eat together! | ありがとうございます。でも、多すぎます。一緒に食べましょう！ | Gracias. Pero es demasiado. ¡Comamos juntos! | 謝謝。不過太多了。一起吃吧！ | Danke. Aber das ist zu viel. Essen wir zusammen! | Merci. Mais c'est trop. Mangeons ensemble !
end
