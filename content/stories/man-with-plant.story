drama man-with-plant
title: 화분 든 아저씨 | The Man with the Plant | 植木鉢のおじさん | El hombre de la maceta | 搬盆栽的大叔 | Der Mann mit der Topfpflanze | L'homme à la plante verte
description: Your first day at a music agency. Everybody fears the boss, and hardly anybody knows his face. | 芸能事務所に初出勤。みんなが社長を怖がっているのに、顔を知る人はほとんどいません。 | Tu primer día en una agencia musical. Todos temen al director y casi nadie conoce su cara. | 你到經紀公司上班的第一天。大家都怕老闆，卻幾乎沒人認得他的臉。 | Dein erster Tag in einer Musikagentur. Alle fürchten den Chef, und kaum jemand kennt sein Gesicht. | Ton premier jour dans une agence de musique. Tout le monde craint le patron, et presque personne ne connaît son visage.
category: culture
level: 4
order: 41
films: episode
policy: public
poster: office do_min worried hold:potted-plant

word 대표님 [man-office-worker] | boss | 社長 | director | 老闆 | Chef | patron
word 의자 [chair] | chair | いす | silla | 椅子 | Stuhl | chaise
word 숨어요 [see-no-evil-monkey] | hide | 隠れます | esconderse | 躲起來 | sich verstecken | se cacher
word 안전해요 [shield] | it's safe | 安全です | es seguro | 很安全 | es ist sicher | c'est sûr
word 업무 [card-index-dividers] | task | 仕事 | tarea | 工作 | Aufgabe | mission
word 친절했어요 [smiling-face-with-open-hands] | he was kind | 親切でした | fue amable | 很親切 | er war freundlich | il a été gentil
word 정원사 [farmer] | gardener | 植木屋さん | jardinero | 園丁 | Gärtner | jardinier

// The film of the course "do-min-career-1": first watched here, then played there.
episode man-with-plant-1
title: 아홉 시 십 분 전 | Ten to Nine | 9時10分前 | Las nueve menos diez | 八點五十分 | Zehn vor neun | Il est 8 h 50
description: Vezid has a warning for you, and a stranger has a very heavy plant. | Vezidからは、ひとつの忠告。見知らぬおじさんの腕には、とても重い植木鉢。 | Vezid tiene una advertencia para ti, y un desconocido, una planta muy pesada. | Vezid要給你一個忠告，一位陌生大叔則抱著一盆好重的植物。 | Vezid hat eine Warnung für dich, und ein Fremder hat eine sehr schwere Pflanze. | Vezid a un avertissement pour toi, et un inconnu, une plante très lourde.
words: 숨어요, 안전해요, 업무, 의자, 화분

place office
do_min (think): 여기 삼 년이나 있었지만 대표님 얼굴을 몰라요. | I've been here for three years, but I still don't know the boss's face. | 僕はここに3年いますが、まだ社長の顔を知りません。 | Llevo tres años aquí, pero todavía no conozco la cara del director. | 我在這裡三年了，可是還不知道老闆長什麼樣子。 | Ich bin seit drei Jahren hier und weiß nicht, wie der Chef aussieht. | Trois ans que je suis là, et je ne sais pas à quoi ressemble le patron.
do_min (worried): 누가 대표님 의자에 앉았는데 다음 날부터 안 보여요. | Somebody once sat in the boss's chair, and nobody has seen them since. | ある人が社長のいすに座ったら、次の日から姿が見えません。 | Alguien se sentó en su silla, y desde el día siguiente nadie lo ha visto. | 有人坐了老闆的椅子，從隔天起就不見了。 | Jemand saß mal auf seinem Stuhl und ist seit dem nächsten Tag verschwunden. | Quelqu'un s'est assis sur sa chaise, et depuis, on ne l'a plus revu.
do_min (shy): 그래서 대표님이 오실 때마다 화장실에 숨어요. | So every time the boss comes, I hide in the restroom. | だから社長が来るたびに、僕はトイレに隠れるんです。 | Por eso, cada vez que viene el director, me escondo en el baño. | 所以每次老闆來，我都躲進洗手間。 | Deshalb verstecke ich mich jedes Mal auf der Toilette, wenn der Chef kommt. | Alors, chaque fois que le patron arrive, je me cache aux toilettes.
do_min (wink thumb): 의자가 없기 때문에 안전해요. | It's safe there, because there are no chairs. | あそこはいすがないので、安全です。 | Allí no corro peligro, porque no hay sillas. | 那裡很安全，因為沒有椅子。 | Da ist es sicher, weil es keine Stühle gibt. | Là-bas, je ne risque rien, parce qu'il n'y a pas de chaises.
do_min (think): 제가 안 보이면 어디 있을까요? | So if you can't see me, where am I? | じゃあ、僕の姿が見えなかったら、どこにいるでしょう？ | Entonces, si no me ves, ¿dónde estaré? | 那如果看不到我，我會在哪裡？ | Und wo bin ich, wenn du mich nicht siehst? | Alors, si tu ne me vois pas, où est-ce que je suis ?
> 화장실에 있을 거예요. | You'll be in the restroom. | トイレにいると思います。 | Estarás en el baño. | 你會在洗手間。 | Dann bist du auf der Toilette. | Tu seras aux toilettes. -> hiding
> 대표님 의자에 있을 거예요. | You'll be in the boss's chair. | 社長のいすにいると思います。 | Estarás en la silla del director. | 你會在老闆的椅子上。 | Dann sitzt du auf dem Stuhl vom Chef. | Tu seras sur la chaise du patron. -> chair

