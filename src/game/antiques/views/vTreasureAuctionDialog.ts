import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { auctionDialog } from '@/world/auction/AuctionDialog';
import { sizeOf } from '@/world/auction/auctionHall';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { random, randomGotArrayDatas } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { settleTreasure } from '../auction/settleTreasure';
import { TreasureAuctionNpc } from '../auction/TreasureAuctionNpc';
import type { Treasure } from '../mgrAntique';
import type prefab from './vTreasureAuctionDialog.prefab';

/** Auctions a treasure of the player, who may bid as well and win it back. */
export class vTreasureAuctionDialog extends auctionDialog<typeof prefab, { treasureItem: Treasure }>() {
  private readonly baseConfig = cfg.get_treasure_identification_base_config_db(1)!;

  private get item(): Treasure {
    return this.context.treasureItem;
  }
  private get row() {
    return cfg.get_treasure_identification_item_db(this.item.param.treasureItemId)!;
  }
  protected get lotIcon(): string {
    return this.row.icon;
  }
  protected getNpcIds(): readonly number[] {
    return randomGotArrayDatas(game.mgrSalvage.getAllAuctionNpcIds(), random(...this.baseConfig.auctionNpcNumRange));
  }
  protected makeNpc(npcId: number, start: Point, seat: Node): TreasureAuctionNpc {
    const rows = Object.values(cfg.get_treasure_identification_npc_db_map()).filter((one) => one.npcId === npcId);
    // A bidder without a row for this treasure uses that of another one.
    const row = rows.find(({ itemId }) => itemId === this.item.param.treasureItemId) ?? rows[0]!;
    return new TreasureAuctionNpc(row, this, this.nodeHall, start, seat.position, sizeOf(seat.y));
  }

  protected introduce(): void {
    this.say('这是本次参加拍卖的商品，请过目。', 'wave');
    this.resetParameter(this.item.param.price, this.row.markupRatio);
    this.fillData();
  }
  protected override open(): void {
    this.say('好了,现在竞拍开始！');
    this.nodeInfo.active = true;
    super.open();
  }
  private fillData(): void {
    this.labelTreasureName.string = this.row.name;
    this.labelBasePrice.string = formatNumToStr(this.item.param.price);
    this.labelMarkupRatio.string = `${exact(100 * this.row.markupRatio)}%`;
    for (const [i, star] of this.nodeStar.children.entries()) star.active = i < this.item.param.treasureLevel;
  }

  /** Stores each bid, so that the thing is sold also if the page closes: otherwise players would start again until the price is good. */
  override addBid(bMyself: boolean): void {
    super.addBid(bMyself);
    const { mgrShift, mgrAntique } = game;
    const { treasureItemId: antiqueId, uuid } = this.item.param;
    mgrShift.keep('mgrAntique', { ...mgrAntique.freshShift, uuid, antiqueId, fee: this.price, bids: this.bidCount, bMine: bMyself });
  }
  protected settle(): void {
    this.showDeal();
    const { view, context } = settleTreasure(this.item, this.price, this.bidCount, this.bMySelfBid);
    this.play(2, () => game.mgrDirector.openDialog(view, { ...context, fOnDialogClose: () => this.goHome() }));
  }
  private goHome(): void {
    this.closeDialog();
    game.mgrTip.showMsgTip('竞拍完毕,消耗40分钟时间!');
    game.mgrShift.passHours(false);
  }
  /** Refuses to close during the auction: players would start again until the price is good. */
  override onTouchButtonClose(): void {
    game.mgrTip.showMsgTip('竞拍中，请稍等!');
  }
}
