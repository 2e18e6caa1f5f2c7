import { Font, Glyph, Path } from 'opentype.js';
import { glyphNames, glyphOf } from '../../src/ui/icons/glyph-of';
import { drawnLines } from './drawings';
import { FINE, outlinesOf } from './outlines';

const SIZE = 24 * FINE;

function shapeOf(drawing: string): Path {
  const shape = new Path();
  for (const outline of outlinesOf(drawing)) {
    outline.forEach(({ X, Y }, index) => {
      // Letters stand on their line, drawings hang from their top.
      if (index === 0) shape.moveTo(X, SIZE - Y);
      else shape.lineTo(X, SIZE - Y);
    });
    shape.close();
  }
  return shape;
}

const nothing = new Glyph({ name: '.notdef', unicode: 0, advanceWidth: SIZE, path: new Path() });

/** The icons as the letters of a font, each as wide and as high as its text is large. */
export const iconFont = (): Buffer =>
  Buffer.from(
    new Font({
      familyName: 'Icons',
      styleName: 'Regular',
      unitsPerEm: SIZE,
      // Together the height of a line; the format wants some of it below.
      ascender: SIZE - 1,
      descender: -1,
      glyphs: [
        nothing,
        ...glyphNames.map(
          (name) =>
            new Glyph({
              name,
              unicode: glyphOf(name).codePointAt(0),
              advanceWidth: SIZE,
              path: shapeOf(drawnLines(name)),
            }),
        ),
      ],
    }).toArrayBuffer(),
  );
