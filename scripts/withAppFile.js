const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');

const withFile = (config, platform, { name, text }, folderOf) =>
  withDangerousMod(config, [
    platform,
    build => {
      const { platformProjectRoot, projectRoot } = build.modRequest;
      const folder = join(platformProjectRoot, folderOf(build.modRequest));
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, name), typeof text === 'function' ? text(projectRoot) : text);

      return build;
    },
  ]);

/** Both apps carry the file: Android's among its assets, the one for iOS in its bundle. */
module.exports = (config, file) =>
  withXcodeProject(
    withFile(
      withFile(config, 'android', file, () => 'app/src/main/assets'),
      'ios',
      file,
      ({ projectName }) => projectName,
    ),
    build => {
      const { projectName } = build.modRequest;
      build.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
        filepath: join(projectName, file.name),
        groupName: projectName,
        isBuildFile: true,
        project: build.modResults,
      });

      return build;
    },
  );
