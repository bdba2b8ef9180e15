import { ASSET, assets, SpriteFrame } from '@/engine/assets';
import { Daylight } from '@/engine/daylight';
import { engine } from '@/engine/engine';
import { Graphics } from '@/engine/graphics';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { browserPlatform } from '@/engine/platform/browserPlatform';
import { usePlatform } from '@/engine/platform/platform';
import { type Material, Sprite } from '@/engine/sprite';
import { openScreen } from '@/render/screen';

const RED = 0xff0000;
const GREEN = 0x00ff00;
const BLUE = 0x0000ff;
const BLACK = 0x000000;

/** A white picture of 10 × 10. Each node gives it a colour. */
let white: SpriteFrame;
/** A white picture so large that it goes to the graphics card in strips. */
let tall: SpriteFrame;
const stage = new Node('stage');

function square(color: number, x: number, y: number, size = 100, parent = stage): Node {
  const node = new Node().setContentSize(size, size).setPosition(x, y);
  node.color = color;
  const sprite = node.addComponent(Sprite);
  sprite.sizeMode = 'custom';
  sprite.spriteFrame = white;
  return parent.addChild(node);
}
const spriteOf = (node: Node): Sprite => node.getComponent(Sprite)!;

type Frames = () => void;
/** Colours expected at places of the screen. x and y count from its lower left corner. */
type Seen = [x: number, y: number, color: number][];

