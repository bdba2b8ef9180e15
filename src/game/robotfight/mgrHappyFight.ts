/*
 * Loads the robot hall's tables and saved record for a life and starts its daily upkeep. onLoad
 * resets the static fields and the shared `hall`, fills the tables, reads the record and
 * subscribes to messages; onStart then opens bag and supply and runs the daily refresh. Rules such
 * as the ranks change `hall.record` in place and call `keep`, which comes back to saveRecord here.
 * Files such as props and prizes read the tables through `game.mgrHappyFight` and not by importing
 * this class. In a life without robots, loading, saving and the daily refresh stop early.
 */
import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { isSonsLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { slot } from '@/zvframework/slot';
import * as bag from './bag';
import * as days from './days';
import * as foes from './foes';
import * as levelRewards from './levelRewards';
import * as prizes from './prizes';
import * as props from './props';
import * as ranks from './ranks';
import { type ByLevel, baseConfig, byProp, fileByLevel, hall, newRecord, type RobotData } from './record';
import * as robot from './robot';
import type { CloserPropLevelRow, EffectPropLevelRow, HappyFightLotteryRow, RobotLevelRow, ThrowPropLevelRow } from './rows';
import * as search from './search';
import * as supply from './supply';
import * as testers from './testers';
import * as tower from './tower';
import * as upgrade from './upgrade';

/** The game day on which the hall opens. A player without a robot is told once. */
const FIRST_DAY = 20;

/** Robot fights of the son's life. The rules are in the files beside this one, one for each subject; other features reach them through this class. */
export class mgrHappyFight extends GameManager {
  /**
   * Key of the record in the game timer's data. Under another key, existing saves would no longer
   * be found.
   */
  static override readonly RECORD_KEY = 'mgrHappyFight';
  /** Rows by robot, prop or turn of the prize machine, and then by level. */
  static robotLevelConfig: ByLevel<RobotLevelRow> = {};
  static effectPropLevelConfig: ByLevel<EffectPropLevelRow> = {};
  static throwPropLevelConfig: ByLevel<ThrowPropLevelRow> = {};
  static closerPropLevelConfig: ByLevel<CloserPropLevelRow> = {};
  static lotteryConfigs: ByLevel<HappyFightLotteryRow> = {};
  /**
   * Number of different turns in the lottery table. The current turn is wrapped by it.
   */
  static lotteryMaxTurn = 0;
  /**
   * First level of the highest tier, not a limit: ranks rise beyond it. With 26 here, level 32
   * shows 32 - 26 + 1 = 7 stars.
   */
  static maxRankLevel = 0;
  /** The opponent that the last search has found, until a dialog takes it; null for none. */
  static enemyRobotInfo: RobotData | null = null;
  /** For testers: these props join the player's at level 1. */
  static _debugPropIds: number[] = [];
  /** For testers: moves the effects of props away from their places. */
  static _debugPropOffsetX = 0;
  static _debugPropOffsetY = 0;

  static override onLoad(): void {
    // The shared state outlives a life, so it is reset before the check below. Otherwise a life
    // without robots would go on with the record of the one loaded before it.
    Object.assign(hall, { record: newRecord(), lastLevelChange: 0 });
    Object.assign(mgrHappyFight, { enemyRobotInfo: null, _debugPropIds: [], _debugPropOffsetX: 0, _debugPropOffsetY: 0 });
    // Empty in a life without robots.
    Object.assign(mgrHappyFight, { robotLevelConfig: {}, effectPropLevelConfig: {}, throwPropLevelConfig: {}, closerPropLevelConfig: {} });
    Object.assign(mgrHappyFight, { lotteryConfigs: {}, lotteryMaxTurn: 0, maxRankLevel: 0 });
    if (!mgrHappyFight.isOpen()) return;
    // The tables come before the record, because loadRecord checks the saved robot and its level
    // against them.
    mgrHappyFight.loadDefault();
    mgrHappyFight.loadRecord();
    // Reached only in a life with robots, so elsewhere this load subscribes nothing to item
    // changes or search results.
    slot.on(mgrHappyFight, {
      [MESSAGE.MSG_ITEM_AMOUNT_CHANGED]: bag.takeOutLost,
      SDK_GET_RANK_USER_INFO_RESULT: search.onMsgGetRankUserInfo,
      SDK_GET_RANK_USER_INFO_LIST_RESULT: search.onMsgGetRankUserInfoList,
    });
  }
  /**
   * Needs onLoad to have run, since bag, supply and days work on `hall.record`.
   */
  static override onStart(): void {
    if (!mgrHappyFight.isOpen()) return;
    bag.openBag();
    supply.openSupply();
    // Called on start too, so that the counts fit the current day without waiting for the next
    // change of day.
    mgrHappyFight.enterNextDay();
  }
  /** Only the son has a robot. */
  private static isOpen(): boolean {
    return isSonsLife();
  }
  /**
   * Reads the save with a new record as its pattern, then bounds the numbers whose range depends
   * on more than their type. `hall.record` becomes another object here, so code should read it
   * from `hall` each time and not hold on to an old one.
   */
  static loadRecord(): void {
    const record = mgrHappyFight.read(newRecord());
    // Makes a whole number of at least `least`. With 1 as the least, 3.7 gives 3, NaN and 0 give 1
    // through the `||`, and -3 gives 1 through Math.max.
    const whole = (value: number, least: number): number => Math.max(least, Math.floor(value) || least);
    // Undefined for an unknown robot. Its id then becomes 0 and its level is capped at 1; for a
    // known robot, a saved level above its highest row falls back to that row's level.
    const top = robot.getRobotMaxLevelConfig(record.robotId);
    hall.record = Object.assign(record, {
      // A robot that the tables don't know counts as none.
      robotId: top ? record.robotId : 0,
      robotLevel: Math.min(whole(record.robotLevel, 1), top?.level ?? 1),
      rankLevel: whole(record.rankLevel, 1),
    });
  }
  /**
   * Turns the flat config tables into lookups by key and then by level. It replaces the lookups
   * whole, so running it again adds no duplicates; of two rows with the same key and level, the
   * later one stays.
   */
  static loadDefault(): void {
    mgrHappyFight.effectPropLevelConfig = byProp(cfg.get_happy_fight_effect_prop_level_db_map());
    mgrHappyFight.throwPropLevelConfig = byProp(cfg.get_happy_fight_throw_prop_level_db_map());
    mgrHappyFight.closerPropLevelConfig = byProp(cfg.get_happy_fight_closer_prop_level_db_map());
    const pools = Object.values(cfg.get_happy_fight_lottery_db_map());
    mgrHappyFight.robotLevelConfig = fileByLevel(Object.values(cfg.get_robot_level_db_map()), ({ robotId }) => robotId);
    mgrHappyFight.lotteryConfigs = fileByLevel(pools, ({ turnIdx }) => turnIdx);
    // Counts different turns, not rows: turns 1, 1, 2 give 2. The current turn is worked out as 1
    // up to this count, so the table has to number its turns from 1 without gaps.
    mgrHappyFight.lotteryMaxTurn = new Set(pools.map(({ turnIdx }) => turnIdx)).size;
    // The table needs at least one row: Math.max of nothing is -Infinity, and then any rank would
    // count as the highest.
    mgrHappyFight.maxRankLevel = Math.max(...Object.values(cfg.get_happy_fight_rank_level_db_map()).map(({ level }) => level));
  }
  /**
   * The rules reach this through `keep` after they change the record. In a life without robots it
   * writes nothing, so no record appears in that save.
   */
  static saveRecord(): void {
    if (!mgrHappyFight.isOpen()) return;
    mgrHappyFight.save(hall.record);
    // Follows the save, so the search side is told only once the new state has been handed over.
    search.entryChanged();
  }
  /**
   * Looked up at each access, so unlike the fields above it needs no reset or loading.
   */
  static get baseConfig() {
    return baseConfig();
  }

  /** Sets the counts, tasks and food orders of a new game day. */
  static enterNextDay(): void {
    // Callers may announce a new day in any life; without robots there is nothing to renew.
    if (!mgrHappyFight.isOpen()) return;
    // Training and rank experience each have their own day mark in the record, apart from the one
    // for tasks and food orders. So each of the three steps can decide for itself whether it is
    // due.
    days.tryUpdateTrainCount();
    days.tryUpdateRankExpCount();
    days.tryDayRefresh();
  }
  static tryFirstTip(): void {
    const { record } = hall;
    // Day 19 still returns here, day 20 is the first to pass. Someone who already has a robot
    // isn't invited, and the flag stays unset.
    if (record.bFirstTip || record.robotId !== 0 || game.mgrGameTimer.getCurDayIndex() < FIRST_DAY) return;
    // Set and saved before the tip is shown, so loading the game again doesn't repeat it.
    record.bFirstTip = true;
    mgrHappyFight.saveRecord();
    game.mgrTip.showMsgTip('机甲格斗馆开门了，正缺选手!');
  }

  /** A player without a robot chooses one first. */
  static readonly verbs: VerbsOf<'robots.visit'> = {
    'robots.visit': {
      run: () => game.mgrDirector.openDialog(robot.getRobotId() === 0 ? 'vHappyFightReceiveRobotDialog' : 'vHappyFightCenterDialog'),
    },
  };

  /**
   * From here on, functions of the rule files are passed on as they are. The fields are filled
   * while the class is being defined, so those modules must have been evaluated by then; a rule
   * file that needs this class should use `game.mgrHappyFight` inside a function rather than at
   * its top level.
   */
  static readonly getRobotId = robot.getRobotId;
  static readonly getRobotLevel = robot.getRobotLevel;
  static readonly getRobotExp = robot.getRobotExp;
  static readonly getRobotLevelConfig = robot.getRobotLevelConfig;
  static readonly getRobotMaxLevelConfig = robot.getRobotMaxLevelConfig;
  static readonly isRobotMaxLevel = robot.isRobotMaxLevel;
  static readonly addRobotExp = robot.addRobotExp;
  static readonly tryUpgradeRobot = robot.tryUpgradeRobot;
  static readonly receiveRobot = robot.receiveRobot;
  static readonly changeRobot = robot.changeRobot;
  static readonly generateRobotInfo = robot.generateRobotInfo;
  static readonly getFriendRobotIds = robot.getFriendRobotIds;

  static readonly soundRobot = foes.soundRobot;
  static readonly soundFoe = foes.soundFoe;

  static readonly getEffectPropLevelConfig = props.getEffectPropLevelConfig;
  static readonly getThrowPropLevelConfig = props.getThrowPropLevelConfig;
  static readonly getCloserPropLevelConfig = props.getCloserPropLevelConfig;
  static readonly getPropLevelConfig = props.getPropLevelConfig;
  static readonly getPropsByGrade = props.getPropsByGrade;
  static readonly getPropDesc = props.getPropDesc;
  static readonly preprocessedAnimation = props.preprocessedAnimation;

  static readonly getPropLevel = upgrade.getPropLevel;
  static readonly getPropMaxLevel = upgrade.getPropMaxLevel;
  static readonly checkUpgradePropLevel = upgrade.checkUpgradePropLevel;
  static readonly doUpgradePropLevel = upgrade.doUpgradePropLevel;

  static readonly getHaveProps = bag.getHaveProps;
  static readonly getBagGridInfo = bag.getBagGridInfo;
  static readonly getBagGridState = bag.getBagGridState;
  static readonly refreshBagGridInfos = bag.refreshBagGridInfos;
  static readonly refreshBagGridProp = bag.refreshBagGridProp;
  static readonly isCanPropPutBag = bag.isCanPropPutBag;
  static readonly tryPropPutBag = bag.tryPropPutBag;
  static readonly tryPropTakeOutBag = bag.tryPropTakeOutBag;
  static readonly getPropPutBagInfo = bag.getPropPutBagInfo;
  static readonly getAllPropPutBagInfo = bag.getAllPropPutBagInfo;
  static readonly tryUnlockBagGrid = bag.tryUnlockBagGrid;
  static readonly getBagCanUnlockCount = bag.getBagCanUnlockCount;
  static readonly isBagMaxUnlock = bag.isBagMaxUnlock;
  static readonly _refreshBagGridOwnCount = bag._refreshBagGridOwnCount;

  static readonly getRankLevel = ranks.getRankLevel;
  static readonly getRankLevelConfig = ranks.getRankLevelConfig;
  static readonly getRankStarNum = ranks.getRankStarNum;
  static readonly isMaxRankLevel = ranks.isMaxRankLevel;
  static readonly upgradeRankStar = ranks.upgradeRankStar;
  /**
   * Stops at level 1. A loss there leaves the level as it is but still counts as a change
   * downwards.
   */
  static readonly degradeRankStar = ranks.degradeRankStar;
  /**
   * 1 after a rise, 2 after a fall. The value lies beside the record and isn't saved, so it is 0
   * again after each load.
   */
  static readonly getLastLevelChangeState = ranks.getLastLevelChangeState;

  static readonly findRobot = search.findRobot;
  static readonly onMsgGetRankUserInfoList = search.onMsgGetRankUserInfoList;
  static readonly generateAIRobotId = search.generateAIRobotId;

  static readonly getRestTrainCount = days.getRestTrainCount;
  static readonly getRestRankExpCount = days.getRestRankExpCount;
  static readonly useRestTrainCount = days.useRestTrainCount;
  static readonly useRestRankExpCount = days.useRestRankExpCount;
  static readonly tryUpdateTrainCount = days.tryUpdateTrainCount;
  static readonly tryUpdateRankExpCount = days.tryUpdateRankExpCount;
  static readonly resetAllTask = days.resetAllTask;
  static readonly tryEnterTrain = days.tryEnterTrain;
  /**
   * Damage of 0 or NaN gives an empty list.
   */
  static readonly calcTrainReward = days.calcTrainReward;
  static readonly endTrain = days.endTrain;
  /** A training fight that is saved while it runs. `damage`: what the dummy has taken so far. */
  static readonly freshShift = { damage: 0 };
  /**
   * Settles a training fight from its saved damage alone; the fight itself need not be running.
   */
  static settleShift({ damage }: { damage: number }): void {
    // Without damage there is nothing to reward, so the training count is given back and no dialog
    // opens.
    if (damage <= 0) {
      days.returnTrainCount();
      return;
    }
    // endTrain runs while this object is built, before the dialog opens, so settling doesn't
    // depend on which button is pressed. The first button has nothing more to do; the second tries
    // to enter another training fight.
    const context = { damage, rewards: days.endTrain(damage), fOnclick1: () => {}, fOnclick2: days.tryEnterTrain };
    game.mgrDirector.openDialog('vHappyFightTrainOverDialog', context);
  }

  static readonly isCanReceiveRobotLevelReward = levelRewards.isCanReceiveRobotLevelReward;
  static readonly isReceivedRobotLevelReward = levelRewards.isReceivedRobotLevelReward;
  static readonly receiveRobotLevelReward = levelRewards.receiveRobotLevelReward;

  static readonly resetSupply = supply.resetSupply;
  static readonly doSupplyGridNew = supply.doSupplyGridNew;
  static readonly doSupplyRefresh = supply.doSupplyRefresh;
  static readonly doSupply = supply.doSupply;
  static readonly doTakeAccumulate = supply.doTakeAccumulate;
  static readonly isCanTakeAccumulate = supply.isCanTakeAccumulate;
  static readonly getSupplyIdByGridIdx = supply.getSupplyIdByGridIdx;
  static readonly getSupplyDoubleCount = supply.getSupplyDoubleCount;

  static readonly doPassTower = tower.doPassTower;
  static readonly getTowerPassCount = tower.getTowerPassCount;
  static readonly getCurTowerId = tower.getCurTowerId;
  static readonly isCanStartPower = tower.isCanStartPower;
  static readonly tryReceiveTaskReward = tower.tryReceiveTaskReward;

  static readonly getLotteryConfig = prizes.getLotteryConfig;
  static readonly getCurLotteryTurnIdx = prizes.getCurLotteryTurnIdx;
  static readonly getLotteryRestSeconds = prizes.getLotteryRestSeconds;
  static readonly doLottery = prizes.doLottery;

  static readonly debugAddAllSupply = testers.debugAddAllSupply;
  static readonly debugAddAllProp = testers.debugAddAllProp;
}

/**
 * Makes the verb's name known to the option types, which `VerbsOf` uses above.
 */
declare module '@/game/options/rows' {
  interface Verbs {
    'robots.visit': object;
  }
}
/**
 * `typeof` because the game holds the class itself: its state and methods are static, and no
 * instance is made.
 */
declare module '@/zvframework/game' {
  interface Game {
    mgrHappyFight: typeof mgrHappyFight;
  }
}
