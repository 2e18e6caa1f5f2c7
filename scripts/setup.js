// Installs the packages when they are missing or outdated, and patches them. Plain JavaScript: it runs before anything is installed.
const { spawnSync } = require('node:child_process');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const flashList = require('../patches/flash-list');
const { patchPackage } = require('./patch-package');

const root = join(__dirname, '..');
const packages = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;

function installed() {
  try {
    const have = packages('node_modules/.package-lock.json');
    return Object.entries(packages('package-lock.json')).every(
      ([path, wanted]) => path === '' || wanted.optional || have[path]?.version === wanted.version,
    );
  } catch {
    return false;
  }
}

// Some packages `require` ES modules, which Node 21 and 22.0 to 22.11 can't.
if (!process.features.require_module) {
  console.error(`Node 20.19, 22.12 or newer is needed; this is ${process.versions.node}.`);
  process.exit(1);
}

if (!installed()) {
  console.log('Installing packages (about a minute)…');
  const npm = spawnSync('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (npm.status !== 0) {
    console.error(
      'The packages could not be installed. Check the connection to the npm registry and try again.',
    );
    process.exit(1);
  }
}

patchPackage(join(root, 'node_modules'), flashList);
