/** Every colour, radius, face and measure that the kit draws with. */
export interface UITheme {
  surface: string;
  surfaceAlt: string;
  ink: string;
  inkSoft: string;
  line: string;
  /** Brand text, links and emphasis; fills take `brandFill` first. */
  brand: string;
  brandSoft: string;
  onBrand: string;
  gold: string;
  goldSoft: string;
  goldInk: string;
  success: string;
  successSoft: string;
  warning: string;
  warningSoft: string;
  danger: string;
  dangerSoft: string;
  info: string;
  infoSoft: string;
  scrim: string;
  radius: { sm: number; md: number; lg: number /** Sheets; `lg` without it. */; xl?: number };
  /** Family names. Without `bold`, bold text is the regular face at weight 700. */
  font: { regular?: string; bold?: string };
  density: 'comfortable' | 'compact';
  textScale?: number;
  heroFrom: string;
  heroTo: string;
  onHero: string;
  /** Fill of primary buttons, active pills and thumbs; `brand` without it. */
  brandFill?: string;
  /** Ink on a gold fill; the default `ink` without it. */
  onGold?: string;
  /** Border of hero cards; none without it. */
  heroEdge?: string;
  /** Border of fields and unselected rings; `line` and `inkSoft` without it. */
  fieldLine?: string;
}

export const defaultTheme: UITheme = {
  surface: '#ffffff',
  surfaceAlt: '#ecf0e5',
  ink: '#14301f',
  inkSoft: '#4a6253',
  line: '#e1e7d9',
  brand: '#0f4a2b',
  brandSoft: '#e3efe2',
  onBrand: '#fffaf0',
  gold: '#d4aa5c',
  goldSoft: '#f7ecd3',
  goldInk: '#7a5516',
  success: '#1f7a4d',
  successSoft: '#dff2e6',
  warning: '#9a5b00',
  warningSoft: '#fdecc8',
  danger: '#a8321f',
  dangerSoft: '#fbe3de',
  info: '#1f5f7a',
  infoSoft: '#dcedf4',
  scrim: 'rgba(8,30,18,0.70)',
  radius: { sm: 10, md: 16, lg: 24 },
  font: {},
  density: 'comfortable',
  textScale: 1,
  heroFrom: '#08341d',
  heroTo: '#0f4a2b',
  onHero: '#fffaf0',
};
