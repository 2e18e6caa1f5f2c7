import type { Session } from '@supabase/supabase-js';

/** The signed-in user's session as the backend client keeps it; `expires_at` counts seconds. */
export type AuthSession = Session;
