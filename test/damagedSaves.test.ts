/*
 * Damages saved records and checks that the game still loads them and can be played. The first
 * test spoils random places in a sound record, loads the result and lives on from the title screen
 * to the next save, without an error on the console. The second test gives single managers chosen
 * broken records, and checks which parts survive and which defaults replace the rest.
 */
import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { GameController } from '@/world/control/GameController';

type Tree = Record<string, unknown>;
/**
 * Arrays count as trees too, with their indexes as keys. Empty ones don't, because a random key
 * couldn't be drawn from them.
 */
const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null && Object.keys(value).length > 0;

/** Values that damage a record: of another kind, empty, not finite, or too large. */
const WRONG_VALUES = [null, 5, -5, 'x', '', true, [], [null], [5, 'x'], {}, { 1: null }, { 1: 5 }, { 1: [] }, Number.POSITIVE_INFINITY, 1e15, -1e15];

/** Puts one wrong value at a random place into a record, and returns that place. */
function spoil(play: Play, tree: Tree, key: string): string {
  const { machine } = play;
  const one = <T>(list: readonly T[]): T => list[Math.floor(machine.random() * list.length)]!;
  const below = tree[key];
  // A filled branch is entered three times out of four, and otherwise replaced as a whole. The
  // returned text joins the keys on the way, such as "a.b.1 = null".
  if (isTree(below) && machine.random() < 0.75) return `${key}.${spoil(play, below, one(Object.keys(below)))}`;
  // The copy keeps the shared list intact when the game later writes into its record. In the
  // returned text an infinite number also reads as null, because JSON has no infinity.
  tree[key] = structuredClone(one(WRONG_VALUES));
  return `${key} = ${JSON.stringify(tree[key])}`;
}

/** Goes from the title screen into the town, opens some screens there, and saves. */
async function liveOn(play: Play, slot: 1 | 2): Promise<void> {
  const { mgrBag, mgrDirector, mgrRecord } = play.game;
  mgrDirector.enterScene('vHubScene');
  await play.appears('vGameRoleSelectDialog');
  await play.tap(`vGameRoleSelectDialog/buttonContinue${slot}`);
  // While scenes change there may be no scene, or one without a controller or role, so every step
  // of this lookup is optional.
  const town = () => mgrDirector.getCurScene() as { gameController?: GameController } | null;
  await play.until('the town', () => Boolean(town()?.gameController?.role));
  await play.live({ seconds: 3 });
  // The town may have opened a dialog, such as a list of spoilt food.
  play.closeAll();
  await play.pass({ hours: 1 });
  for (const view of ['vBagDialog', 'vTaskDialog', 'vPhoneDialog']) {
    await play.open(view);
    play.closeAll();
  }
  // Opening screens isn't enough: gold must still add up, and the record must still be written.
  const gold = mgrBag.getItemAmount(2);
  mgrBag.addItemAmount(2, 7, '');
  expect(mgrBag.getItemAmount(2)).toBe(gold + 7);
  expect(mgrRecord.tryWriteCurRecord({ bHideUiTip: true })).toBe(true);
}

it.each([1, 2] as const)(
  'life %i goes on with a wrong value in every record',
  async (slot) => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const play = await newGame({ slot, day: 5, hour: 9, gold: 300 });
    const { mgrBag, mgrGameTimer, mgrRecord } = play.game;
    // The items and the seconds of play put more into the record, so there is more to spoil.
    for (const item of [1001, 1002, 104001002]) mgrBag.addItemAmount(item, 3, '');
    await play.live({ seconds: 20 });
    const part = `ROLE${slot}` as const;
    const sound = structuredClone(mgrRecord.getAllRecord());
    const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
    for (let turn = 0; turn < 6; turn++) {
      // A fresh copy for each turn keeps the damage of one turn out of the next, so the list in
      // the error message is complete.
      const record = structuredClone(sound);
      // Each top key of the life's own part and of the common part gets one wrong value, at the
      // key itself or somewhere below it.
      const damage = [record[part], record.COMMON].flatMap((tree) => Object.keys(tree).map((key) => spoil(play, tree, key)));
      mgrGameTimer.leaveRole();
      mgrRecord.setWholeSingleRecordDivideKey(record, () => {});
      mgrRecord.init();
      // Messages from loading the record are forgotten here. Those that come while the life goes
      // on make the test fail.
      errors.mockClear();
      try {
        await liveOn(play, slot);
        expect(errors.mock.calls.map((call) => call.join(' '))).toEqual([]);
      } catch (error) {
        // The damage is random, so the message must list it. The cause keeps the failure itself.
        throw new Error(`this damage hurts:\n${damage.join('\n')}`, { cause: error });
      }
    }
  },
  60_000,
);

