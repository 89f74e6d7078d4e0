import { useEffect, useRef, useState } from 'react'
import { createFilm } from '@/platform/film'
import type { Film, FilmEvent, FilmOptions } from './types'

/** A film for the life of a component. `onEvent` may be a new function with every render. */
export function useFilm(options?: FilmOptions, onEvent?: (event: FilmEvent) => void): Film {
  const [film] = useState(() => createFilm(options))
  const listener = useRef(onEvent)
  const release = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    listener.current = onEvent
  })
  useEffect(() => {
    // In development an effect is ended and begun again at once; the film outlives that.
    clearTimeout(release.current)
    const stopListening = film.on((event) => listener.current?.(event))
    return () => {
      stopListening()
      film.pause()
      release.current = setTimeout(() => film.release())
    }
  }, [film])
  return film
}
