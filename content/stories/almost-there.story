clip almost-there
title: 거의 다 왔어요
topic: daily_life
date: 2026-01-08

place street
min_ji (cross hold:mobile-phone): 지금 어디예요? | Where are you now? | 今どこですか？ | ¿Dónde estás? | 你現在在哪裡？ | Wo bist du gerade? | Tu es où, là ?
place home
do_min (worried hold:mobile-phone): 거의 다 왔어요! | I'm almost there! | もうすぐ着きます！ | ¡Ya casi llego! | 我快到了！ | Ich bin fast da! | Je suis presque arrivé !
place street
min_ji (think hold:mobile-phone): 그런데 왜 고양이 소리가 나요? | Then why do I hear your cat? | なのに、どうして猫の声がするんですか？ | ¿Y por qué oigo a tu gato? | 那為什麼有貓叫聲？ | Und warum höre ich deine Katze? | Alors pourquoi j'entends ton chat ?
place home
do_min (shy hold:cat): 미안해요. 아직 집이에요. | Sorry. I'm still at home. | ごめんなさい。まだ家です。 | Perdón. Todavía estoy en casa. | 抱歉，我還在家。 | Tut mir leid. Ich bin noch zu Hause. | Pardon. Je suis encore chez moi.
