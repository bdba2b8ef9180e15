/*
 * Fills the board when its resources are loaded, with numbers from the pig manager and a cell for
 * each event. No method here refreshes them later. The buttons lead away from the board: one takes
 * the player to the hotel and closes it, the others step on to the shop or the orders.
 */
import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { Tools } from '@/zvframework/Tools';
import { clamp } from '@/zvframework/tools/data';
import { dialog } from '@/zvframework/view/view';
import type { PigEvent } from '../record';
import type prefab from './vPigBaseInfoDialog.prefab';
import type { vPigBaseInfoItem } from './vPigBaseInfoItem';

/** The board at the gate: the state of the farm and its last events. */
export class vPigBaseInfoDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrPig } = game;
    const level = mgrPig.getFarmLv();
    // A level without a row in the table counts as wanting 1, so the division for the bar still
    // has a divisor.
    const [sold, wanted] = [mgrPig.getSaleVolume(), cfg.get_pig_farm_lv_db(level)?.needSalesVolume ?? 1];
    this.labelTitle.string = `${level}级`;
    this.labelSale1.string = Tools.convertCoinString(sold, 2);
    this.labelSale2.string = `/${Tools.convertCoinString(wanted, 2)}`;
    this.labelHouse1.string = String(mgrPig.getOwnHouseCount());
    this.labelHouse2.string = `/${mgrPig.getUnlockedHouseCount()}`;
    this.labelCount1.string = String(mgrPig.getAllPigCount());
    this.labelCount2.string = `/${mgrPig.getHouseCapacity()}`;
    // Sales of 300 out of 1200 give 0.25. With no sales a sliver of 0.01 remains, and sales beyond
    // the goal stop at a full bar.
    this.progressBar.progress = clamp(sold / wanted, 0.01, 1);
    const events = mgrPig.getEvents();
    this.nodeQuiet.active = events.length === 0;
    // Begins at the end of the list, where the latest event is.
    this.nodeList
      .setCells<PigEvent, vPigBaseInfoItem>('vPigBaseInfoItem', (cell, event) => cell.fillData(event))
      .setDatas(events)
      .jumpToTail();
  }
  onTouchButtonReturn(): void {
    GameController.ins?.transmitToFunc('NPCHotel', -50);
    this.closeDialog();
  }
  onTouchButtonShop(): void {
    this.stepTo('vPigShopDialog');
  }
  onTouchButtonOrder(): void {
    this.stepTo('vPigPakingOrderDialog');
  }
}
