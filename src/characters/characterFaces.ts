import haneul from '@assets/images/faces/haneul.png'
import hyunjun from '@assets/images/faces/hyunjun.png'
import jia from '@assets/images/faces/jia.png'
import rovizura from '@assets/images/faces/rovizura.png'
import seoyeon from '@assets/images/faces/seoyeon.png'
import siyun from '@assets/images/faces/siyun.png'
import taeo from '@assets/images/faces/taeo.png'
import vezid from '@assets/images/faces/vezid.png'
import yuna from '@assets/images/faces/yuna.png'
import zuduz from '@assets/images/faces/zuduz.png'

/** Small squares for the system's notifications. As PNG: iPhones show no WebP there. */
const CHARACTER_FACES: Record<string, number> = {
  do_min: vezid,
  min_ji: zuduz,
  rovizura,
  siyun,
  taeo,
  hyunjun,
  seoyeon,
  haneul,
  yuna,
  jia,
}

export const getCharacterFace = (characterKey: string): number | undefined =>
  Object.hasOwn(CHARACTER_FACES, characterKey) ? CHARACTER_FACES[characterKey] : undefined
