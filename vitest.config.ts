import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/**
 * Returns the milliseconds that a test file is expected to take: the largest timeout in it, such as `120_000`. Tests that play whole days or shifts
 * count as at least a minute.
 */
function patienceFor({ moduleId, project }: TestSpecification): number {
  // Tests in a browser take longest.
  if (project.name === 'page') return Number.POSITIVE_INFINITY;
  const asked = readFileSync(moduleId, 'utf8').match(/\b\d{2,3}_000\b/g) ?? [];
  const usual = /\/(test|tools)\/|([pP]ay|balance)\.test\.ts$/.test(moduleId) ? 60_000 : 0;
  return Math.max(usual, ...asked.map((time) => Number(time.replace('_', ''))));
}
/**
 * Runs the files first that are expected to take longest, so that no core has to wait for the last file. Files with the same expected time are sorted
 * by the time of their last run.
 */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = (await super.sort(files)).map((file) => ({ file, patience: patienceFor(file) }));
    return sorted.sort((a, b) => (a.patience === b.patience ? 0 : b.patience - a.patience)).map(({ file }) => file);
  }
}

/**
 * Flags for Node that make short test runs faster:
 * - Few tests live long enough to profit from optimized code, so only code that runs very often is optimized. Newer versions count that in another
 * way and have a second compiler.
 * - A town needs more than the usual space for new objects. Each core runs a test of its own, so garbage collection gets only one thread.
 * - Garbage collection is cheaper than new memory. So the heap grows slowly, takes no more than a machine has for each core, and doesn't keep the
 * shapes of dead objects, to which whole towns are attached.
 */
const thrift = [
  ...['--interrupt-budget=1000000', '--invocation-count-for-turbofan=30000', '--no-maglev'],
  ...['--min-semi-space-size=16', '--no-parallel-scavenge', '--heap-growing-percent=80', '--max-old-space-size=2000', '--retain-maps-for-n-gc=0'],
];
/** Whether Node knows a flag. Each version of Node has other flags, and an unknown flag ends the process. */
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
    // Shows the game's log only for tests that have failed.
    silent: 'passed-only',
    projects: [
      {
        // Tests that play the game load it as one bundled script in place of thousands of modules.
        resolve: { alias: [{ find: '@/headless', replacement: `${out}/game.mjs` }, ...folders] },
        test: {
          name: 'headless',
          include: ['{src,art,content,tools,test}/**/*.test.ts'],
          exclude: ['test/page/**'],
          setupFiles: ['./test/quiet.ts'],
          // Starting a process takes a second, and there are hundreds of test files, so files share processes. `test/quiet.ts` clears up after each
          // file.
          isolate: false,
          // Vitest uses these flags only if they are set in a project.
          execArgv: thrift.filter(isKnownToNode),
          globalSetup: ['./test/buildGame.ts'],
          server: { deps: { external: [/game-\d+\/game\.mjs/, /dist-headless/] } },
          // Tests that wait for something fail by the game's clock. This timeout only ends tests that hang. It is long, because on a busy machine a
          // test of ten seconds can take minutes.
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
