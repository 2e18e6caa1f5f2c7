/** A shape of a drawing: its kind, and its attributes as the drawing language names them. */
export type Shape = readonly [element: string, attributes: Record<string, unknown>, ...rest: unknown[]];

const circle = (cx: number, cy: number, rx: number, ry: number) =>
  `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

function rectangle(x: number, y: number, width: number, height: number, r: number) {
  const corner = (toX: number, toY: number) => (r > 0 ? `a${r} ${r} 0 0 1 ${toX * r} ${toY * r}` : '');
  const [across, down] = [width - 2 * r, height - 2 * r];
  return [
    `M${x + r} ${y}h${across}`,
    `${corner(1, 1)}v${down}`,
    `${corner(-1, 1)}h${-across}`,
    `${corner(-1, -1)}v${-down}`,
    `${corner(1, -1)}z`,
  ].join('');
}

function pathOf([element, attributes]: Shape): string {
  const number = (name: string) => Number(attributes[name] ?? 0);
  switch (element) {
    case 'path':
      // A path may begin with a step from the origin; here another shape has moved the pen.
      return `M0 0${attributes.d}`;
    case 'circle':
      return circle(number('cx'), number('cy'), number('r'), number('r'));
    case 'ellipse':
      return circle(number('cx'), number('cy'), number('rx'), number('ry'));
    case 'rect':
      return rectangle(number('x'), number('y'), number('width'), number('height'), number('rx'));
    case 'line':
      return `M${number('x1')} ${number('y1')}L${number('x2')} ${number('y2')}`;
    case 'polyline':
      return `M${attributes.points}`;
    case 'polygon':
      return `M${attributes.points}z`;
    default:
      throw new Error(`No path is known for ${element}.`);
  }
}

/** All shapes of a drawing as the data of one path. */
export const onePath = (shapes: readonly Shape[]): string => shapes.map(pathOf).join('');
