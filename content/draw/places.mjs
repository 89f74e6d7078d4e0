/** Where stories play: the scenes of the pictures, and more in the same manner. */
import { letters } from './props.mjs'
import { cloud, dice, dot, fade, form, lamp, rect, SCENES, skyline, tower, tree } from './scenes.mjs'

const times = (count, draw) => Array.from({ length: count }, (_, index) => draw(index)).join('')
const room = (top, bottom, floor, edge) =>
  `${fade(0, 0, 1080, 1300, top, bottom)}${rect(0, 1280, 1080, 640, floor)}${rect(0, 1262, 1080, 26, edge)}`
const pane = (x, y, width, height, frame, view) =>
  `${rect(x - 18, y - 18, width + 36, height + 36, frame, 20)}<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${view}</svg>`
const dayView = (width, height) =>
  fade(0, 0, width, height, '#b9e4fa', '#f2f8ff') + skyline(9, height, height * 0.7, '#c3d4ea', { width })
const nightView = (width, height) =>
  fade(0, 0, width, height, '#2c2760', '#7f4f9b') +
  skyline(4, height, height * 0.6, '#443a7e', { width, lit: '#ffe0a0', share: 0.3 })
const sign = (text, ground, ink = '#fff', width = 520) =>
  rect(540 - width / 2, 130, width, 120, ground, 24) + letters(540, 216, text, 76, ink)
const plant = (x, y) =>
  `${form(`M${x - 50} ${y - 130}Q${x - 110} ${y - 330} ${x - 10} ${y - 290}Q${x + 20} ${y - 400} ${x + 56} ${y - 280}Q${x + 130} ${y - 270} ${x + 50} ${y - 130}Z`, '#6db287')}${rect(x - 66, y - 140, 132, 150, '#f7f1ea', 20)}`
const flowerPot = (x, y) =>
  `${rect(x - 62, y - 250, 124, 20, '#8f5d47', 8)}${rect(x - 48, y - 232, 14, 232, '#8f5d47')}${rect(x + 34, y - 232, 14, 232, '#8f5d47')}${form(`M${x - 60} ${y - 360}H${x + 60}L${x + 44} ${y - 250}H${x - 44}Z`, '#d9755f')}${rect(x - 68, y - 376, 136, 30, '#e58f7a', 10)}
   ${form(`M${x - 78} ${y - 372}Q${x - 110} ${y - 500} ${x - 20} ${y - 490}Q${x + 30} ${y - 560} ${x + 60} ${y - 480}Q${x + 118} ${y - 470} ${x + 76} ${y - 372}Z`, '#5da877')}
   ${[
     [-66, -440],
     [-24, -500],
     [30, -530],
     [70, -450],
     [4, -430],
   ]
     .map(
       ([dx, dy], i) =>
         times(5, (k) =>
           dot(
             x + dx + 17 * Math.sin(k * 1.2566),
             y + dy - 17 * Math.cos(k * 1.2566),
             15,
             ['#ff6f8f', '#ffb347', '#ff8fd0'][i % 3],
           ),
         ) + dot(x + dx, y + dy, 11, '#fff1b8'),
     )
     .join('')}`
const shelves = (colours, board) =>
  times(
    4,
    (row) =>
      times(9, (item) =>
        rect(40 + item * 114, 400 + row * 210, 88, 130, colours[(row * 2 + item) % colours.length], 14),
      ) + rect(0, 530 + row * 210, 1080, 22, board),
  )
const door = (x, colour, number) =>
  `${rect(x - 16, 404, 372, 876, '#fff6e8', 14)}${rect(x, 420, 340, 860, colour, 8)}${rect(x + 100, 500, 140, 64, '#fff6e8', 12)}${letters(x + 170, 548, number, 46, '#6b5348')}${rect(x + 270, 830, 40, 120, '#4a4352', 10)}`
const shelter = (post, glass) =>
  `${rect(110, 300, 860, 900, glass, 0, 'opacity=".35"')}${rect(100, 280, 24, 1020, post)}${rect(956, 280, 24, 1020, post)}${rect(60, 250, 960, 56, post, 22)}${sign('버스 정류장', '#3f7fc1')}${rect(150, 1130, 780, 40, '#c98d68', 16)}`
