import { roleWays } from '@/world/role/roleWays';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';

/** Returns the animation of the umbrella. A borrowed one looks like its owner's. */
function umbrella(): string {
  const has = (type: number) => game.mgrBuff.getBuffsByType(type).length > 0;
  if (has(E_BUFF_TYPE.TINGER_UMBRELLA_BUFF)) return 'umbrellaTinger';
  return has(E_BUFF_TYPE.GUYUYAN_UMBRELLA_BUFF) ? 'umbrellaRain' : 'umbrella';
}

/** The player holds up an umbrella in the rain, if they have one. */
roleWays.add({
  name: 'umbrella',
  isOn: () => game.mgrWeather.isRain() && game.mgrBuff.hasUmbrella(),
  move: () => `${umbrella()}Walk`,
  idle: umbrella,
});
