import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';

/** Returns how long the train needs for `km` at its present speed. */
export function travelTime(km: number): string {
  const { config, isOpenTrainAddSpeed } = game.mgrTraveler;
  const minutes = Math.ceil(exact((60 * km) / (config.trainSpeed * (isOpenTrainAddSpeed() ? config.addSpeedRatior : 1))));
  const hours = Math.floor(minutes / 60);
  return `${hours > 0 ? `${hours}时` : ''}${minutes % 60}分`;
}
