/*
 * Shows the tools for unsaved changes: a bar with a counter, rows comparing old and new values,
 * and a dot that marks pending work. One count drives the first bar and the dot, while two further
 * bars are pinned to zero and to a disabled eleven for comparison.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ChangeRow } from '@/kit/drafts/change-row';
import { ChangesBar } from '@/kit/drafts/changes-bar';
import { PendingDot } from '@/kit/drafts/pending-dot';
import { Press } from '@/kit/drafts/press';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

/**
 * The last entry has long texts on both sides to test wrapping, and it is also the row drawn
 * disabled, through its index of 2.
 */
const changes = [
  { key: 'theme', label: 'المظهر', before: 'أخضر', after: 'أزرق الساحل' },
  { key: 'sort', label: 'ترتيب الطلبات', before: 'الأحدث أولاً', after: 'حسب المنطقة ثم الأقرب موعداً' },
  {
    key: 'note',
    label: 'ملاحظة التسليم',
    before: 'اتصل قبل الوصول بعشر دقائق ولا تترك الطلب عند البوّاب',
    after: 'اتصل قبل الوصول بنصف ساعة، والدفع نقداً عند الباب',
  },
];

/**
 * The theme hook is called inline in the JSX for the dot's tile. That works because it runs once
 * on each render in the same order; it must not move into the map callback or behind a condition.
 */
function Changes() {
  // Starts at 2. Discard sets it to 0, which also turns the dot off, while review and the press at
  // the bottom both add one: from 2, discard then press gives 1 and the dot returns.
  const [count, setCount] = useState(2);
  return (
    <View style={{ gap: 20 }}>
      <ChangesBar
        count={count}
        onDiscard={() => setCount(0)}
        onReview={() => setCount(count + 1)}
        idle={<T size={13}>لم تغيّر شيئاً بعد</T>}
      />
      <ChangesBar
        count={0}
        onDiscard={() => undefined}
        onReview={() => undefined}
        idle={<T size={13}>لم تغيّر شيئاً بعد</T>}
        testID="idle"
      />
      <ChangesBar
        count={11}
        onDiscard={() => undefined}
        onReview={() => undefined}
        disabled
        testID="disabled"
      />
      <View style={{ gap: 8 }}>
        {changes.map((change, index) => (
          <ChangeRow
            key={change.key}
            change={change}
            index={index}
            onUndo={() => undefined}
            disabled={index === 2}
          />
        ))}
      </View>
      <View style={{ width: 96, height: 60, borderRadius: 16, backgroundColor: useUITheme().surfaceAlt }}>
        <PendingDot on={count > 0} testID="dot" />
      </View>
      <Press label="تغيير جديد" onPress={() => setCount(count + 1)} style={{ padding: 12 }}>
        <T center>تغيير جديد</T>
      </Press>
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'changes-bar', draw: () => <Changes /> }];
