/*
 * Puts a switch at the end of a preference row and uses the row's title as the switch's label. The
 * value stays with the parent, which must answer `onChange` with a new one.
 */
import type { IconName } from '@/domain/looks';
import { PrefRow } from '@/kit/preferences/pref-row';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { Icon } from '@/ui/icons/icon';

interface SwitchRowProps {
  icon: IconName;
  /** Names the switch as well. */
  title: string;
  detail?: string;
  value: boolean;
  onChange: (value: boolean) => void;
  testID?: string;
}

export const SwitchRow = ({ icon, title, detail, value, onChange, testID }: SwitchRowProps) => (
  <PrefRow icon={<Icon name={icon} size={18} />} title={title} detail={detail}>
    <FlexSwitch label={title} value={value} onChange={onChange} testID={testID} />
  </PrefRow>
);
