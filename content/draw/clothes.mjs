import { disc, fill, INK, limb, merge, mirror, outline, place, solid, stroke } from './ink.mjs'

const pair = (content) => content + mirror(content)
const buttons = (x, from, colour = INK) =>
  [0, 1, 2, 3, 4].map((i) => `<circle cx="${x}" cy="${from + i * 112}" r="8" fill="${colour}"/>`).join('')

/**
 * What is worn over the plain body: `under` is drawn on the cloth before the neck, `over` after it,
 * `print` is a pattern that follows the cloth.
 */
export const CLOTHES = {
  hoodie: ({ trim }) => ({
    under: solid(disc(500, 690, 152, 78), trim),
    over: `${solid(outline('M348 690C346 768 424 800 500 800C576 800 654 768 652 690C640 660 606 656 592 674C584 724 544 748 500 748C456 748 416 724 408 674C394 656 360 660 348 690Z'), trim, { depth: 10 })}
      ${pair(`${stroke('M456 800C450 836 462 860 454 896', 9, '#fff')}${stroke('M454 896V914', 13)}`)}
      ${stroke('M388 1240H612L652 1390M388 1240L348 1390', 8)}`,
  }),
  blouse: ({ trim }) => ({
    over: `${pair(solid(outline('M500 716C458 720 430 702 428 664C394 678 374 722 392 756C432 782 492 768 500 716Z'), trim, { depth: 9 }))}${buttons(500, 806)}${stroke('M500 776V1480', 6, INK, 'opacity=".45"')}`,
  }),
  coat: ({ inner, trim }) => ({
    under: solid(outline('M436 664H564L586 800L566 1480H434L414 800Z'), inner),
    over: `${solid(outline('M440 640C470 656 530 656 560 640L570 716C530 736 470 736 430 716Z'), inner, { depth: 8 })}
      ${pair(`${solid(outline('M426 660L372 704L344 806L404 822L380 862L440 1080L434 800Z'), trim, { depth: 10 })}`)}${stroke('M436 1076V1480M564 1076V1480', 8)}`,
  }),
  tie: ({ inner }) => ({
    over: `${solid(outline('M482 728H518L530 760L518 790L544 1010L500 1062L456 1010L482 790L470 760Z'), inner, { depth: 9 })}${stroke('M481 788H519', 7)}
      ${pair(solid(outline('M446 658L500 726L436 790L392 690Z'), '#ffffff', { depth: 8 }))}`,
  }),
  jacket: ({ inner, trim }) => ({
    under: solid(outline('M430 668H570L592 1480H408Z'), inner),
    over: `${solid(limb('M446 686Q500 736 554 686', 16), inner, { shade: 0, line: 7 })}
      ${pair(`${solid(outline('M432 654C400 672 384 690 378 724L424 792L440 724Z'), trim, { depth: 8 })}${stroke('M424 792L408 1480', 9)}`)}`,
  }),
  knit: ({ trim, print }) => ({
    print,
    over: `${solid(limb('M436 682C446 726 474 738 500 738C526 738 554 726 564 682', 26), trim, { depth: 7 })}`,
  }),
  shirt: ({ trim }) => ({
    over: `${fill('M452 690L500 792L548 690Z', 'var(--skin)')}${pair(solid(outline('M448 654L500 790L452 800L400 698Z'), trim, { depth: 8 }))}${stroke('M500 792V1480', 7)}${buttons(520, 850)}
      ${stroke('M592 900H672V960Q632 990 592 960Z', 7)}`,
  }),
  apron: ({ trim, inner }) => ({
    over: `${pair(solid(outline('M446 660L500 742L440 780L396 692Z'), inner, { depth: 8 }))}
      ${pair(solid(limb('M392 706L408 880', 26), trim, { shade: 0 }))}${solid(outline('M388 868Q500 900 612 868L652 1480H348Z'), trim)}${stroke('M420 1080H580V1180Q500 1230 420 1180Z', 7)}`,
  }),
  // Its left side lies over the right one, as on the living, and the bow points to the wearer's left.
  jeogori: ({ trim, ribbon }) => ({
    over: `${fill('M452 680L494 790L548 680Z', 'var(--skin)')}${solid(limb('M434 668L494 777', 34), '#fff', { depth: 7 })}${solid(limb('M566 668L452 872', 34), '#fff', { depth: 7 })}
      ${place(-92, 0, 1, `${solid(outline('M540 872C500 930 492 1060 508 1180L560 1176C548 1060 552 960 572 890Z'), ribbon, { depth: 9 })}${solid(outline('M548 880C596 930 622 1010 626 1100L580 1108C574 1020 560 950 532 900Z'), ribbon, { depth: 9 })}${solid(outline('M536 862C590 836 656 850 664 880C650 906 590 908 544 894Z'), ribbon, { depth: 8 })}${solid(disc(546, 880, 21, 19), trim, { depth: 6 })}`)}`,
  }),
}
const rows = (draw) => {
  let out = ''
  for (let row = 0; row < 9; row++) {
    for (let column = 0; column < 8; column++) out += draw(180 + column * 92 + (row % 2) * 46, 770 + row * 82)
  }
  return out
}
export const PRINTS = {
  stripes: (colour) =>
    [0, 1, 2, 3, 4, 5, 6].map((i) => fill(`M0 ${800 + i * 96}H1000V${838 + i * 96}H0Z`, colour)).join(''),
  dots: (colour) => rows((x, y) => `<circle cx="${x}" cy="${y}" r="13" fill="${colour}"/>`),
  flowers: (colour) =>
    rows(
      (x, y) =>
        `${[0, 72, 144, 216, 288].map((a) => `<circle cx="${x + 11 * Math.sin((a * Math.PI) / 180)}" cy="${y - 11 * Math.cos((a * Math.PI) / 180)}" r="8.5" fill="${colour}"/>`).join('')}<circle cx="${x}" cy="${y}" r="6" fill="#fff"/>`,
    ),
}

