import { type Board, boards } from '#content/goods/sandtable/boards';
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { nextOf, randomOne } from '@/zvframework/tools/random';
import type { SkillBossRow } from '../rows';
import { CELL, Soldiers } from './Soldiers';
import { type FoundPath, SubjectAStar } from './SubjectAStar';
import { SubjectGrid, SubjectGridType } from './SubjectGrid';
import { buildBossSkill, buildSkill, levelValue, type Skill } from './skills/buildSkill';

const ROWS = 9;

export interface Place {
  readonly x: number;
  readonly y: number;
}
/** Things that fly over the board: a ball, and those that the player's three skills and the bosses throw. */
export type Prop = 'ball' | 'bomb' | 'calm' | 'friends';
/** The view of a battle. The rules also run without one. */
export interface BattlePanel {
  gameSuccess(): void;
  gameFailed(): void;
  /** Lets a thing fly to a field, `wait` seconds from now. The flight takes `FLIGHT` seconds. */
  showProp(prop: Prop, from: Place, to: Place, wait: number): void;
  /** Shows a mark on a field, or an explosion over it. */
  showBurst(kind: 'boom' | 'field', at: Place): void;
}
/** Seconds until a thrown thing lands. */
export const FLIGHT = 0.6;
const NOBODY: BattlePanel = {
  gameSuccess: () => {},
  gameFailed: () => {},
  showProp: () => {},
  showBurst: () => {},
};

/** The owner of listeners that end with the battle. */
interface Caller {
  destroyed: boolean;
}

/**
 * A battle on the sand table: fields and castles, soldiers on their ways between them, and the end. It has no nodes and a time of its own, so that it
 * can be paused, and be simulated a thousand times faster.
 */
export class GameControllerZint extends Soldiers {
  private static lastId = 0;
  readonly id = `battle${++GameControllerZint.lastId}`;
  /** `map[row][column]`, with holes. */
  map: SubjectGrid[][] = [];
  activeSubjectGrids: SubjectGrid[] = [];
  strongPointList: SubjectGrid[] = [];
  zeroGrid: SubjectGrid | null = null;
  minX = 10_000;
  maxX = -10_000;
  minY = 10_000;
  maxY = -10_000;

  selfCamp = 1;
  bossCamp = 0;
  fighterId = 1;
  bBossMode = false;
  stageId = 0;
  battleId = 0;
  bossId = 0;
  panel: BattlePanel = NOBODY;

  readonly allSecondSkills = new Map<number, { skill: Skill; skillId: number }[]>();
  /** Owners of the skills' listeners, which end with the battle. */
  callerNodes: Caller[] = [];
  bGameEnd = false;
  bEndStatis = false;
  private later: { at: number; call: () => void }[] = [];

  tryStart(bBossMode = false, selfCamp = 1, fighterId = 1): void {
    Object.assign(this, { minX: 10_000, maxX: -10_000, minY: 10_000, maxY: -10_000, bossCamp: 0, bBossMode, fighterId, selfCamp: selfCamp || 1 });
    this.readBoard(boards[game.mgrStageZint.getStageData(this.stageId)!.prefabName]!);
    for (const [tag, point] of this.strongPointList.entries()) this.generateStrongPointTag(point, tag);
    this.prepareCells(this.map[0]!.length);
    // Statistics count ordinary battles, but no fights against bosses.
    this.bEndStatis = bBossMode;
    if (!bBossMode) game.mgrSdk.statisOnStageStart(this.statisPoint, '');
    if (bBossMode) game.mgrBossZint.initBoss(this.bossId, this);
  }
  private get statisPoint(): string {
    return String(cfg.get_sand_table_battle_db(this.battleId)?.statisPoint ?? '');
  }

