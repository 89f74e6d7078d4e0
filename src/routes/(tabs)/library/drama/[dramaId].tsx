export { DramaRoute as default } from '@/drama/screens/DramaRouteScreen'
