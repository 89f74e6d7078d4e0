export const pad2 = (value: number) => String(value).padStart(2, '0')

export function formatCallDuration(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds))
  return `${Math.floor(whole / 60)}:${pad2(whole % 60)}`
}

export const formatAudioDuration = (seconds: number) => formatCallDuration(Math.round(seconds))
