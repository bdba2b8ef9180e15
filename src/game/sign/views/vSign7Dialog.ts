import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { NOTICE } from '../mgrSign';
import type prefab from './vSign7Dialog.prefab';
import type { vSign7Item } from './vSign7Item';
import type { vSignExtrItem } from './vSignExtrItem';

/** The rewards of seven days, drawn as steamers on a stove of which one opens each day. */
export class vSign7Dialog extends dialog<typeof prefab>() {
  private selected = game.mgrSign.getCurSignDay();

  override onResourceLoaded(): void {
    game.mgrSign.doMarkTiped();
    const context = { fOnClick: (day: number) => this.select(day), fBSelect: (day: number) => day === this.selected };
    this.nodeList
      .setCreator((cell) => {
        cell.item = cell.addChild(game.mgrDirector.createView('vSign7Item', context));
      })
      .setSetter((cell, day) => (cell.item as vSign7Item).fillData(day as number))
      .setDatas(Object.values(cfg.get_sign_7_db_map()).map(({ day }) => day));
    this.nodeList.jumpToIndex(Math.max(0, this.selected - 1));
    this.nodeExtraList
      .setCells('vSignExtrItem', (item: vSignExtrItem, index: number) => item.fillData(index))
      .setDatas(Object.values(cfg.get_sign_count_reward_7_db_map()).map(({ index }) => index));
    MsgHandler.registerListeners(this, {
      MSG_OBTAINED_SIGN_REWARD_SUCCESS: () => this.refresh(),
      SDK_ADD_SUBSCRIBE_RESULT: this.showReminder,
    });
    this.showReminder();
  }
  private showReminder(): void {
    this.buttonSubscribe.node.active = game.mgrSign.canSubscribe();
  }
  private refresh(): void {
    this.nodeList.refreshActiveCells();
    this.nodeExtraList.refreshActiveCells();
  }
  private select(day: number): void {
    if (day === this.selected) return;
    this.selected = day;
    this.nodeList.refreshActiveCells();
  }
  onTouchButtonSubscribe(): void {
    game.mgrSdk.addSubscribe(NOTICE);
  }
}
