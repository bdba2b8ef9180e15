import { contains, type Rect } from '@/engine/geometry';
import { MIN_Z } from '@/engine/node';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { holdWithin } from '@/world/role/holdWithin';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';

/** Size of a place: long, because the bank runs from north to south. */
const SIZE = { width: 140, height: 360 } as const;

/** Whether a player without a magnet has been told what the mark on the ground is for. */
const told = slot.memory(() => ({ bSpot: false }));

/** A place at the river where the player can throw a magnet. Things gather there, because the water is slow. */
class SalvagePos extends BuildingBase {
  private bInside = false;
  /** Whether the player is held here by the rope. */
  private bHolds = false;
  private bTold = false;

  override init(): void {
    super.init();
    MsgHandler.registerListeners(this, {
      [MESSAGE.BEGIN_SALVAGE]: (riverId) => {
        this.bHolds = riverId === this.id;
        this.bTold = false;
      },
      [MESSAGE.CLOSE_SALVAGE]: () => {
        this.bHolds = false;
      },
    });
  }
  private get ground(): Rect {
    return { x: this.x - SIZE.width / 2, y: this.y - SIZE.height / 2, ...SIZE };
  }
  /** The place is a mark on the ground, so everything else is in front. */
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
  override update(dt: number): void {
    super.update(dt);
    if (!this.bHolds || !holdWithin(this.ground) || this.bTold) return;
    this.bTold = true;
    game.mgrTip.showMsgTip('绳子就这么长，收起再走！');
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    const bInside = this.active && contains(this.ground, role);
    if (bInside === this.bInside) return;
    this.bInside = bInside;
    if (bInside) {
      game.mgrSalvage.enterSalvageGround(this.id);
      if (!told.bSpot && game.mgrBag.getItemAmount(ItemConst.ITEM_ID_MAGNET) === 0)
        game.mgrTip.tellInPassing('河走到这儿就慢了，捎的东西会放下。有打捞磁铁就能捞');
      told.bSpot = true;
    } else game.mgrSalvage.leaveSalvageGround();
  }
}

BuildingBase.registerNpcLogicEntity('SalvagePos', SalvagePos);

trips.add({
  name: 'salvage',
  isOn: () => game.mgrSalvage.isNearRiver(),
  hud: 'bNearRiver',
  end: () => game.mgrSalvage.stop(),
});
trips.add({
  name: 'magnet',
  isOn: () => game.mgrSalvage.isInSalvage() || game.mgrSalvage.bInSalvageAnim,
  tip: '当前正处于打捞中!',
});
