// `npm test` on a fresh machine: installs what the tests need, then checks types, style, content and rules, whole days, and the page.
import { existsSync } from 'node:fs';
import { findChromium, giveUp, prepare, run } from './prepare.mjs';

// What this machine lacks is said before anybody waits for anything.
const chromium = findChromium();
const canInstall = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0;
if (chromium ? !existsSync(chromium) : !canInstall)
  giveUp(
    `The page is tested in Chromium, and there is none ${chromium ? `at ${chromium}` : 'on PATH'}. Install it, or name it: CHROMIUM=/path/to/chromium npm test`,
  );

await prepare();
if (!chromium)
  await run('Installing Chromium', 'sh', ['-c', 'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium >/dev/null']);
await run('Checking the style', 'biome', ['check', '--error-on-warnings', '.']);
await run('Building the assets', 'tsx', ['tools/assets.ts']);
await run('Checking the types', 'tsc', []);
await run('Playing headless', 'vitest', ['run']);
await run('Playing in the browser', 'vitest', ['run', '--config', 'vitest.page.config.ts']);
