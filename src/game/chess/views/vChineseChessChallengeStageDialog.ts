/*
 * Shows the opponents of the current stage, starts games against them and redraws from the
 * manager's state. Loading refreshes the stage, sets up both lists and the listener for videos,
 * and calls `fill` last, because `fill` needs the lists. An opponent's cell gets two callbacks,
 * and both go through `takeTime`. One starts the game directly; the other notes the opponent in
 * `again` and leaves the start to the message that the video succeeded.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { howMany } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { GAME_MINUTES } from '../gameMinutes';
import { PLAYER, STAGE_POOL_SIZES } from '../mgrChinessChessChallenge';
import type { vChineseChessChallengeHeadIcon } from './vChineseChessChallengeHeadIcon';
import type prefab from './vChineseChessChallengeStageDialog.prefab';
import type { vChinessChessChallebgeItem } from './vChinessChessChallebgeItem';

const AGAIN = AD_EVENT_DB_ID.kvideo_chinese_chess_repetition_challenge;
/**
 * Must be an id without a row in the challenge table: the icon then finds no head and shows the
 * wiped place.
 */
const WIPED = -1;

/** The ladder of 聚贤棋社: the opponents of this stage, and a blackboard with all who are left. */
export class vChineseChessChallengeStageDialog extends dialog<typeof prefab>() {
  private npcs!: ReuseList<string, vChinessChessChallebgeItem>;
  private pool!: ReuseList<number, vChineseChessChallengeHeadIcon>;
  /** Number of the opponent whom a video lets the player play again; 0: none. */
  private again = 0;

  constructor(context?: DialogContext) {
    super(Object.assign(context ?? {}, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // Comes before `fill`, which reads the opponents and the pool of the refreshed stage.
    game.mgrChinessChessChallenge.tryRefreshStageInfor();
    const fight = (npcId: number) => game.mgrChinessChessChallenge.tryBeginCurStageChallenge(npcId, () => this.fill());
    const context = {
      funFight: (npcId: number) => takeTime({ minutes: GAME_MINUTES, price: 0 }, () => fight(npcId)),
      funFightByAd: (npcId: number) => {
        takeTime({ minutes: GAME_MINUTES, price: 0 }, () => {
          // Noted before the video is triggered, so the listener finds the opponent however soon
          // the success message comes.
          this.again = npcId;
          game.mgrAd.triggerAdEvent(AGAIN, {}, true);
        });
      },
    };
    this.npcs = this.nodeList
      .setCreator((cell) => {
        cell.item = cell.addChild(game.mgrDirector.createView('vChinessChessChallebgeItem', context));
      })
      .setSetter((cell, npcId) => (cell.item as vChinessChessChallebgeItem).fillData(npcId as string)) as never;
    this.npcs.setClippingEnabled(false).setTouchScrollEnabled(false);
    this.pool = this.nodePool.setCells('vChineseChessChallengeHeadIcon', (item: vChineseChessChallengeHeadIcon, npcId: number) =>
      item.fillData(npcId),
    );
    this.pool.setTouchScrollEnabled(false);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // Other videos send this message too, hence the test of the id. `again` is cleared
        // afterwards, so a second message can't start the same game twice.
        if (adEventId === AGAIN && this.again) fight(this.again);
        this.again = 0;
      },
    });
    this.fill();
  }
  private fill(): void {
    const { mgrChinessChessChallenge: club } = game;
    this.npcs.setDatas(club.getStageNpcs());
    // Opponents whom the player has beaten disappear at once.
    const left = club.isChampion() ? [] : club.getPool().filter((npcId) => !club.isBeaten(npcId));
    // Keeps the blackboard at one size while opponents drop out. If the first stage had 15 places
    // and 6 opponents were left, the player would be followed by 6 faces and 9 wiped places. For a
    // champion `left` is empty, so all places after the player's are wiped.
    this.pool.setDatas([PLAYER, ...left, ...Array.from({ length: STAGE_POOL_SIZES[0] - left.length }, () => WIPED)]);
    this.labelState.string = this.tell();
  }
  private tell(): string {
    const { mgrChinessChessChallenge: club } = game;
    // Tested first, so a champion gets this text even if the current stage also counts as passed.
    if (club.isChampion()) return '擂主是你。黑板归段老师擦。';
    if (club.isCurStageSuccess()) return '这轮过了。新名单隔天写，先去找段老师。';
    const left = club.getStageLeftToWin();
    // Stages count from 0: stage 0 reads 第一轮 and stage 3 reads 第四轮, the last one with a numeral
    // here.
    return `第${'一二三四'[club.getStage()]}轮，再赢${howMany(left)}盘就过`;
  }
}
