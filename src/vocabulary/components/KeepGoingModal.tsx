import flame from '@assets/flame.png'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { CardModal } from '@/ui/CardModal'
import { Image } from '@/ui/Image'
import { spacing } from '@/ui/tokens'

/** Between two batches. */
export function KeepGoingModal({ onDone, onKeepGoing }: { onDone: () => void; onKeepGoing: () => void }) {
  const { t } = useTranslation('review')
  const title = t('keepGoingModal.wannaKeepGoing')
  const [before, bold, after] = t('keepGoingModal.improveKorean').split(/<\/?bold>/)
  return (
    <CardModal visible label={title} onBack={onDone} testID="review-keep-going">
      <Image source={flame} style={styles.flame} />
      <AppText variant="heading" accessibilityRole="header" center>
        {title}
      </AppText>
      <AppText color="inkSoft" center style={styles.text}>
        {before}
        <AppText weight="bold" color="pointDeep">
          {bold}
        </AppText>
        {after}
      </AppText>
      <Button
        title={t('keepGoingModal.yeahKeepGoing')}
        onPress={onKeepGoing}
        testID="btn-review-keep-going"
      />
      <Button title={t('keepGoingModal.noDone')} kind="quiet" onPress={onDone} testID="btn-review-done" />
    </CardModal>
  )
}

const styles = StyleSheet.create({
  flame: { width: 88, height: 88, alignSelf: 'center' },
  text: { marginBottom: spacing.sm },
})
