import { game } from '@/zvframework/game';
import { type BattlePanel, GameControllerZint } from './GameControllerZint';
import type { SubjectGrid } from './SubjectGrid';

/* Seconds of a frame. The battles of this file play themselves, thousands of times faster than on the screen, to balance the boards. */

const FRAME = 1 / 30;
/** Seconds after which an undecided battle ends. */
const LONGEST = 600;

/** A simulated player. `every`: seconds between two looks at the board, each of which may give orders. */
export interface Mind {
  every: number;
  think(battle: GameControllerZint, mine: SubjectGrid[]): void;
}
export interface Trial {
  bWon: boolean;
  seconds: number;
  /** Most soldiers that were on their way at the same time. */
  most: number;
}

export function tryBattle(battleId: number, mind: Mind, fighterId = 1): Trial {
  const battle = new GameControllerZint();
  let ended: boolean | null = null;
  const panel: BattlePanel = { ...battle.panel, gameSuccess: () => (ended = true), gameFailed: () => (ended = false) };
  Object.assign(battle, { stageId: battleId, battleId, panel });
  battle.tryStart(false, 1, fighterId);
  battle.addClassSkills();
  battle.addOwnSkills();
  let next = 0;
  let most = 0;
  while (ended === null && battle.time < LONGEST) {
    if (battle.time >= next) {
      next += mind.every;
      const mine = battle.strongPointList.filter(({ camp }) => camp === battle.selfCamp);
      mind.think(battle, mine);
      most = Math.max(most, battle.soldierCount());
    }
    battle.tryUpdate(FRAME);
  }
  battle.newDestory();
  return { bWon: ended === true, seconds: battle.time, most };
}

// ——— strategies of simulated players

const wayTo = (battle: GameControllerZint, from: SubjectGrid, to: SubjectGrid): SubjectGrid[] | null => {
  const { bFind, path } = battle.findPath(from, to, false);
  return bFind && path.slice(1, -1).every(({ bStrongPoint }) => !bStrongPoint) ? path : null;
};
/** Returns the number of enemies to beat on a way. */
const against = (path: readonly SubjectGrid[], camp: number): number =>
  path.reduce((sum, grid) => sum + (grid.camp === camp ? 0 : grid.soldierAmount + 1), 0);

interface Aim {
  grid: SubjectGrid;
  weight: number;
  length: number;
}
const aims = (battle: GameControllerZint, from: SubjectGrid, targets: Iterable<SubjectGrid>): Aim[] =>
  [...targets].flatMap((grid) => {
    const path = grid.camp === from.camp ? null : wayTo(battle, from, grid);
    return path ? [{ grid, weight: against(path, from.camp), length: path.length }] : [];
  });
const least = (list: readonly Aim[], by: (aim: Aim) => number): Aim | undefined =>
  list.reduce<Aim | undefined>((best, one) => (best && by(best) <= by(one) ? best : one), undefined);
const isEnemy = (battle: GameControllerZint, { camp }: SubjectGrid): boolean => camp !== 0 && camp !== battle.selfCamp;
const castles = (battle: GameControllerZint, from: SubjectGrid, of: (grid: SubjectGrid) => boolean = () => true): Aim[] =>
  aims(battle, from, battle.strongPointList.filter(of));

/** Attacks the nearest castle of an enemy, or the nearest free one if there is none. */
const charge = (battle: GameControllerZint, from: SubjectGrid): void => {
  const all = castles(battle, from);
  const enemies = all.filter(({ grid }) => isEnemy(battle, grid));
  const aim = least(enemies.length > 0 ? enemies : all, ({ length }) => length);
  if (aim) from.addOrder(aim.grid);
};
const fill = (battle: GameControllerZint, from: SubjectGrid): boolean => {
  const aim = least(aims(battle, from, from.myGrids.values()), ({ weight, length }) => weight + length);
  if (!aim) return false;
  if (from.soldierAmount > aim.weight + 1) from.addOrder(aim.grid);
  return true;
};

/** A beginner attacks half of the time, and takes fields in the other half. */
export const beginner: Mind = {
  every: 5,
  think(battle, mine) {
    const from = mine.reduce<SubjectGrid | undefined>((best, one) => (best && best.soldierAmount >= one.soldierAmount ? best : one), undefined);
    if (!from || from.order || from.soldierAmount < 15) return;
    if (Math.floor(battle.time / 5) % 2 === 0 && fill(battle, from)) return;
    charge(battle, from);
  },
};

