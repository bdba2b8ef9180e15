import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { Spine } from '@/zvframework/Spine';
import { random } from '@/zvframework/tools/random';
import { turnTo } from './crawl';
import type { GoSeaCreatureRow } from './rows';

/** Scale on the beach: the figures are drawn larger, because they are also seen from nearby. */
const ON_BEACH = 0.46;
/** Range of seconds for a spout of water, and for the pause after it. */
const SPOUT = [2, 5] as const;

const part = (path: string, y = 0): Node => {
  const node = new Node(path).setPosition(0, y);
  node.addComponent(Sprite).loadSpriteFrame(`game/sea/${path}`);
  return node;
};

/** The figure of a creature, on the beach and from nearby. */
export class CreatureLook extends Node {
  /** The part that turns to where the creature goes. */
  readonly nodePa = this.addChild(new Node('nodePa'));
  readonly spine: Spine;
  private spout: Node | null = null;
  private left = random(...SPOUT);

  constructor(
    readonly row: GoSeaCreatureRow,
    scale = ON_BEACH,
  ) {
    super(row.name);
    this.spine = this.nodePa.addChild(new Spine(`spine/${row.prefab}`));
    this.spine.scale = scale;
    this.spine.setTimeScale(row.spineTimeScale ?? 1);
    this.play('idle');
  }
  /** Shows only a hole in the sand, from which some water spouts now and then, because the animal sleeps below. */
  hide(): void {
    this.nodePa.active = false;
    this.addChild(part('hole'));
    this.spout = this.addChild(part('spout', 34));
    this.spout.active = false;
  }
  /** Adds a spark that shows now and then. */
  sparkle(): void {
    const star = this.addChild(part('spark', 22));
    star.opacity = 0;
    star.x = 12;
    star.scale = 0.5;
    tween(star)
      .delay(random(0, 3))
      .to(0.25, { opacity: 255, angle: 45 })
      .to(0.35, { opacity: 0, angle: 90 })
      .delay(2.5)
      .set({ angle: 0 })
      .repeat()
      .start();
  }
  updateShuiZhu(dt: number): void {
    if (!this.spout) return;
    this.left -= dt;
    if (this.left >= 0) return;
    this.left = random(...SPOUT);
    this.spout.active = !this.spout.active;
  }

  play(motion: string): void {
    if (this.spine.getCurAnimation() !== motion) this.spine.play(motion);
  }
  faceTo(direction: Point): void {
    const { moveType } = this.row;
    this.nodePa.angle = turnTo(moveType, direction, this.nodePa.angle);
    if (moveType === 'flip') this.nodePa.scaleX = Math.abs(this.nodePa.scaleX) * (direction.x > 0 ? -1 : 1);
  }
}
