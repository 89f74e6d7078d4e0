clip who-are-you
title: 기억 상실
topic: kdrama
date: 2026-01-07

place home
haneul (worried): 괜찮아요? 저 알아요? | Are you all right? Do you know me? | 大丈夫ですか？私がわかりますか？ | ¿Estás bien? ¿Me conoces? | 你還好嗎？認得我嗎？ | Alles in Ordnung? Kennst du mich? | Ça va ? Tu me reconnais ?
rovizura (sad): 누구세요? 기억이 안 나요. | Who are you? I don't remember. | どなたですか？思い出せません。 | ¿Quién eres? No me acuerdo. | 你是誰？我想不起來。 | Wer sind Sie? Ich erinnere mich nicht. | Qui êtes-vous ? Je ne me souviens pas.
shot haneul rovizura
haneul (wink hold:poultry-leg): 그럼 치킨은 제가 먹을게요. | Then I'll eat the chicken. | じゃあ、チキンは私が食べますね。 | Entonces el pollo me lo como yo. | 那炸雞就由我來吃。 | Dann esse ich eben das Hähnchen. | Alors c'est moi qui mange le poulet.
rovizura (surprised): 잠깐만요! 다 기억나요! | Wait! It's all coming back! | 待って！全部思い出しました！ | ¡Espera! ¡Lo recuerdo todo! | 等一下！我全想起來了！ | Moment! Mir fällt alles wieder ein! | Attends ! Tout me revient !
