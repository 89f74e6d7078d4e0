course min-ji-life-2
title: A Bicycle, Almost New | ほぼ新品の自転車 | Una bici casi nueva | 九成新的腳踏車 | Ein Fahrrad, fast neu | Un vélo presque neuf
description: Zuduz has found the perfect second-hand bicycle. There is one thing she hasn't told you. | Zuduzが理想の中古自転車を見つけました。でも、まだ話していないことがひとつ。 | Zuduz ha encontrado la bici de segunda mano perfecta. Hay algo que no te ha contado. | Zuduz找到一台完美的二手腳踏車，不過有件事她沒告訴你。 | Zuduz hat das perfekte gebrauchte Fahrrad gefunden. Eines hat sie dir nicht erzählt. | Zuduz a trouvé le vélo d'occasion idéal. Il y a une chose qu'elle ne t'a pas dite.
goal: Bargain politely and encourage a friend | ていねいに値段を交渉し、友だちを励まそう | Regatea con educación y anima a una amiga | 禮貌地殺價，並鼓勵朋友 | Handle höflich und mach einer Freundin Mut | Négocie poliment et encourage une amie
role: Your friend | 友だち | Tu amiga | 你的朋友 | Deine Freundin | Ton amie
learner: Buyer and coach | 交渉役 兼 コーチ | Regateas y entrenas | 談判代表兼教練 | Verhandelt und coacht | Tu négocies et tu coaches
character: min_ji
category: life/friends
difficulty: beginner
style: polite
order: 5
emoji: 🚲

word 돈 [money-bag] | money | お金 | dinero | 錢 | Geld | argent
word 헬멧 [cycling-helmet] | helmet | ヘルメット | casco | 安全帽 | Helm | casque
word 나무 [deciduous-tree] | tree | 木 | árbol | 樹 | Baum | arbre

scene deal
title: Ten thousand short | 1万ウォン足りない | Faltan diez mil | 還差一萬 | Zu wenig Geld | Il manque dix mille
intro: You meet the seller outside the station. Zuduz has fifty thousand won and is hopeless at bargaining. | 駅前で売り主と待ち合わせ。Zuduzの予算は5万ウォン。値切るのは大の苦手です。 | La cita con el vendedor es delante de la estación. Zuduz tiene cincuenta mil wones y no sabe regatear. | 你們和賣家約在車站前。Zuduz有五萬韓元，而且完全不會殺價。 | Ihr trefft den Verkäufer vor dem Bahnhof. Zuduz hat fünfzigtausend Won und kann nicht feilschen. | Vous retrouvez le vendeur devant la gare. Zuduz a cinquante mille wons et ne sait pas marchander.
outro: Zuduz owns a bicycle. She pushes it all the way to the river. | 自転車はZuduzのものに。彼女は川までずっと押して歩きました。 | Zuduz ya tiene bici. La lleva empujando hasta el río. | Zuduz有腳踏車了。她一路把車牽到河邊。 | Zuduz hat ein Fahrrad. Sie schiebt es den ganzen Weg zum Fluss. | Zuduz a un vélo. Elle le pousse jusqu'au fleuve.
words: 자전거, 돈, 헬멧, 벨

place street
shot min_ji hyunjun
hyunjun (glad wave): 자전거 보러 오셨죠? 육만 원이에요. | You're here about the bicycle? It's sixty thousand won. | 自転車を見に来た方ですね？6万ウォンです。 | ¿Vienen por la bici? Son sesenta mil wones. | 你們是來看腳踏車的吧？六萬韓元。 | Sie kommen wegen des Fahrrads? Sechzigtausend Won. | Vous venez pour le vélo ? C'est soixante mille wons.
show bicycle
min_ji (love): 너무 예뻐요! 그런데 돈이 모자라요. | It's so pretty! But I don't have enough money. | すごくかわいい！でも、お金が足りません。 | ¡Es preciosa! Pero no me llega el dinero. | 好漂亮！可是我的錢不夠。 | Es ist so hübsch! Aber mein Geld reicht nicht. | Il est trop joli ! Mais je n'ai pas assez d'argent.
> * 조금만 깎아 주세요. | Please lower the price a little. | 少しだけ安くしてください。 | Rebájela un poco, por favor. | 請算便宜一點。 | Gehen Sie bitte etwas mit dem Preis runter. | Baissez un peu le prix, s'il vous plaît. -> firm
> * 한번 타 봐도 돼요? | May I try it? | 一度乗ってみてもいいですか？ | ¿Puedo probarla? | 可以試騎看看嗎？ | Darf ich es ausprobieren? | Je peux l'essayer ?