/** Players who know only one trick. */
export const tricks: Record<string, Mind> = {
  /** Always attacks the nearest castle. */
  rush: { every: 1, think: (battle, mine) => mine.forEach((from) => from.order || from.soldierAmount < 10 || charge(battle, from)) },
  /** Takes its own ground first, and attacks the nearest castle only from a full one. */
  turtle: {
    every: 1,
    think: (battle, mine) =>
      mine.forEach((from) => {
        if (from.order || fill(battle, from)) return;
        if (from.soldierAmount >= from.limitAmount - 1) charge(battle, from);
      }),
  },
  /** Always takes the field that costs the fewest soldiers, as the opponents do. */
  cheap: {
    every: 1,
    think: (battle, mine) =>
      mine.forEach((from) => {
        const aim = from.order ? undefined : least(aims(battle, from, battle.activeSubjectGrids), ({ weight }) => weight);
        if (aim && from.soldierAmount > aim.weight) from.addOrder(aim.grid);
      }),
  },
  /** Attacks the weakest castle from all castles at once, every twenty seconds. */
  wave: {
    every: 20,
    think: (battle, mine) => {
      const target = battle.strongPointList
        .filter((grid) => isEnemy(battle, grid))
        .reduce<SubjectGrid | undefined>((best, one) => (best && best.soldierAmount <= one.soldierAmount ? best : one), undefined);
      for (const from of mine) if (target && !from.addOrder(target)) charge(battle, from);
    },
  },
};

/** Returns the number of soldiers on the way to a field. */
const coming = (battle: GameControllerZint, grid: SubjectGrid, of: (camp: number) => boolean): number =>
  battle.campedSoldierInfos.reduce(
    (sum, infos, camp) => sum + (of(camp) ? [...infos.values()].filter(({ to, dir }) => to === grid && dir === 1).length : 0),
    0,
  );
const distance = (a: SubjectGrid, b: SubjectGrid): number => Math.abs(a.pos.x - b.pos.x) + Math.abs(a.pos.y - b.pos.y);
/** Distance in fields within which a castle looks for fields to take. */
const NEAR = 6;
/** Seconds that soldiers need for a field. */
const STEP = 58 / 150;
/** Worth of a field beside that of a castle: it brings less, but nobody fights for it. */
const FIELD_WORTH = 0.4;

/** A target, the castles that attack it, and whether they have enough soldiers now. */
interface Plan {
  grid: SubjectGrid;
  by: SubjectGrid[];
  score: number;
  bNow: boolean;
}

/** One look at the board, and the orders that follow from it. */
class Thought {
  /** Number of enemies on the way to each of the own castles. */
  private readonly threat: ReadonlyMap<SubjectGrid, number>;
  /** Castles with soldiers to spare. */
  private readonly free: readonly SubjectGrid[];

  constructor(
    private readonly battle: GameControllerZint,
    private readonly mine: readonly SubjectGrid[],
  ) {
    this.threat = new Map(mine.map((point) => [point, coming(battle, point, (camp) => camp !== battle.selfCamp)]));
    this.callBack();
    this.free = mine.filter((from) => !from.order && this.threat.get(from)! < from.soldierAmount);
  }
  private comingOurs(grid: SubjectGrid): number {
    return coming(this.battle, grid, (camp) => camp === this.battle.selfCamp);
  }
  private need({ grid, weight, length }: Aim): number {
    const bGrows = isEnemy(this.battle, grid) && grid.bStrongPoint;
    return weight + 3 + (bGrows ? grid.addSpeed * (length * STEP + 2) + coming(this.battle, grid, (camp) => camp === grid.camp) : 0);
  }

  /** Cancels an order if enough soldiers are on their way, or if the castle itself is in danger. */
  private callBack(): void {
    const { battle } = this;
    for (const from of this.mine) {
      const { order } = from;
      if (!order) continue;
      const path = wayTo(battle, from, order);
      const aim = path && { grid: order, weight: against(path, battle.selfCamp), length: path.length };
      const bEnough = order.camp !== battle.selfCamp && aim && this.comingOurs(order) > this.need(aim) * 1.1;
      if (bEnough || this.threat.get(from)! > from.soldierAmount) from.addOrder(from);
    }
  }

