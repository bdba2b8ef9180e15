import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { NPCBase } from '@/world/actors/NPCBase';
import { PathWalk } from '@/world/actors/PathWalk';
import { MapData } from '@/world/MapData';
import { pDistance } from '@/zvframework/tools/geometry';
import { GameController } from './GameController';

const FADE = 0.5;
/** Distance at which the runner has reached the player. */
const REACH = 60;
const MEETING_SECONDS = 1;

/**
 * A person who runs from a place in town to the player, does something for them, and runs back. If no way leads to the player, they do it from afar,
 * so that it always happens.
 */
export abstract class Runner extends NPCBase {
  private phase: 'run' | 'meet' | 'back' = 'run';
  private readonly way = new PathWalk();
  private meeting = 0;

  constructor(
    name: string,
    id: number,
    parent: Node,
    /** Called once, when the runner turns back. */
    private readonly outCallback: () => void,
  ) {
    super(name, id, parent);
  }
  /** The path point from which the runner comes, and to which they return. */
  protected abstract readonly home: string;
  /** Does what the runner came for. Called once. */
  protected abstract meet(): void;

  override loadBaseData(): void {
    super.loadBaseData();
    this.setContentSize(72, 115);
    // The runner has to be updated even far away from the player.
    this.bGlobalUpdate = true;
    Object.assign(this, MapData.getPathPointData(this.home));
    this.opacity = 0;
    tween(this as { opacity: number })
      .to(FADE, { opacity: 255 })
      .start();
  }
  override get moveSpeed(): number {
    return 500;
  }
  override updateInSight(): void {}

  override update(dt: number): void {
    const player = GameController.ins?.role;
    if (!player) return;
    if (this.phase === 'run') {
      const near = pDistance(player, this) < REACH;
      if (!near && this.way.step(this, player.position, dt, true) === 'walking') return;
      this.phase = 'meet';
      this.meet();
    } else if (this.phase === 'meet') {
      this.meeting += dt;
      if (this.meeting < MEETING_SECONDS) return;
      this.phase = 'back';
      this.way.begin();
      this.outCallback();
    } else if (this.way.step(this, MapData.getPathPointData(this.home) ?? this.position, dt, true) !== 'walking') this.vanish();
  }

  private vanish(): void {
    this.update = () => {};
    tween(this as { opacity: number })
      .to(FADE, { opacity: 0 })
      .call(() => GameController.ins?.removeActor(this))
      .start();
  }
}
