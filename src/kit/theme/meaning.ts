import type { UITheme } from './ui-theme';

export type Meaning = 'done' | 'attention' | 'problem' | 'info';

const tokens = {
  done: ['success', 'successSoft'],
  attention: ['warning', 'warningSoft'],
  problem: ['danger', 'dangerSoft'],
  info: ['info', 'infoSoft'],
} as const;

/** Ink and fill of a meaning; an unknown one looks like info. */
export function meaningColors(theme: UITheme, meaning: Meaning) {
  const [ink, fill] = tokens[meaning] ?? tokens.info;
  return { ink: theme[ink], fill: theme[fill] };
}
