/** The view that keeps clear of notch and home bar. */
export { SafeAreaView as StyledSafeAreaView } from 'react-native-safe-area-context'
