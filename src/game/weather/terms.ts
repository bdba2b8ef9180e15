import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while it rains. */
  RAIN: () => (game.mgrWeather.isRain() ? 1 : 0),
  /** 1 while it snows. */
  SNOW: () => (game.mgrWeather.isSnow() ? 1 : 0),
  /** 1 while the player has an umbrella, in hand or overhead. */
  UMBRELLA: () => Number(game.mgrBuff.hasUmbrella()),
  /** ℃ */
  TEMP: () => game.mgrWeather.getCurWeater().temp,
};
