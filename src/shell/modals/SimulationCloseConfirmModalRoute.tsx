import { SimulationCloseConfirmModalContent } from '@/lessons/SimulationCloseConfirmModalContent'
import { createModalRoute } from './createModalRoute'
import { sheetLooks } from './sheetLooks'

export const SimulationCloseConfirmModalRoute = createModalRoute(SimulationCloseConfirmModalContent, {
  immediate: ['onKeepGoing'],
  deferred: ['onQuit'],
  sheet: sheetLooks['simulation-close-confirm-modal'],
})
