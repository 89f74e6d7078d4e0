import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { BackIcon } from '@/ui/icons'
import { StyledSafeAreaView } from '@/ui/StyledSafeAreaView'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'

type Props = { title: string; aside?: string; onBack: () => void; children: ReactNode; testID: string }

/** A developer screen under its title. */
export function DevPage({ title, aside, onBack, children, testID }: Props) {
  return (
    <StyledSafeAreaView edges={['top']} style={styles.page} testID={testID}>
      <View style={styles.header}>
        <IconButton icon={BackIcon} label="Back" onPress={onBack} testID={`${testID}-back`} />
        <AppText variant="heading" role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="label" color="inkSoft">
          {aside}
        </AppText>
      </View>
      {children}
    </StyledSafeAreaView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    padding: spacing.sm,
    paddingRight: spacing.screen,
  },
  title: { flex: 1 },
})
