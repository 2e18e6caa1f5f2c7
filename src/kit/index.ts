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
export { OfferTag } from './badge/offer-tag';
export { ChannelMark, type SocialChannel } from './brand/channels/channel-mark';
export {
  ChannelPairCard,
  type ChannelPairResult,
  type ChannelProfile,
} from './brand/channels/channel-pair-card';
export { ConsentBridge, type ConsentPhase } from './brand/channels/consent-bridge';
export {
  FLOWER_BACKING,
  FLOWER_PETALS,
  FLOWER_PIECE_CENTRES,
  FLOWER_PIECES,
  FLOWER_VIEWBOX,
  flowerDetail,
} from './brand/flower-artwork';
export { FLOWER_SHADE_DROP, FLOWER_SIDE_DROP, FlowerShade, FlowerSide } from './brand/flower-layers';
export { OlvessaFlower } from './brand/olvessa-flower';
export { plusLayout } from './brand/plus-layout';
export { PlusLetter } from './brand/plus-letter';
export { PLUS_CAP_UNITS, PLUS_INK, PLUS_LETTERS } from './brand/plus-letters';
export { PlusWord, plusWordHeight, plusWordWidth } from './brand/plus-word';
export { FLOWER_GREEN, FLOWER_RELIEF, type FlowerRelief, markRelief, type WordRelief } from './brand/relief';
export type { ChoiceOption } from './choice/choice-card';
export { ChoiceCards } from './choice/choice-cards';
export { GlowNote } from './choice/glow-note';
export { CountStepper } from './choice/number/count-stepper';
export { RangeSlider } from './choice/number/range-slider';
export type { SegmentOption } from './choice/segment-option';
export { Segmented } from './choice/segmented';
export { EventTimeline, type TimelineEvent } from './content/progress/event-timeline';
export { GoalBar } from './content/progress/goal-bar';
export { HatchSwatch } from './content/progress/hatch';
export { PeopleRow, type RowPerson } from './content/progress/people-row';
export { type StagePart, StageTrack } from './content/progress/stage-track';
export { Timeline, type TimelineStep } from './content/progress/timeline';
export { goalBarTiming } from './content/progress/use-goal';
export { ScreenTransition } from './content/screen-transition';
export { SkeletonBlock } from './content/skeleton-block';
export { SkeletonCard } from './content/skeleton-card';
export { SkeletonList } from './content/skeleton-list';
export { StatePanel } from './content/state-panel';
export { Stepper } from './content/stepper';
export { ChangeRow } from './drafts/change-row';
export { ChangesBar } from './drafts/changes-bar';
export { draftErrorMessage, draftProblem } from './drafts/draft-problem';
export { PendingDot } from './drafts/pending-dot';
export { PrefDraftFooter } from './drafts/pref-draft-footer';
export { type DraftState, useDraft } from './drafts/use-draft';
export { Arrival, arrivalTiming } from './feedback/arrival';
export { Celebration } from './feedback/celebration/celebration';
export type { CelebrationAction } from './feedback/celebration/celebration-actions';
export { celebrationTiming } from './feedback/celebration/celebration-timing';
export type { CelebrationArtState } from './feedback/celebration/celebration-window';
export { MeaningBadge } from './feedback/meaning-badge';
export { StateGlyph } from './feedback/state-glyph';
export { type ToastItem, useToast } from './feedback/toast-context';
export { ToastProvider } from './feedback/toast-provider';
export { Tooltip } from './feedback/tooltip';
export { BalanceShift } from './finance/amounts/balance-shift';
export { type BarPart, PartsBar } from './finance/amounts/parts-bar';
export { ShareBar } from './finance/amounts/share-bar';
export { WalletEntry } from './finance/amounts/wallet-entry';
export { DayHeader } from './finance/day-header';
export { FlowBars, type FlowRow } from './finance/flow-bars';
export type { QuickActionItem } from './finance/quick-action';
export { QuickActions } from './finance/quick-actions';
export { SplitBar, type SplitPart } from './finance/split-bar';
export { SyncChip, type SyncState } from './finance/sync-chip';
export { type TransferAccount, TransferRoute } from './finance/transfer/transfer-route';
export { Waterfall, type WaterfallStep } from './finance/waterfall';
export { AnimatedLogo } from './logo/animated-logo';
export type { LogoVariant } from './logo/logo-motion';
export { StoreButton } from './logo/store-button';
export { FOLLOW, type FollowState, followStep, tiltOf, wordAnchor } from './mark/follow';
export {
  type PortalEffect,
  type PortalEvent,
  type PortalPhase,
  type PortalStepResult,
  portalStep,
} from './mark/gestures';
export { PORTAL_MOTION, settleMs } from './mark/motion';
export { nearestFree, portalInset } from './mark/obstacles';
export { boundsOf, clampPoint, extentsOf, markRect, PORTAL_FRAME } from './mark/placement';
export { type PortalRoom, sceneRoom } from './mark/scene-room';
export { buildScene } from './mark/scenes/build-scene';
export {
  type PortalPersonality,
  pickScene,
  SCENE_REACH,
  sceneGap,
  scenesFor,
} from './mark/scenes/pick-scene';
export { familyOf, SCENE_FAMILIES, SCENES, type SceneFamily, type SceneId } from './mark/scenes/scene-ids';
export { REST as PORTAL_REST } from './mark/scenes/track';
export { nextSeat, PLUS_SEATS } from './mark/seats';
export { DEFAULT_SPOT, type PortalSpot, pointOf, readSpot, spotOf, spotOnSide } from './mark/spots';
export { type PortalPresence, type PortalSituation, portalVisibility } from './mark/visibility';
export { duration, ease } from './motion/timing';
export { areaCountLabel, provinceCountLabel, resultsLabel } from './place/names/counts';
export { foldArabic } from './place/names/fold';
export { comparePlaceNames, groupByLetter, sortPlaces } from './place/names/order';
export type { PlaceArea, PlaceProvince, PlaceSuggestion } from './place/names/place';
export {
  type AreaMatch,
  type PlaceSearchResult,
  type ProvinceMatch,
  searchPlaces,
} from './place/names/search';
export { placeSuggestions } from './place/names/suggestions';
export { PlacePicker, type PlacePickerHandle } from './place/place-picker';
export { placeTiming } from './place/timing';
export type { PlaceWords } from './place/words';
export { PrefAction } from './preferences/pref-action';
export { PrefChoice } from './preferences/pref-choice';
export { PrefGroup } from './preferences/pref-group';
export { PrefRow } from './preferences/pref-row';
export { PrefSectionBody } from './preferences/pref-section-body';
export { PrefSections } from './preferences/pref-sections';
export type { PrefSectionItem } from './preferences/section-tile';
export { pumpFigure } from './pump/figure';
export { type MeterMark, meterCrossing, pumpMeterModel } from './pump/meter-model';
export { PumpCounter } from './pump/pump-counter';
export { PumpMeter } from './pump/pump-meter';
export type { SlideHaptic } from './slide/slide-control';
export { slideRules } from './slide/slide-rules';
export { SlideToConfirm } from './slide/slide-to-confirm';
export { CopyCode } from './text/code/copy-code';
export { readableCode } from './text/code/readable-code';
export { isLight, withAlpha } from './theme/colors';
export { type Meaning, meaningColors } from './theme/meaning';
export { OlvessaUIProvider } from './theme/olvessa-ui-provider';
export { useReduceMotion, useUITheme } from './theme/ui-context';
export { defaultTheme, type UITheme } from './theme/ui-theme';
export { useSystemReduceMotion } from './theme/use-system-reduce-motion';
