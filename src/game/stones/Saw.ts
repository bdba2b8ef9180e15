import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { name, type Place, picture, settle } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { randomFloat } from '@/zvframework/tools/random';

/** Places of the blade, from the middle of the stone: waiting, above the stone, and at the end of the cut. */
const [REST, ABOVE, THROUGH] = [
  { x: 150, y: 168 },
  { x: 0, y: 158 },
  { x: 0, y: 8 },
] as const;
/** Turns of the blade in a second, while it waits and while it cuts. */
const [LAZY, FAST] = [0.06, 5];
const DROPS = 0.03;

/** A saw that hangs beside the stone, swings above it and cuts through. */
export class Saw extends Component {
  private blade!: Node;
  private speed = LAZY;
  private dropIn = 0;
  private bBites = false;

  use(blade: Node): void {
    this.blade = blade;
  }
  private get head(): Node {
    return this.node.children[0]!;
  }
  play(motion: 'idle' | 'cut'): void {
    const { head } = this;
    stopTweens(head);
    this.bBites = false;
    if (motion === 'idle') {
      this.speed = LAZY;
      tween(head).to(0.35, REST, ease.quadOut).start();
      return;
    }
    this.speed = FAST;
    // Swings above the stone, comes down to its skin, and then cuts slowly.
    tween(head)
      .to(0.35, ABOVE, ease.sineInOut)
      .to(0.25, { y: 112 }, ease.quadIn)
      .call(() => {
        this.bBites = true;
      })
      .to(1.4, THROUGH, ease.sineInOut)
      .start();
  }
  override update(dt: number): void {
    this.blade.angle -= 360 * this.speed * dt;
    if (!this.bBites) return;
    this.dropIn -= dt;
    if (this.dropIn > 0) return;
    this.dropIn = DROPS;
    this.splash(randomFloat(0, 1) < 0.3 ? 'puff' : 'drop');
  }
  private splash(what: 'puff' | 'drop'): void {
    const flying = this.node.addChild(picture(`game/stonehall/${what}`)).setPosition(randomFloat(-24, 24), this.head.y - 40);
    const aside = randomFloat(-170, 170);
    flying.scale = randomFloat(0.4, 1);
    tween(flying)
      .parallel(
        tween(flying).jump(0.6, { x: aside, y: flying.y - randomFloat(20, 110) }, randomFloat(20, 90)),
        tween(flying).delay(0.3).to(0.3, { opacity: 0 }),
      )
      .removeSelf()
      .start();
  }
  /** Hides the stone in dust for a moment. */
  cloud(): void {
    for (let i = 0; i < 14; i++) {
      const puff = this.node.addChild(picture('game/stonehall/puff')).setPosition(randomFloat(-84, 84), randomFloat(-70, 60));
      puff.scale = 0.4;
      const far = { x: puff.x * randomFloat(1.6, 2.6), y: puff.y + randomFloat(20, 90), opacity: 0 };
      tween(puff)
        .to(0.12, { scale: randomFloat(1.1, 1.7) }, ease.quadOut)
        .delay(0.35)
        .to(randomFloat(0.35, 0.7), far, ease.quadOut)
        .removeSelf()
        .start();
    }
  }
}

/** Builds a saw, whose node stands in the middle of the stone. */
export const saw = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: Saw }> =>
  piece(() => {
    const node = settle(new Node(), place);
    const head = node.addChild(new Node().setPosition(REST.x, REST.y));
    head.addChild(picture('game/stonehall/arm')).setPosition(0, 200);
    const blade = head.addChild(picture('game/stonehall/blade'));
    head.addChild(picture('game/stonehall/guard')).setPosition(0, 24);
    const control = node.addComponent(Saw);
    control.use(blade);
    return name(node, field, control, place);
  });
