clip iced-coffee
title: 얼어 죽어도 아이스
topic: daily_life
date: 2026-01-12
lesson: lesson-cafe

place cafe
jia (glad wave): 어서 오세요! 오늘 정말 추워요. | Welcome! It's really cold today. | いらっしゃいませ！今日は本当に寒いですね。 | ¡Adelante! Hoy hace mucho frío. | 歡迎光臨！今天真的好冷。 | Willkommen! Heute ist es wirklich kalt. | Bienvenue ! Il fait vraiment froid aujourd'hui.
hyunjun (tired): 아이스 커피 주세요. | An iced coffee, please. | アイスコーヒーをください。 | Un café con hielo, por favor. | 請給我冰咖啡。 | Einen Iced Coffee, bitte. | Un café glacé, s'il vous plaît.
jia (surprised hold:snowflake): 정말요? 밖에 눈이 와요. | Really? It's snowing outside. | 本当に？外は雪ですよ。 | ¿De verdad? Fuera está nevando. | 真的嗎？外面在下雪。 | Wirklich? Draußen schneit es. | Vraiment ? Il neige dehors.
hyunjun (wink thumb): 네, 얼음 많이 주세요! | Yes, lots of ice, please! | はい、氷をたくさんください！ | Sí, ¡con mucho hielo, por favor! | 對，請給我多一點冰塊！ | Ja, mit viel Eis, bitte! | Oui, avec beaucoup de glaçons !
