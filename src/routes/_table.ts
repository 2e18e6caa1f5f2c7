import type { ComponentType } from 'react';

/** Each file of this folder is the route of its own name. */
const files = require.context('.', false, /\/[^_][^/]*\.tsx$/);

const fileOf = (name: string) => `./${name}.tsx`;

export function routeOf(path: string): { segments: string[]; Route: ComponentType } {
  const wanted = path.slice(1) || 'index';
  const name = files.keys().includes(fileOf(wanted)) ? wanted : '+not-found';
  const { default: Route } = files<{ default: ComponentType }>(fileOf(name));
  return { segments: name === 'index' ? [] : [name], Route };
}
