/*
 * Collects the line drawing of each icon name and reduces it to a single path string. Most
 * drawings come from lucide, each imported from its own module under the name that the application
 * uses for it; the rest are written by hand in `own`. Both kinds share the Drawing form, so one
 * table can hold them. When the module loads, the table is walked once, onePath joins the shapes
 * of each entry, and the results land in a map keyed by icon name. An icon needs its name in
 * IconName as well as an entry in the table.
 */
import { __iconData as sort } from 'lucide-react-native/icons/arrow-down-wide-narrow';
import { __iconData as back } from 'lucide-react-native/icons/arrow-right';
import { __iconData as swap } from 'lucide-react-native/icons/arrow-right-left';
import { __iconData as cash } from 'lucide-react-native/icons/banknote';
import { __iconData as bell } from 'lucide-react-native/icons/bell';
import { __iconData as calendar } from 'lucide-react-native/icons/calendar';
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as check } from 'lucide-react-native/icons/check';
import { __iconData as chev } from 'lucide-react-native/icons/chevron-down';
import { __iconData as checkc } from 'lucide-react-native/icons/circle-check';
import { __iconData as xc } from 'lucide-react-native/icons/circle-x';
import { __iconData as copy } from 'lucide-react-native/icons/copy';
import { __iconData as more } from 'lucide-react-native/icons/ellipsis';
import { __iconData as eye } from 'lucide-react-native/icons/eye';
import { __iconData as eyeoff } from 'lucide-react-native/icons/eye-off';
import { __iconData as gift } from 'lucide-react-native/icons/gift';
import { __iconData as hourglass } from 'lucide-react-native/icons/hourglass';
import { __iconData as home } from 'lucide-react-native/icons/house';
import { __iconData as inbox } from 'lucide-react-native/icons/inbox';
import { __iconData as info } from 'lucide-react-native/icons/info';
import { __iconData as lock } from 'lucide-react-native/icons/lock';
import { __iconData as logout } from 'lucide-react-native/icons/log-out';
import { __iconData as mail } from 'lucide-react-native/icons/mail';
import { __iconData as pin } from 'lucide-react-native/icons/map-pin';
import { __iconData as msg } from 'lucide-react-native/icons/message-square';
import { __iconData as minus } from 'lucide-react-native/icons/minus';
import { __iconData as box } from 'lucide-react-native/icons/package';
import { __iconData as palette } from 'lucide-react-native/icons/palette';
import { __iconData as edit } from 'lucide-react-native/icons/pencil';
import { __iconData as phone } from 'lucide-react-native/icons/phone';
import { __iconData as phoneoff } from 'lucide-react-native/icons/phone-off';
import { __iconData as plus } from 'lucide-react-native/icons/plus';
import { __iconData as refresh } from 'lucide-react-native/icons/refresh-cw';
import { __iconData as scan } from 'lucide-react-native/icons/scan-barcode';
import { __iconData as search } from 'lucide-react-native/icons/search';
import { __iconData as share } from 'lucide-react-native/icons/share';
import { __iconData as cart } from 'lucide-react-native/icons/shopping-cart';
import { __iconData as sparkle } from 'lucide-react-native/icons/sparkle';
import { __iconData as star } from 'lucide-react-native/icons/star';
import { __iconData as tag } from 'lucide-react-native/icons/tag';
import { __iconData as trash } from 'lucide-react-native/icons/trash';
import { __iconData as truck } from 'lucide-react-native/icons/truck';
import { __iconData as undo } from 'lucide-react-native/icons/undo-2';
import { __iconData as user } from 'lucide-react-native/icons/user';
import { __iconData as wallet } from 'lucide-react-native/icons/wallet';
import { __iconData as x } from 'lucide-react-native/icons/x';
import { __iconData as flash } from 'lucide-react-native/icons/zap';
import type { IconName } from '@/domain/looks';
import { onePath, type Shape } from './one-path';

