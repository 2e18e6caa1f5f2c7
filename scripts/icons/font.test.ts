/*
 * Compares the icon font kept in the project with one drawn afresh, then checks the names and
 * bounds of the kept letters. Both fonts go through the same parser, and glyphs are looked up by
 * the character that stands for each icon.
 */
import { readFileSync } from 'node:fs';
import { type Font, parse } from 'opentype.js';
import { glyphNames, glyphOf } from '@/ui/icons/glyph-of';
import { iconFont } from './font';

/**
 * Node may place a small Buffer inside a larger shared one, so just its own bytes are cut out.
 */
const read = ({ buffer, byteOffset, byteLength }: Buffer): Font =>
  parse(buffer.slice(byteOffset, byteOffset + byteLength));

const kept = read(readFileSync('src/platform/icons.otf'));
const letters = glyphNames.map((name) => kept.charToGlyph(glyphOf(name)));

test('the kept font holds the drawings as they are now: `npm run icons` renews it', () => {
  const renewed = read(iconFont());
  const drawn = glyphNames.map((name) => renewed.charToGlyph(glyphOf(name)).path.toPathData(0));
  expect(letters.map(({ path }) => path.toPathData(0))).toEqual(drawn);
});

test('every icon has a letter of its own, within the square that its text takes', () => {
  expect(letters.map(({ name }) => name)).toEqual([...glyphNames]);
  for (const letter of letters) {
    const { x1, y1, x2, y2 } = letter.getBoundingBox();
    expect(Math.min(x1, y1)).toBeGreaterThanOrEqual(0);
    expect(Math.max(x2, y2)).toBeLessThanOrEqual(kept.unitsPerEm);
    expect(x2 - x1).toBeGreaterThan(kept.unitsPerEm / 4);
  }
});
