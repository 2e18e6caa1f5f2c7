/*
 * Shows preference rows gathered in two groups: one with a choice and a switch, one with actions.
 * Groups keeps the chosen density, the one value here that responds to a press. The other controls
 * have fixed values or do nothing, and the icons take their colours from the current theme.
 */
import { useState } from 'react';
import { Switch, View } from 'react-native';
import { PrefAction } from '@/kit/preferences/pref-action';
import { PrefChoice } from '@/kit/preferences/pref-choice';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { PrefRow } from '@/kit/preferences/pref-row';
import { useUITheme } from '@/kit/theme/ui-context';
import { Icon } from '@/ui/icons/icon';
import type { Exhibit } from '../exhibit';

/**
 * The keys are what the choice reports and what the state holds; the labels are for display.
 */
const densities = [
  { key: 'comfortable', label: 'مريحة' },
  { key: 'compact', label: 'مضغوطة' },
];
const nothing = () => undefined;

function Groups() {
  const theme = useUITheme();
  // Must start as one of the keys in densities, or no option would match the value.
  const [density, setDensity] = useState('comfortable');
  // The bare false among the children stands for a row left out by a condition. React draws
  // nothing for it, but the group still receives it as a child and has to cope with it. The switch
  // has a value and no handler, so it stays on. The actions differ in what they carry: detail with
  // a three-digit badge, a value with a badge, no icon while disabled, and the danger tone.
  return (
    <View style={{ gap: 20 }}>
      <PrefGroup title="بطاقات الطلبات" caption="كيف تظهر الطلبات في القائمة">
        <PrefChoice
          icon={<Icon name="palette" size={18} color={theme.brand} />}
          title="كثافة البطاقات"
          detail="المضغوطة تعرض طلبات أكثر في الشاشة"
          options={densities}
          value={density}
          onChange={setDensity}
        />
        {false}
        <PrefRow
          icon={<Icon name="bell" size={18} color={theme.brand} />}
          title="تنبيه بموعد المتابعة"
          detail="يصل قبل الموعد بربع ساعة"
        >
          <Switch value />
        </PrefRow>
      </PrefGroup>
      <PrefGroup title="إلى أين؟" order={1}>
        <PrefAction
          icon={<Icon name="truck" size={18} color={theme.brand} />}
          title="الشحن"
          detail="طلبات سلّمتها لشركات الشحن"
          badge={128}
          onPress={nothing}
        />
        <PrefAction
          icon={<Icon name="sort" size={18} color={theme.brand} />}
          title="ترتيب الطلبات"
          value="يدوي"
          badge={3}
          onPress={nothing}
        />
        <PrefAction title="غير متاح الآن" disabled onPress={nothing} />
        <PrefAction
          icon={<Icon name="logout" size={18} color={theme.danger} />}
          title="تسجيل الخروج"
          tone="danger"
          onPress={nothing}
        />
      </PrefGroup>
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'pref-group', draw: () => <Groups /> }];
