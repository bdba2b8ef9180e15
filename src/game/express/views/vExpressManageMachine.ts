/*
 * Adapts the shared equipment card to machines: it supplies the table row, and answers from the
 * manager what is owned, unlocked and affordable and which title unlocks it. The drawing stays in
 * DeviceCard.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { DeviceCard } from './deviceCard';

export class vExpressManageMachine extends DeviceCard {
  fillData(id: number): void {
    this.fill(cfg.get_express_machine_db(id)!);
  }
  protected owned(): number {
    return game.mgrExpress.getMachineId();
  }
  protected isUnlocked(): boolean {
    return game.mgrExpress.isUnlockedMachine(this.id);
  }
  protected title() {
    return game.mgrExpress.titleThat('unlockMachineId', this.id);
  }
  protected canBuy(): boolean {
    return game.mgrExpress.canUpgradeMachine(this.id, false, true);
  }
}
