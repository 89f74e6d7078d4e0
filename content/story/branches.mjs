/** What courses and dramas share: labels, replies, and the demand that every way leads somewhere. */

export function labelsOf({ id, steps }) {
  const labels = new Map()
  for (const [index, { type, label, replies }] of steps.entries()) {
    if (type === 'replies' && (replies.length < 2 || replies.length > 3))
      throw new Error(`${id}: a turn has two or three replies, unlike that of "${replies[0].text.ko}"`)
    if (type !== 'label') continue
    if (labels.has(label) || label === 'next') throw new Error(`${id}: the label "${label}" is taken`)
    labels.set(label, index)
  }
  return (label) => {
    if (!labels.has(label)) throw new Error(`${id}: there is no label "${label}"`)
    return labels.get(label)
  }
}

/** `ways[n]` lists where segment n leads, -1 for the end. All must be reached, and all must reach the end. */
export function needSoundWays(ways, nameOf) {
  const reach = (start, next) => {
    const found = new Set([start])
    for (const one of found) for (const other of next(one)) found.add(other)
    return found
  }
  const reached = reach(0, (index) => ways[index] ?? [])
  const ending = reach(-1, (to) => [...ways.keys()].filter((index) => ways[index].includes(to)))
  for (const index of ways.keys()) {
    if (!reached.has(index)) throw new Error(`nothing leads to ${nameOf(index)}`)
    if (!ending.has(index)) throw new Error(`no way leads from ${nameOf(index)} to the end`)
  }
}
