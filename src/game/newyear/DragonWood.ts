import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { E_TASK_STATE } from '@/zvframework/Const';
import { feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { serverNow } from './NewYear';
import { rebateFor } from './rebate';
import { ALL_SCORE_RANK_ID, ALL_SCORE_USER_ID, TownProgress } from './TownProgress';

const WOOD = ItemConst.ITEM_ID_DRAGON_WOOD;
/** Most wood of one delivery that counts for the town. */
const LARGE = 2000;
const LARGE_DELIVERY = 76_354;
/** Total of wood at which the player gets the pet lion. */
const FOR_THE_LION = 10_000;
const LION = 6;

/** The wood for the festival's dragon: earning it, handing it in, and the rewards for it. */
export class DragonWood extends TownProgress {
  /**
   * `last…SubmitTime`: milliseconds at which a large and an ordinary delivery last counted for the town. `…Cd`: seconds until the next one counts.
   */
  static lastLargeSubmitTime = 0;
  static lastNormalSubmitTime = 0;
  static readonly largeSubmitCd = 60;
  static readonly normalSubmitCd = 10;

  static override onLoad(): void {
    super.onLoad();
    this.lastLargeSubmitTime = this.lastNormalSubmitTime = 0;
  }

  // ——— handing in

  static submitDragonWood(): boolean {
    const { mgrBag, mgrTip, mgrTask, mgrNewYear2024: feast } = game;
    const amount = mgrBag.getItemAmount(WOOD);
    if (amount <= 0) return mgrTip.refuse('没有活动材料可提交!');
    const now = serverNow();
    if (now === 0) return mgrTip.refuse('上传失败!请检查网络后重试！');
    mgrBag.addItemAmount(WOOD, -amount, '');
    feast.record.submittedDragonWoods.push(amount);
    this.addForAll(amount, now);
    mgrTask.commitData('MSG_SUBMIT_DRAGON_CLOUD', 1);
    feast.uploadRankInfo();
    feast.saveRecord();
    return true;
  }
  private static addForAll(amount: number, now: number): void {
    const bLarge = amount > LARGE;
    const [last, pause] = bLarge ? [this.lastLargeSubmitTime, this.largeSubmitCd] : [this.lastNormalSubmitTime, this.normalSubmitCd];
    if (last > 0 && Math.abs(now - last) < pause * 1000) return;
    if (bLarge) {
      const { submittedDragonWoods } = game.mgrNewYear2024.record;
      game.mgrSdk.statisCommonEvent(LARGE_DELIVERY, `${this.calcSubmittedDragonWoodNum()},${JSON.stringify(submittedDragonWoods)}`);
      this.lastLargeSubmitTime = now;
    } else this.lastNormalSubmitTime = now;
    game.mgrSdk.requireAddUserScore(ALL_SCORE_RANK_ID, ALL_SCORE_USER_ID, Math.min(LARGE, amount));
  }
  static calcSubmittedDragonWoodNum(): number {
    return game.mgrNewYear2024.record.submittedDragonWoods.reduce((sum, amount) => sum + amount, 0);
  }

  // ——— prizes for the player's total

  static isReceivedPersonalProgressReward(id: number): boolean {
    return game.mgrNewYear2024.record.receivedPersonalProgressRewardIds.includes(id);
  }
  static checkIsCanReceivePersonalProgressReward(id: number): boolean {
    const row = cfg.get_year2024_personal_progress_reward_db(id);
    return row !== undefined && !this.isReceivedPersonalProgressReward(id) && this.calcSubmittedDragonWoodNum() >= row.needDragonWoodNum;
  }
  static recervePersonalProgressReward(id: number): boolean {
    const { mgrNewYear2024: feast, mgrBag, mgrTip } = game;
    if (!feast.checkIsCanReceivePersonalProgressReward(id)) return false;
    const [itemId, amount] = cfg.get_year2024_personal_progress_reward_db(id)!.reward;
    feast.record.receivedPersonalProgressRewardIds.push(id);
    mgrBag.addItemAmount(itemId, amount, '');
    mgrTip.addGotItemTip(itemId, amount);
    MsgHandler.sendMsg('MSG_YEAR2024_PERSONAL_TAKE_REWARD');
    this.tryGetPetLion();
    feast.saveRecord();
    return true;
  }
  private static tryGetPetLion(): void {
    const { mgrNewPet } = game;
    if (this.calcSubmittedDragonWoodNum() >= FOR_THE_LION && !mgrNewPet.isHavePet(LION)) mgrNewPet.getPet(LION);
  }
  /** Returns the number on the red disc: rewards that can be taken now. */
  static getRedPointCount(): number {
    const { mgrTask, mgrNewYear2024: feast } = game;
    const done = feast.getTaskIds().filter((id) => mgrTask.getBaseTaskState(cfg.get_year2024_task_db(id)?.baseTaskId ?? 0) === E_TASK_STATE.Finished);
    const prizes = Object.values(cfg.get_year2024_personal_progress_reward_db_map());
    const next = feast.getNextServerRewardConfig();
    return (
      done.length +
      prizes.filter(({ id }) => feast.checkIsCanReceivePersonalProgressReward(id)).length +
      Number(next !== null && feast.checkIsCanReceiveServerProgressReward(next.id))
    );
  }

  /** Remembers that the player has looked at one of the four great rewards. */
  static clickActivityTip(index: number): void {
    const { record } = game.mgrNewYear2024;
    if (record.activityRewardTipClickedIdxs.includes(index)) return;
    record.activityRewardTipClickedIdxs.push(index);
    game.mgrNewYear2024.saveRecord();
  }

  // ——— earning

  /** Gives wood for money earned or spent. `change`: 元. There is a limit each time and each day. */
  static getRebateDragonCloud(change: number): void {
    const { mgrNewYear2024: feast, mgrBag } = game;
    if (!feast.isOpen()) return;
    feast.startDay();
    const { record, baseConfig } = feast;
    const found = Math.min(rebateFor(change), baseConfig.dragonCloudSingleTimeNum, baseConfig.dragonCloudSingleDayNum - record.rebateDragonCloudNum);
    if (found <= 0) return;
    mgrBag.addItemAmount(WOOD, found, '');
    const world = GameController.ins;
    if (world) {
      world.addItemTip(WOOD, found);
      world.bShowDragonCloudFly = true;
    }
    record.rebateDragonCloudNum += found;
    record.lastGetRebateTime = feastTime();
    feast.saveRecord();
  }
  static getLookedAdCount(): number {
    game.mgrNewYear2024.startDay();
    return game.mgrNewYear2024.record.lookedAdCount;
  }
  static doLookAd(): void {
    game.mgrNewYear2024.startDay();
    game.mgrNewYear2024.record.lookedAdCount++;
    game.mgrNewYear2024.saveRecord();
  }
}
