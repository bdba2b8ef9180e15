import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/**
 * Returns the milliseconds that a file is expected to take. A test with a long timeout names it: `120_000`. Whole days and whole shifts take as long,
 * too.
 */
function patienceFor({ moduleId, project }: TestSpecification): number {
  // Tests in a browser take longest.
  if (project.name === 'page') return Number.POSITIVE_INFINITY;
  const asked = readFileSync(moduleId, 'utf8').match(/\b\d{2,3}_000\b/g) ?? [];
  const usual = /\/(test|tools)\/|([pP]ay|balance)\.test\.ts$/.test(moduleId) ? 60_000 : 0;
  return Math.max(usual, ...asked.map((time) => Number(time.replace('_', ''))));
}
/**
 * Begins with the files that are expected to take longest, so that no core waits for the last one. Equal ones are sorted by the time that they took
 * last.
 */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = (await super.sort(files)).map((file) => ({ file, patience: patienceFor(file) }));
    return sorted.sort((a, b) => (a.patience === b.patience ? 0 : b.patience - a.patience)).map(({ file }) => file);
  }
}

/**
 * Flags that save Node work which no test earns back:
 * - Hardly any test lives long enough for optimized code, so only code that runs very often is optimized. Newer versions count that in another way
 * and have a second compiler.
 * - A town is larger than the usual space for new objects. Every core has a test of its own, so none helps another with its garbage.
 * - New memory costs more than clearing up after the last game. So no heap grows far before that is done, or takes more than a machine has for every
 * core, and the shapes of dead objects, on which whole towns hang, are not kept.
 */
const thrift = [
  ...['--interrupt-budget=1000000', '--invocation-count-for-turbofan=30000', '--no-maglev'],
  ...['--min-semi-space-size=16', '--no-parallel-scavenge', '--heap-growing-percent=80', '--max-old-space-size=2000', '--retain-maps-for-n-gc=0'],
];
/** Whether Node knows a flag. Flags come and go with its versions, and an unknown one ends the process. */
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
    // Logs of the game are only of use where a test has failed.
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
          // Starting a process takes a second, and there are hundreds of files. `test/quiet.ts` clears up behind each.
          isolate: false,
          // Vitest heeds these flags only in a project.
          execArgv: thrift.filter(isKnownToNode),
          globalSetup: ['./test/buildGame.ts'],
          server: { deps: { external: [/game-\d+\/game\.mjs/, /dist-headless/] } },
          // Waits fail by the game's clock. This time only ends tests that hang, because on a busy machine a test of ten seconds takes minutes.
          testTimeout: 300_000,
          hookTimeout: 300_000,
        },
      },
      {
        // These tests drive the built page in a real browser.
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
