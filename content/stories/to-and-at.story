clip to-and-at
title: 에? 에서?
topic: topik
date: 2026-01-09

name student: 학생 | Student | 学生 | Estudiante | 學生 | Schülerin | Élève
place classroom
seoyeon (calm point): 학교에 가요. | I go to school. | 学校に行きます。 | Voy a la escuela. | 我去學校。 | Ich gehe zur Schule. | Je vais à l'école.
seoyeon (glad hold:open-book): 학교에서 공부해요. | I study at school. | 学校で勉強します。 | Estudio en la escuela. | 我在學校念書。 | Ich lerne in der Schule. | J'étudie à l'école.
shot seoyeon student
seoyeon (calm): 그럼 도서관에서 뭐 해요? | And what do you do at the library? | では、図書館で何をしますか？ | ¿Y qué haces en la biblioteca? | 那在圖書館做什麼？ | Und was macht man in der Bibliothek? | Et que fait-on à la bibliothèque ?
student (tired): 도서관에서 자요. | I sleep at the library. | 図書館で寝ます。 | En la biblioteca duermo. | 在圖書館睡覺。 | In der Bibliothek schlafe ich. | À la bibliothèque, je dors.
