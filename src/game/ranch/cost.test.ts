import { expect, it, vi } from 'vitest';
import { idOf } from '#content/goods/ranch';
import { newGame } from '@/headless';
import { frameCost } from '../../../test/frameCost';
import { RANCH_ANIM_TYPE, RANCH_GENDER, RANCH_STATE } from './codes';

/** Milliseconds a frame that a whole herd round the player may cost. */
const MOST = 0.5;
const HERD = 30;

it('thirty animals in view cost half a millisecond a frame at most, and none out of sight', async () => {
  const play = await newGame({ slot: 2, day: 9, hour: 10, gold: 10 });
  const { mgrBag, mgrGame, mgrRanch } = play.game;
  const world = play.world;
  await play.appears('vSeriesTaskReceiveDialog', 10);
  play.closeAll();
  const meadow = { x: 4337, y: 2800 };
  const away = mgrGame.getPathPointData('BuildingHotel')!;
  const empty = await frameCost(play, meadow);
  world.role!.setPosition(away.x, away.y);
  await play.step(1);
  for (let i = 0; i < HERD; i++)
    mgrBag.addItemAmount(idOf(i % 2 ? RANCH_ANIM_TYPE.cattle : RANCH_ANIM_TYPE.sheep, 'AA', 2, RANCH_GENDER.female), 1, '');
  // Animals that were just bought stand round the player.
  await play.step(0.1);
  const herd = world.actorsIn({ x: away.x - 400, y: away.y - 300, width: 800, height: 600 }, ({ name }) => /^ranch(Cattle|Sheep)_/.test(name));
  for (const animal of Object.values(mgrRanch.getCattleInfos())) Object.assign(animal, { state: RANCH_STATE.free, growthStage: 2, weight: 240 });
  expect(herd).toHaveLength(HERD);
  herd.forEach((one, i) => one.setPosition(meadow.x - 300 + (i % 6) * 110, meadow.y - 160 + Math.floor(i / 6) * 70));
  expect((await frameCost(play, meadow)) - empty).toBeLessThan(MOST);

  const turns = herd.map((one) => vi.spyOn(one, 'updateLazy'));
  await frameCost(play, away);
  for (const turn of turns) turn.mockClear();
  await play.step(2);
  expect(turns.reduce((sum, { mock }) => sum + mock.calls.length, 0)).toBe(0);
}, 30_000);
