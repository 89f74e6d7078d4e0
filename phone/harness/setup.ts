import '../native'
import { takeFaults, watchAnimations, watchConsole, watchFocus } from './faults'

watchConsole()
watchAnimations()
watchFocus()

afterEach(() => expect(takeFaults()).toEqual([]))
