import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { auctionDialog } from '@/world/auction/AuctionDialog';
import { sizeOf } from '@/world/auction/auctionHall';
import { AUCTION_TIME } from '@/world/auction/bidding';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { StoneTreasureAuctionNpc } from '../auction/StoneTreasureAuctionNpc';
import type { RawStoneInfor } from '../RawStones';
import { marksOf, showStone } from '../showStone';
import type prefab from './vGambleStoneAuctionDialog.prefab';

/** Seconds for which the stamp is shown, and for a sentence between two lots. */
const [STAMP, SENTENCE] = [2, 2] as const;
const kindOf = (stoneId: number) => cfg.get_gamble_raw_stone_db(stoneId)!;

/** The lots of a Saturday, one after the other. After leaving early, the remaining lots wait for the player's return. */
export class vGambleStoneAuctionDialog extends auctionDialog<typeof prefab>() {
  readonly st_checkout = 7;
  readonly st_auction_over = 8;
  protected override readonly per = 100;
  /** Number of the present lot, from 0, in the order of the day. */
  index = 0;
  item!: RawStoneInfor;
  /** Kind of the stone that the carrier takes away. */
  lastStoneId = 0;

  /** Closes at once if no lot is left, because the last one may have gone while the hall was opening. */
  override onResourceLoaded(): void {
    if (this.left > 0) super.onResourceLoaded();
    else this.closeDialog(true);
  }
  protected override buildUi(): void {
    this.waitTime = game.mgrGambleStones.config.auctionWaitTime;
    this.getCurAuctionStone();
    this.bAttended = this.index !== 0;
    this.nodeLeftStone.active = false;
  }
  protected override rgStateSFSM(): void {
    super.rgStateSFSM();
    this.AUCTION_FSM.rgState(this.st_checkout, this.inCheckout, null, null, this);
    this.AUCTION_FSM.rgState(this.st_auction_over, this.inOver, null, null, this);
  }
  /** Takes the first lot that is still there. */
  private getCurAuctionStone(): void {
    const [index, item] = Object.entries(game.mgrGambleStones.getAuctionStones())[0]!;
    this.index = Number(index);
    this.item = item;
  }
  protected get lotIcon(): string {
    return kindOf(this.item.stoneId).icon;
  }
  protected override showLot(): void {
    showStone(this.spriteIcon, this.item.stoneId, marksOf(this.item));
  }
  protected getNpcIds(): readonly number[] {
    return game.mgrGambleStones.getAuctionNpcIds();
  }
  /** Creates a bidder. For the whole auction they bid as their row for the lot now on sale says. */
  protected makeNpc(npcId: number, start: Point, seat: Node): StoneTreasureAuctionNpc {
    const rows = Object.values(cfg.get_gamble_stone_auction_npc_db_map());
    const row = rows.find((one) => one.npcId === npcId && one.itemId === this.item.stoneId)!;
    return new StoneTreasureAuctionNpc(row, this, this.nodeHall, start, seat.position, sizeOf(seat.y), this.bAttended);
  }

  // ——— a lot

  protected override inEntrance(): void {
    if (this.bAttended) this.anewEntryAuction();
    else super.inEntrance();
  }
  /** Announces who has won the lot that the player walked away from, and goes on with the next one. */
  private anewEntryAuction(): void {
    this.bidNpcId = randomOne(this.auctionNpcs)?.bidderId ?? 0;
    this.say(this.congratulation(this.bidder()?.row.npcName));
    this.moveStoneToAuction();
    this.play(
      SENTENCE + 1,
      () => this.introduce(),
      2,
      () => this.beginAuction(),
    );
  }
  private congratulation = (npcName = ''): string => `恭喜${npcName}拍下这一奇珍异宝物,`;
  protected introduce(): void {
    this.roIntductionStone();
  }
  private roIntductionStone(): void {
    const { auctionIncrease } = kindOf(this.item.stoneId);
    this.say(`这是本次拍卖会的第${this.index + 1}个商品，请过目。`, 'wave');
    this.resetParameter(this.item.price, auctionIncrease);
    this.fillData();
    this.showLeft();
  }
  private fillData(): void {
    const { stoneId, weight, jadeiteProbability, price } = this.item;
    const { name, auctionIncrease } = kindOf(stoneId);
    this.labelStoneCategory.string = name;
    this.labelStoneWeight.string = String(weight);
    this.labelJadeiteProbability.string = `${jadeiteProbability}%`;
    this.labelMarkupBasePrice.string = formatNumToStr(price);
    this.labelMarkupRatio.string = `${auctionIncrease}%`;
    this.nodeInfo.active = true;
  }
  private get left(): number {
    return Object.keys(game.mgrGambleStones.getAuctionStones()).length;
  }
  private showLeft(): void {
    this.nodeLeftStone.active = true;
    this.labelLeftStone.string = `剩余拍品：${this.left}个`;
  }

