import { cfg } from '@/cfg';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** The player's way of running while chasing the dog. */
roleWays.add({
  name: 'chasingDog',
  isOn: () => game.mgrPet.isChaseDog(),
  move: 'ty_run',
  idle: 'ty_idle',
  speed: () => cfg.get_beta_dog_db(1)?.playeMoveSpeed,
  fixed: true,
});
