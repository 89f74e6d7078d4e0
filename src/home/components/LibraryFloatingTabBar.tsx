import type { BottomTabBarProps } from 'expo-router/js-tabs'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { LIBRARY_FLOATING_TAB_BAR_HEIGHT } from '@/navigation/useLibraryFloatingTabBarMetrics'
import { AppText } from '@/ui/AppText'
import { type AppIcon, BackIcon, BookIcon, LanguagesIcon, MessagesIcon, PlayIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { shadow } from '@/ui/tokens'

/** Each tab is as wide as its name, and gets its part of the room that is left. */
const TABS: Record<string, { icon: AppIcon; weight: number }> = {
  alphabet: { icon: LanguagesIcon, weight: 1.08 },
  voca: { icon: BookIcon, weight: 0.82 },
  roleplay: { icon: MessagesIcon, weight: 1.35 },
  clip: { icon: PlayIcon, weight: 0.75 },
}

const TAB_ROOTS = ['/(tabs)/home', '/(tabs)/chat', '/(tabs)/me', '/(tabs)/story']

export const getLibraryBackHref = (returnTo: string | undefined): string =>
  returnTo !== undefined && TAB_ROOTS.includes(returnTo) ? returnTo : '/(tabs)/story'

interface LibraryFloatingTabBarProps extends BottomTabBarProps {
  bottomOffset: number
  /** Where the way back leads; it goes along from tab to tab. */
  returnTo: string
  onBack: () => void
}

export function LibraryFloatingTabBar({
  state,
  descriptors,
  emitter,
  bottomOffset,
  returnTo,
  onBack,
}: LibraryFloatingTabBarProps) {
  const { t } = useTranslation('common')
  return (
    <View style={[styles.area, { bottom: bottomOffset }]}>
      <View style={styles.pill}>
        <PressableScale
          accessibilityLabel={t('buttons.back')}
          hitSlop={8}
          onPress={onBack}
          style={styles.back}
          testID="library-tabs-back"
        >
          <View style={styles.backCircle}>
            <BackIcon size={24} color="#FFFFFF" />
          </View>
        </PressableScale>
        {Object.entries(TABS).map(([name, tab]) => {
          const route = state.routes.find((route) => route.name === name)
          if (!route) return null
          const { options, navigation } = descriptors[route.key]!
          const active = state.routes[state.index] === route
          const color = active ? '#FFFFFF' : '#8A90A0'
          const press = () => {
            const event = emitter.emit({ type: 'tabPress', target: route.key, canPreventDefault: true })
            if (!active && !event.defaultPrevented) navigation.navigate(route.name, { returnTo })
          }
          return (
            <PressableScale
              key={route.key}
              aria-pressed={active}
              hitSlop={8}
              onPress={press}
              onLongPress={() => emitter.emit({ type: 'tabLongPress', target: route.key })}
              style={[styles.tab, { flexGrow: tab.weight }]}
              testID={options.tabBarButtonTestID}
            >
              <View style={[styles.icon, !active && styles.dim]}>
                <tab.icon size={active ? 23 : 24} color={color} />
              </View>
              <AppText
                weight={active ? 'bold' : 'medium'}
                numberOfLines={1}
                maxFontSizeMultiplier={1.15}
                center
                style={[styles.label, { color }]}
              >
                {options.title ?? route.name}
              </AppText>
            </PressableScale>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, right: 0, paddingHorizontal: 10, pointerEvents: 'box-none' },
  pill: {
    height: LIBRARY_FLOATING_TAB_BAR_HEIGHT,
    padding: 4,
    borderRadius: LIBRARY_FLOATING_TAB_BAR_HEIGHT / 2,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#17181C',
    ...shadow.raised,
  },
  back: { width: 58, height: 58, alignItems: 'center', justifyContent: 'center' },
  backCircle: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#2E3038',
  },
  tab: { flexShrink: 1, height: 58, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  dim: { opacity: 0.58 },
  label: { marginTop: 3, fontSize: 11, lineHeight: 14 },
})
