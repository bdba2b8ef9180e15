import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

it("the rental's door offers a free trial ride first, then a car for a shift", async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 9, gold: 200 });
  const { mgrDrivingTest, mgrDiDi, mgrBag } = play.game;
  const somebody = new Townsman(onNoScreen(play));
  mgrDrivingTest.state = 'PASSED';
  await somebody.ask('BuildingCarRent', '当司机');
  await play.appears('vDiDiMapDialog/labelReceive');
  expect(mgrDiDi.isDiDiUnlocked()).toBe(true);
  play.closeAll();
  mgrDiDi.finishTest();
  await somebody.ask('BuildingCarRent', '租车开工');
  await play.tap('vRentCarDialog/buttonRent');
  await play.tap('vPromptDialog/确定');
  await play.appears('vDiDiMapDialog/labelReceive');
  expect([mgrBag.getItemAmount(2), play.dialogs()]).toEqual([170, ['vDiDiMapDialog']]);
});

it('a player who is too hungry to carry bricks may still drive', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 9, gold: 200 });
  const somebody = new Townsman(onNoScreen(play));
  play.game.mgrDrivingTest.state = 'PASSED';
  play.game.mgrDiDi.unlockDiDi();
  play.game.mgrDiDi.finishTest();
  play.body.full = 5;
  await somebody.ask('BuildingCarRent', '租车开工');
  await play.appears('vRentCarDialog/buttonRent', 5);
});

it('a closed rental shows what an hour brings tomorrow, not what was left of this evening', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 9, gold: 200 });
  const { mgrOptions, mgrGameTimer } = play.game;
  const door = Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '租车开工')!;
  const [morning, evening, shut] = [9, 18.5, 19.5].map((hour) => {
    mgrGameTimer.setDayAndTime(30, hour * 3600);
    return mgrOptions.hourToday(door)[0];
  });
  expect([shut, evening! < morning!]).toEqual([morning, true]);
});

it('a player who rents a car in the afternoon is told until when customers call', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 18, gold: 200 });
  await play.open('vRentCarDialog');
  await play.tap('buttonRent');
  await play.settle();
  expect(play.texts().join()).toContain('客人叫车只叫到晚上七点半');
});
