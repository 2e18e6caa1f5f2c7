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

/** Hands a request on to the supply officer. `low` is the number of pieces at which a product counts as low. */
export function useSharing(low: number) {
  const [error, setError] = useState('');
  return {
    error,
    /** Fails with what `error` tells. */
    async sharePdf(request: SupplyRequest) {
      setError('');
      try {
        const isShared = await shareDocument({
          name: supplyFileName(request),
          title: `طلب توريد #${request.request_no}`,
          html: supplyHtml(request, { low }),
        });
        if (!isShared) throw new Error('المشاركة غير متاحة على هذا الجهاز');
      } catch (failure) {
        setError(messageOf(failure, 'تعذّر إنشاء الملف'));
        throw failure;
      }
    },
    async shareWhatsApp(request: SupplyRequest) {
      setError('');
      const text = supplyText(request);
      const link = `whatsapp://send?text=${encodeURIComponent(text)}`;
      try {
        await ((await links.canOpen(link)) ? links.open(link) : share.text(text));
      } catch {
        setError('تعذّرت المشاركة. حاول مجدداً.');
      }
    },
  };
}
