import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { APP_FRAME_ID } from '@/platform/modal/appFrameId'
import { semanticColors } from '@/ui/semanticColors'
import { PhoneTextSize } from '@/ui/textSize'
import { useAppWindow } from '@/ui/useAppWindow'

/** On a wide window the app stands as a phone-shaped column on a quiet ground. */
export function AppFrame({ children }: { children: ReactNode }) {
  const { width, framed, fullHeight, wantedFontScale } = useAppWindow()
  return (
    <View style={[styles.ground, framed && styles.wideGround]}>
      <View
        nativeID={APP_FRAME_ID}
        style={[styles.column, framed && [styles.framed, { width, height: fullHeight }]]}
      >
        <PhoneTextSize value={wantedFontScale}>{children}</PhoneTextSize>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  wideGround: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#F3ECE9' },
  column: { flex: 1, backgroundColor: semanticColors.white },
  framed: {
    flexGrow: 0,
    flexShrink: 0,
    flexBasis: 'auto',
    borderRadius: 36,
    overflow: 'hidden',
    boxShadow: '0 0 0 1px rgba(45, 31, 31, 0.06), 0 24px 64px rgba(45, 31, 31, 0.16)',
  },
})
