import { SafeAreaView } from 'react-native-safe-area-context'
import { withUniwind } from 'uniwind'

/** The safe-area view with class names. */
export const StyledSafeAreaView = withUniwind(SafeAreaView)
