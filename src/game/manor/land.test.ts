import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import type { BuildGround } from '@/world/building/BuildGround';
import type { Placeable } from '@/world/building/Placeable';

it('things can be built where the wood is cleared, and never on the cottage', async () => {
  const play = await newGame({ slot: 1 });
  const land = play.world.manorAreas as BuildGround;
  const fits = (size: number, col: number, row: number) => land.checkCanPutByColRowIdx({ colLen: size, rowLen: size } as Placeable, col, row);
  // While the player walks about, nothing can be built.
  expect(fits(1, 0, 0)).toBe(false);
  play.world.bGameMode = false;
  const places = [
    [2, 0, 0],
    [1, -3, 0],
    [1, -4, 0],
    // Across the corner of four blocks, two of which are wood.
    [2, 2, 2],
    [1, -2, 3],
    [1, 2, 3],
    [1, 12, 0],
  ] as const;
  expect(places.map(([size, col, row]) => fits(size, col, row))).toEqual([true, true, false, false, false, true, false]);
  play.game.mgrGameTimer.setData('mgrHouseManor', { changedFoundation: { [-6]: { 0: true } } });
  play.game.mgrHouseManor.onLoad();
  expect({ onClearedGround: fits(1, -4, 0), largerOnClearedGround: fits(2, -4, 1), inTheWood: fits(1, -4, 3) }).toEqual({
    onClearedGround: true,
    largerOnClearedGround: true,
    inTheWood: false,
  });
  expect(land.getGridXYByPos(land.getGridMapPos(-4, -6))).toEqual([-4, -6]);
});
