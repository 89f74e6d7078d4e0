/** A picture for each word of the day lessons, on 1000 × 1000 without its ground. */
import { thing } from './acting.mjs'
import { emoji } from './emoji.mjs'
import { figure } from './figure.mjs'
import { FLAGS } from './flags.mjs'
import { disc, fill, INK, limb, newId, outline, place, solid, stroke } from './ink.mjs'
import { drop, heart, letters, pain, snow, sparkle, sun } from './props.mjs'
import { dot, rect } from './scenes.mjs'

const person = (look, mood) => place(0, 96, 1, figure(look, mood))
const small = (look, x, y, size, mood) => place(x, y, size, figure(look, mood))

const flag = (name) => {
  const id = newId()
  return `<clipPath id="${id}"><rect width="300" height="200" rx="14"/></clipPath>${place(140, 260, 2.4, `<rect width="300" height="200" rx="14" fill="${INK}" stroke="${INK}" stroke-width="9"/><g clip-path="url(#${id})">${FLAGS[name]}</g>`)}`
}
/** A shop that shows what it is for. */
const shop = (colour, sign) =>
  `${solid(outline('M190 420H810V850H190Z'), '#fff6e8')}${solid(outline('M560 560H730V850H560Z'), '#9ccfe0', { depth: 10 })}${dot(588, 712, 10, INK)}${solid(outline('M250 560H500V740H250Z'), '#d3eef6', { depth: 10 })}${stroke('M290 690L370 590M340 700L440 590', 9, '#fff')}
   ${solid(outline('M200 340H800L850 480A50 50 0 0 1 750 480A50 50 0 0 1 650 480A50 50 0 0 1 550 480A50 50 0 0 1 450 480A50 50 0 0 1 350 480A50 50 0 0 1 250 480A50 50 0 0 1 150 480Z'), colour, { on: [0, 2, 4].map((i) => fill(`M${286 + i * 86} 340H${372 + i * 86}L${350 + i * 100} 540H${250 + i * 100}Z`, '#fff')).join('') })}
   ${solid(disc(500, 270, 158, 140), '#fff')}${emoji(sign, 500, 270, 200)}`
const thought = (content) =>
  `${solid(disc(160, 420, 16), '#fff', { shade: 0 })}${solid(disc(124, 366, 26), '#fff', { shade: 0 })}${solid(disc(184, 220, 140, 118), '#fff', { shade: 0.06 })}${content}`
const passport = `${solid(outline('M280 170H690Q730 170 730 210V800Q730 840 690 840H280Z'), '#2f7f6e')}${fill('M280 170H318V840H280Z', '#256658')}<g fill="none" stroke="#ffd98a" stroke-width="13"><circle cx="520" cy="440" r="104"/><ellipse cx="520" cy="440" rx="46" ry="104"/><path d="M418 440H622M434 386H606M434 494H606"/></g>${rect(420, 620, 200, 20, '#ffd98a', 10)}${rect(450, 668, 140, 16, '#ffd98a', 8)}${rect(440, 258, 160, 18, '#ffd98a', 9)}`

const scarf = `${solid(outline('M580 700L660 700L684 900L588 906Z'), '#ff6767')}${solid(limb('M392 676Q500 748 608 676', 70), '#ff6767')}`
const pacifier = `${solid(disc(500, 560, 50, 34), '#8ec5ff', { shade: 0 })}${stroke('M478 574A26 26 0 1 0 522 574', 11, '#ff6767')}`
const pharmacy = `${solid(outline('M250 190H690Q740 190 740 240V680Q740 730 690 730H250Q200 730 200 680V240Q200 190 250 190Z'), '#3fae88')}${fill('M420 280H520V410H650V510H520V640H420V510H290V410H420Z', '#fff')}`

const board = `${solid(outline('M110 120H890V560H110Z'), '#a8795b')}${fill('M140 150H860V530H140Z', '#4f8f7c')}${letters(236, 300, '가', 120, '#ffe08a')}${letters(770, 300, '나', 120, '#ffb8b8')}`

