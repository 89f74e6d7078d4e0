export { Referral as default } from '@/shell/screens/Referral'
