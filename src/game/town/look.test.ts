import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const SUN_HAT = 104002216;
const SUNGLASSES = 104002213;
const RED_CLOAK = 104005101;
/** Shelf of the bag. */
const CLOTHES = 5;

it.each([
  { wears: 'a hat, and flat hair under it', item: SUN_HAT, clothes: '', shown: ['people/role/hairFlat', 'figures/hat/straw-yellow'] },
  { wears: 'glasses under its own hair', item: SUNGLASSES, clothes: '', shown: ['people/role/hair', 'figures/hat/sunglasses'] },
  { wears: 'nothing over the helmet of its work', item: SUN_HAT, clothes: 'normal3', shown: [] },
])('the role wears $wears', async ({ item, clothes, shown }) => {
  const play = await newGame({ slot: 1 });
  const { role } = play.world;
  play.game.mgrGame.setHeadwearId(item);
  play.game.mgrGame.setTempSkin(clothes);
  const pictures = () => role!.skeleton!.parts.map(({ frame }) => frame.path);
  await play.live({ seconds: 1 });
  // They are fetched when somebody first looks at them.
  await play.until('it is dressed', () => pictures().length >= 12 + shown.length, 5);
  expect(pictures().filter((path) => /hat|hair/.test(path))).toEqual(shown);
});

it('lets a cloak hang from the shoulders, and fly behind who runs', async () => {
  const play = await newGame({ slot: 1 });
  const { role } = play.world;
  const shows = (picture: string) => role!.skeleton!.parts.some(({ frame }) => frame.path === `people/cloak/red-${picture}`);
  play.game.mgrBag.addItemAmount(RED_CLOAK, 1, '');
  await play.open('vBagDialog', { typeId: CLOTHES });
  await play.tap('vBagDialog/披上');
  await play.closeAll();
  await play.until('it hangs', () => shows('hanging') && shows('clasp'), 5);
  for (let i = 0; i < 20 && !shows('blown'); i++) await play.key('a', 0.1);
  expect([shows('blown'), shows('hanging')]).toEqual([true, false]);
});
