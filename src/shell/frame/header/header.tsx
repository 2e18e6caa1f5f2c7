/*
 * Lays out the top row of the frame: brand image, names, bell and refresh. The host is passed down
 * to both buttons, which read their own state from it. The names take the width that is left and
 * are cut to one line each, so a long one cannot push the buttons out.
 */
import { ActivityIndicator, Pressable, View } from 'react-native';
import type { Host } from '@/contract/host';
import { BrandImage } from '@/core/brand/brand-image';
import type { FrameHost } from '@/shell/host/use-host';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { BellButton } from './bell-button';

/**
 * Disabled while a refresh runs, so a second press cannot start another. The spinner then takes
 * the icon's place inside the same button.
 */
function RefreshButton({ host: { refreshing, refreshData } }: { host: FrameHost }) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label="تحديث البيانات"
      aria-busy={refreshing}
      aria-disabled={refreshing}
      disabled={refreshing}
      onPress={refreshData}
      style={s.iconButton}
    >
      {refreshing ? <ActivityIndicator color={colors.primary} /> : <Icon name="refresh" />}
    </Pressable>
  );
}

/** Whose day it is, the notices and the refresh. */
export function Header({ host }: { host: FrameHost & Host }) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { paddingVertical: 8, paddingHorizontal: 16 }]}>
      <BrandImage
        role="img"
        aria-label="Olvessa Tavrel"
        resizeMode="cover"
        style={{ width: 40, height: 40, borderRadius: 12 }}
      />
      <View style={{ flex: 1 }}>
        <Text numberOfLines={1} style={{ fontWeight: '700' }}>
          {host.snapshot.captain.name}
        </Text>
        <Text numberOfLines={1} style={{ fontSize: 13, color: colors.muted }}>
          {host.business}
        </Text>
      </View>
      <BellButton host={host} />
      <RefreshButton host={host} />
    </View>
  );
}