/** What sits on the hair. */
export const HATS = {
  // Drawn in the measure of a whole figure, which is larger than its head.
  police: place(
    69,
    45,
    0.862,
    `${solid(outline('M276 268C276 130 380 70 500 70C620 70 724 130 724 268C660 236 340 236 276 268Z'), '#3d5aa8')}${solid(outline('M276 268C340 230 660 230 724 268L712 306Q500 250 288 306Z'), '#2c3f78')}${solid(outline('M300 304Q500 246 700 304Q640 352 500 340Q360 352 300 304Z'), '#28304f')}${solid(outline('M500 120L546 138V176Q540 204 500 220Q460 204 454 176V138Z'), '#ffd34d', { depth: 7 })}`,
  ),
  cap: `${solid(outline('M306 312C300 196 384 126 500 126C616 126 700 196 694 312Q500 250 306 312Z'), '#ff8f3c', { on: fill('M420 100H580L600 300H400Z', '#fff6e8') })}${stroke('M500 126V140', 16)}
    ${solid(outline('M312 308Q500 240 688 308C706 346 676 362 648 350Q500 304 352 350C324 362 294 346 312 308Z'), '#d9622a')}`,
  scarf: `${solid(merge(outline('M700 300L770 270Q784 300 764 326Z'), outline('M700 306L752 372Q722 392 696 372Z')), '#fff6e8')}${solid(outline('M302 336C292 196 382 128 500 128C618 128 708 196 698 336Q500 216 302 336Z'), '#fff6e8', { on: [0, 1, 2, 3, 4, 5].map((i) => `<circle cx="${340 + i * 66}" cy="${230 - (i % 2) * 50}" r="13" fill="#ff6767"/>`).join('') })}`,
  sun: `${solid(disc(500, 286, 292, 62), '#f7d488')}${solid(outline('M336 278C330 150 410 106 500 106C590 106 670 150 664 278Q500 316 336 278Z'), '#f7d488', { on: fill('M320 222Q500 266 680 222V300Q500 330 320 300Z', '#ff6767') })}`,
}
