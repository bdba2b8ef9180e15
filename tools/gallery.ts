// Draws all screens and lays them on sheets with their names: npm run gallery [-- --wide] [--size 740x304]
// Names or folders draw only these: npm run gallery -- farm vSettingDialog. --scenes adds the prepared situations of the features.
// Several pages draw side by side; --pages 2 leaves room for others on this machine.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import sharp from 'sharp';
import { outlineText } from '../art/gen/outline';
import { GamePage, SCREEN, startBrowser, WIDE } from './page/gamePage';
import { isGround, isScreen, viewsOfFeatures } from './page/screenFiles';
import { servePage } from './page/servePage';
import { root } from './prepare.mjs';

const { values: asked, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    wide: { type: 'boolean', default: false },
    size: { type: 'string' },
    scenes: { type: 'boolean', default: false },
    pages: { type: 'string', default: String(Math.max(1, availableParallelism() - 1)) },
  },
});

/** Screens that one page draws, and the situation in which it draws them. */
interface Job {
  place: string;
  views: string[];
}
/** Views that make it worth opening a page, which takes some seconds. */
const VIEWS_PER_PAGE = 40;

const [width, height] = asked.size?.split('x').map(Number) ?? [];
const viewport = width && height ? { width, height } : asked.wide ? WIDE : SCREEN;
/** Pictures in a phone's size are as sharp as on a phone, because they are drawn to check the letters. */
const look = asked.size ? { viewport, deviceScaleFactor: 2, hasTouch: true } : { viewport };
const folder = join(root, 'shots', `gallery${asked.size ? `-${asked.size}` : asked.wide ? '-wide' : ''}`);
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });
// Builds what has changed of the assets; the rest comes from caches.
const assets = import('./assets');
const [served, browser] = await Promise.all([assets.then(() => servePage()), startBrowser()]);
let failed = false;

/** The file of each picture, by the name of its screen. */
const drawn = new Map<string, string>();
/** Views that have been drawn as parts of others. Most parts need no picture of their own. */
const seen = new Set<string>();

const say = (name: string, faults: string[]): void => {
  failed ||= faults.length > 0;
  if (faults.length) console.log(`✗ ${name}${faults.map((fault) => `\n    ${fault}`).join('')}`);
};

const open = (address = served.address) => GamePage.open(browser, address, look);

async function enter(place: string): Promise<GamePage> {
  const game = await open();
  // A frame is drawn only when a picture is taken.
  await game.hand.watch(false);
  await game.toTitle();
  await game.hand.scene(place);
  await game.hand.settle();
  return game;
}

async function shoot(game: GamePage, name: string): Promise<void> {
  const file = join(folder, `${name}.png`);
  let report = await game.hand.report();
  if (report.faults.length > 0) {
    // Things that were still growing may have looked like faults.
    await game.hand.live({ seconds: 0.6 });
    report = await game.hand.report();
  }
  const { drawing, views, faults } = report;
  writeFileSync(file, Buffer.from(drawing.split(',')[1]!, 'base64'));
  drawn.set(name, file);
  for (const view of views) seen.add(view);
  // The kit shows its parts without a use, which isn't a fault.
  say(name, [...game.errors.splice(0).map((error) => `error: ${error}`), ...(name === 'kit' ? [] : faults)]);
}

/** Puts screens that replace the scene last, because the others need the scene behind them. */
const groundsLast = (views: string[]): string[] => [...views.filter((name) => !isGround(name)), ...views.filter(isGround)];

async function draw({ place, views }: Job): Promise<void> {
  let game: GamePage | null = null;
  for (const name of groundsLast(views)) {
    try {
      game ??= await enter(place);
      if (name === place) await game.hand.live({ seconds: 2 });
      else await game.hand.present(name, isScreen(name));
      await shoot(game, name);
    } catch (error) {
      // A broken screen must not spoil the pictures of the next.
      say(name, [(error as Error).message, ...(game?.errors ?? []).map((one) => `error: ${one}`)]);
      await game?.close();
      game = null;
    }
  }
  await game?.close();
}

/** Joins the jobs of small features in the same situation, so that they share a page. */
function share(jobs: Job[]): Job[] {
  const shared: Job[] = [];
  for (const { place, views } of jobs) {
    const last = shared.findLast((job) => job.place === place);
    if (last && last.views.length < VIEWS_PER_PAGE) last.views.push(...views);
    else if (views.length) shared.push({ place, views: [...views] });
  }
  return shared;
}

/** Draws all jobs, on several pages side by side. */
async function drawAll(jobs: Job[]): Promise<void> {
  // The longest jobs come first, so that no page still has a long one to draw when all others are done.
  const left = share(jobs).sort((a, b) => b.views.length - a.views.length);
  const work = async () => {
    for (let job = left.shift(); job; job = left.shift()) await draw(job);
  };
  await Promise.all(Array.from({ length: Number(asked.pages) }, work));
}

const [COLUMNS, ROWS, GAP, NAME] = [3, 4, 8, 22];
/** Lays the pictures on sheets of twelve, to look over many at once. */
async function layOut(pictures: [name: string, file: string][]): Promise<void> {
  const width = 512;
  const height = Math.round((width * viewport.height) / viewport.width);
  const cell = { width: width + GAP, height: height + NAME + GAP };
  for (let sheet = 0; sheet * COLUMNS * ROWS < pictures.length; sheet++) {
    const some = pictures.slice(sheet * COLUMNS * ROWS, (sheet + 1) * COLUMNS * ROWS);
    const parts = some.map(async ([name, file], i) => {
      const [left, top] = [(i % COLUMNS) * cell.width, Math.floor(i / COLUMNS) * cell.height];
      const words = outlineText(`<text x="${width / 2}" y="16" font-size="17" fill="#fff">${name}</text>`);
      const title = Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${NAME}">${words}</svg>`);
      return [
        { input: title, left, top },
        { input: await sharp(file).resize(width, height, { fit: 'contain' }).toBuffer(), left, top: top + NAME },
      ];
    });
    const file = join(folder, `sheet-${String(sheet + 1).padStart(2, '0')}.png`);
    const ground = { width: COLUMNS * cell.width, height: Math.ceil(some.length / COLUMNS) * cell.height, channels: 3, background: '#444' } as const;
    await sharp({ create: ground })
      .composite((await Promise.all(parts)).flat())
      .png()
      .toFile(file);
    console.log(file);
  }
}

try {
  const kit = await open(`${served.address}?kit`);
  await kit.hand.settle();
  if (positionals.length === 0) await shoot(kit, 'kit');
  const wanted: Job[] = [];
  for (const [feature, views] of viewsOfFeatures) {
    const some = positionals.length && !positionals.includes(feature) ? views.filter((name) => positionals.includes(name)) : views;
    wanted.push({ place: await kit.hand.placeOf(feature), views: some.filter((name) => name !== 'vLoadingScene') });
  }
  const scenes = asked.scenes ? await kit.hand.scenes() : [];
  await kit.close();
  await drawAll(wanted.map(({ place, views }) => ({ place, views: views.filter(isScreen) })));
  await drawAll(scenes.map((place) => ({ place, views: [place] })));
  const unseen = (name: string): boolean => !isScreen(name) && (positionals.includes(name) || !seen.has(name));
  await drawAll(wanted.map(({ place, views }) => ({ place, views: views.filter(unseen) })));
  await layOut(['kit', ...wanted.flatMap(({ views }) => views), ...scenes].flatMap((name) => (drawn.has(name) ? [[name, drawn.get(name)!]] : [])));
} finally {
  await browser.close();
  served.close();
}
process.exitCode = failed ? 1 : 0;
