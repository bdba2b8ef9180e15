// Prints what the engine and the game cost on this machine: npm run bench
import type { Browser } from 'playwright-core';
import { buildScript } from './page/buildScript';
import { startBrowser } from './page/gamePage';
import { serveFolders } from './page/servePage';

/** The engine may cost so much more than bare Pixi. */
const MOST = 1.5;
const ROUNDS = 3;

type Scene = 'bare' | 'withEngine';
interface Cost {
  /** Milliseconds of script for one frame. */
  frame: number;
  /** Megabytes that stay in use. */
  memory: number;
}

async function measure(browser: Browser, address: string, scene: Scene): Promise<Cost> {
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error));
  await page.goto(address);
  const devtools = await page.context().newCDPSession(page);
  const used = async () => {
    await devtools.send('HeapProfiler.collectGarbage');
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 2 ** 20;
  };
  const before = await used();
  const frame = await page.evaluate(async (name) => {
    const scenes = Reflect.get(window, 'scenes') as Record<string, () => Promise<() => void>>;
    const draw = await scenes[name]!();
    const times: number[] = [];
    for (let i = 0; i < 900; i++) {
      // The browser paints in between, as it does for players.
      if (i % 10 === 0) await new Promise(requestAnimationFrame);
      const start = performance.now();
      draw();
      times.push(performance.now() - start);
    }
    const steady = times.slice(300).sort((a, b) => a - b);
    // The slowest are those in which the machine did something else.
    const counted = steady.slice(0, Math.floor(steady.length * 0.9));
    return counted.reduce((sum, time) => sum + time, 0) / counted.length;
  }, scene);
  const memory = (await used()) - before;
  await page.close();
  return { frame, memory };
}

const middle = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

async function crowd(browser: Browser): Promise<void> {
  const served = await serveFolders([await buildScript('tools/bench')]);
  const costs: Record<Scene, Cost[]> = { bare: [], withEngine: [] };
  for (let round = 0; round < ROUNDS; round++)
    for (const scene of ['bare', 'withEngine'] as const) costs[scene].push(await measure(browser, served.address, scene));
  served.close();
  const [pixi, ours] = [costs.bare, costs.withEngine].map((all) => ({
    frame: middle(all.map((cost) => cost.frame)),
    memory: middle(all.map((cost) => cost.memory)),
  })) as [Cost, Cost];
  const ratio = ours.frame / pixi.frame;
  console.log('5,000 people, 500 in sight and walking, sorted by depth, 60 labels:');
  console.log(`  bare Pixi   ${pixi.frame.toFixed(2)} ms a frame  ${pixi.memory.toFixed(1)} MB`);
  console.log(`  the engine  ${ours.frame.toFixed(2)} ms a frame  ${ours.memory.toFixed(1)} MB`);
  console.log(`  ${ratio <= MOST ? '✓' : '✗'} ${ratio.toFixed(2)} times as much; ${MOST} is the limit`);
  if (ratio > MOST) process.exitCode = 1;
}

const browser = await startBrowser();
try {
  await crowd(browser);
} finally {
  await browser.close();
}
