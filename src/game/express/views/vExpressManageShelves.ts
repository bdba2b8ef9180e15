/*
 * Adapts the shared equipment card to shelves, in the same way as the machine card but with the
 * shelves table and a shelf level as the measure of what is owned.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { DeviceCard } from './deviceCard';

export class vExpressManageShelves extends DeviceCard {
  fillData(id: number): void {
    this.fill(cfg.get_express_goods_shelves_db(id)!);
  }
  protected owned(): number {
    return game.mgrExpress.getShelvesLv();
  }
  protected isUnlocked(): boolean {
    return game.mgrExpress.isUnlockedShelves(this.id);
  }
  protected title() {
    return game.mgrExpress.titleThat('unlockShelvesId', this.id);
  }
  protected canBuy(): boolean {
    return game.mgrExpress.canUpgradeShelves(this.id, false, true);
  }
}
