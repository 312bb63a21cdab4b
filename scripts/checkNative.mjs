/**
 * What neither a bundle nor a run with fakes shows: that a phone would find every native module the
 * bundle asks for. Runs after the export to `.cache/<platform>`.
 */
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const [platform] = process.argv.slice(2);

/** The app starts without it, but no build is meant to. */
const ownModule = 'TandrelPhone';
/** Asked for only to learn whether the app runs inside Expo's sandbox. */
const absentFromBuilds = ['ExpoGo'];

const textsIn = (folder, pattern) =>
  readdirSync(folder, { recursive: true })
    .filter(name => pattern.test(name))
    .map(name => readFileSync(join(folder, name), 'utf8'));

function requiredModules() {
  const names = textsIn(`.cache/${platform}`, /\.map$/)
    .flatMap(map => JSON.parse(map).sourcesContent)
    .flatMap(source => [...(source ?? '').matchAll(/requireNativeModule(?:<[^(]*>)?\(\s*['"](\w+)['"]/g)])
    .map(([, name]) => name);

  if (names.length === 0) {
    throw new Error('The bundle seems to ask for no native module: this check no longer reads it rightly.');
  }

  return [...new Set([...names, ownModule])].filter(name => !absentFromBuilds.includes(name));
}

function linkedSources() {
  const parameters = ['resolve', '--platform', platform === 'ios' ? 'apple' : platform, '--json'];
  const answer = execFileSync(process.execPath, ['node_modules/expo/bin/autolinking', ...parameters]);
  const { modules } = JSON.parse(answer);

  return modules
    .flatMap(({ pods, projects }) => pods ?? projects ?? [])
    .flatMap(({ podspecDir, sourceDir }) => textsIn(podspecDir ?? sourceDir, /\.(swift|mm?|kt|java)$/));
}

const sources = linkedSources();
const missing = requiredModules().filter(name => !sources.some(source => source.includes(`"${name}"`)));

if (missing.length > 0) {
  console.error(`Autolinking finds no native module ${missing.join(', ')} for ${platform}.`);
  process.exit(1);
}
