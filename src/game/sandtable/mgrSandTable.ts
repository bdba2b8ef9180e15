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
/** The building and the fighter that the player has from the start. */
const FIRST_BUILDING = 1;
const FIRST_FIGHTER = 1;
/** The player's three skills, by the number of their button, and how often each can be used before gifts bring more. */
const MAIN_SKILLS = [1, 2, 3] as const;
const FIRST_USES = 3;
/** Belief points for a video at the well. */
const BELIEF_PER_VIDEO = 200;

const fresh = () => ({
  /** Ids of battles that were won at least once. */
  rubClassIds: listOf(0),
  unlockedBuildingIds: listOf(0),
  /** Building → the highest room that is open. */
  buildingProgress: mapOf(0),
  fighterLevelInfos: mapOf(0),
  skillCountInfo: mapOf(0),
  /** Battle → number of gifts taken from its board. */
  receiveStageGiftCount: mapOf(0),
  /** Whether the player has taken the prize for winning all battles. */
  bGotFinalReward: false,
});

const battles = (): SandTableBattleRow[] => Object.values(cfg.get_sand_table_battle_db_map());

/** The sand table in 电玩城: the battles won, the buildings that get their colours back, and the player's fighters. */
export class mgrSandTable extends GameManager {
  static override readonly RECORD_KEY = 'mgrSandTable';
  private static record: ReturnType<typeof fresh>;
  private static bNewFighter = false;
  /** Fighter → level → row. */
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
      // Paid here and not in the view at the well, which may be closed when the video ends.
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId === AD_EVENT_DB_ID.kvideo_sand_table_add_belief) mgrSandTable.payBelief();
      },
    });
  }
  /** The bag is loaded by now. */
  static override onStart(): void {
    mgrSandTable.loadDefault();
  }
  static loadRecord(): void {
    const record = mgrSandTable.read(fresh());
    mgrSandTable.record = record;
    const bFirst = Object.keys(record.buildingProgress).length === 0;
    for (const { id, bStage } of Object.values(cfg.get_building_db_map())) if (bStage) record.buildingProgress[id] ||= 1;
    for (const skill of MAIN_SKILLS) record.skillCountInfo[skill] ??= FIRST_USES;
    // With an unknown level, the player's castles would not grow.
    for (const [id, level] of Object.entries(record.fighterLevelInfos))
      record.fighterLevelInfos[id] = Math.min(Math.max(1, Math.floor(level)), mgrSandTable.levels.get(Number(id))?.size ?? 1);
    if (bFirst) mgrSandTable.saveRecord();
  }
  /** Makes the player the first fighter, if they have none. */
  private static loadDefault(): void {
    if (!mgrSandTable.getAllFighterIds().some(mgrSandTable.isHaveFighter)) game.mgrBag.addItemAmount(FIRST_FIGHTER, 1, '', true);
  }
  static saveRecord(): void {
    mgrSandTable.save(mgrSandTable.record);
  }
  static get baseConfig(): SandTableBaseConfigRow {
    return cfg.get_sand_table_base_config_db(1)!;
  }
  /** Whether the table is covered for the night, which happens after the last hour. */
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
  /** Returns the highest room that is open. Battles in lower rooms are won, those in higher rooms are locked. */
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
    // The battles can be won in any order. A save in which all of them were won earlier gets this at the next win.
    if (mgrSandTable.isPassAllStage()) game.mgrTask.commitData('MSG_FINISH_SAND_TABLE_ALL_STAGE', 1);
  }
  /** Records a won battle and puts its rewards into the bag at once. Returns them; those for the first win come first. */
  static payWin(battleId: number): ItemAmount[] {
    const row = cfg.get_sand_table_battle_db(battleId);
    if (!row) return [];
    const rewards = [...(mgrSandTable.checkIfRubClass(battleId) ? [] : row.firstPassRewards), ...row.normalRewards];
    mgrSandTable.rubClassSuccess(battleId);
    for (const [itemId, amount] of rewards) game.mgrBag.addItemAmount(itemId, amount, '');
    return rewards;
  }
  /** Returns the number of battles in a building, and how many are won. */
  static countBattles(buildingId: number): { all: number; won: number } {
    const all = battles().filter((battle) => battle.buildingId === buildingId);
    return { all: all.length, won: all.filter(({ id }) => mgrSandTable.checkIfRubClass(id)).length };
  }
  /** Returns the percentage of battles won, rounded down, so that 100 means all. */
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
  /** Whether a fighter has joined since the player was last in the tent. */
  static isHaveNewFighter(): boolean {
    return mgrSandTable.bNewFighter;
  }
  static cancelNewFight(): void {
    mgrSandTable.bNewFighter = false;
  }
  /** Whether the first mood is strong against the second: laughter against anger, anger against worry, worry against laughter. */
  static checkIfPressing(emotionA: number, emotionB: number): boolean {
    const a = cfg.get_sand_table_emotion_db(emotionA)?.type;
    const b = cfg.get_sand_table_emotion_db(emotionB)?.type;
    return a !== undefined && b !== undefined && b === (a % 3) + 1;
  }

  // ——— skills and gifts

  private static skillOwner(skillId: number): number | undefined {
    return mgrSandTable.getAllFighterIds().find((id) => mgrSandTable.getFighterLevelConfig(id, 1)?.skillId === skillId);
  }
  /** Returns the level of the fighter who has this skill, or 0 if they haven't joined. */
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
  /** Returns how often one of the three skills can still be used. */
  static getSkillCount(skill: number): number {
    return mgrSandTable.record.skillCountInfo[skill] ?? 0;
  }
  /** Uses a skill once. Returns false if no use is left. */
  static spendSkill(skill: number): boolean {
    if (mgrSandTable.getSkillCount(skill) < 1) return false;
    mgrSandTable.addSkillCount(skill, -1);
    return true;
  }
  static randommAddSkillCount(): void {
    mgrSandTable.addSkillCount(randomOne(MAIN_SKILLS)!, 1);
  }
  private static payBelief(): void {
    game.mgrBag.addItemAmount(ITEM_ID_BELIEF_POINT, BELIEF_PER_VIDEO, '');
    game.mgrTip.addGotItemTip(ITEM_ID_BELIEF_POINT, BELIEF_PER_VIDEO);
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
