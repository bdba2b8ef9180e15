import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { game } from '@/zvframework/game';
import { seed_stage } from '../codes';
import { plantLook } from '../looks';
import { farm } from '../record';
import { sayingFor } from '../sayings';

/** Map units from the upper edge of the bed. */
const BELOW_EDGE = 68;

/** The plant on a bed. */
export class FarmGridSeed extends NPCBase {
  private fieldId = 0;
  private gridId = 0;
  private look: string | null = null;
  private shownChange = -1;
  private bVisited = false;
  private bFed = false;

  override loadBaseData(): void {
    super.loadBaseData();
    const { fieldId, gridId } = cfg.get_farm_grid_db(this.id)!;
    this.fieldId = fieldId;
    this.gridId = gridId;
    const bed = game.mgrGame.getNpcPos('FarmGrid', this.id);
    this.setContentSize(120, 140);
    this.setAnchorPoint(0.5, 0.5);
    this.x = bed.x;
    this.y = bed.y - BELOW_EDGE;
    this.opacity = 0;
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: SPINE_DB_ID.knongzuowu });
    // Has the scale of the field, not that of people.
    const node = new ActorResNode(this);
    // A newly loaded figure doesn't show the plant yet.
    node.registerInstallEndCallback(() => {
      this.look = null;
    });
    this.setResNode(node);
  }
  /** Shows changes to the plant at once, in the same frame. */
  override update(_dt: number): void {
    if (this.shownChange === farm.changes || !this.isResLoaded()) return;
    this.shownChange = farm.changes;
    this.showPlant();
  }
  override updateInSight(): void {
    if (!this.isResLoaded()) return;
    this.showPlant();
    const bVisited = farm.stay?.grid.id === this.id;
    if (bVisited && !this.bVisited && this.opacity > 0) this.sway();
    this.bVisited = bVisited;
  }
  private showPlant(): void {
    const grid = game.mgrFarm.getGridInfo(this.fieldId, this.gridId)!;
    if (!grid.bUnlock) return;
    this.opacity = grid.seedId ? 255 : 0;
    if (this.look !== null && grid.bFed && !this.bFed && grid.seedStage === seed_stage.mature) this.playBubble(sayingFor('overfed')?.says ?? '');
    this.bFed = grid.bFed;
    const look = plantLook(grid);
    if (look === this.look) return;
    // Only later changes are animated, not the first look at the plant.
    const bGrown = this.look !== null && look !== '';
    this.look = look;
    this.setNongZuoWuAnim(look);
    if (bGrown) this.shoot();
  }
  private setNongZuoWuAnim(name: string): void {
    const { spine } = this.resNode!;
    if (!name || !spine) return;
    spine.play(name);
    // Offsets the swaying by the position, as if the wind came from the left.
    spine.skeleton.advance((this.x * 0.013) % 3);
  }
  private shoot(): void {
    const { spine } = this.resNode!;
    if (!spine) return;
    stopTweens(spine);
    spine.scaleY = 0.3;
    tween(spine).to(0.3, { scaleY: 1 }, ease.backOut).start();
  }
  /** The player walks through the leaves. */
  private sway(): void {
    const { spine } = this.resNode!;
    if (spine?.scaleY !== 1) return;
    stopTweens(spine);
    tween(spine).to(0.12, { angle: 3 }).to(0.2, { angle: -2 }).to(0.25, { angle: 0 }, ease.sineOut).start();
  }
}
