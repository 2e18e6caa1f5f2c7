/*
 * Checks which branding rows yield a logo or an icon, until what moment each of them counts, and
 * that the kept text reads back to an equal branding. Rows go through readBranding first, and the
 * other functions take the time as an argument, so no clock is faked.
 */
import { cachedForm, liveLogo, readBranding, wantedIcon } from './branding';

const url = 'https://cdn.brand.test/logo.png?v=2';

test.each([
  ['plain text over the air', { image_url: 'http://cdn.brand.test/logo.png' }],
  ['a user name', { image_url: 'https://me@cdn.brand.test/' }],
  ['a space', { image_url: 'https://cdn.brand.test/a b' }],
  ['too long', { image_url: `https://cdn.brand.test/${'a'.repeat(2048)}` }],
  ['an end that cannot be read', { image_url: url, ends_at: 'soon' }],
  ['no row', null],
])('no logo from %s', (_, row) => expect(readBranding(row).logo).toBeNull());

test('a logo and an icon live until their ends', () => {
  const branding = readBranding({
    image_url: url,
    ends_at: '2026-03-01T00:00:00Z',
    icon: 'eid',
    icon_ends_at: null,
  });
  const end = Date.parse('2026-03-01T00:00:00Z');
  // The row has no id, so the address serves as one. The end itself is already outside: at end - 1
  // the logo shows, at end it does not.
  expect(liveLogo(branding.logo, end - 1)).toEqual({ id: url, url, endsAt: end });
  expect(liveLogo(branding.logo, end)).toBeNull();
  expect(wantedIcon(branding.icon, end)).toBe('eid');
  // A well-formed name that is missing from iconNames falls back to the usual icon.
  expect(wantedIcon({ name: 'carnival', endsAt: null }, 0)).toBe('default');
  expect(readBranding(JSON.parse(cachedForm(branding)))).toEqual(branding);
});
