import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { watchPurse } from '@/kit/purse';
import { House } from '@/world/home/House';
import { GARDEN } from '@/world/home/plans';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { askToBuy, NO_CHALLENGE, ONE_EACH } from '../estate';
import type prefab from './vHouseBuyChooseDialog.prefab';

const NOON = 12;

/** Houses of a type to choose from, seen without their roofs. */
export class vHouseBuyChooseDialog extends dialog<typeof prefab, { houseType: number }>() {
  houseIds: number[] = [];
  curIndex = 0;
  floor = 1;

  override onResourceLoaded(): void {
    const { houseType } = this.context;
    watchPurse(this.labelMoney);
    this.houseIds = Object.values(cfg.get_house_db_map()).flatMap(({ id, type, bNotAllowBuy }) => (type === houseType && !bNotAllowBuy ? id : []));
    this.labelPrice.string = formatNumToStr(game.mgrHouseBuy.getHouseBuyInfo(houseType).totalPrice);
    this.refresh();
  }
  private refresh(): void {
    const { name, prefab, prefab2 } = cfg.get_house_db(this.houseIds[this.curIndex]!)!;
    this.buttonLeft.node.active = this.curIndex > 0;
    this.buttonRight.node.active = this.curIndex < this.houseIds.length - 1;
    this.buttonChangeFloor.node.active = Boolean(prefab2);
    this.labelFloor.string = this.floor === 1 ? '上楼看看' : '下楼看看';
    this.labelName.string = name;
    this.showPlan((this.floor === 2 && prefab2) || prefab);
  }
  private showPlan(plan: string): void {
    const { nodePicture } = this;
    nodePicture.removeAllChildren();
    const house = new House(plan);
    house.raise(house);
    house.shine(NOON, new Set(), []);
    const [width, height] = [house.width - 2 * GARDEN.side + 40, house.height - GARDEN.above - GARDEN.below + 40];
    house.scale = Math.min(nodePicture.width / width, nodePicture.height / height);
    nodePicture.clip = nodePicture.localBounds;
    nodePicture.addChild(house).setPosition((-house.width / 2) * house.scale, (-house.height / 2) * house.scale);
  }
  private leaf(step: number): void {
    this.curIndex = clamp(this.curIndex + step, 0, this.houseIds.length - 1);
    this.refresh();
  }

  onTouchButtonLeft(): void {
    this.leaf(-1);
  }
  onTouchButtonRight(): void {
    this.leaf(1);
  }
  onTouchButtonChangeFloor(): void {
    this.floor = 3 - this.floor;
    this.refresh();
  }
  onTouchButtonBuy(): void {
    if (this.bClosing) return;
    const { mgrGameTimer, mgrTip, mgrHouseBuy, mgrDirector } = game;
    const houseId = this.houseIds[this.curIndex]!;
    if (mgrGameTimer.isInChallenge()) mgrTip.showMsgTip(NO_CHALLENGE);
    else if (cfg.get_house_db(houseId)!.type !== house_type.villa) mgrDirector.openDialog('vHouseBuyPayModeDialog', { houseId });
    else {
      const { totalPrice } = mgrHouseBuy.getHouseBuyInfo(house_type.villa);
      if (mgrHouseBuy.isHaveHouseType1(house_type.villa)) mgrTip.showMsgTip(ONE_EACH);
      else if (game.mgrBag.gold < totalPrice) mgrTip.showMsgTip('余额不足！不足以支付全款！');
      else askToBuy(houseId, house_type.villa, totalPrice, ITEM_REASON_DB_ID.villaPaid, true);
    }
  }
}
