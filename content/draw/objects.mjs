import { figure } from './figure.mjs'
import { disc, fill, INK, limb, merge, mirror, newId, outline, place, solid, stroke } from './ink.mjs'
import { heart, letters, note, sparkle } from './props.mjs'
import { dot, fade, rect } from './scenes.mjs'

/** The listening cat, on 1000 × 1000. */
export const cat = () => {
  const ear = `${solid(outline('M240 410C218 300 226 190 258 156C320 180 400 250 428 310Z'), '#ffc98f')}${fill('M272 352C262 290 266 240 276 216C310 236 350 274 368 304Z', '#ff9a97')}`
  const face = `${[360, 640].map((x) => `<ellipse cx="${x}" cy="500" rx="30" ry="40" fill="${INK}"/><circle cx="${x - 9}" cy="485" r="12" fill="#fff"/><circle cx="${x + 10}" cy="515" r="5" fill="#fff"/>`).join('')}
    ${[286, 714].map((x) => `<ellipse cx="${x}" cy="580" rx="44" ry="26" fill="#ff7d88" opacity=".5"/>`).join('')}
    ${fill('M476 552H524Q526 572 500 580Q474 572 476 552Z', '#e4586b')}${stroke('M500 580Q498 612 462 614M500 580Q502 612 538 614', 11)}`
  const whiskers = stroke('M182 560L96 540M180 604L92 612', 10)
  return `${stroke('M770 900C900 900 930 780 880 700', 84)}${stroke('M770 900C900 900 930 780 880 700', 62, '#ffc98f')}
    ${solid(merge(outline('M330 740C270 840 260 920 262 1010H738C740 920 730 840 670 740Z')), '#ffc98f', { on: fill('M400 740Q500 860 600 740V1010H400Z', '#fff4e6') })}
    ${ear}${mirror(ear)}
    ${solid(outline('M500 270C690 270 810 380 810 530C810 690 680 770 500 770C320 770 190 690 190 530C190 380 310 270 500 270Z'), '#ffc98f', { on: `${fill('M470 260H530L520 370H480ZM380 262H430L440 340H410ZM570 262H620L590 340H560Z', '#ef9a5a')}<ellipse cx="500" cy="630" rx="120" ry="80" fill="#fff4e6"/>` })}
    ${face}${whiskers}${mirror(whiskers)}
    ${stroke('M196 470C200 130 800 130 804 470', 44)}${stroke('M196 470C200 130 800 130 804 470', 24, '#ff6767')}
    ${solid(limb('M188 470V560', 76), '#ff6767')}${solid(limb('M812 470V560', 76), '#ff6767')}${note(900, 250, 1.5)}${note(96, 330, 1.1, '#ff8fb5')}`
}

export const gift = () =>
  `${solid(outline('M170 470H830V880Q830 920 790 920H210Q170 920 170 880Z'), '#ff6767')}${rect(446, 480, 108, 434, '#ffd75e')}
   ${solid(outline('M150 340H850Q880 340 880 370V470Q880 500 850 500H150Q120 500 120 470V370Q120 340 150 340Z'), '#ff8080')}${rect(446, 346, 108, 148, '#ffd75e')}
   ${solid(outline('M500 336C420 330 290 300 280 220C274 150 350 120 410 160C462 196 492 270 500 336Z'), '#ffd75e')}${solid(outline('M500 336C580 330 710 300 720 220C726 150 650 120 590 160C538 196 508 270 500 336Z'), '#ffd75e')}${solid(disc(500, 322, 50, 42), '#ffc233')}
   ${sparkle(130, 200, 1.5)}${sparkle(880, 240, 1.1)}`

/** "Swipe up", on a phone-shaped clear ground. */
export const swipeGuide = () =>
  `${[0, 1, 2].map((i) => stroke(`M440 ${700 + i * 90}L540 ${610 + i * 90}L640 ${700 + i * 90}`, 30, '#fff', `opacity="${1 - i * 0.3}"`)).join('')}
   ${place(540, 1240, 2.3, solid(merge(outline('M-50 96C-92 50-108 12-92 0C-78-10-60 4-44 22V-96C-44-124-4-124-4-96V-20C-4-34 32-34 32-16C34-28 66-26 66-8C68-18 96-14 96 6V50C96 110 70 146 24 146C-10 146-30 122-50 96Z')), '#ffe6d8', { line: 5, depth: 8 }) + stroke('M-4-20V18M32-14V22M66-6V26', 5))}
   ${rect(476, 1590, 128, 12, '#fff', 6, 'opacity=".7"')}`

/** A phone that rings with the tutor's face, on 1020 × 600. */
export const callNotification = () => {
  const id = newId()
  return `${fade(0, 0, 1020, 600, '#ffe3e3', '#fff3ea')}${dot(160, 120, 60, '#fff', 'opacity=".6"')}${dot(900, 480, 90, '#fff', 'opacity=".6"')}
    ${[0, 1, 2].map((i) => stroke(`M${292 - i * 52} ${210 - i * 26}Q${252 - i * 64} 320 ${292 - i * 52} ${430 + i * 26}`, 16, '#ff6767', `opacity="${0.9 - i * 0.28}"`)).join('')}<g transform="translate(1020 0) scale(-1 1)">${[0, 1, 2].map((i) => stroke(`M${292 - i * 52} ${210 - i * 26}Q${252 - i * 64} 320 ${292 - i * 52} ${430 + i * 26}`, 16, '#ff6767', `opacity="${0.9 - i * 0.28}"`)).join('')}</g>
    ${place(
      510,
      330,
      1,
      `${solid(outline('M-120-290H120Q156-290 156-254V310H-156V-254Q-156-290-120-290Z'), '#4a4352')}${rect(-136, -270, 272, 600, '#dfe6ff', 24)}
      <clipPath id="${id}"><rect x="-136" y="-270" width="272" height="600" rx="24"/></clipPath><g clip-path="url(#${id})">${place(-190, -188, 0.38, figure('rovizura', { mouth: 'smile' }))}</g>
      ${dot(-66, 214, 38, '#ff5a5f')}${stroke('M-82 220Q-66 204-50 220', 11, '#fff')}${dot(66, 214, 38, '#3fc380')}${stroke('M50 208Q66 232 82 208', 11, '#fff')}`,
      -5,
    )}`
}

