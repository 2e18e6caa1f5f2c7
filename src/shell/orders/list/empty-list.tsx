/*
 * Tells a status without orders from a search without results. Only the search offers a way out:
 * its button clears the words and sets the list back to its first 100 orders.
 */
import type { Host } from '@/contract/host';
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';

export function EmptyList({ host: { search, set } }: { host: Host }) {
  if (!search.trim()) {
    return <Empty icon="inbox" title="لا توجد طلبات" detail="ستظهر طلبات هذه الحالة هنا عند توفرها." />;
  }
  return (
    <Empty icon="search" title="لا نتائج مطابقة" detail="جرّب اسمًا آخر أو رقم الموبايل أو رقم الطلب.">
      <Button outline label="مسح البحث" onPress={() => set({ search: '', listLimit: 100 })} />
    </Empty>
  );
}
