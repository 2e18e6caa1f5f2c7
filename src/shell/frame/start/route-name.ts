const unsafe = /[^A-Za-z0-9_]/g;

/** What diagnostics call a route: letters, digits and underscores only. */
export function routeName(segments: readonly string[]): string {
  const parts = segments.map((segment) =>
    segment.startsWith('[') ? `$${segment.replace(unsafe, '')}` : segment.replace(unsafe, '_'),
  );
  return `screen_${parts.join('_') || 'index'}`;
}
