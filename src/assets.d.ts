/// <reference types="expo/types" />

declare module '*.css'
declare module '*.woff2' {
  const source: string
  export default source
}
declare module '*.wav' {
  const source: number
  export default source
}
declare module '*.mp3' {
  const source: number
  export default source
}
declare module '*.webp' {
  const source: number
  export default source
}
declare module '*.png' {
  const source: number
  export default source
}
declare module 'react-dom' {
  export function createPortal(
    children: import('react').ReactNode,
    container: Element,
  ): import('react').ReactPortal
}
