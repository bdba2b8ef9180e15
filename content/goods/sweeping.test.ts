import { expect, it } from 'vitest';
import { isBuilt, mapRows, pointRows, stages } from './sweeping';

interface Way {
  cells: readonly string[];
  x: number;
  y: number;
  power: number;
  score: number;
}
const [START, CELL, SUPPLY] = [100, 5, 25];
/** Routes that are followed at the same time: enough to find a route that a player could find, not the best one. */
const MEMORY = 400;

/** Returns the points of a good route, drawn cell by cell until the battery is empty. */
function draw(stageId: number, map: string): number {
  const rows = mapRows(map).toReversed();
  const points = new Map(pointRows.filter((row) => row.stageId === stageId).map((row) => [`${row.x},${row.y}`, row]));
  const start = [...points.values()].find(({ pointId }) => pointId === 'start')!;
  let ways: Way[] = [{ cells: [`${start.x},${start.y}`], x: start.x, y: start.y, power: START, score: 0 }];
  let best = 0;
  while (ways.length > 0) {
    const next = ways.flatMap((way) =>
      [
        [1, 0],
        [-1, 0],
        [0, 1],
        [0, -1],
      ].flatMap(([dx, dy]): Way[] => {
        const [x, y] = [way.x + dx!, way.y + dy!];
        const cell = `${x},${y}`;
        if (way.power < CELL || isBuilt(rows[y]?.[x]) || way.cells.includes(cell)) return [];
        const point = points.get(cell);
        const power = way.power - CELL + (point?.pointId.startsWith('supply') ? SUPPLY : 0);
        return [{ cells: [...way.cells, cell], x, y, power, score: way.score + (point?.score ?? 0) }];
      }),
    );
    best = Math.max(best, ...next.map(({ score }) => score));
    ways = next.sort((a, b) => b.score + 3 * b.power - a.score - 3 * a.power).slice(0, MEMORY);
  }
  return best;
}

it.each(stages.map(({ need, map }, i) => ({ stage: i + 1, need, map })))(
  'the map of stage $stage has a route worth $need points',
  ({ stage, need, map }) => {
    expect(mapRows(map).map((row) => row.length)).toEqual(Array(10).fill(13));
    expect(draw(stage, map)).toBeGreaterThanOrEqual(need);
  },
);
