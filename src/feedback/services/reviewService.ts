import { shouldDisableNonDeterministicUi } from '@/core/buildEnv'
import { createTurns } from '@/core/createTurns'
import { LoggerService } from '@/core/loggerService'
import { openStore } from '@/platform/keyValueStore'
import { storeReview } from '@/platform/storeReview'
import type { ReviewPromptResult, ReviewTrigger } from '../types'

const CATEGORY = 'ReviewService'
const DAY_MS = 86_400_000
const COOLDOWN_MS = 7 * DAY_MS

const REVIEW_STORAGE_KEYS = {
  LAST_PROMPT_TIMESTAMP: 'review.last_prompt_timestamp',
  TOTAL_PROMPT_COUNT: 'review.total_prompt_count',
}

type Reason = ReviewPromptResult['reason']

const OUTCOMES: Record<Reason, string> = {
  prompted: 'Review prompted successfully',
  api_unavailable: 'Review skipped: API unavailable',
  already_prompted_session: 'Review skipped: Already prompted this session',
  cooldown_active: 'Review skipped: Cooldown active',
}

/** The store's question for a rating: once in a run of the app at most, and once in seven days. */
export class ReviewService {
  private static instance: ReviewService | undefined
  private readonly store = openStore('review-storage')
  private wasShown = false
  private availability: Promise<boolean> | undefined
  private readonly inTurn = createTurns()

  static getInstance(): ReviewService {
    ReviewService.instance ??= new ReviewService()
    return ReviewService.instance
  }

  /** Never fails. A request waits for the one before it, so that two can't both ask. */
  requestReview(trigger: ReviewTrigger): Promise<ReviewPromptResult> {
    return this.inTurn(() => this.attempt(trigger))
  }

  async canShowReview(): Promise<boolean> {
    return (await this.findObstacle()) === null
  }

  private async attempt({ type }: ReviewTrigger): Promise<ReviewPromptResult> {
    const sessionShown = this.wasShown
    if (shouldDisableNonDeterministicUi()) {
      LoggerService.info(CATEGORY, `Review skipped: disabled for deterministic test environment (${type})`)
      return this.resultOf('api_unavailable', sessionShown)
    }
    try {
      const reason = (await this.findObstacle()) ?? 'prompted'
      if (reason === 'prompted') {
        await storeReview.request()
        this.record()
      }
      const result = this.resultOf(reason, sessionShown)
      const { daysSinceLastPrompt } = result.analyticsContext
      LoggerService.info(CATEGORY, `${OUTCOMES[reason]} (${type})`, { daysSinceLastPrompt })
      return result
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error requesting review', error)
      return this.resultOf('api_unavailable', sessionShown)
    }
  }

  private async findObstacle(): Promise<Reason | null> {
    this.availability ??= storeReview.available().catch((error: unknown) => {
      LoggerService.error(CATEGORY, 'Error checking review availability', error)
      return false
    })
    if (!(await this.availability)) return 'api_unavailable'
    if (this.wasShown) return 'already_prompted_session'
    const lastAt = this.read(REVIEW_STORAGE_KEYS.LAST_PROMPT_TIMESTAMP)
    return lastAt !== undefined && Date.now() - lastAt < COOLDOWN_MS ? 'cooldown_active' : null
  }

  private resultOf(reason: Reason, sessionShown: boolean): ReviewPromptResult {
    const prompted = reason === 'prompted'
    const lastAt = this.read(REVIEW_STORAGE_KEYS.LAST_PROMPT_TIMESTAMP)
    return {
      prompted,
      reason,
      lastPromptedAt: prompted ? Date.now() : lastAt,
      ...(reason === 'cooldown_active' && { nextAvailableAt: lastAt ? lastAt + COOLDOWN_MS : Date.now() }),
      analyticsContext: {
        canShow: prompted,
        daysSinceLastPrompt: lastAt === undefined ? null : Math.floor((Date.now() - lastAt) / DAY_MS),
        totalPromptCount: this.read(REVIEW_STORAGE_KEYS.TOTAL_PROMPT_COUNT) ?? 0,
        sessionShown,
      },
    }
  }

  private read(key: string): number | undefined {
    try {
      const value = Number.parseInt(this.store.getString(key) ?? '', 10)
      return Number.isNaN(value) ? undefined : value
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error reading review history', error)
      return undefined
    }
  }

  private record(): void {
    this.wasShown = true
    try {
      const count = this.read(REVIEW_STORAGE_KEYS.TOTAL_PROMPT_COUNT) ?? 0
      this.store.set(REVIEW_STORAGE_KEYS.LAST_PROMPT_TIMESTAMP, String(Date.now()))
      this.store.set(REVIEW_STORAGE_KEYS.TOTAL_PROMPT_COUNT, String(count + 1))
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error recording review prompt', error)
    }
  }
}
