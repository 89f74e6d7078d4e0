import { Linking } from 'react-native'
import { createAttribution } from './createAttribution'

export const attribution = createAttribution((openedLink) => {
  Linking.addEventListener('url', ({ url }) => openedLink(url))
  Linking.getInitialURL().then(
    (url) => url && openedLink(url),
    () => {},
  )
})