  private readBoard({ rows, points, gifts = [] }: Board): void {
    const battle = this.bBossMode ? cfg.get_boss_db(this.bossId) : cfg.get_sand_table_battle_db(this.battleId);
    const mine = cfg.get_sand_table_emotion_fighter_db(this.fighterId)?.emotionId ?? 0;
    const columns = rows[0]!.length;
    let left = game.mgrSandTable.getReceivedGiftNum(this.battleId);
    let enemies = 0;
    for (let row = 0; row < ROWS; row++) {
      this.map[row] = [];
      for (let col = 0; col < columns; col++) {
        const sign = rows[row]![col]!;
        const grid = new SubjectGrid(this, row, col);
        grid.x = CELL * (col - (columns - 1) / 2);
        grid.y = -CELL * (row - (ROWS - 1) / 2);
        grid.basePicture = sign.toLowerCase();
        grid.bActive = sign !== ' ';
        const point = points[sign];
        const home = points[sign.toUpperCase()];
        grid.bStrongPoint = point !== undefined;
        grid.type = sign === '#' ? SubjectGridType.obstacle : point ? SubjectGridType.strongHolds : SubjectGridType.normal;
        grid._camp = point?.camp ?? (home?.full ? home.camp : 0);
        grid._limitAmount = point?.limit ?? (sign === '#' ? 0 : PLAIN_LIMIT);
        grid._soldierAmount = grid._limitAmount;
        if (gifts.some(([r, c]) => r === row && c === col)) {
          grid.bHaveGift = !this.bBossMode && left <= 0;
          left--;
        }
        if (grid._camp === this.selfCamp) {
          grid.fighterId = this.fighterId;
          grid.emotionId = mine;
          grid.subject = battle?.subjectIds[0] ?? 0;
        } else if (grid.bStrongPoint) {
          const moods = battle?.emotionIds ?? [];
          grid.emotionId = moods[enemies++ % Math.max(1, moods.length)] ?? 0;
          grid.subject = grid._camp === 0 ? 0 : (battle?.subjectIds[1] ?? 0);
        }
        this.map[row]!.push(grid);
        if (Math.abs(grid.x) <= 5 && Math.abs(grid.y) <= 5) this.zeroGrid = grid;
        if (!grid.bActive) continue;
        this.activeSubjectGrids.push(grid);
        if (grid.bStrongPoint) this.strongPointList.push(grid);
        this.minX = Math.min(this.minX, grid.x);
        this.maxX = Math.max(this.maxX, grid.x);
        this.minY = Math.min(this.minY, grid.y);
        this.maxY = Math.max(this.maxY, grid.y);
      }
    }
  }
  /** Gives a castle its ground: fields that look alike and touch it or each other. */
  private generateStrongPointTag(point: SubjectGrid, tag: number): void {
    const queue = [point];
    const seen = new Set(queue);
    for (const grid of queue) {
      grid.strongPointTag = tag;
      grid.emotionId = point.emotionId;
      if (grid !== point) {
        point.myGrids.set(grid.id, grid);
        if (grid._camp === this.selfCamp) grid.fighterId = this.fighterId;
      }
      const { x: row, y: col } = grid.pos;
      for (const next of [this.map[row - 1]?.[col], this.map[row]![col + 1], this.map[row + 1]?.[col], this.map[row]![col - 1]]) {
        if (!next?.bActive || next.basePicture !== point.basePicture || seen.has(next)) continue;
        seen.add(next);
        queue.push(next);
      }
    }
    this.claim(point, point.subject);
  }
  /** Gives a castle a subject, and the words of the subject to the fields of its ground. */
  claim(point: SubjectGrid, subject: number): void {
    point.subject = subject;
    const terms = cfg.get_subject_db(subject)?.terms.map((_, i) => i + 1);
    if (!terms) return;
    for (const grid of point.myGrids.values()) {
      grid.subject = subject;
      grid.term = nextOf(terms)!;
    }
  }

  // ——— each frame

  tryUpdate(dt: number): void {
    this.time += dt;
    this.runLater();
    for (const grid of this.activeSubjectGrids) grid.update(dt);
    this.moveSoldiers(dt);
    this.tryCheckGameEnd();
    if (this.bBossMode && !this.bGameEnd) game.mgrBossZint.update();
  }
  private tryCheckGameEnd(): void {
    if (this.bGameEnd) return;
    const own = this.strongPointList.some(({ _camp }) => _camp === this.selfCamp);
    const enemy = this.strongPointList.some(({ _camp }) => _camp > 0 && _camp !== this.selfCamp);
    if (enemy && own) return;
    this.bGameEnd = true;
    this.reportEnd(enemy ? 0 : 1);
    if (enemy) this.panel.gameFailed();
    else this.panel.gameSuccess();
  }
  private reportEnd(pass: 0 | 1): void {
    if (this.bEndStatis) return;
    this.bEndStatis = true;
    game.mgrSdk.statisOnStageEnd(this.statisPoint, pass, '');
  }
  /** Calls `call` after some seconds of the battle. */
  after(seconds: number, call: () => void): void {
    this.later.push({ at: this.time + seconds, call });
  }
  private runLater(): void {
    if (!this.later.some(({ at }) => at <= this.time)) return;
    const due = this.later.filter(({ at }) => at <= this.time).sort((a, b) => a.at - b.at);
    this.later = this.later.filter(({ at }) => at > this.time);
    for (const { call } of due) call();
  }
  /** Throws a thing to a field. `done` is called when it has landed and faded. */
  throwProp(prop: Prop, from: Place, to: SubjectGrid, fade: number, done: () => void, wait = 0): void {
    this.panel.showProp(prop, from, to, wait);
    this.after(wait + FLIGHT + fade, done);
  }

