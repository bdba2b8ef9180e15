/*
 * These tests drive `Skeleton` through the real asset store and frame loop, on a `NodePlatform`
 * that serves a small rig from memory. Time passes only when a test calls `engine.frame`, mostly
 * through `run`, and loads finish only when it awaits `settled`, so each test decides which comes
 * first. All tests share one canvas, emptied before each of them, and one asset store. Two tests
 * put their own `sheetLoader` into that store and set it back to null at the end.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { type AssetManifest, packManifest } from './assetManifest';
import { assets } from './assets';
import { engine } from './engine';
import { Node } from './node';
import { NodePlatform } from './platform/nodePlatform';
import { usePlatform } from './platform/platform';
import { Skeleton } from './skeleton';
import type { SkeletonData, SkeletonLook } from './skeletonData';

const picture = (name: string) => ({ picture: name, x: 0, y: 10, width: 20, height: 40 });
/**
 * Expected numbers below come from this rig. At rest the arm is at x 0 + 0 + 10 = 10 and y 0 + 50
 * + 20 = 70 above the feet. The tool slot has no picture of its own, so it stays bare until a test
 * fills it.
 */
const worker: SkeletonData = {
  height: 100,
  bones: [
    { name: 'root', x: 0, y: 0 },
    { name: 'body', parent: 'root', x: 0, y: 50 },
    { name: 'arm', parent: 'body', x: 10, y: 20, rotation: -90 },
  ],
  slots: [
    { name: 'body', bone: 'body', attachment: 'body' },
    { name: 'tool', bone: 'arm', attachment: '' },
  ],
  attachments: { body: { body: picture('{skin}/body'), wet: picture('{skin}/wet') }, tool: { axe: picture('{skin}/axe') } },
  animations: {
    idle: {
      duration: 1,
      bones: {
        body: {
          y: [
            [0, 0],
            [0.5, 4],
            [1, 0],
          ],
        },
      },
      alpha: {
        body: [
          [0.1, 1],
          [0.3, 0],
        ],
      },
    },
    walk: {
      duration: 0.5,
      bones: {
        arm: {
          rotate: [
            [0, -30],
            [0.25, 30],
            [0.5, -30],
          ],
        },
        root: {
          y: [
            [0, 0],
            [0.2, 6, 'quadOut'],
            [0.5, 0],
          ],
        },
      },
    },
    hit: {
      duration: 0.4,
      bones: {
        arm: {
          rotate: [
            [0, 0],
            [0.3, 120],
            [0.4, 0],
          ],
        },
      },
      slots: { body: [[0.2, 'wet']] },
    },
  },
  aliases: { shouchiwu: 'arm' },
};
/**
 * A skin name is looked up here to fill `{skin}`, so `normal2` gives `ting2/body`. An unknown or
 * unset skin falls back to `normal`. The plain worker has no such table, so there the skin name
 * itself becomes the folder.
 */
const ting: SkeletonLook = { rig: 'spine/worker', skins: { normal: 'ting', normal2: 'ting2' } };

beforeAll(async () => {
  const files = { 'worker.json': JSON.stringify(worker), 'ting.json': JSON.stringify(ting) };
  const page = { width: 8, height: 8, scale: 1 };
  // `late/body` lies on the sheet `all`, but `late/axe` on `late`. One skin can therefore be half
  // loaded, which the test about old clothes needs.
  const manifest: AssetManifest = {
    files: { 'spine/worker': { kind: 'skeleton', url: 'worker.json' }, 'spine/ting': { kind: 'skeleton', url: 'ting.json' } },
    sheets: { all: { url: 'all', ...page }, late: { url: 'late', ...page }, never: { url: 'never', ...page } },
    pictures: Object.fromEntries(
      ['ting/body', 'ting2/body', 'ting/wet', 'ting/axe', 'late/body', 'late/axe', 'never/axe'].map((path) => [
        path,
        { sheet: path.startsWith('ting') || path === 'late/body' ? 'all' : path.split('/')[0]!, at: [0, 0, 1, 1], size: [20, 40] },
      ]),
    ),
  };
  usePlatform(new NodePlatform({ files: { ...files, 'assets.json': JSON.stringify(packManifest(manifest)) } }));
  await assets.start();
  engine.start();
});
// Figures left over from an earlier test would keep moving and would count towards the crowd size.
beforeEach(() => engine.canvas.removeAllChildren());

/**
 * Node runs waiting promise callbacks before a `setImmediate` callback, so loads from memory are
 * through by then.
 */
const settled = () => new Promise(setImmediate);
const add = (path?: string): Skeleton => {
  const skeleton = engine.canvas.addChild(new Node('figure')).addComponent(Skeleton);
  if (path) skeleton.load(path);
  return skeleton;
};
const run = (seconds: number) => {
  for (let i = 0; i < seconds * 20; i++) engine.frame(0.05);
};

