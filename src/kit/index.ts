export {
  changesCount,
  type DraftChange,
  type DraftField,
  draftChanges,
  fieldChanged,
  sameSet,
  sameValue,
  undoChange,
} from '@/domain/draft-changes';
export type { ChoiceOption } from './choice/choice-card';
export { ChoiceCards } from './choice/choice-cards';
export { GlowNote } from './choice/glow-note';
export type { SegmentOption } from './choice/segment-option';
export { Segmented } from './choice/segmented';
export { ScreenTransition } from './content/screen-transition';
export { SkeletonBlock } from './content/skeleton-block';
export { SkeletonCard } from './content/skeleton-card';
export { SkeletonList } from './content/skeleton-list';
export { ChangeRow } from './drafts/change-row';
export { ChangesBar } from './drafts/changes-bar';
export { draftErrorMessage, draftProblem } from './drafts/draft-problem';
export { PendingDot } from './drafts/pending-dot';
export { PrefDraftFooter } from './drafts/pref-draft-footer';
export { type DraftState, useDraft } from './drafts/use-draft';
export { MeaningBadge } from './feedback/meaning-badge';
export { StateGlyph } from './feedback/state-glyph';
export { type ToastItem, useToast } from './feedback/toast-context';
export { ToastProvider } from './feedback/toast-provider';
export { DayHeader } from './finance/day-header';
export { FlowBars, type FlowRow } from './finance/flow-bars';
export type { QuickActionItem } from './finance/quick-action';
export { QuickActions } from './finance/quick-actions';
export { SplitBar, type SplitPart } from './finance/split-bar';
export { SyncChip, type SyncState } from './finance/sync-chip';
export { Waterfall, type WaterfallStep } from './finance/waterfall';
export { AnimatedLogo } from './logo/animated-logo';
export type { LogoVariant } from './logo/logo-motion';
export { StoreButton } from './logo/store-button';
export { duration, ease } from './motion/timing';
export { PrefAction } from './preferences/pref-action';
export { PrefChoice } from './preferences/pref-choice';
export { PrefGroup } from './preferences/pref-group';
export { PrefRow } from './preferences/pref-row';
export { PrefSectionBody } from './preferences/pref-section-body';
export { PrefSections } from './preferences/pref-sections';
export type { PrefSectionItem } from './preferences/section-tile';
export { isLight, withAlpha } from './theme/colors';
export { type Meaning, meaningColors } from './theme/meaning';
export { OlvessaUIProvider } from './theme/olvessa-ui-provider';
export { useReduceMotion, useUITheme } from './theme/ui-context';
export { defaultTheme, type UITheme } from './theme/ui-theme';
export { useSystemReduceMotion } from './theme/use-system-reduce-motion';
