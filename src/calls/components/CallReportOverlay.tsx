import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { CALL_LEVEL } from '../model/callScript'
import type { CallSession } from '../model/callSession'
import { formatCallDuration } from '../model/durations'
import { dimmedLayer, fadeIn, whiteCard } from './look'

type Props = Pick<CallSession, 'completedCount' | 'durationSeconds' | 'isCompleted'> & { onDone: () => void }

/** A call that was hung up has reached no level. */
export function CallReportOverlay({ completedCount, durationSeconds, isCompleted, onDone }: Props) {
  const { t } = useTranslation('common')
  const tiles = [
    {
      name: 'duration',
      figure: formatCallDuration(durationSeconds),
      label: t('chat.call.practice.duration'),
    },
    { name: 'sentences', figure: completedCount, label: t('chat.call.practice.sentences') },
    ...(isCompleted ? [{ name: 'level', figure: CALL_LEVEL, label: t('chat.call.practice.level') }] : []),
  ]
  return (
    <AppModal visible onRequestClose={onDone} testID="call-practice-report">
      <MovingView style={[dimmedLayer, fadeIn]}>
        <View style={styles.card}>
          <AppText role="heading" variant="title" center>
            {t(isCompleted ? 'chat.call.practice.completeTitle' : 'chat.call.practice.endedTitle')}
          </AppText>
          <View style={styles.tiles}>
            {tiles.map(({ name, figure, label }) => (
              <View key={name} style={styles.tile}>
                <AppText variant="title" color="pointDeep" testID={`call-practice-report-${name}`}>
                  {figure}
                </AppText>
                <AppText variant="caption" color="inkSoft" center>
                  {label}
                </AppText>
              </View>
            ))}
          </View>
          <Button
            title={t('chat.call.practice.done')}
            accessibilityLabel={t('chat.call.practice.returnToChat')}
            onPress={onDone}
            testID="call-practice-done"
          />
        </View>
      </MovingView>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  card: { ...whiteCard, width: '100%', maxWidth: 360, gap: spacing.screen, padding: spacing.xl },
  tiles: { flexDirection: 'row', gap: spacing.sm },
  tile: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
  },
})
