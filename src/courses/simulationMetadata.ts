import { isConnectionFailure } from '@/core/connectionFailure'
import { LoggerService } from '@/core/loggerService'
import { reach } from '@/core/reach'
import { readRow } from '@/core/readRows'
import type { TranslationMap } from '@/core/records/course'
import { parseResponse } from '@/core/responseValidation'
import { anything, type Infer, list, number, optional, row, text } from '@/core/schema'
import { SimulationMedia } from '@/core/simulationMedia'
import { SupabaseService } from '@/core/supabaseService'
import type { SimulationData, SimulationHeader, SimulationMetadata } from './simulationRecords'
import { transformDataToMeta } from './simulationTransform'

const CATEGORY = 'VideoSimulationService'
const FILE_LIMIT_MS = 12_000
const COLUMNS =
  'id, data, title, video_filename, goal, goal_i18n, ai_role, ai_role_i18n, user_role, user_role_i18n, updated_at'

const SimulationRowSchema = row({
  id: text,
  data: anything,
  title: optional(text),
  video_filename: optional(text),
  goal: optional(text),
  goal_i18n: anything,
  ai_role: optional(text),
  ai_role_i18n: anything,
  user_role: optional(text),
  user_role_i18n: anything,
  updated_at: optional(text),
})

/** What would throw while it is drawn, or stop the film, if it had another form. */
const line = {
  sentence: optional(text),
  roman: optional(text),
  en: optional(text),
  words: optional(list(row({ word: text }))),
}
const SegmentSchema = row({
  ...line,
  startTime: number,
  endTime: number,
  nextOptions: optional(list(row(line))),
})
const SimulationDataSchema = row({
  segments: list(SegmentSchema),
  characterName: optional(text),
  teachingSegments: optional(list(SegmentSchema)),
  teachingGroupAssets: optional(list(row({ segments: optional(list(SegmentSchema)) }))),
})

export type SimulationBootRowPayload = {
  rawSimulation: Infer<typeof SimulationRowSchema>
  simulationData: SimulationData
}

function readDocument(stored: unknown): SimulationData {
  const document: unknown = typeof stored === 'string' ? JSON.parse(stored) : stored
  return parseResponse(SimulationDataSchema, document, `${CATEGORY}.data`) as SimulationData
}

const readSimulationRow = (videoId: string) =>
  readRow(
    SimulationRowSchema,
    SupabaseService.getClient().from('video_simulations').select(COLUMNS).eq('id', videoId),
    `${CATEGORY}.row`,
  )

export async function loadVideoSimulationBootRowPayload(videoId: string): Promise<SimulationBootRowPayload> {
  const rawSimulation = await readSimulationRow(videoId)
  if (!rawSimulation?.data) throw new Error('Simulation data not found')
  return { rawSimulation, simulationData: readDocument(rawSimulation.data) }
}

const translations = (value: unknown) => (value ?? undefined) as TranslationMap | undefined

/** What a simulation's row adds to its document. */
export const getSimulationHeader = (
  stored: SimulationBootRowPayload['rawSimulation'],
): SimulationHeader & Pick<SimulationMetadata, 'videoFilename' | 'updatedAt'> => ({
  title: stored.title ?? undefined,
  goal: stored.goal ?? undefined,
  goal_i18n: translations(stored.goal_i18n),
  aiRole: stored.ai_role ?? undefined,
  aiRole_i18n: translations(stored.ai_role_i18n),
  userRole: stored.user_role ?? undefined,
  userRole_i18n: translations(stored.user_role_i18n),
  videoFilename: stored.video_filename || null,
  updatedAt: stored.updated_at || undefined,
})

/** A simulation may have its document as a file instead of in its row. */
async function readFromStorage(videoId: string): Promise<SimulationMetadata | null> {
  const { response, content } = await reach(FILE_LIMIT_MS, async (signal) => {
    const response = await fetch(SimulationMedia.getStorageObjectUrl(`${videoId}.json`), { signal })
    return { response, content: await response.text() }
  })
  if (!response.ok) throw new Error(`Metadata fallback returned ${response.status}`)
  const document = readDocument(JSON.parse(content))
  const option = document.segments[0]?.nextOptions?.[0]
  if (option && 'sentence' in option && !('label' in option)) {
    return { ...transformDataToMeta(document), videoFilename: null }
  }
  LoggerService.warn(CATEGORY, 'Storage JSON does not match new data structure')
  return null
}

/** The whole simulation; null when it is gone or malformed. Throws when there is no connection to ask. */
export async function getSimulationMetadata(videoId: string): Promise<SimulationMetadata | null> {
  const stored = await readSimulationRow(videoId).catch((error: unknown) => {
    if (isConnectionFailure(error)) throw error
    LoggerService.warn(CATEGORY, 'Database error', { videoId, error })
    return null
  })
  try {
    if (!stored?.data) return await readFromStorage(videoId)
    return transformDataToMeta(readDocument(stored.data), getSimulationHeader(stored))
  } catch (error) {
    if (isConnectionFailure(error)) throw error
    LoggerService.warn(CATEGORY, 'Metadata not found for videoId', { videoId, error })
    return null
  }
}
