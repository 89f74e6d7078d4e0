import type { ReactNode } from 'react'

export interface CharacterSelectModalContentProps {
  content: ReactNode
  onClose: () => void
}

export function CharacterSelectModalContent({ content }: CharacterSelectModalContentProps) {
  return <>{content}</>
}
