import { UserProfileOperations } from './backend/userProfile'

/** The backend as every other service uses it: one client, its session and the learner's profile. */
class SupabaseServiceClass extends UserProfileOperations {}

export const SupabaseService = new SupabaseServiceClass()
