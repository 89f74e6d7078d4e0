export { QAScenarioRoute as default } from '@/qa/screens/QAScenarioRoute'
