import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { game } from '@/zvframework/game';
import { plantLook } from '../looks';

/** Under the upper edge of its bed. */
const DOWN = 68;

/** What grows on a bed. */
export class FarmGridSeed extends NPCBase {
  private fieldId = 0;
  private gridId = 0;

  override loadBaseData(): void {
    super.loadBaseData();
    const { fieldId, gridId } = cfg.get_farm_grid_db(this.id)!;
    this.fieldId = fieldId;
    this.gridId = gridId;
    const bed = game.mgrGame.getNpcPos('FarmGrid', this.id);
    this.setContentSize(120, 140);
    this.setAnchorPoint(0.5, 0.5);
    this.x = bed.x;
    this.y = bed.y - DOWN;
    this.opacity = 0;
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: SPINE_DB_ID.knongzuowu });
    // Drawn in the measure of the field, not of people.
    this.setResNode(new ActorResNode(this));
  }
  override updateLazy(): void {
    if (!this.active || !this.isResLoaded()) return;
    const grid = game.mgrFarm.getGridInfo(this.fieldId, this.gridId)!;
    if (!grid.bUnlock) return;
    this.opacity = grid.seedId ? 255 : 0;
    if (grid.seedId) this.setNongZuoWuAnim(plantLook(grid));
  }
  private setNongZuoWuAnim(name: string): void {
    const { spine } = this.resNode!;
    if (!name || !spine || spine.getCurAnimation() === name) return;
    spine.play(name);
    // The wind comes from the left.
    spine.skeleton.advance((this.x * 0.013) % 3);
  }
}
