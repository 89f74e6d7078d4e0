import { BlurView } from 'expo-blur'
import { Pressable, StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { LinearGradient } from '@/ui/LinearGradient'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { shownText } from '../model/tutorSpeech'
import { tutorSpeechLayout } from '../model/tutorSpeechLayout'
import { Appear } from './Appear'
import { VEZID_TUTOR_IMAGE } from './tutor'

interface TutorSpeechSceneProps {
  message: string
  /** How many characters of it can be read. */
  shown: number
  name: string
  /** Everything is said: a press leads on. */
  isOver: boolean
  onPress: () => void
}

/** The tutor, as large as the screen, and a bubble that keeps its size while it fills with text. */
export function TutorSpeechScene({ message, shown, name, isOver, onPress }: TutorSpeechSceneProps) {
  const { width, height } = useAppWindow()
  const layout = tutorSpeechLayout(width, height)
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${name}: ${message}`}
      accessibilityLiveRegion="polite"
      onPress={onPress}
      style={styles.page}
      testID="step-tutor-speech"
    >
      <LinearGradient
        colors={['#FFFFFF', '#FFFFFF', '#FFDEE4']}
        locations={[0, 0.44235, 1]}
        style={StyleSheet.absoluteFill}
      />
      <Appear style={[styles.tutor, layout.picture]}>
        <Image
          source={VEZID_TUTOR_IMAGE}
          contentFit="cover"
          contentPosition="bottom"
          accessible={false}
          style={styles.closeUp}
        />
      </Appear>
      <View style={layout.aboveBubble} />
      <Appear place={6} style={layout.bubble}>
        <View style={[StyleSheet.absoluteFill, layout.corners, layout.shadow]} />
        <View style={[styles.ground, layout.corners]}>
          <BlurView intensity={28} tint="light" style={StyleSheet.absoluteFill} />
          <LinearGradient
            colors={['rgba(255, 255, 255, 0.98)', 'rgba(255, 255, 255, 0.8)']}
            style={StyleSheet.absoluteFill}
          />
        </View>
        <View style={[styles.speaker, layout.speaker]}>
          <AppText weight="semibold" color="white" style={layout.speakerText}>
            {name}
          </AppText>
        </View>
        <View style={layout.textArea}>
          <AppText weight="semibold" style={[layout.text, styles.invisible]}>
            {message}
          </AppText>
          {/* A screen reader would say it anew with each letter. */}
          <AppText aria-hidden weight="semibold" style={[layout.text, layout.textArea, styles.typed]}>
            {shownText(message, shown)}
          </AppText>
        </View>
        {isOver && (
          <Appear style={styles.onward}>
            <Svg width={14} height={9} viewBox="0 0 14 9">
              <Path
                d="M2 2l5 5 5-5"
                fill="none"
                stroke={semanticColors.point}
                strokeWidth={2.5}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            </Svg>
          </Appear>
        )}
      </Appear>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingBottom: spacing.md, overflow: 'hidden', userSelect: 'none' },
  tutor: { position: 'absolute', bottom: 0 },
  /** The drawing has a lot of room above the head. */
  closeUp: { position: 'absolute', bottom: 0, left: '-12%', width: '124%', height: '124%' },
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  speaker: { position: 'absolute', justifyContent: 'center', backgroundColor: semanticColors.greenDeep },
  invisible: { opacity: 0 },
  onward: { position: 'absolute', right: 14, bottom: 10 },
  typed: { position: 'absolute', left: 0, right: 0, top: 0 },
})
