const { readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

const withAppFile = require('./withAppFile');

const textOf = folder =>
  readdirSync(folder)
    .filter(name => /^(licen[cs]e|copying|notice)/i.test(name))
    .map(name => readFileSync(join(folder, name), 'utf8').trim())
    .join('\n\n');

/** Of the icons and of every installed package but those for development. Each text stands once, below all that share it. */
const licences = root => {
  const { packages } = JSON.parse(readFileSync(join(root, 'node_modules/.package-lock.json'), 'utf8'));
  const names = { [textOf(join(root, 'src/components/Icons'))]: ['Icons'] };

  for (const [path, { dev, license, version }] of Object.entries(packages)) {
    if (!dev) {
      const name = path.split('node_modules/').at(-1);
      (names[textOf(join(root, path))] ??= []).push(`${name} ${version} (${license})`);
    }
  }

  return ['This app contains these libraries, or was built with them.']
    .concat(Object.entries(names).map(([text, sharers]) => `${sharers.join('\n')}\n\n${text}`))
    .join(`\n\n${'-'.repeat(80)}\n\n`);
};

/** Libraries may be passed on only together with their licences, so each app carries them in a file. */
module.exports = config => withAppFile(config, { name: 'licences.txt', text: licences });
