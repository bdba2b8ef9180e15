/*
 * Seats a cyclist on the swing with the action button, checks that the vehicle is put away and the
 * mood rises, and then that one step away brings back scale, ring, camera and bicycle.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';

const BICYCLE = 118000003;

it('the player swings until they walk on, and then rides as before', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGame, mgrPlayerState } = play.game;
  const world = play.world;
  const role = world.role!;
  const { x, y } = mgrGame.decorateInteractive[1]!.BuildingQiuqian![1]!;
  mgrGame.setVehicleId(BICYCLE);
  // The mood starts from a known 40, so more than 41 after thirty seconds of swinging shows a real
  // gain.
  mgrPlayerState.setStateByType(E_PLAYER_STATE.feel, 40);
  world.transmitToPos(x - 40, y - 20);
  await play.live({ seconds: 1 });
  await play.tap('buttonAction');
  await play.until('it swings', () => role.spine?.getCurAnimation() === 'qiuqian2', 5);
  expect(mgrGame.getCurVehicleId()).toBe(0);
  await play.live({ seconds: 30 });
  expect(play.body.feel).toBeGreaterThan(41);
  await play.key('s', 0.2);
  expect({ scale: role.scale, active: role.ring.active, cameraTarget: world.cameraFollowTarget, vehicle: mgrGame.getCurVehicleId() }).toEqual({
    scale: 1,
    active: true,
    cameraTarget: null,
    vehicle: BICYCLE,
  });
  expect(role.y).toBeLessThan(y);
});
