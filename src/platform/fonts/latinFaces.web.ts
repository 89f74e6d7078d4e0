import light from '@fontsource/poppins/files/poppins-latin-300-normal.woff2'
import regular from '@fontsource/poppins/files/poppins-latin-400-normal.woff2'
import medium from '@fontsource/poppins/files/poppins-latin-500-normal.woff2'
import semibold from '@fontsource/poppins/files/poppins-latin-600-normal.woff2'
import bold from '@fontsource/poppins/files/poppins-latin-700-normal.woff2'
import type { FaceName } from './types'

/** Only the letters of the app's languages, packed for browsers: a twentieth of the whole faces. */
export const latinFaces: Record<FaceName, string> = {
  'Poppins-Light': light,
  'Poppins-Regular': regular,
  'Poppins-Medium': medium,
  'Poppins-SemiBold': semibold,
  'Poppins-Bold': bold,
}
