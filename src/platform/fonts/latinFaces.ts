import light from '@expo-google-fonts/poppins/300Light/Poppins_300Light.ttf'
import regular from '@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf'
import medium from '@expo-google-fonts/poppins/500Medium/Poppins_500Medium.ttf'
import semibold from '@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'
import bold from '@expo-google-fonts/poppins/700Bold/Poppins_700Bold.ttf'
import type { FaceName } from './types'

export const latinFaces: Record<FaceName, number> = {
  'Poppins-Light': light,
  'Poppins-Regular': regular,
  'Poppins-Medium': medium,
  'Poppins-SemiBold': semibold,
  'Poppins-Bold': bold,
}
