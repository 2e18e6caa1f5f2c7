/*
 * Puts together an invoice of arrived goods in a sheet, to be kept as a draft or sent for review.
 * The draft lives in one state that starts from initial. Edits from the chosen lines, the gallery
 * and the scanner all go through change, and useSaving is given the same draft and setter. The
 * catalogue is requested here rather than in Catalog, because scanned codes are looked up in it
 * too; Catalog itself keeps only the search text and the category.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { CatalogProduct } from '@/domain/records/sale';
import type { StockInvoiceItem } from '@/domain/stock/stock-invoice';
import type { Resumed } from '@/stock/invoices/kept-draft';
import { BarcodeScanner } from '@/stock/scanner/barcode-scanner';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { Notice } from '@/ui/controls/notice';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { SearchField } from '@/ui/fields/search-field';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { Sheet } from '@/ui/sheet/sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ChosenLines } from './chosen-lines';
import { Gallery } from './gallery';
import { categoriesOf, matching, totalPieces, withPiece } from './invoice-lines';
import { scanProduct } from './scan-product';
import { type Saving, useSaving } from './use-saving';

const LONGEST_SEARCH = 120;

/**
 * Shown while arrived is set; if there are items on the draft, the footer adds that they are what
 * went beyond that invoice.
 */
const arrivedText = 'وصلت فاتورتك الأخيرة إلى الإدارة كما أرسلتها أول مرة.';

/**
 * What is not initial or close is collected in saving and passed on to useSaving as it is.
 */
interface Props extends Saving {
  initial: Resumed;
  close: () => void;
}

/** Lists the goods that arrived, for the administration to approve. */
export function InvoiceForm({ initial, close, ...saving }: Props) {
  const { s } = useTheme();
  // The state takes initial on the first render only, so another draft needs a newly mounted form.
  const [{ draft, arrived }, goOn] = useState(initial);
  const [isScanning, setScanning] = useState(false);
  // save(true) is the button that sends, which needs at least one item and is off while readonly.
  // save(false) is the one for a draft, held back only while a save is running.
  const { save, isSaving, error } = useSaving(draft, goOn, saving);
  const catalog = useAnswer('catalog', () => api.catalog());
  const { items } = draft;
  const { readonly } = saving;

  // Works on the items as they are when the update is applied, so quick presses and scans don't
  // overwrite each other. The new state consists of the draft alone: arrived is dropped, and its
  // notice goes away with the first edit.
  const change = (next: (lines: readonly StockInvoiceItem[]) => StockInvoiceItem[]) =>
    goOn(({ draft: now }) => ({ draft: { ...now, items: next(now.items) } }));
  const add = (product: CatalogProduct) => change((lines) => withPiece(lines, product));

  // While readonly, the chosen lines can still be corrected and kept as a draft, but the catalogue
  // takes no input. A running save locks both, and closing as well, so the draft can't be edited
  // here in the meantime.
  return (
    <>
      <Sheet
        title="إضافة فاتورة منتجات"
        testID="invoice-form"
        onClose={close}
        closeDisabled={isSaving}
        footer={
          <>
            <AlertLine text={error} />
            {arrived && (
              <Notice
                tone="success"
                icon="checkc"
                text={items.length > 0 ? `${arrivedText} بقي هنا ما زاد عليها.` : arrivedText}
              />
            )}
            <Text style={{ fontWeight: '700', textAlign: 'center' }}>
              {items.length > 0 ? `${items.length} صنف · ${totalPieces(items)} قطعة` : 'لم تختر منتجات بعد'}
            </Text>
            <View style={s.row}>
              <Button
                wraps
                label="إرسال للإدارة للمراجعة"
                disabled={isSaving || readonly || items.length === 0}
                onPress={() => save(true)}
                style={{ flex: 1 }}
              />
              <Button outline label="مسودة" disabled={isSaving} onPress={() => save(false)} />
            </View>
          </>
        }
      >
        <Text style={s.muted}>
          اختر من المعرض ما وصلك من بضاعة وحدّد عدده. تُرسل الفاتورة باسمك وتعتمدها الإدارة.
        </Text>
        <ChosenLines lines={items} disabled={isSaving} onChange={change} />
        <Catalog
          catalog={catalog}
          lines={items}
          disabled={isSaving || readonly}
          onAdd={add}
          onScan={() => setScanning(true)}
        />
      </Sheet>
      {isScanning && (
        <BarcodeScanner
          title="إضافة بالباركود"
          hint="كل مسح يضيف قطعة من المنتج إلى الفاتورة."
          onClose={() => setScanning(false)}
          onCode={async (code) => {
            // The catalogue may still be loading or may have failed when a code comes in, so its
            // error is handed over along with its products.
            const { answer, product } = scanProduct(code, {
              products: catalog.answer,
              error: catalog.error,
              lines: items,
            });
            // Adding goes through the same path as a press in the gallery. The scanner is not
            // closed here, so one code can follow another until onClose.
            if (product) add(product);
            return answer;
          }}
        />
      )}
    </>
  );
}

