/*
 * Draws a square for a claim: its picture if the address is usable and has not failed to load,
 * otherwise the icon of the claim's kind.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import type { ClubClaim } from '@/domain/records/wallet';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';
import { rewardKind, rewardKinds } from './club-rules';

/**
 * Null, plain http and addresses containing whitespace all end up with the icon.
 */
const isAddress = (text: string | null | undefined): text is string => /^https:\/\/\S+$/i.test(text ?? '');

/** The reward's picture, or what kind it is. */
export function RewardThumb({ task, size }: { task: ClubClaim; size: number }) {
  const { colors } = useTheme();
  // Keeps the address that failed rather than a flag, so a new picture address is tried without
  // any reset.
  const [failed, setFailed] = useState<string>();
  const { image_url: image } = task;
  // The radius follows the size: 40 gives 12, 56 gives 17.
  const square = { width: size, height: size, borderRadius: Math.round(0.3 * size) };
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[
        square,
        {
          flexShrink: 0,
          overflow: 'hidden',
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.soft,
        },
      ]}
    >
      {isAddress(image) && image !== failed ? (
        <Image
          source={{ uri: image }}
          accessibilityIgnoresInvertColors
          onError={() => setFailed(image)}
          style={square}
        />
      ) : (
        <Icon name={rewardKinds[rewardKind(task)].icon} size={Math.round(0.46 * size)} />
      )}
    </View>
  );
}
