import { useState } from 'react';
import type { CapturedReceipt, TakenNotice } from './captured-receipt';

/** One notice of a sheet: the picture that waits for its upload, then what the server has. */
export type NoticePhoto = ReturnType<typeof useNoticePhoto>;

export function useNoticePhoto() {
  const [value, onChange] = useState<CapturedReceipt | null>(null);
  const [taken, onTaken] = useState<TakenNotice | null>(null);
  const [isCameraOpen, onCamera] = useState(false);
  return { value, onChange, taken, onTaken, isCameraOpen, onCamera };
}
