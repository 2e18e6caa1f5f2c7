import { useEffect, useState } from 'react';
import type { ShippingCompanies } from '@/contract/shipping-due';
import { api } from '@/core/backend/client';

/** The carrier companies by id, loaded each time this is enabled. */
export function useShippingCompanies(enabled: boolean): ShippingCompanies {
  const [companies, setCompanies] = useState<ShippingCompanies>({});

  useEffect(() => {
    if (!enabled) return;
    let isCurrent = true;
    api.shippingCompanies().then(
      (rows) => {
        if (isCurrent) setCompanies(Object.fromEntries((rows ?? []).map((company) => [company.id, company])));
      },
      () => undefined,
    );
    return () => {
      isCurrent = false;
    };
  }, [enabled]);

  return companies;
}