# chair
do_min (surprised): 그럼 저도 안 보이게 돼요! | Then nobody would ever see me again, either! | そしたら、僕の姿も見えなくなります！ | ¡Entonces a mí tampoco me vería nadie más! | 那我也會不見的！ | Dann würde mich auch niemand mehr sehen! | Alors moi non plus, on ne me reverrait plus !
-> welcome

# hiding
do_min (laugh ok): 세 번 노크하세요! | Knock three times! | 3回ノックしてください！ | ¡Llama tres veces! | 請敲三下門！ | Klopf dreimal! | Frappe trois fois !

# welcome
plays: do-min-career-1 lobby
next: man-with-plant-2

episode man-with-plant-2
title: 대표님이 오셨어요 | Meet the Boss | 社長との対面 | Conoce al director | 見老闆 | Der Chef kommt | Voici le patron
description: Nine o'clock. The boss is late, and only you understand his message. | 9時。社長は遅刻です。届いたメッセージの意味がわかるのは、あなただけ。 | Las nueve. El director llega tarde, y solo tú entiendes su mensaje. | 九點。老闆遲到了，而只有你看得懂他的訊息。 | Neun Uhr. Der Chef verspätet sich, und nur du verstehst seine Nachricht. | Neuf heures. Le patron est en retard, et personne d'autre que toi ne comprend son message.
words: 회의, 친절했어요, 정원사, 대표님, 화분

place office
siyun (calm hold:mobile-phone): 대표님 문자예요. 회의에 늦을 것 같아요. | A text from the boss: "I think I'll be late for the meeting." | 社長からメッセージです。「会議に遅れそうです。」 | Un mensaje del director: «Creo que llegaré tarde a la reunión». | 老闆傳訊息來了：「我開會可能會遲到。」 | Eine Nachricht vom Chef: „Ich komme wohl zu spät zur Besprechung.“ | Un message du patron : « Je crois que je serai en retard à la réunion. »
show potted-plant
siyun: 새 화분이 무겁기 때문에 천천히 가고 있어요. | "My new plant is heavy, so I'm walking slowly." | 「新しい植木鉢が重いので、ゆっくり歩いています。」 | «Voy despacio, porque mi planta nueva pesa mucho». | 「新的盆栽很重，所以我走得很慢。」 | „Ich gehe langsam, weil meine neue Pflanze schwer ist.“ | « Je marche lentement, parce que ma nouvelle plante est lourde. »
siyun (calm hold:mobile-phone): 모두 바쁘다고 했지만 한 사람이 도와줬어요. | "Everybody said they were busy, but one person helped me." | 「みんな忙しいと言いましたが、ひとりだけ手伝ってくれました。」 | «Todos dijeron que tenían prisa, pero una persona me ayudó». | 「大家都說很忙，但是有一個人幫了我。」 | „Alle haben gesagt, sie hätten keine Zeit, aber eine Person hat mir geholfen.“ | « Tout le monde a dit être pressé, mais une personne m'a aidé. »
siyun (glad hold:mobile-phone): 처음 보는 얼굴이었는데 정말 친절했어요. | "It was a face I'd never seen before, and a very kind one." | 「初めて見る顔でしたが、本当に親切でした。」 | «Era una cara nueva para mí, y muy amable». | 「是張沒見過的臉，但真的很親切。」 | „Ein Gesicht, das ich noch nie gesehen hatte, und ein sehr freundliches.“ | « Un visage que je n'avais jamais vu, et vraiment gentil. »
do_min (surprised): 누가 도와줬을까요? | Who could have helped him? | 誰が手伝ったんでしょう？ | ¿Quién lo habrá ayudado? | 是誰幫了他啊？ | Wer hat ihm wohl geholfen? | Qui a bien pu l'aider ?
> 저인 것 같아요. | I think it was me. | 私だと思います。 | Creo que fui yo. | 好像是我。 | Ich glaube, das war ich. | Je crois que c'était moi. -> helper
> 도민 씨요? | You, Vezid? | Vezidさんですか？ | ¿Tú, Vezid? | 是你嗎，Vezid？ | Du, Vezid? | Toi, Vezid ? -> hidden

# hidden
do_min (shy): 아니요, 저는 화장실에 있었어요. | No, I was in the restroom. | いえ、僕はトイレにいました。 | No, yo estaba en el baño. | 不是，我在洗手間。 | Nein, ich war auf der Toilette. | Non, moi, j'étais aux toilettes.
-> greeting

# helper
do_min (laugh): 에이, 대표님 얼굴도 모르잖아요! | Come on, you don't even know the boss's face! | まさか！社長の顔も知らないじゃないですか！ | ¡Anda ya! ¡Si ni siquiera conoces la cara del director! | 怎麼可能！你連老闆長什麼樣子都不知道啊！ | Ach was, du weißt doch nicht mal, wie der Chef aussieht! | Allons, tu ne sais même pas à quoi ressemble le patron !

# greeting
plays: do-min-career-1 meeting
