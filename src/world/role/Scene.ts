import type { Point } from '@/engine/geometry';
import { stopTweens, tween } from '@/engine/tween';
import { PathWalk } from '@/world/actors/PathWalk';
import { game } from '@/zvframework/game';
import type { Role } from './Role';

const FADE = 0.5;

/** The command that a performance is waiting for. */
interface Command {
  executed: boolean;
}

/** The role on a stage: it does what a performance writes on its blackboard, and is afterwards where and as it was before. */
export class Scene {
  private nonPerformInfo: { pos: Point; opacity: number; anim: string } | null = null;
  private readonly way = new PathWalk();
  private goal: Point | null = null;

  constructor(private readonly role: Role) {}

  /** Whether the role is on stage now. */
  update(dt: number): boolean {
    const { role } = this;
    if (game.mgrPerform.isPerforming() && !this.nonPerformInfo) {
      role.stopWalk();
      role.OnMsgMainRoleMoveEnd();
      this.nonPerformInfo = { pos: { ...role.position }, opacity: role.opacity, anim: role.spine?.getCurAnimation() || 'idle' };
    }
    if (!game.mgrPerform.isPerforming()) {
      if (this.nonPerformInfo) this.leave(this.nonPerformInfo);
      return false;
    }
    this.play(dt);
    return true;
  }

  private play(dt: number): void {
    const { database } = this.role;
    const point = (key: string) => game.mgrGame.getPathPointData(database.getData<string>(key) ?? '');
    if (database.getData('appearPoint')) {
      const at = point('appearPoint');
      if (at) this.role.setPosition(at.x, at.y);
      this.done('appearPoint');
    }
    if (database.getData('bFadeOut')) {
      database.setData('bFadeOut', false);
      tween(this.role as { opacity: number })
        .to(FADE, { opacity: 0 })
        .start();
    }
    if (!database.getData('targetPoint')) return;
    if (!this.goal) this.way.begin();
    this.goal = point('targetPoint') ?? this.role.position;
    if (this.way.step(this.role, this.goal, dt) === 'walking') return;
    this.goal = null;
    const idle = database.getData<string>('tempIdleAnim');
    if (idle) this.role.setAnimation(idle);
    else this.role.playIdleAnim(dt);
    this.done('targetPoint', 'tempMoveAnim', 'tempIdleAnim', 'tempMoveSpeed');
  }
  private done(...keys: string[]): void {
    const { database } = this.role;
    for (const key of keys) database.setData(key, null);
    const command = Reflect.get(this.role, 'executingBehavior') as Command | undefined;
    if (command) command.executed = true;
  }

  private leave({ pos, opacity, anim }: NonNullable<Scene['nonPerformInfo']>): void {
    this.nonPerformInfo = null;
    this.goal = null;
    const { role } = this;
    stopTweens(role);
    role.setPosition(pos.x, pos.y);
    role.opacity = opacity;
    role.setAnimation(anim);
  }
}
