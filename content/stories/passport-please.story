clip passport-please
title: 여권 사진
topic: travel
date: 2026-01-10

name officer: 직원 | Officer | 係員 | Agente | 海關人員 | Beamter | Agent
place airport
officer (calm): 여권 좀 보여 주세요.
hyunjun (glad hold:blue-book): 네, 여기 있어요. | Yes, here it is. | はい、どうぞ。 | Sí, aquí tiene. | 好，在這裡。 | Ja, hier bitte. | Oui, le voici.
shot officer close
officer (think): 사진하고 얼굴이 달라요. | Your face is different from the photo. | 写真と顔が違いますね。 | Su cara no es como la de la foto. | 臉和照片不一樣。 | Ihr Gesicht sieht anders aus als auf dem Foto. | Votre visage ne ressemble pas à la photo.
hyunjun (shy): 한국 음식이 너무 맛있어요. | Korean food is just too good. | 韓国料理がおいしすぎるんです。 | Es que la comida coreana está demasiado rica. | 韓國菜太好吃了。 | Das koreanische Essen ist einfach zu gut. | La cuisine coréenne est trop bonne.