/** Each case draws something on a black screen, lets frames pass if it has to, and returns the expected colours. */
const cases: Record<string, (frame: Frames) => Seen> = {
  'a large sheet is whole, whatever left while it came': () => {
    spriteOf(square(RED, 100, 100)).spriteFrame = tall;
    return [
      [100, 145, RED],
      [100, 55, RED],
    ];
  },
  'y grows upward, and later ones lie on top': () => {
    square(RED, 100, 100);
    square(GREEN, 140, 140);
    return [
      [60, 60, RED],
      [145, 145, GREEN],
      [180, 60, BLACK],
    ];
  },
  'zIndex decides, also when it changes': (frame) => {
    const below = square(RED, 100, 100);
    square(GREEN, 100, 100, 60);
    frame();
    below.zIndex = 1;
    return [[100, 100, RED]];
  },
  'angles turn counter-clockwise round the anchor, children with them': () => {
    const arm = square(RED, 200, 200, 20).setAnchorPoint(0, 0.5);
    arm.setContentSize(100, 20);
    square(GREEN, 90, 0, 20, arm);
    arm.angle = 90;
    return [
      [200, 250, RED],
      [200, 290, GREEN],
      [250, 200, BLACK],
    ];
  },
  'a shear leans to the right, also one that comes later': (frame) => {
    const wall = square(RED, 300, 200).setAnchorPoint(0.5, 0);
    frame();
    wall.skewX = 45;
    return [
      [300, 210, RED],
      [385, 290, RED],
      [270, 290, BLACK],
    ];
  },
  'opacity goes down the tree, colour does not': () => {
    const parent = square(RED, 200, 200);
    parent.opacity = 128;
    square(0xffffff, 0, 0, 20, parent);
    return [
      [160, 200, 0x800000],
      [200, 200, 0xc08080],
    ];
  },
  'what fades as one picture shows nothing through its parts, and is there again afterwards': (frame) => {
    const [fading, back] = [200, 500].map((x) => {
      const parent = square(RED, x, 200);
      parent.fadesAsOne = true;
      square(GREEN, 0, 0, 20, parent);
      parent.opacity = 128;
      return parent;
    });
    frame();
    back!.opacity = 255;
    return [
      [fading!.x - 40, 200, 0x800000],
      [fading!.x, 200, 0x008000],
      [back!.x - 40, 200, RED],
      [back!.x, 200, GREEN],
    ];
  },
  'a picture that gets a child, loses it and moves': (frame) => {
    const parent = square(RED, 100, 100);
    frame();
    const child = square(GREEN, 100, 0, 50, parent);
    frame();
    parent.x = 300;
    frame();
    const other = square(BLUE, 500, 100);
    child.parent = other;
    return [
      [300, 100, RED],
      [400, 100, BLACK],
      [600, 100, GREEN],
    ];
  },
  'one that moves in the same frame into a house that was built after it': () => {
    const early = square(RED, 0, 0);
    const house = stage.addChild(new Node().setPosition(300, 100));
    house.addChild(early);
    return [
      [300, 100, RED],
      [0, 0, BLACK],
    ];
  },
  'what is switched off, taken out and brought back': (frame) => {
    const off = square(RED, 100, 100);
    const out = square(GREEN, 300, 100);
    const back = square(BLUE, 500, 100);
    frame();
    off.active = false;
    out.removeFromParent();
    back.removeFromParent();
    frame();
    stage.addChild(back);
    back.active = false;
    frame();
    back.active = true;
    return [
      [100, 100, BLACK],
      [300, 100, BLACK],
      [500, 100, BLUE],
    ];
  },
  'parts that are switched while their parent is off': (frame) => {
    const sign = stage.addChild(new Node());
    const old = square(RED, 100, 100, 100, sign);
    const next = square(GREEN, 300, 100, 100, sign);
    next.active = false;
    frame();
    sign.active = false;
    frame();
    old.active = false;
    next.active = true;
    frame();
    sign.active = true;
    return [
      [100, 100, BLACK],
      [300, 100, GREEN],
    ];
  },
  'a window cuts off what lies in it': () => {
    const box = stage.addChild(new Node().setContentSize(100, 100).setPosition(200, 200));
    box.addComponent(Mask);
    square(RED, 0, 0, 300, box);
    return [
      [200, 200, RED],
      [270, 200, BLACK],
    ];
  },
  'a cover with a hole': () => {
    const cover = square(RED, 300, 300, 200);
    const hole = cover.addChild(new Node());
    hole.addComponent(Graphics).circle(0, 0, 40).fill();
    Object.assign(cover.addComponent(Mask), { stencil: hole, inverted: true });
    return [
      [300, 300, BLACK],
      [380, 300, RED],
    ];
  },
  'a bar begins at its left edge, wherever its picture lies on the sheet': () => {
    const bar = spriteOf(square(RED, 100, 100));
    bar.spriteFrame = new SpriteFrame('inner', ASSET.spriteFrame, { sheet: 'white', at: [4, 4, 4, 4], size: [4, 4], slice: [1, 1, 1, 1] }).addRef();
    bar.type = 'filled';
    bar.fill = { kind: 'horizontal', start: 0, range: 0.3 };
    return [
      [55, 100, RED],
      [75, 55, RED],
      [90, 100, BLACK],
    ];
  },
  'a bar and a slice that are partly filled': () => {
    const bar = spriteOf(square(RED, 100, 100));
    bar.type = 'filled';
    bar.fill = { kind: 'horizontal', start: 0, range: 0.5 };
    const slice = spriteOf(square(GREEN, 300, 100));
    slice.type = 'filled';
    slice.fill = { kind: 'radial', start: 0, range: 0.25 };
    const most = spriteOf(square(BLUE, 500, 100));
    most.type = 'filled';
    most.fill = { kind: 'radial', start: 0.25, range: 0.75 };
    return [
      [70, 100, RED],
      [130, 100, BLACK],
      [320, 120, GREEN],
      [320, 80, BLACK],
      [280, 120, BLACK],
      [545, 145, BLACK],
      [455, 145, BLUE],
      [455, 55, BLUE],
      [545, 55, BLUE],
    ];
  },
  'the hour colours all but what shines': (frame) => {
    const town = stage.addChild(new Node());
    const paint = (x: number, material: Material) => {
      spriteOf(square(0xffffff, x, 100, 100, town)).material = material;
    };
    paint(100, 'normal');
    paint(300, 'light');
    frame();
    town.addComponent(Daylight).color = 0x8080ff;
    frame();
    paint(500, 'normal');
    return [
      [100, 100, 0x8080ff],
      [300, 100, 0xffffff],
      [500, 100, 0x8080ff],
    ];
  },
  'things beyond the screen come back as they are by then': (frame) => {
    const ground = stage.addChild(new Node());
    ground.isGround = true;
    const street = ground.addChild(new Node());
    street.isLayer = true;
    const far = square(RED, 5000, 100, 100, street);
    const sign = square(GREEN, 0, 80, 40, far);
    const near = square(BLUE, 100, 100, 100, street);
    const walker = square(GREEN, -2000, 400, 100, street);
    frame();
    sign.color = BLUE;
    frame();
    ground.x = -4800;
    frame();
    near.color = RED;
    walker.x = 5100;
    frame();
    return [
      [200, 100, RED],
      [200, 180, BLUE],
      [100, 100, BLACK],
      [300, 400, GREEN],
    ];
  },
  'and those that left are there again when the camera returns': (frame) => {
    const ground = stage.addChild(new Node());
    const street = ground.addChild(new Node());
    street.isLayer = true;
    const house = square(RED, 100, 100, 100, street);
    frame();
    ground.x = -3000;
    frame();
    house.color = GREEN;
    frame();
    ground.x = 0;
    return [[100, 100, GREEN]];
  },
  'a capture shows what the node showed': (frame) => {
    const shown = square(RED, 200, 200);
    frame();
    const picture = engine.capture!(engine.scene)!;
    shown.destroy();
    const copy = stage.addChild(new Node().setAnchorPoint(0, 0));
    copy.addComponent(Sprite).spriteFrame = picture;
    return [
      [200, 200, RED],
      [400, 200, BLACK],
    ];
  },
};

