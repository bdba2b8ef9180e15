import { Condition } from '@/world/condition/Condition';
import { E_PLAYER_STATE, type PlayerState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Turns } from '@/zvframework/tools/random';
import type { NightRow } from './rows';

const turns = new Turns<NightRow>();
/** One of the rows of a type whose condition holds. A night without rows is a quiet one. */
export function drawRow(rows: Record<string, NightRow>, type: number): NightRow | undefined {
  const fitting = Object.values(rows).filter((row) => row.type === type && Condition.holds(row.condition, `night ${row.id}`));
  const alone = fitting.filter(({ bAlone }) => bAlone);
  return turns.draw(alone.length > 0 ? alone : fitting);
}

/** Chances and ranges: the condition does not count. */
export const rowsOf = (rows: Record<string, NightRow>, type: number): NightRow[] => Object.values(rows).filter((row) => row.type === type);

/** What a night does to the body. In a bed the VIP eats better. */
export function settle(row: NightRow | undefined, bInBed: boolean): void {
  game.mgrPlayerState.sleep();
  for (const [i, change] of (row?.stateChange ?? []).entries()) {
    const state = (i + 1) as PlayerState;
    const value = bInBed && state === E_PLAYER_STATE.full ? game.mgrGameVip.settlement('HOTEL_FULL', change) : change;
    game.mgrPlayerState.addStateByType(state, value);
  }
}
