/** One voice for each of the cast: variant of the speech program, words a minute, pitch from 0 to 99. */
export const VOICES = {
  do_min: ['m3', 145, 58],
  min_ji: ['f2', 145, 64],
  rovizura: ['m7', 138, 42],
  siyun: ['m1', 142, 40],
  taeo: ['m4', 134, 34],
  hyunjun: ['m6', 150, 52],
  seoyeon: ['f3', 142, 58],
  haneul: ['f4', 134, 55],
  yuna: ['f5', 155, 70],
  jia: ['f1', 146, 62],
  // The people around them.
  student: ['f5', 150, 66],
  officer: ['m4', 140, 42],
  grandmother: ['f1', 126, 44],
  neighbour: ['f1', 122, 38],
  traveller: ['f1', 132, 50],
  boss: ['m2', 130, 32],
  courier: ['m2', 148, 46],
  clerk: ['m1', 142, 48],
  cashier: ['f5', 148, 60],
  cook: ['f4', 138, 44],
  stallholder: ['f3', 142, 48],
  shopkeeper: ['f4', 144, 56],
  dad: ['m2', 134, 36],
  mom: ['f4', 140, 50],
  child: ['f5', 146, 86],
  capped: ['m6', 150, 52],
  recruit: ['m6', 150, 52],
  soldier: ['m6', 150, 52],
}

/** What each of the cast says to the learner, by the name of the recording. */
export const EXCLAMATIONS = {
  start: '시작해볼까!',
  retry: '틀린 문제 다시 풀어봐요!',
  correct: '잘했어!',
  incorrect: '괜찮아~',
  recovery: '그치, 할 수 있잖아!',
  milestone: '벌써 절반이야!',
  combo3: '오~ 좋은데!',
  combo5: '헐 대박!',
  combo10: '미쳤다!!',
  complete: '완벽해! 수고했어!',
}

/** Answers of the morning dialogue. */
export const MORNING = {
  morning_choice_01_achim: '아침이에요.',
  morning_choice_02_coffee_like: '커피 좋아해요?',
  morning_choice_03_apples_too: '사과도 좋아요.',
  morning_choice_04_hungry: '배고파요.',
}
