export { SimulationComplete as default } from '@/roadmap/screens/SimulationComplete'
