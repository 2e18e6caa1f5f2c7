import { memo } from 'react';
import { sameValue } from '@/domain/draft-changes';
import { OrderCard } from '@/orders/card/order-card';

/** A refresh brings every order anew; only the cards that it changed are drawn again. */
export const SteadyCard = memo(OrderCard, sameValue);
