export { VideoSimulation as default } from '@/simulation/screens/VideoSimulation'
