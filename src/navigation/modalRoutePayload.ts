/** What a modal shows: its owner's latest properties, with callbacks that always reach the latest ones. */
export interface ModalRouteSnapshot<Props extends object = Record<string, unknown>> {
  visible: boolean
  contentProps: Props
}

/** The bridge between a modal component on a screen and the route that draws it. */
export interface ModalRoutePayload<Props extends object = Record<string, unknown>> {
  /** The same object until something changes. */
  getSnapshot(): ModalRouteSnapshot<Props>
  subscribe(listener: () => void): () => void
  /** The route went away without an answer. */
  closeFromRouteDismiss(): void
}

/** A payload that was read back after a restart has lost its functions and is of no use. */
export function asModalRoutePayload(payload: unknown): ModalRoutePayload | undefined {
  if (typeof payload !== 'object' || payload === null) return undefined
  const { getSnapshot, subscribe, closeFromRouteDismiss } = payload as Partial<ModalRoutePayload>
  const whole = [getSnapshot, subscribe, closeFromRouteDismiss].every((part) => typeof part === 'function')
  return whole ? (payload as ModalRoutePayload) : undefined
}
