const { mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');

const FILE = 'licences.txt';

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

const withFile = (config, platform, folderOf) =>
  withDangerousMod(config, [
    platform,
    build => {
      const { platformProjectRoot, projectRoot } = build.modRequest;
      const folder = join(platformProjectRoot, folderOf(build.modRequest));
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, FILE), licences(projectRoot));

      return build;
    },
  ]);

/** Libraries may be passed on only together with their licences, so each app carries them in a file. */
module.exports = config =>
  withXcodeProject(
    withFile(
      withFile(config, 'android', () => 'app/src/main/assets'),
      'ios',
      ({ projectName }) => projectName,
    ),
    build => {
      const { projectName } = build.modRequest;
      build.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
        filepath: join(projectName, FILE),
        groupName: projectName,
        isBuildFile: true,
        project: build.modResults,
      });

      return build;
    },
  );
