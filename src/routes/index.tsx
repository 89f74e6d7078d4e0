export { LaunchGate as default } from '@/shell/screens/LaunchGate'
