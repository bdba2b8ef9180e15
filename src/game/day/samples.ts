/*
 * Opens the town scene and then sets its clock to 18:00, 20:00 or 20:58:48, given as seconds of
 * the day.
 */
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';

const townAtHour = (hour: number) => async (): Promise<void> => {
  await prepareScene('town');
  game.mgrGameTimer.setDayAndTime(3, hour * 3600);
};

export default {
  scenes: { sunset: townAtHour(18), evening: townAtHour(20), lastMinute: townAtHour(20.98) },
} satisfies Samples;
