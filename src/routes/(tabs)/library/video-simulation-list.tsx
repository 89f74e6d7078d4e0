export { VideoSimulationList as default } from '@/simulation/screens/VideoSimulationList'
