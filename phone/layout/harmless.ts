/** Findings that are meant so, or in which this tool is wrong. */
const harmless: RegExp[] = [
  // It comes over whatever is on screen, and can be sent away.
  /fake-(incoming-)?call-(banner|banner-\w+)( .*)? lies over /,
  // The hint leaves with the first touch.
  /drama-study-mode-coach lies over /,
  // A menu opens over what it is about.
  /clip-filter-(menu|option-\S+) lies over /,
  // A list shows how something begins; what it opens shows all.
  / in (chat-list-card|btn-(course-roadmap-item|simulation-complete-next)|drama-detail-episode)-\S+ is shortened$/,
  // An address may be as long as it likes.
  /^"[^" ]+@[^"]+".* is shortened$/,
]

export const isHarmless = (fault: string) => harmless.some((meant) => meant.test(fault))