const WORDS = {
  선생님: () =>
    person('seoyeon', { mouth: 'smile', brows: 'glad', right: ['greet', 'point'], behind: board }),
  안녕하세요: () =>
    person('do_min', {
      brows: 'glad',
      mouth: 'laugh',
      right: ['greet', 'open'],
      behind: sparkle(150, 220, 1),
    }),
  감사합니다: () =>
    person('min_ji', {
      eyes: 'joy',
      brows: 'glad',
      mouth: 'smile',
      blush: 0.65,
      front: heart(500, 800, 1.7) + heart(150, 300, 0.9, -12) + heart(862, 260, 0.8, 12),
    }),
  죄송합니다: () =>
    person('rovizura', {
      eyes: 'shut',
      brows: 'worried',
      mouth: 'sorry',
      front: drop(800, 300, 1.1) + drop(196, 360, 0.8),
    }),
  학생: () => person('student', { mouth: 'smile', front: emoji('school-backpack', 800, 700, 300, 8) }),
  회사원: () => person('siyun', { mouth: 'smile', front: emoji('briefcase', 790, 730, 290, 6) }),
  경찰: () => person('officer', { mouth: 'smile' }),
  미국: () => flag('us'),
  일본: () => flag('ja'),
  프랑스: () => flag('fr'),
  커피: () => emoji('hot-beverage'),
  우유: () => emoji('glass-of-milk'),
  케이크: () => emoji('shortcake'),
  사과: () => emoji('red-apple'),
  바나나: () => emoji('banana'),
  딸기: () => emoji('strawberry'),
  강아지: () => emoji('dog-face'),
  고양이: () => emoji('cat-face'),
  토끼: () => emoji('rabbit-face'),
  모자: () => emoji('billed-cap'),
  시계: () => emoji('watch'),
  카메라: () => emoji('camera'),
  화장실: () => emoji('restroom'),
  은행: () => emoji('bank'),
  정류장: () => emoji('bus-stop'),
  학교: () => emoji('school'),
  공원: () => thing('park', 500, 500, 760),
  바다: () => thing('sea', 500, 500, 760),
  버스: () => emoji('bus'),
  택시: () => emoji('taxi'),
  지하철: () => emoji('metro'),
  피자: () => emoji('pizza'),
  햄버거: () => emoji('hamburger'),
  샌드위치: () => emoji('sandwich'),
  우산: () => emoji('umbrella'),
  티셔츠: () => emoji('t-shirt'),
  운동화: () => emoji('running-shoe'),
  배고파요: () =>
    person('hyunjun', {
      brows: 'worried',
      mouth: 'round',
      front: thought(emoji('cooked-rice', 184, 222, 170)),
    }),
  졸려요: () =>
    person('jia', {
      eyes: 'shut',
      mouth: 'round',
      front:
        letters(824, 330, 'Z', 130, '#7a6ff0') +
        letters(900, 230, 'Z', 96, '#7a6ff0') +
        letters(950, 150, 'Z', 70, '#7a6ff0'),
    }),
  행복해요: () =>
    person('seoyeon', {
      eyes: 'joy',
      brows: 'glad',
      mouth: 'laugh',
      blush: 0.7,
      front: heart(130, 300, 1.1, -12) + heart(160, 520, 0.7, -6) + sparkle(140, 150, 0.9),
    }),
  추워요: () =>
    person('taeo', {
      brows: 'worried',
      mouth: 'sorry',
      behind: snow(130, 220, 1.5) + snow(880, 300, 1.3) + snow(200, 460, 0.9) + snow(840, 90, 0.9),
      front: scarf,
    }),
  더워요: () =>
    person('yuna', {
      eyes: 'shut',
      brows: 'worried',
      mouth: 'round',
      blush: 0.9,
      behind: sun(130, 120, 2.1),
      front: drop(800, 400, 1.1) + drop(190, 480, 0.9),
    }),
  흐려요: () => emoji('cloud'),
  라면: () => emoji('steaming-bowl'),
  치킨: () => emoji('poultry-leg'),
  아이스크림: () => emoji('soft-ice-cream'),
  쇼핑: () => emoji('shopping-bags'),
  수영: () => emoji('person-swimming-light-skin-tone'),
  게임: () => emoji('video-game'),
  영화관: () => emoji('admission-tickets', 590, 640, 470, 8) + emoji('popcorn', 410, 450, 520, -6),
  도서관: () => emoji('classical-building', 470, 450, 620) + emoji('books', 690, 710, 340),
  식당: () => shop('#f29a3f', 'fork-and-knife-with-plate'),
  할머니: () => person('grandmother', { eyes: 'joy', mouth: 'smile' }),
  아빠: () => person('dad', { mouth: 'smile' }),
  아기: () => place(-100, 30, 1.2, figure('baby', { mouth: 'calm', blush: 0.6, front: pacifier })),
  친구: () =>
    small('min_ji', -110, 260, 0.74, { eyes: 'joy', mouth: 'laugh' }) +
    small('do_min', 370, 250, 0.74, { mouth: 'laugh', brows: 'glad' }) +
    heart(500, 180, 1, 8),
  엄마: () => person('mom', { eyes: 'joy', mouth: 'smile' }),
  동생: () =>
    `${small('min_ji', 330, 150, 0.8, { eyes: 'joy', mouth: 'smile' })}${small('child', -10, 380, 0.78, { mouth: 'laugh', brows: 'glad', left: ['greet', 'open'] })}`,
  여권: () => passport,
  지도: () => emoji('world-map'),
  사진: () => thing('photo', 500, 500, 700),
  약국: () => pharmacy + emoji('pill', 730, 740, 300),
  호텔: () => emoji('hotel'),
  빵집: () => shop('#d98a4f', 'croissant'),
  새우: () => emoji('shrimp'),
  고기: () => emoji('cut-of-meat'),
  오이: () => emoji('cucumber'),
  머리: () =>
    person('do_min', { eyes: 'shut', brows: 'worried', mouth: 'sorry', front: pain(690, 160, 1.5) }),
  어깨: () => person('rovizura', { brows: 'worried', mouth: 'sorry', front: pain(748, 744, 1.5) }),
  다리: () => emoji('leg-light-skin-tone') + pain(420, 420, 1.3),
  청바지: () => emoji('jeans'),
  자전거: () => emoji('bicycle'),
  컴퓨터: () => emoji('desktop-computer'),
  제주도: () => emoji('desert-island', 480, 480, 620) + emoji('tangerine', 770, 770, 250),
  노래방: () => shop('#a06be0', 'microphone'),
  놀이공원: () => emoji('ferris-wheel'),
  영화: () => emoji('clapper-board'),
  드라마: () => emoji('television', 500, 510, 640) + heart(490, 560, 1.7),
  야구: () => emoji('baseball'),
  만두: () => emoji('dumpling'),
  도시락: () => emoji('bento-box'),
  수박: () => emoji('watermelon'),
  기타: () => emoji('guitar'),
  피아노: () => emoji('musical-keyboard'),
  태권도: () => emoji('martial-arts-uniform'),
  기차: () => emoji('locomotive'),
  비행기: () => emoji('airplane'),
  케이블카: () => emoji('aerial-tramway'),
  생일: () => emoji('birthday-cake'),
  졸업: () => emoji('graduation-cap'),
  결혼: () => emoji('wedding'),
}
const GROUNDS = ['#ffe1e1', '#fff0c4', '#dcebff', '#dcf5e6', '#ebe2ff', '#ffe6d2']

/** The picture of a word on its tile; the three words of one day stand on three colours. */
export function wordPicture(word, day, index) {
  const draw = WORDS[word]
  if (!draw) throw new Error(`No picture for ${word}`)
  const id = newId()
  const ground = GROUNDS[(day + index * 2) % GROUNDS.length]
  return `<clipPath id="${id}"><rect width="1000" height="1000" rx="110"/></clipPath><g clip-path="url(#${id})">${rect(0, 0, 1000, 1000, ground)}${dot(500, 500, 400, '#fff', 'opacity=".42"')}${draw()}</g>`
}
