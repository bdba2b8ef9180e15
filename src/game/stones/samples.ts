import { PRESENT } from '#content/goods/stones';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { JadeiteInfor, RawStoneInfor } from './RawStones';

const [POTATO, FLAW] = [727_010_001, 727_011_000];
const jade = (typeId: number, colour: number, crack: number, bHaveCotton = false): JadeiteInfor => ({
  ...{ stoneId: POTATO, weight: 1.4, typeId, colourId: 727_012_000 + colour, colorEffect: 150, crackId: 727_012_011 + crack, crackEffect: 88 },
  ...{ bHaveCotton, cottonEffect: bHaveCotton ? 85 : 0, buyPrice: 0 },
});
const stone = (kind: number, jadeite: JadeiteInfor | null): RawStoneInfor => ({
  ...{ stoneId: POTATO + kind, weight: 4, price: 286, bHaveCrack: false, defectIds: [FLAW + 1, FLAW + 2], jadePointIds: [], jadeiteProbability: 50 },
  jadeite: jadeite && { ...jadeite, stoneId: POTATO + kind },
});
const contents = [jade(3, 5, 1), null, jade(4, 6, 0), jade(2, 4, 2, true), jade(1, 3, 3)];

const stones = (): number[] => {
  for (const [i, inside] of contents.entries()) game.mgrGambleStones.addStone(stone(3 * i, inside));
  return game.mgrGambleStones.getAllStones().map(({ param }) => param.uuid);
};
/** Jades of all breeds and colours, cut from their stones. */
const jades = (): void => {
  for (let i = 0; i < 14; i++) game.mgrGambleStones.addStone(stone(i, jade((i % 7) + 1, (i % 6) + 1, i % 4, i % 5 === 4)));
  for (const { param } of game.mgrGambleStones.getAllStones()) game.mgrGambleStones.tryDoCutStone(param.uuid);
};
const result = (nth: number) => {
  const uid = stones()[nth]!;
  const { stoneId, price: buyPrice } = game.mgrGambleStones.tryDoCutStone(uid)!.param;
  return { uid, stoneId, buyPrice };
};

/** A stone in the shop with three marks, a crack and a real point of jade. */
const onShelf = () => {
  const { mgrGambleStones } = game;
  mgrGambleStones.tryRefreshShop();
  const entry = mgrGambleStones.getDailySellStoneInfor(0);
  const marks = { defectIds: [FLAW + 1, FLAW + 5, FLAW + 7], bHaveCrack: true, jadePointIds: [FLAW + 901, FLAW + 902] };
  entry.stoneInfor = { ...stone(7, jade(3, 5, 1)), ...marks, price: 120 };
  entry.defects = mgrGambleStones.generatingDefect(0);
  return { shopIndex: 0 };
};

/** A Saturday, on which the player has savings. */
const saturday = async (): Promise<void> => {
  await prepareScene('town');
  game.mgrGameTimer.setDayAndTime(83, 10 * 3600);
  game.mgrBag.addItemAmount(2, 20_000, '');
};

export default {
  views: {
    vGambleStoneCutResultDialog: () => result(0),
    vGambleStoneViewDetailsDialog: onShelf,
    vGotAuctionStoneDialog: () => ({ stoneId: 727_010_018 }),
  },
  cells: {
    vGambleStoneCutItem: () => [stones()[0], 0],
    vGambleStoneHaggledItem: () => [{ id: FLAW + 1, pos: [0, 0], bClick: true, changePrice: -6 }],
    vBuyStoneInShopItem: () => [onShelf().shopIndex, 0],
  },
  fills: {
    vGambleStoneCutDialog: stones,
    vGambleStoneJadeSellDialog: jades,
    vGambleStoneAuctionDialog: () => {
      game.mgrGambleStones.generateAuctionStones();
      game.mgrGambleStones.generateAuctionNpcIds();
    },
  },
  scenes: {
    stoneOfGe: async () => {
      await prepareScene('town');
      game.mgrBag.addItemAmount(PRESENT, 1, '', true);
      game.mgrDirector.openDialog('vGambleStoneCutDialog');
    },
    auction: async () => {
      await saturday();
      game.mgrGambleStones.tryToOpenAuction();
    },
  },
} satisfies Samples;
