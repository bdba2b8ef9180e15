import type { JinrenBaseConfigRow, JinrenPointRow } from '@/game/cleaning/rows';

const DAY = 24 * 60;

/**
 * Returns 元 a day for a player who draws the best line through a town, and sends the sweeper off again as soon as it is back. `worthOf`: returns the
 * 元 of a point.
 */
export function bestLane(
  { startPower, gridPower, supplyPower, gridTime, streets }: JinrenBaseConfigRow,
  points: readonly JinrenPointRow[],
  needScore: number,
  baseMoney: number,
  worthOf: (point: JinrenPointRow) => number,
): number {
  const width = streets[0]!.length;
  const cells = new Map(
    points.map((row) => [row.y * width + row.x, { ...row, worth: worthOf(row), power: row.pointId.startsWith('supply') ? supplyPower : 0 }]),
  );
  const passed = new Set<number>();
  let best = 0;
  const drive = (x: number, y: number, power: number, score: number, worth: number): void => {
    const cell = y * width + x;
    const minutes = passed.size * gridTime;
    if (power < 0 || minutes > DAY || streets[y]?.[x] !== '.' || passed.has(cell)) return;
    const point = cells.get(cell);
    const [allPower, allScore, all] = [power + (point?.power ?? 0), score + (point?.score ?? 0), worth + (point?.worth ?? 0)];
    if (minutes > 0 && allScore >= needScore) best = Math.max(best, all * Math.floor(DAY / minutes));
    passed.add(cell);
    for (const [dx, dy] of [
      [1, 0],
      [-1, 0],
      [0, 1],
      [0, -1],
    ] as const)
      drive(x + dx, y + dy, allPower - gridPower, allScore, all);
    passed.delete(cell);
  };
  const start = points.find(({ pointId }) => pointId === 'start');
  if (start) drive(start.x, start.y, startPower, 0, baseMoney);
  return best;
}
