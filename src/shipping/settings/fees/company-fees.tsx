/*
 * Shows one company's collection fees as a panel that folds: the general bands first, then the
 * exceptions by area, then the means to add another. Every save runs through one local function,
 * which waits for onSave and then sets a note; the SavedNote elements placed around the panel each
 * show it only when its scope is theirs. The general editor is keyed by updated_at and the number
 * of bands, so when either changes it is mounted anew and starts over from the stored bands.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import type { CompanyFeeSet, FeeBand } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { Collapsible } from '@/shipping/switcher/collapsible';
import { buzz } from '@/shipping/widgets/buzz';
import { Row } from '@/shipping/widgets/row';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { BandEditor } from './band-editor';
import { ExceptionRow } from './exception-row';
import { tierSummary } from './fee-bands';
import { NewException } from './new-exception';
import { type Note, SavedNote, useSavedNote } from './saved-note';
import { TurningChevron } from './turning-chevron';

interface CompanyFeesProps {
  item: CompanyFeeSet;
  readonly: boolean;
  /**
   * Read on the first render only; a later change of this prop neither opens nor folds the panel.
   */
  startOpen: boolean;
  /** Without an area these are the general bands; none take an exception away. */
  onSave: (area: Id | null, tiers: FeeBand[]) => Promise<unknown>;
}

/**
 * Shared by the general bands and by edits of an existing exception; adding and removing have
 * texts that name the area.
 */
const SAVED = 'حُفظت · تسري على الطلبات الجديدة';

/**
 * Brings its own separator, so the result can be put straight after the band summary and a count
 * of 0 adds nothing. One and two have worded forms without a digit; 3 gives " · 3 استثناءات".
 */
function exceptionWords(count: number): string {
  if (count === 0) return '';
  if (count === 1) return ' · استثناء واحد';
  return count === 2 ? ' · استثناءان' : ` · ${count} استثناءات`;
}

/** What one carrier takes for collecting the money: in general, and in some areas. */
export function CompanyFees({ item, readonly, startOpen, onSave }: CompanyFeesProps) {
  const { company_id, company, tiers, exceptions, updated_at, updated_by_admin } = item;
  const { colors, s } = useTheme();
  const [isOpen, setOpen] = useState(startOpen);
  // Holds a single area, so opening one exception folds the one that was open.
  const [openArea, setOpenArea] = useState<Id | null>(null);
  // One note serves the whole panel: a new save replaces the last message, even when that stood in
  // another part.
  const [note, tell] = useSavedNote();
  const hasBands = tiers.length > 0;
  const summary = `${tierSummary(tiers)}${exceptionWords(exceptions.length)}`;

  // The order matters: the note is told only once onSave has resolved. When it rejects, no note
  // appears and the error goes on to whoever called, so the steps after save in the handlers below
  // are skipped too.
  const save = async (area: Id | null, bands: FeeBand[], saved: Note) => {
    await onSave(area, bands);
    tell(saved);
  };

  return (
    <View
      testID={`fees-${company_id}`}
      style={{ borderWidth: 1, borderRadius: 18, borderColor: isOpen ? colors.primary : colors.border }}
    >
      <Pressable
        role="button"
        aria-expanded={isOpen}
        aria-label={`${company}، ${summary}`}
        onPress={() => {
          buzz('select');
          setOpen(!isOpen);
        }}
        style={{ minHeight: 60, justifyContent: 'center', padding: 12 }}
      >
        <Row gap={10}>
          <View
            style={{
              width: 40,
              height: 40,
              alignItems: 'center',
              justifyContent: 'center',
              borderRadius: 20,
              backgroundColor: colors.soft,
            }}
          >
            <Icon name="truck" size={20} color={colors.primary} />
          </View>
          <View style={{ flex: 1 }}>
            <Text style={{ fontWeight: '700' }}>{company}</Text>
            <Text style={[s.muted, !hasBands && { color: colors.warning }]}>{summary}</Text>
          </View>
          <TurningChevron isOpen={isOpen} />
        </Row>
      </Pressable>
      <Collapsible keepMounted open={isOpen}>
        <View style={{ gap: 12, padding: 12, paddingTop: 0 }}>
          {updated_by_admin && (
            <Row>
              <Icon name="sliders" size={18} color={colors.info} />
              <Text style={{ flex: 1, fontSize: 14, color: colors.info }}>آخر تعديل من لوحة التحكم.</Text>
            </Row>
          )}
          <BandEditor
            key={`${updated_at ?? 'new'} ${tiers.length}`}
            testID={`fees-${company_id}-company`}
            initial={tiers}
            saveLabel={hasBands ? 'حفظ رسوم الشركة' : 'اعتماد رسوم الشركة'}
            readonly={readonly}
            onSave={(bands) => save(null, bands, { scope: 'company', text: SAVED })}
          />
          <SavedNote note={note} scope="company" />
          <Row>
            <Icon name="pin" size={20} color={colors.primary} />
            <Text role="heading" style={{ flex: 1, fontWeight: '700' }}>
              استثناءات المناطق
            </Text>
          </Row>
          <Text style={s.muted}>{`منطقة تتقاضى فيها ${company} رسوماً مختلفة عن شرائحها العامة.`}</Text>
          {exceptions.map((exception) => {
            const { area_id, name } = exception;
            return (
              <ExceptionRow
                key={area_id}
                exception={exception}
                isOpen={area_id === openArea}
                readonly={readonly}
                note={note}
                onToggle={() => setOpenArea(area_id === openArea ? null : area_id)}
                onSave={(bands) => save(area_id, bands, { scope: area_id, text: SAVED })}
                onRemove={async () => {
                  // An empty list of bands is what takes an exception away. The note gets a scope
                  // of its own, shown below the list, because a note inside the row would vanish
                  // along with it.
                  await save(area_id, [], { scope: 'removed', text: `أُزيل استثناء ${name}` });
                  // Forgets the area, so that a later exception for it starts folded. After a
                  // failed removal this is not reached and the row stays open.
                  setOpenArea(null);
                }}
              />
            );
          })}
          <SavedNote note={note} scope="removed" />
          <SavedNote note={note} scope="added" />
          <NewException
            company={item}
            readonly={readonly}
            onSave={async ({ area_id, name }, bands) => {
              // The scope is "added" and not the area's id, so the note shows beside the form for
              // new exceptions and not inside the folded new row.
              await save(area_id, bands, { scope: 'added', text: `أُضيف استثناء ${name}` });
              // Folds whichever exception was open; the new one starts folded as well.
              setOpenArea(null);
            }}
          />
        </View>
      </Collapsible>
    </View>
  );
}
