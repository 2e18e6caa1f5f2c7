import { createHash } from 'node:crypto';
import type { Id } from '@/domain/records/vocabulary';

/** The same id for the same name in every run, so that a stored session and links stay valid. */
export function stableId(name: string): Id {
  const digest = createHash('sha256').update(name).digest('hex');
  return [
    digest.slice(0, 8),
    digest.slice(8, 12),
    `4${digest.slice(13, 16)}`,
    `8${digest.slice(17, 20)}`,
    digest.slice(20, 32),
  ].join('-');
}
