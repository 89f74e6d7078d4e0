import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import type { AppIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'

interface TabIconProps {
  color: string
  size: number
  icon: AppIcon
}

export function TabIcon({ color, size, icon: Icon }: TabIconProps) {
  return (
    <View style={styles.box}>
      <Icon color={color} size={size} strokeWidth={2.4} />
    </View>
  )
}

export function TabIconWithCountBadge({ count, ...icon }: TabIconProps & { count: number }) {
  return (
    <View>
      <TabIcon {...icon} />
      {count > 0 && (
        <View style={styles.badge}>
          <AppText allowFontScaling={false} weight="bold" color="white" style={styles.count}>
            {count > 99 ? '99+' : count}
          </AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: -4,
    left: 18,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.tabBadge,
    pointerEvents: 'none',
  },
  count: { fontSize: 11, lineHeight: 18 },
})
