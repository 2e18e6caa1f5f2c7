import { readConfig } from './read-config';

const delivery = { backendUrl: 'https://backend.test', backendKey: 'key' };

test.each([undefined, {}, { ...delivery, backendUrl: '' }, { ...delivery, backendKey: undefined }])(
  'does not start with the settings %j',
  (given) => {
    expect(() => readConfig(given)).toThrow('إعداد اتصال التطبيق غير متاح');
  },
);

test('an empty namespace is none, and switches are off until they are on', () => {
  expect(readConfig({ ...delivery, sessionNamespace: '', preview: true })).toEqual({
    ...delivery,
    preview: true,
    quickPreview: false,
    firebaseConfigured: false,
    trainingCode: '739517',
  });
});
