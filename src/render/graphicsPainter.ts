import { Graphics as Pen } from 'pixi.js';
import type { Graphics } from '@/engine/graphics';
import type { Node } from '@/engine/node';
import type { Visual } from '@/engine/visual';
import type { Painter } from './painters';

/** Changes the sign of each y, which points up in the game and down in Pixi. */
const flipped = (corners: readonly number[]): number[] => corners.map((value, i) => (i % 2 ? -value : value));

export class GraphicsPainter implements Painter {
  readonly view = new Pen();

  show(visual: Visual, _node: Node, color: number): void {
    const pen = this.view.clear();
    for (const { shapes, color: own, alpha, lineWidth } of (visual as Graphics).painted) {
      for (const shape of shapes) {
        if ('radius' in shape) pen.circle(shape.x, -shape.y, shape.radius);
        else if (shape.corners.length > 2) pen.poly(flipped(shape.corners), shape.closed || lineWidth === 0);
      }
      if (lineWidth > 0) pen.stroke({ color: own, alpha, width: lineWidth, join: 'round', cap: 'round' });
      else pen.fill({ color: own, alpha });
    }
    pen.tint = color;
  }
}
