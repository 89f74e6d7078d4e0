drama chicken-downstairs
title: 아랫집 치킨 | The Chicken Downstairs | 下の階のチキン | El pollo del piso de abajo | 樓下的炸雞 | Das Hähnchen von unten | Le poulet du dessous
description: You and Vezid are starving. Dinner is one floor down, with the one neighbor he avoids. | おなかぺこぺこのVezidとあなた。夕食が届いたのは、彼がずっと避けてきた下の階の部屋でした。 | Vezid se muere de hambre, y tú también. La cena está un piso más abajo, con la única vecina a la que él evita. | 你和Vezid都快餓扁了。晚餐就在樓下，偏偏是他一直躲著的那位鄰居家。 | Vezid und du habt einen Bärenhunger. Das Essen steht ein Stockwerk tiefer, bei der einen Nachbarin, der er aus dem Weg geht. | Vezid et toi, vous mourez de faim. Le dîner est un étage plus bas, chez la seule voisine qu'il évite.
category: daily-life
level: 3
order: 32
films: episode
policy: public
poster: hallway do_min love hold:poultry-leg

word 아랫집 [downstairs] | the neighbors downstairs | 下の階の家 | los vecinos de abajo | 樓下鄰居 | die Nachbarn unten | les voisins du dessous
word 윗집 [upstairs] | the neighbors upstairs | 上の階の家 | los vecinos de arriba | 樓上鄰居 | die Nachbarn oben | les voisins du dessus
word 기사 [courier] | courier, driver | 配達員、運転手 | repartidor, conductor | 外送員、司機 | Fahrer | livreur, chauffeur
word 큰일 [face-screaming-in-fear] | a serious matter | 大変なこと | algo grave | 大事 | etwas Schlimmes | quelque chose de grave
word 포기 [white-flag] | giving up | あきらめること | rendirse | 放棄 | Aufgeben | abandon
word 눌러요 [pressed-button] | press | 押します | pulsar | 按 | drücken | appuyer
word 잘못 [person-facepalming] | by mistake | 間違って | por error | 弄錯 | aus Versehen | par erreur
word 들어요 [headphone] | listen | 聞きます | escuchar | 聽 | zuhören | écouter

// The film of the course "do-min-life-3": first watched here, then played there.
episode chicken-downstairs-1
title: 치킨이 안 왔어요 | Delivered, It Says | 配達完了のはずが | Entregado, dicen | 明明顯示已送達 | Angeblich zugestellt | Livré, paraît-il
description: The app says your chicken has arrived. The doormat disagrees. | アプリではチキンは配達完了。でも玄関には何もありません。 | La aplicación dice que el pollo ha llegado. El felpudo opina lo contrario. | App 顯示炸雞已經送到，門口卻空空如也。 | Die App sagt, das Hähnchen sei da. Die Fußmatte ist anderer Meinung. | L'appli dit que le poulet est arrivé. Le paillasson n'est pas d'accord.
words: 아랫집, 기사, 큰일, 포기, 춤

place home
do_min (worried): 배고파요! 치킨은 언제 와요? | I'm hungry! When is the chicken coming? | おなかがすきました！チキンはいつ来ますか？ | ¡Tengo hambre! ¿Cuándo llega el pollo? | 好餓！炸雞什麼時候來？ | Ich habe Hunger! Wann kommt das Hähnchen? | J'ai faim ! Il arrive quand, le poulet ?
you: * 조금만 기다려요. | Just wait a little. | もう少し待ちましょう。 | Espera un poco. | 再等一下。 | Warte noch ein bisschen. | Attends encore un peu.
show mobile-phone
do_min: 와, 벌써 왔어요! 문 앞에 있어요! | Wow, it's here already! It's at the door! | わあ、もう来ました！ドアの前にあります！ | ¡Anda, ya ha llegado! ¡Está en la puerta! | 哇，已經到了！就在門口！ | Wow, es ist schon da! Es steht vor der Tür! | Oh, il est déjà là ! Il est devant la porte !
plays: do-min-life-3 delivered
next: chicken-downstairs-2

episode chicken-downstairs-2
title: 다 들었어요 | She Heard It All | 全部聞こえていた | Lo ha oído todo | 她全都聽見了 | Sie hat alles gehört | Elle a tout entendu
description: The door with the flowers opens. Vezid is hiding behind you, so you do the talking. | 花のあるドアが開きます。Vezidは後ろに隠れているので、話すのはあなたです。 | Se abre la puerta de las flores. Vezid se esconde detrás de ti, así que hablas tú. | 擺著花的那扇門開了。Vezid躲在你身後，只好由你開口。 | Die Tür mit den Blumen geht auf. Vezid versteckt sich hinter dir, also redest du. | La porte aux fleurs s'ouvre. Vezid se cache derrière toi, alors c'est toi qui parles.
words: 윗집, 벨, 눌러요, 잘못, 들어요

place hallway
do_min (worried): 벨 좀 눌러 주세요. 저는 여기 없어요! | Please ring the bell. I'm not here! | ベルを押してください。僕はここにいません！ | Llama al timbre, por favor. ¡Yo no estoy! | 請幫我按門鈴。我不在這裡喔！ | Klingle bitte. Ich bin gar nicht da! | Sonne, s'il te plaît. Moi, je ne suis pas là !
plays: do-min-life-3 downstairs
