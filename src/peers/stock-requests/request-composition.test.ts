/*
 * Puts the request composition on a line that loses requests and answers by a list of fates, and
 * checks what is recorded, kept and shown afterwards. Each test has its own world, and opening
 * twice in one world plays an application that was closed and started again: the store and the
 * records stay, the composition is new.
 */
import { AccessError } from '@/core/backend/errors';
import type { PeerStockRequestDetails } from '@/domain/records/peer';
import { restoreStockRequestDraft, type StockRequestDraftEnvelope } from '@/peers/rules/drafts';
import { draftPlace } from '@/peers/sending/draft-place';
import { createLine, everyFate } from '@/peers/sending/line.fixture';
import { createRequestComposition } from './request-composition';

const soap = 'aaaaaaaa-aaaa-aaaa-aaaa-aaaaaaaaaaaa';

function world() {
  const line = createLine();

  // Waits until the kept draft has been read, because a send before that would use the fresh ids
  // instead of the restored ones.
  async function open() {
    const composition = createRequestComposition(
      {
        api: {
          peerStockRequestAction: line.record,
          peerStockRequestDetails: (id) => line.read(id, { id } as PeerStockRequestDetails),
        },
        currentSession: line.currentSession,
        drafts: draftPlace<StockRequestDraftEnvelope>(line.store, 'samer', 'peer-stock-request-draft'),
      },
      'samer',
    );
    const close = composition.show();
    while (!composition.get().isReady) await Promise.resolve();
    return {
      ...composition,
      close,
      // The quantities themselves serve as payload, so the test can tell whether a resumed send
      // repeats the old ones or picks up later edits.
      press: () => composition.send(() => composition.get().draft.quantities),
    };
  }
  return Object.assign(line, { open, restored: () => restoreStockRequestDraft(line.kept, 'samer') });
}

test('whichever requests and answers are lost, one request is made and nothing stays behind', async () => {
  for (const fates of everyFate(5)) {
    const here = world();
    here.fates = [...fates];
    let composition = await here.open();
    composition.learn({ products: [{ id: soap, name: 'صابون' }] });
    composition.edit({ quantities: { [soap]: 3 } });
    await composition.press();
    // The limit of nine turns makes a send that never settles fail at the expectation below
    // instead of looping forever.
    for (let turn = 0; !composition.get().saved && turn < 9; turn++) {
      const { pending } = composition.get();
      expect(pending).not.toBeNull();
      composition.edit({ quantities: {} });
      // Every other time the phone has closed the application in between.
      if (turn % 2 === 1) composition = await here.open();
      // The edit to empty quantities must have changed nothing, as edit returns early while a send
      // is pending. After a reopening, the pending send and the soap come from the store.
      expect(composition.get()).toMatchObject({ pending, products: [{ id: soap }] });
      await composition.press();
    }
    expect(composition.get().saved).not.toBeNull();
    expect(here.recorded.size).toBe(1);
    // However often it was repeated, the send must carry the same request id and the same payload,
    // here three pieces of soap, though the draft was edited in between.
    expect(new Set(here.calls.map((call) => JSON.stringify(call.slice(1)))).size).toBe(1);
    expect(here.calls[0]?.slice(2)).toEqual([0, 'request', { [soap]: 3 }]);
    expect(here.kept).toBeNull();
  }
});

test('only a refusal of the request itself ends one that was begun, and its ids stay', async () => {
  const here = world();
  const composition = await here.open();
  const { id, request } = composition.get().draft;
  here.fates = ['fine', 'request lost'];
  await composition.press();
  const { pending } = composition.get();
  // On a repeated send, an access error tells nothing about the first attempt, so the pending send
  // must stay, both in the state and in the store.
  here.refusal = new AccessError();
  await composition.press();
  expect(composition.get()).toMatchObject({ pending, message: here.refusal.message });
  expect(here.restored()?.pending).toEqual(pending);

  // An ordinary error is the server's answer to this very request. It ends the pending send, while
  // the draft keeps its ids for the next try.
  here.refusal = new Error('المنتج لم يعد في الكتالوج');
  await composition.press();
  expect(composition.get()).toMatchObject({ pending: null, message: here.refusal.message });
  expect(here.restored()).toMatchObject({ draft: { id, request } });
  expect(here.restored()).not.toHaveProperty('pending');
});

test('an untouched request is kept too, so that the next opening goes on with it', async () => {
  const here = world();
  const first = await here.open();
  // Nothing was edited, yet there is a draft to flush: restoring schedules a save as soon as the
  // composition is ready.
  first.close();
  await Promise.resolve();
  const second = await here.open();
  expect(second.get().draft).toEqual(first.get().draft);
});