async function whiteSheet(name: string, size: number): Promise<SpriteFrame> {
  const paper = new OffscreenCanvas(size, size);
  const pen = paper.getContext('2d')!;
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, size, size);
  const url = URL.createObjectURL(await paper.convertToBlob());
  assets.manifest.sheets[name] = { url, width: size, height: size, scale: 1 };
  await assets.sheetLoader!.load(name, url);
  return new SpriteFrame(name, ASSET.spriteFrame, { sheet: name, at: [0, 0, size, size], size: [size, size] }).addRef();
}

/** Loads a tall sheet, and removes another sheet from the graphics card after the first strip. */
async function whileAnotherLeaves<T>(frame: Frames, load: () => Promise<T>): Promise<T> {
  const old = await whiteSheet('old', 10);
  square(RED, 0, 0);
  spriteOf(square(RED, 0, 0)).spriteFrame = old;
  // Uses the old sheet as a stencil too: a destroyed stencil must not keep it.
  const seen = square(RED, 0, 0);
  const shape = square(RED, 0, 0, 50, seen);
  spriteOf(shape).spriteFrame = old;
  seen.addComponent(Mask).stencil = shape;
  frame();
  seen.destroy();
  frame();
  const wait = window.setTimeout.bind(window);
  const { after } = browserPlatform;
  let leave = (): void => {};
  browserPlatform.after = (_, call) => {
    leave = call;
    return () => {};
  };
  assets.sheetLoader!.release('old');
  browserPlatform.after = after;
  Reflect.set(window, 'setTimeout', (call: () => void, milliseconds?: number) =>
    wait(() => {
      leave();
      leave = () => {};
      call();
    }, milliseconds),
  );
  const loaded = await load();
  Reflect.set(window, 'setTimeout', wait);
  return loaded;
}

/** Draws all cases, and returns the places with a wrong colour. Called by `drawing.test.ts`. */
async function drawAll(): Promise<string[]> {
  usePlatform(browserPlatform);
  const screen = await openScreen(document.body);
  white = await whiteSheet('white', 10);
  engine.start();
  engine.scene.addChild(stage);
  const ground = stage.addChild(new Node('black').setContentSize(4096, 4096));
  ground.color = BLACK;
  Object.assign(ground.addComponent(Sprite), { sizeMode: 'custom', spriteFrame: white });

  const wrong: string[] = [];
  console.warn = (...words) => void wrong.push(words.join(' '));
  const copy = new OffscreenCanvas(screen.canvas.width, screen.canvas.height).getContext('2d', { willReadFrequently: true })!;
  const frame = () => {
    engine.frame(1 / 60);
    screen.draw();
  };
  const clear = () => {
    for (const child of stage.children) if (child !== ground) child.destroy();
  };
  tall = await whileAnotherLeaves(frame, () => whiteSheet('tall', 1024));
  clear();
  for (const [name, build] of Object.entries(cases)) {
    const looks = build(frame);
    frame();
    copy.drawImage(screen.canvas, 0, 0);
    for (const [x, y, color] of looks) {
      const [red = 0, green = 0, blue = 0] = copy.getImageData(x, screen.canvas.height - y, 1, 1).data;
      const far = Math.max(Math.abs(red - (color >> 16)), Math.abs(green - ((color >> 8) & 255)), Math.abs(blue - (color & 255)));
      const hex = (value: number) => value.toString(16).padStart(6, '0');
      if (far > 3) wrong.push(`${name}: ${hex((red << 16) | (green << 8) | blue)} at ${x}, ${y} in place of ${hex(color)}`);
    }
    clear();
  }
  return wrong;
}
Reflect.set(window, 'drawAll', drawAll);
