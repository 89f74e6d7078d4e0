import { ArchiveOperations } from './backend/archive'

/** The backend as every other service uses it: one client, its session and the learner's profile. */
class SupabaseServiceClass extends ArchiveOperations {}

export const SupabaseService = new SupabaseServiceClass()
