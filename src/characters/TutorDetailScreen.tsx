import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { LegacyNavigation, LegacyRoute } from '@/navigation/legacyNavigationAdapter'
import type { TutorDetailParams } from '@/navigation/routeParamCoercion'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { BackIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { CharacterPicture } from './CharacterPicture'
import { getCharacterGround } from './characterAvatarAssets'
import { getCharacterDisplayDescription } from './getCharacterDisplayDescription'
import { useCharacter } from './useCharacter'
import { useCharacterAccess } from './useCharacterAccess'
import { useTagLine } from './useTagLine'

export interface TutorDetailScreenProps {
  navigation: Pick<LegacyNavigation, 'goBack'>
  route: LegacyRoute<TutorDetailParams>
}

/** One character at length. */
export function TutorDetailScreen({ navigation, route: { params } }: TutorDetailScreenProps) {
  const { t } = useTranslation('common')
  const { top, bottom } = useSafeAreaInsets()
  const { columnWidth } = useAppWindow()
  const { setCharacter, selectedCharacterKey } = useCharacter()
  const { characters, isCharacterLocked } = useCharacterAccess()
  const { quote, level, lessonCount, rating } = params
  // An address names the character at most: the roster knows the rest, and who may choose whom.
  const find = (wanted: string | null) => characters.find(({ key }) => key === wanted)
  const character = find(params.characterKey) ?? (params.koreanName ? undefined : find(selectedCharacterKey))
  const characterKey = character?.key ?? params.characterKey
  const koreanName = params.koreanName || character?.koreanName
  const romanName = params.romanName || character?.romanName
  const age = params.age || character?.age
  const tagLine = useTagLine(params.tags.length > 0 ? params.tags : (character?.tags ?? []))
  const ownDescription = params.description || (character && getCharacterDisplayDescription(character))
  const description = params.descriptionKey
    ? t(params.descriptionKey, { defaultValue: ownDescription ?? '' })
    : ownDescription
  const ground = params.backgroundColor || getCharacterGround(characterKey)
  const canSelect = character && characterKey !== selectedCharacterKey && !isCharacterLocked(character)
  const facts = [
    [t('tutorDetail.level'), level],
    [t('tutorDetail.lessons'), lessonCount],
    [t('tutorDetail.rating'), rating],
  ].filter(([, value]) => value !== undefined && value !== '')

  const select = () => {
    setCharacter(characterKey)
    navigation.goBack()
  }

  return (
    <View style={styles.page} testID="tutor-detail">
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + spacing.xxl }}>
        <View style={{ alignItems: 'center', backgroundColor: ground, paddingTop: top }}>
          <CharacterPicture
            characterKey={characterKey}
            shape="box"
            size={columnWidth}
            height={columnWidth * 0.86}
            backgroundColor={ground}
          />
        </View>
        <View style={styles.texts}>
          <AppText variant="title" accessibilityRole="header">
            {[koreanName, romanName].filter(Boolean).join(' ')}
          </AppText>
          {age ? <AppText color="inkSoft">{age}</AppText> : null}
          {description ? <AppText>{description}</AppText> : null}
          {quote ? (
            <View style={[styles.quote, { backgroundColor: ground }]}>
              <AppText weight="semibold">“{quote}”</AppText>
            </View>
          ) : null}
          {tagLine ? (
            <AppText variant="label" color="inkFaint">
              {tagLine}
            </AppText>
          ) : null}
          {facts.length > 0 && (
            <View style={styles.facts}>
              {facts.map(([name, value]) => (
                <View key={name} style={styles.fact}>
                  <AppText variant="heading">{value}</AppText>
                  <AppText variant="caption" color="inkSoft">
                    {name}
                  </AppText>
                </View>
              ))}
            </View>
          )}
          {canSelect && <Button title={t('tutorDetail.select')} onPress={select} />}
        </View>
      </ScrollView>
      <IconButton
        icon={BackIcon}
        label={t('buttons.back')}
        ground="rgba(255, 255, 255, 0.8)"
        onPress={() => navigation.goBack()}
        style={[styles.back, { top: top + spacing.sm }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.white },
  texts: { gap: spacing.md, padding: spacing.screen },
  quote: { padding: spacing.lg, borderRadius: radius.lg },
  facts: { flexDirection: 'row', gap: spacing.md },
  fact: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
  },
  back: { position: 'absolute', left: spacing.md },
})
