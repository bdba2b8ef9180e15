import type { Point } from '@/engine/geometry';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { MAP_SCALE, NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { randomFloat } from '@/zvframework/tools/random';

/** Figures by the id on the map. */
const kinds: Record<number, string> = { 1: 'chicken', 2: 'rooster', 5: 'chicken' };
/** In map units. `FLEE_RANGE`: a hen runs away from a nearer player. `APPROACH_RANGE`, `KEPT_DISTANCE`: it comes closer to one between these. */
const FLEE_RANGE = 76;
const APPROACH_RANGE = 300;
const KEPT_DISTANCE = 104;
/** `MAX_FROM_HOME`: farthest distance from home. `STROLL`, `FLIGHT`: map units a second. */
const MAX_FROM_HOME = 170;
const [STROLL, FLIGHT] = [34, 210] as const;
/** The hour from which on they sleep. */
const BEDTIME = 19;

/** A hen that runs away from the player, and comes back out of curiosity. */
class FarmHen extends NPCBase {
  private home: Point = { x: 0, y: 0 };
  private goal: Point | null = null;
  private rest = 0;
  private bScared = false;
  private bAsleep = false;

  override loadBaseData(): void {
    super.loadBaseData();
    this.setContentSize(40, 40);
    this.home = { ...this.position };
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: kinds[this.id] ?? 'chick' });
    const node = new ActorResNode(this);
    node.registerInstallEndCallback(() => {
      if (node.spine) node.spine.scale = MAP_SCALE * 1.2;
      this.play('eat');
    });
    this.setResNode(node);
  }
  override updateLazy(): void {
    // Hidden in rain and in scenes of a story.
    this.opacity = game.mgrWeather.isRain() || game.mgrPerform.isPerforming() ? 0 : 255;
    this.bAsleep = game.mgrGameTimer.getHour() >= BEDTIME;
    if (!this.bAsleep) return;
    this.goal = null;
    this.play('wo');
  }
  override update(dt: number): void {
    if (this.bAsleep) return;
    const role = GameController.ins?.role;
    const far = role ? pDistance(role, this) : Number.POSITIVE_INFINITY;
    if (role && far < FLEE_RANGE && !this.bScared) this.flee(role);
    if (this.goal) this.walk(this.goal, dt);
    else {
      this.rest -= dt;
      if (this.rest <= 0) this.goTo(role && far < APPROACH_RANGE && far > KEPT_DISTANCE ? this.towards(role, far) : this.somewhere());
    }
  }

  private flee(from: Readonly<Point>): void {
    this.bScared = true;
    const away = Math.atan2(this.y - from.y, this.x - from.x) + randomFloat(-0.7, 0.7);
    this.goTo({ x: this.x + Math.cos(away) * 130, y: this.y + Math.sin(away) * 90 });
    this.play('run');
  }
  private towards(role: Readonly<Point>, far: number): Point {
    const part = (far - KEPT_DISTANCE) / far;
    return { x: this.x + (role.x - this.x) * part + randomFloat(-20, 20), y: this.y + (role.y - this.y) * part + randomFloat(-14, 14) };
  }
  private somewhere(): Point {
    return { x: this.home.x + randomFloat(-70, 70), y: this.home.y + randomFloat(-50, 50) };
  }
  /** Walks there, but no farther from home than `MAX_FROM_HOME`. */
  private goTo({ x, y }: Point): void {
    const far = Math.hypot(x - this.home.x, y - this.home.y);
    const part = Math.min(1, MAX_FROM_HOME / far);
    this.goal = { x: this.home.x + (x - this.home.x) * part, y: this.home.y + (y - this.home.y) * part };
    this.play('walk');
  }
  private walk(goal: Point, dt: number): void {
    const [dx, dy] = [goal.x - this.x, goal.y - this.y];
    const left = Math.hypot(dx, dy);
    const step = (this.bScared ? FLIGHT : STROLL) * dt;
    this.forward(dx);
    if (left > step) {
      this.x += (dx / left) * step;
      this.y += (dy / left) * step;
      return;
    }
    this.goal = null;
    this.bScared = false;
    this.rest = randomFloat(1.5, 5);
    this.play('eat');
  }
  private play(motion: string): void {
    this.resNode?.spine?.play(motion);
  }
}
NPCBase.registerNpcLogicEntity('FarmHen', FarmHen);
