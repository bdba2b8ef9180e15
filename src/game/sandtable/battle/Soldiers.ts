import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random } from '@/zvframework/tools/random';
import { SoldierA } from './SoldierA';
import { type SubjectGrid, SubjectGridType } from './SubjectGrid';

/** Distance between the middles of two fields. */
export const CELL = 58;
export const CAMPS = [1, 2, 3, 4, 5, 6] as const;
/** Soldiers touch if they are at most this far apart on both axes. */
const TOUCH = 8;
/** Pixels a second, unless a skill says otherwise. */
const SPEED = 150;
/** Distance before the first field at which soldiers appear. */
const STEPS_OUT = 35;
const HIT = { even: 1, presser: 0.85, pressed: 1.15 } as const;

/** The way of a soldier. */
export interface SoldierInfo {
  soldier: SoldierA;
  /** The castle that has sent the soldier, and the target. */
  from: SubjectGrid;
  to: SubjectGrid;
  path: { x: number; y: number }[];
  /** Index in `path` of the point to which the soldier walks. */
  curIndex: number;
  /** 1 on the way out, −1 on the way home. */
  dir: 1 | -1;
  speed: number | null;
  speedRatio: number;
}
export interface InstigateInfo {
  /** Chance for each contact in each frame. */
  ratio: number;
  camp: number;
  /** 1: enemies who meet soldiers of this camp join it; 2: soldiers of this camp join the enemies whom they meet. */
  type: 1 | 2;
}
type Cell = Map<number, SoldierA>[];

/** The direction to the left of a walker. */
const LEFT = { L: [0, -1], R: [0, 1], T: [-1, 0], B: [1, 0], N: [0, 0] } as const;
const AHEAD = { L: [-1, 0], R: [1, 0], T: [0, 1], B: [0, -1] } as const;
const OPPOSITE = { L: 'R', R: 'L', T: 'B', B: 'T', N: '' } as const;
type Dir = keyof typeof AHEAD;
/** Distances of the lanes from the middle of the way; positive is left. */
const LANES = [0, 16, -16] as const;
const LANES_NEW = [5, 16, -5, -16] as const;

/** The soldiers of a board: they walk in lanes, fight the enemies they meet, and take the fields they cross. */
export abstract class Soldiers {
  /** Seconds of battle. */
  time = 0;
  abstract map: SubjectGrid[][];
  abstract strongPointList: SubjectGrid[];
  abstract zeroGrid: SubjectGrid | null;
  abstract claim(point: SubjectGrid, subject: number): void;

  /** Unused soldiers, by blood and camp. */
  private readonly soldierPools = new Map<string, SoldierA[]>();
  /** `[camp][soldier]` → way of the soldier. */
  readonly campedSoldierInfos: Map<number, SoldierInfo>[] = [0, ...CAMPS].map(() => new Map());
  /** `[row][column][camp][soldier]`. */
  mapedSoldiers: Cell[][] = [];
  readonly instigameInfo = new Map<number, InstigateInfo>();

  protected prepareCells(columns: number): void {
    this.mapedSoldiers = this.map.map(() => Array.from({ length: columns }, () => [0, ...CAMPS].map(() => new Map<number, SoldierA>())));
  }
  /** Returns the cell at a point. Points beside the table belong to the cells at its edge. */
  cellOf(x: number, y: number): { row: number; col: number } {
    const { x: zeroRow, y: zeroCol } = this.zeroGrid!.pos;
    const row = Math.floor((CELL / 2 - y + CELL * zeroRow) / CELL);
    const col = Math.floor((x + CELL / 2 + CELL * zeroCol) / CELL);
    return { row: Math.min(Math.max(row, 0), this.mapedSoldiers.length - 1), col: Math.min(Math.max(col, 0), this.mapedSoldiers[0]!.length - 1) };
  }
  private cellAt({ _row_, _col_ }: SoldierA, camp: number): Map<number, SoldierA> | undefined {
    return _row_ === null ? undefined : this.mapedSoldiers[_row_]![_col_!]![camp];
  }

  // ——— the soldiers

