clip one-bite
title: 한 입만
topic: daily_life
date: 2026-01-04

place restaurant
shot hyunjun yuna
hyunjun (glad hold:steaming-bowl): 같이 라면 먹을까요?
yuna (calm): 아니요, 저는 괜찮아요. | No, I'm fine. | いいえ、私は大丈夫です。 | No, yo estoy bien. | 不了，我不用。 | Nein danke, ich nicht. | Non, ça ira pour moi.
shot yuna
yuna (love hold:chopsticks): 그럼 한 입만 주세요. | Well, just one bite, please. | じゃあ、ひと口だけください。 | Bueno, dame solo un bocado. | 那給我一口就好。 | Na gut, nur einen Bissen. | Bon, juste une bouchée.
shot hyunjun close
hyunjun (surprised): 어? 제 라면이 없어요! | Huh? My ramyeon is gone! | あれ？僕のラーメンがない！ | ¿Eh? ¡Mi ramyeon ha desaparecido! | 咦？我的泡麵沒了！ | He! Mein Ramyeon ist weg! | Hein ? Mes ramyeon ont disparu !
