import { encodeWav } from './encodeWav'

/** A browser's own thread for sound hands the samples over. */
const WORKLET = `registerProcessor('capture', class extends AudioWorkletProcessor {
  process([[samples]]) {
    if (samples) this.port.postMessage(samples.slice())
    return true
  }
})`
const QUIET_DB = -50
const LOUD_DB = -14
const LOUD_VALUE = 6

/** Root mean square as the recogniser of a phone tells it: 0 is silence, 6 is loud. */
function getVolume(chunks: Float32Array[]): number {
  let sum = 0
  let count = 0
  for (const chunk of chunks) {
    for (const sample of chunk) sum += sample * sample
    count += chunk.length
  }
  const db = count === 0 || sum === 0 ? QUIET_DB : 10 * Math.log10(sum / count)
  return (LOUD_VALUE * (db - QUIET_DB)) / (LOUD_DB - QUIET_DB)
}

export type MicrophoneCapture = {
  /** Closes the microphone and gives what was recorded; null when that was nothing. */
  finish(): Uint8Array<ArrayBuffer> | null
}

/** Records from the microphone of a browser. Rejects when it can't be opened. */
export async function captureMicrophone(
  onVolume: (value: number) => void,
  intervalMs: number,
): Promise<MicrophoneCapture> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
  const close = () => stream.getTracks().forEach((track) => void track.stop())
  let context: AudioContext | undefined
  try {
    const opened = new AudioContext()
    context = opened
    const module = URL.createObjectURL(new Blob([WORKLET], { type: 'text/javascript' }))
    await opened.audioWorklet.addModule(module).finally(() => URL.revokeObjectURL(module))
    const node = new AudioWorkletNode(opened, 'capture')
    const chunks: Float32Array[] = []
    let told = 0
    node.port.onmessage = ({ data }: MessageEvent<Float32Array>) => chunks.push(data)
    opened.createMediaStreamSource(stream).connect(node)
    const timer = setInterval(() => {
      onVolume(getVolume(chunks.slice(told)))
      told = chunks.length
    }, intervalMs)
    return {
      finish() {
        clearInterval(timer)
        // Else the browser holds what was recorded for as long as the page lives.
        node.port.onmessage = null
        close()
        void opened.close()
        return chunks.length > 0 ? encodeWav(chunks, opened.sampleRate) : null
      },
    }
  } catch (error) {
    close()
    void context?.close()
    throw error
  }
}
