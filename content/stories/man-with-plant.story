drama man-with-plant
title: 화분 든 아저씨 | The Man with the Plant | 植木鉢のおじさん | El hombre de la maceta | 搬盆栽的大叔 | Der Mann mit der Topfpflanze | L'homme à la plante verte
description: Your first day at a music agency. Everybody fears the boss, and hardly anybody knows his face. | 芸能事務所に初出勤。みんなが社長を怖がっているのに、顔を知る人はほとんどいません。 | Tu primer día en una agencia musical. Todos temen al director y casi nadie conoce su cara. | 你到經紀公司上班的第一天。大家都怕老闆，卻幾乎沒人認得他的臉。 | Dein erster Tag in einer Musikagentur. Alle fürchten den Chef, und kaum jemand kennt sein Gesicht. | Ton premier jour dans une agence de musique. Tout le monde craint le patron, et presque personne ne connaît son visage.
category: culture
level: 4
order: 41
films: episode
policy: public
poster: office do_min worried hold:potted-plant

word 대표님 [man-office-worker] | boss | 社長 | director | 老闆 | Chef | patron
word 의자 [chair] | chair | いす | silla | 椅子 | Stuhl | chaise

// The film of the course "do-min-career-1": first watched here, then played there.
episode man-with-plant-1
title: 아홉 시 십 분 전 | Ten to Nine | 9時10分前 | Las nueve menos diez | 八點五十分 | Zehn vor neun | Il est 8 h 50
description: Vezid has a warning for you, and a stranger has a very heavy plant. | Vezidからは、ひとつの忠告。見知らぬおじさんの腕には、とても重い植木鉢。 | Vezid tiene una advertencia para ti, y un desconocido, una planta muy pesada. | Vezid要給你一個忠告，一位陌生大叔則抱著一盆好重的植物。 | Vezid hat eine Warnung für dich, und ein Fremder hat eine sehr schwere Pflanze. | Vezid a un avertissement pour toi, et un inconnu, une plante très lourde.
words: 회사, 회사원, 화분, 물, 커피

place office
do_min (laugh wave): 여기예요! 이제 회사원이네요! | Over here! So you're an office worker now! | こっちです！もう会社員ですね！ | ¡Aquí! ¡Ya trabajas en una oficina! | 這裡！你現在是上班族了呢！ | Hier bin ich! Jetzt arbeitest du also im Büro! | Par ici ! Te voilà au bureau, maintenant !
plays: do-min-career-1 lobby
next: man-with-plant-2

episode man-with-plant-2
title: 대표님이 오셨어요 | Meet the Boss | 社長との対面 | Conoce al director | 見老闆 | Der Chef kommt | Voici le patron
description: Nine o'clock. One chair is still empty, and nobody dares to touch it. | 9時。まだひとつだけ空いているいすに、誰も触ろうとしません。 | Las nueve. Queda una silla vacía, y nadie se atreve a tocarla. | 九點了。還有一張椅子空著，沒有人敢碰。 | Neun Uhr. Ein Stuhl ist noch leer, und niemand traut sich, ihn anzufassen. | Neuf heures. Une chaise est encore vide, et personne n'ose y toucher.
words: 컴퓨터, 대표님, 선물, 죄송합니다, 의자

place office
do_min (worried point): 그 의자는 안 돼요! 대표님 자리예요. | Not that chair! That's the boss's seat. | そのいすはだめです！社長の席ですよ。 | ¡Esa silla no! Es el sitio del director. | 那張椅子不行！那是老闆的位子。 | Nicht der Stuhl! Das ist der Platz vom Chef. | Pas cette chaise ! C'est la place du patron.
plays: do-min-career-1 meeting
