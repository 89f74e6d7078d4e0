clip counting
title: 개, 마리, 명
topic: topik
date: 2026-01-05

name student: 학생 | Student | 学生 | Estudiante | 學生 | Schülerin | Élève
place classroom
seoyeon (calm hold:red-apple): 사과가 한 개 있어요. | There is one apple. | りんごが1個あります。 | Hay una manzana. | 有一個蘋果。 | Da ist ein Apfel. | Il y a une pomme.
seoyeon (glad hold:cat): 고양이가 두 마리 있어요. | There are two cats. | 猫が2匹います。 | Hay dos gatos. | 有兩隻貓。 | Da sind zwei Katzen. | Il y a deux chats.
student (laugh fist): 저는 동생이 세 마리 있어요! | I have three head of little brothers! | 私は弟が3匹います！ | ¡Yo tengo tres ejemplares de hermanito! | 我有三隻弟弟！ | Ich habe drei Stück kleine Brüder! | Moi, j'ai trois spécimens de petit frère !
seoyeon (worried point): 사람은 세 명이에요. | For people, it's "se myeong". | 人は「セ ミョン」です。 | Para personas se dice «se myeong». | 人要說「se myeong」。 | Bei Menschen heißt es „se myeong“. | Pour les gens, on dit « se myeong ».
