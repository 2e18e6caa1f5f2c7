/*
 * Draws the controls for theme, text size, motion and haptics, all bound to the draft. The preview
 * is given the draft's theme, font and bar style, so it follows a choice before that choice is in
 * use. Controls send back the field they changed through `edit`, and the parent's next draft
 * brings the new value round to both control and preview.
 */
import type { Preferences } from '@/domain/preferences';
import { PrefChoice } from '@/kit/preferences/pref-choice';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { PrefRow } from '@/kit/preferences/pref-row';
import { choices } from '@/settings/preferences/draft/choices';
import { ThemeList } from '@/settings/preferences/theme/theme-list';
import { ThemePreview } from '@/settings/preferences/theme/theme-preview';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { Icon } from '@/ui/icons/icon';
import { optionsOf } from './options-of';
import type { SectionProps } from './section-props';

interface LookSectionProps extends SectionProps {
  /** The theme in use. */
  theme: Preferences['theme'];
}

/**
 * Two themes meet here. `draft.theme` is the one picked in this draft, and `theme` reaches the
 * list as `saved`. If A is in use and the captain picks B, the list gets B as its value and A as
 * saved, so it can tell them apart.
 */
export const LookSection = ({ draft, edit, theme }: LookSectionProps) => (
  <>
    <PrefGroup
      order={0}
      title="الثيم"
      caption="60% للخلفيات، 30% للون الداعم، 10% للإبراز. تتغيّر المعاينة فوراً، والتطبيق بعد الاعتماد."
    >
      <ThemePreview look={{ theme: draft.theme, font: draft.font, navStyle: draft.navStyle }} />
      <ThemeList value={draft.theme} saved={theme} onChange={(id) => edit({ theme: id })} />
    </PrefGroup>
    <PrefGroup order={1} title="النص">
      <PrefChoice
        icon={<Icon name="edit" size={18} />}
        title="حجم النص"
        detail="الكبير يكبّر نصوص التطبيق كلها."
        options={optionsOf(choices.font, (_, label) => ({ accessibilityLabel: `حجم النص ${label}` }))}
        value={draft.font}
        onChange={(font) => edit({ font })}
      />
    </PrefGroup>
    <PrefGroup order={2} title="الحركة والاهتزاز">
      <PrefChoice
        icon={<Icon name="refresh" size={18} />}
        title="الحركة"
        detail="تتبع الحركة المخففة إعداد الجهاز أيضاً."
        options={optionsOf(choices.motion)}
        value={draft.motion}
        onChange={(motion) => edit({ motion })}
      />
      <PrefRow icon={<Icon name="flash" size={18} />} title="الاهتزاز عند التفاعل">
        <FlexSwitch
          label="الاهتزاز عند التفاعل"
          value={draft.haptics}
          onChange={(haptics) => edit({ haptics })}
        />
      </PrefRow>
    </PrefGroup>
  </>
);
