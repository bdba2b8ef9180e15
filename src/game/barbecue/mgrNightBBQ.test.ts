/*
 * Checks the manager's own rules without opening the grill: the payment of a night, the choice of
 * the closing comment and the draw of orders. The tests call `mgrNightBBQ` directly and take their
 * expectations from the content tables.
 */
import { beforeEach, expect, it } from 'vitest';
import comments from '#content/tables/barbecue/night_BBQ_comment_db';
import customers from '#content/tables/barbecue/night_BBQ_customer_db';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import type { NightBBQCommentRow, NightBBQCustomerRow } from './rows';

let play: Play;
const begin = mornings({ slot: 2, day: 18, hour: 19 });
beforeEach(async () => {
  play = await begin();
});

it('a night is paid once', () => {
  const { mgrNightBBQ } = play.game;
  mgrNightBBQ.addTurnover(12);
  mgrNightBBQ.addTurnover(38);
  const before = play.gold;
  mgrNightBBQ.settlement();
  mgrNightBBQ.settlement();
  expect([play.gold - before, mgrNightBBQ.turnover]).toEqual([50, 0]);
});

it('麦麦提 has a comment for every combination of earnings and guests hit', () => {
  const { mgrNightBBQ } = play.game;
  // The earnings lie on both sides of 100, 200, 300 and 400, where a gap between rows would show.
  // `getCommentId` falls back to 1 if no row fits, so the ranges of the row are checked and not
  // just its id.
  for (const turnover of [0, 1, 99, 100, 199, 200, 299, 300, 399, 400, 1200])
    for (const hits of [0, 1, 6, 7, 80]) {
      mgrNightBBQ.turnover = turnover;
      mgrNightBBQ.hitCustomerCount = hits;
      const row = (comments.rows as NightBBQCommentRow[]).find(({ id }) => id === mgrNightBBQ.getCommentId())!;
      const fits = [row.turnover[0] <= turnover, turnover <= row.turnover[1], row.hitNum[0] <= hits, hits <= row.hitNum[1]];
      expect(fits, `${turnover} 元, ${hits} blows`).toEqual([true, true, true, true]);
    }
});

it('guests order what they like best more often', () => {
  // Relies on the table listing this guest's requests from the heaviest weight down, with the
  // fourth as the lightest compared.
  const [best, , , last] = (customers.rows as NightBBQCustomerRow[]).find(({ id }) => id === 'p1')!.requestWeights.map(([requestId]) => requestId);
  const drawn = Array.from({ length: 400 }, () => play.game.mgrNightBBQ.getRequestId('p1'));
  const times = (requestId?: number) => drawn.filter((one) => one === requestId).length;
  expect(times(best)).toBeGreaterThan(2 * times(last));
  expect(times(last)).toBeGreaterThan(0);
});
