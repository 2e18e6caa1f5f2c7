/*
 * Draws a row of chips from which one carrier, or all of them, is chosen. The strip keeps no
 * choice of its own: a press reports an id through `onCompany`, and the chips change their look
 * once the new `company` comes back as a prop. Null stands for all carriers, in the prop as well
 * as in the callback.
 */
import { Pressable, View } from 'react-native';
import { ordersWord } from '@/domain/carriers/carrier-settlement';
import type { CarrierOverview } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { useKeptInView } from '@/ui/controls/use-kept-in-view';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  overview: CarrierOverview;
  company: Id | null;
  onCompany: (company: Id | null) => void;
}

/** Chooses a carrier, or all of them. */
export function CompanyStrip({ overview: { totals, companies }, company, onCompany }: Props) {
  // The chip for all carriers joins the list with a null id, so one comparison serves every chip:
  // with `company` null, null === null turns it on and the carriers' chips off. Its count comes
  // from the totals.
  return (
    <View testID="shipping-companies">
      <RtlStrip fade={useTheme().colors.bg}>
        <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
          {[{ id: null, name: 'كل الشركات', due: totals.due }, ...companies].map(({ id, name, due }) => (
            <CompanyChip
              key={id}
              testID={`shipping-company-${id ?? 'all'}`}
              name={name}
              count={due.count}
              isOn={id === company}
              onPress={() => onCompany(id)}
            />
          ))}
        </View>
      </RtlStrip>
    </View>
  );
}

interface ChipProps {
  name: string;
  /**
   * Orders whose money is still due. At zero the badge is left out and the spoken label is the
   * bare name.
   */
  count: number;
  isOn: boolean;
  onPress: () => void;
  testID: string;
}

/**
 * A component of its own, because `useKeptInView` is a hook and may not be called in a loop whose
 * length changes with the carriers.
 */
function CompanyChip({ name, count, isOn, onPress, testID }: ChipProps) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      ref={useKeptInView(isOn)}
      testID={testID}
      role="button"
      aria-label={count > 0 ? `${name}، ${ordersWord(count)} لم تُقبض` : name}
      aria-selected={isOn}
      onPress={onPress}
      style={({ pressed }) => [
        s.chip,
        isOn && { borderColor: colors.action, backgroundColor: colors.action },
        pressed && { opacity: 0.75 },
      ]}
    >
      <Text style={{ fontSize: 14, fontWeight: isOn ? '700' : '400', color: isOn ? '#fff' : colors.text }}>
        {name}
      </Text>
      {count > 0 && (
        <View
          style={{
            minWidth: 22,
            paddingHorizontal: 6,
            borderRadius: 11,
            alignItems: 'center',
            backgroundColor: colors.warningFill,
          }}
        >
          <Text style={{ fontSize: 12, fontWeight: '700', textAlign: 'center', color: colors.warning }}>
            {count}
          </Text>
        </View>
      )}
    </Pressable>
  );
}
