import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { slot } from '@/zvframework/slot';
import { marry } from './bride';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';
import { LoveOutings } from './LoveOutings';
import { noLeaflets } from './LovePeople';
import { debugShowScenePick } from './sceneChoice';
import { ENGAGEMENT_CONFIRM_STATE, LOVE_DIALOGUE_EFFECT } from './states';

const { GuDaVuz, QiaoQiYue, TingEr } = LOVER_NPC_ID;
const A_HANDFUL = 5;
const SEEDS = [
  [9111, 10],
  [9115, 10],
] as const;

/** Her answers when it is over: rows of `plot_chat_db`. */
const farewells: Record<number, number> = { [QiaoQiYue]: 74, [TingEr]: 75, [GuDaVuz]: 76 };

/**
 * Three people who matter: the player may come close to each of them, and belong to one. `getLoveStage`, `isInLoveWithNpc`, `getTreatNpcId`,
 * `endTreating`; in conditions `LOVE(18)>=53`, `LOVED`, `APART(18)`, `ENGAGED(18)`.
 * @piece stories
 */
export class mgrLove extends LoveOutings {
  static readonly LOVER_NPC_ID = LOVER_NPC_ID;
  static readonly LOVE_DIALOGUE_EFFECT = LOVE_DIALOGUE_EFFECT;

  static readonly verbs: VerbsOf<
    'love.gift' | 'love.coax' | 'love.treat' | 'love.eat' | 'love.goHome' | 'love.pay' | 'love.send' | 'love.answer' | 'love.decide' | 'love.marry'
  > = {
    'love.gift': { run: (_args, { npcId = 0 }) => void game.mgrDirector.openDialog('vBagDialog', { loverNpcId: npcId }) },
    'love.coax': { run: (_args, { npcId = 0 }) => mgrLove.coax(npcId) },
    'love.treat': {
      test: () => (mgrLove.isTreating() ? '一顿一顿来，先把这顿吃了。' : null),
      later: () => Object.values(cfg.get_love_treat_favority_db_map()).map(({ price }) => price),
      run: (_args, { npcId = 0 }) => mgrLove.startTreat(npcId),
    },
    'love.eat': { run: ({ full }) => mgrLove.endTreating(full) },
    'love.goHome': { run: () => mgrLove.endTreating(0) },
    'love.pay': { price: ({ amount }) => amount, test: ({ amount }) => mgrLove.whyNotPay(amount), run: ({ amount }) => mgrLove.payQiYue(amount) },
    'love.send': {
      test: ({ optionId }) => (mgrLove.isOptionSendToday(optionId) ? '今天带过了，明天再来!' : null),
      run: ({ optionId }) => mgrLove.optionSend(optionId),
    },
    'love.answer': { run: ({ npc, yes }) => mgrLove.answer(npc, yes) },
    'love.decide': { run: ({ npc }) => mgrLove.decide(npc) },
    'love.marry': { run: marry },
  };

  // ——— loading

  static override onLoad(): void {
    mgrLove.loadRecord();
    mgrLove.rebuildConfig();
    mgrLove.show(() => mgrLove.tables);
    mgrLove.loadRestaurants();
    slot.every(1, () => mgrLove.tryUpdate());
    slot.on(mgrLove, {
      [MESSAGE.SIDE_QUEST_REWARD]: (step) => mgrLove.onSideQuestReward(step),
      [MESSAGE.PLOT_TASK_UNLOCK]: () => mgrLove.fixBugFlyer(),
      // The end of the road to each of them
      MSG_RESET_STATE: () => mgrLove.comeBack(GuDaVuz),
      MSG_RESET_QIYUE_STATE: () => mgrLove.comeBack(QiaoQiYue),
    });
  }
  static override onStart(): void {
    mgrLove.loadDefault();
    if (mgrLove.dropForeignEvent(QiaoQiYue)) mgrLove.record.bFixBugQiaoQiYue1 = true;
    if (mgrLove.dropForeignEvent(TingEr)) mgrLove.record.bFixBugTingEr1 = true;
    mgrLove.saveRecord();
    game.mgrPlot.loadResetLoverInfos();
    mgrLove.fixBugFlyer();
  }
  private static dropForeignEvent(npcId: number): boolean {
    const info = mgrLove.getLoverInfo(npcId);
    if (!info?.curEventId || mgrLove.tables.event2NpcId.get(info.curEventId) === npcId) return false;
    info.curEventId = 0;
    return true;
  }
  static tryUpdate(): void {
    mgrLove.updateLines();
  }
  static enterNextDay(): void {
    if (mgrLove.isTreating()) mgrLove.endTreating(0);
    // Leaflets keep him from his tasks and his phone: by night she takes back what is left, and is not cross.
    if (mgrLove.isLeafleting()) mgrLove.putDownLeaflets();
    mgrLove.refreshMoods();
  }

  // ——— presents

