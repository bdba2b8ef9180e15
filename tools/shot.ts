// Draws screens to pictures: npm run shot -- vPromptDialog [more views] [--scene harvest] [--wide] [--size 740x304] [--seconds 2] [--out file]
// --at NPCBaozi lets the player stand beside a person or before a house; --with storyId=37003 is the context of the view. With --tap 浪里个浪,buttonBuy
// it also draws what each tap leads to.
// --size draws for a phone, with its sharpness: 740x360 is a common one, and 740x304 the same below its address bar. Behind a screen there is the
// scene to which it belongs, as a rule the town; --scene names another one of a feature's samples.ts, or the title. npm run gallery draws all
// screens.
import { mkdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { GamePage, SCREEN, startBrowser, WIDE } from './page/gamePage';
import { featureOf, isGround } from './page/screenFiles';
import { servePage } from './page/servePage';
import { root } from './prepare.mjs';

const { values: asked, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    scene: { type: 'string' },
    wide: { type: 'boolean', default: false },
    size: { type: 'string' },
    out: { type: 'string' },
    seconds: { type: 'string' },
    tap: { type: 'string' },
    at: { type: 'string' },
    with: { type: 'string' },
  },
});

/** The context of the view, from an argument such as `--with type=7,name=x`. */
const context = asked.with && Object.fromEntries(asked.with.split(',').map((part) => [part.split('=')[0], readValue(part.split('=')[1] ?? '')]));
function readValue(text: string): string | number {
  return text !== '' && Number.isFinite(Number(text)) ? Number(text) : text;
}

const folder = join(root, 'shots');
mkdirSync(folder, { recursive: true });
// Builds what has changed of the assets; the rest comes from caches.
const assets = import('./assets');
const [served, browser] = await Promise.all([assets.then(() => servePage()), startBrowser()]);
let failed = false;

const [width, height] = asked.size?.split('x').map(Number) ?? [];
const look = width && height ? { viewport: { width, height }, deviceScaleFactor: 2, hasTouch: true } : { viewport: asked.wide ? WIDE : SCREEN };
const suffix = asked.size ? `-${asked.size}` : asked.wide ? '-wide' : '';

async function open(address = served.address): Promise<GamePage> {
  return GamePage.open(browser, address, look);
}

async function shoot(game: GamePage, name: string): Promise<void> {
  const file = asked.out ? resolve(asked.out) : join(folder, `${name}${suffix}.png`);
  await game.picture(file);
  const faults = [...game.errors.splice(0).map((error) => `error: ${error}`), ...(await game.hand.faults())];
  console.log(`${faults.length ? '✗' : '✓'} ${file}${faults.map((fault) => `\n    ${fault}`).join('')}`);
  failed ||= faults.length > 0;
}

try {
  let game: GamePage | null = null;
  let place = '';
  /** Returns a page with the scene to which the view belongs. The present page is used if it shows that scene already. */
  const enter = async (view: string): Promise<GamePage> => {
    const page = game ?? (await open());
    const scene = asked.scene ?? (await page.hand.placeOf(featureOf(view)));
    if (game && scene === place) return game;
    await game?.close();
    const fresh = game ? await open() : page;
    place = scene;
    await fresh.toTitle();
    if (scene !== 'title') {
      await fresh.hand.scene(scene);
      await fresh.hand.settle();
    }
    if (asked.at) await fresh.hand.standBeside(asked.at);
    return fresh;
  };
  if (positionals.length === 0) positionals.push(asked.scene ?? 'town');
  for (const name of positionals) {
    try {
      if (name === 'kit') {
        const kit = await open(`${served.address}?kit`);
        await kit.hand.settle();
        await shoot(kit, name);
        await kit.close();
        continue;
      }
      game = await enter(name);
      if (name !== (asked.scene ?? 'town')) {
        await game.hand.closeAll();
        await game.hand.fill(name);
        await game.hand.open(name, context || undefined);
      }
      if (asked.seconds) {
        await game.hand.step(Number(asked.seconds));
        // Pictures that have become necessary meanwhile load in real time.
        await game.hand.settle();
      }
      await shoot(game, name);
      for (const path of asked.tap?.split(',') ?? []) {
        await game.tap(path);
        await game.hand.step(1);
        await game.hand.settle();
        await shoot(game, `${name}-${path.replaceAll('/', '.')}`);
      }
      if (isGround(name)) {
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
} finally {
  await browser.close();
  served.close();
}
process.exitCode = failed ? 1 : 0;
