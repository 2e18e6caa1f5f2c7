import { useEffect, useRef, useState } from 'react';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import type { ShippingReceipt } from '@/domain/records/shipping';
import type { StepIssue } from '@/domain/shipping/step-form';
import { announce } from '@/platform/announcements';
import { inTime } from '@/shipping/in-time';
import { buzz } from '@/shipping/widgets/buzz';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { useShake } from '@/ui/motion/use-shake';
import type { StepPhase } from './step-phase';

export interface StepSuccess {
  label: string;
  /** The customer should hear of it: the sheet stays for that. */
  offer: boolean;
  receipt: ShippingReceipt | null;
}

interface Saving {
  phase: StepPhase;
  /** What is wrong with one field. */
  issue: StepIssue | null;
  /** Why the whole step failed. */
  message: string;
  success: StepSuccess | null;
}

const rest: Saving = { phase: 'idle', issue: null, message: '', success: null };

const TOO_LATE = 'TIMEOUT';
const ERROR_STAYS = 1600;

function failureText(failure: unknown): string {
  const message = failure instanceof Error ? failure.message : '';
  if (message === TOO_LATE) return 'تعذّر الحفظ: الاتصال بطيء. ما كتبته محفوظ، أعد المحاولة.';
  return message || 'تعذّر التنفيذ، أعد المحاولة.';
}

/** Why the step was not saved; nothing once it is. The work goes on after the sheet has stopped waiting for it. */
const failureOf = (work: () => Promise<unknown>): Promise<string> =>
  inTime(work(), shippingMotion.timeout, TOO_LATE).then(() => '', failureText);

/** Saves one step at a time; what was typed is none of its business, so no failure can lose it. */
export function useStepSave() {
  const begin = useNewestOnly();
  const isRunning = useRef(false);
  const footerShake = useShake();
  const fieldShake = useShake();
  const [saving, setSaving] = useState(rest);
  const { phase } = saving;

  useEffect(() => {
    if (phase !== 'error') return;
    const timer = setTimeout(() => setSaving((now) => ({ ...now, phase: 'idle' })), ERROR_STAYS);
    return () => clearTimeout(timer);
  }, [phase]);

  const fail = (message: string, issue: StepIssue | null = null) => {
    setSaving({ phase: 'error', issue, message: issue ? '' : message, success: null });
    footerShake.run();
    if (issue) fieldShake.run();
    buzz('error');
    announce(message);
  };

  const succeed = (success: StepSuccess, spoken?: string) => {
    setSaving({ ...rest, phase: 'success', success });
    buzz('success');
    announce(spoken ?? success.label);
  };

  const save = async (work: () => Promise<unknown>, onSaved: () => StepSuccess) => {
    if (isRunning.current) return;
    isRunning.current = true;
    const isShown = begin();
    setSaving({ ...rest, phase: 'saving' });
    const failure = await failureOf(work);
    isRunning.current = false;
    if (!isShown()) return;
    if (failure === '') succeed(onSaved());
    else fail(failure);
  };

  return {
    ...saving,
    footerShake: footerShake.x,
    fieldShake: fieldShake.x,
    save,
    fail,
    succeed,
    /** Nothing is wrong any more. */
    clear: () => setSaving((now) => ({ ...now, issue: null, message: '' })),
    clearIssue: () => setSaving((now) => (now.issue ? { ...now, issue: null } : now)),
    restart: () => setSaving(rest),
  };
}
