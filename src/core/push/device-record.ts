import type { Id } from '@/domain/records/vocabulary';

/** This installation as the backend knows it, kept in the vault whoever is signed in. */
export interface DeviceRecord {
  id: Id;
  secret: string;
  token?: string;
  binding?: string;
  owner?: Id;
  /** An unbinding that the server has not confirmed: it is repeated before the next binding. */
  pendingUnbind?: boolean;
}

export interface PushDiagnostics {
  permission: string;
  bound: boolean;
  configured: boolean;
  preview: boolean;
  /** Epoch milliseconds; 0 when no message ever came. */
  lastReceivedAt: number;
}
