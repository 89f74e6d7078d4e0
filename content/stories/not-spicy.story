clip not-spicy
title: 하나도 안 매워요
topic: travel
date: 2026-01-06

name stallholder: 사장님 | Stallholder | お店の人 | Vendedora | 老闆娘 | Marktfrau | Marchande
place market
siyun (think point): 이 떡볶이 매워요? | Is this tteokbokki spicy? | このトッポッキは辛いですか？ | ¿Pica este tteokbokki? | 這個辣炒年糕辣嗎？ | Ist dieses Tteokbokki scharf? | Ces tteokbokki sont piquants ?
stallholder (glad hold:tteokbokki): 아니요, 하나도 안 매워요. | No, not spicy at all. | いいえ、全然辛くないですよ。 | No, no pica nada. | 不，一點都不辣。 | Nein, überhaupt nicht scharf. | Non, pas piquants du tout.
siyun (surprised hold:fire): 물! 물 주세요! | Water! Water, please! | 水！水をください！ | ¡Agua! ¡Agua, por favor! | 水！請給我水！ | Wasser! Wasser, bitte! | De l'eau ! De l'eau, s'il vous plaît !
stallholder (think): 이상하다. 우리 아기도 먹어요. | That's odd. Even our baby eats it. | おかしいわね。うちの赤ちゃんも食べますよ。 | Qué raro. Hasta nuestro bebé lo come. | 真奇怪，我家寶寶也吃啊。 | Seltsam. Das isst sogar unser Baby. | Bizarre. Même notre bébé en mange.
