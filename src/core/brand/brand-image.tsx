import { useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { builtInPicture } from './built-in-picture';
import { useBrandLogo } from './use-brand-logo';

/** The brand's picture; the built-in one where the set one cannot be loaded. */
export function BrandImage(props: Omit<ImageProps, 'source'>) {
  const uri = useBrandLogo()?.url;
  const [failed, setFailed] = useState<string>();
  return (
    <Image
      accessibilityIgnoresInvertColors
      {...props}
      source={uri === undefined || uri === failed ? builtInPicture : { uri }}
      onError={() => setFailed(uri)}
    />
  );
}
