export { MeLayout as default } from '@/shell/tabs/MeLayout'
