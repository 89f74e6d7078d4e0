export { SimulationResult as default } from '@/simulation/screens/SimulationResult'
