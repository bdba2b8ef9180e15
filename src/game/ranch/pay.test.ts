import { expect, it } from 'vitest';
import { idOf, producePrices } from '#content/goods/ranch';
import { newGame } from '@/headless';
import { RANCH_GENDER, RANCH_STATE, RANCH_ANIM_TYPE as TYPE } from './codes';

const GOLD = 2;
/** `WAY`: game hours to the ranch and back. `HAND`: game hours for each thing done to an animal. */
const WAY = 1.2;
const HAND = 5 / 60;
const WEEKS = 5;

/** Milks and strokes the animals twice a day, lets them graze by day, and sells all in the end. Returns 元 an hour. */
async function keep(herd: readonly number[], bBred = false): Promise<number> {
  const play = await newGame({ slot: 1, day: 61, hour: 7, gold: 100_000 });
  const { mgrBag, mgrGameTimer, mgrRanch } = play.game;
  for (const cattleId of herd) {
    if (!bBred) mgrBag.addItemAmount(GOLD, -mgrRanch.getCattleDbData(cattleId)!.consume, '');
    mgrBag.addItemAmount(cattleId, 1, '');
  }
  const all = () => Object.values(mgrRanch.getCattleInfos());
  for (const one of all()) one.state = RANCH_STATE.backToCowshed;
  const days = WEEKS * 7;
  let hands = 0;
  for (let day = 0; day < days; day++) {
    for (const hour of [8, 16, 20]) {
      mgrGameTimer.setDayAndTime(61 + day, hour * 3600);
      mgrRanch.tryUpdate();
      for (const { uid } of all()) {
        hands += Number(mgrRanch.tryDoTouchCattle(uid, false)) + Number(mgrRanch.tryDoOutMilkCattle(uid));
        if (hour === 20) mgrRanch.tryDoBackToCowshed(uid);
      }
      if (hour === 8) {
        for (const type of Object.values(TYPE)) mgrRanch.tryDoOpenCowshed(type);
        play.closeAll();
        for (const type of Object.values(TYPE)) mgrRanch.doRealOpenCowshed(type);
      }
    }
  }
  const produce = Object.entries(producePrices).reduce((sum, [id, price]) => sum + price * mgrBag.getItemAmount(Number(id)), 0);
  const meat = bBred ? 0 : all().reduce((sum, one) => sum + mgrRanch.getMeatPrice(one), 0);
  return (play.gold - 100_000 + produce + meat) / (days * WAY + hands * HAND);
}
const inFifthOf = (pay: number) => ({ asymmetricMatch: (paid: number) => Math.abs(paid - pay) <= pay / 5, toString: () => `${pay} ± 20 %` });
const cow = (gene: 'AA' | 'BB', lv: 2 | 5) => idOf(TYPE.cattle, gene, lv, RANCH_GENDER.female);
const ewe = (lv: 2 | 5) => idOf(TYPE.sheep, 'AA', lv, RANCH_GENDER.female);

it('a first small herd pays as other jobs do, and a large one of the best animals four times as much', async () => {
  const first = await keep([cow('AA', 2), cow('AA', 2), ewe(2)]);
  const best = await keep([...Array.from({ length: 8 }, () => cow('AA', 5)), ...Array.from({ length: 8 }, () => ewe(5))], true);
  expect([first, best].map(Math.round)).toEqual([inFifthOf(66), inFifthOf(280)]);
});
