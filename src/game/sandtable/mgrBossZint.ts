import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import type { GameControllerZint } from './battle/GameControllerZint';
import type { Skill } from './battle/skills/buildSkill';

const fresh = () => ({
  /** Id of the boss → most damage that the player has done in one fight. */
  bossDamageDict: mapOf(0),
});

interface Step {
  /** Second of the fight at which the step comes. */
  time: number;
  showed: boolean;
  skillPool: number[];
  bossSkill: number;
}
interface KeptSkill {
  skill: Skill;
  bBossSkill: boolean;
  skillName: string;
}
/** Least and most seconds between two moves of a boss, at levels 2 to 5. At level 1 those of the board are used. */
const WAITS: Record<number, readonly [least: number, most: number]> = { 2: [2.5, 3.5], 3: [2, 3.5], 4: [2, 3], 5: [1, 2] };
/** `type` of the skills that the player may be offered. */
const OFFERED = 2;

/** A fight against a boss. At four moments the boss gets stronger and the player chooses a skill. */
export class mgrBossZint extends GameManager {
  static override readonly RECORD_KEY = 'mgrBossZint';
  private static record: ReturnType<typeof fresh>;

  static gameController: GameControllerZint | null = null;
  static bossStageId = 0;
  static bossCamp = 0;
  static bBanMySkill = false;
  static bossLevel = 1;
  /** Second of the battle from which the steps count. */
  static startTime = 0;
  static skillDict: Record<number, Step> = {};
  static mySkillIds: number[] = [];
  static mySkillArr: KeptSkill[] = [];
  static extraRatio = 0;
  static bStopCheckOpenSkillSelect = false;

  static override onLoad(): void {
    mgrBossZint.record = mgrBossZint.read(fresh());
    Object.assign(mgrBossZint, { gameController: null, bossStageId: 0, bossCamp: 0, bBanMySkill: false, skillDict: {}, mySkillIds: [] });
    mgrBossZint.startAfresh();
  }
  private static startAfresh(): void {
    Object.assign(mgrBossZint, { bossLevel: 1, startTime: 0, mySkillArr: [], extraRatio: 0, bStopCheckOpenSkillSelect: false });
  }

  static initBoss(bossId: number, controller: GameControllerZint): void {
    const row = cfg.get_boss_db(bossId)!;
    mgrBossZint.startAfresh();
    mgrBossZint.mySkillIds = Object.values(cfg.get_skill_boss_db_map())
      .filter(({ type }) => type === OFFERED)
      .map(({ id }) => id);
    mgrBossZint.bossStageId = bossId;
    mgrBossZint.bBanMySkill = row.bBanMySkill;
    mgrBossZint.bossCamp = row.bossCamp;
    const pools = [row.skillPool1, row.skillPool2, row.skillPool3, row.skillPool4];
    mgrBossZint.skillDict = Object.fromEntries(
      row.skillTime.map((time, i) => [i + 1, { time, showed: false, skillPool: pools[i]!, bossSkill: row.bossSkills[i]! }]),
    );
    mgrBossZint.gameController = controller;
    mgrBossZint.startTime = controller.time;
  }
  static leaveBoss(controller: GameControllerZint): void {
    if (mgrBossZint.gameController === controller) mgrBossZint.gameController = null;
  }
  /** Returns the least and most seconds between two moves of the opponents. */
  static getWaits(controller: GameControllerZint): readonly [least: number, most: number] {
    const quicker = mgrBossZint.gameController === controller && WAITS[mgrBossZint.bossLevel];
    const { swichMin = 0, switchMax = 0 } = game.mgrStageZint.getStageData(controller.stageId) ?? {};
    return quicker || [swichMin, switchMax];
  }

