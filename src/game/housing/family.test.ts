import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { GameController } from '@/world/control/GameController';

let play: Play;
beforeEach(async () => {
  // A Monday.
  play = await newGame({ slot: 1, day: 50, hour: 7 });
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
});
const relative = (name: string) => {
  const { gameController } = play.game.mgrDirector.getCurScene() as unknown as { gameController: GameController };
  return [...gameController.actorsMap.values()].find((actor) => actor.name === name)!;
};
const at = async (hour: number) => {
  play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex(), hour * 3600);
  await play.live({ seconds: 4 });
};
const isSeen = (name: string) => relative(name).opacity > 0;
const isNear = (name: string, place: string) => {
  const point = play.game.mgrGame.getPathPointData(place)!;
  return Math.hypot(relative(name).x - point.x, relative(name).y - point.y) < 60;
};

it('before they come nobody sees them, and then they go their ways', async () => {
  const { mgrHouseBuy, mgrGameTimer } = play.game;
  await at(7.1);
  expect(['NPCFather', 'NPCMother', 'NPCSister'].map(isSeen)).toEqual([false, false, false]);
  mgrHouseBuy.enterFirstPhase();
  mgrGameTimer.setDayAndTime(57, 7.05 * 3600);
  mgrHouseBuy.tryEnterNextDay();
  Object.assign(mgrHouseBuy, { isFaWorkToday: () => true, isMaWorkToday: () => false, getFaWorkInfo: () => ({ workId: 2, bOvertime: false }) });
  await at(7.1);
  expect(['NPCFather', 'NPCSister'].map(isSeen)).toEqual([true, true]);
  await at(7.6);
  // She is late, and goes on all the same.
  expect(isSeen('NPCSister')).toBe(true);
  await play.live({ seconds: 30 });
  expect(isSeen('NPCMother')).toBe(true);
  await play.live({ minutes: 2 });
  expect([isSeen('NPCSister'), isNear('NPCFather', 'BuildingRepair')]).toEqual([false, true]);
  await at(17.05);
  expect([isSeen('NPCSister'), isNear('NPCFather', 'BuildingRepair')]).toEqual([true, false]);
});

it('at the weekend 小禾 stays at home, and whoever works the fields is not seen twice', async () => {
  const { mgrHouseBuy, mgrGameTimer, mgrFarmWorker } = play.game;
  mgrHouseBuy.enterFirstPhase();
  mgrGameTimer.setDayAndTime(62, 7.05 * 3600);
  mgrHouseBuy.tryEnterNextDay();
  Object.assign(mgrHouseBuy, { isFaWorkToday: () => true, isMaWorkToday: () => true });
  mgrFarmWorker.isWorkerWorking = (id) => id === 1;
  await at(9);
  expect([mgrGameTimer.getWeekDay(), ...['NPCFather', 'NPCMother', 'NPCSister'].map(isSeen)]).toEqual([6, false, true, false]);
});
