/*
 * Runs the ticket with eight cells and a multiplier. Loading draws the ticket, writes it into the
 * cells and starts the silver. An opened cell adds its share from `bonuses` to the running count,
 * and the finish message shows the total, pays it and offers another ticket. Golden cells are
 * decided here and not in the draw, so their money is added to both `bonuses` and `totalIncome`.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import { platform } from '@/engine/platform/platform';
import { WORK } from '@/world/work/kinds';
import { takeTime } from '@/world/work/takeTime';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { pulse } from '../pulse';
import { ticketDialog } from '../TicketDialog';
import type prefab from './vLotteryDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_lottery_again;
const { scratchedCells } = ITEM_REASON_DB_ID;
const JACKPOT = 88_888;
/**
 * The pattern without a prize: its cell shows thanks instead of an amount and can't be golden.
 */
const BLANK = 9;

/** The ticket with eight cells and one winning pattern. */
export class vLotteryDialog extends ticketDialog<typeof prefab>() {
  /**
   * In the order of `cells`, as the message for an opened cell brings only an index.
   */
  private bonuses: number[] = [];
  private goldIndex = -1;
  private opened = 0;

  /**
   * `fill` must run before `begin`, because opening a cell reads `bonuses`. `keep` stands between
   * them, when the total is known but nothing has been scratched.
   */
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // Some platforms don't allow scratch cards, and have another name for them.
    const { name } = cfg.get_item_template_db(ItemConst.ITEM_ID_LOTTERY)!;
    this.labelTitle.string = name;
    this.labelPaper.string = `永兴${name}`;
    tellFestivals({ workId: WORK.lottery });
    game.mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    game.mgrTask.commitData('MSG_OPEN_LOTTERY', 1);
    MsgHandler.registerListeners(this, {
      MSG_SCRAPE_OPEN: (i) => this.open(i),
      MSG_LOTTEY_EVENT_FINISH: () => this.finish(),
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.again(),
    });
    this.fill();
    this.keep(scratchedCells);
    const { areaLeft } = this;
    Object.assign(areaLeft, { nodePatterns: this.cells.map(({ node }) => node), nodeMultiple: this.labelMultiple.node });
    areaLeft.begin();
    this.watch(areaLeft);
  }
  private get cells() {
    return [this.node01, this.node02, this.node03, this.node04, this.node05, this.node06, this.node07, this.node08];
  }
  private fill(): void {
    const { mgrLottery, mgrTask } = game;
    const { winPatternId, showPatternIds, magnification, bonus } = mgrLottery.tryStartLottery();
    const { goldRatio, goldMoney } = cfg.get_lottery_base_config_db(1)!;
    if (bonus === JACKPOT) mgrTask.commitData('MSG_LOTTERY_GOLD_BE_88888', 1);
    this.totalIncome = bonus;
    this.labelMultiple.string = `×${magnification}`;
    this.spriteWinImage.loadSpriteFrame(cfg.get_lottery_db(winPatternId)!.icon);
    let winners = 0;
    for (const [i, id] of showPatternIds.entries()) {
      const row = cfg.get_lottery_db(id)!;
      const bWin = id === winPatternId;
      const bBlank = id === BLANK;
      // Each further winning cell takes the next amount in the row. With amounts of 5, 10 and 20,
      // two winning cells get 5 and 10. The row needs at least as many amounts as there can be
      // winners.
      const amount = bWin ? row.money[winners++]! : 0;
      // At most one cell is golden, and none on a jackpot ticket. The checks before the random
      // call also spare a draw for blank cells.
      const bGold = !bBlank && this.goldIndex < 0 && bonus < JACKPOT && platform.random() < goldRatio;
      const one = this.cells[i]!;
      one.spriteIcon.loadSpriteFrame(bGold ? row.iconGlod : row.icon);
      one.spriteThank.active = bBlank;
      one.spriteWin.active = bWin;
      one.spriteMoney.active = !bBlank && !bGold;
      one.spriteGoldMoney.active = bGold;
      // A losing cell shows a random amount from its own row. This is only print and adds nothing
      // to the count.
      one.labelMoney.string = `${formatNumToStr((bWin ? amount : randomOne(row.money)) ?? 0)}元`;
      one.labelGoldMoney.string = `${formatNumToStr(amount + goldMoney)}元`;
      // Golden money is multiplied, also on a cell that doesn't win: 50 with a multiplier of 2
      // adds 100. The total below grows by the same product.
      this.bonuses.push(amount + (bGold ? goldMoney * magnification : 0));
      if (!bGold) continue;
      this.goldIndex = i;
      this.totalIncome += goldMoney * magnification;
      mgrTask.commitData('MSG_LOTTERY_GOLD_PATTERN', 1);
      this.putOn(this.nodeStar, one.node);
      pulse(this.nodeStar);
    }
  }

  private open(cell: number): void {
    this.countUp(this.cells[cell]!.node, this.bonuses[cell]!);
    this.opened++;
    // `opened` has been raised already, so the eighth cell brings the second text, which asks for
    // the multiplier.
    this.labelSays.string = this.opened < this.cells.length ? '八格和倍数，都刮开才兑。' : '还有倍数那格，也刮开。';
  }
  private finish(): void {
    const { mgrLottery, mgrTask } = game;
    this.bFinish = true;
    // `totalIncome` has been complete since `fill`, so nothing is added up here.
    this.showTotal();
    this.tell(mgrLottery.perAddScore);
    this.pay(scratchedCells);
    this.showWayOut();
    this.offerAnother(VIDEO);
    mgrTask.commitData('MSG_SCRAPE_ONE_LOTTERY', 1);
  }

  onTouchButtonBuy(): void {
    // While the dialog is closing, further touches must not buy a second ticket.
    if (!this.bClosing) game.mgrLottery.buyAnother(1, () => this.again());
  }
  onTouchButtonAd(): void {
    // Nothing opens here: the handler for the advert's success calls `again`.
    takeTime({ minutes: game.mgrLottery.minutesOf(1), price: 0 }, () => game.mgrAd.triggerAdEvent(VIDEO, undefined, true));
  }
  private again(): void {
    this.closeDialog(true);
    game.mgrLottery.open(1);
  }
}
