/*
 * Draws a card whose title row opens and closes what is inside. The open state lives here, so the
 * parent only gives the first value. A press flips it, which mounts or unmounts the children at
 * once, while an effect turns the chevron to match.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Pressable } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { Card } from './card';

interface AccordionProps {
  title: string;
  children: ReactNode;
  initiallyOpen?: boolean;
  testID?: string;
}

export function Accordion({ title, children, initiallyOpen = false, testID }: AccordionProps) {
  const { colors, s } = useTheme();
  const motion = useMotion();
  const [isOpen, setOpen] = useState(initiallyOpen);
  // Starts at the end that fits the first state, so a card that is open from the beginning doesn't
  // turn its chevron on arrival.
  const turn = useAnimatedValue(initiallyOpen ? 1 : 0);
  useEffect(() => {
    const move = Animated.timing(turn, {
      toValue: isOpen ? 1 : 0,
      duration: motion ? 220 : 0,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: native,
    });
    move.start();
    // A press within the 220 ms stops this turn, and the next one goes on from the angle reached.
    return () => move.stop();
  }, [isOpen, motion, turn]);
  // The chevron points down when unturned: closed it points left, open it points right.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['90deg', '-90deg'] });
  return (
    <Card testID={testID} style={{ paddingVertical: 6, gap: 10, paddingBottom: isOpen ? 16 : 6 }}>
      <Pressable
        role="button"
        aria-label={title}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={[s.row, { minHeight: 52 }]}
      >
        <Text style={{ flex: 1, fontWeight: '700' }}>{title}</Text>
        <Animated.View style={{ transform: [{ rotate }] }}>
          <Icon name="chev" size={16} color={colors.muted} />
        </Animated.View>
      </Pressable>
      {isOpen && children}
    </Card>
  );
}
