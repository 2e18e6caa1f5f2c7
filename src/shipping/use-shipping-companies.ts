import type { ShippingCompanies } from '@/contract/shipping-due';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';

const none: ShippingCompanies = {};

/** The carrier companies by id, loaded each time this is enabled; `askIfMissing` makes up for a failed load. */
export function useShippingCompanies(enabled: boolean) {
  const { answer, error, again } = useAnswer(
    enabled ? 'companies' : null,
    async (): Promise<ShippingCompanies> =>
      Object.fromEntries(((await api.shippingCompanies()) ?? []).map((company) => [company.id, company])),
  );
  return {
    companies: answer ?? none,
    askIfMissing: () => {
      if (error !== '') void again();
    },
  };
}
