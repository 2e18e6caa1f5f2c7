import type { ComponentProps } from 'react';
import { KeyboardAvoidingView, type View } from 'react-native';

/** A view that ends where the keyboard begins. */
export const KeyboardArea = (props: ComponentProps<typeof View>) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
);
