import { exact } from '@/zvframework/tools/data';
import { random, randomOne } from '@/zvframework/tools/random';
import { CAMPS } from '../Soldiers';
import type { SubjectGrid } from '../SubjectGrid';
import { skill2, skill4, skill6 } from './mainSkills';
import { skillBase } from './skillBase';

/** Last row and column that skills reach. */
const MOST = 14;
/** Castles with at most this many soldiers are helped. */
const FEW = 50;
const EXPLODES = { reach: 50, hurts: 100 } as const;
/** The boss throws from here, measured from the target: off the table, at the upper right. */
const SKY = { x: 1024, y: 576 } as const;

/** Base of the skills for one camp, which work as long as `update` is called for it. */
abstract class BossSkill extends skillBase {
  abstract override update(camp: number): void;

  protected *board(): Iterable<SubjectGrid> {
    for (const row of this.gameController.map.slice(0, MOST + 1)) for (const grid of row.slice(0, MOST + 1)) if (grid.bActive) yield grid;
  }
  protected isNear(a: SubjectGrid, b: SubjectGrid, half: number): boolean {
    return Math.abs(a.pos.x - b.pos.x) <= half && Math.abs(a.pos.y - b.pos.y) <= half;
  }
  /** Fields of the camp that pass `of` grow `ratio` times as fast, and all others at their usual speed. */
  protected speedUp(camp: number, ratio: number, of: (grid: SubjectGrid) => boolean = () => true): void {
    for (const grid of this.gameController.activeSubjectGrids) grid.setAddSpeedRatio(this.UUID, grid.camp === camp && of(grid) ? ratio : 1);
  }
  protected limitUp(camp: number, of: (grid: SubjectGrid) => boolean): void {
    for (const grid of this.gameController.activeSubjectGrids) if (of(grid)) grid._extraLimitRatio = grid.camp === camp ? this.Ratio : 0;
  }
  protected *groundOf(camp: number): Iterable<SubjectGrid> {
    for (const point of this.ownPoints(camp)) yield* point.myGrids.values();
  }
}