  /** Out of the bag into her hands; she says what she thinks of it. */
  static present(npcId: number, itemId: number): void {
    const storyId = mgrLove.sendNpcGift(npcId, itemId);
    if (!storyId) {
      console.error('错误: 没有找到剧情id');
      return;
    }
    game.mgrPlot.addFavorability(npcId, mgrLove.getLoverInfo(npcId)!.giftScore);
    game.mgrStory.playStory(storyId);
  }
  static tryTingerCompensate(): boolean {
    const { record } = mgrLove;
    if (record.bTingerCompensate) return false;
    game.mgrTip.alertPrompt('她的馈赠', '主角与婷儿的恋爱获得了新的进展，这些种子或许用的到呢', '收 下', () => {
      if (record.bTingerCompensate) return;
      record.bTingerCompensate = true;
      mgrLove.saveRecord();
      for (const seed of SEEDS) game.mgrBag.giveAndShow([seed]);
    });
    return true;
  }

  /** When the two belong together she turns out her pockets. */
  static tryGiveSeeds(): void {
    if (mgrLove.isInLoveWithNpc(TingEr)) mgrLove.tryTingerCompensate();
  }

  // ——— leaflets

  static getLeftFlyerAmount(): number {
    return mgrLove.record.flyerWorkInfo.leftPaper;
  }
  static startFlyerWork(leftPaper: number): void {
    Object.assign(mgrLove.record.flyerWorkInfo, noLeaflets, { npcId: GuDaVuz, leftPaper });
    mgrLove.saveRecord();
  }
  /** Gives the leaflets for a step that wants them handed out. */
  static fixBugFlyer(): void {
    if (mgrLove.isLeafleting()) return;
    cfg.forDb_base_task_db((_id, { id, exeMsg, param }) => {
      if (exeMsg === 'MSG_END_HANDOUT_FLYER' && game.mgrTask.getBaseTaskState(id) === E_TASK_STATE.Executing)
        mgrLove.startFlyerWork(Number.parseInt(String(param), 10) || 0);
    });
  }
  /** Counts leaflets: a taker takes some along for his neighbours; into the bin they go one by one. */
  static countFlyer(how: 'finish' | 'discard'): void {
    const work = mgrLove.record.flyerWorkInfo;
    if (!mgrLove.isLeafleting() || work.leftPaper <= 0) return;
    const papers = Math.min(work.leftPaper, how === 'finish' ? A_HANDFUL : 1);
    work.leftPaper -= papers;
    work[`${how}Paper`] += papers;
    if (work.leftPaper === 0) mgrLove.endFlyerWork();
    mgrLove.saveRecord();
  }
  /** She knows the street: what went into the bin, somebody has seen. */
  private static endFlyerWork(): void {
    const { npcId, finishPaper, discardPaper } = mgrLove.record.flyerWorkInfo;
    game.mgrPlot.addTrust(npcId, discardPaper > finishPaper ? -2 : discardPaper > 0 ? 0 : 2);
    mgrLove.putDownLeaflets();
  }
  private static putDownLeaflets(): void {
    const { leftPaper, finishPaper, discardPaper } = mgrLove.record.flyerWorkInfo;
    Object.assign(mgrLove.record.flyerWorkInfo, noLeaflets);
    game.mgrTask.commitData('MSG_END_HANDOUT_FLYER', finishPaper, String(leftPaper + finishPaper + discardPaper));
  }

  // ——— what is due every day

  private static whyNotPay(amount: number): string | null {
    if (game.mgrBag.gold < amount) return '余额不足!';
    return mgrLove.record.payQiYueDayIndex === game.mgrGameTimer.getCurDayIndex() ? '今天已经交过了!' : null;
  }
  static payQiYue(amount: number): void {
    const refusal = mgrLove.whyNotPay(amount);
    if (refusal) {
      game.mgrTip.showMsgTip(refusal);
      return;
    }
    game.mgrBag.charge(amount, ITEM_REASON_DB_ID.qiyuePaid);
    mgrLove.record.payQiYueDayIndex = game.mgrGameTimer.getCurDayIndex();
    game.mgrTask.commitData('MSG_PAY_QIYUE', 1);
    mgrLove.saveRecord();
  }
  static optionSend(optionId: number): void {
    game.mgrTask.commitData('MSG_SEND_ITEM', 1, String(optionId));
    const dayIndex = game.mgrGameTimer.getCurDayIndex();
    const { optionSendInfo } = mgrLove.record;
    const optionIds = optionSendInfo?.dayIndex === dayIndex ? optionSendInfo.optionIds : [];
    mgrLove.record.optionSendInfo = { dayIndex, optionIds: [...new Set([...optionIds, optionId])] };
    mgrLove.saveRecord();
  }
  static isOptionSendToday(optionId: number): boolean {
    const { optionSendInfo } = mgrLove.record;
    return optionSendInfo?.dayIndex === game.mgrGameTimer.getCurDayIndex() && optionSendInfo.optionIds.includes(optionId);
  }

