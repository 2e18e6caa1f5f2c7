/*
 * Draws the preferences editor and ties its parts together. Edits go into a draft of its own,
 * while editors passed in as `followups` and `shipping` report theirs to a pending registry. The
 * sum of both counts drives the footer, the review sheet and the question on leaving. Sheet and
 * way out share one `apply` for both sources, which also gets the circle that covers a change of
 * theme.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import Reanimated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LeaveGuard } from '@/contract/host-notes';
import type { Preferences } from '@/domain/preferences';
import { PrefDraftFooter } from '@/kit/drafts/pref-draft-footer';
import { PrefSectionBody } from '@/kit/preferences/pref-section-body';
import { PrefSections } from '@/kit/preferences/pref-sections';
import { useKeyboardHeight } from '@/platform/keyboard';
import { BackBar } from '@/ui/controls/back-bar';
import { useFoot } from '@/ui/controls/foot';
import { Icon } from '@/ui/icons/icon';
import { PendingProvider } from '@/ui/registry/pending-provider';
import { usePendingRegistry } from '@/ui/registry/use-pending-registry';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useTheme } from '@/ui/theme/use-theme';
import { defaultEdits } from './draft/draft-record';
import { sectionOf } from './draft/pref-fields';
import { useApply } from './draft/use-apply';
import { useExit } from './draft/use-exit';
import { usePrefDraft } from './draft/use-pref-draft';
import { useReview } from './draft/use-review';
import { ResetLink } from './reset-link';
import { ReviewSheet } from './review-sheet';
import { Kept } from './sections/kept';
import { SectionContent } from './sections/section-content';
import { sections } from './sections/sections';
import { CircularReveal } from './theme/circular-reveal';
import { useReveal } from './theme/use-reveal';
import { usePageGlide } from './use-page-glide';
import { useSections } from './use-sections';

interface PreferencesScreenProps {
  /** The preferences in use. */
  value: Preferences;
  /**
   * Must reject when the record could not be written: the draft treats a promise that resolves as
   * a finished save.
   */
  save: (record: Preferences) => Promise<unknown>;
  onBack: () => void;
  backLabel?: string;
  /** What follows the groups of the orders section; `order` is its place among them. */
  followups?: (order: number) => ReactNode;
  /**
   * Without it the section has no tile.
   */
  shipping?: ReactNode;
  /**
   * Gets null when nothing holds the way any more.
   */
  onGuard: (guard: LeaveGuard | null) => void;
}