const house = (x, top, wall, awning) =>
  `${rect(x, top, 350, 1290 - top, wall, 14)}${times(4, (i) => rect(x + 44 + (i % 2) * 150, top + 60 + Math.floor(i / 2) * 170, 112, 120, '#e6f5fc', 12))}${rect(x + 30, 1010, 290, 280, '#fff8dd', 10)}${rect(x + 10, 940, 330, 84, awning, 20)}`

/** Of an old Korean house: thin bars from top to bottom, held by three bands of them across. */
const latticeDoor = (x) =>
  `${rect(x, 330, 328, 930, '#8f5d47', 6)}${rect(x + 18, 350, 292, 690, '#fff6dd')}${rect(x + 18, 1060, 292, 180, '#a8734f')}${times(9, (k) => rect(x + 43 + k * 29, 350, 9, 690, '#a8734f'))}${times(9, (k) => rect(x + 18, 376 + Math.floor(k / 3) * 274 + (k % 3) * 30, 292, 9, '#a8734f'))}`

export const PLACES = {
  ...SCENES,
  airport: () =>
    `${room('#eaf1f7', '#dbe6f0', '#c9d3de', '#a9bccd')}${pane(40, 330, 1000, 800, '#a9bccd', `${fade(0, 0, 1000, 800, '#9fd8f8', '#eef8ff')}${cloud(800, 260, 1.1)}${rect(0, 680, 1000, 120, '#b7c3cf')}${form('M70 200L300 130Q350 122 330 156L230 196L200 280L170 284L176 214L100 232L60 176Z', '#fff')}`)}${times(2, (i) => rect(364 + i * 336, 330, 14, 800, '#a9bccd'))}${sign('인천공항', '#2f4a73', '#ffd75e')}`,
  beach: () =>
    `${fade(0, 0, 1080, 900, '#8fd6fa', '#fff1dc')}${dot(860, 260, 90, '#fff3b8')}${cloud(240, 300, 1.1)}${form('M560 900Q700 700 820 720Q960 740 1080 860V900Z', '#8fc7ab')}${fade(0, 890, 1080, 420, '#4fb6dd', '#9fe6e6')}${times(5, (i) => rect(60 + i * 210, 960 + (i % 3) * 80, 140, 10, '#fff', 5, 'opacity=".55"'))}${form('M0 1270Q270 1210 540 1270T1080 1260V1920H0Z', '#fff')}${form('M0 1310Q270 1250 540 1310T1080 1300V1920H0Z', '#f7dfb2')}`,
  'bus-stop': () =>
    `${fade(0, 0, 1080, 1300, '#a6e0fb', '#ffeede')}${skyline(21, 1290, 760, '#c3d4ea')}${tree(60, 1290, 2.4)}${tree(1030, 1290, 2.2, '#66b58b')}${rect(0, 1280, 1080, 640, '#d5cfc8')}${shelter('#5d7f8f', '#fff')}`,
  rain: () => {
    const next = dice(13)
    const drops = times(70, () => {
      const [x, y] = [next() * 1140, next() * 1500]
      return `<path d="M${x} ${y}l-18 84" stroke="#e3efff" stroke-width="5" stroke-linecap="round" opacity=".45"/>`
    })
    return `${fade(0, 0, 1080, 1300, '#46557f', '#93a3c2')}${skyline(21, 1290, 760, '#56628f', { lit: '#ffe0a0', share: 0.16 })}${rect(0, 1280, 1080, 640, '#515c80')}${times(3, (i) => rect(40 + i * 380, 1380 + (i % 2) * 130, 260, 30, '#8f9fc6', 15))}${shelter('#2f3b5c', '#b9cbe8')}${drops}`
  },
  hallway: () =>
    `${room('#fde9d2', '#f3d2b4', '#c9a58a', '#a8795b')}${door(20, '#6fa8a0', '301')}${door(720, '#e58f7a', '302')}${lamp(540, 90, '#d9755f')}`,
  downstairs: () =>
    `${room('#f6ecd2', '#e6d6ae', '#b9a184', '#94795c')}${door(30, '#c98d68', '201')}${door(680, '#6f94c4', '202')}${lamp(540, 90, '#4f7d78')}${flowerPot(975, 1300)}`,
  kitchen: () =>
    `${room('#fff6e3', '#f9e6c8', '#d9b08a', '#b98a62')}${times(5, (row) => times(9, (i) => rect(i * 120 + 4, 660 + row * 74, 112, 66, row % 2 === i % 2 ? '#d8efe6' : '#e9f6f0', 6)))}${times(3, (i) => `${rect(20 + i * 350, 240, 340, 330, '#8fc3b4', 14)}${rect(190 + i * 350, 256, 6, 298, '#6fa394')}${dot(170 + i * 350, 500, 10, '#fff6dd')}${dot(216 + i * 350, 500, 10, '#fff6dd')}`)}
     ${rect(0, 1030, 1080, 40, '#fff6e8', 8)}${rect(0, 1070, 1080, 210, '#8fc3b4')}${rect(860, 150, 220, 1130, '#eef3f8', 30)}${rect(876, 560, 204, 10, '#b7c3cf')}${rect(890, 440, 18, 100, '#93a3b5', 9)}${rect(890, 600, 18, 160, '#93a3b5', 9)}
     ${rect(40, 1000, 260, 34, '#4a4352', 10)}${rect(80, 870, 180, 134, '#e8553a', 20)}${rect(60, 850, 220, 26, '#c9432c', 13)}${dot(170, 838, 18, '#4a4352')}${times(3, (i) => `<path d="M${120 + i * 50} 800q-26-40 0-76t0-70" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" opacity=".8"/>`)}`,
  home: () =>
    `${room('#ffeedd', '#f9d9c4', '#dba878', '#bd8759')}${pane(600, 300, 400, 560, '#fff', nightView(400, 560))}${rect(560, 260, 70, 680, '#ff9a97', 26)}${lamp(250, 110)}${rect(60, 620, 300, 20, '#a8795b', 8)}${times(4, (i) => rect(90 + i * 46, 500 + (i % 2) * 20, 38, 120 - (i % 2) * 20, ['#ff8f8f', '#6fb7e0', '#ffd166', '#8fcf9a'][i], 6))}${rect(380, 1000, 760, 330, '#7fb3ad', 70)}${rect(830, 1040, 170, 150, '#ffe08a', 40)}${plant(130, 1290)}`,
  guesthouse: () =>
    `${room('#fbe7c6', '#f2d3a5', '#d9a566', '#8f5d47')}${times(3, (i) => latticeDoor(30 + i * 346))}${rect(0, 270, 1080, 64, '#6b4334')}${sign('달빛 민박', '#6b4334', '#ffe3a0')}`,
  hotel: () =>
    `${room('#f5e6d3', '#e6cdb0', '#9c4f5c', '#7d3d49')}${times(5, (i) => rect(30 + i * 210, 300, 180, 760, '#dcbf9c', 16))}${sign('서울 호텔', '#4a3a5c', '#ffd98a')}${lamp(130, 300, '#c9a24f')}${lamp(950, 300, '#c9a24f')}${rect(0, 1080, 1080, 200, '#8a5a44')}${rect(0, 1060, 1080, 36, '#fff6e8', 12)}`,
  office: () =>
    `${room('#eef3f8', '#dce5ee', '#aebccb', '#93a3b5')}${pane(70, 240, 940, 700, '#fff', dayView(940, 700))}${times(2, (i) => rect(376 + i * 314, 240, 14, 700, '#fff'))}${rect(0, 1130, 1080, 36, '#d9b295')}${times(2, (i) => `${rect(50 + i * 740, 940, 240, 160, '#4a5568', 14)}${rect(62 + i * 740, 952, 216, 130, '#a9d8f5', 8)}${rect(150 + i * 740, 1100, 40, 30, '#4a5568')}`)}`,
  pharmacy: () =>
    `${room('#f2fbf6', '#dff1e8', '#c6dcd2', '#9fc3b3')}${shelves(['#fff', '#b9e3c6', '#ffd9d9', '#cfe4ff'], '#9fc3b3')}${sign('튼튼 약국', '#3fae88')}`,
  restaurant: () =>
    `${room('#ffe6c9', '#f5c9a0', '#b57b55', '#8f5d47')}${sign('행복 분식', '#d9574a')}${['라면', '만두', '김밥', '떡볶이'].map((dish, i) => rect(i % 2 ? 800 : 100, 380 + Math.floor(i / 2) * 170, 180, 120, '#fff8ea', 14) + letters(i % 2 ? 890 : 190, 460 + Math.floor(i / 2) * 170, dish, 54, '#8f5d47')).join('')}${rect(0, 960, 1080, 310, '#c98d68')}${rect(0, 950, 1080, 24, '#8f5d47')}`,
  rooftop: () =>
    `${fade(0, 0, 1080, 1300, '#241f55', '#6a4690', '#e58a98')}${times(26, (i) => dot((i * 397) % 1080, (i * 211) % 560, 2 + (i % 3), '#fff', 'opacity=".8"'))}${dot(190, 250, 74, '#fff4d2')}${skyline(17, 1240, 460, '#3d3470', { lit: '#ffe0a0', share: 0.3 })}${rect(590, 470, 520, 800, '#8a5f78', 12)}${rect(560, 430, 560, 60, '#5c3f5c', 14)}${rect(640, 560, 150, 170, '#ffe3a0', 10)}${rect(709, 560, 12, 170, '#5c3f5c')}${rect(850, 620, 200, 640, '#e0765f', 8)}${rect(905, 700, 90, 90, '#fff6e8', 12)}${letters(950, 766, '4', 64, '#6b5348')}${rect(0, 1130, 590, 20, '#b9a6cf', 8)}${times(6, (i) => rect(20 + i * 100, 1130, 14, 130, '#b9a6cf'))}${times(8, (i) => dot(30 + i * 76, 470 + (i - 3.5) ** 2 * -6 + 70, 15, ['#ffd166', '#ff9a97', '#8fd3ff'][i % 3]))}${rect(0, 1250, 1080, 670, '#4f7d68')}${rect(0, 1250, 1080, 22, '#6a9a82')}`,
  shop: () =>
    `${room('#fffaf0', '#f6ecd8', '#dcd6cb', '#bdb5a6')}${shelves(['#ffb3b3', '#ffe29a', '#b5d8ff', '#c5ebd0', '#dcc9f7'], '#d8cb9f')}${sign('어서 오세요', '#3fae88')}`,
  stage: () =>
    `${fade(0, 0, 1080, 1300, '#2b1f5e', '#6d3f9e', '#d765a6')}${times(24, (i) => dot(220 + ((i * 397) % 640), 130 + ((i * 211) % 620), 3 + (i % 3), '#fff', 'opacity=".55"'))}${times(2, (i) => form(`M${258 + i * 520} 170H${302 + i * 520}L${860 - i * 300} 1270H${520 - i * 300}Z`, ['#9fe6ff', '#ffe08a'][i], 'opacity=".2"'))}${[280, 800].map((x) => rect(x - 34, 90, 68, 76, '#1f1744', 14) + dot(x, 168, 30, '#fff3c4')).join('')}${letters(540, 240, '콘서트', 104, '#ffe08a')}${times(6, (i) => rect(i < 3 ? i * 62 : 708 + i * 62, 0, 64, 1290, i % 2 ? '#b9354d' : '#d9475f'))}${times(9, (i) => form(`M${i * 120} 0H${i * 120 + 120}V60A60 60 0 0 1 ${i * 120} 60Z`, i % 2 ? '#d9475f' : '#b9354d'))}${rect(0, 1280, 1080, 640, '#a8687a')}${times(4, (i) => rect(0, 1400 + i * 130, 1080, 6, '#94576a'))}${rect(0, 1262, 1080, 30, '#ffd98a')}`,
  street: () =>
    `${fade(0, 0, 1080, 1300, '#a6e0fb', '#ffeede')}${cloud(250, 220, 1.1)}${tower(760, 760, 0.9, '#a9d6bd', '#8fa9c4')}${house(0, 480, '#f6c9b0', '#ff7b72')}${house(365, 580, '#f9e6b8', '#3fae88')}${house(730, 520, '#c9d6f2', '#7a6ff0')}${letters(175, 1004, '빵집', 58, '#fff')}${letters(905, 1004, '은행', 58, '#fff')}${rect(0, 1280, 1080, 640, '#d5cfc8')}${rect(0, 1280, 1080, 20, '#b9b2aa')}`,
  studio: () =>
    `${room('#4a3f82', '#7f5fb0', '#d9ab7c', '#3a3166')}${times(3, (i) => `${rect(40 + i * 340, 330, 320, 900, '#b7b3e6', 12)}${form(`M${70 + i * 340} 620L${230 + i * 340} 360H${290 + i * 340}L${70 + i * 340} 720Z`, '#fff', 'opacity=".3"')}`)}${letters(540, 236, '연습실', 96, '#ff9fd0')}${times(2, (i) => dot(170 + i * 740, 200, 34, '#ffeab0') + dot(170 + i * 740, 200, 110, '#ffeab0', 'opacity=".18"'))}`,
}
