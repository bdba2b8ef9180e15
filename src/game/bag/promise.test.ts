import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { bodies, numberIn, Promised, rising } from '../../../test/Promised';

/** The gain that a text names for a state, such as 饱腹 +28; `undefined` without a gain. */
const said = (text: string, state: string, gain: number) => (gain ? numberIn(new RegExp(`${state} ?(\\S+)`).exec(text)?.[1] ?? '') : undefined);

it('each food does what the bag promises', async () => {
  const play = await newGame({ slot: 2, day: 30, hour: 10 });
  const { mgrBag, mgrQuickPocket } = play.game;
  const promised = new Promised(play);
  await play.open('vBagDialog');
  const bag = play.view('vBagDialog');
  for (const { id, feelNum = 0, fullNum, healthNum } of Object.values(play.table('food_db')))
    for (const who of Object.keys(bodies)) {
      const entry = { itemId: id, amount: 1 };
      mgrBag.addItemAmount(id, 1, '');
      promised.begin(bodies[who]);
      bag.showItemDesc(entry);
      const effect = bag.labelEffect.string;
      mgrQuickPocket.getOptionsNormal(entry).at(-1)?.callback();
      promised.compare(
        `${play.table('item_template_db')[id]!.name} ${who}`,
        0,
        said(effect, '心态', feelNum),
        said(effect, '饱腹', fullNum),
        said(effect, '健康', healthNum),
      );
    }
  expect(promised.broken).toEqual({});
});

it("only the gains of a bun rise over the player's head, not the mood that eating takes", async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  const BUN = 104_001_002;
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  await rising(play);
  Object.assign(play.body, { feel: 60.01, full: 40 });
  await rising(play);
  play.game.mgrBag.addItemAmount(BUN, 1, '');
  play.game.mgrQuickPocket.getOptionsNormal({ itemId: BUN, amount: 1 }).at(-1)!.callback();
  expect([play.body.feel, await rising(play)]).toEqual([60, new Set(['饱腹+7'])]);
});
