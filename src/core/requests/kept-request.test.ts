import { createKeptRequest } from './kept-request';

test('the same content keeps its id until it is settled', () => {
  const request = createKeptRequest();
  const first = request.idFor('order', [1, 2]);
  expect(request.idFor('order', [1, 2])).toBe(first);
  const second = request.idFor('order', [1, 3]);
  expect(second).not.toBe(first);
  request.settle();
  expect(request.idFor('order', [1, 3])).not.toBe(second);
});
