export { FakeIncomingCall as default } from '@/calls/screens/FakeIncomingCall'
