import { Condition } from '@/world/condition/Condition';
import { inWords } from '@/world/role/mgrPlayerState';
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

/** Applies a night's changes. In a bed a VIP gains more. */
export function settle(row: NightRow | undefined, bInBed: boolean): void {
  game.mgrPlayerState.sleep();
  const changes = row?.stateChange ?? [];
  for (const [i, change] of (bInBed ? game.mgrGameVip.rested(changes) : changes).entries())
    game.mgrPlayerState.addStateByType((i + 1) as PlayerState, change);
}

/** What a sleepless night gives less than a good one, as the bars will show it: whoever was in full strength before has lost nothing. */
export function tellMissed(bad: NightRow | undefined, good: NightRow | undefined): string {
  const { mgrGameVip, mgrPlayerState } = game;
  const [given, rested] = [bad, good].map((row) => mgrPlayerState.foresee(mgrGameVip.rested(row?.stateChange ?? []))) as [number[], number[]];
  const less = inWords(given.map((change, i) => change - rested[i]!));
  return less.length > 0 ? `没睡着，${less.join('，')}` : '没睡着，好在底子厚，力气没少';
}
