import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native'
import { hasScreenBelow, type LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { useFailure } from '@/ui/failure'
import { IconButton } from '@/ui/IconButton'
import { BackIcon, ClapperboardIcon } from '@/ui/icons'
import { LoadingDots } from '@/ui/LoadingDots'
import { StyledSafeAreaView } from '@/ui/StyledSafeAreaView'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, tabBarHeight, touchTarget } from '@/ui/tokens'
import type { useSimulationLibrary } from '../hooks/useSimulationLibrary'

type Props = {
  title: string
  navigation: LegacyNavigation
  state: ReturnType<typeof useSimulationLibrary>
  tabs?: ReactNode
  /** Its rows. */
  children: ReactNode[]
  testID: string
}

/** A page of simulations, with what it says while they load, when they fail and when there are none. */
export function LibraryPage({ title, navigation, state, tabs, children, testID }: Props) {
  const { t } = useTranslation(['video', 'common'])
  const failure = useFailure()
  const leave = () => (hasScreenBelow(navigation) ? navigation.goBack() : navigation.replace('Library'))
  return (
    <StyledSafeAreaView edges={['top']} style={styles.screen} testID={testID}>
      <View style={styles.header}>
        <IconButton icon={BackIcon} label={t('common:buttons.back')} onPress={leave} />
        <AppText variant="heading" accessibilityRole="header" numberOfLines={1} center style={styles.title}>
          {title}
        </AppText>
      </View>
      {tabs}
      {state.hasFailed ? (
        <EmptyState icon={ClapperboardIcon} title={t('library.failed')} text={failure.text}>
          <Button title={t('library.tryAgain')} onPress={state.refresh} />
        </EmptyState>
      ) : !state.library ? (
        <View style={styles.waiting}>
          <LoadingDots />
          <AppText variant="label" color="inkSoft">
            {t('library.loading')}
          </AppText>
        </View>
      ) : (
        <ScrollView
          refreshControl={<RefreshControl refreshing={state.isRefreshing} onRefresh={state.refresh} />}
          contentContainerStyle={styles.rows}
        >
          {children.length > 0 ? children : <EmptyState icon={ClapperboardIcon} title={t('library.empty')} />}
        </ScrollView>
      )}
    </StyledSafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.white },
  header: { height: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.sm },
  title: { flex: 1, marginRight: touchTarget },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
  rows: { flexGrow: 1, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: tabBarHeight + spacing.huge },
})
