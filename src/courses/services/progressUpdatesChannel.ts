import type { RealtimeChannel } from '@supabase/supabase-js'
import { LoggerService } from '@/core/loggerService'
import type { ContentProgress } from '@/core/records/progress'
import { SupabaseService } from '@/core/supabaseService'
import { readProgressRows } from './contentProgressRows'

type Listener = (progress: ContentProgress) => void
type Open = { userId: string; channel: RealtimeChannel; listeners: Set<Listener> }

/** The backend client knows each channel name once, so all who listen share one channel. */
export class ProgressUpdatesChannel {
  private open: Open | null = null

  subscribe(userId: string, onUpdate: Listener): { unsubscribe: () => void } {
    // Of two learners only the one who came last can still be signed in.
    if (this.open && this.open.userId !== userId) this.close(this.open)
    const open = this.open ?? this.connect(userId)
    const listener: Listener = (progress) => onUpdate(progress)
    open.listeners.add(listener)
    return {
      unsubscribe: () => {
        open.listeners.delete(listener)
        if (open.listeners.size === 0) this.close(open)
      },
    }
  }

  private connect(userId: string): Open {
    const listeners = new Set<Listener>()
    const channel = SupabaseService.getClient()
      .channel('user_content_progress')
      .on(
        'postgres_changes',
        { event: '*', schema: 'public', table: 'user_content_progress', filter: `user_id=eq.${userId}` },
        ({ new: row }) => {
          if (Object.keys(row).length > 0) this.announce(row, listeners)
        },
      )
      .subscribe()
    this.open = { userId, channel, listeners }
    return this.open
  }

  private announce(row: unknown, listeners: Set<Listener>): void {
    try {
      for (const progress of readProgressRows([row], 'ContentProgressService.realtimeUpdate')) {
        for (const listener of [...listeners]) listener(progress)
      }
    } catch (error) {
      LoggerService.error('ContentProgressService', 'Skipped a progress update', error)
    }
  }

  private close(open: Open): void {
    if (this.open !== open) return
    this.open = null
    void SupabaseService.getClient().removeChannel(open.channel)
  }
}
