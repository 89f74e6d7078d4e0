import { useTranslation } from 'react-i18next'
import { IconButton } from '@/ui/IconButton'
import { semanticColors } from '@/ui/semanticColors'
import { SendIcon } from './look'

export function SendButton(props: { disabled: boolean; onPress: () => void; testID: string }) {
  const { t } = useTranslation('common')
  return (
    <IconButton
      {...props}
      icon={SendIcon}
      size={22}
      color={semanticColors.white}
      ground={semanticColors.point}
      label={t('chat.input.sendReply')}
    />
  )
}
