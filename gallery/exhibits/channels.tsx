/*
 * Demonstrates linking a page with an Instagram account: first the consent step in its four
 * phases, then cards that pair the two accounts. A picker sets the phase, which selects the
 * matching texts. The cards come from a list in which one is chosen by index, followed by fixed
 * cards for the saving and result cases.
 */
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { ChannelPairCard } from '@/kit/brand/channels/channel-pair-card';
import { ConsentBridge, type ConsentPhase } from '@/kit/brand/channels/consent-bridge';
import { Segmented } from '@/kit/choice/segmented';
import type { Exhibit } from '../exhibit';

/**
 * Typing the key as ConsentPhase lets the picker's value go straight into the phase state without
 * a cast.
 */
const phases: { key: ConsentPhase; label: string }[] = [
  { key: 'waiting', label: 'بانتظار' },
  { key: 'verifying', label: 'تحقّق' },
  { key: 'done', label: 'تمّ' },
  { key: 'stopped', label: 'توقّف' },
];

/**
 * The Record type demands an entry for each phase, so a new phase fails to compile until it has a
 * text. Where detail is absent, the spread simply passes no detail to the bridge.
 */
const texts: Record<ConsentPhase, { label: string; detail?: string }> = {
  waiting: { label: 'وافقي على الصلاحية في فيسبوك', detail: 'تُفتح الصفحة في نافذة أخرى، ثم تعودين إلى هنا.' },
  verifying: { label: 'نتحقق من الصلاحية…' },
  done: { label: 'اكتمل الربط' },
  stopped: { label: 'توقّف الربط', detail: 'لم تكتمل الموافقة.' },
};

function Bridge() {
  const [phase, setPhase] = useState<ConsentPhase>('waiting');
  return (
    <View style={{ gap: 20 }}>
      <Segmented label="المرحلة" options={phases} value={phase} onChange={setPhase} maxInTrack={4} />
      <ConsentBridge phase={phase} {...texts[phase]} testID="bridge" />
    </View>
  );
}

const flower = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><rect width="8" height="8" fill="#d4aa5c"/>
  <circle cx="4" cy="4" r="2.4" fill="#0f4a2b"/></svg>`;
/**
 * Encoding is required here: the fill colours contain '#', which in a URI would begin the fragment
 * and cut the image short. '#d4aa5c' becomes '%23d4aa5c'.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(flower)}`;

type Card = ComponentProps<typeof ChannelPairCard>;

/**
 * The page title is the React key below, so titles must be distinct. The entries cover a full pair
 * with pictures, a very long title, a page with a note in place of an account, and a disabled
 * page.
 */
const pages: Card[] = [
  { page: { title: 'أولفيسا للعناية', picture }, instagram: { title: 'olvessa.care', picture } },
  {
    page: { title: 'متجر الغار والزيت الطبيعي في دمشق وريفها وسائر المحافظات السورية' },
    instagram: { title: 'ghar' },
  },
  { page: { title: 'صفحة بلا حساب' }, instagramNote: 'لا حساب إنستغرام مهنياً مرتبطاً بهذه الصفحة' },
  { page: { title: 'صفحة لا تديرينها' }, disabled: true },
];

function Cards() {
  // Holds an index into pages, so one card of the list is selected at a time. The saving card
  // below spreads the first entry and then replaces its page, which keeps the Instagram half with
  // its picture but drops the page's own.
  const [chosen, setChosen] = useState(0);
  return (
    <View style={{ gap: 12 }}>
      {pages.map((card, index) => (
        <ChannelPairCard
          key={card.page.title}
          {...card}
          selected={index === chosen}
          onPress={() => setChosen(index)}
        />
      ))}
      <ChannelPairCard {...pages[0]} page={{ title: 'يُحفظ الآن' }} selected saving />
      <ChannelPairCard
        page={{ title: 'أولفيسا للعناية', picture }}
        instagram={{ title: 'olvessa.care', picture }}
        result={{ facebook: 'ready', instagram: 'connected' }}
      />
      <ChannelPairCard page={{ title: 'متجر الغار' }} result={{ facebook: 'waiting' }} />
    </View>
  );
}

export const exhibits: Exhibit[] = [
  { name: 'consent-bridge', draw: () => <Bridge /> },
  { name: 'channel-pair-card', draw: () => <Cards /> },
];
