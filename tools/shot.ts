// Draws screens to pictures: npm run shot -- vPromptDialog [more views] [--scene town] [--wide] [--seconds 2] [--out file]
// --at NPCBaozi stands beside somebody or before a house; --with storyId=37003 tells a view what it is about.
// With --tap 浪里个浪,buttonBuy it also draws what each tap leads to.
// Behind them lies the town, or another scene of a feature's samples.ts, or the title.
import { mkdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import sharp from 'sharp';
import { GamePage, SCREEN, startBrowser } from './page/gamePage';
import { servePage } from './page/servePage';
import { root } from './prepare.mjs';

const { values: asked, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    all: { type: 'boolean', default: false },
    scene: { type: 'string', default: 'town' },
    wide: { type: 'boolean', default: false },
    out: { type: 'string' },
    seconds: { type: 'string' },
    tap: { type: 'string' },
    at: { type: 'string' },
    with: { type: 'string' },
  },
});

/** A phone of today. */
const WIDE = { width: 1248, height: 576 };

/** `type=7,name=x` */
const context = asked.with && Object.fromEntries(asked.with.split(',').map((part) => [part.split('=')[0], readValue(part.split('=')[1] ?? '')]));
function readValue(text: string): string | number {
  return text !== '' && Number.isFinite(Number(text)) ? Number(text) : text;
}

const folder = join(root, 'shots');
mkdirSync(folder, { recursive: true });
// Builds what has changed of the assets; the rest comes from caches.
const assets = import('./assets');
const [served, browser] = await Promise.all([assets.then(() => servePage()), startBrowser()]);
const pictures: string[] = [];
let failed = false;

async function open(address = served.address): Promise<GamePage> {
  return GamePage.open(browser, address, { viewport: asked.wide ? WIDE : SCREEN });
}

async function shoot(game: GamePage, name: string): Promise<void> {
  const file = asked.out ? resolve(asked.out) : join(folder, `${name}${asked.wide ? '-wide' : ''}.png`);
  await game.picture(file);
  pictures.push(file);
  const faults = [...game.errors.splice(0).map((error) => `error: ${error}`), ...(await game.hand.faults())];
  console.log(`${faults.length ? '✗' : '✓'} ${file}${faults.map((fault) => `\n    ${fault}`).join('')}`);
  failed ||= faults.length > 0;
}

const isScreen = (view: string): boolean => /Dialog|Scene|^vPhone|^Test|^mapEditor$/.test(view);

/** A prepared situation, on a page of its own, when everybody has found his place. */
async function shootScene(name: string, shown: Set<string>): Promise<void> {
  const game = await open();
  try {
    await game.toTitle();
    await game.hand.scene(name);
    await game.hand.settle();
    await game.hand.step(2);
    await game.hand.settle();
    await shoot(game, name);
    for (const view of await game.hand.viewsOnScreen()) shown.add(view);
  } catch (error) {
    failed = true;
    console.log(`✗ ${name}: ${(error as Error).message}`);
  } finally {
    await game.close();
  }
}

/** Twelve screens to a sheet, to look over many at once. */
async function layOut(): Promise<void> {
  const [width, height, gap] = [512, 288, 8];
  for (let sheet = 0; sheet * 12 < pictures.length; sheet++) {
    const screens = pictures.slice(sheet * 12, sheet * 12 + 12).map(async (file, i) => ({
      input: await sharp(file).resize(width, height, { fit: 'contain' }).toBuffer(),
      left: (i % 3) * (width + gap),
      top: Math.floor(i / 3) * (height + gap),
    }));
    const file = join(folder, `gallery-${sheet + 1}.png`);
    const ground = { width: 3 * width + 2 * gap, height: 4 * height + 3 * gap, channels: 3, background: '#888' } as const;
    await sharp({ create: ground })
      .composite(await Promise.all(screens))
      .png()
      .toFile(file);
    console.log(file);
  }
}

try {
  let game: GamePage | null = null;
  const start = async () => {
    const fresh = await open();
    await fresh.toTitle();
    if (asked.scene !== 'title') {
      await fresh.hand.scene(asked.scene);
      await fresh.hand.settle();
    }
    if (asked.at) await fresh.hand.standBeside(asked.at);
    return fresh;
  };
  const shown = new Set<string>();
  if (asked.all) {
    game = await start();
    const views = (await game.hand.views()).filter((name) => name !== 'vLoadingScene');
    for (const scene of await game.hand.scenes()) await shootScene(scene, shown);
    // What is only a part of something comes last: most of them have been seen by then, each in its place.
    positionals.push('kit', ...views.filter(isScreen), ...views.filter((name) => !isScreen(name)));
  }
  if (positionals.length === 0) positionals.push(asked.scene);
  for (const name of positionals) {
    if (shown.has(name) && !isScreen(name)) continue;
    try {
      if (name === 'kit') {
        const kit = await open(`${served.address}?kit`);
        await kit.hand.settle();
        await shoot(kit, name);
        await kit.close();
        continue;
      }
      game ??= await start();
      if (name !== asked.scene) {
        await game.hand.closeAll();
        await game.hand.fill(name);
        await game.hand.open(name, context || undefined);
      }
      if (asked.seconds) {
        await game.hand.step(Number(asked.seconds));
        // What has come meanwhile loads in the device's own time.
        await game.hand.settle();
      }
      await shoot(game, name);
      for (const view of await game.hand.viewsOnScreen()) shown.add(view);
      for (const path of asked.tap?.split(',') ?? []) {
        await game.tap(path);
        await game.hand.step(1);
        await game.hand.settle();
        await shoot(game, `${name}-${path.replaceAll('/', '.')}`);
      }
      // It has taken the place of what lies behind the others.
      if (/Scene2?$|^Test|^mapEditor$/.test(name)) {
        await game.close();
        game = null;
      }
    } catch (error) {
      failed = true;
      console.log(`✗ ${name}: ${(error as Error).message}`);
      for (const one of game?.errors ?? []) console.log(`    error: ${one}`);
      // A broken screen must not spoil the pictures of the next.
      await game?.close();
      game = null;
    }
  }
  if (asked.all) await layOut();
} finally {
  await browser.close();
  served.close();
}
process.exitCode = failed ? 1 : 0;
