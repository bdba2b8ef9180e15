import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { isOneDay } from '@/zvframework/tools/texts';
import { ButtonUnlocks } from './ButtonUnlocks';
import { PlayerLook } from './PlayerLook';

type Items = [itemId: number, amount: number][];

const SIDE_BAR = { notYet: 0, canTake: 1, taken: 2 } as const;
const SIDE_BAR_GOLD = 500;
/** By the bride: her own two dresses. */
const weddingDresses: Record<number, readonly [usual: number, second: number]> = {
  4: [10_000_235, 10_000_239],
  11: [10_000_233, 10_000_237],
  18: [10_000_234, 10_000_238],
};

/** "itemId,amount|itemId,amount": what can be read of it, and is a thing of this game. */
function readReward(text: string): Items {
  return text.split('|').flatMap((pair) => {
    const [itemId = Number.NaN, amount = Number.NaN] = pair.split(',').map((part) => Number.parseInt(part, 10));
    return cfg.get_item_template_db(itemId) && amount > 0 ? [[itemId, amount]] : [];
  });
}

/** What the player is given or told once. */
export abstract class SmallRewards extends ButtonUnlocks {
  private static lastGridAdTime = 0;
  private static testScore = 0;

  protected static loadRewards(): void {
    SmallRewards.testScore = 0;
    slot.on(SmallRewards, {
      SDK_LAUNCH_REWARD_RESULT: ({ code }: { code?: number }) => {
        if (code === 1 && PlayerLook.record.douyinSideState === SIDE_BAR.notYet) SmallRewards.setDouyinSideState(SIDE_BAR.canTake);
      },
    });
  }

  // ——— the host and its channel

  /** The tip on the notice board may bring something: each tip once. */
  static obtainTipReward(): void {
    const { record } = PlayerLook;
    const index = SmallRewards.getCopIndex();
    if (record.curNoticeIndex === index) return;
    record.curNoticeIndex = index;
    PlayerLook.saveRecord();
    const itemInfos = readReward(game.mgrCop.getArrCopByIndex(COP_DB_ID.knotice_board_tip, 1) ?? '');
    for (const [itemId, amount] of itemInfos) game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos, bShowButton: itemInfos.length === 0 });
  }
  /** Number of the tip that hangs there now. */
  static getCopIndex(): number {
    return Number.parseInt(game.mgrCop.getArrCopByIndex(COP_DB_ID.knotice_board_tip, 0) ?? '', 10) || 0;
  }

  /** Until a channel sends its players here straight from a film. */
  static isDouyinZhitouAd(): boolean {
    return false;
  }
  /** Until bicycles can be had by the month. */
  static isBycycleVip(): boolean {
    return false;
  }

  static getDouyinSideState(): number {
    return PlayerLook.record.douyinSideState;
  }
  private static setDouyinSideState(state: number): void {
    PlayerLook.record.douyinSideState = state;
    PlayerLook.saveRecord();
    MsgHandler.sendMsg('MSG_DOUYIN_SIDE_STATE_REFRESH');
  }
  /** For those who started the game from the side bar of its host. */
  static doTakeDouyinSideReward(): boolean {
    const state = SmallRewards.getDouyinSideState();
    if (state === SIDE_BAR.notYet) game.mgrTip.showMsgTip('请先按步骤重新进入游戏');
    if (state !== SIDE_BAR.canTake) return false;
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, SIDE_BAR_GOLD, '');
    SmallRewards.setDouyinSideState(SIDE_BAR.taken);
    game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_GOLD, SIDE_BAR_GOLD);
    return true;
  }

  static tryShowBanCloudTip(): void {
    const { mgrSdk, mgrTip } = game;
    const missing = !mgrSdk.isSupportCloudStorage() || mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_ban_upload_cloud) === 1;
    if (PlayerLook.record.bShowedBanCloudTip || !missing || mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_show_no_cloud_tip) !== 1) return;
    PlayerLook.record.bShowedBanCloudTip = true;
    PlayerLook.saveRecord();
    mgrTip.alertPrompt(
      '提示',
      '因部分原因\u00A0，目前该渠道已取消\u00A0【云存档功能】和【排行榜功能】。请各位保护好自己的存档，慎重卸载或清除自己的游戏。给大家造成的不便，我们深感抱歉。',
      '确定',
    );
  }

  /** Other games, where no video can be offered. */
  static tryAddGridAdHotGame(parent: Node, adEventId: string, context: object = {}): boolean {
    const now = platform.ticks() / 1000;
    const gap = game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kgridAdCd_hotGame);
    if (game.mgrAd.preCheckCanTriggerAdEvent(adEventId) || now - SmallRewards.lastGridAdTime < gap) return false;
    SmallRewards.lastGridAdTime = now;
    parent.addChild(game.mgrDirector.createView('vGridAd', { ...context }));
    return true;
  }

  // ——— in town

  /** Of the last paper with which the player looked for work; forgotten when the game is closed. */
  static getTestScore(): number {
    return SmallRewards.testScore;
  }
  static setTestScore(score: number): void {
    SmallRewards.testScore = score;
  }

  static addTodayChessCount(): void {
    const { record } = PlayerLook;
    const now = game.mgrGameTimer.getCurTime();
    if (!isOneDay(record.lastChessRefreshTime, now)) Object.assign(record, { todayChessCount: 0, lastChessRefreshTime: now });
    record.todayChessCount++;
    PlayerLook.saveRecord();
  }
  /** One of the boards on which a game of chess begins, each as often as the others. */
  static randomOneChessIndex(count: number): number {
    const used = PlayerLook.record.chessUsedIndex;
    const boards = Array.from({ length: count }, (_, board) => board);
    const least = Math.min(...boards.map((board) => used[board] ?? 0));
    const board = randomOne(boards.filter((one) => (used[one] ?? 0) === least)) ?? 0;
    used[board] = (used[board] ?? 0) + 1;
    PlayerLook.saveRecord();
    return board;
  }

  /** 1 or 2; 0 before anything was chosen. */
  static getWeddingDressType(): number {
    return PlayerLook.record.weddingDressType;
  }
  static receieveWeddingDressReward(): void {
    const dress = weddingDresses[game.mgrLove.getLoverNpcId()]?.[SmallRewards.getWeddingDressType() === 2 ? 1 : 0];
    if (!dress || game.mgrBag.getItemAmountIncludeWarehouse(dress) > 0) return;
    game.mgrBag.addItemAmount(dress, 1, '');
    game.mgrTip.addGotItemTip(dress, 1);
  }
}
