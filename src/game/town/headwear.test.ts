import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const SUNGLASSES = 104002213;
/** Number of a tab in the bag. */
const PRESENTS = 2;

it.each([1, 2] as const)('in life %i headwear can be seen until the player takes it off', async (slot) => {
  const play = await newGame({ slot });
  const { role } = play.world;
  const worn = async () => {
    await play.live({ seconds: 1 });
    return role!.skeleton!.getAttachment('maozi')?.picture;
  };
  const bare = await worn();
  play.game.mgrBag.addItemAmount(SUNGLASSES, 1, '');
  await play.open('vBagDialog', { typeId: PRESENTS });
  await play.tap('vBagDialog/戴上');
  expect(await worn()).toMatch(/sunglasses$/);
  await play.tap('vBagDialog/摘下');
  expect(await worn()).toBe(bare);
});

it("a cloak that is worn can't be sold, and one that was given away isn't worn any more", async () => {
  const [CLOAK, OTHER] = [104_005_101, 104_005_102];
  const { game } = await newGame({ slot: 1 });
  const { mgrBag, mgrGame, mgrStall } = game;
  for (const id of [SUNGLASSES, CLOAK, OTHER]) mgrBag.addItemAmount(id, 1, '');
  mgrGame.setHeadwearId(SUNGLASSES);
  mgrGame.setCloakId(CLOAK);
  const look = () => [mgrGame.getCurHeadwearId(), mgrGame.getCurCloakId()];
  expect([look(), mgrStall.getGoodsToSell()]).toEqual([[SUNGLASSES, CLOAK], [OTHER]]);
  for (const id of [SUNGLASSES, CLOAK]) mgrBag.addItemAmount(id, -1, '', true);
  expect(look()).toEqual([0, 0]);
});
