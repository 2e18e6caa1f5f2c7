/*
 * Picks the component for a section key and passes it the draft, `edit` and the theme.
 */
import type { Preferences } from '@/domain/preferences';
import type { PrefSectionKey } from '@/ui/registry/pending-registry';
import { CardsSection } from './cards-section';
import { DeliverySection } from './delivery-section';
import { LookSection } from './look-section';
import { MoneySection } from './money-section';
import { NavSection } from './nav-section';
import { OrdersSection } from './orders-section';
import type { SectionProps } from './section-props';

interface SectionContentProps extends SectionProps {
  /** Shipping is edited in a place of its own. */
  section: Exclude<PrefSectionKey, 'shipping'>;
  /** The theme in use. */
  theme: Preferences['theme'];
}

const contents = {
  look: LookSection,
  nav: NavSection,
  cards: CardsSection,
  orders: OrdersSection,
  delivery: DeliverySection,
  money: MoneySection,
};

export function SectionContent({ section, ...props }: SectionContentProps) {
  // The capital letter matters, as JSX takes a lowercase name for a built-in element. Another
  // section means another component type, so React drops the old one with its local state, such as
  // an open picker.
  const Content = contents[section];
  return <Content {...props} />;
}
