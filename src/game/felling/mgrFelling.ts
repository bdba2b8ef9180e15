import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { mayWork } from '@/world/work/mayWork';
import { takeTime } from '@/world/work/takeTime';
import { type Toll, tellHome, tire } from '@/world/work/toll';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { drawByWeight, RoundTableProbability, random } from '@/zvframework/tools/random';
import type { FellingBaseConfigRow } from './rows';

/** `FAVOUR`: a step for the forester. A player who has finished it always has the axe `GIFT`. */
const FAVOUR = 50_102;
const GIFT = 10_040;

/** Logs of a shift: ordinary ones and good ones. */
interface Logs {
  woodCount1: number;
  woodCount2: number;
}

const kindOf = (rows: Record<number, { id: number; weight: number }>): number => RoundTableProbability(Object.values(rows), 'weight')!.id;

/** The rules of the pine wood. Everything found there goes straight into the bag, so nothing has to be saved. */
export class mgrFelling extends GameManager {
  static override readonly RECORD_KEY = 'mgrFelling';

  static override onLoad(): void {
    mgrFelling.loadDefault();
  }
  static loadDefault(): void {
    const { mgrItems, mgrPlot } = game;
    if (mgrPlot.isTaskFinished(FAVOUR) && mgrItems.getItemAmount(GIFT) <= 0) mgrItems.addItemAmount(GIFT, 1, '');
  }
  static saveRecord(): void {
    mgrFelling.save({});
  }
  static get baseConfig(): FellingBaseConfigRow {
    return cfg.get_felling_base_config_db(1)!;
  }

  // ——— random trees and grass

  static randomTreeId(): number {
    return kindOf(cfg.get_felling_tree_db_map());
  }
  /** Returns the hit points of a tree: one less than its logs take, so that the last log falls with the last stroke. */
  static randomTreeMaxHp(treeId: number): number {
    const row = cfg.get_felling_tree_db(treeId);
    return row ? drawByWeight(row.dropAmount)! * row.hp - 1 : 0;
  }
  static randomGrassId(): number {
    return kindOf(cfg.get_felling_gress_db_map());
  }
  static randomSpilingId(): number {
    return kindOf(cfg.get_felling_spiling_db_map());
  }
  static isHaveAxe(spilingId: number): boolean {
    return random(0, 100) <= (cfg.get_felling_spiling_db(spilingId)?.axeProbability ?? 0);
  }
  static randomAxe(spilingId: number): number {
    return drawByWeight(cfg.get_felling_spiling_db(spilingId)!.axes)!;
  }

  // ——— axes

  /** Returns the best axe in the bag, 0 for none. */
  static getBestAxe(): number {
    return mgrFelling.getAxes()[0] ?? 0;
  }
  static getAxes(): number[] {
    return Object.values(cfg.get_axe_db_map())
      .sort((a, b) => b.attacks[0] - a.attacks[0])
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  /** Wears the axe down by one stroke at that tree. */
  static subDurability(treeId: number, axeId: number): void {
    const [axe, tree] = [cfg.get_farm_tool_db(axeId), cfg.get_felling_tree_db(treeId)];
    if (!axe) console.error(`在farm_tool_db中不存在id为${axeId}的斧头`);
    else if (!tree) console.error(`在felling_tree_db中不存在id为${treeId}的树`);
    else {
      const worn = game.mgrItems.subDurability(axeId, tree.expend);
      if (worn && worn.param!.durability! <= 0) game.mgrTip.showMsgTip(`${cfg.get_item_template_db(axeId)!.name}已损坏`);
    }
  }

  /** Whether a shift may begin now. If not, tells the player why. */
  static checkoutCanFelling(requiredItems: readonly (readonly [itemId: number | string, amount: number | string])[] = []): boolean {
    const { openStartTime: from, openEndTime: to } = mgrFelling.baseConfig;
    const also = requiredItems.map(([itemId, amount]): readonly [boolean, string] => [
      game.mgrBag.getItemAmount(Number(itemId)) < Number(amount),
      `缺少道具：${cfg.get_item_template_db(Number(itemId))?.name}`,
    ]);
    return mayWork({ from, to, also });
  }

  /** Whether the player still gets hints: until the first ten logs are sold. */
  static get bBeginner(): boolean {
    return !game.mgrPlot.isTaskFinished(FAVOUR);
  }

  // ——— pay and result of a shift

  /** Returns what the timber yard pays for the logs, in 元. */
  static worthOf({ woodCount1, woodCount2 }: Logs): number {
    const [plain, good] = [cfg.get_felling_wood_db(10_200)!, cfg.get_felling_wood_db(10_201)!];
    return woodCount1 * plain.sellPrice + woodCount2 * good.sellPrice;
  }

  /** The body values and game hours that a shift takes, however early it ends. */
  static get toll(): Required<Toll> {
    const { feel, health, full, workUseTime: hours } = mgrFelling.baseConfig;
    return { feel, health, full, hours };
  }
  static readonly freshShift = { woodCount1: 0, woodCount2: 0, passTime: 0 };
  /** Ends a shift. The logs are already in the bag; now the player pays with time and body values. */
  static settleShift(shift: typeof mgrFelling.freshShift, then?: () => void): void {
    const { toll } = mgrFelling;
    game.mgrShift.close('mgrFelling');
    game.mgrShift.owe(3600 * toll.hours);
    if (shift.woodCount1 + shift.woodCount2 > 0) game.mgrJob.finishedWork();
    tire(toll);
    const fOnDialogClose = () => {
      then?.();
      game.mgrShift.passHours(false);
    };
    game.mgrDirector.openDialog('vFellingOverDialog', { ...shift, fOnDialogClose });
  }

  /**
   * Returns 元 that the timber yard gives for the logs in the bag. 0 on a day without a shift in the wood, because the player may keep older logs for
   * something else.
   */
  static worthToday(): number {
    if (!game.mgrTask.hasHappenedToday('MSG_ENTER_FELLING_PLACE')) return 0;
    const { getItemAmount } = game.mgrBag;
    return mgrFelling.worthOf({ woodCount1: getItemAmount(10_200), woodCount2: getItemAmount(10_201) });
  }

  static readonly verbs: VerbsOf<'felling.enter'> = {
    'felling.enter': {
      // The sign offers this only to players with an axe, and tells others to bring one.
      run: () => {
        if (!mgrFelling.checkoutCanFelling()) return;
        const { toll } = mgrFelling;
        takeTime({ minutes: 0, price: 0, toll }, () => {
          game.mgrDirector.openDialog('vFellingDialog', {}, true);
          game.mgrTip.showMsgTip(tellHome(toll));
        });
      },
    },
  };
}

declare module '@/game/options/rows' {
  interface Verbs {
    'felling.enter': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrFelling: typeof mgrFelling;
  }
}
