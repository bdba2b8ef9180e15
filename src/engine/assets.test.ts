/*
 * Checks when the shared asset loader loads a sheet, keeps it and gives it back, and that an
 * outdated page gets no more files. A fake sheet loader writes loads and releases to `log`, whose
 * order most tests compare. Before each test the loader's state, the log and `bDropped` are set
 * back.
 */
import { beforeEach, expect, it } from 'vitest';
import { ASSET, AssetLoader, assets, type SpriteFrame } from './assets';
import { Node } from './node';
import { NodePlatform } from './platform/nodePlatform';
import { usePlatform } from './platform/platform';
import { Sprite } from './sprite';

const at: [number, number, number, number] = [0, 0, 10, 10];
const entry = { sheet: 'icons', at, size: [10, 10] as [number, number] };
const log: string[] = [];
/** Whether the graphics card has dropped the sheet because it needed the memory. */
let bDropped = false;

beforeEach(() => {
  // The fields of a new loader are copied into the shared object, because assets call `assets`
  // itself when references are taken or given back.
  Object.assign(assets, new AssetLoader());
  assets.manifest = {
    files: {},
    sheets: { icons: { url: 'icons.webp', width: 10, height: 10, scale: 1 } },
    pictures: { apple: entry, banana: entry, cherry: entry },
  };
  log.length = 0;
  bDropped = false;
  assets.sheetLoader = {
    load: async (sheet) => {
      log.push(`load ${sheet}`);
      return { width: 10, height: 10 };
    },
    paint: async () => {},
    // With `false`, `holdSheet` doesn't enter the sheet as loaded again.
    keep: () => !bDropped,
    release: (sheet) => log.push(`release ${sheet}`),
  };
});
/**
 * A fetched picture has no reference yet, so the tests call `addRef` themselves.
 */
const load = async (path: string) => (await assets.fetch(path, ASSET.spriteFrame)) as SpriteFrame;
/**
 * This isn't a mere look: if the sheet is loaded, it can create a casual frame and put it in the
 * cache.
 */
const cached = (path: string) => assets.cached<SpriteFrame>(path, ASSET.spriteFrame);

it('all pictures of a sheet are there once one of them is loaded, and none once it is released', async () => {
  expect(cached('banana')).toBe(null);
  const apple = (await load('apple')).addRef();
  expect([cached('banana')?.path, cached('mango')]).toEqual(['banana', null]);
  // Banana's frame is casual and has no references, so it doesn't keep the sheet.
  apple.decRef();
  expect([cached('banana'), log]).toEqual([null, ['load icons', 'release icons']]);
});

it('a sheet stays loaded while one of its pictures is held, was loaded ahead, or is loading', async () => {
  const apple = (await load('apple')).addRef();
  const banana = cached('banana')!.addRef();
  apple.decRef();
  expect(log).toEqual(['load icons']);
  const cherry = load('cherry');
  // No picture has a reference now; only the running request for cherry keeps the sheet.
  banana.decRef();
  await cherry;
  // Cherry has no references either, but it was requested by `fetch`, so it isn't casual and
  // blocks the release.
  (await load('apple')).addRef().decRef();
  expect(log).not.toContain('release icons');
  (await cherry).addRef().decRef();
  expect(log.at(-1)).toBe('release icons');
});

// A list cell can hand its picture to another node after it has released the picture itself.
it('a sheet stays loaded if its picture is held again after it had been released', async () => {
  const apple = (await load('apple')).addRef();
  apple.decRef();
  // The frame left the cache with its release, but `addRef` enters its sheet again through
  // `holdSheet`.
  apple.addRef();
  (await load('banana')).addRef().decRef();
  expect(log).toEqual(['load icons', 'release icons', 'load icons']);
  apple.decRef();
  expect(log.at(-1)).toBe('release icons');
});

it('a sheet is loaded anew if it was dropped before one of its pictures is held again', async () => {
  const apple = (await load('apple')).addRef();
  apple.decRef();
  bDropped = true;
  apple.addRef();
  expect(cached('banana')).toBe(null);
});

it('each picture has one frame, even if the frame is taken from the sheet while the picture is loading', async () => {
  const cherry = (await load('cherry')).addRef();
  const loading = load('apple');
  const apple = cached('apple')!.addRef();
  // `fetch` prefers the frame that `cached` made meanwhile to its own. With two frames, the
  // references would be counted apart.
  expect(await loading).toBe(apple);
  cherry.decRef();
  expect(log).toEqual(['load icons', 'load icons']);
});

it('an asset that is no longer wanted when it arrives is released', async () => {
  await new Promise<void>((done) =>
    assets.load(
      'apple',
      ASSET.spriteFrame,
      () => done(),
      () => false,
    ),
  );
  // `load` queues the release after `done`, so this test goes on first and has to let one more
  // microtask pass.
  await null;
  expect(log).toEqual(['load icons', 'release icons']);
});

// A dialog opens as soon as none of its pictures is loading.
it("a sprite doesn't wait for a picture that was replaced by another one", async () => {
  const apple = (await load('apple')).addRef();
  Object.assign(assets.manifest.pictures, { pear: { ...entry, sheet: 'pears' } });
  Object.assign(assets.manifest.sheets, { pears: { url: 'pears.webp', width: 10, height: 10, scale: 1 } });
  const sprite = new Node().addComponent(Sprite);
  sprite.loadSpriteFrame('pear');
  expect(sprite.isComing).toBe(true);
  sprite.spriteFrame = apple;
  expect(sprite.isComing).toBe(false);
});

it('a page that was left open loads no file of a newer version, and says so', async () => {
  const files: Record<string, string> = { 'version.txt': 'old', 'rows.json': '[1]' };
  // Outside a browser `read` skips the version check.
  const machine = Object.assign(new NodePlatform({ files }), { isBrowser: true });
  usePlatform(machine);
  Object.assign(assets.manifest, { version: 'old' });
  const told: string[] = [];
  assets.fOnOutdated = () => told.push('outdated');
  // An outdated read never settles, so after 50 milliseconds the timer wins and gives `undefined`.
  const read = () =>
    Promise.race([assets.read('rows.json').then((bytes) => new TextDecoder().decode(bytes)), new Promise((done) => setTimeout(done, 50))]);
  machine.pass(60_000);
  const before = await read();
  files['version.txt'] = 'new';
  // Less than 30 seconds after the last check, the old answer still counts.
  const soon = await read();
  machine.pass(60_000);
  // The first of these two reads asks for the version again; the second waits for the same answer,
  // so `told` has one entry.
  expect([before, soon, await read(), await read(), told]).toEqual(['[1]', '[1]', undefined, undefined, ['outdated']]);
});
