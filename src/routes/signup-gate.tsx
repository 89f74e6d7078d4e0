export { SignupGate as default } from '@/auth/screens/SignupGate'
