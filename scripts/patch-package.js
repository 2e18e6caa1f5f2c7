// Plain JavaScript: it runs before anything else can.
const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

function changed(text, { file, from, to }) {
  if (text.includes(to)) return text;
  if (text.split(from).length !== 2) throw new Error(`The patch does not fit ${file}.`);
  return text.replace(from, () => to);
}

/** Changes an installed package, however often it is asked to. Another version than the patch is for is refused. */
function patchPackage(modules, { name, version, changes }) {
  const folder = join(modules, name);
  const installed = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8')).version;
  if (installed !== version) throw new Error(`The patch of ${name} is for ${version}, not for ${installed}.`);

  for (const file of new Set(changes.map((change) => change.file))) {
    const path = join(folder, file);
    const text = readFileSync(path, 'utf8');
    const patched = changes.filter((change) => change.file === file).reduce(changed, text);
    if (patched === text) continue;
    // A new file takes the old one's place: other checkouts may share the old one by a hard link.
    writeFileSync(`${path}.new`, patched);
    renameSync(`${path}.new`, path);
  }
}

module.exports = { patchPackage };
