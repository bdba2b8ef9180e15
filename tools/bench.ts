// Prints what the engine and the game cost on this machine: npm run bench
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { build } from 'vite';
import { inBrowser, Townsman } from '../test/Townsman';
import { firstFrames } from './bench/firstFrames';
import { buildScript } from './page/buildScript';
import { busyTime } from './page/busyTime';
import { COARSE, GamePage, SCREEN, startBrowser } from './page/gamePage';
import { serveFolders, servePage } from './page/servePage';
import { root } from './prepare.mjs';

/** The engine may cost this many times as much as bare Pixi. */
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
    // The slowest frames are those in which the machine did something else.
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

/** Returns the seconds until the title screen answers a player: at the first visit, then with a filled cache. */
async function timeToTitle(browser: Browser, address: string): Promise<number[]> {
  // Few pixels: browsers without a graphics card paint slowly.
  const context = await browser.newContext({ viewport: { width: 512, height: 288 } });
  const times: number[] = [];
  for (let visit = 0; visit < 3; visit++) {
    const page = await context.newPage();
    const start = performance.now();
    await page.goto(address);
    await page.waitForFunction(() => 'vGameRoleSelectDialog' in window, null, { timeout: 60_000 });
    times.push((performance.now() - start) / 1000);
    await page.close();
  }
  await context.close();
  return times;
}

/** Frames between two measurements. */
const BATCH = 10;
/** Returns the milliseconds of processor time for a frame: on average, and in the slowest moments. */
async function timeFrames(page: Page): Promise<{ mean: number; slow: number }> {
  const used = await busyTime(page);
  const play = () =>
    page.evaluate((frames) => {
      const hand = Reflect.get(window, 'tollmark') as { frame(): void; draw(): void };
      for (let i = 0; i < frames; i++) {
        hand.frame();
        hand.draw();
      }
    }, BATCH);
  const times: number[] = [];
  for (let i = 0; i < 90; i++) {
    // The browser paints in between, as it does for players.
    await page.evaluate(() => new Promise(requestAnimationFrame));
    const before = await used();
    await play();
    if (i >= 30) times.push(((await used()) - before) / BATCH);
  }
  times.sort((a, b) => a - b);
  return { mean: times.reduce((sum, time) => sum + time, 0) / times.length, slow: times[Math.floor(0.95 * times.length)]! };
}

/** Prints the megabytes that a player loads until the title is seen, and until the first step after the opening talks. */
async function firstPlay(browser: Browser, address: string): Promise<void> {
  const context = await browser.newContext({ viewport: SCREEN });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  let bytes = 0;
  const files: { path: string; size: number }[] = [];
  const paths = new Map<string, string>();
  devtools.on('Network.requestWillBeSent', ({ requestId, request }) => paths.set(requestId, new URL(request.url).pathname));
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength: size }) => {
    bytes += size;
    files.push({ path: paths.get(requestId) ?? '', size });
  });
  await devtools.send('Network.enable');
  const game = new GamePage(page);
  await game.visit(address);
  await game.toTitle();
  const title = bytes;
  await new Townsman(inBrowser(game)).arrive(1);
  await game.hand.settle();
  console.log(`Over the wire: ${(title / 1e6).toFixed(1)} MB to the title, ${(bytes / 1e6).toFixed(1)} MB to the first step (6 MB is the aim)`);
  for (const { path, size } of files.sort((a, b) => b.size - a.size).slice(0, 8)) console.log(`  ${(size / 1000).toFixed(0).padStart(4)} kB ${path}`);
  await context.close();
}

