import { beforeEach, expect, it, vi } from 'vitest';
import { gameInPieces } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { ItemConst } from '@/zvframework/ItemConst';

const { game, cfg } = gameInPieces();
// Without their tables most managers log errors, but this test needs only the body values.
for (const voice of ['warn', 'error'] as const) vi.spyOn(console, voice).mockImplementation(() => {});
const { feel, full, healthy } = E_PLAYER_STATE;
const { mgrPlayerState: body, mgrGameTimer: clock } = game;
const all = () => [feel, full, healthy].map((type) => body.getStateNumByType(type));
const set = (...values: number[]) => {
  for (const [i, value] of values.entries()) body.setStateByType([feel, full, healthy][i]!, value);
};

beforeEach(() => {
  cfg.setAllDbs({ item_template_db: { [ItemConst.ITEM_ID_GOLD]: { id: ItemConst.ITEM_ID_GOLD, flag: 3 } } });
  game.mgrRecord.replaceRolePart(1, {});
  clock.loadedRoleId = 1;
  clock.setDayAndTime(1, 25_200);
  game.mgrGameRole.loadRoleManagers();
});

it('mood, fullness and health fall by the hour, and not twice as fast after a second start', () => {
  // Starting the same life twice mustn't make the player twice as hungry.
  game.mgrGameRole.loadRoleManagers();
  clock.trySkipTime(2 * 3600);
  expect(all()).toEqual([68, 54, 89]);
  set(70, 10, 90);
  clock.trySkipTime(2 * 3600);
  expect(all()).toEqual([68, 4, 85]);
});

it.each([
  { values: [80, 80, 80], tip: '' },
  { values: [80, 14, 14], tip: '太饿了，先吃点东西吧!' },
  { values: [80, 15, 14], tip: '身体吃不消了，去街坊诊所买点药吧!' },
  { values: [9, 15, 15], tip: '没心情干活，去钟楼吃个糖人吧!' },
])('the answer to a player who wants to work with $values is "$tip"', ({ values, tip }) => {
  set(...values);
  expect(body.getStateAnimationData()).toMatchObject({ bCanJob: tip === '', jobTip: tip });
});

it('a bun adds as much as its button says, at any hour', () => {
  const BUN = [0, 7, 0];
  for (const hunger of [40.05, 40.5, 40.95]) {
    set(70, hunger, 90);
    const [before, says] = [all()[1]!, body.tellGains(BUN, 0.1)[1]];
    body.addStateByType(full, 7);
    body.savour(BUN, 6);
    expect([says, all()[1]! - before]).toEqual(['+7', 7]);
  }
});

it('forty minutes over a hot pot lower neither mood nor health, as its button says', () => {
  const POT = [0, 40, 0];
  set(100, 50, 94);
  expect(body.tellTreat(POT, 40)).toEqual(['饱腹+40']);
  body.addStateByType(full, 40);
  body.savour(POT, 40);
  expect(all()).toEqual([100, 90, 94]);
});

it('an emergency ends as soon as the player has eaten', () => {
  set(50, 0, 50);
  body.addEmergencyDuration(12);
  expect([body.bInEmergency, body.emergencyDuration]).toEqual([true, 12]);
  body.addStateByType(full, 3);
  expect([body.bInEmergency, body.emergencyDuration]).toEqual([false, 0]);
});

it('the hospital asks for no more than the player has', () => {
  set(10, 10, 10);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 45, '');
  expect(body.getCurStyle()).toEqual([
    { bGood: true, money: 20 },
    { bGood: true, money: 20 },
    { bGood: false, money: 0 },
  ]);
});
