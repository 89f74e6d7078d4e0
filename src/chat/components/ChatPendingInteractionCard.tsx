import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { isReminderByMorning } from '@/notifications/notificationService'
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

const TEXTS = {
  permission: { offer: 'chat.permission.description', accept: 'chat.permission.grant' },
  reminder: { offer: 'chat.schedule.description', accept: 'chat.schedule.action' },
  byMorning: { offer: 'chat.schedule.descriptionByMorning', accept: 'chat.schedule.actionByMorning' },
} as const

/** What the conversation waits for in place of a free reply. */
export function ChatPendingInteractionCard({ interaction, showRoman, ...on }: Props) {
  const { t } = useTranslation('common')
  const [isUsualByMorning] = useState(isReminderByMorning)
  if (interaction.type === 'choices')
    return <ReplySuggestions suggestions={interaction.choices} showRoman={showRoman} onChoose={on.onChoose} />
  if (interaction.type === 'cloze')
    return (
      <ClozeCard cloze={interaction} showRoman={showRoman} onHint={on.onClozeHint} onDone={on.onClozeDone} />
    )
  const isReminder = interaction.type === 'reminder'
  const texts =
    TEXTS[isReminder && !interaction.defaultAt && isUsualByMorning ? 'byMorning' : interaction.type]
  return (
    <NoticeCard
      title={t(isReminder ? 'chat.schedule.title' : 'chat.permission.title')}
      text={t(texts.offer)}
      testID={`chat-${interaction.type}`}
    >
      <Button
        title={t(texts.accept)}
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
