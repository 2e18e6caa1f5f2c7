/*
 * Copies an address and remembers for 1.6 seconds that it did, so the text can say so.
 */
import { announce } from '@/platform/announcements';
import { copyText } from '@/platform/clipboard';
import { haptic } from '@/platform/haptics';
import { useBriefly } from '@/ui/hooks/use-briefly';

export interface AddressCopy {
  /** What is copied: more than the card shows. */
  address: string;
  /** It was copied a moment ago. */
  copied: boolean;
  copyAddress: () => Promise<void>;
}

export function useAddressCopy(address: string, onError: (text: string) => void): AddressCopy {
  const [copied, markCopied] = useBriefly(1600, address);

  async function copyAddress() {
    // An empty address is reported without touching the clipboard. The announcement, the haptic
    // and the mark come after the clipboard has accepted the text, so a failed copy never looks
    // like a success.
    if (!address) return onError('لا يوجد عنوان مسجّل للنسخ');
    if (!(await copyText(address))) return onError('تعذّر النسخ');
    announce('تم نسخ العنوان');
    haptic('selection');
    markCopied();
  }

  return { address, copied, copyAddress };
}
