import { PATH_POINT_DB_ID } from '@/cfgIds';
import { NPCBase } from '@/world/actors/NPCBase';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';

/** Map units per second. */
const SPEED = 30;
const TURNS = [PATH_POINT_DB_ID.klajichePos1, PATH_POINT_DB_ID.klajichePos2] as const;

/** The sweeper that drives up and down Peace road. It is visible from the start of a route until the player collects the pay for it. */
class NPCLaJiChe extends NPCBase {
  private posIndex: 0 | 1 = 0;

  override get moveSpeed(): number {
    return SPEED;
  }
  override update(dt: number): void {
    const target = game.mgrGame.getPathPointData(TURNS[this.posIndex]!);
    if (!target) return;
    const left = pDistance(target, this);
    const step = Math.min(left, SPEED * dt);
    if (left <= 1) {
      this.posIndex = this.posIndex === 0 ? 1 : 0;
      return;
    }
    this.forward(target.x - this.x);
    this.playMoveAnim(dt);
    this.setPosition(this.x + ((target.x - this.x) / left) * step, this.y + ((target.y - this.y) / left) * step);
  }
  override updateInSight(): void {
    if (!this.isResLoaded()) return;
    this.opacity = game.mgrJinren.getPlanedInfo() ? 255 : 0;
    if (this.opacity > 0) this.showGenerallInteractiveTitle();
    else this.hideInteractiveTitle();
  }
}
NPCBase.registerNpcLogicEntity('NPCLaJiChe', NPCLaJiChe);
