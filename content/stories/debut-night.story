drama debut-night
title: 데뷔 전날 밤 | The Night Before the Debut | デビュー前夜 | La noche antes del debut | 出道前夜 | Die Nacht vor dem Debüt | La veille du grand soir
description: Twelve hours to the first stage, and Yuna has lost her voice. | 初ステージまであと12時間。Yunaの声が出なくなりました。 | Faltan doce horas para el primer concierto y Yuna se ha quedado sin voz. | 距離首次登台只剩十二小時，Yuna卻失聲了。 | Zwölf Stunden bis zum ersten Auftritt, und Yuna hat ihre Stimme verloren. | Douze heures avant la première scène, et Yuna n'a plus de voix.
category: culture
level: 2
order: 3
poster: studio yuna worried hold:microphone
soon: yes
