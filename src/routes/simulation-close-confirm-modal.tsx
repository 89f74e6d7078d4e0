export { SimulationCloseConfirmModalRoute as default } from '@/shell/modals/SimulationCloseConfirmModalRoute'
