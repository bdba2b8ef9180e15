import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { mark } from '@/world/stage/thought';

const HARD_STROKES_UNTIL_GONE = 5;
const SECONDS_BETWEEN_SNORES = 2.6;

/** The cat that sleeps on the player's towel. */
export class ParlourCat extends Component {
  private picture!: Sprite;
  private left = HARD_STROKES_UNTIL_GONE;
  /** Height at which the cat lies on the towel. */
  private rest = 0;
  private sinceSnore = 0;

  use(picture: Sprite): this {
    this.picture = picture;
    this.rest = this.node.y;
    show(picture, 'game/massage/cat');
    return this;
  }
  private get bGone(): boolean {
    return this.left <= 0;
  }
  override update(dt: number): void {
    this.sinceSnore += dt;
    if (this.bGone || this.sinceSnore < SECONDS_BETWEEN_SNORES) return;
    this.sinceSnore = 0;
    const snore = mark(this.node, 'z', 0xffffff, 34);
    snore.x = 40;
    tween(snore).by(1.8, { x: 26, y: 46, opacity: -220 }).removeSelf().start();
  }

  /** A hard stroke shakes the cat. After too many it jumps away. */
  suffer(): void {
    if (this.bGone) return;
    this.left--;
    const { node } = this;
    if (!this.bGone) {
      stopTweens(node);
      node.y = this.rest;
      tween(node).by(0.12, { y: 14 }, ease.sineInOut).to(0.16, { y: this.rest }, ease.sineInOut).start();
      return;
    }
    show(this.picture, 'game/massage/catAwake');
    stopTweens(node);
    tween(node)
      .jump(0.9, { x: node.x + 520, y: node.y + 60 }, 190)
      .start();
    tween(node).by(0.9, { angle: -420 }).start();
  }
  /** Makes room for another jar. */
  moveOn(): void {
    tween(this.node).by(0.5, { x: 5, y: -1 }, ease.sineInOut).start();
  }
}
