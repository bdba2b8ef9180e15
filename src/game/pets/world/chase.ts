import { cfg } from '@/cfg';
import { farFromRole } from '@/world/actors/Following';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';

/** Map units at which one has the dog before one's eyes. */
const NEAR = 700;

const isAfterDog = (): boolean => {
  const dog = game.mgrPet.isChaseDog() ? wanderers.betaDog?.where() : undefined;
  return dog !== undefined && farFromRole(dog) < NEAR;
};

/** The player's way of running once he has caught sight of the dog; until then he gets about as always. */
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
