import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { MoneyTreeBaseConfigRow } from './rows';

const SEED = ItemConst.ITEM_ID_MONEY_TREE_SEED;

/** The money tree by the river: planted once, and shaken now and then. */
export class mgrMoneyTree extends GameManager {
  static override readonly RECORD_KEY = 'mgrMoneyTree';
  static baseConfig: MoneyTreeBaseConfigRow;
  private static record = { bPlanted: false, restShakeCount: 0, lastShakeDay: 0 };

  static override onLoad(): void {
    mgrMoneyTree.baseConfig = cfg.get_money_tree_base_config_db(1)!;
    mgrMoneyTree.record = mgrMoneyTree.read({ bPlanted: false, restShakeCount: 0, lastShakeDay: 0 });
  }
  static saveRecord(): void {
    mgrMoneyTree.save(mgrMoneyTree.record);
  }

  static isCanPlant(): boolean {
    return !mgrMoneyTree.record.bPlanted && game.mgrBag.getItemAmount(SEED) > 0;
  }
  static plantMoneyTree(): void {
    if (!mgrMoneyTree.isCanPlant()) return;
    game.mgrBag.addItemAmount(SEED, -1, '');
    mgrMoneyTree.record.bPlanted = true;
    mgrMoneyTree.tryResetShakeCount();
    mgrMoneyTree.saveRecord();
  }
  static isPlantedMoneyTree(): boolean {
    return mgrMoneyTree.record.bPlanted;
  }

  static isCanShakeTree(): boolean {
    return mgrMoneyTree.record.bPlanted && mgrMoneyTree.record.restShakeCount > 0;
  }
  static shakeTree(): void {
    if (!mgrMoneyTree.isCanShakeTree()) return;
    mgrMoneyTree.record.restShakeCount--;
    mgrMoneyTree.saveRecord();
  }
  /**
   * Refills the shakes of the tree after some days; unused shakes aren't added. This also happens before the tree is planted, so that a new tree can
   * be shaken at once.
   */
  static tryResetShakeCount(): void {
    const { record, baseConfig } = mgrMoneyTree;
    const today = game.mgrGameTimer.getCurDayIndex();
    if (today - record.lastShakeDay < baseConfig.shakeDropCd) return;
    record.lastShakeDay = today;
    record.restShakeCount = baseConfig.shakeCount;
    mgrMoneyTree.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrMoneyTree: typeof mgrMoneyTree;
  }
}
