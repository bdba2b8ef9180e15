import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { bodies, numberIn, Promised } from '../../../test/Promised';

/** Raises all privileges to their highest level, which makes prices odd. */
function knowEverybody({ game }: Play): void {
  for (const vip of game.mgrGameVip.getVipIds()) while (game.mgrGameVip.levelUp(vip));
}
const told = ({ active }: { active: boolean }, { string }: { string: string }) => (active ? numberIn(string) : undefined);

it.each([false, true])('every counter takes and gives what it says, with all privileges: %s', async (bVip) => {
  const play = await newGame({ slot: 1, day: 30, hour: 10 });
  if (bVip) knowEverybody(play);
  const promised = new Promised(play);
  const goods = Object.values(play.table('npc_shop_db')).filter(({ ticket }) => !ticket);
  for (const type of new Set(goods.map((good) => good.type))) {
    await play.open('vGeneralShopDialog', { type });
    const shop = play.view('vGeneralShopDialog');
    const buy = (good: (typeof goods)[number], who: string) => {
      promised.begin(bodies[who]);
      shop.showGood(good);
      const price = numberIn(shop.labelPrice.string);
      const bNow = Boolean(good.feelNum || good.fullNum || good.healthNum);
      const states = bNow
        ? [told(shop.nodeFeel, shop.labelFeel), told(shop.nodeFull, shop.labelFull), told(shop.nodeHealthy, shop.labelHealthy)]
        : [];
      // A second bath is refused, and the button says so beforehand.
      const said = shop.labelBuy.string === '明天再来' ? [0, 0, 0, 0] : [-price, ...states];
      shop.onTouchButtonBuy();
      promised.compare(`${good.name} ${who}`, ...said);
    };
    for (const good of goods.filter((one) => one.type === type)) for (const who of Object.keys(bodies)) buy(good, who);
    // Ignores texts about food that are still rising from the bars of the body.
    expect((await play.faults()).filter((fault) => !fault.includes('(nodeStates)'))).toEqual([]);
    play.closeAll();
  }
  expect(promised.broken).toEqual({});
});
