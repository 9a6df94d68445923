/**
 * Turns the sources in `art/` folders into the files that games load: `npm run art`. Words after `--`
 * choose recipes by parts of their names or folders; `--watch` goes on whenever a source changes.
 */
import { clean } from './build/clean.ts';
import { makeStale } from './build/make.ts';
import { findRecipes } from './build/recipes.ts';
import { writeVersions } from './build/versions.ts';
import { buildOnChange } from './build/watch.ts';
import { Workers } from './build/workers.ts';

const words = process.argv.slice(2).filter((word) => word !== '--watch');

async function build(): Promise<boolean> {
  const start = Date.now();
  const workers = new Workers();
  try {
    const found = await findRecipes(workers);
    const chosen = found.recipes.filter((recipe) => words.every((word) => recipe.id.includes(word)));
    if (chosen.length === 0 && words.length > 0) console.log(`No recipe is called "${words.join(' ')}".`);
    const { made, failed } = await makeStale(chosen, workers, start);
    const removed = found.broken.length === 0 ? clean(found.recipes, start) : 0;
    writeVersions();
    const seconds = ((Date.now() - start) / 1000).toFixed(1);
    const left = chosen.length - made - failed.length;
    // Said last, since what is wrong with them may stand far above.
    const faulty = [...found.broken, ...failed];
    console.log(
      `Art: ${made} made, ${left} as before` +
        (removed ? `, ${removed} old files removed` : '') +
        ` in ${seconds} s` +
        (faulty.length > 0 ? `. FAILED, see above: ${faulty.join(', ')}` : ''),
    );
    return faulty.length === 0;
  } finally {
    workers.end();
  }
}

if (process.argv.includes('--watch')) buildOnChange(build);
else process.exitCode = (await build()) ? 0 : 1;