# try
show bell
hyunjun: 그럼요. 어? 벨이 고장 났네요. | Of course. Oh, the bell is broken. | もちろん。あれ？ベルが壊れていますね。 | Claro. Vaya, el timbre está roto. | 當然。咦？車鈴壞了。 | Natürlich. Oh, die Klingel ist kaputt. | Bien sûr. Tiens, la sonnette est cassée.
> * 그럼 오만 원 어때요? | Then how about fifty thousand? | では、5万ウォンでどうですか？ | Entonces, ¿qué tal cincuenta mil? | 那五萬韓元怎麼樣？ | Wie wäre es dann mit fünfzigtausend? | Alors, cinquante mille, ça vous va ? -> sold
> 벨이 없으면 위험해요. | It's dangerous without a bell. | ベルがないと危ないです。 | Sin timbre es peligroso. | 沒有車鈴很危險。 | Ohne Klingel ist es gefährlich. | Sans sonnette, c'est dangereux. -> sold

# firm
shot hyunjun
hyunjun (think): 거의 새거예요. 두 번밖에 안 탔어요. | It's almost new. I've only ridden it twice. | ほぼ新品ですよ。2回しか乗っていません。 | Está casi nueva. Solo la he usado dos veces. | 幾乎是全新的，我只騎過兩次。 | Es ist fast neu. Ich bin nur zweimal damit gefahren. | Il est presque neuf. Je ne l'ai utilisé que deux fois.
> 한번 타 봐도 돼요? -> try
> 오만 원밖에 없어요. | We only have fifty thousand. | 5万ウォンしかないんです。 | Solo tenemos cincuenta mil. | 我們只有五萬韓元。 | Wir haben nur fünfzigtausend. | On n'a que cinquante mille.

# sold
shot hyunjun
hyunjun (laugh hold:cycling-helmet): 알겠어요, 오만 원만 주세요. 헬멧도 드릴게요. | All right, just give me fifty thousand. I'll throw in the helmet. | わかりました、5万ウォンでいいです。ヘルメットも付けますよ。 | De acuerdo, cincuenta mil. Les doy también el casco. | 好吧，五萬就好。安全帽也送你們。 | Na gut, fünfzigtausend. Den Helm gibt es dazu. | D'accord, cinquante mille. Je vous donne aussi le casque.
min_ji (laugh cheer): 고마워요! 한강까지 걸어서 가요! | Thank you! Let's walk to the Han River! | ありがとう！漢江まで歩いて行きましょう！ | ¡Gracias! ¡Vamos andando hasta el río Han! | 謝謝！我們走路去漢江吧！ | Danke! Gehen wir zu Fuß zum Han-Fluss! | Merci ! Allons au fleuve Han à pied !

scene ride
title: Don't let go | 手を離さないで | No me sueltes | 不要放手 | Nicht loslassen | Ne lâche pas
intro: A flat path, a fine evening, a helmet that fits. Zuduz is admiring the view for the twentieth minute. | 平らな道、気持ちのいい夕方、ぴったりのヘルメット。Zuduzはもう20分も景色を眺めています。 | Un camino llano, una tarde preciosa, un casco a medida. Zuduz lleva veinte minutos admirando el paisaje. | 平坦的路、舒服的傍晚、合適的安全帽。Zuduz已經看了二十分鐘的風景。 | Ein ebener Weg, ein schöner Abend, ein passender Helm. Zuduz bewundert seit zwanzig Minuten die Aussicht. | Un chemin plat, une belle soirée, un casque à sa taille. Zuduz admire la vue depuis vingt minutes.
outro: She teaches you Korean, you teach her to ride. Braking is next week. | 彼女は韓国語を、あなたは自転車を教えます。ブレーキはまた来週。 | Ella te enseña coreano y tú a montar en bici. Frenar queda para la semana que viene. | 她教你韓文，你教她騎車。煞車留到下週。 | Sie bringt dir Koreanisch bei, du ihr das Radfahren. Bremsen kommt nächste Woche. | Elle t'apprend le coréen, tu lui apprends le vélo. Le freinage, ce sera la semaine prochaine.
words: 자전거, 나무, 해냈어요, 아이스크림

