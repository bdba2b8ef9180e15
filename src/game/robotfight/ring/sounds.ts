/*
 * Chooses the sound for the two moments of a prop, its start and its landing, from one table each.
 * A prop missing from a table gets a common sound, so a new prop is never silent: P + 1 starts
 * with `cardRise` and lands with `wrenchClang`.
 */
import { game } from '@/zvframework/game';
import { SOUND, type SoundId } from '@/zvframework/sounds';
import { PROP } from '../rows';

const P = 133_002_000;

/** The sound of a prop when the robot begins to use it. */
const begins: Record<number, SoundId> = {
  [P + 14]: SOUND.shiftBell,
  [P + 16]: SOUND.steamerLid,
  [P + 21]: SOUND.galaDrum,
  [P + 22]: SOUND.phoneRing,
  [P + 23]: SOUND.munch,
  [P + 24]: SOUND.partFlies,
  [P + 25]: SOUND.deskBell,
  [P + 27]: SOUND.squeal,
  [P + 28]: SOUND.galaDrum,
  [PROP.darkness]: SOUND.lever,
  [PROP.lidPrize]: SOUND.firework,
  [PROP.friends]: SOUND.stampede,
  [PROP.lyingFlat]: SOUND.oinks[2]!,
  [PROP.shadowlessLeg]: SOUND.railJoints,
  [PROP.propBoom]: SOUND.crash,
};
/** The sound of a prop when it hits. */
const lands: Record<number, SoundId> = {
  [P + 1]: SOUND.wrenchClang,
  [P + 2]: SOUND.rootPlop,
  [P + 3]: SOUND.plateSlap,
  [P + 4]: SOUND.flags[0]!,
  [P + 5]: SOUND.seeds,
  [P + 6]: SOUND.brick,
  [P + 11]: SOUND.rollUp,
  [P + 12]: SOUND.fruitLands,
  [P + 13]: SOUND.splash,
  [P + 15]: SOUND.tileSmash,
  [P + 17]: SOUND.cardSlap,
  [PROP.onePunch]: SOUND.cardBomb,
};

/**
 * Looks up the manager's `play` on every call, so a replacement, such as the silent one in the
 * tests, takes effect at once.
 */
export const play = (sound: SoundId): void => game.mgrSound.play(sound);
export const playBegin = (propId: number): void => play(begins[propId] ?? SOUND.cardRise);
export const playLanding = (propId: number): void => play(lands[propId] ?? SOUND.thump);
