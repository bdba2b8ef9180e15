import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { ItemAmount } from '@/game/bag/rows';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import type { SandTableBaseConfigRow, SandTableBattleRow, SandTableFighterLevelRow } from './rows';

const { ITEM_ID_BELIEF_POINT } = ItemConst;
/** Open from the start. */
const FIRST_BUILDING = 1;
const FIRST_FIGHTER = 1;
/** The player's three tricks, by the numbers of their buttons, and how often each can be used before gifts bring more. */
const MAIN_SKILLS = [1, 2, 3] as const;
const FIRST_USES = 3;
/** Belief points for a film at the well. */
const BELIEVES = 200;

const fresh = () => ({
  /** Battles won at least once. */
  rubClassIds: listOf(0),
  unlockedBuildingIds: listOf(0),
  /** Building → the highest room that is open. */
  buildingProgress: mapOf(0),
  fighterLevelInfos: mapOf(0),
  skillCountInfo: mapOf(0),
  /** Battle → gifts that were taken from its board. */
  receiveStageGiftCount: mapOf(0),
  /** The great prize is given once. */
  bGotFinalReward: false,
});

const battles = (): SandTableBattleRow[] => Object.values(cfg.get_sand_table_battle_db_map());

/** The table of sand in 电玩城: the arguments won, the houses with their colours back, and the player's fighters. */
export class mgrSandTable extends GameManager {
  static override readonly RECORD_KEY = 'mgrSandTable';
  private static record: ReturnType<typeof fresh>;
  private static bNewFighter = false;
  /** Fighter → level → his row. */
  private static levels = new Map<number, Map<number, SandTableFighterLevelRow>>();

