import type { Point } from '@/engine/geometry';
import { NPCBase } from '@/world/actors/NPCBase';
import { Resident } from '@/world/actors/Resident';

/** 老七, the beggar under the clock tower. */
class NPCBeggar extends Resident {
  private bVisited = false;

  protected override notice(visitor: Point | undefined): void {
    super.notice(visitor);
    if (this.bVisited === Boolean(visitor)) return;
    this.bVisited = !this.bVisited;
    this.playIdleAnim();
  }
  override playIdleAnim(): void {
    if (this.bVisited) this.resNode?.spine?.play('idle02');
    else super.playIdleAnim();
  }
}
NPCBase.registerNpcLogicEntity('NPCBeggar', NPCBeggar);
