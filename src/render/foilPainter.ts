import { Container, Graphics, Sprite as PixiSprite, RenderTexture, Texture, type WebGLRenderer } from 'pixi.js';
import type { SpriteFrame } from '@/engine/assets';
import type { Foil, Rub } from '@/engine/foil';
import type { Node } from '@/engine/node';
import type { Visual } from '@/engine/visual';
import { textureOf } from './textures';

/** Pixels for a design unit. Few are enough, because torn edges are soft. */
const SHARPNESS = 1.5;
/** Design units between two circles that are cut out along a stroke. */
const STEP = 4;
/** By which part the smallest circle is smaller, because a coin doesn't cut clean edges. */
const RAGGED = 0.35;

/** The renderer, for painters that draw into textures before the frame is drawn. */
export const press: { renderer: WebGLRenderer | null } = { renderer: null };

/** Shows a picture that the player rubs off. What is left of it is kept as a texture, out of which only new strokes are cut. */
export class FoilPainter {
  readonly view = new PixiSprite(Texture.EMPTY);
  private layer: RenderTexture | null = null;
  private frame: SpriteFrame | null = null;
  private rubbed = 0;

  constructor() {
    this.view.on('destroyed', () => this.layer?.destroy(true));
  }
  show(visual: Visual, node: Node, color: number): void {
    const foil = visual as Foil;
    const { renderer } = press;
    if (!foil.spriteFrame || !renderer) return;
    if (this.frame !== foil.spriteFrame) this.begin(foil.spriteFrame, node, renderer);
    if (foil.rubs.length > this.rubbed) {
      const bites = new Container();
      const pen = bites.addChild(new Graphics({ blendMode: 'erase' }));
      for (const rub of foil.rubs.slice(this.rubbed)) this.bite(pen, rub, foil.brush, node);
      renderer.render({ container: bites, target: this.layer!, clear: false });
      bites.destroy({ children: true, context: true });
      this.rubbed = foil.rubs.length;
    }
    this.view.tint = color;
    this.view.anchor.set(node.anchorX, 1 - node.anchorY);
  }
  private begin(frame: SpriteFrame, { width, height }: Node, renderer: WebGLRenderer): void {
    this.frame = frame;
    this.layer?.destroy(true);
    this.layer = RenderTexture.create({ width, height, resolution: SHARPNESS });
    const whole = new PixiSprite(textureOf(frame));
    whole.setSize(width, height);
    const sheet = new Container({ children: [whole] });
    renderer.render({ container: sheet, target: this.layer, clear: true, clearColor: [0, 0, 0, 0] });
    sheet.destroy({ children: true });
    this.view.texture = this.layer;
    this.rubbed = 0;
  }
  private bite(pen: Graphics, { x, y, from }: Rub, brush: number, node: Node): void {
    const start = from ?? { x, y };
    const steps = Math.max(1, Math.ceil(Math.hypot(x - start.x, y - start.y) / STEP));
    const [left, top] = [node.width * node.anchorX, node.height * (1 - node.anchorY)];
    for (let i = 1; i <= steps; i++) {
      const t = i / steps;
      const [atX, atY] = [start.x + (x - start.x) * t, start.y + (y - start.y) * t];
      // Looks random, but is the same whenever this point is drawn again.
      const bit = Math.abs(Math.sin(atX * 12.9898 + atY * 78.233) * 43_758.5453) % 1;
      pen.circle(left + atX, top - atY, brush * (1 - RAGGED * bit));
    }
    pen.fill(0xffffff);
  }
}