  static override onLoad(): void {
    mgrSandTable.bNewFighter = false;
    mgrSandTable.levels = new Map();
    cfg.forDb_sand_table_fighter_level_db((_id, row) => {
      const rows = mgrSandTable.levels.get(row.fighterId) ?? new Map<number, SandTableFighterLevelRow>();
      mgrSandTable.levels.set(row.fighterId, rows.set(row.level, row));
    });
    mgrSandTable.loadRecord();
    slot.on(mgrSandTable, {
      MSG_ITEM_AMOUNT_CHANGED: ({ itemId, amount }) => {
        if (amount > 0 && itemId !== FIRST_FIGHTER && cfg.get_sand_table_emotion_fighter_db(itemId)) mgrSandTable.bNewFighter = true;
      },
      // Paid here and not in the view at the well, which may be closed when the film ends.
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId === AD_EVENT_DB_ID.kvideo_sand_table_add_belief) mgrSandTable.payBelief();
      },
    });
  }
  /** The bag has been read by now. */
  static override onStart(): void {
    mgrSandTable.loadDefault();
  }
  static loadRecord(): void {
    const record = mgrSandTable.read(fresh());
    mgrSandTable.record = record;
    const bFirst = Object.keys(record.buildingProgress).length === 0;
    for (const { id, bStage } of Object.values(cfg.get_building_db_map())) if (bStage) record.buildingProgress[id] ||= 1;
    for (const skill of MAIN_SKILLS) record.skillCountInfo[skill] ??= FIRST_USES;
    // A level that no row knows would leave his castles without growth.
    for (const [id, level] of Object.entries(record.fighterLevelInfos))
      record.fighterLevelInfos[id] = Math.min(Math.max(1, Math.floor(level)), mgrSandTable.levels.get(Number(id))?.size ?? 1);
    if (bFirst) mgrSandTable.saveRecord();
  }
  /** A player without fighters speaks for himself. */
  private static loadDefault(): void {
    if (!mgrSandTable.getAllFighterIds().some(mgrSandTable.isHaveFighter)) game.mgrBag.addItemAmount(FIRST_FIGHTER, 1, '', true);
  }
  static saveRecord(): void {
    mgrSandTable.save(mgrSandTable.record);
  }
  static get baseConfig(): SandTableBaseConfigRow {
    return cfg.get_sand_table_base_config_db(1)!;
  }
  /** The table is covered for the night after the last hour. */
  static isClosed(): boolean {
    return Math.floor(game.mgrGameTimer.getHour()) > mgrSandTable.baseConfig.limitTime;
  }

  // ——— houses and arguments

  static tryUnlockbuilding(buildingId: number, bSilent = false): boolean {
    const row = cfg.get_building_db(buildingId);
    if (!row || !Condition.tryAnalysisCondition(row.condition)) {
      if (!bSilent) game.mgrTip.showMsgTip('先去挑战前面的关卡吧');
      return false;
    }
    const { unlockedBuildingIds } = mgrSandTable.record;
    if (!unlockedBuildingIds.includes(buildingId)) {
      unlockedBuildingIds.push(buildingId);
      mgrSandTable.saveRecord();
    }
    return true;
  }
  static isBuildingUnlock(buildingId: number): boolean {
    return buildingId === FIRST_BUILDING || mgrSandTable.record.unlockedBuildingIds.includes(buildingId);
  }
  /** Arguments above this room are locked, those below it are won. */
  static getBuildingProgress(buildingId: number): number {
    return mgrSandTable.record.buildingProgress[buildingId] ?? 1;
  }
  static checkIfRubClass(battleId: number): boolean {
    return mgrSandTable.record.rubClassIds.includes(battleId);
  }
  static rubClassSuccess(battleId: number): void {
    const { rubClassIds, buildingProgress } = mgrSandTable.record;
    if (!rubClassIds.includes(battleId)) rubClassIds.push(battleId);
    const row = cfg.get_sand_table_battle_db(battleId);
    if (row) buildingProgress[row.buildingId] = Math.max(row.roomId + 1, mgrSandTable.getBuildingProgress(row.buildingId));
    mgrSandTable.saveRecord();
    game.mgrTask.commitData('MSG_FINISH_SAND_TABLE_STAGE', 1);
    // In any order. Saves that had won them all before are told at the next win.
    if (mgrSandTable.isPassAllStage()) game.mgrTask.commitData('MSG_FINISH_SAND_TABLE_ALL_STAGE', 1);
  }
  /** A won argument: what it brings goes into the bag at once, and what was won for the first time stands first. */
  static payWin(battleId: number): ItemAmount[] {
    const row = cfg.get_sand_table_battle_db(battleId);
    if (!row) return [];
    const rewards = [...(mgrSandTable.checkIfRubClass(battleId) ? [] : row.firstPassRewards), ...row.normalRewards];
    mgrSandTable.rubClassSuccess(battleId);
    for (const [itemId, amount] of rewards) game.mgrBag.addItemAmount(itemId, amount, '');
    return rewards;
  }
  /** Arguments of a house. */
  static countBattles(buildingId: number): { all: number; won: number } {
    const all = battles().filter((battle) => battle.buildingId === buildingId);
    return { all: all.length, won: all.filter(({ id }) => mgrSandTable.checkIfRubClass(id)).length };
  }
  /** Whole percent, rounded down: 100 is everything. */
  static getRubClassProgress(buildingId: number): number {
    const { all, won } = mgrSandTable.countBattles(buildingId);
    return all > 0 ? Math.floor((100 * won) / all) : 0;
  }
  static isPassAllStage(): boolean {
    return battles().every(({ id }) => mgrSandTable.checkIfRubClass(id));
  }
  static isGotFinalReward(): boolean {
    return mgrSandTable.record.bGotFinalReward;
  }
  static receiveFinalReward(): boolean {
    if (!mgrSandTable.isPassAllStage()) return game.mgrTip.refuse('还未全部通关哦！');
    if (mgrSandTable.isGotFinalReward()) return false;
    mgrSandTable.record.bGotFinalReward = true;
    mgrSandTable.saveRecord();
    const items = mgrSandTable.baseConfig.passRewardIds.map((itemId) => ({ itemId, amount: 1 }));
    for (const { itemId, amount } of items) game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemsTip(items);
    return true;
  }

  // ——— fighters

  static getAllFighterIds(): number[] {
    return Object.values(cfg.get_sand_table_emotion_fighter_db_map()).map(({ id }) => id);
  }
  static isHaveFighter(fighterId: number): boolean {
    return game.mgrBag.getItemAmountIncludeWarehouse(fighterId) > 0;
  }
  static getFighterLevel(fighterId: number): number {
    return mgrSandTable.record.fighterLevelInfos[fighterId] || 1;
  }
  static getFighterLevelConfig(fighterId: number, level: number): SandTableFighterLevelRow | undefined {
    return mgrSandTable.levels.get(fighterId)?.get(level);
  }
  static isFighterMaxLevel(fighterId: number): boolean {
    return !mgrSandTable.getFighterLevelConfig(fighterId, mgrSandTable.getFighterLevel(fighterId) + 1);
  }
  static upgradeFighter(fighterId: number): boolean {
    if (!mgrSandTable.isHaveFighter(fighterId)) return false;
    const level = mgrSandTable.getFighterLevel(fighterId);
    if (mgrSandTable.isFighterMaxLevel(fighterId)) return game.mgrTip.refuse('已满级');
    const cost = mgrSandTable.getFighterLevelConfig(fighterId, level)!.upgradeNeedPointNum;
    if (game.mgrBag.getItemAmount(ITEM_ID_BELIEF_POINT) < cost)
      return game.mgrTip.refuse(`${cfg.get_item_template_db(ITEM_ID_BELIEF_POINT)!.name}不足`);
    game.mgrBag.addItemAmount(ITEM_ID_BELIEF_POINT, -cost, '');
    mgrSandTable.record.fighterLevelInfos[fighterId] = level + 1;
    mgrSandTable.saveRecord();
    game.mgrTip.showMsgTip('升级成功!');
    MsgHandler.sendMsg('SKILL_UPGRADE', { skillId: mgrSandTable.getFighterLevelConfig(fighterId, level)!.skillId });
    return true;
  }
  static isBiographyUnlock(fighterId: number, biographyId: number): boolean {
    const row = cfg.get_sand_table_emotion_fighter_biography_db(biographyId);
    return row !== undefined && mgrSandTable.getFighterLevel(fighterId) >= row.unlockLevel;
  }
  /** Somebody has joined since the tent was last visited. */
  static isHaveNewFighter(): boolean {
    return mgrSandTable.bNewFighter;
  }
  static cancelNewFight(): void {
    mgrSandTable.bNewFighter = false;
  }
  /** Whether the first mood disarms the second: a laugh the anger, anger the worry, worry the laugh. */
  static checkIfPressing(emotionA: number, emotionB: number): boolean {
    const a = cfg.get_sand_table_emotion_db(emotionA)?.type;
    const b = cfg.get_sand_table_emotion_db(emotionB)?.type;
    return a !== undefined && b !== undefined && b === (a % 3) + 1;
  }

  // ——— skills and gifts

  private static skillOwner(skillId: number): number | undefined {
    return mgrSandTable.getAllFighterIds().find((id) => mgrSandTable.getFighterLevelConfig(id, 1)?.skillId === skillId);
  }
  /** A skill has its fighter's level; 0 until he has joined. */
  static getSkillLevel(skillId: number): number {
    const owner = mgrSandTable.skillOwner(skillId);
    return owner !== undefined && mgrSandTable.isHaveFighter(owner) ? mgrSandTable.getFighterLevel(owner) : 0;
  }
  static getLevelAndSkillInfo(skillId: number, level: number): SandTableFighterLevelRow | undefined {
    const owner = mgrSandTable.skillOwner(skillId);
    return owner === undefined ? undefined : mgrSandTable.getFighterLevelConfig(owner, Math.max(1, level));
  }
  static checkIfMaxLevel(skillId: number): boolean {
    const owner = mgrSandTable.skillOwner(skillId);
    return owner !== undefined && mgrSandTable.isFighterMaxLevel(owner);
  }
  /** How often one of the three tricks can still be used. */
  static getSkillCount(skill: number): number {
    return mgrSandTable.record.skillCountInfo[skill] ?? 0;
  }
  /** False when there is none left. */
  static spendSkill(skill: number): boolean {
    if (mgrSandTable.getSkillCount(skill) < 1) return false;
    mgrSandTable.addSkillCount(skill, -1);
    return true;
  }
  static randommAddSkillCount(): void {
    mgrSandTable.addSkillCount(randomOne(MAIN_SKILLS)!, 1);
  }
  private static payBelief(): void {
    game.mgrBag.addItemAmount(ITEM_ID_BELIEF_POINT, BELIEVES, '');
    game.mgrTip.addGotItemTip(ITEM_ID_BELIEF_POINT, BELIEVES);
    mgrSandTable.randommAddSkillCount();
    game.mgrTip.showMsgTip('已随机获得一次技能使用次数!');
  }
  private static addSkillCount(skill: number, amount: number): void {
    mgrSandTable.record.skillCountInfo[skill] = mgrSandTable.getSkillCount(skill) + amount;
    mgrSandTable.saveRecord();
    MsgHandler.sendMsg('MSG_SKILL_COUNT_CHANGE');
  }
  static getReceivedGiftNum(battleId: number): number {
    return mgrSandTable.record.receiveStageGiftCount[battleId] ?? 0;
  }
  static addReceivedGiftCount(battleId: number): void {
    mgrSandTable.record.receiveStageGiftCount[battleId] = mgrSandTable.getReceivedGiftNum(battleId) + 1;
    mgrSandTable.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSandTable: typeof mgrSandTable;
  }
}
