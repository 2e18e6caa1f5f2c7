import { useEffect, useState } from 'react';
import { api } from '@/core/backend/client';
import type { CatalogProduct } from '@/domain/records/sale';
import type { Id } from '@/domain/records/vocabulary';

export type ProductSearch = ReturnType<typeof useProductSearch>;

/** The search for products to add. It loads them when it first opens; after a failure, when it opens again. */
export function useProductSearch(order: Id, readonly: boolean) {
  const [isOpen, setOpen] = useState(false);
  const [query, setQuery] = useState('');
  const [products, setProducts] = useState<CatalogProduct[] | null>(null);
  const [error, setError] = useState('');
  const isLoading = isOpen && !readonly && products === null;

  useEffect(() => {
    if (!isLoading) return;
    let isAwaited = true;
    api.catalog(order).then(
      (loaded) => {
        if (!isAwaited) return;
        setProducts(loaded);
        setError('');
      },
      (failure: Error) => isAwaited && setError(failure.message),
    );
    return () => {
      isAwaited = false;
    };
  }, [order, isLoading]);

  return {
    isOpen,
    query,
    products,
    error,
    setQuery,
    open: () => setOpen(true),
    close: () => setOpen(false),
    /** The captain found what they looked for. */
    finish: () => {
      setOpen(false);
      setQuery('');
    },
  };
}
