import { getDevicePushTokenAsync, getExpoPushTokenAsync } from 'expo-notifications'
import type { PushTokens } from './types'

export const pushTokens: PushTokens = {
  isSupported: true,
  product: async (projectId) => (await getExpoPushTokenAsync({ projectId })).data,
  async device() {
    const { data } = await getDevicePushTokenAsync()
    return (typeof data === 'string' && data) || null
  },
}
