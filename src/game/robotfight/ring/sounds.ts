import { game } from '@/zvframework/game';
import { PROP } from '../rows';

const P = 133_002_000;

/** Rows of `sound_db`. The town has been heard before: only the place is new. */
export const SOUND = {
  beep: 209,
  take: 717_013_001,
  blow: 719_040_010,
  missed: 720_001_011,
  armour: 718_001_008,
  parcel: 214,
  clap: 729_111_002,
  laugh: 729_111_003,
  wow: 729_111_004,
  won: 215,
  lost: 710_001_020,
} as const;

/** How a prop sounds when it begins to work. */
const begins: Record<number, number> = {
  [P + 14]: 211,
  [P + 16]: 710_014_007,
  [P + 21]: 729_111_001,
  [P + 22]: 113,
  [P + 23]: 704_004_001,
  [P + 24]: 718_001_009,
  [P + 25]: 734_001_001,
  [P + 27]: 719_040_004,
  [P + 28]: 729_111_001,
  [PROP.darkness]: 720_001_025,
  [PROP.lidPrize]: 361,
  [PROP.friends]: 719_040_006,
  [PROP.lyingFlat]: 719_040_003,
  [PROP.shadowlessLeg]: 722_110_003,
  [PROP.propBoom]: 214,
};
/** And how when it lands. */
const lands: Record<number, number> = {
  [P + 1]: 718_001_008,
  [P + 2]: 711_005_002,
  [P + 3]: 710_002_008,
  [P + 4]: 715_001_011,
  [P + 5]: 711_005_004,
  [P + 6]: 217,
  [P + 11]: 710_014_004,
  [P + 12]: 715_005_002,
  [P + 13]: 335,
  [P + 15]: 720_001_024,
  [P + 17]: 717_013_002,
  [PROP.onePunch]: 717_013_006,
};

export const play = (sound: number): void => game.mgrSound.play(sound);
export const playBegin = (propId: number): void => play(begins[propId] ?? SOUND.take);
export const playLanding = (propId: number): void => play(lands[propId] ?? SOUND.blow);
