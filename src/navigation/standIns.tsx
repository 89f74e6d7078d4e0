/** A phone has all its screens, so there is nothing to wait for. */
export function useStandIns() {}
