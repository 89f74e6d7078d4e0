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

// Node 20 has no web socket of its own, and the backend client asks for one when it is made.
globalThis.WebSocket ??= require('ws')

// Under jest the animation library hands its views props for its own matchers, and React complains of them.
const { error } = console
console.error = (...parts) => {
  if (!/^jest(Animated|Inline)/.test(String(parts[1]))) error(...parts)
}
