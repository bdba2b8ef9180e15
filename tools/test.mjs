// `npm test` on a fresh machine: installs what the tests need, then checks types, style, content and rules, whole days, and the page.
// `npm test -- bricks` plays the tests of one feature alone, or whatever else has these words in its path.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { attempt, findChromium, giveUp, prepare, root, run } from './prepare.mjs';

const words = process.argv.slice(2).map((word) => (existsSync(join(root, 'src/game', word)) ? `src/game/${word}/` : word));
if (words.length > 0) {
  await prepare();
  await run('Playing', 'vitest', ['run', ...words]);
  process.exit();
}

// Says what this machine lacks before anybody waits for anything.
const chromium = findChromium();
const canInstall = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0;
if (chromium ? !existsSync(chromium) : !canInstall)
  giveUp(
    `The page is tested in Chromium, and there is none ${chromium ? `at ${chromium}` : 'on PATH'}. Install it, or name it: CHROMIUM=/path/to/chromium npm test`,
  );

// Installs Chromium meanwhile, because only the tests of the page need it.
const install = 'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium >/dev/null';
const canPlayPage = chromium ? true : attempt('Installing Chromium', 'sh', ['-c', install]);
await prepare();
await run('Building the assets', 'tsx', ['tools/assets.ts']);
if (!(await canPlayPage)) process.exit(1);
// Side by side, and each to its end, so that everything that is wrong is told at once.
const passed = await Promise.all([
  attempt('Checking the style', 'biome', ['check', '--error-on-warnings', '.']),
  attempt('Checking the types', 'tsc'),
  attempt('Looking for names that saves know', 'tsx', ['tools/fixedNames.ts']),
  attempt('Playing, without a screen and in the browser', 'vitest', ['run', '--maxWorkers=100%']),
]);
const bWell = !passed.includes(false);
console.log(`\n${bWell ? '✓' : '✗'} All of it took ${Math.round(performance.now() / 1000)} s (6 minutes on eight cores are the aim)`);
process.exit(bWell ? 0 : 1);
