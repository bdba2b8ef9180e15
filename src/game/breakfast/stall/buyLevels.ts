import { area, group, icon, row } from '@/kit/words';

/** Up to three walkers that show how many passers-by will stop. One of the three levels is visible. */
const level = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `nodeLevel${n}`,
    row(
      Array.from({ length: n }, () => icon('person-walking', 28)),
      { gap: 2 },
    ),
    { x: 0, y: 0, hidden: n !== 1 },
  );

export const buyLevels = () => area({ width: 92, height: 32 }, [level(1), level(2), level(3)]);
