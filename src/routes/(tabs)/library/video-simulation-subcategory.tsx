export { VideoSimulationSubcategoryDetail as default } from '@/simulation/screens/VideoSimulationSubcategoryDetail'
