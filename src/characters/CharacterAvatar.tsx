import Repeat from 'lucide-react-native/icons/repeat'
import { useCallback, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { shadow } from '@/ui/tokens'
import { CharacterPicture } from './CharacterPicture'
import { CharacterSelectModal } from './CharacterSelectModal'
import { CharacterPicker } from './components/CharacterPicker'
import { useCharacter } from './useCharacter'

const SwitchIcon = icon(Repeat)
const SIZE = 52
const RING = 3

/** The face of the selected character; a press opens the picker. */
export function CharacterAvatar() {
  const { t } = useTranslation('auth')
  const { characters, selectedCharacterKey } = useCharacter()
  const [isPicking, setPicking] = useState(false)
  const close = useCallback(() => setPicking(false), [])
  const picker = useMemo(() => <CharacterPicker onClose={close} />, [close])
  const selected = characters.find(({ key }) => key === selectedCharacterKey)

  return (
    <>
      <PressableScale
        accessibilityLabel={[selected?.koreanName, t('koreanCharacter.title')].filter(Boolean).join(', ')}
        onPress={() => setPicking(true)}
        style={styles.button}
        testID="character-avatar"
      >
        <CharacterPicture
          characterKey={selectedCharacterKey}
          size={SIZE - 2 * RING}
          backgroundColor={selected?.thumbnailBackgroundColor}
        />
        <View style={styles.badge}>
          <SwitchIcon size={11} color="white" strokeWidth={3} />
        </View>
      </PressableScale>
      <CharacterSelectModal visible={isPicking} onClose={close} content={picker} />
    </>
  )
}

const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    borderWidth: RING,
    borderColor: '#FF8FA3',
    borderRadius: SIZE / 2,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  badge: {
    position: 'absolute',
    right: -5,
    bottom: -4,
    width: 22,
    height: 22,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.point,
  },
})
