/*
 * Hands a recorded request on as a document made from HTML or as plain text. Both ways clear and
 * then fill the same `error`, so it tells of the latest attempt. They differ in how they fail: the
 * document's promise rejects as well, while the text way returns nothing and leaves its failure in
 * `error`.
 */
import { useState } from 'react';
import { messageOf } from '@/core/message-of';
import type { SupplyRequest } from '@/domain/records/stock';
import { shareDocument } from '@/platform/document';
import { links } from '@/platform/links';
import { share } from '@/platform/share';
import { supplyFileName } from '@/stock/supply-documents/supply-file-name';
import { supplyHtml } from '@/stock/supply-documents/supply-html';
import { supplyText } from '@/stock/supply-documents/supply-text';

export type Sharing = ReturnType<typeof useSharing>;

async function printAndShare(request: SupplyRequest, low: number) {
  const isShared = await shareDocument({
    name: supplyFileName(request),
    title: `طلب توريد #${request.request_no}`,
    html: supplyHtml(request, { low }),
  });
  // A plain false becomes an error here, so that `sharePdf` treats it like a document that could
  // not be made.
  if (!isShared) throw new Error('المشاركة غير متاحة على هذا الجهاز');
}

async function sendText(text: string) {
  // Encoded, since a line break or an "&" in the text would otherwise break the query.
  const link = `whatsapp://send?text=${encodeURIComponent(text)}`;
  // Falls back to the system's share sheet when no app on the device takes the link.
  await ((await links.canOpen(link)) ? links.open(link) : share.text(text));
}

/** Hands a request on to the supply officer. `low` is the number of pieces at which a product counts as low. */
export function useSharing(low: number) {
  const [error, setError] = useState('');
  return {
    error,
    /** Fails with what `error` tells. */
    sharePdf(request: SupplyRequest) {
      setError('');
      return printAndShare(request, low).catch((failure: unknown) => {
        setError(messageOf(failure, 'تعذّر إنشاء الملف'));
        throw failure;
      });
    },
    shareWhatsApp(request: SupplyRequest) {
      setError('');
      sendText(supplyText(request)).catch(() => setError('تعذّرت المشاركة. حاول مجدداً.'));
    },
  };
}
