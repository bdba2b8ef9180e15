/*
 * Runs the full board on top of `BoardMenus`, which handles tabs and notes. This class adds the
 * contest behind the second tab, whose state depends on the server's time and the ranking, and two
 * presents: a coupon below the notes and a gift for opening the fourth. What the player already
 * owns decides whether a present is given, so no flag is kept here.
 */
import { cfg } from '@/cfg';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { TableDate } from '@/zvframework/tableDate';
import { board, type Menu } from '../BoardMenus';
import type prefab from './vBulletinBoard.prefab';

const COUPON = 9006;
const HALF_HAIR = 9009;
const WEDDING_GIFT = 10002727;

/**
 * Joins the first three parts of each date: [2026, 12, 1] and [2026, 12, 7] become
 * "2026.12.1-2026.12.7".
 */
const daysOf = (from: TableDate, to: TableDate): string => [from, to].map((date) => date.slice(0, 3).join('.')).join('-');

/** The town's bulletin board: notices, a contest, and sometimes a gift below the last note. */
export class vBulletinBoard extends board<typeof prefab>() {
  override readonly menus: readonly Menu[] = [
    [
      ['居民委托', 'nodeContent12'],
      ['永兴之光', 'nodeContent11'],
      ['永兴新区', 'nodeContent13'],
      ['结婚新规', 'nodeContent14'],
    ],
    [],
  ];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    MsgHandler.registerListeners(this, {
      MSG_RECEIVE_SEASON_REWARD: this.refreshRewardBtn,
      SDK_GET_RANK_USER_INFO_RESULT: this.refreshRewardBtn,
    });
    this.showHalfHair();
  }
  protected override countOf(itemId: number): number {
    return game.mgrBag.getItemAmount(itemId);
  }

  /**
   * The contest page isn't in `menus`, so the base class never shows or hides it. The second menu
   * is empty, which makes the base hide all notes and their pages.
   */
  protected override refreshShowContent(): void {
    super.refreshShowContent();
    const contest = this.level1SelectIdx === 1;
    // The page's old state is read before it changes, so the time is asked for when the contest
    // comes into view, not on each tap of its tab.
    if (contest && !this.nodeContent21.active) this.showSeason();
    this.nodeContent21.active = contest;
  }

  // ——— the contest

  private showSeason(): void {
    // The answer may arrive after the board was closed, hence the check of `isValid` before any
    // node is touched. Without a time, a season or its row of dates, the default text is shown.
    game.mgrGameTimer.getServerTime((time) => {
      if (!this.isValid) return;
      const season = time ? game.mgrRank.getCurSeasonInfo() : null;
      const dates = season && cfg.get_season_time_db(season.seasonId);
      this.nodeChallengeDefault.active = !dates;
      this.nodeChallenge.active = Boolean(dates);
      if (!dates) return;
      const running = game.mgrRank.isInSeason();
      this.labelChallengeTime.string = running
        ? `挑战时间:${daysOf(dates.seasonStartDate, dates.seasonEndDate)}`
        : `领奖时间:${daysOf(dates.rewardStartDate, dates.rewardEndDate)}`;
      // Joining is offered only while the season runs; the reward button follows its own period.
      this.buttonTakePart.node.active = running;
      this.buttonReward.node.active = game.mgrRank.isInRewarding();
      this.refreshRewardBtn();
    }, true);
  }
  /**
   * Runs from `showSeason` and again when a reward or ranking message arrives, so it can be called
   * with no season, and then leaves the button alone.
   */
  refreshRewardBtn(): void {
    if (!game.mgrRank.getCurSeasonInfo()) return;
    const taken = game.mgrRank.isGotSeasonReward();
    this.labelReward.string = taken ? '已领取' : '领取奖励';
    // Only players with a place in the ranking get a reward.
    lookLike(this.buttonReward, !taken && game.mgrRank.getMyRankInfoHandled() ? 'ok' : 'off');
  }
  onTouchButtonTakePart(): void {
    game.mgrGameTimer.startChallenge();
  }
  onTouchButtonReward(): void {
    game.mgrRank.tryReceiveCurSeasonReward();
  }
  onTouchButtonRank(): void {
    game.mgrDirector.openDialog('vRankListDialog');
  }

  // ——— the gift below the last notice

  private showHalfHair(): void {
    // The hairstyle is checked as well as the bag, so a player who has it isn't offered the coupon
    // again once the bag holds none.
    this.buttonHalfHair.node.active = game.mgrBag.getItemAmount(COUPON) === 0 && !game.mgrHaircut.isTakedHairStyleId(HALF_HAIR);
  }
  onTouchButtonHalfHair(): void {
    // Counted again at the tap, so a repeated tap can't add a second coupon.
    if (game.mgrBag.getItemAmount(COUPON) === 0) {
      game.mgrBag.addItemAmount(COUPON, 1, '');
      game.mgrTip.addGotItemTip(COUPON, 1);
    }
    this.buttonHalfHair.node.active = false;
  }
  onTouchButtonLeftMenu4(): void {
    this.selectLevel2Menu(3);
    // The warehouse counts too; otherwise storing the gift there would earn another one.
    if (game.mgrItems.getItemAmountIncludeWarehouse(WEDDING_GIFT) > 0) return;
    game.mgrItems.addItemAmount(WEDDING_GIFT, 1, '');
    game.mgrTip.addGotItemTip(WEDDING_GIFT, 1);
  }

  override onTouchButtonTrust(): void {
    // While the town is closed, only a tip appears and the board stays open, because closing it is
    // part of the base method.
    if (game.mgrCataclysm.isTownClosed()) game.mgrTip.showMsgTip('灾后重建中，暂不开放！');
    else super.onTouchButtonTrust();
  }
}
