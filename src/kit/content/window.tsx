import type { ReactNode } from 'react';
import { Modal, View } from 'react-native';
import { fillWindow, ownEscape } from './window-fill';

interface Props {
  /** The back button, or Escape. */
  onBack: () => void;
  children: ReactNode;
}

/** Covers the whole window and takes the back button. What is in it comes and goes by its own motion. */
export const Window = ({ onBack, children }: Props) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    animationType="none"
    onRequestClose={onBack}
  >
    <View {...ownEscape} style={fillWindow}>
      {children}
    </View>
  </Modal>
);
