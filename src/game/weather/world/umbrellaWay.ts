import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** Whoever has an umbrella opens it when it rains. */
roleWays.add({
  name: 'umbrella',
  isOn: () => game.mgrWeather.isRain() && game.mgrBuff.isHaveUmbrellaBuff(),
  move: 'umbrellaWalk',
  idle: 'umbrella',
});
