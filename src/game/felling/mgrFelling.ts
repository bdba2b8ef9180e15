import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { mayWork } from '@/world/work/mayWork';
import { takeTime } from '@/world/work/takeTime';
import { type Toll, tellHome, tire } from '@/world/work/toll';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { drawByWeight, RoundTableProbability, random } from '@/zvframework/tools/random';
import type { FellingBaseConfigRow } from './rows';

/** A favour for the forester, after which the player never has to go without an axe. */
const FAVOUR = 50_102;
const GIFT = 10_040;

/** Of a shift: simple ones and good ones. */
interface Logs {
  woodCount1: number;
  woodCount2: number;
}

const kindOf = (rows: Record<number, { id: number; weight: number }>): number => RoundTableProbability(Object.values(rows), 'weight')!.id;

/** What the pine wood asks and gives. Whatever is found there is in the bag at once, so it keeps nothing in mind. */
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

  // ——— what grows there

  static randomTreeId(): number {
    return kindOf(cfg.get_felling_tree_db_map());
  }
  /** One below whole logs: the last one falls with the last stroke. */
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

  /** The best one in the bag, or 0. */
  static getBestAxe(): number {
    return mgrFelling.getAxes()[0] ?? 0;
  }
  static getAxes(): number[] {
    return Object.values(cfg.get_axe_db_map())
      .sort((a, b) => b.attacks[0] - a.attacks[0])
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) >= 1);
  }
  /** A stroke at that tree. */
  static subDurability(treeId: number, axeId: number): void {
    const [axe, tree] = [cfg.get_farm_tool_db(axeId), cfg.get_felling_tree_db(treeId)];
    if (!axe) console.error(`在farm_tool_db中不存在id为${axeId}的斧头`);
    else if (!tree) console.error(`在felling_tree_db中不存在id为${treeId}的树`);
    else {
      const worn = game.mgrItems.subDurability(axeId, tree.expend);
      if (worn && worn.param!.durability! <= 0) game.mgrTip.showMsgTip(`${cfg.get_item_template_db(axeId)!.name}已损坏`);
    }
  }

  /** The gate of the wood, to the minute. */
  static checkoutCanFelling(requiredItems: readonly (readonly [itemId: number | string, amount: number | string])[] = []): boolean {
    const { openStartTime: from, openEndTime: to } = mgrFelling.baseConfig;
    const also = requiredItems.map(([itemId, amount]): readonly [boolean, string] => [
      game.mgrBag.getItemAmount(Number(itemId)) < Number(amount),
      `缺少道具：${cfg.get_item_template_db(Number(itemId))?.name}`,
    ]);
    return mayWork({ from, to, also });
  }

  /** Until he has sold the first ten logs there are things to tell him. */
  static get bBeginner(): boolean {
    return !game.mgrPlot.isTaskFinished(FAVOUR);
  }

  // ——— the way home

  /** What the yard pays for it, in 元. */
  static worthOf({ woodCount1, woodCount2 }: Logs): number {
    const [plain, good] = [cfg.get_felling_wood_db(10_200)!, cfg.get_felling_wood_db(10_201)!];
    return woodCount1 * plain.sellPrice + woodCount2 * good.sellPrice;
  }

  /** What a trip into the wood takes, however early one comes home. */
  static get toll(): Required<Toll> {
    const { feel, health, full, workUseTime: hours } = mgrFelling.baseConfig;
    return { feel, health, full, hours };
  }
  static readonly freshShift = { woodCount1: 0, woodCount2: 0, passTime: 0 };
  /** The logs are in the bag already; the hours and the tired arms come now. */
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

  /** 元 that the timber yard gives for the logs in the bag, on a day on which he has been in the wood. Later he may keep them for something else. */
  static worthToday(): number {
    if (!game.mgrTask.hasHappenedToday('MSG_ENTER_FELLING_PLACE')) return 0;
    const { getItemAmount } = game.mgrBag;
    return mgrFelling.worthOf({ woodCount1: getItemAmount(10_200), woodCount2: getItemAmount(10_201) });
  }

  static readonly verbs: VerbsOf<'felling.enter'> = {
    'felling.enter': {
      // The sign names it only to whoever has an axe, and tells all others to bring one.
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
