/*
 * Shows the footer of a draft editor in three situations side by side. Editor owns the number of
 * changes and whether the user is trying to leave, and the footer reports back through its
 * callbacks. The apply function passed in decides how saving ends: refused, or still waiting.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PrefDraftFooter } from '@/kit/drafts/pref-draft-footer';
import { Press } from '@/kit/drafts/press';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

/**
 * The promise never settles, so an apply that has begun stays in progress for as long as the
 * exhibit is shown.
 */
const never = () => new Promise<void>(() => undefined);
/**
 * Builds the rejection when called, not when the module loads, so there is no rejected promise
 * lying around before someone handles it.
 */
const refused = () => Promise.reject(new Error('تعذّر الاتصال بالخادم'));

/** An editor's foot, with buttons that make changes and ask to leave. */
function Editor({
  name,
  leaves = false,
  apply,
}: {
  name: string;
  leaves?: boolean;
  apply: () => Promise<void>;
}) {
  const [changes, setChanges] = useState(3);
  // The prop sets the first value alone; afterwards the back button, onLeft and onStay move it.
  // Staying keeps the changes, while leaving clears them too.
  const [leaving, setLeaving] = useState(leaves);
  return (
    <View
      testID={name}
      style={{ borderRadius: 16, overflow: 'hidden', backgroundColor: useUITheme().surfaceAlt }}
    >
      <View style={{ flexDirection: 'row-reverse', justifyContent: 'center', gap: 24, padding: 12 }}>
        <Press label={`تغيير ${name}`} onPress={() => setChanges(changes + 1)}>
          <T>تغيير</T>
        </Press>
        <Press label={`رجوع ${name}`} onPress={() => setLeaving(true)}>
          <T>رجوع</T>
        </Press>
      </View>
      <PrefDraftFooter
        changes={changes}
        onReview={() => undefined}
        onDiscard={() => setChanges(0)}
        apply={apply}
        leaving={leaving}
        onLeft={() => {
          setChanges(0);
          setLeaving(false);
        }}
        onStay={() => setLeaving(false)}
      />
    </View>
  );
}

const Footers = () => (
  <View style={{ gap: 24 }}>
    <Editor name="counting" apply={refused} />
    <Editor name="asking" leaves apply={refused} />
    <Editor name="applying" leaves apply={never} />
  </View>
);

export const exhibits: Exhibit[] = [{ name: 'pref-draft-footer', draw: () => <Footers /> }];
