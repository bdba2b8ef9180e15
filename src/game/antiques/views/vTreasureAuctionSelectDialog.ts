import { cfg } from '@/cfg';
import { watchPurse } from '@/kit/purse';
import { AUCTION_TIME } from '@/world/auction/bidding';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { Treasure } from '../mgrAntique';
import { fillTreasures, twinkle, useTreasures } from '../treasureList';
import type prefab from './vTreasureAuctionSelectDialog.prefab';

const [POOR, FAKE] = [3, 6] as const;

/** Lists the treasures that the player can auction. */
export class vTreasureAuctionSelectDialog extends dialog<typeof prefab>() {
  private curItem: Treasure | undefined;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    useTreasures(
      this.nodeSellItems,
      () => ({ current: this.curItem }),
      (treasure) => this.onClickItem(treasure),
    );
    twinkle(this.nodeStar);
    watchPurse(this.labelMoney);
    const treasures = game.mgrSalvage.getAuctionTreasureItems();
    fillTreasures(this.nodeSellItems, treasures);
    this.nodeNothing.active = treasures.length === 0;
  }

  onClickItem(treasure: Treasure): void {
    const { treasureItemId, treasureLevel, price, bAuction } = treasure.param;
    const row = cfg.get_treasure_identification_item_db(treasureItemId);
    if (!row) return;
    this.curItem = treasure;
    this.nodeSellItems.refreshActiveCells();
    this.nodeThing.active = this.nodeItemInfo.active = true;
    this.labelName.string = row.name;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelPrice.string = formatNumToStr(price);
    this.labelLevel.string = cfg.get_treasure_identification_item_level_db(treasureLevel)!.name;
    const { successDeductionRatio, failDeductionRatio } = cfg.get_treasure_identification_base_config_db(1)!;
    this.labelDeposit.string = `成交价格的${exact(100 * successDeductionRatio)}%，流拍${exact(100 * failDeductionRatio)}%`;
    this.nodeStar.active = treasureLevel > POOR && treasureLevel !== FAKE;
    this.nodeNoTip.active = bAuction;
    this.nodeBtns.active = !bAuction;
    const [says, face] = bAuction
      ? (['这件我认得。它认得我。', 'smile'] as const)
      : treasureLevel === FAKE
        ? (['做得真好。不收，一次。', 'sad'] as const)
        : treasureLevel <= POOR
          ? (['旧是旧了点。有人要吗，一次。', 'talk'] as const)
          : (['哟。我去把锤子擦擦。', 'happy'] as const);
    this.keeper.say(says, face);
  }

  onTouchButtonJoin(): void {
    const { curItem } = this;
    if (!curItem || curItem.param.bAuction) return;
    const { treasureLevel } = curItem.param;
    if (treasureLevel === FAKE) game.mgrTip.showMsgTip('赝品不能参加拍卖哦!');
    else if (treasureLevel > POOR) this.join(curItem);
    else game.mgrTip.alertLoss('提示', '质量越低的物品参加拍卖越有可能会被没收并罚款,确定要参加吗?', '取消', '确定', () => this.join(curItem));
  }
  private join(treasureItem: Treasure): void {
    takeTime({ minutes: AUCTION_TIME / 60, price: 0 }, () =>
      game.mgrDirector.openDialog('vTreasureAuctionDialog', { treasureItem, fOnDialogClose: () => this.closeDialog() }),
    );
  }
}
