import { Redirect, useLocalSearchParams } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppRoutingReady } from '@/core/appRoutingReady'
import { isQAHarnessEnabled } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { type RawRouteParams, readStringParam } from '@/navigation/routeParamReaders'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { DeadEnd } from '../components/DeadEnd'
import { buildQAScenarioUrlFromRouteParams } from '../model/links'
import { runQAScenarioFromUrl } from '../services/scenarioRunner'

/** Runs the scenario that its address names, once. In every build but "e2e" it leads into the app. */
export function QAScenarioRoute() {
  const params = useLocalSearchParams() as RawRouteParams
  const scenarioId = readStringParam(params.scenario)
  const url = buildQAScenarioUrlFromRouteParams(scenarioId, params)
  const { appRoutingReady } = useAppRoutingReady()
  const hasRun = useRef(false)
  const [problem, setProblem] = useState<string>()

  useEffect(() => {
    if (hasRun.current || !appRoutingReady || !url || !isQAHarnessEnabled()) return
    hasRun.current = true
    runQAScenarioFromUrl(url).then(
      (outcome) => {
        if (outcome === 'ignored') setProblem(`Unknown QA scenario: ${scenarioId}`)
        if (outcome === 'spent')
          setProblem('The tokens of this link were used before, and their session is gone.')
      },
      (error) => {
        LoggerService.error('QAScenarioRoute', 'Failed to process routed QA deep link', error)
        setProblem(messageOf(error))
      },
    )
  }, [appRoutingReady, url, scenarioId])

  if (!isQAHarnessEnabled()) return <Redirect href="/" />
  if (problem) return <DeadEnd title="The scenario did not open" text={problem} testID="qa-route-failed" />
  return (
    <View style={styles.page} testID="screen-qa-route">
      <AppText weight="semibold" color="inkFaint">
        Loading QA
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: semanticColors.white },
})
