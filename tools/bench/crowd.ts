/*
 * Puts two scenes on window for a benchmark to call by name. Each one builds its town and resolves
 * to a function that moves the walkers one step and renders once, so setup stays outside the timed
 * part. Both take the same people, steps and picture; one writes to Pixi sprites directly, the
 * other to engine nodes and runs an engine frame before rendering.
 */
import { Container, ImageSource, Sprite as PixiSprite, Rectangle, Text, Texture, WebGLRenderer } from 'pixi.js';
import { ASSET, assets, SpriteFrame } from '@/engine/assets';
import { engine } from '@/engine/engine';
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { browserPlatform } from '@/engine/platform/browserPlatform';
import { usePlatform } from '@/engine/platform/platform';
import { Sprite } from '@/engine/sprite';
import { startBridge } from '@/render/bridge';
import { sheetLoader } from '@/render/textures';

/**
 * The same town is drawn with bare Pixi and with the engine: people on a map twenty screens large, a tenth of them in sight and walking, and a screen
 * of labels above.
 */
const PEOPLE = 5000;
const WALKING = 500;
const LABELS = 60;
const WIDTH = 1024;
const HEIGHT = 576;

interface Person {
  x: number;
  y: number;
  dx: number;
  dy: number;
}

/** The first ones walk within the screen, all others rest beyond it. */
function makePeople(): Person[] {
  // The fixed seed gives both scenes identical people. The product stays below 2 ** 53, so the
  // remainder is exact: 7 becomes 117649, which yields about 0.00005.
  let seed = 7;
  const random = () => (seed = (seed * 16807) % 2147483647) / 2147483647;
  return Array.from({ length: PEOPLE }, (_, i) => ({
    x: (i < WALKING ? 0 : 2 * WIDTH) + random() * WIDTH,
    y: random() * HEIGHT,
    dx: random() * 4 - 2,
    dy: random() * 4 - 2,
  }));
}

/**
 * Somebody who crosses an edge turns only afterwards, and the next step of equal length leads
 * back: from 1023 with dx 1.5 to 1024.5, then to 1023 again.
 */
function walk(person: Person): void {
  person.x += person.dx;
  person.y += person.dy;
  if (person.x < 0 || person.x > WIDTH) person.dx *= -1;
  if (person.y < 0 || person.y > HEIGHT) person.dy *= -1;
}

/**
 * Four cells of 64 pixels, each coloured in its left half only; the frames in both scenes cut out
 * just these halves.
 */
const picture = new OffscreenCanvas(256, 64);
const pen = picture.getContext('2d')!;
for (let i = 0; i < 4; i++) {
  pen.fillStyle = `hsl(${i * 90} 70% 60%)`;
  pen.fillRect(i * 64, 0, 32, 64);
}

async function openRenderer(): Promise<{ renderer: WebGLRenderer; stage: Container }> {
  const renderer = new WebGLRenderer();
  // Few pixels, because only the script is measured, and browsers without a graphics card paint slowly.
  await renderer.init({ width: WIDTH, height: HEIGHT, resolution: 0.25 });
  document.body.append(renderer.canvas);
  return { renderer, stage: new Container() };
}

/** Draws the town with bare Pixi, as well as possible: only people in sight are on the sorted layer. */
async function bare(): Promise<() => void> {
  const { renderer, stage } = await openRenderer();
  // The transfer leaves the canvas blank, so each scene needs a page of its own.
  const source = new ImageSource({ resource: picture.transferToImageBitmap(), resolution: 1 });
  const textures = [0, 1, 2, 3].map((i) => new Texture({ source, frame: new Rectangle(i * 64, 0, 32, 64) }));
  const resting = stage.addChild(new Container({ visible: false }));
  const street = stage.addChild(new Container({ sortableChildren: true }));
  const people = makePeople();
  const sprites = people.map((person, i) => {
    // Pixi counts y downwards, people count it upwards: somebody at y 0 stands with the feet on
    // the lower edge, at 576.
    const sprite = new PixiSprite({ texture: textures[i % 4]!, anchor: { x: 0.5, y: 1 }, x: person.x, y: HEIGHT - person.y });
    return (i < WALKING ? street : resting).addChild(sprite);
  });
  for (let i = 0; i < LABELS; i++)
    stage.addChild(new Text({ text: `标签 ${i}`, x: (i % 10) * 100, y: Math.floor(i / 10) * 90, style: { fontSize: 16 } }));
  return () => {
    for (let i = 0; i < WALKING; i++) {
      const person = people[i]!;
      walk(person);
      const sprite = sprites[i]!;
      sprite.position.set(person.x, HEIGHT - person.y);
      // Whoever stands lower is drawn later, and thus in front: y 100 gives -100, above the -300
      // of y 300.
      sprite.zIndex = -Math.round(person.y);
    }
    renderer.render(stage);
  };
}

async function withEngine(): Promise<() => void> {
  usePlatform(browserPlatform);
  const { renderer, stage } = await openRenderer();
  const root = stage.addChild(new Container({ y: HEIGHT }));
  const url = URL.createObjectURL(await picture.convertToBlob());
  assets.manifest.sheets.crowd = { url, width: 256, height: 64, scale: 1 };
  await sheetLoader(renderer).load('crowd', url);
  const frames = [0, 1, 2, 3].map(
    (i) => new SpriteFrame(`crowd/${i}`, ASSET.spriteFrame, { sheet: 'crowd', at: [i * 64, 0, 32, 64], size: [32, 64] }),
  );
  startBridge(root);
  engine.start();
  const ground = engine.scene.addChild(new Node('ground'));
  ground.isGround = true;
  const street = ground.addChild(new Node('street'));
  street.isLayer = true;
  const people = makePeople();
  // All 5,000 share one layer, so people out of sight count towards the engine's cost, while bare
  // hides them by hand.
  const nodes = people.map((person, i) => {
    const node = new Node().setAnchorPoint(0.5, 0).setPosition(person.x, person.y);
    node.addComponent(Sprite).spriteFrame = frames[i % 4]!;
    return street.addChild(node);
  });
  for (let i = 0; i < LABELS; i++) {
    // The same ten columns and six rows as in bare, but shifted: label 0 is at (-500, -250), label
    // 59 at (400, 200).
    const node = engine.canvas.addChild(new Node().setPosition((i % 10) * 100 - 500, Math.floor(i / 10) * 90 - 250));
    node.addComponent(Label).string = `标签 ${i}`;
  }
  return () => {
    for (let i = 0; i < WALKING; i++) {
      const person = people[i]!;
      walk(person);
      const node = nodes[i]!;
      node.setPosition(person.x, person.y);
      node.zIndex = -Math.round(person.y);
    }
    // The time step is fixed, so each call does the same work however fast the calls follow.
    engine.frame(1 / 60);
    renderer.render(stage);
  };
}

// tools/bench.ts looks the scenes up by these names.
Reflect.set(window, 'scenes', { bare, withEngine });
