/*
 * Wraps the kit's logo and chooses the picture it ends on: the brand's current one, the built-in
 * one if that failed to load, or none for a variant.
 */
import { useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { builtInPicture } from '@/core/brand/built-in-picture';
import { useBrandSource } from '@/core/brand/use-brand-source';
import { AnimatedLogo as KitLogo } from '@/kit/logo/animated-logo';
import type { LogoVariant } from '@/kit/logo/logo-motion';

interface Props {
  size?: number;
  testID?: string;
  active?: boolean;
  mode?: 'intro' | 'wait';
  variant?: LogoVariant;
  label?: string;
  onDone?: () => void;
}

/** The emblem makes its entrance and gives way to the brand's picture of the moment; a variant stays the emblem. */
export function AnimatedLogo({ size = 112, mode = 'wait', label = 'شعار Tavrel', variant, ...logo }: Props) {
  const source = useBrandSource();
  // Holds the source that failed rather than a flag, so a newly published picture gets its own
  // try.
  const [failed, setFailed] = useState<ImageSourcePropType>();
  const picture = source === failed ? builtInPicture : source;
  return (
    <KitLogo
      {...logo}
      size={size}
      mode={mode}
      label={label}
      variant={variant}
      image={variant ? undefined : picture}
      onImageError={() => setFailed(source)}
    />
  );
}
