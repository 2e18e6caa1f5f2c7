/*
 * Draws one emblem in Chromium once per occasion and writes the Android resources for it: two
 * pictures and an adaptive icon each, and one colour file for all. An entry of the table becomes a
 * page whose style sheet recolours the emblem, hides one group and puts the ornament on a disc.
 * The key of the entry runs through every file and resource name, which is how the XML finds its
 * pictures and colours. One browser page serves all occasions in turn.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { chromium, type Page } from '@playwright/test';
import { findChromium } from './chromium';

/** Draws the launcher icons of the occasions: the emblem in other colours, with an ornament where its leaf is. */
const resources = 'modules/captain-native/android/src/main/res';
/**
 * `page` finds its places in this text by exact wording: the view box "0 0 100 100", the id
 * `petal`, the stroke #d8b155 and the closing tag. A replacement that finds nothing leaves the
 * text as it was, so a change to the emblem has to be matched there.
 */
const emblem = readFileSync('assets/icon-foreground.svg', 'utf8');

interface Occasion {
  /**
   * Used three times: as the background layer, behind the older whole icon, and for the disc under
   * the ornament, which thereby blends into the ground.
   */
  ground: string;
  /** Colours of a petal, from the middle outwards. */
  petals: [string, string];
  /**
   * Takes the place of the stroke #d8b155 on circles; a style rule outranks the attribute in the
   * drawing.
   */
  ring: string;
  /** Drawn around the origin, about 30 units wide. */
  ornament: string;
}

/**
 * Spreads the copies evenly around the origin: of 12 rays, the one with index 3 is turned by 3 *
 * 360 / 12 = 90 degrees.
 */
const rays = (count: number, ray: (index: number) => string) =>
  Array.from(
    { length: count },
    (_, index) => `<g transform="rotate(${(index * 360) / count})">${ray(index)}</g>`,
  ).join('');

/**
 * The keys end up in Android resource names, so they must keep to lower-case letters, digits and
 * underscores.
 */
const occasions: Record<string, Occasion> = {
  ramadan: {
    ground: '#1b1f4b',
    petals: ['#3d49b8', '#7f8cf0'],
    ring: '#e9c46a',
    ornament: `<path d="M5 -14.5 A14.5 14.5 0 1 0 13.5 6.5 A12 12 0 1 1 5 -14.5 Z" fill="#ffd972"/>
      <path d="M8 -8 l1.8 4 4.3 .4 -3.3 2.9 1 4.3 -3.8 -2.3 -3.8 2.3 1 -4.3 -3.3 -2.9 4.3 -.4 Z" fill="#fff3c9"/>`,
  },
  eid: {
    ground: '#0b5a63',
    petals: ['#e08a1e', '#ffc857'],
    ring: '#f3e3b3',
    ornament: `<rect x="-10.5" y="-10.5" width="21" height="21" rx="1.5" fill="#ffd972"/>
      <rect x="-10.5" y="-10.5" width="21" height="21" rx="1.5" fill="#ffd972" transform="rotate(45)"/>
      <circle r="5.5" fill="#0b5a63"/><circle r="2.6" fill="#fff3c9"/>`,
  },
  mothers: {
    ground: '#7d1d46',
    petals: ['#d64f86', '#ff9fc0'],
    ring: '#f6cfa6',
    ornament: `<path d="M0 13.5 C-20 0 -15 -13 -7.5 -13 C-3.5 -13 -1 -10.5 0 -8 C1 -10.5 3.5 -13 7.5 -13 C15 -13 20 0 0 13.5 Z"
      fill="#ff6f91"/><path d="M-9.5 -4.5 C-9.5 -7.5 -8 -9 -6 -9" fill="none" stroke="#ffe1ea" stroke-width="2"
      stroke-linecap="round"/>`,
  },
  newyear: {
    ground: '#10162f',
    petals: ['#5b6ea3', '#b9c7ee'],
    ring: '#f0c75e',
    ornament: rays(
      12,
      (index) => `<path d="M0 -4.5 V${index % 2 ? -10 : -13.5}" stroke="${index % 2 ? '#ff8a70' : '#ffd972'}"
        stroke-width="2.2" stroke-linecap="round"/>`,
    ),
  },
};

/** `view` is the part of the drawing to show: its left edge, top, width and height. */
const page = ({ petals: [inner, outer], ring, ornament, ground }: Occasion, view: string) => `<style>
    * { margin: 0 }
    svg { display: block; width: 100vw; height: 100vh }
    #petal stop:first-child { stop-color: ${inner} }
    #petal stop:last-child { stop-color: ${outer} }
    circle[stroke="#d8b155"] { stroke: ${ring} }
    svg > g:first-child > g { display: none } /* the leaf */
  </style>
  ${emblem
    .replace('viewBox="0 0 100 100"', `viewBox="${view}"`)
    .replace(
      '</svg>',
      `<g transform="translate(67 33) scale(0.56)"><circle r="18" fill="${ground}"/>${ornament}</g></svg>`,
    )}`;

/** Newer phones cut their own shape out of ground and foreground; older ones take the whole drawing as it is. */
async function draw(window: Page, name: string, occasion: Occasion) {
  // At this density one dp is four pixels: the 108 dp of an adaptive layer make 432, the 48 dp of
  // an older icon make 192.
  const folder = `${resources}/mipmap-xxxhdpi`;
  mkdirSync(folder, { recursive: true });
  // The drawing fills the window, so the window's size is the size of the picture. What nothing
  // covers stays transparent.
  const picture = async (file: string, size: number) => {
    await window.setViewportSize({ width: size, height: size });
    await window.screenshot({ path: `${folder}/${file}.png`, omitBackground: true });
  };
  await window.setContent(page(occasion, '0 0 100 100'));
  await picture(`ic_launcher_${name}_foreground`, 432);
  // Leaves out 15 units at each edge, which enlarges the rest by 100 / 70, about 1.43. Setting the
  // content anew also means that the ground and round corners added next stay out of the
  // foreground picture.
  await window.setContent(page(occasion, '15 15 70 70'));
  await window.addStyleTag({ content: `svg { background: ${occasion.ground}; border-radius: 20% }` });
  await picture(`ic_launcher_${name}`, 192);
}

/**
 * Both references must match what is written elsewhere here: the colour in `grounds` and the
 * foreground picture in `draw`.
 */
const adaptive = (name: string) => `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon xmlns:android="http://schemas.android.com/apk/res/android">
  <background android:drawable="@color/ic_launcher_${name}" />
  <foreground android:drawable="@mipmap/ic_launcher_${name}_foreground" />
</adaptive-icon>
`;

const grounds = `<?xml version="1.0" encoding="utf-8"?>
<resources>
${Object.entries(occasions)
  .map(([name, { ground }]) => `  <color name="ic_launcher_${name}">${ground}</color>`)
  .join('\n')}
</resources>
`;

async function main() {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const window = await browser.newPage();
  // Android 8 (API 26) and later prefer the XML in this folder to the picture of the same name;
  // earlier ones don't see it.
  mkdirSync(`${resources}/mipmap-anydpi-v26`, { recursive: true });
  mkdirSync(`${resources}/values`, { recursive: true });
  writeFileSync(`${resources}/values/launcher.xml`, grounds);
  for (const [name, occasion] of Object.entries(occasions)) {
    writeFileSync(`${resources}/mipmap-anydpi-v26/ic_launcher_${name}.xml`, adaptive(name));
    // Waits for each occasion, since all of them change the content and size of the same page.
    await draw(window, name, occasion);
  }
  await browser.close();
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
