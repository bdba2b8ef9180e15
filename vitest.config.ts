import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Milliseconds that a file is thought to take. A test that asks for patience says for how much: `120_000`. Whole days and whole shifts take as long, too. */
function patienceFor({ moduleId, project }: TestSpecification): number {
  // Browsers take their time.
  if (project.name === 'page') return Number.POSITIVE_INFINITY;
  const asked = readFileSync(moduleId, 'utf8').match(/\b\d{2,3}_000\b/g) ?? [];
  const usual = /\/(test|tools)\/|([pP]ay|balance)\.test\.ts$/.test(moduleId) ? 60_000 : 0;
  return Math.max(usual, ...asked.map((time) => Number(time.replace('_', ''))));
}
/** Begins with the files that take longest, so that no core waits for the last one: as measured here, and in a fresh copy as they look. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = (await super.sort(files)).map((file) => ({ file, patience: patienceFor(file) }));
    return sorted.sort((a, b) => (a.patience === b.patience ? 0 : b.patience - a.patience)).map(({ file }) => file);
  }
}

/**
 * What saves Node work that no test earns back. Hardly any test lives long enough for optimized code: only what runs very often is worth it, and
 * newer versions count that in another way and have a second compiler.
 * A town is built of more than the first garbage bin holds, and every core has a test of its own to do, so none helps another with its garbage.
 * New memory costs more than to clear up behind the last game: no heap grows far before that is done, or takes more than a machine has for every
 * core, and the shapes of dead objects, on which whole towns hang, are not kept for later ones.
 */
const thrift = [
  ...['--interrupt-budget=1000000', '--invocation-count-for-turbofan=30000', '--no-maglev'],
  ...['--min-semi-space-size=16', '--no-parallel-scavenge', '--heap-growing-percent=80', '--max-old-space-size=2000', '--retain-maps-for-n-gc=0'],
];
/** Flags of the engine come and go with Node's versions, and an unknown one ends the process. */
const isKnownToNode = (flag: string): boolean => spawnSync(process.execPath, [flag, '--version']).status === 0;

const root = import.meta.dirname;
const out = (process.env.GAME_OUT ??= `${root}/node_modules/.cache/game-${process.pid}`);
const folders = [
  { find: '@', replacement: `${root}/src` },
  { find: '#art', replacement: `${root}/art` },
  { find: '#content', replacement: `${root}/content` },
];

export default defineConfig({
  test: {
    sequence: { sequencer: LongestFirst },
    // What the game tells its developers is only of use where something has failed.
    silent: 'passed-only',
    projects: [
      {
        // Tests that play load the bundled game: one script in place of thousands of modules.
        resolve: { alias: [{ find: '@/headless', replacement: `${out}/game.mjs` }, ...folders] },
        test: {
          name: 'headless',
          include: ['{src,art,content,tools,test}/**/*.test.ts'],
          exclude: ['test/page/**'],
          setupFiles: ['./test/quiet.ts'],
          // To begin a process takes a second, and there are hundreds of files. `test/quiet.ts` clears up behind each.
          isolate: false,
          // Only a project's own are heeded.
          execArgv: thrift.filter(isKnownToNode),
          globalSetup: ['./test/buildGame.ts'],
          server: { deps: { external: [/game-\d+\/game\.mjs/, /dist-headless/] } },
          // What does not come fails by the game's clock. This one only ends what hangs: on a busy machine a test of ten seconds takes minutes.
          testTimeout: 300_000,
          hookTimeout: 300_000,
        },
      },
      {
        // They drive the built page in a real browser.
        resolve: { alias: folders },
        test: {
          name: 'page',
          include: ['test/page/**/*.test.ts'],
          globalSetup: ['./test/page/servePage.ts'],
          testTimeout: 300_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
