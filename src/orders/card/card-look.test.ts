/*
 * Checks the contact count on both sides of the 350 and 380 limits, and that dense stays at one.
 */
import { cardLook } from './card-look';

test.each([
  ['compact', 349, 1],
  ['comfortable', 350, 2],
  ['compact', 379, 2],
  ['comfortable', 380, 3],
  ['dense', 500, 1],
] as const)('a %s card with room %i has %i ways to the customer', (density, room, contacts) => {
  expect(cardLook(density, room).contacts).toBe(contacts);
});
