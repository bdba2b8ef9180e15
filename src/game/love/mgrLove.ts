import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { slot } from '@/zvframework/slot';
import type { ViewName } from '@/zvframework/view/view';
import { marry } from './bride';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';
import { LoveOutings } from './LoveOutings';
import { noLeaflets } from './LovePeople';
import { debugShowScenePick } from './sceneChoice';
import { ENGAGEMENT_CONFIRM_STATE, LOVE_DIALOGUE_EFFECT } from './states';

const { GuDaVuz, QiaoQiYue, TingEr } = LOVER_NPC_ID;
const LEAFLETS_PER_PERSON = 5;
/** Story in which 婷儿 asks the player to carry her flowers. */
const HER_BASKET = 19_025_800;
/** Id of the restaurant where the player's parents eat with the couple. */
const FAMILY_TABLE = 1;
const SEEDS = [
  [9111, 10],
  [9115, 10],
] as const;

/** The last messages of heroines whom the player leaves: rows of `plot_chat_db`. */
const farewells: Record<number, number> = { [QiaoQiYue]: 74, [TingEr]: 75, [GuDaVuz]: 76 };

const mealPrices = (): number[] => Object.values(cfg.get_love_treat_favority_db_map()).map(({ price }) => price);

/**
 * The love stories with three heroines, of which one can become the player's wife. `getLoveStage`, `isInLoveWithNpc`, `getTreatNpcId`, `endTreating`;
 * in conditions `LOVE(18)>=53`, `LOVED`, `APART(18)`, `ENGAGED(18)`.
 * @piece stories
 */
export class mgrLove extends LoveOutings {
  static readonly LOVER_NPC_ID = LOVER_NPC_ID;
  static readonly LOVE_DIALOGUE_EFFECT = LOVE_DIALOGUE_EFFECT;

  static readonly verbs: VerbsOf<
    | 'love.gift'
    | 'love.coax'
    | 'love.flowers'
    | 'love.treat'
    | 'love.family'
    | 'love.dinner'
    | 'love.eat'
    | 'love.goHome'
    | 'love.pay'
    | 'love.send'
    | 'love.answer'
    | 'love.decide'
    | 'love.marry'
  > = {
    'love.gift': { run: (_args, { npcId = 0 }) => void game.mgrDirector.openDialog('vBagDialog', { loverNpcId: npcId }) },
    'love.coax': { bTakesTime: true, run: (_args, { npcId = 0, fOnDone }) => mgrLove.coax(npcId, fOnDone) },
    'love.flowers': {
      bTakesTime: true,
      run: (_args, { fOnDone = () => {} }) =>
        void game.mgrStory.playStory(
          HER_BASKET,
          null,
          null,
          () => void game.mgrDirector.openDialog('vLoveMemoryTinger1Dialog', { fOnDialogClose: () => fOnDone() }),
        ),
    },
    'love.treat': {
      test: () => {
        if (mgrLove.isTreating()) return '一顿一顿来，先把这顿吃了。';
        const least = Math.min(...mealPrices());
        return game.mgrBag.gold < least ? `请人吃饭，最少也得${least}块` : null;
      },
      later: mealPrices,
      run: ({ npc }) => mgrLove.startTreat(npc),
    },
    'love.family': {
      bTakesTime: true,
      minutes: 60,
      run: (_args, { fOnDone = () => {} }) =>
        void game.mgrDirector.openDialog('vRestaurantParentDateDialog', { restaurantId: FAMILY_TABLE, fOnDialogClose: () => fOnDone() }),
    },
    'love.dinner': {
      bTakesTime: true,
      minutes: 60,
      run: ({ view, restaurantId }, { fOnDone = () => {} }) =>
        void game.mgrDirector.openNamed(view, { restaurantId, fOnDialogClose: () => fOnDone() }),
    },
    'love.eat': {
      run({ full, favour }) {
        game.mgrPlot.addFavorability(mgrLove.getTreatNpcId(), favour);
        mgrLove.endTreating(full);
      },
    },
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
    mgrLove.fedNpcId = 0;
    mgrLove.rebuildConfig();
    mgrLove.show(() => mgrLove.tables);
    slot.every(1, () => mgrLove.tryUpdate());
    slot.on(mgrLove, {
      [MESSAGE.SIDE_QUEST_REWARD]: (step) => mgrLove.onSideQuestReward(step),
      [MESSAGE.PLOT_TASK_UNLOCK]: () => mgrLove.fixBugFlyer(),
      // The player has found the heroine again
      MSG_RESET_STATE: () => mgrLove.comeBack(GuDaVuz),
      MSG_RESET_QIYUE_STATE: () => mgrLove.comeBack(QiaoQiYue),
    });
  }
  static override onStart(): void {
    mgrLove.loadDefault();
    // Restaurants depend on which houses stand, and that has been loaded by now.
    mgrLove.loadRestaurants();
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
    mgrLove.fedNpcId = 0;
    // Ends the job with leaflets, because it keeps the player from tasks and phone.
    if (mgrLove.isLeafleting()) mgrLove.putDownLeaflets();
    mgrLove.refreshMoods();
  }

  // ——— presents

  /** Gives the heroine a present from the bag, and plays her answer. */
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

