/*
 * Lists the follow-up modes in the order shown, and the one that counts while none is set.
 */
import type { FollowupMode } from '@/domain/records/followup';

interface Mode {
  key: FollowupMode;
  label: string;
  /** What the server does in it. */
  detail: string;
}

/**
 * The label of this mode calls it the default, so both must change together.
 */
export const usualMode: FollowupMode = 'balanced';

export const modes: readonly Mode[] = [
  { key: 'quiet', label: 'هادئ', detail: 'التذكير الذي تختاره وملخص يومي' },
  {
    key: 'balanced',
    label: 'متوازن · الافتراضي',
    detail: 'التذكير، ومتابعة واحدة بعد 30 دقيقة إن بقي مستحقاً، وملخص يومي',
  },
  {
    key: 'intense',
    label: 'مكثف',
    detail: 'المتوازن وتنبيه عند بداية فترة التوصيل إن بقي الطلب مؤجلاً',
  },
];
