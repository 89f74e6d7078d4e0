export { QAScenario as default } from '@/qa/screens/QAScenario'
