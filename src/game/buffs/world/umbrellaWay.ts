import { roleWays } from '@/world/role/roleWays';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';

/** One can see whose it is. */
function umbrella(): string {
  const has = (type: number) => game.mgrBuff.getBuffsByType(type).length > 0;
  if (has(E_BUFF_TYPE.TINGER_UMBRELLA_BUFF)) return 'umbrellaTinger';
  return has(E_BUFF_TYPE.GUYUYAN_UMBRELLA_BUFF) ? 'umbrellaRain' : 'umbrella';
}

/** The role opens its umbrella when it rains. */
roleWays.add({
  name: 'umbrella',
  isOn: () => game.mgrWeather.isRain() && game.mgrBuff.hasUmbrella(),
  move: () => `${umbrella()}Walk`,
  idle: umbrella,
});
