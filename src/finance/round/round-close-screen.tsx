import { useState } from 'react';
import { Easing, Pressable, ScrollView, View } from 'react-native';
import type { LedgerStart } from '@/contract/host-state';
import { useAnswer } from '@/core/answers/use-answer';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { ConflictError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { createKeptRequest } from '@/core/requests/kept-request';
import { clock, damascusDay, when } from '@/domain/damascus';
import { maskedAmount } from '@/domain/money';
import type { ClosedRound as Closed, RoundPreview } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { figures } from '@/kit/finance/figures';
import { Chevron } from '@/kit/text/chevron';
import { BackBar } from '@/ui/controls/back-bar';
import { Card } from '@/ui/controls/card';
import { FootBar } from '@/ui/controls/foot-bar';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { Entrance } from '@/ui/motion/entrance';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ClosedRound } from './closed-round';
import { type RoundList, RoundListSheet, roundLists } from './round-lists';
import { RoundMoneyCard } from './round-money';

interface Props {
  currency: string;
  hidden: boolean;
  onBack: () => void;
  onOrder: (id: Id) => void;
  onLedger: (start: LedgerStart) => void;
  /** Tells why the round was not closed to a captain who has left the screen by then. */
  onLateFailure: (text: string) => void;
}

const arrival = { time: 260, easing: Easing.out(Easing.cubic) };

const hasMoved = (failure: unknown): boolean =>
  failure instanceof ConflictError && failure.detail.code === 'round_changed';

/** Where the captain looks the round over and sends it to the administration. */
export function RoundCloseScreen({ currency, hidden, onBack, onOrder, onLedger, onLateFailure }: Props) {
  const { colors, s } = useTheme();
  const { answer: preview, error, isAsking, again } = useAnswer('round', () => api.roundPreview());
  const [request] = useState(createKeptRequest);
  const [hasChanged, setChanged] = useState(false);
  const [list, setList] = useState<RoundList>();
  const [closed, setClosed] = useState<Closed>();
  const m = maskedAmount(hidden, currency);
  const begin = useNewestOnly();

  async function close({ last_seq: seen }: RoundPreview) {
    const isShown = begin();
    setChanged(false);
    try {
      setClosed(await api.closeRound(request.idFor(seen), seen));
    } catch (failure) {
      if (!isShown()) onLateFailure(messageOf(failure));
      else if (hasMoved(failure)) {
        setChanged(true);
        request.settle();
        await again();
      }
      throw failure;
    }
  }

  if (closed) return <ClosedRound round={closed} m={m} onBack={onBack} />;
  return (
    <View style={{ flex: 1 }}>
      <ScrollView testID="round-screen" contentContainerStyle={s.content}>
        <BackBar label="رجوع إلى حسابي" title="إقفال جولة اليوم" onPress={onBack} />
        <LoadFailure error={error} isAsking={isAsking} onRetry={again}>
          {!preview && <ListLoading label="جارٍ تحميل الجولة" count={4} />}
        </LoadFailure>
        {preview && (
          <>
            <Entrance {...arrival}>
              <RoundPeriod preview={preview} />
            </Entrance>
            {hasChanged && (
              <Text role="alert" style={{ fontWeight: '700', color: colors.warning }}>
                تغيّرت الحركات أثناء المراجعة؛ حدّثنا الملخص. راجعه ثم أقفل.
              </Text>
            )}
            {roundLists.map(({ key, title, icon }, index) => (
              <Entrance key={key} delay={60 * (index + 1)} {...arrival}>
                <Pressable
                  role="button"
                  aria-label={`${title}: ${preview[key].length}`}
                  onPress={() => setList(key)}
                  style={({ pressed }) => [s.card, s.row, { gap: 12, opacity: pressed ? 0.85 : 1 }]}
                >
                  <View style={{ padding: 10, borderRadius: 14, backgroundColor: colors.soft }}>
                    <Icon name={icon} size={22} />
                  </View>
                  <Text style={{ flex: 1, fontWeight: '700' }}>{title}</Text>
                  <Text style={{ fontSize: 24, fontWeight: '700', ...figures }}>{preview[key].length}</Text>
                  <Chevron size={18} color={colors.muted} />
                </Pressable>
              </Entrance>
            ))}
            <Entrance delay={60 * (roundLists.length + 1)} {...arrival}>
              <RoundMoneyCard
                preview={preview}
                m={m}
                onPress={() => onLedger({ from: damascusDay(preview.from), to: damascusDay(preview.to) })}
              />
            </Entrance>
          </>
        )}
      </ScrollView>
      {preview && (
        <FootBar>
          <StateButton
            icon="lock"
            label="إقفال الجولة للمراجعة"
            savingLabel="جارٍ الإقفال…"
            doneLabel="أُقفلت"
            onPress={() => close(preview)}
          />
        </FootBar>
      )}
      {list && preview && (
        <RoundListSheet
          preview={preview}
          list={list}
          m={m}
          onClose={() => setList(undefined)}
          onOrder={onOrder}
        />
      )}
    </View>
  );
}

function RoundPeriod({ preview: { captain, from, to, previous } }: { preview: RoundPreview }) {
  const { s } = useTheme();
  const review = previous?.status === 'acknowledged' ? 'روجعت' : 'بانتظار المراجعة';
  const last = previous ? ` · الجولة السابقة رقم ${previous.round_no} (${review})` : '';
  return (
    <Card style={{ gap: 2 }}>
      <Text style={{ fontSize: 17, fontWeight: '700' }}>{captain}</Text>
      <Text>{`الفترة: ${when(from)} ← ${clock(to)} (بتوقيت دمشق)`}</Text>
      <Text style={[s.muted, { fontSize: 12 }]}>{`آخر مزامنة ${clock(to)}${last}`}</Text>
    </Card>
  );
}
