/*
 * Lets the preference editors be tried without saving anything from the draft. Themes, Bar and
 * Lists each call useDraft and so own a separate draft: an edit in one does not reach the others.
 * The previews take no draft and are drawn from fixed combinations of theme, font and bar style.
 */
import { useState } from 'react';
import { defaults, type Preferences, themeIds } from '@/domain/preferences';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { FollowupPreferences } from '@/settings/followups/followup-preferences';
import { LensPreferences } from '@/settings/preferences/sections/lens-preferences';
import { NavEditor } from '@/settings/preferences/tab-bar/nav-editor';
import { NavShapePreview } from '@/settings/preferences/theme/nav-shape-preview';
import { ThemeList } from '@/settings/preferences/theme/theme-list';
import { ThemePreview } from '@/settings/preferences/theme/theme-preview';
import type { Exhibit } from '../exhibit';

/**
 * The order matters, because the theme previews below pick a style by position.
 */
const styles = ['classic', 'orb', 'compact'] as const;

/** A draft to try the editors on. */
const useDraft = () => {
  // Copies the defaults and turns on privateProfit, leaving the shared defaults object untouched.
  const [draft, setDraft] = useState<Preferences>({ ...defaults, privateProfit: true });
  // Merges a partial change over the draft of the current render, so fields that belong together
  // should go in one call.
  return { draft, edit: (change: Partial<Preferences>) => setDraft({ ...draft, ...change }) };
};

function Themes() {
  const { draft, edit } = useDraft();
  // The saved theme is fixed while the value follows the draft, so the list can show a picked
  // theme that differs from the saved one.
  return (
    <PrefGroup title="الثيم">
      <ThemeList value={draft.theme} saved="coast" onChange={(theme) => edit({ theme })} />
    </PrefGroup>
  );
}

function Bar() {
  const { draft, edit } = useDraft();
  return (
    <PrefGroup title="خانات القائمة">
      <NavEditor {...draft} onChange={edit} />
    </PrefGroup>
  );
}

function Lists() {
  const { draft, edit } = useDraft();
  return (
    <PrefGroup title="ترتيب كل حالة">
      <LensPreferences value={draft} onChange={edit} />
    </PrefGroup>
  );
}

export const exhibits: Exhibit[] = [
  { name: 'theme-list', draw: () => <Themes /> },
  {
    name: 'theme-preview',
    // Pairs themes with styles by index: the second theme gets orb and the large font, and any
    // theme past the third falls back to classic.
    draw: () =>
      themeIds.map((theme, index) => (
        <ThemePreview
          key={theme}
          look={{ theme, font: index === 1 ? 'large' : 'normal', navStyle: styles[index] ?? 'classic' }}
        />
      )),
  },
  {
    name: 'nav-shape-preview',
    draw: () => styles.map((navStyle) => <NavShapePreview key={navStyle} navStyle={navStyle} />),
  },
  { name: 'nav-editor', draw: () => <Bar /> },
  { name: 'lens-preferences', draw: () => <Lists /> },
  {
    name: 'followup-preferences',
    // The braces sit in an ordinary string, not a template, so they reach the component as literal
    // text.
    draw: () => (
      <FollowupPreferences
        settings={{
          followup_mode: 'intense',
          work_start: '10:30',
          wa_phone_off: 'هاتفك مغلق يا {اسم_الزبون}',
        }}
        captain="سامر الخطيب"
        onSaved={() => undefined}
      />
    ),
  },
];
