import '@fontsource/zcool-kuaile/400.css';
import '@fontsource-variable/noto-sans-sc';
import { autoDetectRenderer, Container, Rectangle } from 'pixi.js';
import { assets } from '@/engine/assets';
import { DESIGN, engine, FRAME } from '@/engine/engine';
import { boundsOf } from '@/engine/geometry';
import { startBridge } from './bridge';
import { keepCapture, sheetLoader } from './textures';
import { sharpness } from './writing';

/** Fits the game into the window: the whole design always shows, a wider window shows more. */
export async function openScreen(parent: HTMLElement): Promise<{ canvas: HTMLCanvasElement; draw(): void; scale(): number }> {
  const stage = new Container();
  const root = new Container();
  stage.addChild(root);
  const renderer = await autoDetectRenderer({
    preference: 'webgl',
    antialias: true,
    background: 0x2b2440,
    autoDensity: true,
    resolution: window.devicePixelRatio,
  });
  const canvas = renderer.canvas as HTMLCanvasElement;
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

/** Both faces with every sign the game shows: what is missing when a text is first drawn would stay a foreign letter. */
export async function loadFonts(signs: string): Promise<void> {
  await Promise.all([
    document.fonts.load('24px "ZCOOL KuaiLe"', signs),
    ...[500, 600, 700, 800].map((weight) => document.fonts.load(`${weight} 24px "Noto Sans SC Variable"`, signs)),
  ]);
}
