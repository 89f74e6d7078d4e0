clip the-envelope
title: 돈 봉투
topic: kdrama
date: 2026-01-03

name mom: 어머니 | Mother | 母 | Madre | 母親 | Mutter | Mère
place hotel
mom (cross hold:envelope): 이 돈 받고 우리 아들하고 헤어져요. | Take this money and leave my son. | このお金を受け取って、息子と別れなさい。 | Toma este dinero y deja a mi hijo. | 收下這筆錢，跟我兒子分手。 | Nehmen Sie das Geld und verlassen Sie meinen Sohn. | Prenez cet argent et quittez mon fils.
jia (sad): 싫어요! 그런데 얼마예요? | Never! How much is it, though? | 嫌です！ところで、いくらですか？ | ¡Jamás! Pero ¿cuánto es? | 我不要！不過有多少？ | Niemals! Wie viel ist es denn? | Jamais ! Mais c'est combien ?
shot mom close
mom (calm): 만 원이에요. | Ten thousand won. | 1万ウォンよ。 | Diez mil wones. | 一萬韓元。 | Zehntausend Won. | Dix mille wons.
jia (love fist): 저는 사랑이 더 중요해요! | Love matters more to me! | 私には愛のほうが大切です！ | ¡Para mí el amor es más importante! | 對我來說愛情更重要！ | Mir ist die Liebe wichtiger! | Pour moi, l'amour compte plus !
