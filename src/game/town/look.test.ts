/*
 * Dresses the player in headless games and checks what is really drawn, by reading the picture
 * paths, the skin or a bone from the live skeleton. Items go into the bag first and are then put
 * on, by a call on `mgrGame` or through the bag's own dialog. Because pictures arrive some time
 * after that, the checks on the skeleton's parts wait for them before they compare.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import type { Spine } from '@/zvframework/Spine';

const SUN_HAT = 104002216;
const SUNGLASSES = 104002213;
const RED_CLOAK = 104005101;
const GOLDEN_COAT = 104005013;
/** Number of a tab in the bag. */
const CLOTHES = 5;

it.each([
  { wears: 'a hat, and flat hair under it', item: SUN_HAT, clothes: '', shown: ['people/role/hairFlat', 'figures/hat/straw-yellow'] },
  { wears: 'glasses under its own hair', item: SUNGLASSES, clothes: '', shown: ['people/role/hair', 'figures/hat/sunglasses'] },
  { wears: 'nothing over the helmet of its work', item: SUN_HAT, clothes: 'normal3', shown: [] },
])('the player wears $wears', async ({ item, clothes, shown }) => {
  const play = await newGame({ slot: 1 });
  const { role } = play.world;
  play.game.mgrBag.addItemAmount(item, 1, '');
  play.game.mgrGame.setHeadwearId(item);
  play.game.mgrGame.setTempSkin(clothes);
  const pictures = () => role!.skeleton!.parts.map(({ frame }) => frame.path);
  await play.live({ seconds: 1 });
  // Pictures are loaded when they are first shown.
  await play.until('it is dressed', () => pictures().length >= 12 + shown.length, 5);
  // The filter keeps the order of the parts, so hair has to come before the hat or glasses. With
  // `normal3` the list must be empty although the hat was set.
  expect(pictures().filter((path) => /hat|hair/.test(path))).toEqual(shown);
});

it("a cloak hangs from the player's shoulders, and flies behind them when they run", async () => {
  const play = await newGame({ slot: 1 });
  const { role } = play.world;
  const shows = (picture: string) => role!.skeleton!.parts.some(({ frame }) => frame.path === `people/cloak/red-${picture}`);
  play.game.mgrBag.addItemAmount(RED_CLOAK, 1, '');
  await play.open('vBagDialog', { typeId: CLOTHES });
  await play.tap('vBagDialog/披上');
  await play.closeAll();
  await play.until('it hangs', () => shows('hanging') && shows('clasp'), 5);
  // Stops at the first sight of the blown cloak, because the next line looks at the same moment;
  // after 20 presses without it that check fails.
  for (let i = 0; i < 20 && !shows('blown'); i++) await play.key('a', 0.1);
  expect([shows('blown'), shows('hanging')]).toEqual([true, false]);
});

it('screens show the player in the same coat as the street', async () => {
  const play = await newGame({ slot: 1, day: 100 });
  const { mgrGame, mgrBag, mgrGameRole } = play.game;
  mgrBag.addItemAmount(GOLDEN_COAT, 1, '');
  mgrGame.setClothId(GOLDEN_COAT);
  const coat = mgrGame.getCurRoleSkin();
  const self = [mgrGameRole.figure, `${mgrGameRole.figure}Portrait`];
  const other: string[] = [];
  for (const view of ['vPhoneDialog', 'vMedalDialog', 'vWarOrderDialog'] as const) {
    await play.open(view);
    const skins: string[] = [];
    play.view(view).walk((node) => {
      const { id = '', skeleton } = node as unknown as Partial<Spine>;
      if (self.includes(id.replace('spine/', ''))) skins.push(skeleton!.skin);
    });
    // Exactly one figure has to wear the coat: a view without one gives '', and a view with two
    // gives the name twice with a comma, so both are reported.
    if (skins.join() !== coat) other.push(`${view}: ${skins}`);
    play.closeAll();
  }
  // The check on `coat` keeps the test from passing when the coat was never put on and everything
  // agrees on `normal`.
  expect({ coat, other }).toEqual({ coat: expect.not.stringMatching(/^normal$/), other: [] });
});

it.each([1, 2] as const)('in a talk the far arm can be seen with all clothes of life %s', async (slot) => {
  const TORSO = 38;
  const play = await newGame({ slot });
  const hidden: string[] = [];
  const clothes = Object.values(play.table('role_cloth_db'));
  for (const { id, skinName } of clothes) {
    play.game.mgrGame.setClothId(id);
    await play.open('vStoryDialog');
    const { skeleton } = play.view('vStoryDialog').spriteRole.node.children[0] as Spine;
    await play.until(`the picture of ${skinName}`, () => skeleton.parts.length > 0, 5);
    // The sign is dropped because either side of the body will do: -40 counts as 40 and can be
    // seen, while 37 is less than `TORSO` and is reported.
    const hand = Math.abs(skeleton.boneMatrix('handB').e);
    if (hand < TORSO) hidden.push(`${skinName}: ${hand}`);
    play.closeAll();
  }
  // Without `some`, an empty table would skip the loop and pass.
  expect({ some: clothes.length > 9, hidden }).toEqual({ some: true, hidden: [] });
});
