export { SimulationComplete as default } from '@/simulation/screens/SimulationComplete'