  // ——— for a whole life

  /** Their line has come to where she can be asked. */
  static isEngagementReached(npcId: number): boolean {
    const info = mgrLove.getLoverInfo(npcId);
    const due = Object.values(cfg.get_love_progress_db_map()).findLast((row) => row.npcId === npcId && row.tag === 'ENGAGEMENT_CONFIRM');
    if (!info || !due || info.bBreaking || mgrLove.isDisappeared(npcId)) return false;
    return info.stage > due.stageId || (info.stage === due.stageId && info.progress >= due.progress);
  }
  /** Tells once that it can be said. Without a name everybody is thought of. */
  static tryShowEngagementConfirmDialog(npcId?: number): boolean {
    const due = Object.values(cfg.get_plot_npc_db_map()).find(
      ({ id }) => (npcId ?? id) === id && mgrLove.getEngagementConfirmState(id) === ENGAGEMENT_CONFIRM_STATE.NONE && mgrLove.isEngagementReached(id),
    );
    if (!due || mgrLove.getFinalLoverId()) return false;
    game.mgrDirector.openDialog('vLoveEngagementTipDialog', { npcId: due.id });
    return true;
  }
  /** Somebody still waits for an answer. */
  static haveLoveTip(): boolean {
    if (mgrLove.getFinalLoverId()) return false;
    return mgrLove
      .getLovers()
      .some(([npcId, { engagementConfirmState }]) => engagementConfirmState === ENGAGEMENT_CONFIRM_STATE.TIPED && mgrLove.isEngagementReached(npcId));
  }

  // ——— the end of it

  static canBreak(npcId: number): boolean {
    return mgrLove.isInLoveWithNpc(npcId);
  }
  static tryBreaking(npcId: number): boolean {
    const info = mgrLove.getLoverInfo(npcId);
    if (!info) return false;
    if (info.engagementConfirmState === ENGAGEMENT_CONFIRM_STATE.FINISHED || mgrLove.getFinalLoverId() === npcId)
      return game.mgrTip.refuse('此生已经决定了是你！');
    if (!mgrLove.canBreak(npcId) || info.bBreaking) return false;
    info.bBreaking = true;
    // His heart is free for somebody else.
    if (mgrLove.record.heartGirlNpcId === npcId) mgrLove.record.heartGirlNpcId = 0;
    mgrLove.record.makeUpInfo[npcId] = game.mgrGameTimer.getCurDayIndex();
    mgrLove.letGo(npcId);
    if (npcId === TingEr) game.mgrLoveBank.payOut('his');
    return true;
  }
  /** The message with which it ends. */
  static getBreakChatId(npcId: number): number {
    return farewells[npcId] ?? 0;
  }
  /** She goes away without a goodbye. */
  static disappear(npcId: number): void {
    if (!mgrLove.getLoverInfo(npcId)) return;
    if (!mgrLove.isDisappeared(npcId)) mgrLove.record.disappeared.push(npcId);
    mgrLove.letGo(npcId);
  }
  static comeBack(npcId: number): void {
    mgrLove.record.disappeared = mgrLove.record.disappeared.filter((id) => id !== npcId);
    mgrLove.saveRecord();
  }
  /** Nothing that the two were at goes on. */
  private static letGo(npcId: number): void {
    mgrLove.dropEvent(mgrLove.getLoverInfo(npcId)!);
    if (mgrLove.record.flyerWorkInfo.npcId === npcId) Object.assign(mgrLove.record.flyerWorkInfo, noLeaflets);
    mgrLove.forgetTreat(npcId);
    mgrLove.saveRecord();
  }

  // ——— for developers

  static readonly debugShowScenePick = debugShowScenePick;
  static _debugSetLoveStage(npcId: number, stage: number): void {
    const info = mgrLove.getLoverInfo(npcId);
    if (!info || !mgrLove.tables.loverProgressConfigs[npcId]?.[stage]) return;
    mgrLove.dropEvent(info);
    Object.assign(info, { stage, progress: 1, lastEventRefreshTime: 0, consumeEventCount: 0, accompanyEventCount: 0 });
    mgrLove.saveRecord();
    game.mgrPlot.loadResetLoverInfos();
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** Deeds with the person who is spoken to: a gift out of the bag, an open ear, an invitation to eat, the meal, the way back to her door. */
    'love.gift': { who?: string };
    'love.coax': { who?: string };
    'love.treat': { who?: string };
    'love.eat': { full: number };
    'love.goHome': { who?: string };
    /** 元 for the workshop of 七月's family, once a day. */
    'love.pay': { amount: number };
    'love.send': { optionId: number };
    /** To whoever asks whether the two belong together; and later on, by oneself. */
    'love.answer': { npc: number; yes: boolean };
    'love.decide': { npc: number };
    /** To the registry, with whoever he has promised his life. */
    'love.marry': { who?: string };
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrLove: typeof mgrLove;
  }
}