interface CatalogProps {
  /**
   * The type of the hook's result when its answer is a list of products, so it follows the hook if
   * that changes.
   */
  catalog: ReturnType<typeof useAnswer<CatalogProduct[]>>;
  lines: readonly StockInvoiceItem[];
  disabled: boolean;
  onAdd: (product: CatalogProduct) => void;
  onScan: () => void;
}

/** The ways to a product: by its name or code, by its barcode, by its category. */
function Catalog({ catalog, lines, disabled, onAdd, onScan }: CatalogProps) {
  const { s } = useTheme();
  const [search, setSearch] = useState('');
  // Null means that no category is chosen, which is also what the first chip of the strip sets.
  const [category, setCategory] = useState<string | null>(null);
  const { answer: products, error, again } = catalog;
  // Taken from the whole catalogue and not from the matches, so the strip stays the same while a
  // search is typed. It is empty until the products are there, and a single category gets no
  // strip, as there would be nothing to choose.
  const categories = categoriesOf(products ?? []);
  // The loading lines show only while there are neither products nor an error. Error and gallery
  // don't exclude each other: products that are at hand stay usable below a failure and its retry
  // button.
  return (
    <>
      <View style={s.row}>
        <SearchField
          label="بحث عن منتج"
          placeholder="ابحث بالاسم أو الرمز أو الباركود"
          maxLength={LONGEST_SEARCH}
          value={search}
          onChange={setSearch}
          disabled={disabled}
          style={{ flex: 1, minHeight: 56 }}
        />
        <Pressable
          role="button"
          aria-label="مسح باركود"
          aria-disabled={disabled}
          disabled={disabled}
          onPress={onScan}
          style={[s.iconButton, { width: 56, height: 56, opacity: disabled ? 0.45 : 1 }]}
        >
          <Icon name="scan" size={24} />
        </Pressable>
      </View>
      {categories.length > 1 && (
        <CategoryStrip categories={categories} chosen={category} onChoose={setCategory} />
      )}
      {!products && !error && <ListLoading label="جارٍ تحميل المعرض" lines={1} amount={false} />}
      {error !== '' && (
        <>
          <AlertLine text={error} />
          <Button outline label="إعادة المحاولة" onPress={() => void again()} />
        </>
      )}
      {products && (
        <Gallery
          products={matching(products, search, category)}
          lines={lines}
          disabled={disabled}
          onAdd={onAdd}
        />
      )}
    </>
  );
}

interface CategoryStripProps {
  categories: readonly string[];
  chosen: string | null;
  onChoose: (category: string | null) => void;
}

function CategoryStrip({ categories, chosen, onChoose }: CategoryStripProps) {
  const { colors } = useTheme();
  // The margin of -16 lets the strip run past the content on both sides, and the padding of 16
  // puts the first chip back in line with it. With "handled", a tap on a chip chooses it even
  // while the keyboard is open, instead of only closing the keyboard. The null put before the
  // categories becomes the chip for all products.
  return (
    <View style={{ marginHorizontal: -16 }}>
      <RtlStrip fade={colors.card} keyboardShouldPersistTaps="handled">
        <View style={{ flexDirection: 'row-reverse', gap: 8, paddingHorizontal: 16 }}>
          {[null, ...categories].map((category) => (
            <ChoiceChip
              key={category ?? ''}
              label={category ?? 'الكل'}
              on={category === chosen}
              onPress={() => onChoose(category)}
            />
          ))}
        </View>
      </RtlStrip>
    </View>
  );
}
