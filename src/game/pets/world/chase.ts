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

/** Milliseconds for which the chase goes on after the player was last near the dog. */
const CHASE_MS = 30_000;

const chase = slot.memory(() => ({ since: -CHASE_MS }));
/** Called while the player is near the dog. */
export const scent = (): void => void (chase.since = platform.ticks());
export const isAfterDog = (): boolean => game.mgrPet.isChaseDog() && platform.ticks() - chase.since < CHASE_MS;

/** How the player moves during the chase. Before they have found the dog they move as usual. */
roleWays.add({
  name: 'chasingDog',
  isOn: isAfterDog,
  move: 'ty_run',
  idle: 'ty_idle',
  speed: () => cfg.get_beta_dog_db(1)?.playeMoveSpeed,
  fixed: true,
});
/** No event may call the player away from the chase. */
trips.add({ name: 'chasingDog', isOn: isAfterDog, bWantsQuiet: true });

populate('game', (world) => {
  showWay(world, 'toDog', (place) => {
    const dog = isAfterDog() ? wanderers.betaDog?.where() : undefined;
    return dog && MapData.findPath(place, MapData.nearestFree(dog) ?? dog);
  });
});
