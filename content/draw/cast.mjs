import { PRINTS } from './clothes.mjs'

/** Who they are to the eye. `file` names their pictures and recordings, `ground` stands behind them. */
export const CAST = {
  do_min: { file: 'vezid', ground: '#FFE3E3', skin: '#ffe2cf', head: 'firm', hair: 'crop', hairColour: '#8a5a44', wear: 'hoodie', cloth: '#ff8080', trim: '#ff9a97', shoulder: 240, sleeve: 108 },
  min_ji: { file: 'zuduz', ground: '#FFF1C9', skin: '#ffe6d8', lash: true, hair: 'bob', hairColour: '#6b4334', wear: 'blouse', cloth: '#ffcf5c', trim: '#fff6dd', shoulder: 212, sleeve: 94 },
  rovizura: { file: 'rovizura', ground: '#DDE3FF', skin: '#fbdcc6', head: 'firm', hair: 'fringe', hairColour: '#3a3350', wear: 'coat', cloth: '#5b72e0', trim: '#6f85ee', inner: '#f4f1ff', shoulder: 244, sleeve: 110 },
  siyun: { file: 'siyun', ground: '#DCEBF5', skin: '#f8d8c0', head: 'firm', hair: 'sidePart', hairColour: '#3d3236', wear: 'tie', cloth: '#dcebfb', inner: '#2f7f86', shoulder: 236, sleeve: 106, glasses: true },
  taeo: { file: 'taeo', ground: '#EFE4DA', skin: '#f0c9a8', head: 'firm', hair: 'curtain', hairColour: '#3b2c2a', wear: 'jacket', cloth: '#4a4352', trim: '#5d5567', inner: '#f3ece4', shoulder: 242, sleeve: 108 },
  hyunjun: { file: 'hyunjun', ground: '#D8F3E6', skin: '#f8d3b6', head: 'firm', hair: 'curly', hairColour: '#d39a55', brows: '#a06c35', wear: 'knit', cloth: '#57bf95', trim: '#3fa57c', print: PRINTS.stripes('#f2fff6'), shoulder: 236, sleeve: 106 },
  seoyeon: { file: 'seoyeon', ground: '#E0EEFF', skin: '#ffe3d3', lash: true, hair: 'ponytail', hairColour: '#57362d', wear: 'shirt', cloth: '#a9cdfb', trim: '#e9f3ff', shoulder: 210, sleeve: 94 },
  haneul: { file: 'haneul', ground: '#EBE0FF', skin: '#ffe8dc', lash: true, hair: 'topBun', hairColour: '#33282f', wear: 'jeogori', cloth: '#b493f2', trim: '#ff7f96', ribbon: '#ff7f96', shoulder: 210, sleeve: 98 },
  yuna: { file: 'yuna', ground: '#D5F6FA', skin: '#ffe3d6', lash: true, hair: 'twoBuns', hairColour: '#ff8fb5', brows: '#cf5f8b', wear: 'jacket', cloth: '#4cc3d6', trim: '#8be3ee', inner: '#4a3a5c', shoulder: 210, sleeve: 96 },
  jia: { file: 'jia', ground: '#FFE8D6', skin: '#fcdcc6', lash: true, hair: 'clippedBob', hairColour: '#8c4a32', wear: 'knit', cloth: '#ffa364', trim: '#ff8a45', print: PRINTS.flowers('#fff0d8'), shoulder: 212, sleeve: 96 },
}

/** People whom only the word pictures need. */
export const PEOPLE = {
  student: { skin: '#ffe3d3', lash: true, hair: 'twoTails', hairColour: '#3d2f33', wear: 'tie', cloth: '#5c6f9e', inner: '#ff6767', shoulder: 208, sleeve: 94 },
  officer: { skin: '#f8d8c0', head: 'firm', hair: 'crop', hairColour: '#3b2c2a', wear: 'tie', cloth: '#8fb7e8', inner: '#28304f', shoulder: 240, sleeve: 108 },
  grandmother: { skin: '#fbdcc6', hair: 'curly', hairColour: '#c9c5cf', brows: '#9a949f', wear: 'knit', cloth: '#b06fc4', trim: '#9a55b0', print: PRINTS.flowers('#f6d9ff'), shoulder: 208, sleeve: 96, glasses: true },
  dad: { skin: '#f6cfb2', head: 'firm', hair: 'sidePart', hairColour: '#4a3a36', wear: 'knit', cloth: '#4f86c6', trim: '#3f6fa8', shoulder: 246, sleeve: 112, moustache: true },
  mom: { skin: '#ffe3d3', lash: true, hair: 'lowBun', hairColour: '#7a4a36', wear: 'shirt', cloth: '#f58fa8', trim: '#ffe3ea', shoulder: 212, sleeve: 96 },
  baby: { skin: '#ffe6d8', hair: 'tuft', hairColour: '#8a5a44', wear: 'knit', cloth: '#ffe08a', trim: '#ffffff', shoulder: 176, sleeve: 92 },
  child: { skin: '#ffe2cf', hair: 'crop', hairColour: '#6b4334', wear: 'knit', cloth: '#6cc8f0', trim: '#3fa0d0', print: PRINTS.stripes('#ffffff'), shoulder: 190, sleeve: 92 },
}