  getSoldierByIndex(camp: number, initBlood: number, source: SoldierA | null, emotionId: number): SoldierA {
    const soldier = this.soldierPools.get(`${initBlood}/${camp}`)?.pop() ?? new SoldierA(initBlood, camp, emotionId);
    soldier.emotionId = emotionId;
    soldier._row_ = null;
    soldier._col_ = null;
    if (source) soldier.inheric(source);
    else {
      soldier._bornTime = this.time;
      soldier.bloodPersent = 1;
    }
    return soldier;
  }
  putSoldier(soldier: SoldierA): void {
    const key = `${soldier.initBlood}/${soldier.camp}`;
    const pool = this.soldierPools.get(key);
    if (pool) pool.push(soldier);
    else this.soldierPools.set(key, [soldier]);
  }
  removeSoldierInfo(soldier: SoldierA): void {
    const { camp, uuid, x, y, blood } = soldier;
    this.campedSoldierInfos[camp]!.delete(uuid);
    this.cellAt(soldier, camp)?.delete(uuid);
    soldier._row_ = null;
    soldier._col_ = null;
    this.putSoldier(soldier);
    if (blood <= 0) MsgHandler.sendMsg('MSG_SOLDIER_DIE', { x, y, camp });
  }
  /** Puts another soldier in the place and on the way of this one. */
  replaceSoldier(old: SoldierA, next: SoldierA, info: SoldierInfo): void {
    const { _row_, _col_, x, y } = old;
    this.campedSoldierInfos[old.camp]!.delete(old.uuid);
    this.cellAt(old, old.camp)?.delete(old.uuid);
    old._row_ = null;
    old._col_ = null;
    this.putSoldier(old);
    Object.assign(next, { x, y, _row_, _col_ });
    this.cellAt(next, next.camp)?.set(next.uuid, next);
    info.soldier = next;
    this.campedSoldierInfos[next.camp]!.set(next.uuid, info);
  }
  soldierCount(): number {
    return this.campedSoldierInfos.reduce((sum, infos) => sum + infos.size, 0);
  }

  // ——— sending soldiers

  sendSoldier(origin: SubjectGrid, target: SubjectGrid, count: number, path: readonly SubjectGrid[]): void {
    this.send(origin, target, count, path, LANES);
  }
  sendSoldierNew(origin: SubjectGrid, target: SubjectGrid, count: number, path: readonly SubjectGrid[]): void {
    this.send(origin, target, count, path, LANES_NEW);
  }
  /** Only whole soldiers are sent. Without that, many small orders would bring more soldiers than one large order. */
  private send(origin: SubjectGrid, target: SubjectGrid, count: number, path: readonly SubjectGrid[], lanes: readonly number[]): void {
    for (let k = 0; k < Math.floor(count); k++)
      this.setOut(this.getSoldierByIndex(origin.camp, 1, null, origin.emotionId), origin, target, path, lanes[k]!);
  }
  addSoldierToRuntime(soldier: SoldierA, origin: SubjectGrid, target: SubjectGrid, path: readonly SubjectGrid[], lane: number): void {
    this.setOut(soldier, origin, target, path, LANES[lane] ?? 0);
  }
  addSoldierToRuntimeNew(soldier: SoldierA, origin: SubjectGrid, target: SubjectGrid, path: readonly SubjectGrid[], lane: number): void {
    this.setOut(soldier, origin, target, path, LANES_NEW[lane] ?? 0);
  }
  private setOut(soldier: SoldierA, from: SubjectGrid, to: SubjectGrid, grids: readonly SubjectGrid[], lane: number): void {
    const dirs = grids.slice(1).map((grid, j): Dir => {
      const { pos } = grids[j]!;
      if (grid.pos.y !== pos.y) return grid.pos.y < pos.y ? 'L' : 'R';
      return grid.pos.x < pos.x ? 'T' : 'B';
    });
    const path = dirs.map((dir, j) => {
      const { x, y } = grids[j + 1]!;
      const next = dirs[j + 1] ?? 'N';
      if (next === OPPOSITE[dir]) {
        console.error('异常', dir, next);
        return { x, y };
      }
      // At a turn, soldiers change from the lane of the old direction into that of the new one.
      const [dx, dy] = LEFT[dir];
      const [nx, ny] = next === dir ? LEFT.N : LEFT[next];
      return { x: x + lane * (dx + nx), y: y + lane * (dy + ny) };
    });
    const [ax, ay] = AHEAD[dirs[0]!];
    const start = { x: path[0]!.x - STEPS_OUT * ax, y: path[0]!.y - STEPS_OUT * ay };
    soldier.x = start.x;
    soldier.y = start.y;
    this.campedSoldierInfos[soldier.camp]!.set(soldier.uuid, {
      soldier,
      from,
      to,
      path: [start, ...path],
      curIndex: 0,
      dir: 1,
      speed: null,
      speedRatio: 1,
    });
  }

