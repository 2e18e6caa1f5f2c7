import { useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { Id } from '@/domain/records/vocabulary';

export type ProductSearch = ReturnType<typeof useProductSearch>;

/** The search for products to add. It loads them when it first opens; after a failure, when it opens again. */
export function useProductSearch(order: Id, readonly: boolean) {
  const [isOpen, setOpen] = useState(false);
  const [isWanted, setWanted] = useState(false);
  const [query, setQuery] = useState('');
  const { answer: products, error } = useAnswer(isWanted && !readonly ? order : null, () =>
    api.catalog(order),
  );

  return {
    isOpen,
    query,
    products,
    error,
    setQuery,
    open: () => {
      setOpen(true);
      setWanted(true);
    },
    close: () => {
      setOpen(false);
      setWanted(products !== undefined);
    },
    /** The captain found what they looked for. */
    finish: () => {
      setOpen(false);
      setQuery('');
    },
  };
}
