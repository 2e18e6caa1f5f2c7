import { testHost } from '@/shell/host/host.fixture';

test.each([
  ['follows a change', false],
  ['does not cover a question that the captain has come to meanwhile', true],
])('the next step %s', async (_, isAsked) => {
  const { run, confirm } = testHost();
  const next = jest.fn();
  const work = async () => {
    if (isAsked)
      confirm({ title: 'إلغاء الطلب', message: 'هل تريد إلغاء هذا الطلب؟', work: async () => undefined });
  };
  await run(work, 'تم التسليم', { next });
  expect(next).toHaveBeenCalledTimes(isAsked ? 0 : 1);
});
