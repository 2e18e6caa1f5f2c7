/*
 * Lays out the bottom row of the card: the step button, the status button and one button per way
 * to the customer. Presses go back through the card's callbacks, except for contacts, whose links
 * are opened here.
 */
import { View } from 'react-native';
import { isOpen } from '@/domain/orders/order-status';
import type { OrderCardProps } from '@/orders/card/card-inputs';
import type { CardLook } from '@/orders/card/card-look';
import { type ContactButton, type Step, stageOf } from '@/orders/card/card-rules';
import { openLink } from '@/orders/card/outside';
import { useSteady } from '@/ui/hooks/use-steady';
import { useTheme } from '@/ui/theme/use-theme';
import { ContactLink } from './contact-link';
import { StatusButton } from './status-button';
import { StepButton } from './step-button';

interface Props {
  card: OrderCardProps;
  look: CardLook;
  /**
   * Null when the order has no next step; a spacer then takes the button's room.
   */
  step: Step | null;
  /** Those that have a button; empty when the captain wants none. */
  contacts: readonly ContactButton[];
}

/** The order's next step, its status and the ways to the customer. */
export function ActionRow({ card, look, step, contacts }: Props) {
  const { order } = card;
  const { s, colors } = useTheme();
  const takeStep = useSteady(() => step && card.onAction(order, step.next));
  const changeStatus = useSteady(() => card.onStatus(order));
  // One handler serves all the contacts and finds its link by label, so labels must differ; they
  // are the list keys too. The link is built at the press, and a contact without one does nothing.
  const reach = useSteady((label: string) => {
    const link = contacts.find((contact) => contact.label === label)?.link;
    if (link) void openLink(link(), card.onError);
  });
  const open = isOpen(order);
  if (!step && !open && contacts.length === 0) return null;
  // An order with a stage gets no separate status button, and its step label may take two lines.
  const staged = stageOf(order) !== null;
  // The negative margins cancel the card's padding, so the top border runs from edge to edge. With
  // a padding of 12 the bottom margin is -4, which leaves 8 below the buttons. At other densities
  // this is false, which the style list ignores.
  const footer = look.density === 'comfortable' && {
    marginHorizontal: -look.padding,
    paddingHorizontal: 8,
    paddingTop: 8,
    marginBottom: 8 - look.padding,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  };
  return (
    <View style={[s.row, { gap: 6 }, footer]}>
      {step ? (
        <StepButton
          label={step.label}
          icon={step.icon}
          quiet={step.quiet}
          height={look.button}
          lines={staged ? 2 : 1}
          changing={card.changing}
          disabled={card.actionsDisabled}
          onPress={takeStep}
        />
      ) : (
        <View style={{ flex: 1 }} />
      )}
      {open && !staged && <StatusButton size={look.button} word={look.statusWord} onPress={changeStatus} />}
      {contacts.map(({ label, icon, color, link }) => (
        <ContactLink
          key={label}
          {...{ label, icon, color }}
          size={look.button}
          disabled={link === null}
          onPress={reach}
        />
      ))}
    </View>
  );
}
