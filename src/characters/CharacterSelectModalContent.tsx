import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { semanticColors } from '@/ui/semanticColors'

interface CharacterSelectModalContentProps {
  content: ReactNode
  onClose: () => void
}

export function CharacterSelectModalContent({ content }: CharacterSelectModalContentProps) {
  return <View style={styles.page}>{content}</View>
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.white } })
