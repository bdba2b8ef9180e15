import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { Animal } from '@/world/actors/Animal';

const [CHASE, HOMEWORK] = [225_003_020, 125_000_021];
const [EXECUTING, FINISHED] = [2, 3];
const world = (play: Play) => play.world;

it('the dog runs on at each corner, and is caught once, at the last one', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 9 });
  const { mgrPet, mgrPlot, mgrBag, mgrHud, mgrPerform } = play.game;
  mgrPlot.unlockNewTaskId(CHASE);
  await play.live({ seconds: 2 });
  await play.closeAll();
  const dog = [...world(play).actorsMap.values()].find(({ name }) => name === 'betaDog') as Animal;
  expect({ state: mgrPlot.getTaskState(CHASE), chasing: mgrPet.isChaseDog(), opacity: dog.opacity }).toEqual({
    state: EXECUTING,
    chasing: true,
    opacity: 255,
  });
  for (const stage of [1, 2, 3]) {
    expect(mgrHud.actionOf(dog)).toBeUndefined();
    world(play).transmitToPos(dog.x + 30, dog.y);
    await play.until(`corner ${stage}`, () => mgrPet.getCurBetaTaskStage() === stage, 120);
    await play.closeAll();
  }
  // A scene in that street takes the player along.
  await play.live({ seconds: 2 });
  await play.until('the end of the scene', () => !mgrPerform.isPerforming(), 120);
  world(play).transmitToPos(dog.x + 30, dog.y);
  await play.until('a sign over it', () => mgrHud.actionOf(dog) !== undefined, 20);
  const { run } = mgrHud.actionOf(dog)!;
  run();
  run();
  await play.live({ seconds: 5 });
  expect([mgrBag.getItemAmount(HOMEWORK), mgrPet.isChaseDog()]).toEqual([1, false]);
  expect(mgrPlot.getTaskState(CHASE)).toBeGreaterThanOrEqual(FINISHED);
  await play.live({ seconds: 2 });
  expect([dog.opacity, mgrPet.getCurBetaTaskStage()]).toEqual([0, 0]);
});

it("the game leads the player only to the dog's first corner; after that they catch it by drawing level with it", async () => {
  const play = await newGame({ slot: 2, day: 70, hour: 9 });
  const { mgrPet, mgrPlot, mgrBag, mgrHud } = play.game;
  mgrPlot.unlockNewTaskId(CHASE);
  await play.live({ seconds: 2 });
  await play.closeAll();
  const dog = [...world(play).actorsMap.values()].find(({ name }) => name === 'betaDog') as Animal;
  const role = world(play).role!;
  const distance = () => Math.hypot(role.x - dog.x, role.y - dog.y);
  world(play).transmitToPos(dog.x - 300, dog.y);
  mgrPlot.leadToTask(CHASE);
  await play.until('the first corner', () => mgrPet.getCurBetaTaskStage() === 1 && !role.target, 30);
  await play.live({ seconds: 10 });
  expect(distance()).toBeGreaterThan(100);

  // From here on the player always steers straight at the dog.
  await play.until(
    'drawn level',
    () => {
      role.strollTo({ ...dog.position }, () => {});
      return distance() < 50 && mgrHud.actionOf(dog) !== undefined;
    },
    60,
  );
  expect(play.dialogs()).toEqual([]);
  expect(distance()).toBeLessThan(60);
  const lastCorner = play.game.mgrGame.getPathPointData('walkRiver3')!;
  expect(Math.hypot(lastCorner.x - dog.x, lastCorner.y - dog.y)).toBeGreaterThan(200);
  mgrHud.actionOf(dog)!.run();
  await play.live({ seconds: 5 });
  expect(mgrBag.getItemAmount(HOMEWORK)).toBe(1);
});
