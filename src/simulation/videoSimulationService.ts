import { SimulationMedia } from '@/core/simulationMedia'
import { getSimulationMetadata } from '@/courses/simulationMetadata'
import * as boot from './services/simulationBoot'
import * as lists from './services/simulationLists'

export type { SimulationCategory, SimulationListItem, SimulationSubcategory } from './model/libraryLists'
export type { SimulationHydrateContext, SimulationOpenContext } from './services/simulationBoot'

/** Reads simulations from the backend: one to play, or all for a list. */
export const VideoSimulationService = { ...SimulationMedia, getSimulationMetadata, ...boot, ...lists }
