import { useReducedMotion } from '@/platform/reduced-motion';

/** The phone's own setting, followed live. */
export const useSystemReducedMotion = useReducedMotion;