  static update(): void {
    const controller = mgrBossZint.gameController;
    if (!controller) return;
    for (const { skill, bBossSkill } of mgrBossZint.mySkillArr) {
      const camp = bBossSkill ? mgrBossZint.bossCamp : controller.selfCamp;
      if (camp === controller.selfCamp) skill._ratioRatio = 1 + mgrBossZint.extraRatio;
      skill.update(camp);
    }
    if (!mgrBossZint.bStopCheckOpenSkillSelect) mgrBossZint.tryStep(controller);
  }
  private static tryStep(controller: GameControllerZint): void {
    const due = Object.entries(mgrBossZint.skillDict).find(([, { time, showed }]) => !showed && controller.time - mgrBossZint.startTime > time);
    if (!due) return;
    const [level, step] = due;
    step.showed = true;
    const skillPool = mgrBossZint.getRandomThreeSkillIds();
    mgrBossZint.bStopCheckOpenSkillSelect = true;
    // The time that the player spends on choosing doesn't count.
    const goOn = () => {
      mgrBossZint.levelUp();
      mgrBossZint.bStopCheckOpenSkillSelect = false;
      mgrBossZint.startTime = controller.time - step.time;
    };
    // Where the player's skills are banned, only the boss gets one.
    if (mgrBossZint.bBanMySkill) {
      mgrBossZint.triggerSkillMain(step.bossSkill);
      goOn();
      return;
    }
    game.mgrDirector.openDialog('vGameZintBossSelectSkillDialog', {
      bossStageId: mgrBossZint.bossStageId,
      bossSkill: step.bossSkill,
      level: Number(level),
      skillPool,
      fOnClose: (ids: number[]) => {
        mgrBossZint.deleteSkillPool(ids);
        if (mgrBossZint.gameController === controller) goOn();
      },
    });
  }
  private static levelUp(): void {
    mgrBossZint.bossLevel++;
    MsgHandler.sendMsg('BOSS_LEVEL_CHANGE');
  }
  static getRandomThreeSkillIds(): number[] {
    return randomGotArrayDatas(mgrBossZint.mySkillIds, 3);
  }
  static deleteSkillPool(ids: readonly number[]): void {
    mgrBossZint.mySkillIds = mgrBossZint.mySkillIds.filter((id) => !ids.includes(id));
  }

  static getBossSkillById(skillId: number): KeptSkill | null {
    const row = cfg.get_skill_boss_db(skillId);
    const skill = row && mgrBossZint.gameController?.buildBossSkill(row);
    return skill ? { skill, bBossSkill: row.bBossSkill ?? false, skillName: row.skillName } : null;
  }
  /** Lets a skill take effect, for good or once. */
  static triggerSkillMain(skillId: number): void {
    const controller = mgrBossZint.gameController;
    const row = cfg.get_skill_boss_db(skillId);
    if (!row || !controller) return;
    if (row.bProbability) {
      mgrBossZint.extraRatio = row.value;
      return;
    }
    const built = mgrBossZint.getBossSkillById(skillId);
    if (!built) return;
    built.skill.gameController = controller;
    built.skill.start?.();
    if (row.bPassive) {
      const known = mgrBossZint.mySkillArr.find(({ skillName, bBossSkill }) => skillName === built.skillName && bBossSkill === built.bBossSkill);
      if (known) known.skill = built.skill;
      else mgrBossZint.mySkillArr.push(built);
      return;
    }
    // Called only once, for the camp that owns the skill.
    built.skill.update(built.bBossSkill ? mgrBossZint.bossCamp : controller.selfCamp);
  }

  static tryUpdateHistoryDamage(bossId: number, damage: number): void {
    const { bossDamageDict } = mgrBossZint.record;
    if (mgrBossZint.getHistoryDamageByBossId(bossId) > damage) return;
    bossDamageDict[bossId] = damage;
    mgrBossZint.save(mgrBossZint.record);
  }
  static getHistoryDamageByBossId(bossId: number): number {
    return mgrBossZint.record.bossDamageDict[bossId] ?? 0;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBossZint: typeof mgrBossZint;
  }
}
