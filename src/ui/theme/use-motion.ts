/*
 * Reads from the shared context whether animations may run.
 */
import { useContext } from 'react';
import { UiContext } from './ui-context';

export const useMotion = (): boolean => useContext(UiContext).motion;
