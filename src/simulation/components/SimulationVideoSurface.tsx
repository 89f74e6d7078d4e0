import { memo, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilmView } from '@/platform/film'
import { ClockShade } from '@/ui/ClockShade'
import type { Projector } from '../services/projector'

/** The projector's films, filling the parent. The one that loads lies ready beneath the one that is seen. */
export const SimulationVideoSurface = memo(function SimulationVideoSurface({
  projector,
}: {
  projector: Projector
}) {
  const shown = useSyncExternalStore(projector.subscribe, projector.getShown)
  return (
    <View style={styles.surface}>
      {projector.films.map((film, slot) => (
        <FilmView
          key={slot}
          film={film}
          style={[StyleSheet.absoluteFill, film === shown && styles.front]}
          testID={film === shown ? 'video-view' : 'video-view-preload'}
        />
      ))}
      <ClockShade />
    </View>
  )
})

const styles = StyleSheet.create({
  surface: { ...StyleSheet.absoluteFill, zIndex: 0, pointerEvents: 'none' },
  front: { zIndex: 1 },
})
