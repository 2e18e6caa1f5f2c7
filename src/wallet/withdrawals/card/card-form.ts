import type { Id } from '@/domain/records/vocabulary';
import type { Withdrawal, WithdrawalStage } from '@/domain/records/wallet';

export interface WithdrawalPeer {
  id: Id;
  name: string;
}

/** What a captain does about a request; each resolves once it is recorded. */
export interface WithdrawalActions {
  onStage: (withdrawal: Withdrawal, stage: WithdrawalStage, note: string) => Promise<unknown>;
  onCancel: (withdrawal: Withdrawal, reason: string) => Promise<unknown>;
  onAssign: (withdrawal: Withdrawal, peer: WithdrawalPeer, note: string) => Promise<unknown>;
}

export type CardForm = 'none' | 'stage' | 'cancel' | 'assign' | 'deliver';

/** What the forms of a card share: one note, kept until something is recorded. */
export interface CardFormProps {
  w: Withdrawal;
  note: string;
  onNote: (note: string) => void;
  readonly: boolean;
  isWorking: boolean;
  onBack: () => void;
}
