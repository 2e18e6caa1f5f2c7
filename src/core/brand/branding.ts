import { isRecord } from '@/domain/received-values';

export interface BrandLogo {
  id: string;
  url: string;
  /** Epoch milliseconds; null without an end. */
  endsAt: number | null;
}

export interface BrandIcon {
  name: string;
  endsAt: number | null;
}

export interface Branding {
  logo: BrandLogo | null;
  icon: BrandIcon | null;
}

/** The launcher icons besides the usual one. */
export const occasionIcons = [
  { id: 'ramadan', name: 'رمضان' },
  { id: 'eid', name: 'العيد' },
  { id: 'mothers', name: 'عيد الأم' },
  { id: 'newyear', name: 'رأس السنة' },
] as const;

export const iconNames: readonly string[] = occasionIcons.map(({ id }) => id);

const safeAddress = /^https:\/\/[A-Za-z0-9.-]+(:\d{1,5})?([/?#]\S*)?$/;
const iconName = /^[a-z][a-z0-9_]{0,31}$/;

/** Not a number for a time that cannot be read. */
const endOf = (value: unknown): number | null => (value == null ? null : Date.parse(String(value)));

const isValid = (end: number | null) => end === null || !Number.isNaN(end);

/** Takes from a branding row what is safe to show. */
export function readBranding(row: unknown): Branding {
  if (!isRecord(row)) return { logo: null, icon: null };
  const url = typeof row.image_url === 'string' ? row.image_url : '';
  const logoEnd = endOf(row.ends_at);
  const iconEnd = endOf(row.icon_ends_at);
  const hasLogo = url.length <= 2048 && safeAddress.test(url) && isValid(logoEnd);
  const hasIcon = typeof row.icon === 'string' && iconName.test(row.icon) && isValid(iconEnd);
  return {
    logo: hasLogo ? { id: typeof row.id === 'string' ? row.id : url, url, endsAt: logoEnd } : null,
    icon: hasIcon ? { name: String(row.icon), endsAt: iconEnd } : null,
  };
}

const isLive = ({ endsAt }: { endsAt: number | null }, now: number) => endsAt === null || endsAt > now;

export const liveLogo = (logo: BrandLogo | null, now: number): BrandLogo | null =>
  logo && isLive(logo, now) ? logo : null;

export const wantedIcon = (icon: BrandIcon | null, now: number): string =>
  icon && iconNames.includes(icon.name) && isLive(icon, now) ? icon.name : 'default';

const timeText = (end: number | null | undefined) => (end == null ? null : new Date(end).toISOString());

/** A branding as it is kept on the device; equal texts are equal brandings. */
export const cachedForm = ({ logo, icon }: Branding): string =>
  JSON.stringify({
    id: logo?.id ?? null,
    image_url: logo?.url ?? null,
    ends_at: timeText(logo?.endsAt),
    icon: icon?.name ?? null,
    icon_ends_at: timeText(icon?.endsAt),
  });
