import type { Place, Prop } from '../GameControllerZint';
import type { SubjectGrid } from '../SubjectGrid';
import { skillBase } from './skillBase';

/** Seconds between two things that are thrown. */
const APART = 0.2;
const HURTS = 1000;
const LEAST = 33;

/** Throws something onto each of some castles. The effect comes on landing, also when the castle has changed hands by then. */
abstract class Thrown extends skillBase {
  protected abstract readonly prop: Prop;
  /** Seconds until what has landed has faded. */
  protected abstract readonly fade: number;
  protected abstract targets(camp: number): SubjectGrid[];
  protected abstract land(point: SubjectGrid, camp: number): void;

  /** From a place, or each from its own: the large one in the sky over the table. */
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

/** 能量弹: hits all castles that are not ours, and what stands round them. */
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

/** 心如止水: our castles and all their fields are ours again, and manned. */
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

/** 伙伴力量: all fields of our castles come over, and send everybody home to them. */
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
/** By the number of the button. */
export const mainSkills = { 1: skill2, 2: skill4, 3: skill6 } as const;

interface Holder {
  camp: number;
}
/** Of these nobody can change how strong they are. */
abstract class Fixed extends skillBase {
  protected abstract readonly strength: number;
  protected abstract act(camp: number): void;
  override update(_dt: unknown, { camp }: Holder): void {
    this._ratio = this.strength;
    this._ratioRatio = 1;
    if (this.isTurn()) this.act(camp);
  }
}
/** Some set out as large ones. */
export class skill1 extends Fixed {
  protected readonly strength = 0.3;
  protected act(camp: number): void {
    this.strengthen(camp, 2, ({ initBlood }) => this.isLucky() && initBlood < 2);
  }
}
/** All fields grow more quickly. */
export class skill3 extends Fixed {
  protected readonly strength = 1.33;
  protected act(camp: number): void {
    for (const grid of this.gameController.activeSubjectGrids) grid.setAddSpeedRatio(this.UUID, grid.camp === camp ? this.Ratio : 1);
  }
}
/** Enemies who meet them may change sides. */
export class skill5 extends Fixed {
  protected readonly strength = 0.46;
  protected act(camp: number): void {
    this.gameController.setinstigateRatio(this.UUID, this.Ratio, camp, 1);
  }
}
