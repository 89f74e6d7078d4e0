/*
 * Builds small boot data, reply options, teaching segments and rules for tests. A test passes what
 * matters to it and gets plain defaults for the rest.
 */
import type { SimulationBootData, SimulationOption, SimulationSegment } from '@/courses/simulationRecords'
import type { SimulationRules } from './simulationState'

/** Small simulations for the tests of the run. Segment n lasts from 4n to 4n + 4 seconds. */
export function bootOf(segments: Partial<SimulationSegment>[], more: Partial<SimulationBootData> = {}) {
  // Each segment's own fields are spread last, so a given `startTime` replaces the slot's but
  // leaves `speakTime` and `endTime` where they were. The last segment gets -1 as its next.
  const boot: SimulationBootData = {
    metadata: {
      characterName: 'Vezid',
      segments: segments.map((segment, index) => ({
        startTime: index * 4,
        speakTime: index * 4 + 3,
        endTime: index * 4 + 4,
        sentence: `line ${index}`,
        words: [],
        syllableTimings: [],
        nextOptions: [],
        nextSegmentId: index + 1 < segments.length ? index + 1 : -1,
        ...segment,
      })),
    },
    videoUrl: 'http://media/film.mp4',
    separatedAudioUrl: 'http://media/film.m4a',
    audioSource: 'separated_audio',
    isTeachingPrelesson: segments[0]?.kind === 'teaching',
    resolvedSceneId: null,
    sceneData: { introData: null, outroData: null },
    ...more,
  }
  return boot
}

/**
 * `replies(2, 5)` gives two options, "to 2" and "to 5", so a chosen label shows its target.
 */
export const replies = (...targets: number[]): SimulationOption[] =>
  targets.map((nextSegmentId) => {
    const sentence = `to ${nextSegmentId}`
    return { label: sentence, sentence, de: `nach ${nextSegmentId}`, words: [], nextSegmentId }
  })

/**
 * Sets no times, so inside `bootOf` the segment keeps its slot. Segments given the same `clip`
 * share both files.
 */
export const expressionOn = (clip: string): Partial<SimulationSegment> => ({
  kind: 'teaching',
  videoUrl: `http://media/${clip}.mp4`,
  separatedAudioUrl: `http://media/${clip}.m4a`,
})

export const rulesOf = (rules: Partial<SimulationRules> = {}): SimulationRules => ({
  isGuidedSceneEntry: false,
  skipSceneIntro: true,
  showTeachingStartScreen: false,
  asksAfterOutro: true,
  ...rules,
})
