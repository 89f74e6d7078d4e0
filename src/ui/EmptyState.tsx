import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import type { AppIcon } from './icons'
import { semanticColors } from './semanticColors'
import { radius, spacing } from './tokens'

interface EmptyStateProps {
  icon?: AppIcon
  title: string
  text?: string
  dark?: boolean
  /** A way on, such as a button. */
  children?: ReactNode
  testID?: string
}

/** What a list or a page says when it has nothing to show. */
export function EmptyState({ icon: Icon, title, text, dark = false, children, testID }: EmptyStateProps) {
  return (
    <View style={styles.area} testID={testID}>
      {Icon && (
        <View style={[styles.icon, dark && styles.darkIcon]}>
          <Icon color={dark ? semanticColors.white : semanticColors.point} size={30} strokeWidth={2} />
        </View>
      )}
      <AppText variant="heading" color={dark ? 'white' : 'ink'} center>
        {title}
      </AppText>
      {text ? (
        <AppText variant="label" weight="regular" color={dark ? 'lineStrong' : 'inkSoft'} center>
          {text}
        </AppText>
      ) : null}
      {children && <View style={styles.more}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xxl, gap: spacing.sm },
  icon: {
    width: 72,
    height: 72,
    marginBottom: spacing.sm,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.pointSoft,
  },
  darkIcon: { backgroundColor: semanticColors.nightSurface },
  more: { marginTop: spacing.lg, alignSelf: 'stretch' },
})
