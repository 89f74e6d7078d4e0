import type { AudioPlayer, AudioSource, AudioStatus, CreateAudioPlayer } from './types'

/** A player that plays nothing: a test lets it finish, refuse or break. */
export type FakeAudioPlayer = AudioPlayer & {
  source: AudioSource | null
  status: AudioStatus
  calls: string[]
  /** How many of the next starts are refused. */
  refusals: number
  /** The file doesn't come: a start stays unanswered until the next pause. */
  isStalled: boolean
  released: boolean
  finish(): void
}

/** `jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))` */
export const players: FakeAudioPlayer[] = []

export const createAudioPlayer: CreateAudioPlayer = (source = null) => {
  const id = `fake-${players.length + 1}`
  let giveUp = () => {}
  const player: FakeAudioPlayer = {
    id,
    source,
    calls: [],
    refusals: 0,
    isStalled: false,
    released: false,
    status: {
      id,
      currentTime: 0,
      duration: 1,
      playbackState: 'ready',
      timeControlStatus: 'paused',
      reasonForWaitingToPlay: '',
      mute: false,
      playing: false,
      loop: false,
      didJustFinish: false,
      isBuffering: false,
      isLoaded: true,
      playbackRate: 1,
      shouldCorrectPitch: true,
    },
    get currentStatus() {
      act('status')
      return player.status
    },
    async play() {
      act('play')
      if (player.refusals > 0) {
        player.refusals -= 1
        throw new Error('refused')
      }
      if (player.isStalled) {
        change({ isBuffering: true })
        await new Promise<void>((_, reject) => {
          giveUp = () => reject(new Error('aborted'))
        })
      }
      change({ playing: true, didJustFinish: false })
    },
    pause() {
      act('pause')
      giveUp()
      change({ playing: false, isBuffering: false })
    },
    replace(next) {
      act('replace')
      player.source = next
      change({ playing: false, didJustFinish: false, currentTime: 0 })
    },
    async seekTo(seconds) {
      act(`seek ${seconds}`)
      change({ currentTime: seconds, didJustFinish: false })
    },
    setPlaybackRate: (playbackRate) => change({ playbackRate }),
    setVolume: () => {},
    setMuted: (mute) => change({ mute }),
    release() {
      player.released = true
    },
    finish: () => change({ playing: false, didJustFinish: true, currentTime: player.status.duration }),
  }
  const act = (call: string) => {
    if (player.released) throw new Error('shared object was already released')
    if (call !== 'status') player.calls.push(call)
  }
  const change = (changes: Partial<AudioStatus>) => {
    player.status = { ...player.status, ...changes }
  }
  players.push(player)
  return player
}

export const setAudioMode = async () => {}