/** Soldiers of the camp set out with more blood. */
class skillBoss1 extends BossSkill {
  addBloodValue = 0;
  update(camp: number): void {
    const blood = 1 + this.addBloodValue;
    if (this.isTurn()) this.strengthen(camp, blood, ({ initBlood }) => initBlood < blood);
  }
}
/** Fields round the camp's castles can hold at least this many soldiers. */
class skillBoss2 extends BossSkill {
  limitAmount = 99;
  protected extra(limit: number): number {
    return this.limitAmount - limit;
  }
  update(camp: number): void {
    for (const grid of this.groundOf(camp)) {
      grid._extraLimitAmount = 0;
      if (grid.camp === camp && !grid.bStrongPoint) grid._extraLimitAmount = Math.max(this.extra(grid.limitAmount), 0);
    }
  }
}
/** Soldiers of the camp walk faster. */
class skillBoss3 extends BossSkill {
  speed = 150;
  speedRatio = 1;
  update(camp: number): void {
    const { speed, speedRatio } = this;
    for (const info of this.gameController.campedSoldierInfos[camp]!.values()) Object.assign(info, { speed, speedRatio });
  }
}
/** Fields of others near a castle of the camp don't grow. If it has several castles, only the last one counts. */
class skillBoss4 extends BossSkill {
  limitNum = 3;
  update(camp: number): void {
    for (const point of this.ownPoints(camp))
      for (const grid of this.board()) grid.bStopAddSoldAmount = grid.camp !== camp && this.isNear(grid, point, this.limitNum);
  }
}
class skillBoss5 extends BossSkill {
  addSpeedRatio = 0;
  update(camp: number): void {
    if (this.isTurn()) this.speedUp(camp, 1 + this.addSpeedRatio);
  }
}
/** Enemies who meet soldiers of the camp may join it. */
class skillBoss6 extends BossSkill {
  update(camp: number): void {
    if (this.isTurn()) this.gameController.setinstigateRatio(this.UUID, this.Ratio, camp, 1);
  }
}
/** Some soldiers of the camp set out with twice the blood. */
class skillBoss7 extends BossSkill {
  update(camp: number): void {
    if (this.isTurn()) this.strengthen(camp, 2, ({ initBlood }) => this.isLucky() && initBlood < 2);
  }
}
/** Castles of the camp that are nearly empty grow faster. */
class skillBoss8 extends BossSkill {
  soldierNum = 0;
  update(camp: number): void {
    if (!this.isTurn()) return;
    for (const grid of this.gameController.activeSubjectGrids)
      grid.setAddSpeedFixed(this.UUID, grid.camp === camp && grid.bStrongPoint && grid.soldierAmount <= this.soldierNum ? 1 : 0);
  }
}
/** Some soldiers of the camp set out with half of their blood. */
class skillBoss9 extends BossSkill {
  update(camp: number): void {
    if (!this.isTurn()) return;
    for (const { soldier } of this.gameController.campedSoldierInfos[camp]!.values())
      if (this.isNewborn(soldier) && this.isLucky()) soldier.bloodPersent /= 2;
  }
}
/** Castles of the camp can hold at least this many soldiers. */
class skillBoss10 extends BossSkill {
  limitAmount = 99;
  update(camp: number): void {
    for (const point of this.ownPoints(camp)) {
      point._extraLimitAmount = 0;
      point._extraLimitAmount = Math.max(this.limitAmount - point.limitAmount, 0);
    }
  }
}
/** Castles of the camp grow faster and faster: by one more soldier a second every half minute. */
class skillBoss11 extends BossSkill {
  extraSpeed = 0;
  startTime = 0;
  override start(): void {
    this.startTime = this.now;
  }
  update(camp: number): void {
    if (!this.isTurn()) return;
    const fix = Math.min((this.now - this.startTime) / 30, this.extraSpeed);
    for (const grid of this.gameController.activeSubjectGrids) grid.setAddSpeedFixed(this.UUID, grid.camp === camp && grid.bStrongPoint ? fix : 0);
  }
}
/** A fallen soldier of the camp may explode and kill all enemies nearby. */
class skillBoss12 extends BossSkill {
  private camp = 0;
  override start(): void {
    this.gameController.listen({ MSG_SOLDIER_DIE: (dead) => this.explode(dead) });
  }
  update(camp: number): void {
    this.camp = camp;
  }
  private explode({ x, y, camp }: { x: number; y: number; camp: number }): void {
    if (camp === 0 || random() > this.Ratio || camp !== this.camp) return;
    const { gameController } = this;
    const { reach, hurts } = EXPLODES;
    const first = gameController.cellOf(x - reach, y + reach);
    const last = gameController.cellOf(x + reach, y - reach);
    gameController.panel.showBurst('boom', { x, y });
    for (let row = first.row; row <= last.row; row++)
      for (let col = first.col; col <= last.col; col++) {
        for (const other of CAMPS)
          if (other !== camp) for (const soldier of gameController.mapedSoldiers[row]![col]![other]!.values()) soldier.blood = 0;
        const grid = gameController.map[row]![col]!;
        if (grid.bActive && grid.camp !== camp) grid.soldierAmount -= hurts;
      }
  }
}
/** Fields that the player takes get some soldiers at once. */
class skillBoss13 extends BossSkill {
  recoverRatio = 0.2;
  override start(): void {
    const { gameController } = this;
    gameController.listen({
      MSG_CAMP_OCCUPY: ({ grid }) => {
        if (grid.camp === gameController.selfCamp) grid.soldierAmount = Math.ceil(exact(grid.limitAmount * this.recoverRatio));
      },
    });
  }
  update(): void {}
}
class skillBoss14 extends skillBoss2 {
  addRatio = 1;
  protected override extra(limit: number): number {
    return Math.ceil(exact(limit * (1 + this.addRatio))) - limit;
  }
}
/** Soldiers of the camp set out four abreast. */
class skillBoss15 extends BossSkill {
  update(camp: number): void {
    for (const point of this.ownPoints(camp)) point.bNewOrder = true;
  }
}
/** At intervals, the fields round a castle of the camp send their soldiers back to it. */
class skillBoss16 extends BossSkill {
  limitNum = 1;
  protected readonly period: number = 5;
  protected get half(): number {
    return this.limitNum;
  }
  update(camp: number): void {
    if (!this.isPeriodOver(this.period)) return;
    for (const point of this.ownPoints(camp)) {
      if (point.soldierAmount >= point.limitAmount) return;
      for (const grid of this.board()) if (grid.camp === camp && this.isNear(grid, point, this.half)) grid.addOrder(point);
    }
  }
}
/** Each order of the camp begins with a ball that is thrown at the target. */
class skillBoss17 extends BossSkill {
  update(camp: number): void {
    for (const point of this.gameController.strongPointList) point.bThrowBall = point.camp === camp;
  }
}
class skillBoss18 extends BossSkill {
  update(camp: number): void {
    this.limitUp(camp, ({ bStrongPoint }) => bStrongPoint);
  }
}
/** Castles of the camp attack no others once they hold all of their own ground. */
class skillBoss19 extends BossSkill {
  update(camp: number): void {
    for (const point of this.ownPoints(camp)) point.bPassiveAttack = true;
  }
}
class skillBoss20 extends BossSkill {
  addSpeedRatio = 0;
  soldierNum = FEW;
  update(camp: number): void {
    if (this.isTurn())
      this.speedUp(camp, 1 + this.addSpeedRatio, ({ bStrongPoint, soldierAmount }) => bStrongPoint && soldierAmount <= this.soldierNum);
  }
}
class skillBoss21 extends BossSkill {
  addSpeedRatio = 0;
  update(camp: number): void {
    if (this.isTurn()) this.speedUp(camp, 1 + this.addSpeedRatio, ({ bStrongPoint }) => bStrongPoint);
  }
}
class skillBoss22 extends BossSkill {
  addSpeedRatio = 0;
  update(camp: number): void {
    if (this.isTurn()) this.speedUp(camp, 1 + this.addSpeedRatio, ({ bStrongPoint }) => !bStrongPoint);
  }
}
class skillBoss23 extends BossSkill {
  update(camp: number): void {
    this.limitUp(camp, ({ bStrongPoint }) => !bStrongPoint);
  }
}
class skillBoss101 extends skillBoss7 {}
/** Nearly empty castles of the camp grow faster, the more castles it has. */
class skillBoss102 extends BossSkill {
  addSpeedRatio = 0;
  soldierNum = FEW;
  update(camp: number): void {
    if (!this.isTurn()) return;
    const ratio = 1 + this.addSpeedRatio * this.ownPoints(camp).length;
    this.speedUp(camp, ratio, ({ bStrongPoint, soldierAmount }) => bStrongPoint && soldierAmount <= this.soldierNum);
  }
}
class skillBoss103 extends skillBoss16 {
  protected override readonly period = 10;
  protected override get half(): number {
    return this.Ratio;
  }
}
/** Soldiers of the camp set out with three times the blood, but may join enemies whom they meet. */
class skillBoss104 extends BossSkill {
  update(camp: number): void {
    if (!this.isTurn()) return;
    this.gameController.setinstigateRatio(this.UUID, this.Ratio, camp, 2);
    this.strengthen(camp, 3, ({ initBlood }) => initBlood < 2);
  }
}
/** Castles of the camp grow faster if another castle has more soldiers, and slower if none has. */
class skillBoss105 extends BossSkill {
  addSpeedRatio = 0;
  update(camp: number): void {
    if (!this.isTurn()) return;
    const top = Math.max(0, ...this.gameController.strongPointList.map(({ soldierAmount }) => soldierAmount));
    for (const point of this.ownPoints(camp)) point.setAddSpeedRatio(this.UUID, 1 + (point.soldierAmount < top ? 1 : -1) * this.addSpeedRatio);
  }
}
class skillBoss201 extends BossSkill {
  update(camp: number): void {
    this.limitUp(camp, () => true);
  }
}
/** At intervals the boss uses one of the player's own three skills. `_ratio`: seconds between two of them. */
class skillBoss202 extends BossSkill {
  update(camp: number): void {
    const { strongPointList, selfCamp } = this.gameController;
    if (strongPointList.find((point) => point.camp !== selfCamp)?.camp !== camp || !this.isPeriodOver(this.Ratio)) return;
    const trick = new (randomOne([skill2, skill4, skill6])!)();
    trick.gameController = this.gameController;
    trick.update(camp, ({ x, y }) => ({ x: x + SKY.x, y: y + SKY.y }));
  }
}

/** All skills, by the `skillName` of `skill_boss_db`. */
export const kinds = {
  skillBoss1,
  skillBoss2,
  skillBoss3,
  skillBoss4,
  skillBoss5,
  skillBoss6,
  skillBoss7,
  skillBoss8,
  skillBoss9,
  skillBoss10,
  skillBoss11,
  skillBoss12,
  skillBoss13,
  skillBoss14,
  skillBoss15,
  skillBoss16,
  skillBoss17,
  skillBoss18,
  skillBoss19,
  skillBoss20,
  skillBoss21,
  skillBoss22,
  skillBoss23,
  skillBoss101,
  skillBoss102,
  skillBoss103,
  skillBoss104,
  skillBoss105,
  skillBoss201,
  skillBoss202,
};
