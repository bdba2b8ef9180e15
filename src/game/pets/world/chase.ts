import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { populate } from '@/world/control/population';
import { showWay } from '@/world/control/showWay';
import { MapData } from '@/world/MapData';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';

/** Milliseconds for which one is after the dog since one was last near it. */
const HOT = 30_000;

const chase = slot.memory(() => ({ since: -HOT }));
/** The player is near the dog. */
export const scent = (): void => void (chase.since = platform.ticks());
export const isAfterDog = (): boolean => game.mgrPet.isChaseDog() && platform.ticks() - chase.since < HOT;

/** The player's way of running after the dog; until he has found it he gets about as always. */
roleWays.add({
  name: 'chasingDog',
  isOn: isAfterDog,
  move: 'ty_run',
  idle: 'ty_idle',
  speed: () => cfg.get_beta_dog_db(1)?.playeMoveSpeed,
  fixed: true,
});
/** Nobody calls him away from under its nose. */
trips.add({ name: 'chasingDog', isOn: isAfterDog, bWantsQuiet: true });

populate('game', (world) => {
  showWay(world, 'toDog', (place) => {
    const dog = isAfterDog() ? wanderers.betaDog?.where() : undefined;
    return dog && MapData.findPath(place, MapData.nearestFree(dog) ?? dog);
  });
});
