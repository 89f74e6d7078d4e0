import type { Session, User } from '@supabase/supabase-js'
import { create } from 'zustand'
import type { UserProfile } from '@/core/recordSchemas'
import { NoLocalSessionError } from '@/core/responseValidation'
import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { SupabaseService } from '@/core/supabaseService'
import { network } from '@/platform/network'
import { messageOf } from './messageOf'

export type AuthFields = {
  user: User | null
  session: Session | null
  isAuthLoading: boolean
  authError: string | null
  biometricEnabled: boolean
}

export type AppStoreState = AuthFields & {
  isLoading: boolean
  isAuthenticated: boolean
  userProfile: UserProfile | null
  isProfileLoading: boolean
  profileError: string | null
  /** Epoch milliseconds of the last replacement of `userProfile`. */
  profileLastUpdated: number | null

  setAuthState(fields: Partial<AuthFields>): void
  setUser(user: User | null): void
  setSession(session: Session | null): void
  setAuthLoading(value: boolean): void
  setAuthError(value: string | null): void
  setBiometricEnabled(value: boolean): void
  clearAuthState(): void

  setUserProfile(profile: UserProfile): void
  setProfileLoading(value: boolean): void
  setProfileError(value: string | null): void
  setLoading(value: boolean): void
  /** Serves a profile younger than `reuseMs` (3 seconds) and shares a load under way, unless forced. */
  loadUserProfile(options?: { force?: boolean; reuseMs?: number }): Promise<UserProfile | null>
  updateUserProfile(
    updates: Parameters<typeof SupabaseService.updateUserProfile>[0],
  ): Promise<UserProfile | null>
  clearUserProfile(): void
}

/** Known from the first frame on, before the session has been read and the profile is there. */
export const selectLearnerId = ({ userProfile, user, isAuthLoading }: AppStoreState): string | undefined =>
  userProfile?.id ?? user?.id ?? (isAuthLoading ? readStoredSession()?.user.id : undefined)

const REUSE_MS = 3000
const NO_PROFILE = {
  userProfile: null,
  profileError: null,
  profileLastUpdated: null,
  isProfileLoading: false,
}

type Load = { userId: string | null; forced: boolean; promise: Promise<UserProfile | null> }

/** Reads and replacements of the profile are numbered in the order they began; the newest wins. */
let started = 0
let applied = 0
/** The read that the others wait for: a profile that is set meanwhile doesn't end their waiting. */
let lastRead = 0
/** Grows when the held profile stops being anybody's: loads from before it are dropped. */
let era = 0
let inFlight: Load | null = null

export const useAppStore = create<AppStoreState>()((set, get) => {
  const userId = () => get().user?.id ?? null

  const dropLoads = () => {
    era += 1
    inFlight = null
  }

  const forgetProfile = () => {
    dropLoads()
    set(NO_PROFILE)
  }

  const hold = (profile: UserProfile | null, number: number) => {
    applied = number
    set({ userProfile: profile, profileLastUpdated: Date.now(), profileError: null })
  }

  /** A profile goes only with its account, unless somebody has taken it out. Making a new one finds out. */
  const replaceLost = async () => {
    const lost = get().userProfile
    return lost && lost.id === userId() ? SupabaseService.createUserProfileOnSignup(lost.id) : null
  }

  /** Reads the profile and keeps it, unless something newer is held by then. */
  const read = async (failure: string): Promise<UserProfile | null> => {
    started += 1
    const number = started
    lastRead = number
    const ownEra = era
    set({ isProfileLoading: true, profileError: null })
    try {
      const profile = (await SupabaseService.getUserProfile()) ?? (await replaceLost())
      const isOthers = profile !== null && userId() !== null && profile.id !== userId()
      if (era !== ownEra || isOthers) {
        throw new NoLocalSessionError('The account changed while its profile was loading')
      }
      if (number < applied) return get().userProfile
      hold(profile, number)
      return profile
    } catch (error) {
      if (era === ownEra && number > applied) set({ profileError: messageOf(error, failure) })
      throw error
    } finally {
      if (era === ownEra && number === lastRead) set({ isProfileLoading: false })
    }
  }

  /** A signed-in user other than the one before takes nothing over from him. */
  const setAuth = (fields: Partial<AuthFields>) => {
    const user = fields.user === undefined ? get().user : fields.user
    const session = fields.session === undefined ? get().session : fields.session
    const previous = get().user?.id ?? get().userProfile?.id
    const isOther = fields.user !== undefined && Boolean(previous) && previous !== user?.id
    if (isOther) dropLoads()
    // In one step: nobody may see the new user beside the old profile.
    set({ ...fields, isAuthenticated: Boolean(user && session), ...(isOther && NO_PROFILE) })
  }

  return {
    isLoading: false,
    user: null,
    session: null,
    isAuthenticated: false,
    isAuthLoading: true,
    authError: null,
    biometricEnabled: false,
    ...NO_PROFILE,

    setAuthState: setAuth,
    setUser: (user) => setAuth({ user }),
    setSession: (session) => setAuth({ session }),
    setAuthLoading: (isAuthLoading) => set({ isAuthLoading }),
    setAuthError: (authError) => set({ authError }),
    setBiometricEnabled: (biometricEnabled) => set({ biometricEnabled }),
    clearAuthState: () => {
      set({
        user: null,
        session: null,
        authError: null,
        isAuthenticated: false,
        isAuthLoading: false,
        biometricEnabled: false,
      })
      forgetProfile()
    },

    setUserProfile: (profile) => {
      // Before the session has been read, nobody else can be meant.
      const isEarly = userId() === null && get().isAuthLoading
      if (!isEarly && profile.id !== userId()) return
      started += 1
      hold(profile, started)
    },
    setProfileLoading: (isProfileLoading) => set({ isProfileLoading }),
    setProfileError: (profileError) => set({ profileError }),
    setLoading: (isLoading) => set({ isLoading }),

    loadUserProfile: async ({ force = false, reuseMs = REUSE_MS } = {}) => {
      const { userProfile, profileLastUpdated } = get()
      const isFresh = profileLastUpdated !== null && Date.now() - profileLastUpdated < reuseMs
      if (!force && userProfile && isFresh) return userProfile
      if (inFlight && inFlight.userId === userId() && (!force || inFlight.forced)) return inFlight.promise

      const load: Load = {
        userId: userId(),
        forced: force,
        promise: read('Failed to load user profile').finally(() => {
          if (inFlight === load) inFlight = null
        }),
      }
      inFlight = load
      return load.promise
    },

    updateUserProfile: async (updates) => {
      set({ isProfileLoading: true, profileError: null })
      try {
        await SupabaseService.updateUserProfile(updates)
      } catch (error) {
        set({ isProfileLoading: false, profileError: messageOf(error, 'Failed to update user profile') })
        throw error
      }
      return read('Failed to update user profile')
    },

    clearUserProfile: forgetProfile,
  }
})

// The authentication fields follow the backend's session.
SupabaseService.getClient().auth.onAuthStateChange((event, reported) => {
  // A start without a connection can't renew an ended token and reports nobody; the learner is still the same.
  const session = reported ?? (event === 'INITIAL_SESSION' ? readStoredSession() : null)
  useAppStore.getState().setAuthState({ session, user: session?.user ?? null, isAuthLoading: false })
})

// Nobody else asks again for a profile that couldn't be read.
network.onReconnect(() => {
  const { profileError, loadUserProfile } = useAppStore.getState()
  if (profileError !== null) void loadUserProfile().catch(() => {})
})