  override addBid(bMyself: boolean): void {
    super.addBid(bMyself);
    game.mgrGambleStones.noteBid(this.index);
  }

  // ——— the next lot, and the end

  protected settle(): void {
    const { mgrBag, mgrDirector, mgrGambleStones, mgrShift, mgrTip } = game;
    const { index, item, price, bidCount, bMySelfBid } = this;
    this.lastStoneId = item.stoneId;
    if (bidCount === 0) mgrTip.showMsgTip('流拍');
    else this.showDeal();
    if (bidCount > 0 && bMySelfBid) mgrBag.charge(price);
    mgrGambleStones.clearStoneInCurArr(index);
    // The game time for the whole auction passes after the last lot.
    if (this.left === 0) mgrShift.owe(AUCTION_TIME);
    if (bidCount === 0 || !bMySelfBid) {
      this.play(STAMP, () => this.examineAuctionState());
      return;
    }
    mgrGambleStones.buyCurAuctionStone(item, price, () =>
      this.play(STAMP, () =>
        mgrDirector.openDialog('vGotAuctionStoneDialog', { stoneId: item.stoneId, fOnDialogClose: () => this.examineAuctionState() }),
      ),
    );
  }
  private examineAuctionState(): void {
    this.AUCTION_FSM.setNextState(this.left > 0 ? this.st_checkout : this.st_auction_over);
  }
  private inCheckout(): void {
    this.hidePanels();
    this.showLeft();
    const bWon = this.bidCount > 0;
    const name = this.bidder(this.lastBidNpcId)?.row.npcName;
    this.say(!bWon ? '可惜无人拍下,' : this.bMySelfBid ? '恭喜竞拍成功' : this.congratulation(name));
    this.play(SENTENCE, () => this.say(bWon ? '' : '但接下来的这一件物品绝对能提起大家的兴趣,'));
    this.moveToAuctionGetStone(kindOf(this.lastStoneId).icon, () => {
      this.getCurAuctionStone();
      this.moveStoneToAuction(() => {
        this.introduce();
        this.play(2, () => this.beginAuction());
      });
    });
  }
  private inOver(): void {
    this.hidePanels();
    this.nodeLeftStone.active = false;
    this.moveToAuctionGetStone(kindOf(this.lastStoneId).icon, () => {});
    this.emptyHall();
    const lines = ['本次拍卖会结束', '请大家有序退出,', '期待于大家的下次见面,'];
    this.play(...lines.flatMap((line) => [() => this.say(line), SENTENCE]), () => this.goHome());
  }
  private goHome(): void {
    if (this.bClosing) return;
    game.mgrGambleStones.auctionOver();
    this.closeDialog();
    game.mgrTip.showMsgTip('拍卖结束');
    game.mgrTip.showMsgTip('竞拍完毕,消耗40分钟时间!');
    game.mgrShift.passHours(false);
  }

  /** Leaving gives up the present lot, even with the player's bid as the highest. */
  override onTouchButtonClose(): void {
    const { mgrGambleStones, mgrTip } = game;
    if (this.left === 0) this.goHome();
    else if (this.left > 1) this.walkOut();
    else
      mgrTip.alertLoss('提示', '此为当前最后一件物品，退出后拍卖会就会结束', '取消', '确定', () => {
        this.walkOut();
        mgrGambleStones.auctionOver();
        mgrTip.showMsgTip('拍卖结束');
      });
  }
  private walkOut(): void {
    game.mgrGambleStones.clearStoneInCurArr(this.index);
    this.closeDialog();
  }
}
