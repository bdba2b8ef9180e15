/*
 * Ties the hunt to the town map. Each spot tells the manager whether the player stands on it,
 * draws its hole from the manager's state, and answers a pulse by revealing its own treasure. It
 * keeps no copy of that state, so a new day or a taken find shows at the next update. The calls at
 * the end run on import and make the spots, the walk to a stroke and the trip known to the game.
 */
import { cfg } from '@/cfg';
import { hex } from '@/kit/style';
import { NPCBase } from '@/world/actors/NPCBase';
import { theWorld } from '@/world/actors/theWorld';
import { DigSpot } from '@/world/digging/DigSpot';
import { toolWay } from '@/world/role/errands';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';

/** A place where treasures are buried on some days. */
class TreasurePoint extends DigSpot {
  protected get colors(): number[] {
    return Object.values(cfg.get_dig_treasure_level_db_map()).map(({ lightColor }) => hex(lightColor));
  }
  protected get place() {
    const row = cfg.get_dig_treasure_pos_db(this.id);
    return row && game.mgrGame.getPathPointData(row.pathPoint);
  }
  override init(): void {
    super.init();
    MsgHandler.registerListeners(this, { [MESSAGE.MSG_EXPOSE_TREASURE]: () => this.onExpose() });
  }
  private onExpose(): void {
    const { mgrDigTreasure } = game;
    const role = theWorld.current?.role;
    // Without a player on the map no spot counts as near. A distance equal to the radius is
    // already too far.
    const bNear = role != null && pDistance(role, this) < mgrDigTreasure.baseConfig.exposeRadius;
    // `exposeTreasure` doesn't check for a treasure, so an empty spot has to be held back here.
    if (bNear && mgrDigTreasure.isHaveTreasure(this.id)) mgrDigTreasure.exposeTreasure(this.id);
  }

  override updateLazy(): void {
    const { mgrDigTreasure } = game;
    const info = mgrDigTreasure.getTreasurePosInfo(this.id);
    if (!info || !this.soil) return;
    // The hoe strikes half the spot's height below its position.
    if (this.bRoleHere) mgrDigTreasure.stayPos(this.id, this.x, this.y - this.height / 2);
    else mgrDigTreasure.levelPos(this.id);
    this.opacity = info.bExpose ? 255 : 0;
    // Marks a revealed place until the first stroke.
    this.star.active = info.bExpose && info.digCount === 0;
    // Without a find `itemId` is 0, which has no row, so level 1 is used.
    this.showDug(info.digCount, cfg.get_dig_treasure_item_db(info.itemId)?.level ?? 1);
    if (info.digCount > 0) this.offerFind(() => mgrDigTreasure.takeTreasure(this.id));
    else this.hideInteractiveTitle();
  }
}
NPCBase.registerNpcLogicEntity('TreasurePoint', TreasurePoint);

roleWays.add(toolWay('treasureDig', () => game.mgrDigTreasure.digToolId));
trips.add({
  name: 'treasures',
  isOn: () => game.mgrDigTreasure.isInDig(),
  tip: '你正在挖宝!',
  hud: 'bDigTreasure',
  end: () => game.mgrDigTreasure.endDig(),
});
