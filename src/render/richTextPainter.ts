import { Container, Sprite } from 'pixi.js';
import type { Node } from '@/engine/node';
import type { RichText } from '@/engine/richText';
import { tallnessOf } from '@/engine/text/legible';
import type { Visual } from '@/engine/visual';
import type { Painter } from './painters';
import { textureOf } from './textures';
import { Writing } from './writing';

/** Draws a text for each stretch of one style, and a sprite for each picture. Those that aren't needed now are hidden, and used again later. */
export class RichTextPainter implements Painter {
  readonly view = new Container();
  private readonly writings: Writing[] = [];
  private readonly pictures: Sprite[] = [];

  show(visual: Visual, node: Node): void {
    const rich = visual as RichText;
    for (const child of this.view.children) child.visible = false;
    let written = 0;
    let pictured = 0;
    for (const run of rich.runs) {
      const frame = rich.pictureOf(run);
      if (run.picture && !frame) continue;
      const child = frame
        ? (this.pictures[pictured++] ??= this.view.addChild(new Sprite({ anchor: { x: 0, y: 0.5 } })))
        : (this.writings[written++] ??= this.view.addChild(new Writing({ text: '', anchor: { x: 0, y: 0.5 } })));
      child.visible = true;
      // Pixi counts the outline as part of the text, so the letters begin half its width later.
      child.position.set(run.x - node.anchorX * node.width - (run.outline?.width ?? 0) / 2, run.y - (1 - node.anchorY) * node.height);
      if (child instanceof Writing) {
        const { text, size, weight, outline, color } = run;
        const tallness = tallnessOf(size);
        child.write(text, { face: rich.face, size: size * tallness, weight, outline, color: color ?? node.color });
        child.scale.x = 1 / tallness;
      } else if (frame) {
        child.texture = textureOf(frame);
        child.setSize(run.width, (run.width * frame.height) / frame.width);
      }
    }
  }
}
