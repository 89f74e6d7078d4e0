import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { EmptyState } from '@/ui/EmptyState'
import type { AppIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { useLibraryFloatingTabBarMetrics } from '../useLibraryFloatingTabBarMetrics'

export function NoLessonsYet({ icon }: { icon: AppIcon }) {
  const { t } = useTranslation('common')
  const { contentBottomInset } = useLibraryFloatingTabBarMetrics()
  return (
    <View style={[styles.page, { paddingBottom: contentBottomInset }]}>
      <EmptyState icon={icon} title={t('library.freestyle.empty')} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.white } })
