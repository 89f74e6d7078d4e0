import type { Destination } from '../model/decideItemPress'

export async function preloadBootData(destination: Destination): Promise<Destination> {
  return destination
}
