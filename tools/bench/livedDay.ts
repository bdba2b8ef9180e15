// Prints the seconds that a day takes without a screen, for `npm run bench`: node --import tsx tools/bench/livedDay.ts 1 104 flooded
import { join } from 'node:path';
import { E_PLAYER_STATE } from '@/zvframework/Const';

const [, , slot, first, flooded] = process.argv;
const DAYS = 7;
/** First days that don't count, because Node still compiles the game in them. In a life of a hundred days they hardly matter. */
const EARLY = 4;

const { newGame } = (await import(join(process.env.GAME_OUT!, 'game.mjs'))) as typeof import('@/headless');
const { log } = console;
console.log = () => {};
const play = await newGame({ slot: slot === '1' ? 1 : 2, day: Number(first) });
if (flooded) {
  play.game.mgrCataclysm._debugEnterStage(3);
  // Otherwise the story of the player's waking up would come again for days.
  await play.appears('vStoryDialog/跳过');
  await play.tap('vStoryDialog/跳过');
}
const days: number[] = [];
for (let day = Number(first); day < Number(first) + DAYS; day++) {
  play.closeAll();
  play.game.mgrGameTimer.setDayAndTime(day, 7 * 3600);
  const start = process.cpuUsage();
  // Until nine in the evening, frame by frame, as when the player stands in the street all day.
  for (let piece = 0; piece < 78; piece++) {
    await play.live({ seconds: 10 });
    // The town stands still under a dialog, and when the player has to see a doctor.
    play.closeAll();
    for (const state of Object.values(E_PLAYER_STATE)) play.game.mgrPlayerState.addStateByType(state, 100);
  }
  days.push(process.cpuUsage(start).user / 1e6);
}
log(days.slice(EARLY).sort((a, b) => a - b)[Math.floor((DAYS - EARLY) / 2)]);
// Ends the process, which the game's own timers would keep alive.
process.exit();
