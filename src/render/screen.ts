import { Container, Rectangle, Ticker, WebGLRenderer } from 'pixi.js';
import { assets } from '@/engine/assets';
import { engine, FRAME, pixelsOn } from '@/engine/engine';
import { boundsOf } from '@/engine/geometry';
import { CHANGED } from '@/engine/node';
import { startBridge } from './bridge';
import { press } from './foilPainter';
import { keepCapture, sheetLoader } from './textures';
import { sharpness } from './writing';

export interface Screen {
  canvas: HTMLCanvasElement;
  draw(): void;
  /** Pixels of the page for one design unit. */
  scale(): number;
}

export class NoGraphics extends Error {}

/** Screen pixels for a pixel of the page: at most two, because nobody sees more, and phones pay for each. */
const pixels = (): number => Math.min(2, window.devicePixelRatio);

/**
 * How much rounded corners and cameras take from the edges of the screen, in design units. It is measured on an element, because browsers tell it
 * only to styles.
 */
function notches(scale: number): typeof engine.notches {
  const probe = document.createElement('div');
  const sides = ['top', 'right', 'bottom', 'left'].map((side) => `env(safe-area-inset-${side}, 0px)`);
  probe.style.cssText = `position: fixed; visibility: hidden; padding: ${sides.join(' ')}`;
  document.body.append(probe);
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(probe);
  probe.remove();
  const [top = 0, right = 0, bottom = 0, left = 0] = [paddingTop, paddingRight, paddingBottom, paddingLeft].map(
    (size) => Number.parseFloat(size) / scale,
  );
  return { top, right, bottom, left };
}

/** Fits the game into the window: the whole design always shows, a wider window shows more. */
export async function openScreen(parent: HTMLElement): Promise<Screen> {
  const stage = new Container();
  const root = new Container();
  stage.addChild(root);
  const renderer = new WebGLRenderer();
  // Pixi tidies up sixty times a second, and the browser would make a frame for it each time. `draw` does it instead.
  Ticker.system.autoStart = false;
  // Not asked beforehand whether WebGL works, because the question takes a browser as long as the start.
  await renderer.init({ antialias: true, background: 0x2b2440, autoDensity: true, resolution: pixels() }).catch((cause: unknown) => {
    throw new NoGraphics('this browser has no WebGL', { cause });
  });
  press.renderer = renderer;
  const canvas = renderer.canvas;
  parent.append(canvas);
  let scale = 1;
  const fitWindow = () => {
    const width = Math.max(1, window.innerWidth);
    const height = Math.max(1, window.innerHeight);
    scale = pixelsOn(width, height);
    renderer.resize(width, height, pixels());
    root.scale.set(scale);
    root.position.set(0, height);
    const resolution = Math.min(4, Math.max(1, scale * pixels()));
    if (resolution !== sharpness.resolution) {
      sharpness.resolution = resolution;
      engine.scene.walk((node) => node.mark(CHANGED.look));
    }
    Object.assign(engine.notches, notches(scale));
    engine.dot = 1 / (scale * pixels());
    engine.resize(width / scale, height / scale, scale);
  };
  fitWindow();
  window.addEventListener('resize', () => {
    fitWindow();
    // A canvas is black after a change of its size, and the next frame may take long while the town is built.
    renderer.render(stage);
  });
  document.addEventListener('visibilitychange', () => engine.emit(document.hidden ? FRAME.hide : FRAME.show));
  assets.sheetLoader = sheetLoader(renderer);
  startBridge(root);
  engine.capture = (node) => {
    const target = node._drawn as Container | null;
    if (!target) return null;
    const { x, y, width, height } = boundsOf([0, engine.width].flatMap((right) => [0, engine.height].map((up) => node.toLocal({ x: right, y: up }))));
    const frame = new Rectangle(x, -y - height, width, height);
    return keepCapture(renderer.generateTexture({ target, frame, resolution: engine.width / width }));
  };
  const draw = () => {
    Ticker.system.update();
    renderer.render(stage);
  };
  return { canvas, draw, scale: () => scale };
}
