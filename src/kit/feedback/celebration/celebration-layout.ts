import type { UITheme } from '@/kit/theme/ui-theme';

interface Room {
  width: number;
  height: number;
  density: UITheme['density'];
}

/** How the dialog uses its window: on a phone on its side the picture stands beside the texts. */
export function celebrationLayout({ width, height, density }: Room) {
  const isSmall = height < 700 || width < 370;
  const isWide = width > height && height < 520;
  const isCompact = density === 'compact';
  const cardWidth = Math.min(isWide ? 640 : 400, width - 32);
  const tallHero = isSmall ? 172 : 212;
  return {
    isWide,
    cardWidth,
    cardHeight: height - 48,
    heroWidth: isWide ? Math.round(0.42 * cardWidth) : cardWidth,
    heroHeight: isWide ? Math.min(height - 48, 300) : tallHero,
    titleSize: isSmall ? 24 : 27,
    side: isCompact ? 16 : 20,
    gap: isCompact ? 6 : 8,
    textTop: isCompact ? 4 : 8,
    actionsEdge: isCompact ? 12 : 16,
  };
}

export type CelebrationLayout = ReturnType<typeof celebrationLayout>;
