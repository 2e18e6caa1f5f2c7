/*
 * Shows what can be paired with the opened order for a parcel handover and reports the one that is
 * pressed. The states are tried in a fixed order: a load error first, then the search placeholder
 * while there are no candidates, then the result. The role that comes with the candidates decides
 * how the result reads: for 'source' the rows are orders that could take the parcel, for 'target'
 * they are parcels the order could take. Nothing is fetched or kept here; picking, retrying and
 * closing all go back to the caller through the props.
 */
import { View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { ReassignCandidate, ReassignCandidates } from '@/domain/records/shipping';
import { Row } from '@/shipping/widgets/row';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CandidateCard } from './candidate-card';

interface CandidateListProps {
  order: Order;
  currency: string;
  /** Missing while they load, and after a failure. */
  candidates?: ReassignCandidates;
  error: string;
  onPick: (candidate: ReassignCandidate) => void;
  onRetry: () => void;
  onClose: () => void;
}

/**
 * Spoken label for both the logo loader and the placeholder rows, so the two agree; the visible
 * line beside the logo is worded separately.
 */
const LOADING = 'جارٍ البحث عن شحنة مطابقة';

/**
 * Explains the choice from the side of the opened order. A role that is neither 'source' nor
 * 'target' gives '', and the list relies on that to tell that it can't present the rows.
 */
function introduction(role: ReassignCandidates['role'], orderNo: number): string {
  if (role === 'source')
    return `شحنة الطلب #${orderNo} لم يستلمها أحد. اختر الطلب الجديد المؤكّد مع زبونه (المنتجات والكميات نفسها) ليأخذها بدل إرجاعها.`;
  if (role === 'target')
    return `الطلب #${orderNo} مؤكّد مع زبونه. اختر شحنة عند الشركة (المنتجات والكميات نفسها) لم يستلمها أحد لتُعطى له.`;
  return '';
}

/** The orders that could take the parcel, or the parcels that the order could take. */
export function CandidateList(props: CandidateListProps) {
  const { order, currency, candidates, error, onPick, onRetry, onClose } = props;
  const { s } = useTheme();
  // The error has to be tested before the candidates. They are also undefined after a failure, so
  // in the other order a failed load would look like a search that goes on, with no retry button.
  if (error !== '') return <LoadError error={error} onRetry={onRetry} />;
  if (!candidates) return <Searching />;

  const { role, rows } = candidates;
  const intro = introduction(role, order.order_no);
  // Rows of an unknown role are not offered, since it would be unclear which side gives the parcel
  // up. Three rows with such a role therefore end in the same notice as no rows at all.
  const isKnownRole = intro !== '';
  // Each role other than 'source' falls to the parcel title here, but the heading is rendered for
  // a known role, so in practice that means 'target'.
  const title = role === 'source' ? 'الطلبات الجديدة المطابقة' : 'الشحنات المطابقة عند الشركة';
  return (
    <View style={{ gap: 12 }}>
      {isKnownRole && <Text style={s.muted}>{intro}</Text>}
      {!isKnownRole || rows.length === 0 ? (
        <NothingFits onClose={onClose} />
      ) : (
        <>
          <Text role="heading" style={{ fontSize: 16, fontWeight: '700' }}>
            {`${title} (${rows.length})`}
          </Text>
          {rows.map((candidate) => (
            <CandidateCard
              key={candidate.id}
              candidate={candidate}
              isParcel={role === 'target'}
              currency={currency}
              onPress={() => onPick(candidate)}
            />
          ))}
        </>
      )}
    </View>
  );
}

const Searching = () => (
  <View style={{ gap: 12 }}>
    <Row>
      <OlvessaLogoLoader variant="fetch" size={22} label={LOADING} />
      <Text style={useTheme().s.muted}>جارٍ البحث عن مطابق…</Text>
    </Row>
    <ListLoading label={LOADING} count={2} lines={2} />
  </View>
);

/**
 * The heading is fixed and the reason below it is the caller's text, shown as it came. Retrying is
 * left to the caller, whose next props replace this view.
 */
function LoadError({ error, onRetry }: { error: string; onRetry: () => void }) {
  const { colors, s } = useTheme();
  return (
    <View style={{ alignItems: 'center', gap: 8, paddingVertical: 12 }}>
      <Icon name="refresh" size={32} color={colors.red} />
      <Text role="alert" style={{ fontWeight: '700', textAlign: 'center' }}>
        تعذّر جلب الشحنات المطابقة
      </Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>{error}</Text>
      <Button icon="refresh" label="إعادة المحاولة" onPress={onRetry} />
    </View>
  );
}

/**
 * Stands in for the list when there are no rows or the role is unknown. It spells out the
 * conditions of a match, because an empty result is an ordinary answer here and closing is the one
 * action offered.
 */
function NothingFits({ onClose }: { onClose: () => void }) {
  const { s } = useTheme();
  return (
    <View style={{ alignItems: 'center', gap: 8, paddingVertical: 12 }}>
      <ShippingGlyph name="parcel" size={40} />
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>لا شحنة مطابقة الآن</Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        يشترط التحويل المنتجات والكميات نفسها، وشركة الشحن والمحافظة ومسؤول الشحن نفسه، وطلباً جديداً أكّد زبونه
        معلوماته ومبلغه.
      </Text>
      <Button outline label="إغلاق" onPress={onClose} />
    </View>
  );
}
