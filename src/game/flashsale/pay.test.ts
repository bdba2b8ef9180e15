import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { SaleShopper } from '../../../test/SaleShopper';

const FRAME = 1 / 10;
// Sales played for each kind of shopper, because the result of a single sale varies by a third.
const SALES = 4;
/** 元 that one unit brings when it is sold, by item id. */
const WORTH = { 104001103: 1.5, 110001010: 0.9, 104003108: 2.5, 104001106: 3, 104003013: 2, 1002: 0.3, 104003105: 1.5, 104001502: 0.6 };
const plain = { headwearId: 0, clothId: 0, hairStyleId: 0, hairDyeId: 0 };

const shoppers = {
  beginner: { taps: 2, sees: false, thinks: false },
  steady: { taps: 3.5, sees: true, thinks: false },
  thinker: { taps: 3.5, sees: true, thinks: true },
};

it('a beginner takes about half as much as a player with skills and helpers, and a careful player more', async () => {
  const play = await newGame({ slot: 1, day: 82, hour: 11 });
  play.game.mgrCataclysm.openExplain();
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  /** Returns the units in the trolley, and 元 for which all of them could be sold. */
  const go = async (who: keyof typeof shoppers) => {
    let [units, worth] = [0, 0];
    for (let i = 0; i < SALES; i++) {
      const before = play.game.mgrBag.getItemAmount(2);
      await play.open('vBigFlashSaleDialog', { skillId: 3, friendInfos: [{ accountId: '1_101', ...plain, skillId: 1 }] });
      const view = play.view('vBigFlashSaleDialog');
      const shopper = new SaleShopper(view, shoppers[who]);
      for (let time = 0; !view.gameController.bEnd; time += FRAME) {
        if (time > 100) throw new Error('the sale does not end');
        shopper.play(FRAME);
        await play.live({ seconds: FRAME });
      }
      units += view.gameController.bigFlashSaleRoleController.getBuyedAmount();
      play.closeAll();
      for (const [id, price] of Object.entries(WORTH)) {
        const amount = play.game.mgrBag.getItemAmount(Number(id));
        worth += amount * price;
        play.game.mgrBag.addItemAmount(Number(id), -amount, '');
      }
      expect(play.game.mgrBag.getItemAmount(2), 'a sale pays in goods alone').toBe(before);
    }
    return { units: units / SALES, worth: worth / SALES };
  };
  const [beginner, steady, thinker] = [await go('beginner'), await go('steady'), await go('thinker')];
  expect(beginner.units / thinker.units).toBeGreaterThan(0.45);
  expect(beginner.units / thinker.units).toBeLessThan(0.7);
  expect(thinker.units / steady.units).toBeGreaterThan(1.2);
  expect(thinker.units / steady.units).toBeLessThan(1.6);
  // Two sales a day pay well, but no more than a day's work.
  expect(steady.worth).toBeGreaterThan(180);
  expect(steady.worth).toBeLessThan(380);
}, 120_000);
