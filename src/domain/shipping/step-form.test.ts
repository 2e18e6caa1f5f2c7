/*
 * Pins down which field blocks each shipping step, how a waybill is normalized and which loss
 * amounts can be read.
 */
import { latinDigits, normalizeWaybill, parseLoss, type ShippingStepForm, stepIssue } from './step-form';
import type { ShippingOp } from './steps';

/**
 * The note is a single space, so the rows that expect a note problem also show that blank text
 * does not count as written.
 */
const blank: ShippingStepForm = {
  waybill: '',
  note: ' ',
  loss: '',
  infoOk: false,
  amountOk: false,
  receiptId: null,
};

test.each<[ShippingOp, Partial<ShippingStepForm>, string | undefined]>([
  ['handoff', { waybill: 'ab', receiptId: 'photo' }, 'waybill'],
  ['handoff', { waybill: 'x'.repeat(61), receiptId: 'photo' }, 'waybill'],
  ['handoff', { waybill: ' ab-١٢ ' }, 'receipt'],
  ['handoff', { waybill: ' ab-١٢ ', receiptId: '' }, 'receipt'],
  ['handoff', { waybill: ' ab-١٢ ', receiptId: 'photo' }, undefined],
  ['delivery_failed', {}, 'reason'],
  ['receive_return', { loss: 'كثير' }, 'loss'],
  ['receive_return', {}, undefined],
  ['contact_other', {}, 'note'],
  ['cancel_by_customer', {}, 'note'],
  ['reopen', {}, 'note'],
  ['reopen', { note: 'رقم خاطئ' }, undefined],
  ['confirm', { infoOk: true }, 'confirm'],
  ['confirm', { infoOk: true, amountOk: true }, undefined],
  ['deliver', {}, undefined],
])('the step %s with %j has its problem at %s', (op, typed, field) => {
  expect(stepIssue(op, { ...blank, ...typed })?.field).toBe(field);
});

test('a waybill is kept in Latin digits and capitals', () => {
  expect(normalizeWaybill(' ab-١٢ ')).toBe('AB-12');
  expect(latinDigits('۱٫٢٬3،4')).toBe('1.2.3.4');
});

// The Arabic thousands separator becomes a full stop, so ١٬٥٠٠ turns into 1.500, whose three
// decimals are refused instead of being read as 1.5.
test.each([
  ['', 0],
  ['١٫٥', 1.5],
  ['1 500', 1500],
  ['1.25', 1.25],
  ['١٬٥٠٠', null],
  ['1.', null],
  ['-5', null],
  ['12345678901', null],
])('the loss "%s" is read as %s', (text, loss) => {
  expect(parseLoss(text)).toBe(loss);
});
