clip three-tenses
title: 어제, 오늘, 내일
topic: topik
date: 2026-01-01

name student: 학생 | Student | 学生 | Estudiante | 學生 | Schülerin | Élève
place classroom
seoyeon (calm point): 오늘 숙제를 해요. | Today I do my homework. | 今日、宿題をします。 | Hoy hago los deberes. | 今天寫作業。 | Heute mache ich Hausaufgaben. | Aujourd'hui, je fais mes devoirs.
seoyeon (glad ok): 어제 숙제를 했어요. | Yesterday I did my homework. | 昨日、宿題をしました。 | Ayer hice los deberes. | 昨天寫了作業。 | Gestern habe ich Hausaufgaben gemacht. | Hier, j'ai fait mes devoirs.
shot seoyeon student
seoyeon (think): 그런데 숙제 어디 있어요? | By the way, where is your homework? | ところで、宿題はどこですか？ | Por cierto, ¿dónde están tus deberes? | 話說，你的作業呢？ | Wo sind eigentlich deine Hausaufgaben? | Au fait, où sont tes devoirs ?
student (wink thumb): 내일 할 거예요! | I'm going to do it tomorrow! | 明日やるつもりです！ | ¡Los haré mañana! | 我明天會寫！ | Die mache ich morgen! | Je vais les faire demain !
