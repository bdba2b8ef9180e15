/*
 * Runs about at random until it is tapped. `init` builds the node and a behaviour tree, `tryUpate`
 * drives the tree and the hint, and the tree's steps steer the cockroach, which they get as a
 * `Walker`. `doClick` sets `bHited`, which turns the tree to its pausing branch; the controller
 * then plays the death and destroys the node.
 */
import { SPINE_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { speech } from '@/kit/speech';
import { say } from '@/kit/words';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTTree } from '@/world/behaviour/BTTree';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { random } from '@/zvframework/tools/random';
import { ExpressActMoveWithTarget, ExpressActPause, ExpressActRandomAreaPos, ExpressActWait, type Walker } from '../people/actions';
import { call, steps, when } from '../people/blocks';
import type { ExpressGameCtl } from './ExpressGameCtl';

const SIZE = 0.6;
/** Seconds until a hint tells the player to tap the cockroach. No customer comes to the counter before the cockroach is gone. */
const HINT_DELAY = 5;

/** A cockroach that comes out of a parcel. It scares the customers until the player taps it. */
export class ExpressCockroach extends Node implements Walker {
  moveSpeed = 160;
  bHited = false;
  private gameCtl!: ExpressGameCtl;
  private spine!: Spine;
  private readonly advice = new Node('advice');
  private runs = 0;
  private readonly ai = new BTTree();

  init({ gameCtl, parent }: { gameCtl: ExpressGameCtl; parent: Node }): void {
    this.gameCtl = gameCtl;
    this.setContentSize(50, 60).setAnchorPoint(0.5, 0);
    parent.addChild(this);
    this.setPosition(random(100) - 20, -random(120, 160));
    this.spine = this.addChild(game.mgrPool.get('spine', SPINE_DB_ID.kzhanglang)!);
    this.spine.scale = SIZE;
    this.addChild(this.advice, 1)
      .setPosition(0, 56)
      .addChild(speech(say('点它!', 'title')));
    this.advice.active = false;
    this.ai.root = new BTPrioritySelector();
    // The order is the priority: the first branch wins once `bHited` is set. Otherwise the second
    // one picks a place, runs there, rests for half a second and begins again.
    this.ai.root.setTree([
      ...steps(
        when(() => this.bHited),
        new ExpressActPause(),
      ),
      ...steps(
        null,
        new ExpressActRandomAreaPos(gameCtl.getRandomMoveArea()),
        new ExpressActMoveWithTarget(this),
        call(() => this.playIdleAnim()),
        new ExpressActWait(0.5),
      ),
    ]);
    this.ai.initDatabase();
  }
  tryUpate(dt: number): void {
    this.runs += dt;
    this.advice.active = !this.bHited && this.runs > HINT_DELAY;
    this.ai.update(dt);
  }

  checkClick(touch: Touch): boolean {
    return !this.bHited && this.hitTest(touch.getLocation());
  }
  doClick(): boolean {
    // A second tap gets false, so the experience is given once and one certificate is thrown.
    if (this.bHited) return false;
    this.bHited = true;
    // Has to come while the controller still holds this cockroach, because the experience is shown
    // at its place.
    this.gameCtl.specialExp();
    this.playIdleAnim();
    return true;
  }

  private playAnim(name: string, loop = true): void {
    // Leaves a running animation alone instead of starting it again.
    if (this.spine.skeleton.animation !== name) this.spine.play(name, loop);
  }
  playDead(): void {
    this.playAnim('die', false);
  }
  playMoveAnim(): void {
    this.playAnim('walk');
  }
  playIdleAnim(): void {
    this.playAnim('idle');
  }
  setLeft(bLeft: boolean): void {
    // The picture looks to the left by itself, so running to the right needs the mirrored one.
    this.spine.scaleX = bLeft ? SIZE : -SIZE;
  }
  getMoveSpeed(): number {
    return this.moveSpeed;
  }
  refreshZIndex(): void {
    // The lower it stands, the further in front it is drawn: y = -140 gives 140 and covers what
    // stands at y = -100.
    this.zIndex = Math.round(-this.y);
  }
  setMoveTarget(point: Point): void {
    this.ai.database?.setData('target', point);
  }

  protected override onDestroy(): void {
    // The tree stops before the skeleton goes back to the pool, where `init` took it from.
    this.ai.reset();
    game.mgrPool.put(this.spine);
  }
}
