import type { SupplyRequest } from '@/domain/records/stock';

/** The name under which the printed request is shared. What came from the server can't lead out of its folder. */
export const supplyFileName = ({ request_no, created_at }: SupplyRequest): string =>
  `Olvessa-supply-${request_no}-${(created_at ?? '').slice(0, 10)}.pdf`.replace(/[^A-Za-z0-9._-]/g, '-');
