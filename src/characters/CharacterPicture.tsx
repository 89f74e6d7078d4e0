import UserRound from 'lucide-react-native/icons/user-round'
import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Image } from '@/ui/Image'
import { icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { useRetriedPicture } from '@/ui/useRetriedPicture'
import { getCharacterAvatarAsset, getCharacterGround } from './characterAvatarAssets'

const PersonIcon = icon(UserRound)

interface CharacterPictureProps {
  characterKey: string | null | undefined
  /** Width; the height too unless `height` says otherwise. */
  size: number
  height?: number
  shape?: 'circle' | 'box'
  /** The character's own colour, or the one of the drawing. */
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
}

/** The drawing: 1080 × 1872, the middle of the face at 45 % of its height. */
const HEIGHT_BY_WIDTH = 1872 / 1080
const FACE = 0.444
/** How much wider than its frame the drawing is, so that head and shoulders fill it. */
const ZOOM = 1.32

/** Head and shoulders of a character on their colour; a person without a face while there is no picture. */
export function CharacterPicture({
  characterKey,
  size,
  height = size,
  shape = 'circle',
  backgroundColor,
  style,
}: CharacterPictureProps) {
  const source = getCharacterAvatarAsset(characterKey)
  const retried = useRetriedPicture()
  const [isMissing, setMissing] = useState(false)
  const pictureWidth = Math.min(size, height) * ZOOM
  const pictureHeight = pictureWidth * HEIGHT_BY_WIDTH
  return (
    <View
      accessible={false}
      style={[
        styles.frame,
        {
          width: size,
          height,
          borderRadius: shape === 'circle' ? size / 2 : 0,
          backgroundColor: backgroundColor ?? getCharacterGround(characterKey),
        },
        style,
      ]}
    >
      {source && (
        <Image
          key={retried.key}
          onError={() => {
            setMissing(true)
            retried.onError()
          }}
          onLoad={() => setMissing(false)}
          source={source}
          contentFit="cover"
          accessible={false}
          style={{
            position: 'absolute',
            width: pictureWidth,
            height: pictureHeight,
            left: (size - pictureWidth) / 2,
            top: height * 0.5 - pictureHeight * FACE,
          }}
        />
      )}
      {(!source || isMissing) && (
        <PersonIcon size={Math.min(size, height) * 0.54} color={semanticColors.inkFaint} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
})
