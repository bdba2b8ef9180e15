/*
 * Decides which dishes can be cooked, turns ingredients into dishes and keeps the practice and the
 * roaring fires in a saved record. `makeFood` is the centre: it checks the bag, takes the
 * ingredients, uses up a fire if one is left, adds the batch, counts the practice and moves the
 * clock. The methods that change the record save it at once. `onLoad` has to run before the
 * others, because they read the record without checking that it exists.
 */
import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import type { ICookBaseConfigRow } from './rows';

interface CookRecord {
  /** Dishes cooked so far, by dish. Stops counting when a dish is mastered. */
  proficiencyInfo: Record<number, number>;
  /** How many more dishes are made over the roaring fire, which a video lights. It turns one dish into two to four. */
  adFireCount: number;
  bOpenExplain: boolean;
}

/** The dishes that the player can cook, and how much practice they have. */
export class mgrICook extends GameManager {
  static override readonly RECORD_KEY = 'mgrICook';
  private static record: CookRecord;
  private static config: ICookBaseConfigRow | undefined;

  static override onLoad(): void {
    mgrICook.loadRecord();
    mgrICook.loadDefault();
  }
  static loadRecord(): void {
    mgrICook.record = mgrICook.read<CookRecord>({ proficiencyInfo: mapOf(0), adFireCount: 0, bOpenExplain: false });
  }
  static saveRecord(): void {
    mgrICook.save(mgrICook.record);
  }
  static get baseConfig(): ICookBaseConfigRow {
    // Row 1 is looked up at the first use and then kept, so later calls return the same object.
    mgrICook.config ??= cfg.get_i_cook_base_config_db(1)!;
    return mgrICook.config;
  }

  /** Fills the bag with ingredients if the host asks for it, for recordings of the game. */
  private static loadDefault(): void {
    if (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1) mgrICook._debugGetAllMaterials();
  }
  static _debugGetAllMaterials(): void {
    // Goes through the whole cookbook, including dishes whose condition does not hold yet. Amounts
    // add up for shared ingredients: two dishes with 3 eggs each bring 60.
    cfg.forDb_i_cook_cookbook_db((_, { materials }) => {
      for (const [itemId, amount] of materials) game.mgrBag.addItemAmount(itemId, 10 * amount, '');
    });
  }

  // ——— dishes

  static getFoodIds(bOnlyOwned = false): number[] {
    // Conditions are tested anew at each call, so a dish appears as soon as its condition holds.
    // With `bOnlyOwned`, a dish must also be in the bag.
    return Object.values(cfg.get_i_cook_cookbook_db_map())
      .filter((dish) => Condition.tryAnalysisCondition(dish.Condition) && (!bOnlyOwned || game.mgrBag.getItemAmount(dish.id) > 0))
      .map(({ id }) => id);
  }
  static checkMakeMaterialEnough(foodId: number): boolean {
    const dish = cfg.get_i_cook_cookbook_db(foodId);
    return dish !== undefined && game.mgrBag.hasAll(dish.materials);
  }

  /** Turns ingredients into a dish. Returns false, and takes nothing, if one is missing. */
  static makeFood(foodId: number): boolean {
    const { mgrBag, mgrGameTimer, mgrTask, mgrTip } = game;
    const dish = cfg.get_i_cook_cookbook_db(foodId);
    // Everything is checked before the first ingredient is taken, so a refusal cannot leave the
    // bag half emptied.
    if (!dish || !mgrICook.checkMakeMaterialEnough(foodId)) return false;
    for (const [itemId, amount] of dish.materials) mgrBag.addItemAmount(itemId, -amount, '');
    let batch = 1;
    // The extra dishes cost no more ingredients. Random 1 to 3 on top of the first gives two to
    // four, and one fire is used up whatever the batch.
    if (mgrICook.getAdFireCount() > 0) {
      batch += random(1, 3);
      mgrICook.useAdFireCount();
    }
    // Dishes that spoil are stored with the day on which they were made. A value of 0 takes the
    // other branch and stores no date.
    if (dish.qualityGuaranteeHours)
      mgrBag.addItemAmount(foodId, batch, '', false, { made: mgrGameTimer.getCurDayIndex(), keeps: dish.qualityGuaranteeHours });
    else mgrBag.addItemAmount(foodId, batch, '');
    mgrTip.addGotItemTip(foodId, batch);
    // Practice counts cooking, not pieces: a batch of four still adds 1.
    mgrICook.addProficiency(foodId, 1);
    mgrTask.commitData('MSG_I_COOK_FINISH_ONCE', 1);
    const { costTime } = mgrICook.baseConfig;
    // `costTime` is in minutes and the clock is moved in seconds, so 30 would become 1800.
    mgrGameTimer.trySkipTime(60 * costTime);
    mgrTip.showMsgTip(`消耗时间${costTime}分钟!`);
    return true;
  }

  // ——— practice

  static getProficiency(foodId: number): number {
    return mgrICook.record.proficiencyInfo[foodId] ?? 0;
  }
  static addProficiency(foodId: number, amount: number): void {
    // An id without a row in the cookbook has no upper limit, and `isProficiencyFull` uses the
    // same infinity, so it never counts as mastered.
    const most = cfg.get_i_cook_cookbook_db(foodId)?.proficiency ?? Number.POSITIVE_INFINITY;
    // With a limit of 10, a dish at 8 that gains 5 stops at 10.
    mgrICook.record.proficiencyInfo[foodId] = Math.min(most, mgrICook.getProficiency(foodId) + amount);
    mgrICook.saveRecord();
  }
  static isProficiencyFull(foodId: number): boolean {
    return mgrICook.getProficiency(foodId) >= (cfg.get_i_cook_cookbook_db(foodId)?.proficiency ?? Number.POSITIVE_INFINITY);
  }
  static getTotalProficiency(): number {
    return Object.values(mgrICook.record.proficiencyInfo).reduce((sum, one) => sum + one, 0);
  }

  // ——— strong fires earned by videos

  static getAdFireCount(): number {
    return mgrICook.record.adFireCount;
  }
  static addAdFireCount(): void {
    const { adFireCount } = mgrICook.baseConfig;
    // Adds to the fires that are left instead of replacing them: 2 left and 3 earned make 5.
    mgrICook.record.adFireCount += adFireCount;
    game.mgrTip.showMsgTip(`已获得${adFireCount}次火力全开效果!`);
    mgrICook.saveRecord();
  }
  static useAdFireCount(): void {
    // Stops at 0, so a call without a fire left does no harm to the count.
    mgrICook.record.adFireCount = Math.max(0, mgrICook.record.adFireCount - 1);
    mgrICook.saveRecord();
  }

  // ——— the explanation

  static isOpenExplain(): boolean {
    return mgrICook.record.bOpenExplain;
  }
  static openExplain(): void {
    mgrICook.record.bOpenExplain = true;
    mgrICook.saveRecord();
  }
}

/**
 * Adds the manager to the type of `game`, so that other modules can reach it as `game.mgrICook`.
 * This has no effect at run time.
 */
declare module '@/zvframework/game' {
  interface Game {
    mgrICook: typeof mgrICook;
  }
}
