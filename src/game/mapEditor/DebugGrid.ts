import { Node } from '@/engine/node';
import { LayerColor } from '@/zvframework/LayerColor';

const VIOLET = 0x3b2a6b;

/** A grid of thin lines every `step` units, with stronger lines through the middle. */
export class DebugGrid extends Node {
  constructor(width: number, height: number, step = 100) {
    super('DebugGrid');
    this.setContentSize(width, height);
    const line = (at: number, wide: number, high: number) => this.addChild(new LayerColor(VIOLET, at ? 50 : 140).setContentSize(wide, high));
    for (let x = -Math.floor(width / 2 / step) * step; x <= width / 2; x += step) line(x, 2, height).setPosition(x, 0);
    for (let y = -Math.floor(height / 2 / step) * step; y <= height / 2; y += step) line(y, width, 2).setPosition(0, y);
  }
}
