/*
 * Runs the large ticket from the draw to the payment. The cards and their total are drawn once at
 * loading and written into the cells, and only then does the silver accept scratching. Messages
 * from the silver carry a cell's index, and that index leads to the same card in `lottery2Infos`.
 * When all is scratched, `starIndex` decides whether payment follows at once or after the star has
 * gathered the losing amounts. The animations only show the money: the sum was settled by the
 * draw.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { tween } from '@/engine/tween';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { type Card, STAR } from '../draws';
import { pulse } from '../pulse';
import { ticketDialog } from '../TicketDialog';
import type prefab from './vLottery2Dialog.prefab';

const { scratchedCards } = ITEM_REASON_DB_ID;
/**
 * Time from the start of the flying coins until the tag appears at the star.
 */
const GATHERS = 1;
const COUNTS = 1;

/** The large ticket, bought with points: ten cards, and sometimes a star that collects all amounts. */
export class vLottery2Dialog extends ticketDialog<typeof prefab>() {
  /**
   * In the order of `cells`, so one index serves both.
   */
  private lottery2Infos: Card[] = [];
  /**
   * Stays -1 if no card holds a star, and `finish` then pays without gathering.
   */
  private starIndex = -1;

  /**
   * `fill` has to come before `begin`, since the handler for an opened cell reads `lottery2Infos`.
   * `keep` also follows `fill`, when the total is known.
   */
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    game.mgrTask.commitData('MSG_OPEN_LOTTERY2', 1);
    MsgHandler.registerListeners(this, {
      MSG_LOTTERY2_SCRAPE_OPEN: (i) => this.countUp(this.cells[i]!.node, this.worthOf(this.lottery2Infos[i]!)),
      MSG_LOTTEY2_EVENT_FINISH: () => this.finish(),
    });
    this.fill();
    this.keep(scratchedCards);
    const { areaCards } = this;
    areaCards.nodePatterns = this.cells.map(({ node }) => node);
    areaCards.begin();
    this.watch(areaCards);
  }
  private get cells() {
    const { node01, node02, node03, node04, node05, node06, node07, node08, node09, node10 } = this;
    return [node01, node02, node03, node04, node05, node06, node07, node08, node09, node10];
  }
  /**
   * What an opened cell adds to the running count. A losing card adds 0 although it shows an
   * amount; a winning one of 50 adds 50, or 100 if golden.
   */
  private worthOf({ amount, bWin, bGold }: Card): number {
    return bWin ? amount * (bGold ? 2 : 1) : 0;
  }
  private fill(): void {
    const { lottery2Infos, realAmount } = game.mgrLottery.tryStartLottery2();
    this.lottery2Infos = lottery2Infos;
    // The total is taken from the draw and not added up from the cards.
    this.totalIncome = realAmount;
    for (const [i, { amount, bGold, bWin, patternIds }] of lottery2Infos.entries()) {
      const one = this.cells[i]!;
      for (const [k, icon] of [one.spriteIcon1, one.spriteIcon2, one.spriteIcon3].entries()) {
        const row = cfg.get_lottery2_pattern_db(patternIds[k]!)!;
        icon.loadSpriteFrame(bGold ? row.goldIcon : row.icon);
        // The star is one shared node that takes the place of the hidden icon. If several icons
        // were stars, the last one would set `starIndex`.
        if (patternIds[k] !== STAR) continue;
        this.starIndex = i;
        icon.node.active = false;
        this.putOn(this.nodeStar, icon.node);
      }
      one.spriteMoney.active = !bGold;
      one.spriteGoldMoney.active = bGold;
      one.labelMoney.string = formatNumToStr(amount);
      one.labelGoldMoney.string = formatNumToStr(amount);
      one.spriteWin.active = bWin;
      one.spriteWinLight.active = bWin;
    }
    pulse(this.nodeStarLight);
  }

  private finish(): void {
    // Set before the gathering starts, so that a dialog closed in the middle of it still pays
    // through `onForcedClose`.
    this.bFinish = true;
    this.putCoinAway();
    if (this.starIndex < 0) this.payOut();
    else this.gather();
  }
  /** Moves the amounts of all losing cards to the star. */
  private gather(): void {
    const star = this.cells[this.starIndex]!;
    const losers = this.lottery2Infos.map((card, i) => ({ ...card, i })).filter(({ bWin }) => !bWin);
    const own = this.lottery2Infos[this.starIndex]!;
    // If the star's own card lost, it is among the losers already and must not count twice. With
    // 20 on the star's card and 30 and 50 on other losers, the result is 100 whether the star's
    // card won or lost.
    const gathered = (own.bWin ? own.amount : 0) + losers.reduce((sum, { amount }) => sum + amount, 0);
    // The labels sit in different cells, so the flight is given in world coordinates.
    const place = star.labelMoney.node.toWorld({ x: 0, y: 0 });
    for (const { i } of losers) {
      const { labelMoney } = this.cells[i]!;
      const from = labelMoney.node.toWorld({ x: 0, y: 0 });
      labelMoney.string = '0';
      game.mgrTip.showGoldBoomTo(from, place, 5, () => {
        // The dialog may be gone when the coins arrive. The text is the same however often this
        // runs.
        if (this.isValid) star.labelMoney.string = formatNumToStr(gathered);
      });
    }
    Timer.callLater(
      GATHERS,
      () => {
        star.labelMoney.string = formatNumToStr(gathered);
        star.spriteWin.active = false;
        const tag = this.nodeAllRewardTag;
        // The tag and the star's cell have different parents, so the place goes through world
        // coordinates. It lies 40 above the cell's origin.
        const at = tag.parent!.toLocal(star.node.toWorld({ x: 0, y: 40 }));
        tag.setPosition(at.x, at.y);
        tag.active = true;
        // The tag shrinks from ten times its size to its own, and payment waits for the end of
        // that.
        tween(tag)
          .set({ scale: 10 })
          .to(0.3, { scale: 1 })
          .call(() => {
            game.mgrTip.showGoldBoomTo(place, this.labelRaward.node.toWorld({ x: 0, y: 0 }), 10);
            this.payOut();
          })
          .start();
      },
      this,
    );
  }
  private payOut(): void {
    const { mgrLottery, mgrTip } = game;
    const from = this.curBonus;
    tween(this.labelRaward.node)
      .over(COUNTS, (part) => {
        // Counts on from what the opened cells have added so far. From 100 to a total of 400, half
        // of the way shows 250. Rounding up keeps the steps whole.
        this.labelRaward.string = formatNumToStr(Math.ceil(from + (this.totalIncome - from) * part));
      })
      .start();
    mgrTip.showMsgTip(`恭喜中奖${formatNumToStr(this.totalIncome)}元`);
    // Payment doesn't wait for the counting above, which is only for show.
    this.pay(scratchedCards);
    this.showWayOut();
    const bMore = mgrLottery.isCanBuyLottery2();
    this.buttonBuy.node.active = bMore;
    this.buttonQuit.node.active = bMore;
  }
  /** Pays when the dialog is closed while the star is still collecting. */
  override onForcedClose(): void {
    // Closing before `bFinish` is set pays nothing here.
    if (this.bFinish) this.pay(scratchedCards);
  }

  onTouchButtonBuy(): void {
    if (this.bClosing) return;
    // The result is either the text to show to the player or an empty answer that lets the
    // purchase go on.
    const refused = game.mgrLottery.whyNot(2);
    if (refused) {
      game.mgrTip.showMsgTip(refused);
      return;
    }
    // Only minutes are asked for here, with a price of 0. The new ticket opens after they have
    // been spent.
    takeTime({ minutes: game.mgrLottery.minutesOf(2), price: 0 }, () => {
      this.closeDialog(true);
      game.mgrLottery.open(2);
    });
  }
}
