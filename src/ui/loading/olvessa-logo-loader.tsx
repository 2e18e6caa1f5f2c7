import type { LogoVariant } from '@/kit/logo/logo-motion';
import { AnimatedLogo } from './animated-logo';

const labels: Record<LogoVariant, string> = {
  save: 'جارٍ حفظ الخطوة',
  fetch: 'جارٍ الجلب',
  done: 'تم',
};

interface Props {
  variant?: LogoVariant;
  size?: number;
  active?: boolean;
  label?: string;
  onDone?: () => void;
  testID?: string;
}

/** The logo as a small sign that something is being saved or fetched, or is done. */
export const OlvessaLogoLoader = ({ variant, size = 24, label, ...logo }: Props) => (
  <AnimatedLogo {...logo} size={size} variant={variant} label={label ?? labels[variant ?? 'done']} />
);
