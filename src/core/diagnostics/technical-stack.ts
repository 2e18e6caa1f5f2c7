import { safeToken } from './safe-token';

const STACK_FRAMES = 20;
const LINES = 100;
const codeFile = /\.(tsx?|jsx?|mjs|cjs|bundle|hbc|kt|java|cpp|cc|c|h|mm|m|swift)$/;
const plainFile = /^(?!eyJ)[A-Za-z0-9_.-]{1,120}$/;

/** Splits a line into the function's name and its place in a file. */
function splitFrame(line: string): [name: string, location: string] {
  const inParentheses = /^(.*)\(([^()]*)\)$/.exec(line);
  if (inParentheses) return [inParentheses[1]?.trimEnd() ?? '', inParentheses[2] ?? ''];
  const atSign = /^([^@\s]*)@(\S+)$/.exec(line);
  return atSign ? [atSign[1] ?? '', atSign[2] ?? ''] : ['', line];
}

/** One line of a stack, reduced to function, file and place; undefined when it names no code of ours. */
export function parseFrame(line: string): string | undefined {
  const call = line
    .trim()
    .replace(/^at\s+/, '')
    .replace(/^(async|new)\s+/, '');
  const [name, location] = splitFrame(call);
  const place = /^(.*?):(\d{1,8})(?::(\d{1,8}))?$/.exec(location.replace(/^address at\s+/, ''));
  if (!place) return;
  const [, path = '', row, column = '0'] = place;
  const file = path
    .replace(/\?\S*$/, '')
    .split(/[/\\]/)
    .pop();
  // What was cleaned before is read again when the queue is restored.
  if (!file || (file !== 'unknown' && !codeFile.test(file))) return;
  return `${safeToken(name, 'anonymous')} (${plainFile.test(file) ? file : 'unknown'}:${row}:${column})`;
}

/** The frames of a raw stack text, without messages, addresses or folders. */
export const technicalStack = (text: unknown): string =>
  (typeof text === 'string' ? text : '')
    .split('\n')
    .slice(0, LINES)
    .flatMap((line) => parseFrame(line) ?? [])
    .slice(0, STACK_FRAMES)
    .join('\n');
