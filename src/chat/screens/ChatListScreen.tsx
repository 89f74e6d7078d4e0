import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ChatFormatSurveyModal } from '@/feedback/ChatFormatSurveyModal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { MessageIcon, OfflineIcon, SparklesIcon } from '@/ui/icons'
import { LockedToast } from '@/ui/LockedToast'
import { semanticColors } from '@/ui/semanticColors'
import { TextField } from '@/ui/TextField'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { WaitingPage } from '@/ui/WaitingPage'
import { ChatCard } from '../components/ChatCard'
import { FakeChatNotificationBanner } from '../components/FakeChatNotificationBanner'
import { LinkCard } from '../components/LinkCard'
import { dark, field, SearchIcon } from '../components/look'
import { Pills } from '../components/Pills'
import { StoryRequestModal } from '../components/StoryRequestModal'
import { type OpenChat, useChatList } from '../hooks/useChatList'
import type { ChatSection } from '../types'

const SECTIONS = ['characters', 'stories'] as const

type SectionProps = Pick<Props, 'section' | 'onChooseSection'> & { list: ReturnType<typeof useChatList> }

function Section({ list, section, onChooseSection }: SectionProps) {
  const { t } = useTranslation('common')
  const chats = list.chatsOf(section)
  const elsewhere = SECTIONS.find((other) => list.chatsOf(other).length > 0)
  if (list.isLoading) return <WaitingPage dark testID="chat-list-waiting" />
  if (list.error) {
    return (
      <EmptyState
        dark
        icon={OfflineIcon}
        title={t('chat.errorTitle')}
        text={t('chat.errorDescription')}
        testID="chat-list-error"
      >
        <Button title={t('waiting.retry')} onPress={list.retry} testID="btn-chat-list-retry" />
      </EmptyState>
    )
  }
  if (chats.length === 0) {
    return list.isSearching ? (
      <EmptyState dark icon={SearchIcon} title={t('chat.scenario.noMatch')} testID="chat-no-match">
        {elsewhere && (
          <Button
            title={t(`chat.sections.${elsewhere}.title`)}
            onPress={() => onChooseSection(elsewhere)}
            testID="btn-chat-match-elsewhere"
          />
        )}
      </EmptyState>
    ) : (
      <EmptyState
        dark
        icon={MessageIcon}
        title={t('chat.emptyTitle')}
        text={t('chat.emptyDescription')}
        testID="chat-empty"
      />
    )
  }
  return (
    <>
      <View>
        <AppText role="heading" variant="title" color="white">
          {t(`chat.sections.${section}.title`)}
        </AppText>
        <AppText variant="label" weight="regular" color="lineStrong">
          {t(`chat.sections.${section}.subtitle`)}
        </AppText>
      </View>
      {chats.map((chat) => (
        <ChatCard
          key={chat.sessionId}
          chat={chat}
          preview={list.previewOf(chat)}
          isFinished={list.isFinished(chat)}
          onOpen={() => list.open(chat)}
          onCall={() => list.call(chat)}
        />
      ))}
    </>
  )
}

type Props = { section: ChatSection; onChooseSection: (section: ChatSection) => void; onOpen: OpenChat }

export function ChatListScreen({ section, onChooseSection, onOpen }: Props) {
  const { t } = useTranslation('common')
  const top = useSafeAreaInsets().top + spacing.md
  const list = useChatList(section, onOpen)
  const { request, announced } = list
  return (
    <View style={[styles.page, { paddingTop: top }]} testID="screen-chat-list">
      <View style={styles.search}>
        <SearchIcon size={18} color={dark.hint} />
        <TextField
          value={list.search}
          placeholder={t('chat.scenario.searchPlaceholder')}
          aria-label={t('chat.scenario.searchPlaceholder')}
          placeholderTextColor={dark.hint}
          keyboardAppearance="dark"
          enterKeyHint="search"
          autoCorrect={false}
          onChangeText={list.setSearch}
          style={styles.input}
          testID="chat-list-search"
        />
      </View>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <LinkCard
          icon={SparklesIcon}
          title={t('chat.storyRequest.title')}
          subtitle={t('chat.storyRequest.subtitle')}
          onPress={request.open}
          testID="story-request-card"
        />
        <Pills
          pills={SECTIONS.map((key) => ({
            key,
            label: t(`chat.sections.${key}.title`),
            hasNews: list.hasNews(key),
          }))}
          chosen={section}
          onChoose={onChooseSection}
          testID="chat-section"
        />
        <Section list={list} section={section} onChooseSection={onChooseSection} />
      </ScrollView>
      {announced && (
        <FakeChatNotificationBanner
          chat={announced}
          preview={list.previewOf(announced)}
          top={top}
          onOpen={() => list.openAnnounced(announced)}
        />
      )}
      <LockedToast {...list.toast} t={t} topOffset={top} />
      <StoryRequestModal visible={request.visible} onClose={request.dismiss} onSubmit={request.submit} />
      <ChatFormatSurveyModal {...list.survey} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginHorizontal: spacing.screen,
    marginBottom: spacing.md,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    backgroundColor: semanticColors.nightSurface,
  },
  input: { ...field, flex: 1, minWidth: 0, height: touchTarget },
  content: { flexGrow: 1, gap: spacing.md, paddingHorizontal: spacing.screen, paddingBottom: spacing.xl },
})