/**
 * The part of lucide's icon data that is used here. Other fields of an imported object are
 * ignored, so a handwritten drawing needs nothing but its shapes.
 */
interface Drawing {
  /**
   * Shapes as pairs of an element's name and its attributes. Imported icons may hold other
   * elements than paths, such as circles or lines, which is why the joining is left to onePath.
   */
  node: readonly Shape[];
}

/**
 * Wraps each string of path data as a shape of its own and keeps the order: paths('M9 8h6', 'M9
 * 12.5h6') gives a node with two entries, ['path', { d: 'M9 8h6' }] and ['path', { d: 'M9 12.5h6'
 * }]. One string may also hold several strokes, as the first one of `sliders` does.
 */
const paths = (...data: string[]): Drawing => ({ node: data.map((d) => ['path', { d }]) });

/** The set lacks these, or draws them too finely for the small sizes of a card. */
const own = {
  store: paths('M3 21V9.5L12 4l9 5.5V21', 'M7 21v-8h10v8', 'M7 17h10'),
  note: paths(
    'M14.5 3H7a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V7.5z',
    'M14.5 3v4.5H19',
    'M9 12.5h6',
    'M9 16.5h4',
  ),
  wa: paths(
    'M3 21l1.4-4.7a9 9 0 1 1 3.4 3.3z',
    'M9.4 8.2c-.9.5-1.2 1.5-.7 2.7a8 8 0 0 0 4.3 4.3c1.2.5 2.2.2 2.7-.7l-1.9-1.6-1.2.7a5.5 5.5 0 0 1-2.3-2.3l.7-1.2z',
  ),
  receipt: paths('M5 3h14v18l-3.5-2.6L12 21l-3.5-2.6L5 21z', 'M9 8h6', 'M9 12.5h6'),
  chart: paths('M3.5 20.5h17', 'M7 17v-4.5', 'M12 17V6', 'M17 17V9.5'),
  sliders: paths(
    'M3 5.5h9M17 5.5h4M3 12h3M11 12h10M3 18.5h10M18 18.5h3',
    'M12 5.5a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0-5 0z',
    'M6 12a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0-5 0z',
    'M13 18.5a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0-5 0z',
  ),
  walletin: paths(
    'M12 2v10.5',
    'm8.8 9.3 3.2 3.2 3.2-3.2',
    'M7.5 7H5a2 2 0 0 0-2 2v10a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2V9a2 2 0 0 0-2-2h-2.5',
    'M21 13.5h-2.5a1.75 1.75 0 0 0 0 3.5H21',
  ),
};

/**
 * The Record type demands an entry for every IconName, so a name added there without a drawing
 * fails to compile. The shorthand entries take their key from the import's alias: circle-check is
 * imported as checkc and must be called so in IconName too. `own` is spread first, so an entry of
 * the same name further down would replace the handwritten drawing. The order here doesn't affect
 * the letters of the font, which glyph-of.ts counts along iconNames.
 */
const drawings: Record<IconName, Drawing> = {
  ...own,
  box,
  wallet,
  bell,
  phone,
  phoneoff,
  truck,
  check,
  checkc,
  x,
  xc,
  refresh,
  logout,
  tag,
  lock,
  inbox,
  undo,
  search,
  chev,
  mail,
  eye,
  pin,
  msg,
  cash,
  sparkle,
  star,
  hourglass,
  home,
  plus,
  minus,
  swap,
  cart,
  user,
  edit,
  copy,
  back,
  more,
  gift,
  scan,
  flash,
  camera,
  sort,
  palette,
  eyeoff,
  calendar,
  info,
  share,
  trash,
};

/** One line for each icon: a card shows eleven of them, and every shape would be a view of its own. */
export const iconPaths: ReadonlyMap<string, string> = new Map(
  Object.entries(drawings).map(([name, { node }]) => [name, onePath(node)]),
);
