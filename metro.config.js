const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { DEVICE_CONSOLE, EXHIBIT, ROUTES } = process.env;

// The manifest and its settings are compiled into the code, and the compiler's cache knows neither.
const manifest = readFileSync(join(__dirname, 'app.config.ts'), 'utf8');
const settings = Object.entries(process.env).filter(([name]) => /^(CAPTAIN|EXPO_PUBLIC)_/.test(name));
config.cacheVersion = JSON.stringify([manifest, ...settings.sort()]);

config.resolver.resolveRequest = (context, name, platform) => {
  // `window.device` exists in development and test builds only.
  if (name.endsWith('/device-console') && !context.dev && !DEVICE_CONSOLE) return { type: 'empty' };
  // The gallery and the bench's empty application start without the services.
  if (ROUTES && name.startsWith('@/core/') && context.originModulePath.endsWith('src/entry.ts'))
    return { type: 'empty' };
  // A picture of one widget needs no other: it is built in a moment, whatever state the rest is in.
  if (EXHIBIT && name === './all' && context.originModulePath.endsWith('gallery.tsx'))
    return { type: 'sourceFile', filePath: join(__dirname, 'gallery/exhibits', `${EXHIBIT}.tsx`) };
  return context.resolveRequest(context, name, platform);
};

// Code runs when it is first needed: a start pays for the first screen only.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

module.exports = config;
