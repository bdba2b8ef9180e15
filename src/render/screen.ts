import { Container, isWebGLSupported, Rectangle, WebGLRenderer } from 'pixi.js';
import { assets } from '@/engine/assets';
import { DESIGN, engine, FRAME } from '@/engine/engine';
import { boundsOf } from '@/engine/geometry';
import { startBridge } from './bridge';
import { keepCapture, sheetLoader } from './textures';
import { sharpness } from './writing';

export interface Screen {
  canvas: HTMLCanvasElement;
  draw(): void;
  /** Pixels of the page for one design unit. */
  scale(): number;
}

export class NoGraphics extends Error {}

/** Fits the game into the window: the whole design always shows, a wider window shows more. */
export async function openScreen(parent: HTMLElement): Promise<Screen> {
  if (!isWebGLSupported()) throw new NoGraphics('this browser has no WebGL');
  const stage = new Container();
  const root = new Container();
  stage.addChild(root);
  const renderer = new WebGLRenderer();
  await renderer.init({
    antialias: true,
    background: 0x2b2440,
    autoDensity: true,
    resolution: window.devicePixelRatio,
  });
  const canvas = renderer.canvas;
  parent.append(canvas);
  let scale = 1;
  const fitWindow = () => {
    const width = Math.max(1, window.innerWidth);
    const height = Math.max(1, window.innerHeight);
    scale = Math.min(width / DESIGN.width, height / DESIGN.height);
    renderer.resize(width, height);
    root.scale.set(scale);
    root.position.set(0, height);
    sharpness.resolution = Math.min(4, Math.max(1, scale * window.devicePixelRatio));
    engine.resize(width / scale, height / scale);
  };
  fitWindow();
  window.addEventListener('resize', fitWindow);
  document.addEventListener('visibilitychange', () => engine.emit(document.hidden ? FRAME.hide : FRAME.show));
  assets.sheetLoader = sheetLoader;
  startBridge(root);
  engine.capture = (node) => {
    const target = node._drawn as Container | null;
    if (!target) return null;
    const { x, y, width, height } = boundsOf([0, engine.width].flatMap((right) => [0, engine.height].map((up) => node.toLocal({ x: right, y: up }))));
    const frame = new Rectangle(x, -y - height, width, height);
    return keepCapture(renderer.generateTexture({ target, frame, resolution: engine.width / width }));
  };
  return { canvas, draw: () => renderer.render(stage), scale: () => scale };
}