const row = (y, label, on, marked) =>
  `${rect(90, y, 990, 120, '#fff', marked ? 28 : 20)}${rect(126, y + 34, 52, 52, label, 14)}${rect(206, y + 48, marked ? 330 : 240, 24, '#c9c4cd', 12)}
   ${rect(930, y + 30, 112, 60, on ? '#3fc380' : '#dcd8e0', 30)}${dot(on ? 1012 : 960, y + 60, 24, '#fff')}`
const SETTINGS = {
  ios: { ground: '#f2f2f7', radius: 40 },
  android: { ground: '#eef1fb', radius: 60 },
  web: { ground: '#f4f1f5', radius: 30 },
}
/** A settings list with the switch for notifications marked, on 1170 × 960. */
export const settingsGuide = (kind) =>
  `${rect(20, 20, 1130, 920, SETTINGS[kind].ground, SETTINGS[kind].radius)}${place(150, 128, 0.085, `<g transform="translate(-512 -512)">${rect(0, 0, 1024, 1024, '#ff6767', 220)}</g>`)}${letters(150, 152, 'ㅎ', 66, '#fff')}${rect(220, 96, 260, 32, '#8d8494', 16)}${rect(220, 146, 180, 20, '#c9c4cd', 10)}
   ${row(260, '#8ec5ff', true)}${row(410, '#ff6767', true, true)}${row(610, '#ffd166', false)}${row(760, '#b9e3c6', true)}
   <rect x="74" y="394" width="1022" height="152" rx="40" fill="none" stroke="#ff6767" stroke-width="14"/>
   ${place(1010, 600, 1, solid(outline('M-50 96C-92 50-108 12-92 0C-78-10-60 4-44 22V-96C-44-124-4-124-4-96V-20C-4-34 32-34 32-16C34-28 66-26 66-8C68-18 96-14 96 6V50C96 110 70 146 24 146C-10 146-30 122-50 96Z'), '#ffe6d8', { line: 7, depth: 8 }) + stroke('M-4-20V18M32-14V22M66-6V26', 6))}`

const badge = (colour, glyph) => `${dot(48, 48, 46, colour)}${glyph}`
/** Neutral signs for the channels by which people hear of the app, on 96 × 96. */
export const CHANNELS = {
  youtube: badge(
    '#ff5a5f',
    fill('M38 30L68 48L38 66Z', '#fff', 'stroke="#fff" stroke-width="6" stroke-linejoin="round"'),
  ),
  insta: badge(
    '#e85fa6',
    `<g fill="none" stroke="#fff" stroke-width="6"><rect x="27" y="32" width="42" height="34" rx="9"/><circle cx="48" cy="49" r="9"/></g>${rect(39, 25, 18, 10, '#fff', 4)}`,
  ),
  facebook: badge(
    '#4f7fe8',
    `<g fill="#fff"><circle cx="38" cy="40" r="9"/><circle cx="60" cy="42" r="7"/><path d="M22 68Q22 53 38 53Q54 53 54 68Z"/><path d="M57 68Q58 58 53 54Q74 48 75 68Z"/></g>`,
  ),
  tiktok: badge(
    '#3a2230',
    `${stroke('M42 62V30L64 25V54', 6, '#fff')}<circle cx="36" cy="63" r="8" fill="#fff"/><circle cx="58" cy="56" r="8" fill="#fff"/>`,
  ),
  hellotalk: badge(
    '#3fb7d6',
    fill('M26 30H70Q76 30 76 36V56Q76 62 70 62H50L36 74V62H26Q20 62 20 56V36Q20 30 26 30Z', '#fff') +
      [36, 48, 60].map((x) => dot(x, 46, 4, '#3fb7d6')).join(''),
  ),
  threads: badge(
    '#7a6ff0',
    `<g fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"><circle cx="48" cy="48" r="10"/><path d="M58 38V52Q60 60 67 56Q72 40 62 30A23 23 0 1 0 60 67"/></g>`,
  ),
}
/** The community's sign: a bubble with two eyes, on 160 × 160. */
export const community = (bubbleColour, eyes) =>
  `${fill('M34 30H126Q146 30 146 50V98Q146 118 126 118H92L62 142V118H34Q14 118 14 98V50Q14 30 34 30Z', bubbleColour)}${dot(58, 74, 11, eyes)}${dot(102, 74, 11, eyes)}`

export const placeholder = () =>
  `${fade(0, 0, 400, 600, '#ffe3e3', '#fff3ea')}${dot(200, 270, 74, '#fff', 'opacity=".8"')}${heart(200, 272, 0.8)}${rect(120, 400, 160, 18, '#fff', 9, 'opacity=".8"')}${rect(150, 434, 100, 18, '#fff', 9, 'opacity=".6"')}`
