import { Component, type ErrorInfo, Fragment, type ReactNode } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/i18n'
import { LoggerService } from '@/core/loggerService'
import { updates } from '@/platform/updates'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'

interface ErrorFallbackProps {
  error: Error
  isReloading: boolean
  reloadApp: () => void
}

interface Props {
  children: ReactNode
  fallback?: (props: ErrorFallbackProps) => ReactNode
}

interface State {
  error: Error | null
  isReloading: boolean
  /** Counts the fresh starts: a new number mounts everything below anew. */
  life: number
}

/** Catches what a screen throws and offers a fresh start. */
export class ErrorBoundary extends Component<Props, State> {
  state: State = { error: null, isReloading: false, life: 0 }

  static getDerivedStateFromError(thrown: unknown): Partial<State> {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown))
    return { error, isReloading: false }
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    LoggerService.error('ErrorBoundary', 'A screen failed', error, { componentStack })
    // The screen that failed may have been a dark one.
    StatusBar.setBarStyle('dark-content')
  }

  reloadApp = async () => {
    if (this.state.isReloading) return
    this.setState({ isReloading: true })
    try {
      await updates.restart()
    } catch (error) {
      // This build can't restart itself, so the app is mounted anew instead.
      if (updates.enabled) LoggerService.error('ErrorBoundary', 'Restart failed', error)
      this.setState(({ life }) => ({ error: null, isReloading: false, life: life + 1 }))
    }
  }

  render() {
    const { error, isReloading, life } = this.state
    if (!error) return <Fragment key={life}>{this.props.children}</Fragment>
    if (this.props.fallback) return this.props.fallback({ error, isReloading, reloadApp: this.reloadApp })
    return (
      <View style={styles.page} testID="error-screen">
        <AppText variant="title" center>
          {i18n.t('crash.title')}
        </AppText>
        <AppText color="inkSoft" center>
          {i18n.t('crash.text')}
        </AppText>
        <Button
          title={i18n.t(isReloading ? 'crash.reloading' : 'crash.reload')}
          disabled={isReloading}
          onPress={this.reloadApp}
          style={styles.button}
          testID="btn-reload-app"
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    padding: spacing.xl,
    gap: spacing.sm,
    backgroundColor: semanticColors.white,
  },
  button: { marginTop: spacing.xl },
})
