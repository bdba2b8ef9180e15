import { Condition } from '@/world/condition/Condition';
import type { PlayerState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Turns } from '@/zvframework/tools/random';
import type { NightRow } from './rows';

const turns = new Turns<NightRow>();
/** The rows of a type whose conditions hold. A row with `bAlone` excludes the others. */
export function fittingRows(rows: Record<string, NightRow>, type: number): NightRow[] {
  const fitting = Object.values(rows).filter((row) => row.type === type && Condition.holds(row.condition, `night ${row.id}`));
  const alone = fitting.filter(({ bAlone }) => bAlone);
  return alone.length > 0 ? alone : fitting;
}
/** Draws one of the fitting rows, if there is any. */
export const drawRow = (rows: Record<string, NightRow>, type: number): NightRow | undefined => turns.draw(fittingRows(rows, type));

/** All rows of a type, whatever their conditions. */
export const rowsOf = (rows: Record<string, NightRow>, type: number): NightRow[] => Object.values(rows).filter((row) => row.type === type);

/** Applies a night's changes. `bed`: `live_type` of the bed, or 0 for a bench. VIPs gain more in a bed. */
export function settle(row: NightRow | undefined, bed = 0): void {
  game.mgrPlayerState.sleep(bed);
  const changes = row?.stateChange ?? [];
  for (const [i, change] of (bed ? game.mgrGameVip.rested(changes) : changes).entries())
    game.mgrPlayerState.addStateByType((i + 1) as PlayerState, change);
}

/** Returns the text about what a sleepless night has given. The numbers are the same as in the bars of mood, fullness and health. */
export function tellAwake(night: NightRow | undefined): string {
  const given = game.mgrPlayerState.tellChanges(game.mgrGameVip.rested(night?.stateChange ?? []));
  return given.length > 0 ? `没睡踏实，只养回来一点：${given.join('，')}` : '没睡着，好在底子厚，力气没少';
}
