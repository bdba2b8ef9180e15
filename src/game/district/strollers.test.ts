import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

let play: Play;
const walkers = () => play.game.mgrMapPedestrain;
const district = (bOpen: boolean, prosperity = 0) =>
  Object.assign(play.game.mgrMapBuild, { isOpenNewMap: () => bOpen, getProsperity: () => prosperity });
const pass = (seconds: number) => {
  for (let i = 0; i < seconds; i++) walkers().tryUpdate(1);
  return walkers().getPersons().length;
};
const begin = mornings({ slot: 1, day: 60, hour: 9 });
beforeEach(async () => {
  play = await begin();
});

it('a more prosperous district has more visitors, and a closed one none', () => {
  district(false, 50);
  expect(pass(300)).toBe(0);
  district(true);
  expect({ after59Seconds: pass(59), after60Seconds: pass(1), after119Seconds: pass(59) }).toEqual({
    after59Seconds: 0,
    after60Seconds: 1,
    after119Seconds: 1,
  });
  district(true, 20);
  expect({ after120Seconds: pass(1), after134Seconds: pass(14), after135Seconds: pass(1) }).toEqual({
    after120Seconds: 2,
    after134Seconds: 2,
    after135Seconds: 3,
  });
  expect(pass(600)).toBe(8);
  const [first] = walkers().getPersons();
  walkers().destroyPerson(first!);
  expect([walkers().getPersons().length, pass(1)]).toEqual([7, 8]);
});

it('people with a quarrel come into the street first', () => {
  district(true);
  play.game.mgrMapEvent.fightNpcIds = [1007, 1008];
  pass(1);
  expect(walkers().getPersons()).toEqual([1007, 1008]);
});

it("visitors stroll among the shops, go home, and aren't mixed up with people of the old town", async () => {
  const { mgrGame, mgrMapPedestrain } = play.game;
  district(true);
  const townsfolk = { ...mgrGame.getPedestrainInfo(1) };
  mgrMapPedestrain.tryCreateNewPerson(1001);
  await play.live({ seconds: 20 });
  const { posX, posY } = mgrGame.getPedestrainInfo(1001)!;
  expect(posY).toBeLessThan(-2950);
  expect(mgrGame.isWalkable({ x: posX, y: posY })).toBe(true);
  expect(Math.hypot(mgrGame.getPedestrainInfo(1)!.posX - townsfolk.posX!, mgrGame.getPedestrainInfo(1)!.posY - townsfolk.posY!)).toBeLessThan(3000);
  // Visitors walk the whole way twice before they go home, which takes some minutes.
  let bWentHome = false;
  for (let minutes = 0; minutes < 12 && !bWentHome; minutes++) {
    await play.live({ minutes: 1 });
    bWentHome = !mgrMapPedestrain.getPersons().includes(1001);
  }
  expect(bWentHome).toBe(true);
}, 60_000);
