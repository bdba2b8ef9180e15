import { MIN_Z } from '@/engine/node';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';

/** Half of a place: the bank runs from north to south. */
const HALF = { width: 70, height: 180 } as const;

/** A place where the river runs slowly and drops what it carries. */
class SalvagePos extends BuildingBase {
  private bInside = false;
  /** The rope is short: whoever pulls stays here. */
  private bHolds = false;
  private bTold = false;

  override init(): void {
    super.init();
    MsgHandler.registerListeners(this, {
      [MESSAGE.BEGIN_SALVAGE]: (riverId: number) => {
        this.bHolds = riverId === this.id;
        this.bTold = false;
      },
      [MESSAGE.CLOSE_SALVAGE]: () => {
        this.bHolds = false;
      },
    });
  }
  /** Marked on the ground. */
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
  override update(dt: number): void {
    super.update(dt);
    const role = GameController.ins?.role;
    if (!this.bHolds || !role) return;
    const { width, height } = HALF;
    const x = clamp(role.x, this.x - width, this.x + width);
    const y = clamp(role.y, this.y - height, this.y + height);
    const bPulled = x !== role.x || y !== role.y;
    if (bPulled && !this.bTold) game.mgrTip.showMsgTip('绳子就这么长，收起再走！');
    this.bTold ||= bPulled;
    role.setPosition(x, y);
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    const bInside = this.active && Math.abs(role.x - this.x) <= HALF.width && Math.abs(role.y - this.y) <= HALF.height;
    if (bInside === this.bInside) return;
    this.bInside = bInside;
    if (bInside) game.mgrSalvage.enterSalvageGround(this.id);
    else game.mgrSalvage.leaveSalvageGround();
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
