/*
 * Demonstrates two celebratory effects: a full celebration dialog with a simulated request, and an
 * arrival animation that can be replayed. The dialog demo steps through busy, failed and closed by
 * means of timers and logs the shown and hidden callbacks as text. The arrival demo counts
 * completions and lowers its play flag after each one, so a press can raise it again.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { OlvessaFlower } from '@/kit/brand/olvessa-flower';
import { Press } from '@/kit/drafts/press';
import { Arrival } from '@/kit/feedback/arrival';
import { Celebration } from '@/kit/feedback/celebration/celebration';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { Icon } from '@/ui/icons/icon';
import type { Exhibit } from '../exhibit';

function Button({ label, onPress }: { label: string; onPress: () => void }) {
  // The theme may leave brandFill undefined, in which case brand is used. Brand has to come
  // earlier in the pattern, because a default can only read names already bound.
  const { brand, brandFill = brand, onBrand } = useUITheme();
  return (
    <Press
      label={label}
      onPress={onPress}
      style={{ padding: 12, borderRadius: 16, backgroundColor: brandFill }}
    >
      <T bold center color={onBrand}>
        {label}
      </T>
    </Press>
  );
}

/** Its main action fails the first time. */
function Dialog() {
  const { inkSoft } = useUITheme();
  const [visible, setVisible] = useState(false);
  const [busy, setBusy] = useState(false);
  const [problem, setProblem] = useState<string>();
  // Counts presses of the main action. It also drives pulse as tries + 1, so the dialog gets 1 at
  // first and 2 once the first attempt begins.
  const [tries, setTries] = useState(0);
  const [events, setEvents] = useState<string[]>([]);
  // Appends through an updater, so a callback that still holds an older render's closure adds to
  // the log instead of overwriting newer entries.
  const note = (event: string) => setEvents((before) => [...before, event]);

  // Stands in for a request: busy goes up and the old problem is cleared at once, then the outcome
  // arrives 1.2 seconds later.
  const collect = () => {
    setBusy(true);
    setProblem(undefined);
    setTries(tries + 1);
    setTimeout(() => {
      setBusy(false);
      // Here tries is the value from the render in which the button was pressed, not the raised
      // one. The first press sees 0 and shows the problem, the second sees 1 and closes the
      // dialog. Nothing resets the count, so after reopening the action succeeds straight away.
      if (tries === 0) setProblem('تعذّر استلام المكافأة. حاولي مرة أخرى.');
      else setVisible(false);
    }, 1200);
  };
  // Closes the dialog and asks for it again 60 ms later, which exercises a reopening that follows
  // closely on a hide. The secondary button runs this, whereas onClose simply hides.
  const blink = () => {
    setVisible(false);
    setTimeout(() => setVisible(true), 60);
  };
  return (
    <View style={{ gap: 12 }}>
      <Button label="احتفال" onPress={() => setVisible(true)} />
      <Celebration
        visible={visible}
        eyebrow="مكافأة الشهر"
        title="وصلتِ إلى الهدف!"
        body="سلّمتِ مئة طلب هذا الشهر، وهذه مكافأتك عليها."
        note="تُضاف إلى محفظتك فوراً"
        label="وصلتِ إلى الهدف"
        art={({ heroHeight }) => (
          <View style={{ marginBottom: 44 }}>
            <OlvessaFlower size={heroHeight / 2} shade={1} />
          </View>
        )}
        pulse={tries + 1}
        primary={{ label: 'استلام المكافأة', busyLabel: 'جارٍ الاستلام…', busy, onPress: collect }}
        secondary={{ label: 'لاحقاً', onPress: blink }}
        problem={problem}
        onClose={() => setVisible(false)}
        onShown={() => note('ظهر')}
        onHidden={() => note('اختفى')}
        testID="celebration"
      />
      <T size={13} color={inkSoft} testID="events">
        {events.join('، ')}
      </T>
    </View>
  );
}

function Arriving() {
  const { brand, inkSoft, surface } = useUITheme();
  // Starts raised, so the arrival plays on first display without a press.
  const [play, setPlay] = useState(true);
  const [count, setCount] = useState(0);
  return (
    <View style={{ gap: 16 }}>
      <Arrival
        play={play}
        onDone={() => {
          setCount(count + 1);
          // Needed for replay: with play still true, the button's setPlay(true) would change
          // nothing and cause no new run.
          setPlay(false);
        }}
      >
        <View style={[rtlRow, { gap: 12, padding: 16, borderRadius: 24, backgroundColor: surface }]}>
          <Icon name="sparkle" color={brand} />
          <T bold>وصلت بطاقتك الجديدة</T>
        </View>
      </Arrival>
      <Button label="من جديد" onPress={() => setPlay(true)} />
      <T size={13} color={inkSoft} testID="count">
        وصلت {count} مرة
      </T>
    </View>
  );
}

export const exhibits: Exhibit[] = [
  { name: 'celebration', draw: () => <Dialog /> },
  { name: 'arrival', draw: () => <Arriving /> },
];
