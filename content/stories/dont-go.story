clip dont-go
title: 빗속의 고백
topic: kdrama
date: 2026-01-11

place rain
taeo (sad): 잠깐만요! 가지 마세요. | Wait! Don't go. | 待って！行かないでください。 | ¡Espera! No te vayas. | 等一下！別走。 | Moment! Gehen Sie nicht. | Attendez ! Ne partez pas.
seoyeon (shy hold:umbrella): 왜요? 저를 좋아해요? | Why? Do you like me? | どうして？私が好きなんですか？ | ¿Por qué? ¿Te gusto? | 為什麼？你喜歡我嗎？ | Warum? Mögen Sie mich? | Pourquoi ? Je vous plais ?
shot taeo close
taeo (think): 그거 제 우산이에요. | That's my umbrella. | それ、僕の傘です。 | Ese es mi paraguas. | 那是我的傘。 | Das ist mein Schirm. | C'est mon parapluie.
seoyeon (surprised): 아, 죄송합니다! | Oh, I'm sorry! | あ、すみません！ | ¡Ay, lo siento! | 啊，對不起！ | Oh, Entschuldigung! | Oh, pardon !
