/*
 * Draws the choice of first screen, the shape of the bottom bar and the editor of its places. The
 * shape preview and the shape control read the same draft field, so they change together. All
 * changes leave through `edit`, and the editor's work comes back to it as new props.
 */
import { PrefChoice } from '@/kit/preferences/pref-choice';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { choices } from '@/settings/preferences/draft/choices';
import { NavEditor } from '@/settings/preferences/tab-bar/nav-editor';
import { NavShapePreview } from '@/settings/preferences/theme/nav-shape-preview';
import { Icon } from '@/ui/icons/icon';
import { optionsOf } from './options-of';
import type { SectionProps } from './section-props';

/**
 * The bar editor gets `edit` itself as its handler, because what it sends, `navTabs` and `navPlus`
 * together, is already a partial set of preferences.
 */
export const NavSection = ({ draft, edit }: SectionProps) => (
  <>
    <PrefGroup order={0} title="البداية">
      <PrefChoice
        icon={<Icon name="home" size={18} />}
        title="الشاشة الأولى"
        detail="ما يفتح عليه التطبيق."
        options={optionsOf(choices.home)}
        value={draft.home}
        onChange={(home) => edit({ home })}
      />
    </PrefGroup>
    <PrefGroup order={1} title="شكل القائمة السفلية">
      <NavShapePreview navStyle={draft.navStyle} />
      <PrefChoice
        icon={<Icon name="sliders" size={18} />}
        title="الشكل"
        options={optionsOf(choices.navStyle, (key, label) => ({
          accessibilityLabel: `شكل القائمة ${label}`,
          testID: `nav-${key}`,
        }))}
        value={draft.navStyle}
        onChange={(navStyle) => edit({ navStyle })}
      />
    </PrefGroup>
    <PrefGroup
      order={2}
      title="خانات القائمة"
      caption="اختيار تبويب موجود في خانة أخرى يبادل الخانتين، فلا يتكرر."
    >
      <NavEditor
        navTabs={draft.navTabs}
        navPlus={draft.navPlus}
        privateProfit={draft.privateProfit}
        onChange={edit}
      />
    </PrefGroup>
  </>
);
