/*
 * Runs the screen of the daily challenge. The state lives in mgrChinessChessChallenge, and the
 * dialog only reads it again after each change: `fill` sets new lists when the opponents change,
 * while `refresh` updates the cells already shown after a game. The table cells report back
 * through a shared context, which halts the clock for a game and starts it again afterwards. A
 * watched video brings new opponents by way of a message.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type { vChineseChessChallangeRewardItem } from './vChineseChessChallangeRewardItem';
import type prefab from './vChineseChessChallebgeDailyDialog.prefab';
import type { vChinessChessDailyChallebgeItem } from './vChinessChessDailyChallebgeItem';

const REFRESH = AD_EVENT_DB_ID.kvideo_chinese_chess_refresh_challenge;
/** Id of the opponent 王老板, whose wife asks for him at the window. */
const HUSBAND = 49;
/** Design units that the player's stool rolls. */
const ROLLING_DISTANCE = 260;
/**
 * Indexed by the number of games left. Two is 两, the form used for counting things, so two games
 * give 再赢两盘就领.
 */
const numbers = ['零', '一', '两', '三', '四', '五'];

/** Today's three opponents in 聚贤棋社, and the prize for beating them all. */
export class vChineseChessChallebgeDailyDialog extends dialog<typeof prefab>() {
  private npcs!: ReuseList<string, vChinessChessDailyChallebgeItem>;
  private rewards!: ReuseList<[itemId: number, amount: number], vChineseChessChallangeRewardItem>;

  constructor(context?: DialogContext) {
    super(Object.assign(context ?? {}, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.bTimeLapse = true;
    // Must come before the lists are filled, so that they show today's opponents.
    game.mgrChinessChessChallenge.tryRefreshDailyChallenge();
    const context = {
      // The clock stands still during a game, because the minutes for the game are taken all at once.
      fOnFight: () => {
        this.bTimeLapse = false;
      },
      funRefresh: () => {
        // The clock goes on before the cells and texts are brought up to date.
        this.bTimeLapse = true;
        this.refresh();
        this.rollUp();
      },
    };
    this.npcs = this.nodeList
      .setCreator((cell) => {
        cell.item = cell.addChild(game.mgrDirector.createView('vChinessChessDailyChallebgeItem', context));
      })
      .setSetter((cell, npcId) => (cell.item as vChinessChessDailyChallebgeItem).fillData(npcId as string)) as never;
    // Heads reach beyond the edge of the list.
    this.npcs.setClippingEnabled(false).setTouchScrollEnabled(false);
    // Whether the prize has been taken is asked each time a cell is filled, so refreshing the
    // cells is enough to dim them.
    this.rewards = this.nodeRewardList.setCells(
      'vChineseChessChallangeRewardItem',
      (item: vChineseChessChallangeRewardItem, [itemId, amount]: [number, number]) =>
        item.fillData(itemId, amount, !game.mgrChinessChessChallenge.hasDailyReward()),
    );
    this.buttonAdrefresh.node.active = game.mgrAd.preCheckAdNoCd(REFRESH);
    // Counted only if the button is really shown.
    if (this.buttonAdrefresh.node.active) game.mgrSdk.statisVideoPointEvent(REFRESH, 1);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // The message also comes for videos watched for other purposes, which must not change the
        // opponents.
        if (adEventId !== REFRESH) return;
        game.mgrChinessChessChallenge.refreshNpcInfor();
        // The ids themselves are new, so the list needs new data; refreshing its cells would keep
        // the old ids.
        this.fill();
      },
    });
    Timer.callLoop(1, () => this.tellTime(), this);
    this.fill();
  }

  private fill(): void {
    this.rewards.setDatas(cfg.get_chiness_chess_challenge_reward_db(1)?.reward ?? []);
    const npcs = Object.keys(game.mgrChinessChessChallenge.getAllDailyNpc());
    this.npcs.setDatas(npcs);
    // Object.keys gives text, so the number 49 has to be compared as '49'.
    this.labelWife.string = npcs.includes(String(HUSBAND)) ? '王强！店还开不开了？' : '王强在不在你们这儿？';
    this.tellTime();
    this.tell();
  }
  private refresh(): void {
    this.npcs.refreshActiveCells();
    this.rewards.refreshActiveCells();
    this.tellTime();
    this.tell();
  }
  /** Lets the player's stool roll back to its place after a game. */
  private rollUp(): void {
    // The jump to the left and the roll to the right cancel out: from 722 in the layout the stool
    // starts at 462 and ends at 722 again.
    this.nodeStool.x -= ROLLING_DISTANCE;
    tween(this.nodeStool).by(0.7, { x: ROLLING_DISTANCE }, ease.backOut).start();
  }
  private tellTime(): void {
    this.labelTime.string = game.mgrChinessChessChallenge.getEndTime();
  }
  private tell(): void {
    const { mgrChinessChessChallenge: club } = game;
    const left = club.getLeftToWin();
    this.labelLoyaltyAmount.string = `积分 ${club.getLoyaltyAmount()}`;
    this.buttonObtain.node.active = club.canObtainDailyReward();
    this.nodeLeft.active = !this.buttonObtain.node.active;
    // A number beyond the list of words is shown in digits.
    this.labelLeft.string = club.hasDailyReward() ? '明天换三个人' : `再赢${numbers[left] ?? left}盘就领`;
    this.self.say(club.canObtainDailyReward() ? '都在哭。我也不想的。' : '', left === 0 ? 'happy' : 'smile');
  }

  onTouchButtonAdrefresh(): void {
    const { mgrChinessChessChallenge: club } = game;
    // A prize that is still waiting comes first, then one already taken; the video is started only
    // if neither holds. New opponents therefore can't replace beaten ones before the prize is
    // collected.
    if (club.canObtainDailyReward()) game.mgrTip.showMsgTip('先把奖领了，再换人!');
    else if (club.hasDailyReward()) game.mgrTip.showMsgTip('今天的奖领过了，明天再来!');
    else game.mgrAd.triggerAdEvent(REFRESH, {}, true);
  }
  onTouchButtonObtain(): void {
    game.mgrChinessChessChallenge.tryObtainDailyReward();
    // Dims the prizes now that they are taken, and `tell` then replaces the button with the note
    // about tomorrow.
    this.rewards.refreshActiveCells();
    this.tell();
  }
}
