import { clocks } from '#art/scenes/windows';
import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture } from './build';
import { shownHour } from './shownTime';
import { flat } from './words';

/** Height of the clock above the middle of the picture. */
const UP = 224;
const HANDS = 0x4a3346;

/** Hides a clock until the picture of its wall has loaded. */
class WallClock extends Component {
  override update(): void {
    this.node.opacity = this.node.parent?.getComponent(Sprite)?.spriteFrame ? 255 : 0;
  }
}

function hand(length: number, angle: number): Node {
  const node = new Node('hand');
  node.angle = angle;
  node.addChild(flat(HANDS, { width: 5, height: length, x: 0, y: length / 2 - 2 }).build());
  return node;
}

/** Hangs a clock with the town's time over the one in the picture, whose hands don't move. `size`: scale against a picture of `scene/`. */
export function hangClock(scene: Node, at: string, size: number): void {
  const x = (clocks as Partial<Record<string, number>>)[at];
  if (x === undefined) return;
  const hour = shownHour();
  const clock = scene.addChild(new Node('clock')).setPosition(size * x, size * UP);
  clock.scale = size;
  clock.opacity = 0;
  clock.addComponent(WallClock);
  const face = clock.addChild(picture('game/home/wallClock', { width: 70, height: 70 }));
  // A scene behind a dialog is darkened, so the clock has to be darker too.
  scene.on('color-changed', () => Object.assign(face, { color: scene.color }));
  clock.addChild(hand(14, -30 * hour));
  clock.addChild(hand(20, -360 * (hour % 1)));
}
