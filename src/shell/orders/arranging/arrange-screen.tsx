/*
 * Draws the screen where the captain reorders orders, areas or status chips, working on a draft in
 * the host state. A move writes a new draft through set, and the next drawing derives the rows,
 * the number of changes and the footer from it. Nothing is stored until saveArrange runs, which
 * the footer receives and the review sheet calls. Closing puts null in the draft's place and so
 * drops the moves.
 */
import { Pressable, ScrollView, View } from 'react-native';
import type { Host } from '@/contract/host';
import type { ArrangeDraft } from '@/contract/host-state';
import { lensLabels } from '@/domain/lenses/lenses';
import { PrefDraftFooter } from '@/kit/drafts/pref-draft-footer';
import { ArrangePanel } from '@/orders/arranging/arrange-panel';
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';
import { useFoot } from '@/ui/controls/foot';
import { Motion } from '@/ui/controls/motion';
import { SegmentTabs } from '@/ui/controls/segment-tabs';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { changesOf } from './arrange-draft';
import { arrangeItems } from './arrange-items';
import { ArrangeReview } from './arrange-review';

interface Props {
  host: Host;
  draft: ArrangeDraft;
}

/**
 * This screen passes leaving as false, so the footer's callbacks for leaving and staying have
 * nothing to do.
 */
const nothing = () => undefined;

/** What differs between moving rows by arrows and by dragging them. */
const ways = {
  arrows: {
    icon: 'chev',
    hint: 'حرّك بالسهمين للأعلى والأسفل.',
    other: 'تفضّل السحب؟ غيّره من التفضيلات',
  },
  drag: {
    icon: 'swap',
    hint: 'اسحب من المقبض ≡ إلى المكان الذي تريد.',
    other: 'تفضّل الأسهم؟ غيّرها من التفضيلات',
  },
} as const;

/**
 * The label says beforehand that closing loses the moves; without changes it only says close.
 */
function TitleRow({ isChanged, onClose }: { isChanged: boolean; onClose: () => void }) {
  const { s } = useTheme();
  return (
    <View style={s.row}>
      <Text role="heading" numberOfLines={1} style={[s.pageTitle, { flex: 1 }]}>
        ترتيبك
      </Text>
      <Button
        outline
        testID="arrange-close"
        icon="x"
        label={isChanged ? 'إغلاق دون حفظ' : 'إغلاق'}
        onPress={onClose}
      />
    </View>
  );
}

function Tabs({ host, draft }: Props) {
  const tabs = [
    { key: 'orders', label: 'الطلبات' },
    { key: 'areas', label: 'المناطق' },
    { key: 'states', label: 'الحالات' },
  ] as const;
  // A single area has no other place to go, so its tab needs at least two. Switching replaces only
  // the tab in the draft, which keeps the moves made in the other lists.
  return (
    <SegmentTabs
      items={tabs.filter(({ key }) => key !== 'areas' || draft.areas.length > 1)}
      value={draft.tab}
      onChange={(tab) => host.set({ arrange: { ...draft, tab } })}
    />
  );
}

function Hint({ host, draft: { tab } }: Props) {
  const { colors, s } = useTheme();
  // The preference must be a key of ways, since the icon and the hint are read from that entry
  // without a fallback.
  const { icon, hint } = ways[host.prefs.reorder];
  // For orders the name is that of the lens in use, while the other two are fixed. A further kind
  // of tab would need its own entry here.
  const subject = {
    orders: `«${lensLabels[host.lensKey]}»`,
    areas: 'مجموعات المناطق',
    states: 'شريط الحالات',
  }[tab];
  return (
    <View style={s.row}>
      <Icon name={icon} size={16} color={colors.muted} />
      <Text style={[s.muted, { flex: 1 }]}>{`${subject}: ${hint}`}</Text>
    </View>
  );
}

/** The round button of the bottom bar rises over what stands on it. */
const hasRaisedPlus = ({ navPlus, navStyle }: Host['prefs']) => navPlus && navStyle === 'classic';

/** The captain puts the orders, their areas and the chips into an order of their own. */
export function ArrangeScreen({ host, draft }: Props) {
  const { colors, s } = useTheme();
  const { prefs, set, navigate } = host;
  // Counts over all three lists and not just the open tab, so the footer and the warning on the
  // close button stay while another tab holds moves. Places are counted, not gestures: a, b, c
  // turned into b, a, c gives 2.
  const changes = changesOf(draft);
  useFoot(changes > 0);
  const items = arrangeItems(draft, host);
  // Drops the whole draft without a question, unlike the footer's discard, which restores the
  // initial lists and stays on the screen.
  const close = () => set({ arrange: null });
  // The panel is keyed by the tab and so mounts anew for each list; nothing it remembers of one
  // list reaches the next. The strip after the footer shows only while there are changes and the
  // bar has its raised button.
  return (
    <Motion identity="arrange">
      <ScrollView
        testID="arrange-screen"
        style={{ flex: 1 }}
        contentContainerStyle={[s.content, { gap: 12 }]}
      >
        <TitleRow isChanged={changes > 0} onClose={close} />
        <Tabs host={host} draft={draft} />
        <Hint host={host} draft={draft} />
        {items.length > 0 ? (
          <ArrangePanel
            key={draft.tab}
            items={items}
            mode={prefs.reorder}
            onChange={(ids) => set({ arrange: { ...draft, [draft.tab]: ids } })}
          />
        ) : (
          <Empty title="لا شيء لترتيبه هنا" detail="ستظهر هنا طلبات هذه الحالة عند توفرها." />
        )}
        <Pressable
          role="link"
          aria-label="تغيير طريقة الترتيب من التفضيلات"
          onPress={() => {
            // The draft is cleared before moving on, so arranging is no longer open when the
            // captain comes back from the preferences. Unsaved moves go with it.
            close();
            navigate('preferences');
          }}
          style={{ minHeight: 44, alignItems: 'center', justifyContent: 'center' }}
        >
          <Text style={{ fontSize: 14, fontWeight: '700', textAlign: 'center', color: colors.primary }}>
            {ways[prefs.reorder].other}
          </Text>
        </Pressable>
      </ScrollView>
      <PrefDraftFooter
        testID="arrange-bar"
        changes={changes}
        onReview={() => set({ arrangeError: '', arrangeReview: true })}
        onDiscard={() => set({ arrange: { ...draft, ...draft.initial } })}
        leaving={false}
        apply={host.saveArrange}
        onLeft={nothing}
        onStay={nothing}
      />
      {changes > 0 && hasRaisedPlus(prefs) && <View style={{ height: 20, backgroundColor: colors.card }} />}
      {host.arrangeReview && <ArrangeReview host={host} draft={draft} />}
    </Motion>
  );
}
