import haneul from '@assets/images/haneul.webp'
import hyunjun from '@assets/images/hyunjun.webp'
import jia from '@assets/images/jia.webp'
import rovizura from '@assets/images/rovizura.webp'
import seoyeon from '@assets/images/seoyeon.webp'
import siyun from '@assets/images/siyun.webp'
import taeo from '@assets/images/taeo.webp'
import vezid from '@assets/images/vezid.webp'
import yuna from '@assets/images/yuna.webp'
import zuduz from '@assets/images/zuduz.webp'

/** Upright pictures on a clear ground, the face in the middle square. */
export const CHARACTER_AVATAR_ASSETS: Record<string, number> = {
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

export function getCharacterAvatarAsset(characterKey: string | null | undefined): number | undefined {
  return characterKey && Object.hasOwn(CHARACTER_AVATAR_ASSETS, characterKey)
    ? CHARACTER_AVATAR_ASSETS[characterKey]
    : undefined
}

const GROUNDS: Record<string, string> = {
  do_min: '#FFE3E3',
  min_ji: '#FFF1C9',
  rovizura: '#DDE3FF',
  siyun: '#DCEBF5',
  taeo: '#EFE4DA',
  hyunjun: '#D8F3E6',
  seoyeon: '#E0EEFF',
  haneul: '#EBE0FF',
  yuna: '#D5F6FA',
  jia: '#FFE8D6',
}

/** What stands behind a character whose record names no colour. */
export const getCharacterGround = (characterKey: string | null | undefined): string =>
  GROUNDS[characterKey ?? ''] ?? '#FFF0F3'
