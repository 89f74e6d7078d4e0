if (typeof window !== 'undefined' && !window.matchMedia) {
  window.matchMedia = (query) => ({
    matches: false,
    media: query,
    onchange: null,
    addEventListener() {},
    removeEventListener() {},
    addListener() {},
    removeListener() {},
    dispatchEvent: () => false,
  })
}

// Under jest the animation library hands its views props for its own matchers, and React complains of them.
const { error } = console
console.error = (...parts) => {
  if (!/^jest(Animated|Inline)/.test(String(parts[1]))) error(...parts)
}
