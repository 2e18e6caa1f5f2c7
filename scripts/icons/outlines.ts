import {
  Clipper,
  ClipperOffset,
  EndType,
  type IntPoint,
  JoinType,
  type Path,
  PolyFillType,
} from 'clipper-lib';
import svgpath from 'svgpath';

/** Units of the outlines for one of the drawing. */
export const FINE = 100;
const STROKE = 1.9;
/** How far, in outline units, the short straight lines around a turn may leave it. */
const SLACK = 1;
/** Straight lines for one curve. */
const STEPS = 12;

type Point = readonly [x: number, y: number];

const onCurve = (t: number, from: number, first: number, second: number, to: number) =>
  (1 - t) ** 3 * from + 3 * (1 - t) ** 2 * t * first + 3 * (1 - t) * t ** 2 * second + t ** 3 * to;

/** The lines of a drawing as runs of short straight ones. */
function runsOf(drawing: string): Point[][] {
  const runs: Point[][] = [];
  let start: Point = [0, 0];
  const go = (to: Point) => runs.at(-1)?.push(to);
  svgpath(drawing)
    .abs()
    .unarc()
    .unshort()
    .iterate(([command, ...numbers], _, x, y) => {
      const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0] = numbers.map(Number);
      if (command === 'M') {
        start = [a, b];
        runs.push([start]);
      } else if (command === 'L') go([a, b]);
      else if (command === 'H') go([a, y]);
      else if (command === 'V') go([x, a]);
      else if (command === 'Z') go(start);
      else if (command === 'C') {
        for (let step = 1; step <= STEPS; step++) {
          const t = step / STEPS;
          go([onCurve(t, x, a, c, e), onCurve(t, y, b, d, f)]);
        }
      } else throw new Error(`No outline is known for ${command}.`);
    });
  return runs;
}

const fine = ([x, y]: Point): IntPoint => ({ X: Math.round(x * FINE), Y: Math.round(y * FINE) });

/** What a round pen leaves behind that follows the drawing: closed shapes, holes turning the other way. */
export function outlinesOf(drawing: string): Path[] {
  const pen = new ClipperOffset(2, SLACK);
  // A run of one point is only where the pen was put down before it moved on.
  const runs = runsOf(drawing).filter((run) => run.length > 1);
  pen.AddPaths(
    runs.map((run) => run.map(fine)),
    JoinType.jtRound,
    EndType.etOpenRound,
  );
  const drawn: Path[] = [];
  pen.Execute(drawn, (STROKE / 2) * FINE);
  return Clipper.SimplifyPolygons(drawn, PolyFillType.pftNonZero);
}
