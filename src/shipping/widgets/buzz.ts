import { haptic } from '@/platform/haptics';

/** A sign for the finger at a step of a shipment, also where the captain wants no other haptics. */
export const buzz = (kind: 'select' | 'success' | 'error') => haptic(kind === 'select' ? 'selection' : kind);
