/*
 * Plays the wild boar's visit as a chain of generators: run to the sow, court, mate, linger, run
 * off and fade out. `update` resumes the chain once per frame and passes in the frame time, which
 * `walk` and `wait` receive from `yield`. The boar and the sow point at each other during the
 * visit, and she stands still until he lets her go.
 */
import type { Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import { Animal } from '@/world/actors/Animal';
import { spawnOn } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { random, randomFloat } from '@/zvframework/tools/random';
import { type PigFarmPig, pigOnMap } from './PigFarmPig';

const SPEED = 200;
/** Distance from the sow. */
const BESIDE = 80;
/** Seconds of the courting, and of the stay afterwards. */
const [OFFERS, STAYS] = [2, 3] as const;

/** The wild boar, who comes for a single visit to a sow. */
export class PigFarmWildBoarPig extends Animal {
  /**
   * Must be set before the first `update`, because `visit` reads it once at its start.
   */
  targetPig: PigFarmPig | null = null;
  private steps: Generator<void, void, number> | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.setContentSize(130, 80);
    const { xMin, yMin, width, height } = game.mgrGame.decorateDatas[game.mgrGame.mapId]!.PigFarmAreaPlay2![0]!;
    this.setPosition(random(xMin, xMin + width), random(yMin, yMin + height));
  }
  protected override get figure(): string {
    return game.mgrPig.getPigDbData(game.mgrPig.config.wildBordPigId)!.spineId;
  }
  protected override get size(): number {
    return 1.7;
  }
  override get moveSpeed(): number {
    return SPEED;
  }

  override update(dt: number): void {
    // The first `next` merely starts the generator, so the frame time passed with it is not used.
    this.steps ??= this.visit();
    if (this.steps.next(dt).done) this.steps = null;
  }
  /** Visits the sow. Also ends when she was sold or sent home meanwhile. */
  private *visit(): Generator<void, void, number> {
    const pig = this.targetPig;
    if (!pig?.isVailed()) {
      yield* this.leave();
      return;
    }
    const side = (pig.resNode?.spine?.scaleX ?? 1) < 0 ? 1 : -1;
    // The place beside her is fixed at the start of the visit.
    yield* this.walk({ x: pig.x + side * BESIDE, y: pig.y - 5 });
    this.forward(pig.x - this.x);
    this.act('love');
    yield* this.wait(OFFERS);
    // She may have gone during the courting, so this is checked again.
    if (pig.isVailed()) game.mgrPig.tryDoWildBoarMating(game.mgrPig.config.wildBordPigId, pig.id);
    this.act('proud');
    yield* this.wait(STAYS + randomFloat(0.3, 0.5));
    // Frees the sow before he runs off, so she can stroll again.
    pig.targetWildBoarPig = null;
    yield* this.leave();
  }
  private *leave(): Generator<void, void, number> {
    yield* this.walk({ x: this.x + random(-50, 50), y: this.y + random(50, 100) });
    this.act('idle');
    tween(this as { opacity: number })
      .to(0.5, { opacity: 0 })
      .call(() => this.destory())
      .start();
    // Keeps the visit unfinished during the fade; otherwise `update` would start a new one.
    while (this.isVailed()) yield;
  }
  private *wait(seconds: number): Generator<void, void, number> {
    // Waiting 2 seconds at 0.5 per frame takes four resumptions.
    for (let left = seconds; left > 0; ) left -= yield;
  }
  private *walk({ x, y }: Point): Generator<void, void, number> {
    for (;;) {
      const dt = yield;
      const way = Math.hypot(x - this.x, y - this.y);
      // Stops within one step of the goal without snapping to it: at 0.02 seconds a step is 4
      // units.
      if (way <= SPEED * dt) break;
      this.act('run');
      this.forward(x - this.x);
      this.setPosition(this.x + ((x - this.x) / way) * SPEED * dt, this.y + ((y - this.y) / way) * SPEED * dt);
    }
  }
}

/** Creates the wild boar for the given sow. */
spawnOn('MSG_PIG_BOAR_COMES', (world, sowUid) => {
  const pig = pigOnMap(world, sowUid);
  if (!pig) return;
  const boar = world.addActor(new PigFarmWildBoarPig('PigFarmWildBoarPig', 0, world.node));
  boar.targetPig = pig;
  // This link makes the sow wait for him.
  pig.targetWildBoarPig = boar;
});
