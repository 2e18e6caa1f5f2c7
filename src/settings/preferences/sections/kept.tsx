import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { PrefSectionBody } from '@/kit/preferences/pref-section-body';

interface KeptProps extends Pick<ComponentProps<typeof PrefSectionBody>, 'direction' | 'testID'> {
  isShown: boolean;
  children: ReactNode;
}

/** Editors with changes of their own: what is typed in them outlives a look at another section. */
export const Kept = ({ isShown, children, ...body }: KeptProps) =>
  children ? (
    <View style={{ display: isShown ? 'flex' : 'none' }}>
      <PrefSectionBody sectionKey={String(isShown)} {...body}>
        {children}
      </PrefSectionBody>
    </View>
  ) : null;