  private planCastles(): Plan[] {
    const { battle, free } = this;
    return battle.strongPointList.flatMap((grid) => {
      if (grid.camp === battle.selfCamp) return [];
      const by = free.flatMap((from) => aims(battle, from, [grid]).map((aim) => ({ from, aim }))).sort((a, b) => a.aim.length - b.aim.length);
      const nearest = by[0]?.aim;
      if (!nearest) return [];
      const cost = this.need(nearest);
      const most = by.reduce((sum, { from }) => sum + from.limitAmount, 0);
      if (this.comingOurs(grid) > cost || cost >= most * 0.9) return [];
      const have = by.reduce((sum, { from }) => sum + from.soldierAmount - this.threat.get(from)!, 0);
      const worth = 2 + (grid.camp === 0 ? 0 : grid.addSpeed);
      return [{ grid, by: by.map(({ from }) => from), score: worth / (cost + nearest.length), bNow: have > cost * 1.1 }];
    });
  }
  /** Fields of enemies are worth more, because the enemy loses what the player wins. */
  private planFields(): Plan[] {
    const { battle } = this;
    const theirs = battle.activeSubjectGrids.filter((grid) => !grid.bStrongPoint && isEnemy(battle, grid));
    return this.free.flatMap((from) => {
      const fields = new Set([...from.myGrids.values(), ...theirs.filter((grid) => distance(grid, from) <= NEAR)]);
      return aims(battle, from, fields).map(({ grid, weight, length }) => {
        const worth = FIELD_WORTH * ((from.myGrids.has(grid.id) ? 1 : 0) + (isEnemy(battle, grid) ? 0.6 : 0));
        return { grid, by: [from], score: worth / (weight + length), bNow: from.soldierAmount > weight + 2 };
      });
    });
  }
  takeBestTargets(): void {
    const plans = [...this.planCastles(), ...this.planFields()].sort((a, b) => b.score - a.score);
    const busy = new Set<SubjectGrid>();
    for (const { grid, by, bNow } of plans) {
      if (by.some((from) => busy.has(from))) continue;
      // A castle waits for a better target that it can't take yet, unless it is nearly full.
      if (!bNow && by.some((from) => from.soldierAmount > from.limitAmount * 0.7)) continue;
      for (const from of by) busy.add(from);
      if (bNow) for (const from of by) from.addOrder(grid);
    }
  }

  /** Sends soldiers from castles that are full and don't grow any more: to an enemy, or to the own castle that is nearest to one. */
  sendTheFull(): void {
    const { battle } = this;
    const enemies = (from: SubjectGrid): Aim[] => castles(battle, from, (grid) => isEnemy(battle, grid));
    const full = this.free.filter((from) => !from.order && from.soldierAmount > from.limitAmount * 0.95);
    const siege = least(full.flatMap(enemies), (aim) => this.need(aim))?.grid;
    for (const from of full) if (siege) from.addOrder(siege);
    const toFront = this.mine.map((grid) => ({ grid, weight: 0, length: Math.min(99, ...enemies(grid).map(({ length }) => length)) }));
    const front = least(toFront, ({ length }) => length)?.grid;
    for (const from of this.free)
      if (front && front !== from && !from.order && from.soldierAmount > from.limitAmount * 0.9 && front.soldierAmount < front.limitAmount)
        from.addOrder(front);
  }
}

/**
 * A good player: compares cost and worth of all targets, and takes the best ones first. Sends no more soldiers than needed, uses several castles
 * where one is too weak, and leaves some soldiers at home.
 */
export const thinker: Mind = {
  every: 1,
  think(battle, mine) {
    const thought = new Thought(battle, mine);
    thought.takeBestTargets();
    thought.sendTheFull();
  },
};

/** Returns the level of the player's fighter at this battle, if the player trains only one. */
export function levelAt(battleId: number): number {
  const belief = 140 * (battleId - 1);
  let level = 1;
  for (let paid = 0; ; level++) {
    const need = game.mgrSandTable.getFighterLevelConfig(1, level)?.upgradeNeedPointNum ?? 0;
    if (need === 0 || paid + need > belief || !game.mgrSandTable.getFighterLevelConfig(1, level + 1)) return level;
    paid += need;
  }
}
