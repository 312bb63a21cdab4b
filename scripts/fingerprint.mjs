import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

function* filesIn(path) {
  if (!existsSync(path)) {
    return;
  }

  if (statSync(path).isFile()) {
    yield path;
    return;
  }

  for (const name of readdirSync(path).sort()) {
    yield* filesIn(join(path, name));
  }
}

/** Changes with the name or content of any file in these places, apart from tests. */
export function fingerprintOf(paths) {
  const hash = createHash('sha256');

  for (const file of paths.flatMap(path => [...filesIn(path)])) {
    if (!/\.test\.tsx?$/.test(file)) {
      hash.update(file).update(readFileSync(file));
    }
  }

  return hash.digest('hex');
}