  // ——— each frame

  protected moveSoldiers(dt: number): void {
    this.updateSoldierPosition(dt);
    this.updateSoldierMap();
    this.updateInstigate();
    this.updateFight();
  }
  private updateSoldierPosition(dt: number): void {
    for (const camp of CAMPS) for (const info of this.campedSoldierInfos[camp]!.values()) this.walk(info, dt);
  }
  private walk(info: SoldierInfo, dt: number): void {
    const { soldier, path } = info;
    const speed = (info.speed ?? 0) * (1 + info.speedRatio) || SPEED;
    let left = dt;
    while (left > 0) {
      const next = path[info.curIndex];
      if (!next) {
        console.error('error', info.curIndex);
        return;
      }
      // Each piece of the way takes the same time, so that soldiers in all lanes stay abreast round a corner.
      const before = info.dir === 1 || info.curIndex === path.length - 1 ? path[info.curIndex - 1] : path[info.curIndex + 1];
      const ratio = info.curIndex === 0 || !before ? 1 : (Math.abs(next.x - before.x) + Math.abs(next.y - before.y)) / CELL || 1;
      const step = speed * left * ratio;
      const axis = soldier.x !== next.x ? 'x' : 'y';
      const distance = Math.abs(next[axis] - soldier[axis]);
      if (distance > step) {
        soldier[axis] += Math.sign(next[axis] - soldier[axis]) * step;
        return;
      }
      soldier[axis] = next[axis];
      left = (step - distance) / (speed * ratio);
      // A soldier who has changed sides starts a little beside the new way, and walks onto it first.
      if (soldier.x !== next.x || soldier.y !== next.y) continue;
      info.curIndex += info.dir;
      if (info.curIndex >= path.length) {
        // The soldier waits at the end of the way, so this frame is over.
        info.curIndex = path.length - 1;
        return;
      }
      if (info.curIndex < 0) {
        info.curIndex = 0;
        if (soldier._row_ !== null) this.comeHome(info);
        return;
      }
    }
  }
  private comeHome({ soldier, from, to }: SoldierInfo): void {
    this.removeSoldierInfo(soldier);
    if (from.camp === soldier.camp) {
      from.soldierAmount += 1;
      return;
    }
    from.soldierAmount -= 1;
    if (from.soldierAmount > 0) return;
    from.camp = soldier.camp;
    from.soldierAmount = 0;
    from.clearOrder(to);
  }
  private updateSoldierMap(): void {
    for (const camp of CAMPS)
      for (const { soldier } of this.campedSoldierInfos[camp]!.values()) {
        const { row, col } = this.cellOf(soldier.x, soldier.y);
        if (row === soldier._row_ && col === soldier._col_) continue;
        this.cellAt(soldier, camp)?.delete(soldier.uuid);
        soldier._row_ = row;
        soldier._col_ = col;
        this.mapedSoldiers[row]![col]![camp]!.set(soldier.uuid, soldier);
      }
  }

  // ——— changes of side

