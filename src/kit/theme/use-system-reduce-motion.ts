import { useReducedMotion } from '@/platform/reduced-motion';

/** The device's own setting, followed live; false until the device has answered. */
export const useSystemReduceMotion = useReducedMotion;
