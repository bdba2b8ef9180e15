import { ANIM_NODE_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { MAX_Z } from '@/engine/node';
import { Timer } from '@/zvframework/Timer';
import { EFFECT_TYPE } from '../actors/EffectLifeTime';
import { GameController } from '../control/GameController';
import { type Detection, detect } from './detection';

/** Seconds of a pulse. */
const PULSE = 0.5;

/** State of a detector. The feature to which the detector belongs stores it. */
interface Searcher {
  /** Direction in which the player last went. */
  lastMoveDir: Point | null;
  /** Whether a pulse is on its way. */
  bInDetect: boolean;
}

/** Returns how strongly the detector in the player's hand feels something. */
export function feel(searcher: Searcher, hidden: Iterable<Readonly<Point>>, radius: number): Detection {
  const role = GameController.ins?.role;
  if (!role) return 'none';
  const direction = role.database.getData<Point>('moveDir');
  if (direction && (direction.x !== 0 || direction.y !== 0)) searcher.lastMoveDir = { ...direction };
  return detect(role.position, searcher.lastMoveDir, hidden, radius);
}

/** Shows a ring that runs over the ground from the player's feet. */
export function ringOut(): void {
  const world = GameController.ins;
  if (world?.role) world.addEffect(EFFECT_TYPE.ANIM_NODE, ANIM_NODE_DB_ID.kQuor_radarring_01, 1, world.role.position, MAX_Z);
}
/** Sends a pulse over the ground, one at a time. Then `expose` shows what it has passed. */
export function pulse(searcher: Searcher, expose: () => void): void {
  if (!GameController.ins?.role || searcher.bInDetect) return;
  searcher.bInDetect = true;
  ringOut();
  Timer.callLater(PULSE, () => {
    searcher.bInDetect = false;
    expose();
  });
}