it('a damaged record keeps its valid parts', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { game } = await newGame({ slot: 1 });
  const load = (
    manager: 'mgrGameVip' | 'mgrGuide' | 'mgrWarehouse' | 'mgrNewPet' | 'mgrPeachGarden' | 'mgrItems' | 'mgrHouseBuy',
    record: object,
  ) => {
    // Puts the record under the manager's own key and lets that manager alone load it, without a
    // whole save.
    game.mgrGameTimer.setData(game[manager].RECORD_KEY!, record);
    game[manager].onLoad();
  };
  load('mgrGameVip', { vipData: { 1: 2, 2: 'x', 3: [4], 4: null, 5: '1' } });
  // The total is 2 + 1: the text '1' counts as a number, while 'x', [4] and null add nothing.
  expect(game.mgrGameVip.getTotalLevel()).toBe(3);
  load('mgrGuide', { completedGuideIds: { 101: true, 102: 'no', 103: { a: 1 } } });
  // Only a real true marks a guide as completed. The text 'no' and the object would pass a mere
  // check for truth.
  expect(game.mgrGuide.completedGuideIds).toEqual({ 101: true });
  const bun = { amount: 3, price: 2, dateOfManufacture: 4, quatilyGuaranteeDuration: 5 };
  load('mgrWarehouse', { itemData_general: { 104001001: [bun, null, 7], 104001002: 'x', 104001003: [{ amount: 1, price: {} }] } });
  const { itemData_general: kept } = game.mgrWarehouse;
  // Damage is dropped at the smallest possible level: null and 7 leave their list while the bun
  // stays, the entry 'x' disappears, and an item with a broken price stays at price 0.
  expect({ sound: kept[104001001], junk: kept[104001002], brokenPrice: kept[104001003]?.map(({ price }) => price) }).toEqual({
    sound: [bun],
    junk: undefined,
    brokenPrice: [0],
  });
  load('mgrNewPet', { followPetId: -5 });
  load('mgrPeachGarden', { miningLevel: 0, exp: 3 });
  // Numbers out of range go to the nearest sensible start, 0 for the pet and 1 for the level, and
  // the valid experience beside them stays.
  expect({ pet: game.mgrNewPet.getFollowPetId(), miningLevel: game.mgrPeachGarden.getMiningLevel(), exp: game.mgrPeachGarden.getCurExp() }).toEqual({
    pet: 0,
    miningLevel: 1,
    exp: 3,
  });
  load('mgrHouseBuy', { buyedHouseIds: [1, 99], inInstallmentHouseInfo: { houseId: 99, sellDayIndex: 1 } });
  // House 1 stays bought, but an instalment for house 99 is forgotten.
  expect([game.mgrHouseBuy.isHaveHouseType(1), game.mgrHouseBuy.getInInstallmentHouseInfo()]).toEqual([true, undefined]);
  const CAR = 10_000_851;
  load('mgrItems', { itemDatas: { [CAR]: [{ amount: 1, param: { carModifyInfo: { modifyCount: 2, slots: 'x' } } }] } });
  // The broken slots are built anew, with the first open and the fourth locked, and the count
  // beside them survives.
  expect(game.mgrItems.getItems(CAR)[0]?.param?.carModifyInfo).toMatchObject({
    modifyCount: 2,
    slots: { 1: { bUnlock: true }, 4: { bUnlock: false } },
  });
});
