import { ESLint } from 'eslint';

const hasFindings = ({ errorCount, warningCount }) => errorCount + warningCount > 0;

/** Lints the files that have changed since it last ran. */
const eslint = new ESLint({ cache: true, cacheLocation: '.cache/lint/' });
const suspects = (await eslint.lintFiles('.')).filter(hasFindings);

// Another file may have mended what was found in one that stayed as it was.
const results = suspects.length > 0 ? await new ESLint().lintFiles(suspects.map(file => file.filePath)) : [];
const formatter = await eslint.loadFormatter();

console.log(await formatter.format(results));
process.exit(results.some(hasFindings) ? 1 : 0);
