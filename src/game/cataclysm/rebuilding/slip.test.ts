/*
 * Checks what using the slip does to the amounts asked for and to houses in progress. Both tests
 * look up the slip's handler in itemUses and call it directly, without going through a window.
 */
import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';
import { play_method } from '@/zvframework/Const';
import { SLIP } from './slip';

it("the director's slip lowers what is asked for by a fifth, and only one can be used", async () => {
  const { game } = await newGame({ slot: 1, day: 104, hour: 9 });
  const { mgrBag, mgrCataclysm2, mgrQuickPocket } = game;
  const use = () => mgrQuickPocket.itemUses.find(({ isFor }) => isFor({ id: SLIP } as never))!.use({ itemId: SLIP, amount: 2 });
  mgrBag.addItemAmount(SLIP, 2, '');
  expect(mgrCataclysm2.calcDiscountValue(10)).toBe(10);
  // Each call asks for two slips, yet both calls together may consume just one. Of the amounts, 10
  // becomes 8, while 1 gives 0.8 and is rounded up to 1.
  use();
  use();
  expect({ ofTen: mgrCataclysm2.calcDiscountValue(10), ofOne: mgrCataclysm2.calcDiscountValue(1), slipsLeft: mgrBag.getItemAmount(SLIP) }).toEqual({
    ofTen: 8,
    ofOne: 1,
    slipsLeft: 1,
  });
}, 30_000);

it('the player is thanked for a house that a discount slip completes, and gets the last medal for washing with the last house', async () => {
  const play = await newGame({ slot: 1, day: 104, hour: 9 });
  const { mgrBag, mgrCataclysm, mgrCataclysm2, mgrTip, GameProxy } = play.game;
  play.game.mgrStory.playStory = () => null;
  mgrCataclysm._debugEnterStage(3);
  const rows = Object.values(play.table('rebuilding_buildings_db'));
  // One load of mud will be left here, and the slip has to cover it. That takes at least 5 loads:
  // of 5, 4 are asked for and 4 are cleaned, but of 4, 3.2 rounds up to 4 and 3 would not do.
  const [first] = rows.filter(({ sludgeNum }) => sludgeNum >= 5);
  for (const { id, sludgeNum, needSubmitCount } of rows)
    Object.assign(mgrCataclysm2.getRebuildingInfo(id)!, { cleanedSludgeNum: sludgeNum - Number(id === first!.id), submitCount: needSubmitCount });
  const medals = () => mgrCataclysm2.getMedalIds(play_method.clean, true).length;
  const before = medals();
  const isWashing = () => GameProxy.isOffered(play.table('fix_NPC_option_db')[516_111_010]!);
  const washing = [isWashing()];
  const thanked = vi.spyOn(mgrTip, 'showThanks');
  mgrBag.addItemAmount(SLIP, 1, '');
  play.game.mgrQuickPocket.itemUses.find(({ isFor }) => isFor({ id: SLIP } as never))!.use({ itemId: SLIP, amount: 1 });
  expect([...washing, isWashing()], 'nobody offers to wash what is clean for good').toEqual([true, false]);
  // Exactly one call of thanks is expected, so houses that were complete before the slip must not
  // be thanked again.
  expect({ before, medals: medals(), thanked: thanked.mock.calls, today: mgrCataclysm2.rebuiltToday() }).toEqual({
    before: 0,
    medals: mgrCataclysm2.getMedalIds(play_method.clean).length,
    thanked: [[first!.thanks, []]],
    today: [first!.name],
  });
}, 30_000);