place river
min_ji (shy): 할 말이 있어요. 저 사실 자전거를 못 타요. | I have something to tell you. I can't actually ride a bicycle. | 話があります。私、実は自転車に乗れないんです。 | Tengo que decirte algo. La verdad es que no sé montar en bici. | 我有話要說。其實我不會騎腳踏車。 | Ich muss dir etwas sagen. Ich kann gar nicht Rad fahren. | J'ai quelque chose à te dire. En fait, je ne sais pas faire de vélo.
> * 제가 가르쳐 줄게요. | I'll teach you. | 私が教えてあげます。 | Yo te enseño. | 我來教你。 | Ich bringe es dir bei. | Je vais t'apprendre. -> start
> 그런데 왜 샀어요? | Then why did you buy it? | では、どうして買ったんですか？ | ¿Y por qué la compraste? | 那你為什麼要買？ | Warum hast du es dann gekauft? | Alors pourquoi tu l'as acheté ?
min_ji (glad): 한국어 배우는 걸 보고 저도 용기가 났어요. | Watching you learn Korean gave me courage, too. | 韓国語を学ぶ姿を見て、私も勇気が出たんです。 | Verte aprender coreano me dio valor. | 看你學韓文，我也有了勇氣。 | Dich Koreanisch lernen zu sehen, hat mir Mut gemacht. | Te voir apprendre le coréen m'a donné du courage.

# start
min_ji (worried hold:cycling-helmet): 뒤에서 잡아 줘요. 절대 놓지 마세요! | Hold on to the back. Don't ever let go! | 後ろを持っていて。絶対に離さないで！ | Sujétame por detrás. ¡No me sueltes! | 幫我扶著後面，絕對不要放手！ | Halt mich hinten fest. Lass bloß nicht los! | Tiens-moi par-derrière. Ne lâche surtout pas !
> * 앞을 보고 천천히 가세요. | Look ahead and go slowly. | 前を見て、ゆっくり進んでください。 | Mira al frente y ve despacio. | 看前面，慢慢騎。 | Schau nach vorn und fahr langsam. | Regarde devant et va doucement. -> rolling
> 더 빨리 가세요! | Go faster! | もっと速く！ | ¡Más rápido! | 再快一點！ | Fahr schneller! | Plus vite !
show deciduous-tree
min_ji: 어, 어, 나무! 괜찮아요. 다시 해요. | Whoa, whoa, a tree! I'm fine. Let's try again. | わ、わ、木！大丈夫。もう一度。 | ¡Ay, ay, un árbol! Estoy bien. Otra vez. | 啊、啊，有樹！我沒事，再來一次。 | Oh, oh, ein Baum! Nichts passiert. Noch mal. | Oh, oh, un arbre ! Ça va. On recommence.
-> start

# rolling
show woman-biking
min_ji: 와, 가요! 아직 잡고 있죠? | Wow, I'm moving! You're still holding on, right? | わあ、進んでる！まだ持っていますよね？ | ¡Hala, avanzo! Sigues sujetando, ¿verdad? | 哇，動了！你還扶著吧？ | Wow, ich fahre! Du hältst noch fest, oder? | Waouh, j'avance ! Tu tiens toujours, hein ?
> * 혼자 타고 있어요! | You're riding on your own! | ひとりで乗れていますよ！ | ¡Vas tú sola! | 你自己在騎了！ | Du fährst ganz allein! | Tu roules toute seule ! -> alone
> 네, 잡고 있어요! | Yes, I'm holding on! | はい、持っていますよ！ | ¡Sí, te sujeto! | 對，我扶著！ | Ja, ich halte fest! | Oui, je tiens !
min_ji (surprised): 그런데 왜 목소리가 멀리서 들려요? | Then why is your voice so far away? | じゃあ、どうして声が遠いんですか？ | ¿Y por qué te oigo tan lejos? | 那你的聲音怎麼那麼遠？ | Warum klingst du dann so weit weg? | Alors pourquoi ta voix est si loin ?

# alone
min_ji (laugh cheer): 해냈어요! 아이스크림 먹으러 가요! | I did it! Let's go and get ice cream! | できました！アイスクリームを食べに行きましょう！ | ¡Lo conseguí! ¡Vamos a comer un helado! | 我做到了！我們去吃冰淇淋吧！ | Geschafft! Gehen wir Eis essen! | J'ai réussi ! Allons manger une glace !
min_ji (surprised): 그런데 어떻게 멈춰요? | But how do I stop? | でも、どうやって止まるんですか？ | Pero ¿cómo se para? | 可是要怎麼停下來？ | Aber wie hält man an? | Mais comment on s'arrête ?