  /** Gives the player 婷儿's seeds when they are a couple. */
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
  /** Gives the player the leaflets for a task under way that needs them. */
  static fixBugFlyer(): void {
    if (mgrLove.isLeafleting()) return;
    cfg.forDb_base_task_db((_id, { id, exeMsg, param }) => {
      if (exeMsg !== 'MSG_END_HANDOUT_FLYER') return;
      const state = game.mgrTask.getBaseTaskState(id);
      console.log('fixBugFlyer flyer baseTaskId:', id, ',state:', state);
      if (state !== E_TASK_STATE.Executing) return;
      console.log('fixBugFlyer flyer 开启传单任务:', param);
      mgrLove.startFlyerWork(Number.parseInt(String(param), 10) || 0);
    });
  }
  /** Counts leaflets: a passer-by takes a handful, the bin gets them one by one. */
  static countFlyer(how: 'finish' | 'discard'): void {
    const work = mgrLove.record.flyerWorkInfo;
    if (!mgrLove.isLeafleting() || work.leftPaper <= 0) return;
    const papers = Math.min(work.leftPaper, how === 'finish' ? LEAFLETS_PER_PERSON : 1);
    work.leftPaper -= papers;
    work[`${how}Paper`] += papers;
    if (work.leftPaper === 0) mgrLove.endFlyerWork();
    mgrLove.saveRecord();
  }
  /** Ends the job with leaflets. Those in the bin cost the heroine's trust. */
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

  // ——— payments and presents allowed once a day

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

  // ——— the engagement

  /** Whether the heroine's story has reached the engagement. */
  static isEngagementReached(npcId: number): boolean {
    const info = mgrLove.getLoverInfo(npcId);
    const due = Object.values(cfg.get_love_progress_db_map()).findLast((row) => row.npcId === npcId && row.tag === 'ENGAGEMENT_CONFIRM');
    if (!info || !due || info.bBreaking || mgrLove.isDisappeared(npcId)) return false;
    return info.stage > due.stageId || (info.stage === due.stageId && info.progress >= due.progress);
  }
  /** Tells the player once that they can propose. `npcId`: only to this heroine; without it, to any. */
  static tryShowEngagementConfirmDialog(npcId?: number): boolean {
    const due = Object.values(cfg.get_plot_npc_db_map()).find(
      ({ id }) => (npcId ?? id) === id && mgrLove.getEngagementConfirmState(id) === ENGAGEMENT_CONFIRM_STATE.NONE && mgrLove.isEngagementReached(id),
    );
    if (!due || mgrLove.getFinalLoverId()) return false;
    game.mgrDirector.openDialog('vLoveEngagementTipDialog', { npcId: due.id });
    return true;
  }
  /** Whether a proposal is possible and still to be made. */
  static haveLoveTip(): boolean {
    if (mgrLove.getFinalLoverId()) return false;
    return mgrLove
      .getLovers()
      .some(([npcId, { engagementConfirmState }]) => engagementConfirmState === ENGAGEMENT_CONFIRM_STATE.TIPED && mgrLove.isEngagementReached(npcId));
  }

  // ——— the end of a love story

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
    // The player can then choose another heroine on the phone.
    if (mgrLove.record.heartGirlNpcId === npcId) mgrLove.record.heartGirlNpcId = 0;
    mgrLove.record.makeUpInfo[npcId] = game.mgrGameTimer.getCurDayIndex();
    mgrLove.letGo(npcId);
    if (npcId === TingEr) game.mgrLoveBank.payOut('his');
    return true;
  }
  /** Returns the last message of a heroine whom the player leaves. */
  static getBreakChatId(npcId: number): number {
    return farewells[npcId] ?? 0;
  }
  /** Lets the heroine leave the town without a goodbye. */
  static disappear(npcId: number): void {
    if (!mgrLove.getLoverInfo(npcId)) return;
    if (!mgrLove.record.disappeared.includes(npcId)) mgrLove.record.disappeared.push(npcId);
    mgrLove.letGo(npcId);
  }
  static comeBack(npcId: number): void {
    mgrLove.record.disappeared = mgrLove.record.disappeared.filter((id) => id !== npcId);
    mgrLove.catchUp(npcId);
    mgrLove.saveRecord();
  }
  /** Drops all that was going on with the heroine: her event, her leaflets and her meal. */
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
    /** Asks a heroine along to a meal. */
    'love.treat': { npc: number };
    /** Gives the heroine a present from the bag. */
    'love.gift': { who?: string };
    /** `love.coax`: a talk after a quarrel. `love.flowers`: 婷儿's round with her basket. Both count as done only at their end. */
    'love.coax': { who?: string };
    'love.flowers': { who?: string };
    /** A meal of the couple with the player's parents, which counts as done only at its end. */
    'love.family': { who?: string };
    /** A dinner with the heroine in the dialog `view`, which counts as done only at its end. */
    'love.dinner': { view: ViewName; restaurantId: number };
    /**
     * Ends the meal: the player gets fullness, and the heroine likes them better. This happens when the bill is paid, so that it isn't lost if the
     * page is closed during her last line.
     */
    'love.eat': { full: number; favour: number };
    'love.goHome': { who?: string };
    /** 元 for the workshop of 七月's family, once a day. */
    'love.pay': { amount: number };
    'love.send': { optionId: number };
    /** `love.answer`: the player's answer whether the two are a couple. `love.decide`: the player says yes after an earlier no. */
    'love.answer': { npc: number; yes: boolean };
    'love.decide': { npc: number };
    /** Goes to the registry office with the fiancée. */
    'love.marry': { who?: string };
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrLove: typeof mgrLove;
  }
}
