/*
 * Lays out the form fields in one column: search, text, numeric, error, note and disabled. The
 * inputs are controlled, so what is typed goes through the field's change handler into local state
 * and returns as its value. Starting values are chosen to show filled and empty looks side by
 * side.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { ascii } from '@/domain/digits';
import { NoteField } from '@/ui/fields/note-field';
import { SearchField } from '@/ui/fields/search-field';
import { TextField } from '@/ui/fields/text-field';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import type { Exhibit } from '../exhibit';

/**
 * Conversion has to come before the strip, because \D matches anything outside 0-9 and would
 * delete Arabic digits still in their own script. Text such as "12 kg" becomes "12", and text with
 * no digits becomes an empty string.
 */
const digitsOnly = (text: string) => ascii(text).replace(/\D/g, '');

/**
 * Puts a visible title above a field. The title is not linked to the input, so the field still
 * needs its own label.
 */
const Titled = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ gap: 6 }}>
    <Text style={{ fontWeight: '700' }}>{title}</Text>
    {children}
  </View>
);

function Fields() {
  const [name, setName] = useState('ليلى الحسن');
  // Backs the optional note, which starts empty so its placeholder shows. The disabled reference
  // field borrows this setter only to fill its required handler; its own value is a constant.
  const [empty, setEmpty] = useState('');
  const [quantity, setQuantity] = useState('12');
  const [amount, setAmount] = useState('1,250,000');
  const [note, setNote] = useState('الزبون يفضّل الاتصال بعد الخامسة، والبناء خلف الصيدلية.');
  const [search, setSearch] = useState('');
  const [found, setFound] = useState('شاي أخضر');
  return (
    <View style={{ gap: 14 }}>
      <SearchField label="ابحث عن منتج" value={search} onChange={setSearch} />
      <SearchField label="بحث في الجرد" value={found} onChange={setFound} />
      <Titled title="الاسم">
        <TextField label="الاسم" value={name} onChange={setName} />
      </Titled>
      <TextField label="ملاحظة" placeholder="ملاحظة (اختياري)" value={empty} onChange={setEmpty} />
      <Titled title="الكمية بالأرقام فقط">
        <TextField
          label="الكمية"
          inputMode="numeric"
          filter={digitsOnly}
          value={quantity}
          onChange={setQuantity}
        />
      </Titled>
      <Titled title="المبلغ الذي قبضته">
        <TextField error label="المبلغ" inputMode="decimal" value={amount} onChange={setAmount} />
        <AlertLine text="المبلغ أكبر من المطلوب" />
      </Titled>
      <NoteField label="ملاحظة لزميلك" value={note} onChange={setNote} />
      <TextField disabled label="المرجع" value="OV-DEP-57" onChange={setEmpty} />
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'fields', draw: () => <Fields /> }];
