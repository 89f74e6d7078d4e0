import { useTranslation } from 'react-i18next'
import { Button } from '@/ui/Button'
import type { ChatInteraction, ReplySuggestion } from '../model/runtime'
import { ClozeCard } from './ClozeCard'
import { LaterButton, NoticeCard } from './NoticeCard'
import { ReplySuggestions } from './ReplySuggestions'

type Props = {
  interaction: ChatInteraction
  showRoman: boolean
  onChoose: (reply: ReplySuggestion) => void
  onClozeHint: () => void
  onClozeDone: (sentence: string) => void
  onAllow: () => void
  onRemind: (defaultAt?: string) => void
  /** The chat goes on without what the card offers. */
  onPass: (card: 'permission' | 'reminder') => void
}

/** What the conversation waits for in place of a free reply. */
export function ChatPendingInteractionCard({ interaction, showRoman, ...on }: Props) {
  const { t } = useTranslation('common')
  if (interaction.type === 'choices')
    return <ReplySuggestions suggestions={interaction.choices} showRoman={showRoman} onChoose={on.onChoose} />
  if (interaction.type === 'cloze')
    return <ClozeCard cloze={interaction} onHint={on.onClozeHint} onDone={on.onClozeDone} />
  const isReminder = interaction.type === 'reminder'
  return (
    <NoticeCard
      title={t(isReminder ? 'chat.schedule.title' : 'chat.permission.title')}
      text={t(isReminder ? 'chat.schedule.description' : 'chat.permission.description')}
      testID={`chat-${interaction.type}`}
    >
      <Button
        title={t(isReminder ? 'chat.schedule.action' : 'chat.permission.grant')}
        onPress={() => (isReminder ? on.onRemind(interaction.defaultAt) : on.onAllow())}
        testID="btn-chat-card-accept"
      />
      <LaterButton
        title={t(isReminder ? 'chat.schedule.later' : 'chat.permission.later')}
        onPress={() => on.onPass(interaction.type)}
        testID="btn-chat-card-later"
      />
    </NoticeCard>
  )
}
