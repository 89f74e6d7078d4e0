/** An episode may play the scene of a course: `plays: do-min-life-1 knock`. Its own lines come first. */
export function playScenes(stories) {
  for (const { parts, names } of stories) {
    for (const episode of parts.filter(({ fields }) => fields.plays)) {
      const [id, name] = episode.fields.plays
      const course = stories.find((story) => story.id === id)
      const scene = course?.parts.find((part) => part.kind === 'scene' && part.id === name)
      if (!scene) throw new Error(`${episode.id} plays "${id} ${name}", which is no scene`)
      for (const [who, called] of course.names) if (!names.has(who)) names.set(who, called)

      // What leads to the next scene ends the episode. A reply can do so only as the last thing said.
      const end = { type: 'end', next: episode.fields.next }
      const steps = scene.steps.map((step) => (step.to === 'next' ? end : step))
      // Where the learner spoke first, the same answer came to every reply. Here somebody has spoken already.
      if (steps[0].replies?.every(({ to }) => to)) steps.splice(1, 1)
      const last = steps.at(-1)
      if (last.replies?.every(({ to }) => to === 'next'))
        steps.splice(-1, 1, { ...last, replies: last.replies.map(({ text }) => ({ text })) })
      episode.steps.push(...steps, ...(last === end ? [] : [end]))
    }
  }
}
