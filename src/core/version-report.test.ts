/*
 * Covers the derived build number and the limits on reporting. The second test is one sequence:
 * each step relies on the owner and time that the last successful report left behind.
 */
import { client } from '@/core/backend/client';
import { application } from '@/platform/application';
import { clock } from '@/platform/clock';
import { keyValue } from '@/platform/key-value';
import { appBuild, reportAppVersion } from './version-report';

jest.mock('@/platform/application', () => ({
  application: { versionName: '2.15.3', buildNumber: null, manifest: { extra: {} } },
}));
jest.mock('@/platform/phone', () => ({
  phone: { brand: 'Brand', model: 'm'.repeat(80), release: null, apiLevel: 34 },
}));

const settle = () => new Promise<void>((resolve) => setImmediate(resolve));

// Without a build number, 2.15.3 gives 2 × 10,000 + 15 × 1,000 + 3 = 35,003. A fourth part is
// ignored, and a missing third gives 0.
test.each([
  ['2.15.3', null, 35_003],
  ['2.15.3.9', null, 35_003],
  ['2.15', null, 0],
  ['2.15.3', '412', 412],
])('version %s with the build number %s is build %i', (versionName, buildNumber, code) => {
  const replaced = [
    jest.replaceProperty(application, 'versionName', versionName),
    jest.replaceProperty(application, 'buildNumber', buildNumber),
  ];
  expect(appBuild().code).toBe(code);
  for (const property of replaced) property.restore();
});

test('reports each captain at most every half hour, and again after a failure', async () => {
  const now = jest.spyOn(clock, 'now').mockReturnValue(Date.parse('2026-03-10T08:00:00Z'));
  await keyValue.set('ov-captain-device-id', 'not an id');
  const rpc = jest.mocked(client.rpc).mockRejectedValueOnce(new Error('network'));
  const report = async (owner: string | undefined) => {
    // Clears the counted calls but keeps the queued failure for the first real report.
    rpc.mockClear();
    reportAppVersion(owner);
    // Dropped while the first call is still running.
    reportAppVersion(owner);
    await settle();
    return rpc.mock.calls.length;
  };
  expect(await report(undefined)).toBe(0);
  expect(await report('salma')).toBe(1);
  // The failure left no time behind, so the same captain reports again at once.
  expect(await report('salma')).toBe(1);
  const device = await keyValue.get('ov-captain-device-id');
  expect(device).toMatch(/^[0-9a-f-]{36}$/);
  expect(rpc).toHaveBeenCalledWith('captain_report_app', {
    p_device: device,
    p_version: '2.15.3',
    p_code: 35_003,
    p_channel: 'production',
    p_platform: 'android',
    p_os: '34',
    p_model: `Brand ${'m'.repeat(58)}`,
  });
  expect(await report('salma')).toBe(0);
  expect(await report('omar')).toBe(1);
  // Exactly half an hour is enough, as only a shorter gap is refused.
  now.mockReturnValue(clock.now() + 30 * 60_000);
  expect(await report('omar')).toBe(1);
});
