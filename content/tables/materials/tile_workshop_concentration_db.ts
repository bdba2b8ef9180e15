/*
 * Grades a tile by how far its glaze is from the order: the levels mirror each other around the
 * middle band.
 */
import { rows } from '@/cfg';

const band = (id: number, from: number, to: number, level: 1 | 2 | 3, word: string) => ({
  id,
  concentrationDeltaRange: [from, to] as [number, number],
  level,
  progress: `game/tileworks/bar${level}`,
  wordIcon: `game/tileworks/word${word}`,
});

/**
 * Neighbours share their borders, so no difference from -101 to 101 is left out. A difference of
 * 10 falls into band 4, level 2.
 */
export default rows('tile_workshop_concentration_db', 'screens', [
  band(1, -101, -14, 3, 'Pale'),
  band(2, -14, -6, 2, 'Paler'),
  band(3, -6, 6, 1, 'Right'),
  band(4, 6, 14, 2, 'Darker'),
  band(5, 14, 101, 3, 'Dark'),
]);
