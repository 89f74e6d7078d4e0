clip very-near
title: 서울역이 어디예요?
topic: travel
date: 2026-01-02

place subway
yuna (worried hold:world-map): 저기요, 서울역이 어디예요? | Excuse me, where is Seoul Station? | すみません、ソウル駅はどこですか？ | Perdone, ¿dónde está la estación de Seúl? | 不好意思，首爾站在哪裡？ | Entschuldigung, wo ist der Bahnhof Seoul? | Excusez-moi, où est la gare de Séoul ?
siyun (calm): 아주 가까워요. | It's very near. | とても近いですよ。 | Está muy cerca. | 非常近。 | Ganz in der Nähe. | C'est tout près.
shot yuna siyun
yuna (think): 택시 타고 가요? | Do I take a taxi? | タクシーで行くんですか？ | ¿Voy en taxi? | 要搭計程車去嗎？ | Nehme ich ein Taxi? | J'y vais en taxi ?
siyun (laugh point): 아니요, 여기가 서울역이에요. | No, this is Seoul Station. | いいえ、ここがソウル駅です。 | No, esta es la estación de Seúl. | 不用，這裡就是首爾站。 | Nein, das hier ist der Bahnhof Seoul. | Non, c'est ici, la gare de Séoul.
