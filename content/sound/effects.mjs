/** Sound effects as sums of fading sines. Notes are MIDI numbers. */
const RATE = 44100
/** Partials as [multiple of the pitch, strength, share of the note's length it rings]. */
const TIMBRES = {
  bell: [
    [1, 1, 1],
    [2, 0.42, 0.7],
    [3, 0.16, 0.45],
    [4.2, 0.09, 0.28],
  ],
  wood: [
    [1, 1, 1],
    [3.93, 0.24, 0.24],
    [9.2, 0.05, 0.12],
  ],
  low: [
    [1, 1, 1],
    [2, 0.55, 0.9],
    [3, 0.35, 0.7],
    [5, 0.12, 0.5],
  ],
}
const run = (notes, step, length, timbre = 'bell', volume = 0.5) =>
  notes.map((note, i) => ({ start: i * step, note, length, timbre, volume }))
const chord = (start, notes, length) =>
  notes.map((note) => ({ start, note, length, timbre: 'bell', volume: 0.36 }))

/** Each effect: its length in seconds and its notes. */
export const EFFECTS = {
  chime: [0.16, run([88], 0, 0.16, 'wood')],
  correct: [0.55, run([79, 84], 0.1, 0.43)],
  wrong: [0.42, run([58, 54], 0.13, 0.28, 'low', 0.4)],
  recovery: [0.8, run([72, 76, 79], 0.09, 0.58)],
  milestone: [1.1, run([72, 76, 79, 84], 0.1, 0.78)],
  combo3: [0.7, run([76, 79, 83], 0.07, 0.54, 'wood')],
  combo5: [0.9, run([76, 79, 83, 88], 0.07, 0.68)],
  combomax: [1.4, [...run([72, 76, 79, 84, 88, 91], 0.07, 0.7), ...chord(0.48, [84, 88, 91], 0.9)]],
  complete: [1.9, [...run([67, 72, 76, 79], 0.12, 0.7), ...chord(0.52, [72, 76, 79, 84], 1.36)]],
  streak_yay: [
    1.8,
    [...run([72, 74, 76, 79, 84], 0.08, 0.5, 'wood'), ...chord(0.44, [76, 79, 84, 88], 1.34)],
  ],
  intro: [
    2.4,
    [...run([60, 67, 72], 0.18, 2), { start: 0.56, note: 79, length: 1.8, timbre: 'wood', volume: 0.35 }],
  ],
  alphabet_progress_fill: [
    0.65,
    run(
      Array.from({ length: 13 }, (_, i) => 67 + i),
      0.04,
      0.16,
      'wood',
    ),
  ],
}

/** One effect as a WAV file, 44.1 kHz, 16 bit, mono, its peak at −6 dB. */
export function renderEffect([seconds, notes]) {
  const wave = new Float64Array(Math.round(seconds * RATE))
  for (const { start, note, length, timbre, volume } of notes) {
    const pitch = 440 * 2 ** ((note - 69) / 12)
    const from = Math.round(start * RATE)
    const count = Math.round(length * RATE)
    for (let i = 0; i < count && from + i < wave.length; i++) {
      let sum = 0
      for (const [multiple, strength, ring] of TIMBRES[timbre]) {
        sum +=
          strength *
          Math.sin((2 * Math.PI * pitch * multiple * i) / RATE) *
          Math.exp((-5 * i) / RATE / (length * ring))
      }
      wave[from + i] += volume * sum * Math.min(1, i / 60, (count - i) / 500)
    }
  }
  const fadeOut = 800
  for (let i = 0; i < fadeOut; i++) wave[wave.length - 1 - i] *= i / fadeOut
  const peak = wave.reduce((highest, value) => Math.max(highest, Math.abs(value)), 0)
  const file = Buffer.alloc(44 + wave.length * 2)
  file.write('RIFF')
  file.writeUInt32LE(36 + wave.length * 2, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(RATE, 24)
  file.writeUInt32LE(RATE * 2, 28)
  file.writeUInt16LE(2, 32)
  file.writeUInt16LE(16, 34)
  file.write('data', 36)
  file.writeUInt32LE(wave.length * 2, 40)
  for (const [i, value] of wave.entries())
    file.writeInt16LE(Math.round((value / peak) * 0.5 * 32767), 44 + i * 2)
  return file
}
