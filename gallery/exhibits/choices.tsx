/*
 * Demonstrates chips and a stepper: a scrolling strip with a grouping switch and category chips, a
 * wrapping set of outlined reasons, and a quantity stepper. The four pieces of state are
 * independent, and in both chip groups a press stores the chip's text, which makes that chip the
 * lit one.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { Stepper } from '@/ui/controls/stepper';
import { useTheme } from '@/ui/theme/use-theme';
import type { Exhibit } from '../exhibit';

/**
 * The text is label, React key and selection value at once, so names must be distinct. Sample
 * counts follow from the position as 7 * index + 3: 3, 10, 17, 24 and 31.
 */
const categories = ['الكل', 'مشروبات', 'عناية', 'أدوات المطبخ', 'بدون تصنيف'];
const reasons = ['لم يحدث التسليم', 'العملية أُرسلت بالخطأ', 'تعذّر تنسيق الاستلام'];

function Choices() {
  const { colors, s } = useTheme();
  // Begins on the fourth category, so the strip opens with a chip lit away from its start.
  const [category, setCategory] = useState('أدوات المطبخ');
  // A plain toggle that sits in the same row as the categories but leaves the chosen one alone;
  // its chip has the switch role for that reason.
  const [isGrouped, setGrouped] = useState(false);
  // Starts on the first reason. The extra disabled chip in that row is not part of the list and
  // can never be lit, as its on prop is fixed to false.
  const [reason, setReason] = useState(reasons[0]);
  const [count, setCount] = useState(3);
  return (
    <View style={{ gap: 16 }}>
      <RtlStrip testID="categories" fade={colors.bg}>
        <View role="radiogroup" style={s.row}>
          <ChoiceChip
            role="switch"
            icon="tag"
            label="حسب التصنيف"
            on={isGrouped}
            onPress={() => setGrouped(!isGrouped)}
          />
          {categories.map((name, index) => (
            <ChoiceChip
              key={name}
              label={name}
              count={7 * index + 3}
              on={name === category}
              onPress={() => setCategory(name)}
            />
          ))}
        </View>
      </RtlStrip>
      <View role="radiogroup" style={[s.row, { flexWrap: 'wrap' }]}>
        {reasons.map((text) => (
          <ChoiceChip key={text} outline label={text} on={text === reason} onPress={() => setReason(text)} />
        ))}
        <ChoiceChip
          outline
          disabled
          label="اليوم مساءً"
          hint="فات وقته"
          on={false}
          onPress={() => undefined}
        />
      </View>
      <Stepper value={count} label="شاي أخضر" onChange={setCount} />
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'choices', draw: () => <Choices /> }];
