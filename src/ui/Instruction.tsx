import { AppText, type AppTextProps } from './AppText'

/** The line that tells what to do on a card. It is quiet: what is asked stands out, not this. */
export function Instruction({ compact = false, ...rest }: AppTextProps & { compact?: boolean }) {
  return (
    <AppText
      variant={compact ? 'label' : 'body'}
      weight="medium"
      color="inkSoft"
      center
      accessibilityRole="header"
      {...rest}
    />
  )
}
