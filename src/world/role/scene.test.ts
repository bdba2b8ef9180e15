import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import type { GameController } from '@/world/control/GameController';

it('plays its part where and how it is told, and is back afterwards', async () => {
  const play = await newGame({ slot: 1 });
  const role = (play.game.mgrDirector.getCurScene() as unknown as { gameController: GameController }).gameController.role!;
  await play.live({ seconds: 0.5 });
  const home = { ...role.position };
  let bPerforming = true;
  Object.assign(play.game.mgrPerform, { isPerforming: () => bPerforming });
  const told = (orders: Record<string, unknown>) => {
    const command = { executed: false };
    Reflect.set(role, 'executingBehavior', command);
    for (const [key, value] of Object.entries(orders)) role.database.setData(key, value);
    return () => command.executed;
  };
  const hotel = play.game.mgrGame.getPathPointData('BuildingHotel')!;
  await play.until('it has appeared', told({ appearPoint: 'BuildingHotel' }), 2);
  expect(role.position).toMatchObject(hotel);

  const arrived = told({ targetPoint: 'BuildingStore', tempMoveAnim: 'ty_run', tempMoveSpeed: 300 });
  await play.live({ seconds: 0.5 });
  expect([role.spine?.getCurAnimation(), role.moveSpeed]).toEqual(['ty_run', 300]);
  await play.until('it has arrived', arrived, 20);
  expect(role.moveSpeed).toBe(100);

  bPerforming = false;
  await play.live({ seconds: 0.2 });
  expect(role.position).toMatchObject(home);
});