// The limits leave some room: `hit` lasts 0.4 seconds, and a missing animation counts as ended
// after 0.25.
it.each([
  { what: 'an animation', path: 'spine/ting', name: 'hit', within: 0.45 },
  { what: 'an animation that does not exist', path: 'spine/ting', name: 'fly', within: 0.5 },
  { what: 'an animation of a figure that does not exist', path: 'spine/nobody', name: 'hit', within: 0.5 },
])('$what ends once if it was set before the data is there', async ({ path, name, within }) => {
  const skeleton = add();
  const ends: string[] = [];
  skeleton.setCompleteListener(() => ends.push('replaced'));
  skeleton.setCompleteListener((ended) => ends.push(ended));
  skeleton.load(path);
  skeleton.setAnimation('walk');
  skeleton.setAnimation(name, false);
  // While it is unknown whether the data exists, `advance` leaves the time at 0 and the mover
  // still clears `due`. This second is therefore not made up for later.
  run(1);
  expect(ends).toEqual([]);
  await settled();
  run(within);
  expect(ends).toEqual([name]);
  run(2);
  expect(ends).toEqual([name]);
});

it('a figure plays a queue, counts the rounds of a loop, and lets its listener change the animation', async () => {
  const skeleton = add('spine/ting');
  await settled();
  const said: string[] = [];
  // The fourth call replaces the walk from inside its own end, so `end` must notice the change and
  // leave the queue alone. The fifth destroys the figure while it is being advanced.
  skeleton.setCompleteListener((name) => {
    said.push(name);
    if (said.length === 5) skeleton.node.destroy();
    else if (said.length === 4) skeleton.setAnimation('hit', false);
  });
  skeleton.setAnimation('hit', false);
  skeleton.addAnimation('walk');
  skeleton.timeScale = 2;
  // At double speed 0.3 seconds count as 0.6: `hit` uses 0.4 and the walk gets the remaining 0.2,
  // less than one round of 0.5.
  run(0.3);
  expect([said, skeleton.animation]).toEqual([['hit'], 'walk']);
  skeleton.setAnimation('walk');
  run(5);
  expect(said).toEqual(['hit', 'walk', 'walk', 'walk', 'hit']);
  expect(skeleton.isValid).toBe(false);
});

it("a figure's pose is the same whether each frame is drawn or only some of them", async () => {
  const chance = new NodePlatform({ seed: 5 });
  const [watched, unwatched] = [add('spine/ting'), add('spine/ting')];
  await settled();
  for (const one of [watched, unwatched]) {
    one.setSkin('normal');
    // Reading `parts` is what requests the pictures. Both figures must have them before the
    // comparison starts.
    void one.parts;
  }
  await settled();
  const names = [...Object.keys(worker.animations), 'fly'];
  const seen = new Set<string>();
  for (let i = 0; i < 300; i++) {
    const name = names[Math.floor(chance.random() * names.length)]!;
    const loop = chance.random() < 0.5;
    const frames = Math.floor(chance.random() * 12);
    // Up to 11 frames of 0.016 seconds pass between changes, so many changes fall into a
    // transition of 0.12 seconds. `begin` must then work out the present pose first, even for a
    // figure nobody has looked at.
    for (const one of [watched, unwatched]) one[i % 3 ? 'setAnimation' : 'addAnimation'](name, loop);
    for (let n = 0; n < frames; n++) {
      engine.frame(0.016);
      void watched.parts;
    }
    if (i % 7) continue;
    expect(unwatched.boneMatrix('arm')).toEqual(watched.boneMatrix('arm'));
    expect(unwatched.parts).toEqual(watched.parts);
    seen.add(unwatched.parts.map(({ frame, alpha }) => `${frame.path} ${alpha < 1 ? 'fades' : 'is there'}`).join());
  }
  // Shows that the random run really reached the fading and the wet picture, so the comparisons
  // above covered them.
  expect([...seen].sort()).toEqual(['ting/body fades', 'ting/body is there', 'ting/wet is there']);
});

it('the figures of a crowd stay in time, although only half of them move in a frame', async () => {
  const crowd = Array.from({ length: 100 }, () => add('spine/ting'));
  await settled();
  for (const one of crowd) one.setAnimation('walk');
  run(0.2);
  const before = crowd.map(({ time }) => time);
  engine.frame(0.05);
  expect(crowd.filter(({ time }, i) => time !== before[i])).toHaveLength(50);
  // After five frames half the figures stand at 0.25 and the others at 0.2, each 0.025 from the
  // middle. Skipped time is kept in `due`.
  for (const { time } of crowd) expect(Math.abs(time - 0.225)).toBeLessThan(0.026);
});

