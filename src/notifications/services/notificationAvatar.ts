import { Asset } from 'expo-asset'
import { getCharacterFace } from '@/characters/characterFaces'
import { LoggerService } from '@/core/loggerService'
import type { NotificationContent } from '@/platform/notifications/types'

const files = new Map<string, string>()

async function resolveCharacterAvatarFileUri(characterKey: string): Promise<string | undefined> {
  const picture = getCharacterFace(characterKey)
  if (picture === undefined || files.has(characterKey)) return files.get(characterKey)
  try {
    const asset = Asset.fromModule(picture)
    if (!asset.localUri) await asset.downloadAsync()
    if (asset.localUri) files.set(characterKey, asset.localUri)
  } catch (error) {
    LoggerService.warn('notificationAvatar', 'Failed to resolve character avatar', {
      characterKey,
      error,
    })
  }
  return files.get(characterKey)
}

/** Never fails: without the picture a notification goes out all the same. */
export async function buildCharacterAvatarAttachment(
  characterKey: string | null | undefined,
): Promise<NotificationContent['picture']> {
  const url = characterKey && (await resolveCharacterAvatarFileUri(characterKey))
  return url ? { identifier: `character_avatar_${characterKey}`, url } : undefined
}
