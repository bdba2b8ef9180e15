/*
 * Counts today's games of chess and how often each board was used, in the town's record, which is
 * saved after each change.
 */
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { isOneDay } from '@/zvframework/tools/texts';
import { town } from './townRecord';

export function addTodayChessCount(): void {
  const { record } = town;
  const now = game.mgrGameTimer.getCurTime();
  // The first game of another day starts again from 0.
  if (!isOneDay(record.lastChessRefreshTime, now)) Object.assign(record, { todayChessCount: 0, lastChessRefreshTime: now });
  record.todayChessCount++;
  game.mgrGame.saveRecord();
}
/** Draws a chess board, among those that were used least. */
export function randomOneChessIndex(count: number): number {
  const used = town.record.chessUsedIndex;
  const boards = Array.from({ length: count }, (_, board) => board);
  // A board without an entry counts as 0: with uses of 2, 1 and none, only the third can be drawn.
  const least = Math.min(...boards.map((board) => used[board] ?? 0));
  const board = randomOne(boards.filter((one) => (used[one] ?? 0) === least)) ?? 0;
  used[board] = (used[board] ?? 0) + 1;
  game.mgrGame.saveRecord();
  return board;
}
