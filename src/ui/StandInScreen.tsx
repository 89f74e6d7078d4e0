import { useRouter } from 'expo-router'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { EmptyState } from './EmptyState'
import { IconButton } from './IconButton'
import { BackIcon, SparklesIcon } from './icons'
import { semanticColors } from './semanticColors'
import { spacing } from './tokens'

/** Pages that only developers see have a fixed title. */
type StandInScreenProps = { title: string } | { titleKey: string }

/** The page of a screen that is still to come: it says which one, and leads back. */
export function StandInScreen(props: StandInScreenProps) {
  const { t } = useTranslation('common')
  const router = useRouter()
  const { top } = useSafeAreaInsets()
  const title = 'titleKey' in props ? t(props.titleKey) : props.title
  const leave = () => (router.canGoBack() ? router.back() : router.replace('/(tabs)/home'))
  return (
    <View style={[styles.page, { paddingTop: top + spacing.xs }]} testID="stand-in">
      <IconButton
        icon={BackIcon}
        label={t('buttons.back')}
        onPress={leave}
        style={styles.back}
        testID="stand-in-back"
      />
      <EmptyState icon={SparklesIcon} title={title} text={t('standIn.text')} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.white },
  back: { marginLeft: spacing.sm },
})
