import type { haptic as native } from './haptics';
import { requests } from './requests.web';

export const haptic: typeof native = (kind) => {
  requests.haptics.push(kind);
};
