import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { HOUR } from '@/zvframework/tools/time';
import * as breeding from './breeding';
import * as chores from './chores';
import * as codes from './codes';
import * as experiments from './experiments';
import * as grassland from './grassland';
import * as ground from './ground';
import * as herd from './herd';
import * as hours from './hours';
import { mendCattle } from './mending';
import { freshRecord, now, ranch } from './record';
import type { RanchConfigRow } from './rows';
import * as trade from './trade';

const { cattle } = codes.RANCH_ANIM_TYPE;
const SHED = 'BuildingRanchCowshedDoor';
const FARM_CENTRE = 'BuildingAgriculturalCenter';
/** Game seconds for which the player pays dog, phonograph or pool at once. */
const BOOST = 12 * HOUR;
const boosts = { dog: 'adDogOverTime', phonograph: 'adPhonographOverTime', pool: 'adWaterPoolOverTime' } as const;

class Ranch extends GameManager {
  static override readonly RECORD_KEY = 'mgrRanch_2';
  static readonly verbs: VerbsOf<'ranch.lease' | 'ranch.open' | 'ranch.gather' | 'ranch.boost' | 'ranch.assist'> = {
    'ranch.lease': {
      run: () => {
        ranch.record.bUnlock = true;
        ranch.save();
      },
    },
    'ranch.open': {
      test: ({ animType }) => (herd.ofType(animType).some(({ state }) => state === codes.RANCH_STATE.backToCowshed) ? null : '棚里没有等着出门的'),
      run: ({ animType }) => trade.tryDoOpenCowshed(animType),
      later: () => [trade.grassBill()],
    },
    'ranch.gather': {
      test: ({ animType }) => (herd.ofType(animType).some(({ state }) => state === codes.RANCH_STATE.free) ? null : '外面一只也没有'),
      run: ({ animType }) => {
        for (const { uid } of herd.ofType(animType)) trade.tryDoBackToCowshed(uid);
      },
    },
    'ranch.boost': {
      test: ({ which }) => {
        if (now() < ranch.record[boosts[which]]) return which === 'dog' ? '它还在啃上一根' : '已经开着了';
        const living = herd.allCattle().filter(({ cattle: { bDead } }) => !bDead);
        if (which === 'phonograph' && living.length === 0) return '没有牲口听，先牵一头回来';
        // Only animals that graze drink from the pool.
        const bVain = which === 'pool' && !living.some(({ cattle: { state } }) => state === codes.RANCH_STATE.free);
        return bVain ? '草地上没有牲口喝水，放出来再换' : null;
      },
      run: ({ which }) => {
        ranch.record[boosts[which]] = now() + BOOST;
        ranch.save();
      },
    },
    'ranch.assist': {
      test: () => (grassland.isGrasslandAssistantWorking() ? '草地上已经有人看着了' : null),
      run: () => {
        ranch.record.grasslandAssistantStartTime = now();
        ranch.save();
      },
    },
  };
  /** The tool for the grass that the player holds; 0 for none. */
  static useToolId = 0;
  static bInOperate = false;

  static get config(): RanchConfigRow {
    return cfg.get_ranch_config_db(1)!;
  }

  static override onLoad(): void {
    mgrRanch.useToolId = 0;
    mgrRanch.bInOperate = false;
    Ranch.loadRecord();
    Object.assign(ranch, { freeGrazeArea: null, newFreeGrazeArea: null, restGrassAmount: null });
    Object.assign(ranch, { bStay: false, cowshedAreas: {}, _debugNextBirthAnimIds: {} });
    Ranch.show(() => ranch);
    slot.on(mgrRanch, { MSG_ITEM_AMOUNT_CHANGED: herd.onMsgItemAmountChanged });
    wanderers.waitingCattle = { where: () => herd.whereIsWaited() ?? game.mgrGame.getWayTo(SHED) };
    const hasCow = () => herd.getAllAnimCount(cattle) > 0;
    wanderers.milkCow = {
      bDoor: true,
      where: () => game.mgrGame.getWayTo(hasCow() ? SHED : FARM_CENTRE),
      tells: () => (hasCow() ? '' : '还没有牛，先去买一头'),
    };
    wanderers.newCattle = { bDoor: true, where: () => game.mgrGame.getWayTo(herd.isAnyoneBroughtHome() ? SHED : FARM_CENTRE) };
  }
  static override onStart(): void {
    Ranch.loadDefault();
    game.mgrGame.delectMoreRanchAnimeData();
    game.mgrGameTimer.whileTimePasses(() => hours.tryUpdate());
  }
  static loadRecord(): void {
    const record = Ranch.read(freshRecord());
    record.cowshedLv ||= 1;
    Object.assign(ranch, { record, save: Ranch.saveRecord });
  }
  /** Prepares the lookups in tables, and adds what an older save lacks. */
  static loadDefault(): void {
    Ranch.indexTables();
    const { record } = ranch;
    const { cattleTouchTime = [], cattleOutMilkTime = [] } = cfg.get_ranch_config_db(1) ?? {};
    record.lastUpdateTime = game.mgrGameTimer.pastOrNow(record.lastUpdateTime);
    // Older saves have only one shed.
    record.animFoldLvs[cattle] ??= record.cowshedLv;
    while (record.lastGenerateMilkDays.length < cattleOutMilkTime.length) record.lastGenerateMilkDays.push(0);
    while (record.lastCanTouchCattleDays.length < cattleTouchTime.length) record.lastCanTouchCattleDays.push(0);
    const mended = Object.values(record.cattleInfos).filter(mendCattle);
    if (mended.length > 0) ranch.save();
  }
  private static indexTables(): void {
    const tables = { animFoldDatas: {}, animExperimentDatas: {}, resultRewardData: {} } as Pick<
      typeof ranch,
      'animFoldDatas' | 'animExperimentDatas' | 'resultRewardData'
    >;
    for (const row of Object.values(cfg.get_ranch_cowshed_db_map())) (tables.animFoldDatas[row.animType] ??= {})[row.lv] = row;
    for (const row of Object.values(cfg.get_ranch_experiment_db_map())) (tables.animExperimentDatas[row.cattleId] ??= {})[row.itemId] = row;
    for (const row of Object.values(cfg.get_ranch_experiment_reward_db_map())) (tables.resultRewardData[row.type] ??= {})[row.level] = row;
    Object.assign(ranch, tables);
  }
  /** Lets the player hold a tool and work with it; 0 puts it away. */
  static takeTool(toolId: number): void {
    mgrRanch.useToolId = toolId;
    mgrRanch.bInOperate = toolId !== 0;
  }
  static saveRecord(): void {
    mgrRanch.save(ranch.record);
  }
}

/** The player's animals, and all that can be done with them. Everything that these files export is a part of the manager. */
export const mgrRanch = Object.assign(Ranch, {
  ...codes,
  ...herd,
  ...hours,
  ...ground,
  ...chores,
  ...trade,
  ...breeding,
  ...experiments,
  ...grassland,
});

declare module '@/game/options/rows' {
  interface Verbs {
    'ranch.lease': object;
    /** `ranch.open`: lets the animals of a type out to graze. `ranch.gather`: calls them home. */
    'ranch.open': { animType: number };
    'ranch.gather': { animType: number };
    'ranch.boost': { which: keyof typeof boosts };
    /** A herdsman looks after the grass for a day. */
    'ranch.assist': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrRanch: typeof mgrRanch;
  }
}
