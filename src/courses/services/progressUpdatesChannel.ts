import type { RealtimeChannel } from '@supabase/supabase-js'
import { LoggerService } from '@/core/loggerService'
import type { ContentProgress } from '@/core/records/progress'
import { SupabaseService } from '@/core/supabaseService'
import { readProgressRows } from './contentProgressRows'

type Listener = {
  onUpdate: (progress: ContentProgress) => void
  /** Hears updates from now on, also after a connection that broke. What was written before has to be read. */
  onJoined?: () => void
}
type Open = { userId: string; channel?: RealtimeChannel; listeners: Set<Listener> }

const CATEGORY = 'ContentProgressService'

/** The backend client knows each channel name once, so all who listen share one channel. */
export class ProgressUpdatesChannel {
  private open: Open | null = null
  /** Joining and leaving take turns: whoever joins a name that is still being left hears nothing. */
  private turn: Promise<unknown> = Promise.resolve()

  subscribe(userId: string, listener: Listener): { unsubscribe: () => void } {
    // Of two learners only the one who came last can still be signed in.
    if (this.open && this.open.userId !== userId) this.close(this.open)
    const open = this.open ?? this.connect(userId)
    open.listeners.add(listener)
    return {
      unsubscribe: () => {
        open.listeners.delete(listener)
        if (open.listeners.size === 0) this.close(open)
      },
    }
  }

  private connect(userId: string): Open {
    const open: Open = { userId, listeners: new Set() }
    this.open = open
    this.takeTurn(() => {
      if (this.open === open) open.channel = this.join(open)
    })
    return open
  }

  private join({ userId, listeners }: Open): RealtimeChannel {
    return SupabaseService.getClient()
      .channel('user_content_progress')
      .on(
        'postgres_changes',
        { event: '*', schema: 'public', table: 'user_content_progress', filter: `user_id=eq.${userId}` },
        ({ new: row }) => {
          if (Object.keys(row).length > 0) this.announce(row, listeners)
        },
      )
      .on('system', {}, ({ status }) => {
        if (status === 'ok') for (const { onJoined } of listeners) onJoined?.()
      })
      .subscribe()
  }

  private announce(row: unknown, listeners: Set<Listener>): void {
    try {
      for (const progress of readProgressRows([row], 'ContentProgressService.realtimeUpdate')) {
        for (const { onUpdate } of [...listeners]) onUpdate(progress)
      }
    } catch (error) {
      LoggerService.error(CATEGORY, 'Skipped a progress update', error)
    }
  }

  private close(open: Open): void {
    if (this.open !== open) return
    this.open = null
    this.takeTurn(() => open.channel && SupabaseService.getClient().removeChannel(open.channel))
  }

  private takeTurn(step: () => unknown): void {
    this.turn = this.turn
      .then(step)
      .catch((error) => LoggerService.warn(CATEGORY, 'No progress updates', { error }))
  }
}
