import type { FramedScreen } from './screenScript'

/** The `screenLayout` of every navigator. A phone has all its screens, so there is nothing to wait for. */
export const frameScreen = ({ children }: FramedScreen) => children
