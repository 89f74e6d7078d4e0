import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilmView } from '@/platform/film'
import type { Film } from '@/platform/film/types'
import { ClockShade } from '@/ui/ClockShade'
import { Image } from '@/ui/Image'

/** Both films fill the screen; the one behind draws its first frame unseen. */
export const DramaVideoStage = memo(function DramaVideoStage({
  films,
  front,
  posterUrl,
}: {
  films: readonly [Film, Film]
  front: Film
  /** Lies behind both: a film that has not moved yet may draw nothing. */
  posterUrl: string | null | undefined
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
      {!!posterUrl && <Image source={posterUrl} style={StyleSheet.absoluteFill} />}
      {show(films[0])}
      {show(films[1])}
      <ClockShade />
    </View>
  )
})

const styles = StyleSheet.create({ stage: { ...StyleSheet.absoluteFill, zIndex: 0, pointerEvents: 'none' } })
