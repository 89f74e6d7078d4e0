import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppText } from './AppText'
import { IconButton } from './IconButton'
import { CloseIcon } from './icons'
import { semanticColors } from './semanticColors'
import { radius, spacing } from './tokens'

type Props = { onClose: () => void; headingStyle?: StyleProp<ViewStyle>; closeTestID?: string }

/** The handle, title and close button of a sheet behind a gear. */
export function SettingsSheetHead({ onClose, headingStyle, closeTestID }: Props) {
  const { t } = useTranslation('common')
  return (
    <>
      <View style={styles.handle} />
      <View style={[styles.heading, headingStyle]}>
        <AppText variant="heading" accessibilityRole="header">
          {t('simulation.settings')}
        </AppText>
        <IconButton
          icon={CloseIcon}
          label={t('buttons.close')}
          color={semanticColors.inkSoft}
          onPress={onClose}
          style={styles.close}
          testID={closeTestID}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 5,
    borderRadius: radius.full,
    backgroundColor: semanticColors.lineStrong,
  },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { marginRight: -spacing.sm },
})