/** The application as the captain likes it. Nothing changes before they approve it. */
export function PreferencesScreen(props: PreferencesScreenProps) {
  const { value, save, onBack, backLabel = 'رجوع إلى حسابي', followups, shipping, onGuard } = props;
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  const glide = usePageGlide();
  const tick = useHaptic();
  // Needs to know about shipping, since that section can vanish while it is the chosen one.
  const { section, direction, pick, page, measureHead } = useSections({ hasShipping: Boolean(shipping) });

  // Editors drawn below the provider enter their count, their section and their ways to apply and
  // discard here.
  const editors = usePendingRegistry();
  const own = usePrefDraft(value, save);
  const reveal = useReveal();
  const apply = useApply({ own, editors, theme: value.theme, cover: reveal.cover });
  // Two edited preferences and one changed editor make 3.
  const count = own.changes.length + editors.count;
  useFoot(count > 0);
  // The draft's changes can drop to 0 while a save still runs, because the store may show the new
  // record at once. `isSaving` keeps the sheet from closing itself before the result is known.
  const review = useReview({ count, isSaving: own.isSaving, apply });
  const exit = useExit({
    count,
    // Leaving also waits until the circle has faded, or the screen would go away in the middle of
    // it. When `apply` rejects, the wait is skipped and the failure passes to `useExit`.
    apply: async (from) => {
      await apply(from);
      await reveal.faded();
    },
    discardEditors: editors.discardAll,
    onAsked: review.close,
    onGuard,
  });

  // The way in for the controls and the reset link alike. `stay` drops a pending question about
  // leaving, since whoever goes on editing has not left.
  const edit = (change: Partial<Preferences>) => {
    tick();
    own.edit(change);
    exit.stay();
  };
  // Both sources have to be reset for the count to reach 0, at which the review sheet closes
  // itself.
  const discard = () => {
    tick();
    own.discard();
    editors.discardAll();
    exit.stay();
  };

  // A set, so several changes in one section still make one dot. The draft's keys are mapped to
  // their sections, while editors name theirs themselves.
  const changed = new Set([...own.changes.map(({ key }) => sectionOf(key)), ...editors.sections]);
  const tiles = sections
    .filter(({ key }) => key !== 'shipping' || shipping)
    .map(({ key, title, icon }) => ({
      key,
      title,
      // The bar picks the colour, so the icon is handed over as a function.
      icon: (color: string) => <Icon name={icon} size={20} color={color} />,
      dot: changed.has(key),
    }));

  // The order in the scroll view matters: its second child, at index 1, is the one that sticks, so
  // the head must remain a single child before the bar. Follow-ups and shipping stay outside the
  // switched body and inside the provider, where they keep their state and can register changes.
  // The absolute strip below the footer fills the bottom inset with the footer's colour.
  return (
    <PendingProvider registry={editors.registry}>
      <View style={{ flex: 1, paddingBottom: useKeyboardHeight() }}>
        <Reanimated.View layout={glide} style={{ flex: 1 }}>
          <ScrollView
            {...page}
            testID="preferences"
            keyboardShouldPersistTaps="handled"
            stickyHeaderIndices={[1]}
            contentContainerStyle={{ paddingBottom: 40 }}
          >
            <View onLayout={measureHead} style={{ padding: 16, paddingBottom: 8 }}>
              <BackBar label={backLabel} title="تفضيلات الكابتن" onPress={() => exit.leave(onBack)} />
            </View>
            <View
              style={{
                paddingHorizontal: 16,
                paddingVertical: 8,
                backgroundColor: colors.bg,
                // On some screens a hair's breadth of the page would show above the bar.
                boxShadow: `0px -2px 0px ${colors.bg}`,
              }}
            >
              <PrefSections
                testID="pref-sections"
                items={tiles}
                value={section}
                onChange={(key) => {
                  tick();
                  pick(key);
                }}
              />
            </View>
            <View style={{ gap: 20, padding: 16, paddingTop: 12 }}>
              {section !== 'shipping' && (
                <PrefSectionBody
                  sectionKey={section}
                  direction={direction}
                  testID={`pref-section-${section}`}
                >
                  <SectionContent section={section} draft={own.draft} edit={edit} theme={value.theme} />
                </PrefSectionBody>
              )}
              {/* What is typed there must outlive a look at another section. */}
              <Kept isShown={section === 'orders'} direction={direction}>
                {followups?.(2)}
              </Kept>
              <Kept isShown={section === 'shipping'} direction={direction} testID="pref-section-shipping">
                {shipping}
              </Kept>
              <ResetLink onPress={() => edit(defaultEdits)} />
            </View>
          </ScrollView>
        </Reanimated.View>
        <Reanimated.View layout={glide}>
          {count > 0 && (
            <View
              style={{
                position: 'absolute',
                top: '100%',
                left: 0,
                right: 0,
                height: insets.bottom,
                backgroundColor: colors.card,
              }}
            />
          )}
          <PrefDraftFooter
            changes={count}
            onReview={() => {
              tick();
              review.open();
            }}
            onDiscard={discard}
            {...exit.footer}
          />
        </Reanimated.View>
      </View>
      {review.isOpen && (
        <ReviewSheet
          {...review.sheet}
          changes={own.changes}
          elsewhere={editors.count}
          onUndo={(key) => {
            // Takes back a single property of the draft. Changes in the editors have no row in the
            // sheet, which only counts them.
            tick();
            own.undo(key);
          }}
          onDiscard={discard}
        />
      )}
      <CircularReveal {...reveal.circle} />
    </PendingProvider>
  );
}
