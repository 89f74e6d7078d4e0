import { StyleSheet } from 'react-native'
import { MovingView, moving } from './moving'
import { semanticColors } from './semanticColors'
import { radius } from './tokens'

const KNOB = 26
const TRACK = { width: 52, height: 32 }

type SwitchTrackProps = { isOn: boolean; onColor?: string; offColor?: string }

/** The picture of a switch. The row around it takes the press and tells screen readers its state. */
export function SwitchTrack({
  isOn,
  onColor = semanticColors.greenSuccess,
  offColor = semanticColors.lineStrong,
}: SwitchTrackProps) {
  return (
    <MovingView style={[styles.track, turning, { backgroundColor: isOn ? onColor : offColor }]}>
      <MovingView
        style={[styles.knob, sliding, { transform: [{ translateX: isOn ? TRACK.width - TRACK.height : 0 }] }]}
      />
    </MovingView>
  )
}

const turning = moving({ transitionProperty: 'backgroundColor', transitionDuration: '200ms' })
const sliding = moving({ transitionProperty: 'transform', transitionDuration: '200ms' })

const styles = StyleSheet.create({
  track: { ...TRACK, borderRadius: radius.full, padding: (TRACK.height - KNOB) / 2 },
  knob: { width: KNOB, height: KNOB, borderRadius: radius.full, backgroundColor: semanticColors.white },
})
