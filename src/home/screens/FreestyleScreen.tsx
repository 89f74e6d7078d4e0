import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CharacterAvatar } from '@/characters/CharacterAvatar'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useLegacyNavigation } from '@/navigation/useLegacyRoute'
import { LibraryCourseDetailScreen } from '@/roadmap/CourseOverviewScreen'
import { semanticColors } from '@/ui/semanticColors'
import { LibraryVocaTab } from '@/vocabulary/LibraryVocaTab'
import { LearningStatus } from '../components/LearningStatus'
import { LibraryAlphabetBody } from '../components/LibraryAlphabetBody'

export type LibraryTab = 'cardlesson' | 'voca' | 'roleplaying' | 'clip'

interface FreestyleScreenProps {
  route: { params: { initialTab?: LibraryTab } }
  /** The clips; only their tab shows them. */
  clipContent?: ReactNode
  /** Points that the floating bar covers at the end of the screen. */
  bottomOverlayInset?: number
}

/** One tab of the library under the learner's level and streak. */
export function FreestyleScreen({ route, clipContent, bottomOverlayInset = 0 }: FreestyleScreenProps) {
  const { initialTab: tab = 'voca' } = route.params
  if (tab === 'clip')
    return <View style={[styles.clips, { paddingBottom: bottomOverlayInset }]}>{clipContent}</View>
  return (
    <View style={styles.screen}>
      <LearningStatus />
      {tab === 'cardlesson' && <LibraryAlphabetBody bottomOverlayInset={bottomOverlayInset} />}
      {tab === 'voca' && <VocaBody />}
      {tab === 'roleplaying' && <RolePlayBody bottomOverlayInset={bottomOverlayInset} />}
    </View>
  )
}

function VocaBody() {
  const navigation = useLegacyNavigation()
  const userId = useResolvedAuthUserId()
  return <LibraryVocaTab navigation={navigation} userId={userId} />
}

const OVERVIEW_ROUTE = { params: { hideBackButton: true } }

function RolePlayBody({ bottomOverlayInset }: { bottomOverlayInset: number }) {
  const navigation = useLegacyNavigation()
  return (
    <View style={styles.body}>
      <LibraryCourseDetailScreen
        navigation={navigation}
        route={OVERVIEW_ROUTE}
        bottomInset={bottomOverlayInset}
      />
      <View style={[styles.avatar, { bottom: bottomOverlayInset || 16 }]}>
        <CharacterAvatar />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.white },
  clips: { flex: 1, backgroundColor: '#030712' },
  body: { flex: 1 },
  avatar: { position: 'absolute', right: 16, zIndex: 10 },
})