  setinstigateRatio(key: number, ratio: number, camp: number, type: 1 | 2): void {
    this.instigameInfo.set(key, { ratio, camp, type });
  }
  private updateInstigate(): void {
    for (const { ratio, camp, type } of this.instigameInfo.values())
      for (const own of [...this.campedSoldierInfos[camp]!.values()])
        for (const other of CAMPS) if (other !== camp) this.talkOver(own, other, ratio, type);
  }
  private talkOver(own: SoldierInfo, camp: number, ratio: number, type: 1 | 2): void {
    for (const foreign of [...(this.cellAt(own.soldier, camp)?.values() ?? [])]) {
      if (!touches(own.soldier, foreign) || random() > ratio) continue;
      const info = this.campedSoldierInfos[camp]!.get(foreign.uuid);
      if (!info || !this.campedSoldierInfos[own.soldier.camp]!.has(own.soldier.uuid)) return;
      if (type === 1) this.convert(info, own);
      else {
        this.convert(own, info);
        return;
      }
    }
  }
  /** Lets `who` follow the way of `leader` from now on, with the same blood and mood as before. */
  private convert(who: SoldierInfo, leader: SoldierInfo): void {
    const { dir, from, to, curIndex, path } = leader;
    const { soldier } = who;
    const { camp, emotionId } = leader.soldier;
    this.replaceSoldier(
      soldier,
      this.getSoldierByIndex(camp, soldier.initBlood, soldier, emotionId),
      Object.assign(who, { dir, from, to, curIndex, path }),
    );
  }

  // ——— fights

  private updateFight(): void {
    for (const a of CAMPS)
      for (const { soldier } of this.campedSoldierInfos[a]!.values())
        for (let b = a + 1; b <= CAMPS.length; b++) {
          const others = this.cellAt(soldier, b);
          if (!others || others.size === 0) continue;
          this.fight(soldier, others);
          if (soldier.blood > 0) continue;
          this.removeSoldierInfo(soldier);
          break;
        }
    for (const camp of CAMPS) for (const info of this.campedSoldierInfos[camp]!.values()) this.stepOn(info);
  }
  private fight(soldier: SoldierA, others: Map<number, SoldierA>): void {
    for (const other of others.values()) {
      if (touches(soldier, other)) {
        const { mgrSandTable } = game;
        const bPresses = mgrSandTable.checkIfPressing(soldier.emotionId, other.emotionId);
        const bPressed = !bPresses && mgrSandTable.checkIfPressing(other.emotionId, soldier.emotionId);
        soldier.blood -= bPresses ? HIT.presser : bPressed ? HIT.pressed : HIT.even;
        other.blood -= bPresses ? HIT.pressed : bPressed ? HIT.presser : HIT.even;
      }
      if (other.blood <= 0) this.removeSoldierInfo(other);
    }
  }
  /** Lets a soldier enter a field. On a foreign field the soldier fights its defenders, and takes it when none is left. */
  private stepOn(info: SoldierInfo): void {
    const { soldier, to } = info;
    if (soldier._row_ === null) return;
    // An exploding soldier nearby has killed this one.
    if (soldier.blood <= 0) {
      this.removeSoldierInfo(soldier);
      return;
    }
    const grid = this.map[soldier._row_]![soldier._col_!];
    if (!grid?.bActive || grid.type === SubjectGridType.obstacle) return;
    if (grid.camp !== soldier.camp) {
      if (grid.soldierAmount < 1) {
        this.capture(grid, info);
        return;
      }
      grid.soldierAmount -= soldier.blood;
      soldier.blood = 0;
      this.removeSoldierInfo(soldier);
      grid.attackedEff();
      if (grid.soldierAmount < 1) this.capture(grid, info);
    } else if (grid === to) {
      if (!grid.bStrongPoint) {
        info.dir = -1;
        return;
      }
      const { blood } = soldier;
      this.removeSoldierInfo(soldier);
      grid.attackedEff();
      grid.soldierAmount += blood;
    }
  }
  private capture(grid: SubjectGrid, { soldier: { camp }, from, to }: SoldierInfo): void {
    grid.soldierAmount = 0;
    if (grid.bStrongPoint) {
      const other = this.strongPointList.findLast((point) => point.camp === camp);
      if (other) this.claim(grid, other.subject);
    }
    grid.camp = camp;
    grid.emotionId = from.emotionId;
    grid.fighterId = from.fighterId;
    MsgHandler.sendMsg('MSG_CAMP_OCCUPY', { grid });
    if (grid === to && !grid.bStrongPoint) from.clearOrder(grid);
  }
}

const touches = (a: SoldierA, b: SoldierA): boolean => Math.abs(a.x - b.x) <= TOUCH && Math.abs(a.y - b.y) <= TOUCH;
