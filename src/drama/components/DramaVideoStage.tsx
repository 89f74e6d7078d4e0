import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilmView } from '@/platform/film'
import type { Film } from '@/platform/film/types'

/** Both films fill the screen; the one behind draws its first frame unseen. */
export const DramaVideoStage = memo(function DramaVideoStage({
  films,
  front,
}: {
  films: readonly [Film, Film]
  front: Film
}) {
  const show = (film: Film) => (
    <FilmView
      film={film}
      style={[StyleSheet.absoluteFill, { zIndex: film === front ? 1 : 0 }]}
      testID={film === front ? 'drama-video-view' : undefined}
    />
  )
  return (
    <View style={styles.stage}>
      {show(films[0])}
      {show(films[1])}
    </View>
  )
})

const styles = StyleSheet.create({ stage: { ...StyleSheet.absoluteFill, zIndex: 0, pointerEvents: 'none' } })
