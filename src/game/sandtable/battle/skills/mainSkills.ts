import type { Place, Prop } from '../GameControllerZint';
import type { SubjectGrid } from '../SubjectGrid';
import { skillBase } from './skillBase';

/** Seconds between two things that are thrown. */
const APART = 0.2;
const HURTS = 1000;
const LEAST = 33;

/** Throws something at several castles. The effect comes when it lands, even if the castle has changed hands by then. */
abstract class Thrown extends skillBase {
  protected abstract readonly prop: Prop;
  /** Seconds that a thing takes to fade after its landing. */
  protected abstract readonly fade: number;
  protected abstract targets(camp: number): SubjectGrid[];
  protected abstract land(point: SubjectGrid, camp: number): void;

  /** Throws at all targets. `from`: one start for all throws, or a function that returns the start for each target. */
  override update(camp: number, from: Place | ((to: SubjectGrid) => Place)): void {
    for (const [i, point] of this.targets(camp).entries()) {
      const start = typeof from === 'function' ? from(point) : { x: from.x, y: from.y + 30 };
      this.gameController.throwProp(this.prop, start, point, this.fade, () => this.land(point, camp), APART * (i + 1));
    }
  }
  protected mark(grid: SubjectGrid): void {
    this.gameController.panel.showBurst('field', grid);
  }
}

/** 能量弹: hits all castles of other camps, and the fields next to them. */
export class skill2 extends Thrown {
  protected readonly prop = 'bomb';
  protected readonly fade = 0.1;
  protected targets(camp: number): SubjectGrid[] {
    return this.gameController.strongPointList.filter((point) => point.camp !== camp);
  }
  protected land(point: SubjectGrid): void {
    this.gameController.panel.showBurst('boom', point);
    point.soldierAmount -= HURTS;
    for (const grid of point.myGrids.values()) {
      if (Math.abs(grid.pos.x - point.pos.x) !== 1 && Math.abs(grid.pos.y - point.pos.y) !== 1) continue;
      grid.soldierAmount -= HURTS;
      this.mark(grid);
    }
  }
}

/** 心如止水: gives the camp all fields of its castles, with at least some soldiers on each. */
export class skill4 extends Thrown {
  protected readonly prop = 'calm';
  protected readonly fade = 0.3;
  protected targets(camp: number): SubjectGrid[] {
    return this.ownPoints(camp);
  }
  protected land(point: SubjectGrid, camp: number): void {
    point.soldierAmount = Math.max(point.soldierAmount, LEAST);
    for (const grid of point.myGrids.values()) {
      grid.soldierAmount = Math.max(grid.soldierAmount, LEAST);
      grid.camp = camp;
      this.mark(grid);
    }
  }
}

/** 伙伴力量: gives the camp all fields of its castles, and sends their soldiers back to the castles. */
export class skill6 extends Thrown {
  protected readonly prop = 'friends';
  protected readonly fade = 0.5;
  protected targets(camp: number): SubjectGrid[] {
    return this.ownPoints(camp);
  }
  protected land(point: SubjectGrid, camp: number): void {
    for (const grid of point.myGrids.values()) {
      grid.camp = camp;
      grid.addOrder(point);
      this.mark(grid);
    }
  }
}
/** The three skills, by the number of their button. */
export const mainSkills = { 1: skill2, 2: skill4, 3: skill6 } as const;

interface Holder {
  camp: number;
}
/** Base of skills whose strength nothing can change. */
abstract class Fixed extends skillBase {
  protected abstract readonly strength: number;
  protected abstract act(camp: number): void;
  override update(_dt: unknown, { camp }: Holder): void {
    this._ratio = this.strength;
    this._ratioRatio = 1;
    if (this.isTurn()) this.act(camp);
  }
}
/** Some soldiers of the camp set out with twice the blood. */
export class skill1 extends Fixed {
  protected readonly strength = 0.3;
  protected act(camp: number): void {
    this.strengthen(camp, 2, ({ initBlood }) => this.isLucky() && initBlood < 2);
  }
}
/** All fields of the camp grow faster. */
export class skill3 extends Fixed {
  protected readonly strength = 1.33;
  protected act(camp: number): void {
    for (const grid of this.gameController.activeSubjectGrids) grid.setAddSpeedRatio(this.UUID, grid.camp === camp ? this.Ratio : 1);
  }
}
/** Enemies who meet soldiers of the camp may join it. */
export class skill5 extends Fixed {
  protected readonly strength = 0.46;
  protected act(camp: number): void {
    this.gameController.setinstigateRatio(this.UUID, this.Ratio, camp, 1);
  }
}