/** Prints how long a frame takes in the town and in the busiest jobs. */
async function busyScenes(browser: Browser, address: string): Promise<void> {
  const game = await GamePage.open(browser, address, COARSE);
  const { page } = game;
  await game.toTitle();
  await game.hand.scene('town');
  await game.hand.settle();
  console.log(`In the town: ${(await timeFrames(page)).mean.toFixed(2)} ms of script a frame (3 ms is the aim)`);
  await game.hand.scene('townCrowd');
  await game.hand.step(5);
  await game.hand.settle();
  // Closes the talk of a neighbour who may have come.
  await game.hand.closeAll();
  console.log(`Among 150 people, animals and cars: ${(await timeFrames(page)).mean.toFixed(2)} ms (3 ms are the limit)`);
  await game.hand.scene('bricksMaster');
  await game.hand.settle();
  // The player walks to the belts and loads bricks.
  const { x, y } = await game.hand.place('nodeRockeClickRange');
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x - 60, y);
  const { mean, slow } = await timeFrames(page);
  console.log(`On the busiest building site: ${mean.toFixed(2)} ms, in its slowest moments ${slow.toFixed(1)} ms (16 ms make 60 a second)`);
  await page.mouse.up();
  const days = {
    crewProjectBusy: 'On the busiest day of the long project',
    stationRush: 'On the busiest day of the parcel station',
    waiterRush: 'In the full restaurant',
    steelFire: 'In the steel workshop with both furnaces at work',
    tileBusy: 'In the tile workshop',
    didiRide: 'With three passengers through the rain',
    movingFlat: 'In a flat that is being emptied',
    sandArmy: 'On the sand table among 600 soldiers',
    saleRolling: 'In the great sale, round somebody on the floor',
  };
  for (const [scene, day] of Object.entries(days)) {
    await game.hand.scene(scene);
    await game.hand.settle();
    console.log(`${day}: ${(await timeFrames(page)).mean.toFixed(2)} ms (4 ms are the limit)`);
  }
  await game.hand.scene('homeCrammed');
  await game.hand.settle();
  console.log(`At home among 200 pieces of furniture: ${(await timeFrames(page)).mean.toFixed(2)} ms (3 ms are the limit)`);
  await game.hand.scene('buildingFull');
  await game.hand.settle();
  // Drags a shop past all the others.
  const drawer = await game.hand.place('vMapBuildPageBuildItem');
  await page.mouse.move(drawer.x, drawer.y);
  await page.mouse.down();
  for (let y = drawer.y; y > 180; y -= 16) await page.mouse.move(drawer.x + 40, y);
  console.log(`Over the new district with 60 things, one in the hand: ${(await timeFrames(page)).mean.toFixed(2)} ms (3 ms are the limit)`);
  await page.mouse.up();
  await game.close();
}

async function firstMinutes(browser: Browser): Promise<void> {
  await import('./assets');
  const served = await servePage({ minify: true });
  const [first = 0, ...warm] = await timeToTitle(browser, served.address);
  console.log(`Time to the title: ${first.toFixed(1)} s, with a filled cache ${Math.min(...warm).toFixed(1)} s (2 s is the aim)`);
  await firstPlay(browser, served.address);
  await firstFrames(browser, served.address);
  await busyScenes(browser, served.address);
  served.close();
}

/**
 * Lives whose days are measured: an ordinary one, and two whose days take longest, because by then people, animals and stories are all there: the
 * sister's hundredth, and the son's in the flooded town.
 */
const LIVES = [
  ['1', '1'],
  ['2', '100'],
  ['1', '104', 'flooded'],
] as const;
/** Measures each life in a process of its own, because the remains of another one would cost time as well. */
async function headlessDays(): Promise<void> {
  process.env.GAME_OUT ??= join(root, 'node_modules/.cache/bench-game');
  await build({ root, configFile: join(root, 'vite.headless.config.ts') });
  const paces = LIVES.map((life) => {
    const args = ['--import', 'tsx', join(root, 'tools/bench/livedDay.ts'), ...life];
    return 1 / Number(execFileSync(process.execPath, args, { cwd: root, encoding: 'utf8' }));
  });
  const [ordinary = 0, ...dearest] = paces;
  console.log(`Headless: ${ordinary.toFixed(2)} game days a second, ${Math.min(...dearest).toFixed(2)} of the dearest (1 is the aim)`);
}

const browser = await startBrowser();
try {
  await crowd(browser);
  await firstMinutes(browser);
  await headlessDays();
} finally {
  await browser.close();
}
