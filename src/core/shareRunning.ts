/** Equal requests that run at the same time become one; nothing is remembered once it has settled. */
export function shareRunning<T>(running: Map<string, Promise<T>>, key: string, start: () => Promise<T>) {
  const known = running.get(key)
  if (known) return known
  const own = start()
  running.set(key, own)
  const forget = () => {
    if (running.get(key) === own) running.delete(key)
  }
  own.then(forget, forget)
  return own
}
