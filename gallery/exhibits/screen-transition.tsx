/*
 * Replays the entrance animation of a piece of content when a name is pressed. Entrances keeps the
 * kind and a press count in one state object, and passes the count on as the transition's key.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { ScreenTransition } from '@/kit/content/screen-transition';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

/**
 * The const assertion keeps the literal names, from which the type of kind is taken below.
 */
const kinds = ['fade', 'forward', 'back', 'expand', 'rise', 'pop'] as const;

/** Every press plays the entrance of that name. */
function Entrances() {
  const theme = useUITheme();
  // The count rises on every press, so pressing the same name twice still gives a new key and
  // another entrance. With the kind alone, the second press would change nothing.
  const [{ kind, count }, setShown] = useState<{ kind: (typeof kinds)[number]; count: number }>({
    kind: 'fade',
    count: 0,
  });
  return (
    <>
      <View style={[rtlRow, { gap: 12 }]}>
        {kinds.map((name) => (
          <Pressable key={name} role="button" onPress={() => setShown({ kind: name, count: count + 1 })}>
            <T bold color={name === kind ? theme.brand : theme.inkSoft}>
              {name}
            </T>
          </Pressable>
        ))}
      </View>
      <ScreenTransition kind={kind} transitionKey={count} fill={false}>
        <View style={{ padding: 24, borderRadius: theme.radius.md, backgroundColor: theme.surface }}>
          <T center>محتوى يدخل من جديد</T>
        </View>
      </ScreenTransition>
    </>
  );
}

export const exhibits: Exhibit[] = [{ name: 'screen-transition', draw: () => <Entrances /> }];
