import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { LoggerService } from '@/core/loggerService'
import { useAppStore } from '@/core/useAppStore'
import { AuthService } from '@/learner/authService'
import { useAuth } from '@/learner/useAuth'
import { confirmDialog } from '@/platform/dialog'
import { openPage } from '../openPage'

const CATEGORY = 'ProfileScreen'
/** Shown to a learner who has no address yet. */
const PROFILE_EMAIL_PLACEHOLDER = 'learner@zuvo.example'

export function useProfile() {
  const { t } = useTranslation('profile')
  const { user, isLoading, signOut } = useAuth()
  const profile = useAppStore((store) => store.userProfile)
  const isProfileLoading = useAppStore((store) => store.isProfileLoading)
  const [dialog, setDialog] = useState<'name' | 'coaching' | 'deletion' | null>(null)

  useFocusEffect(
    useCallback(() => {
      // A failure leaves what is shown; the store keeps its cause.
      useAppStore
        .getState()
        .loadUserProfile()
        .catch(() => undefined)
    }, []),
  )

  const wordsOf = (alert: string) => ({
    title: t(`alerts.${alert}.title`),
    text: t(`alerts.${alert}.message`),
  })
  const isConfirmed = async (alert: 'logout' | 'deleteAccount') =>
    (await confirmDialog({
      ...wordsOf(alert),
      buttons: [
        { key: 'stay', label: t(`alerts.${alert}.cancel`), style: 'cancel' },
        { key: 'leave', label: t(`alerts.${alert}.confirm`), style: 'destructive' },
      ],
    })) === 'leave'

  return {
    isLoading: isLoading || (isProfileLoading && !profile),
    displayName: profile?.display_name || t('header.defaultName'),
    email: user?.email || PROFILE_EMAIL_PLACEHOLDER,
    dialog,
    setDialog,

    async saveName(name: string) {
      try {
        await useAppStore.getState().updateUserProfile({ display_name: name })
        setDialog(null)
      } catch (error) {
        LoggerService.error(CATEGORY, 'Failed to update name', error)
        void confirmDialog(wordsOf('updateNameError'))
      }
    },
    openPage: (destination: Parameters<typeof openPage>[0]) => openPage(destination, CATEGORY),
    async logOut() {
      if (await isConfirmed('logout')) await signOut()
    },
    async askToDelete() {
      if (await isConfirmed('deleteAccount')) setDialog('deletion')
    },
    async deleteAccount() {
      try {
        if (await AuthService.deleteAccount('DELETE')) setDialog(null)
      } catch {
        void confirmDialog(wordsOf('deleteAccountError'))
      }
    },
  }
}
