import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import type { Spine } from '@/zvframework/Spine';

const BICYCLE = 118000003;
const E_BIKE = 121;
/** Number of a tab in the bag. */
const TOOLS = 3;

it('an upgrade needs a ridden distance and parts, and takes nothing before all is there', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGame, mgrBag } = play.game;
  const { role } = play.world;
  const onFoot = role!.moveSpeed;
  const now = mgrGame.getVehicelData(BICYCLE, 0)!;
  const held = () => now.upNeedItems.map(([item]) => mgrBag.getItemAmount(item));
  const needed = now.upNeedItems.map(([, amount]) => amount);
  mgrGame.setVehicleId(BICYCLE);
  expect(role!.moveSpeed).toBeGreaterThan(onFoot * 1.4);
  await play.live({ seconds: 0.1 });
  const bicycle = role!.resNode!.getChildByName('vehicleBack') as Spine;
  expect([role!.spine?.getCurAnimation(), bicycle.getCurAnimation()]).toEqual([now.roleIdleAnim, now.backIdleAnim]);
  const [[screw, screws] = [0, 0], ...others] = now.upNeedItems;
  mgrBag.addItemAmount(screw, screws, '');
  mgrGame.addVehicleDis(now.distance);
  expect([mgrGame.doUpgradeVehicle(BICYCLE, true), held()]).toEqual([false, [screws, 0, 0]]);
  expect(play.tips).toContain('尚未拥有所需材料');
  for (const [item, amount] of others) mgrBag.addItemAmount(item, amount, '');
  expect(held()).toEqual(needed);
  expect({ upgraded: mgrGame.doUpgradeVehicle(BICYCLE), held: held(), faster: mgrGame.getCurVehicelData()!.speed > now.speed }).toEqual({
    upgraded: true,
    held: [0, 0, 0],
    faster: true,
  });
});

it("a second tap on the upgrade button doesn't pay for the next level", async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGame, mgrBag } = play.game;
  mgrBag.addItemAmount(BICYCLE, 1, '');
  mgrGame.setVehicleId(BICYCLE);
  for (const level of [0, 1]) {
    const { upNeedItems, distance } = mgrGame.getVehicelData(BICYCLE, level)!;
    for (const [item, amount] of upNeedItems) mgrBag.addItemAmount(item, amount, '');
    mgrGame.addVehicleDis(distance);
  }
  await play.open('vVehicleUpgradeDialog', { id: BICYCLE });
  await play.step(1);
  const { x, y, width, height } = play.view('vVehicleUpgradeDialog').buttonUpgrade.node.worldBounds;
  const levels: number[] = [];
  for (const wait of [0, 1, 0]) {
    await play.tap({ x: x + width / 2, y: y + height / 2 });
    levels.push(mgrGame.getVehicleInfo(BICYCLE).lv);
    await play.step(wait);
  }
  expect(levels).toEqual([1, 1, 2]);
});

it('on a long way the player rides their quickest vehicle, unless they chose another or got off today', async () => {
  const TO_THE_PIER = 1100;
  const { game, tips, world } = await newGame({ slot: 1, day: 30, hour: 9 });
  game.mgrBag.addItemAmount(BICYCLE, 1, '');
  game.mgrPlot.unlockNewTaskId(TO_THE_PIER);
  const ridden = () => {
    world.transmitToPos(-900, 400);
    game.mgrPlot.leadToTask(TO_THE_PIER);
    return game.mgrGame.getCurVehicleId();
  };
  expect([ridden(), tips.at(-1)]).toEqual([BICYCLE, '路远，骑上自行车。想走路，就在背包里停好']);
  game.mgrGame.setVehicleId(0);
  expect(ridden()).toBe(0);
  game.mgrGameTimer.tryOpenNewDay();
  expect(ridden()).toBe(BICYCLE);
  game.mgrBag.addItemAmount(E_BIKE, 1, '');
  expect(ridden()).toBe(E_BIKE);
  game.mgrGame.setVehicleId(BICYCLE);
  game.mgrGameTimer.tryOpenNewDay();
  expect(ridden()).toBe(BICYCLE);
});

it('the sister and her brother get off for work, and ride on afterwards', async () => {
  const play = await newGame({ slot: 2, day: 7, hour: 10 });
  const { mgrGame, mgrFarm, mgrBrother, mgrPlot } = play.game;
  const { role, brother } = play.world;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrGame.setVehicleId(BICYCLE);
  mgrBrother.setBrotherState('follow');
  const ride = async () => {
    await play.live({ seconds: 0.3 });
    return [role!.companion('vehicleBack') !== undefined, brother!.resNode?.spine?.getCurAnimation() === 'sit'];
  };
  await play.live({ seconds: 2 });
  const HOE = Number(Object.keys(play.table('farm_tool_db'))[0]);
  const rides = [await ride()];
  mgrFarm.useToolId = HOE;
  rides.push(await ride());
  mgrFarm.useToolId = 0;
  rides.push(await ride());
  role!.playDigAnim(null, HOE, () => {});
  rides.push(await ride());
  await play.live({ seconds: 2 });
  rides.push(await ride());
  expect(rides).toEqual([true, false, true, false, true].map((rides) => [rides, rides]));
});

it('a tricycle gets faster the longer it rolls, and starts slowly after each stop', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGame } = play.game;
  const { role } = play.world;
  const onFoot = role!.moveSpeed;
  mgrGame.setVehicleId(VEHICLE_ID.YGBC);
  const top = mgrGame.getCurVehicelData()!.speed;
  expect([role!.moveSpeed, top > onFoot]).toEqual([onFoot, true]);
  await play.key('a', 4);
  expect([role!.moveSpeed > onFoot, role!.moveSpeed < top]).toEqual([true, true]);
  await play.key('d', 4);
  expect(role!.moveSpeed).toBe(top);
  await play.live({ seconds: 0.1 });
  expect(role!.moveSpeed).toBe(onFoot);
});

it('a bicycle can be bought at the repair shop, ridden out of the bag, and upgraded', async () => {
  const play = await newGame({ slot: 1, gold: 200 });
  const { mgrGame, mgrBag } = play.game;
  await play.open('vGeneralShopDialog', { type: 17 });
  await play.tap('vGeneralShopDialog/买下');
  expect([mgrBag.getItemAmount(BICYCLE), mgrBag.getItemAmount(2)]).toEqual([1, 20]);
  play.closeAll();
  await play.open('vBagDialog', { typeId: TOOLS });
  await play.tap('vBagDialog/骑上');
  await play.step(0.5);
  expect([mgrGame.getCurVehicleId(), play.dialogs()]).toEqual([BICYCLE, []]);
  await play.open('vBagDialog', { itemId: BICYCLE });
  await play.tap('vBagDialog/升级');
  await play.appears('vVehicleUpgradeDialog');
});