  findPath(from: SubjectGrid, to: SubjectGrid, bUseStrongPoint: boolean): FoundPath {
    return SubjectAStar.findPath(this.id, this.map, from, to, bUseStrongPoint);
  }

  // ——— skills

  addSecondSkillByCamp(camp: number, skillId: number, value?: number): void {
    const skills = this.allSecondSkills.get(camp) ?? [];
    this.allSecondSkills.set(camp, skills);
    const built = this.drawSkill(skillId, value);
    const skill = built && buildSkill(built.row, built.value);
    if (!skill) return;
    skill.gameController = this;
    skill.start?.();
    skills.push({ skill, skillId: built.row.id });
  }
  /** Adds the opponents' skills of this battle, once for each of their castles. */
  addClassSkills(): void {
    const { skillIds = [] } = cfg.get_sand_table_battle_db(this.battleId) ?? {};
    const points = this.strongPointList.filter(({ camp }) => camp !== 0 && camp !== this.selfCamp);
    for (const skillId of skillIds)
      if (cfg.get_skill_boss_db(skillId)?.bExceptMe) for (const { camp } of points) this.addSecondSkillByCamp(camp, skillId);
  }
  /** Adds the skills of the player's fighter. */
  addOwnSkills(): void {
    const skillId = game.mgrSandTable.getFighterLevelConfig(this.fighterId, 1)?.skillId;
    if (skillId) this.addSecondSkillByCamp(this.selfCamp, skillId);
  }
  /** Returns a skill and its value. A row that stands for several skills draws one of them each time. */
  private drawSkill(skillId: number, given?: number): { row: SkillBossRow; value: number | undefined } | null {
    const value = given ?? (WEAK_SKILLS.includes(skillId) ? WEAK_VALUE : undefined);
    const row = cfg.get_skill_boss_db(skillId);
    if (!row) return null;
    const one = randomOne(row.skillIds);
    if (one === undefined) return { row, value };
    return this.drawSkill(one, row.bUpgrade && value === undefined ? levelValue(row) : row.value);
  }
  getSecondSkillByCamp(camp: number): { skill: Skill; skillId: number }[] {
    return this.allSecondSkills.get(camp) ?? NO_SKILLS;
  }
  buildBossSkill(row: SkillBossRow): Skill | null {
    return buildBossSkill(row);
  }
  /** Listens to messages until the battle is over. */
  listen(map: Parameters<typeof MsgHandler.registerListeners>[1]): void {
    const caller = { destroyed: false };
    this.callerNodes.push(caller);
    MsgHandler.registerListeners(caller, map);
  }
  destroySkill(): void {
    for (const caller of this.callerNodes) {
      caller.destroyed = true;
      MsgHandler.removeListeners(caller);
    }
    this.callerNodes = [];
  }

  /** Leaves the battle. If it isn't over, the statistics count it as lost. */
  newDestory(): void {
    this.destroySkill();
    SubjectAStar.clearCache(this.id);
    this.later = [];
    this.reportEnd(0);
    if (this.bBossMode) game.mgrBossZint.leaveBoss(this);
  }
}
/** Most soldiers on an ordinary field. */
const PLAIN_LIMIT = 11;
/** These skills always have `WEAK_VALUE`, whatever the player's fighters have learned. */
const WEAK_SKILLS = [205, 206, 209];
const WEAK_VALUE = 0.01;
const NO_SKILLS: { skill: Skill; skillId: number }[] = [];