it('things that a crowd carries are in place as soon as frames are shown again', async () => {
  const crowd = Array.from({ length: 100 }, () => add('spine/ting'));
  await settled();
  const hands = crowd.map((one) => one.boneNode('body'));
  for (const one of crowd) one.setAnimation('idle');
  engine.bWatched = false;
  run(0.5);
  engine.bWatched = true;
  engine.frame(0.05);
  // `boneMatrix` works out the place on demand, while the nodes move only in `carry`, so equality
  // shows that every figure was carried in this one frame.
  expect(hands.map(({ y }) => y)).toEqual(crowd.map((one) => one.boneMatrix('body').f));
  expect(hands[0]!.y).not.toBe(50);
});

it('a figure shows its skin, and pictures of other figures until the skin changes', async () => {
  const [ting, other] = [add('spine/ting'), add('spine/worker')];
  await settled();
  const shows = async () => {
    void ting.parts;
    await settled();
    return ting.parts.map(({ frame }) => frame.path);
  };
  ting.setSkin('normal');
  expect(await shows()).toEqual(['ting/body']);
  other.setSkin('ting');
  ting.setAttachment('shouchiwu', null);
  // The copy has the other figure's skin already filled in, so it stays `ting/axe` whatever this
  // figure wears.
  ting.setAttachment('tool', other.getAttachment('tool', 'axe'));
  expect(await shows()).toEqual(['ting/body', 'ting/axe']);
  ting.setSkin('normal2');
  expect(await shows()).toEqual(['ting2/body']);
  // Null is stored as an empty name, which hides the slot's own picture instead of restoring it.
  ting.setAttachment('body', null);
  expect(await shows()).toEqual([]);
  ting.reset();
  expect(await shows()).toEqual(['ting/body']);
});

it('a figure appears only with all its pictures, but stays visible while a later one is loading', async () => {
  let arrive = () => {};
  const size = { width: 1, height: 1 };
  const late = new Promise<typeof size>((done) => {
    arrive = () => done(size);
  });
  const sheets: Record<string, Promise<typeof size>> = { late, never: new Promise(() => {}) };
  assets.sheetLoader = { load: async (sheet) => sheets[sheet] ?? size, paint: async () => {}, keep: () => true, release: () => {} };
  const [ting, other] = [add('spine/ting'), add('spine/worker')];
  await settled();
  const seen = () => ting.parts.map(({ frame }) => frame.path);
  ting.setSkin('normal');
  other.setSkin('late');
  ting.setAttachment('tool', other.getAttachment('tool', 'axe'));
  expect(seen()).toEqual([]);
  await settled();
  expect(seen()).toEqual([]);
  arrive();
  await settled();
  expect(seen()).toEqual(['ting/body', 'late/axe']);
  other.setSkin('never');
  ting.setAttachment('tool', other.getAttachment('tool', 'axe'));
  // The figure was complete once, so the axe that never arrives is left out and the body stays.
  expect(seen()).toEqual(['ting/body']);
  assets.sheetLoader = null;
});

it('a figure keeps its old clothes until all the new ones are loaded', async () => {
  let arrive = () => {};
  const size = { width: 1, height: 1 };
  const late = new Promise<typeof size>((done) => {
    arrive = () => done(size);
  });
  assets.sheetLoader = { load: async (sheet) => (sheet === 'late' ? late : size), paint: async () => {}, keep: () => true, release: () => {} };
  const worker = add('spine/worker');
  await settled();
  const seen = () => worker.parts.map(({ frame }) => frame.path);
  worker.setSkin('ting');
  seen();
  await settled();
  expect(seen()).toEqual(['ting/body']);
  worker.setSkin('late');
  worker.setAttachment('tool', 'axe');
  seen();
  await settled();
  // `late/body` is already there, but the axe is still loading, so neither is shown.
  expect(seen()).toEqual(['ting/body']);
  arrive();
  await settled();
  expect(seen()).toEqual(['late/body', 'late/axe']);
  assets.sheetLoader = null;
});

it('a figure carries nodes on its bones, mirrored with it, and takes them off when it is reset', async () => {
  const skeleton = add('spine/ting');
  const fish = skeleton.boneNode('shouchiwu').addChild(new Node('fish')).setPosition(5, 0);
  await settled();
  skeleton.node.setPosition(100, 0);
  run(0.1);
  const { x: feet } = skeleton.node.toWorld();
  const at = fish.toWorld();
  // The arm is turned by -90 degrees, so the fish's offset (5, 0) becomes (0, -5): 10 across and
  // 70 - 5 = 65 up.
  expect([at.x - feet, at.y - engine.height / 2]).toEqual([expect.closeTo(10), expect.closeTo(65)]);
  skeleton.node.scaleX = -1;
  expect(fish.toWorld().x - feet).toBeCloseTo(-10);
  expect(skeleton.node.getChildByPath('ATTACHED_NODE_TREE/ATTACHED_NODE:root/ATTACHED_NODE:shouchiwu/fish')).toBe(fish);
  skeleton.reset();
  // `reset` takes the fish off before it destroys the bone nodes, so the fish survives and can be
  // used again.
  expect({ parent: fish.parent, valid: fish.isValid, children: skeleton.node.children }).toEqual({ parent: null, valid: true, children: [] });
});
