const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { DEVICE_CONSOLE, EXHIBIT, START } = process.env;
const tslib = require.resolve('tslib', { paths: [require.resolve('@supabase/auth-js')] });

// The manifest and its settings are compiled into the code, and the compiler's cache knows neither.
const manifest = readFileSync(join(__dirname, 'app.config.ts'), 'utf8');
const settings = Object.entries(process.env).filter(([name]) => /^(CAPTAIN|EXPO_PUBLIC)_/.test(name));
config.cacheVersion = JSON.stringify([manifest, ...settings.sort()]);

/** Parts of packages behind a test of the build or the platform: what can never run is left out. */
const onlyInDevelopment = /^expo\/devtools$|\/platform-specific\/workletsVersion$/;
const onlyInBrowsers = /\/layoutReanimation\/web(\/domUtils)?$/;

const isIdle = (name, dev, platform) =>
  (!dev && onlyInDevelopment.test(name)) || (platform === 'android' && onlyInBrowsers.test(name));

/** Ways in and out of a screen that nothing here uses, such as `BounceIn`: take one off this list to use it. */
const unusedMotion = /^\.\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Slide|Stretch|Zoom)(\.js)?$/;

const isUnused = (name, { originModulePath }) =>
  unusedMotion.test(name) && originModulePath.includes('/layoutReanimation/defaultAnimations/');

config.resolver.resolveRequest = (context, name, platform) => {
  if (isIdle(name, context.dev, platform) || isUnused(name, context)) return { type: 'empty' };
  // The backend's client brings a copy for each of its parts.
  if (name === 'tslib') return { type: 'sourceFile', filePath: tslib };
  // `window.device` exists in development and test builds only.
  if (name.endsWith('/device-console') && !context.dev && !DEVICE_CONSOLE) return { type: 'empty' };
  // The gallery and the bench's empty application start from files of their own.
  if (START && name === './start' && context.originModulePath.endsWith('src/entry.ts'))
    return { type: 'sourceFile', filePath: join(__dirname, START) };
  // A picture of one widget needs no other: it is built in a moment, whatever state the rest is in.
  if (EXHIBIT && name === './all' && context.originModulePath.endsWith('gallery.tsx'))
    return { type: 'sourceFile', filePath: join(__dirname, 'gallery/exhibits', `${EXHIBIT}.tsx`) };
  return context.resolveRequest(context, name, platform);
};

/** What every screen uses is looked up once, not at each use. */
const nonInlinedRequires = [
  'react',
  'react/jsx-runtime',
  'react/jsx-dev-runtime',
  'react/compiler-runtime',
  'react-native',
  '@/ui/icons/icon',
  '@/ui/text/text',
  '@/ui/theme/use-theme',
];

// Code runs when it is first needed: a start pays for the first screen only.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: true, nonInlinedRequires },
});

module.exports = config;
