import { useMemo } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { builtInPicture } from './built-in-picture';
import { useBrandLogo } from './use-brand-logo';

/** The picture that stands for the brand now; the same object while its address stays the same. */
export function useBrandSource(): ImageSourcePropType {
  const uri = useBrandLogo()?.url;
  return useMemo(() => (uri === undefined ? builtInPicture : { uri }), [uri]);
}
