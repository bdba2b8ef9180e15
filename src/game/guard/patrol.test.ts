/*
 * Plays guard patrols in the headless game: one case that ends by itself while the guard is on the
 * way, and one that is worked through with the large button. Before each test a new game starts,
 * the player is put near the street point and the job is accepted. The tests then make a case by
 * moving a car or calling `litter`, let time pass, and read the result from texts, tips and the
 * player's target.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Pedestrain } from '@/game/townsfolk/world/Pedestrain';
import { newGame, type Play } from '@/headless';
import type { DrivingCar } from './world/DrivingCar';

let play: Play;
/** A place at which cars must not stand. */
let street: { x: number; y: number };
const button = () => play.game.mgrHud.action?.says;
const role = () => play.world.role!;

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 48, hour: 10 });
  street = play.game.mgrGame.getPathPointData('carMain3')!;
  play.world.transmitToPos(street.x - 400, street.y - 30);
  await play.live({ seconds: 3 });
  // The town may have opened a dialog.
  await play.closeAll();
  play.game.mgrSecurityGuard.acceptJob(1);
});

/** A pedestrian beside the player drops litter. */
function litter(): Pedestrain {
  const walker = [...play.world.dynamicActors.values()].find((actor): actor is Pedestrain => 'warning' in actor)!;
  const { x, y } = role();
  walker.setPosition(x + 400, y);
  // The litter lies 30 units from the player but the walker stands 400 away, so picking it up
  // comes first and the walker must be brought near afterwards.
  walker.warning.threwGarbages.add(play.game.mgrGarbage.addGarbage(x + 30, y, 101, 1));
  return walker;
}

it('a guard on the way to a case keeps it, and is told if it ends by itself', async () => {
  const car = [...play.world.dynamicActors.values()].find(({ name }) => name === '谭司机_车') as DrivingCar;
  car.setPosition(street.x, street.y);
  car.checkIsInNoParkingArena();
  // The card is still sliding to its place.
  await play.live({ seconds: 2 });
  await play.tap('vHudGuard/前往');
  litter();
  await play.live({ seconds: 0.5 });
  // The litter is a second case, yet the card still shows the car and the player keeps a target.
  expect([play.texts().includes('谭司机的车停错了地方'), role().target !== null]).toEqual([true, true]);
  car.cancleInNoParkingArena();
  await play.live({ seconds: 0.5 });
  expect({ tip: play.tips.at(-1), target: role().target, nextCase: play.texts().includes('有人乱扔，捡起来找他') }).toEqual({
    tip: '那边自己没事了，不用去了',
    target: null,
    nextCase: true,
  });
});

it('the large button handles the case, also when other people stand there', async () => {
  const { x, y } = play.game.mgrGame.getPathPointData('NPCNoodles')!;
  play.world.transmitToPos(x, y);
  await play.live({ seconds: 1 });
  await play.closeAll();
  expect(button()).not.toBe(undefined);
  const walker = litter();
  await play.until('it can be picked up', () => button() === '捡起来', 3);
  // Right after a change, the large button still does what it showed before.
  await play.live({ seconds: 0.6 });
  await play.tap('buttonAction');
  await play.until('it is in his hand', () => walker.warning.threwGarbages.size === 0, 5);
  // Brings the walker beside the player, so that the next press is meant for the walker.
  walker.setPosition(role().x + 80, role().y - 70);
  await play.live({ seconds: 0.9 });
  await play.tap('buttonAction');
  // Chance decides whether the pedestrian listens.
  expect([play.dialogs(), [2, 3].includes(walker.warning.curSecurityState)]).toEqual([[], true]);
});
