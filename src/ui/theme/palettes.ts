/*
 * Holds the colour sets of the application, one for each theme name that the preferences allow.
 * The sets fill the same interface, so code can ask for a role, such as the ground of a card or a
 * border, without knowing which theme is chosen.
 */
import type { Preferences } from '@/domain/preferences';

/** Colours are written with six digits: widgets append two more for a translucent form. */
export interface Palette {
  /** Shown by the theme pickers. */
  name: string;
  /**
   * True removes the card's shadow and gives sheets and the custody button a thin border.
   */
  dark: boolean;
  bg: string;
  card: string;
  /** Deep brand surface. */
  navy: string;
  /**
   * Also the fill of the neutral tone, so `muted` has to be readable on it.
   */
  soft: string;
  accent: string;
  /**
   * Ink that goes on `accent`: dark in all three sets, because the accents are light.
   */
  onAccent: string;
  /** Ink of icons and emphasis. */
  primary: string;
  /** Face of filled buttons. */
  action: string;
  text: string;
  muted: string;
  border: string;
  /** Texts and icons on `navy`. */
  headerText: string;
  /**
   * Ink of the success tone, drawn over `successFill`; the danger, warning and info pairs work
   * alike.
   */
  green: string;
  successFill: string;
  red: string;
  dangerFill: string;
  dangerAction: string;
  warning: string;
  warningFill: string;
  info: string;
  infoFill: string;
  /** Border of text fields and of choices not taken. */
  field: string;
}

/**
 * The key type makes the compiler demand a palette for each theme name. `action` parts from
 * `primary` only at night, where `primary` is a pale green on which white words would hardly show.
 */
export const palettes: Record<Preferences['theme'], Palette> = {
  cedar: {
    name: 'أخضر Olvessa',
    dark: false,
    bg: '#F6F7F2',
    card: '#FFFFFF',
    navy: '#08341D',
    soft: '#E3EFE2',
    accent: '#D4AA5C',
    onAccent: '#08341D',
    primary: '#0F4A2B',
    action: '#0F4A2B',
    text: '#14301F',
    muted: '#4A6253',
    border: '#E0E6D8',
    headerText: '#D8E8DC',
    green: '#1F7A4D',
    successFill: '#E2F2E7',
    red: '#A8321F',
    dangerFill: '#FBE6E1',
    dangerAction: '#A8321F',
    warning: '#8A5200',
    warningFill: '#FDF0D5',
    info: '#1F5F7A',
    infoFill: '#E0EEF4',
    field: '#7E9473',
  },
  coast: {
    name: 'أزرق الساحل',
    dark: false,
    bg: '#EFF4F6',
    card: '#FCFEFF',
    navy: '#1B4258',
    soft: '#E2EDF3',
    accent: '#E8B49A',
    onAccent: '#3F2318',
    primary: '#1F5870',
    action: '#1F5870',
    text: '#183745',
    muted: '#4C6472',
    border: '#D6E3EA',
    headerText: '#E1EDF3',
    green: '#18734E',
    successFill: '#E3F3E7',
    red: '#A33130',
    dangerFill: '#FBE9E6',
    dangerAction: '#A33130',
    warning: '#79511A',
    warningFill: '#F8EED5',
    info: '#2B5C86',
    infoFill: '#E1ECF6',
    field: '#6E8796',
  },
  night: {
    name: 'ليل عميق',
    dark: true,
    bg: '#0B1410',
    card: '#14211B',
    navy: '#0F2A1C',
    soft: '#1D3127',
    accent: '#E2BD73',
    onAccent: '#1D1405',
    primary: '#9BD6B0',
    action: '#2E7D55',
    text: '#EEF3EC',
    muted: '#A9BAB0',
    border: '#26392F',
    headerText: '#CFE3D6',
    green: '#7DD3A0',
    successFill: '#173A28',
    red: '#FF9B8C',
    dangerFill: '#3A1D19',
    dangerAction: '#B8473A',
    warning: '#F0C670',
    warningFill: '#3A2E14',
    info: '#8CC8E6',
    infoFill: '#15303D',
    field: '#6F8A7B',
  },
};
