import { GUIDE } from '@/cfgIds';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { ST_BID } from './stall/StallCustomer';
import { StallCustomerNormal } from './stall/StallCustomerNormal';
import type { vStallDialog } from './views/vStallDialog';

/** Goods in the bag, and what each piece has cost. */
const goods: [itemId: number, amount: number, price: number][] = [
  [104_002_209, 4, 15.4],
  [104_004_015, 3, 21],
  [104_002_208, 2, 27.2],
  [104_002_103, 2, 24],
  [104_002_102, 3, 11],
  [201, 6, 7],
];

/** Opens the stall at this hour, with a full bag. */
async function open(hour: number, bTaught = true): Promise<vStallDialog> {
  await prepareScene('town');
  const { mgrBag, mgrGameTimer, mgrGuide, mgrDirector } = game;
  mgrGameTimer.setDayAndTime(5, hour * 3600);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 1286.5 - mgrBag.gold, '');
  if (bTaught) {
    mgrGuide.forceFinishGuide(GUIDE.stall);
    for (const [id, amount, price] of goods) mgrBag.addItemAmount(id, amount, '', true, { price });
  }
  const stall = mgrDirector.openDialog('vStallDialog') as vStallDialog;
  return new Promise((ready) => stall.waitLoadingFinished(() => ready(stall)));
}
function laid(stall: vStallDialog): vStallDialog {
  for (const [i, pos] of ([1, 2, 3] as const).entries()) stall.table.put(pos, goods[i + 1]![0]);
  stall.nodeBag.active = false;
  return stall;
}

/** A street without events. */
const street = { events: { stealEvent: () => {}, catchThief: () => {} } };

export default {
  views: {
    vStallThiefNode: () => ({ spineId: 'NPCStealPeople', panel: street }),
  },
  scenes: {
    stall: async () => {
      await open(10);
    },
    stallFirst: async () => {
      await open(10, false);
    },
    /** At 19:12 a customer names the first price. */
    stallEvening: async () => {
      const stall = laid(await open(19.2));
      const customer = new StallCustomerNormal('p18', stall, stall.nodeGround);
      stall.activedCustomers.set('p18', customer);
      customer.setPosition(...(Object.values(stall.getStallPositionInGround()) as [number, number]));
      customer.begin(ST_BID);
    },
    /** The web shop: two places sold, two with goods on sale, and half a day of rent left. */
    webShop: async () => {
      const stall = await open(14);
      stall.closeDialog(true);
      const { mgrStallOnline, mgrBag, mgrDirector } = game;
      mgrBag.addItemAmount(ItemConst.ITEM_ID_STALL_ONLINE_RENT_1, 1, '');
      for (const [gridId, [itemId]] of goods.slice(0, 2).entries()) mgrStallOnline.doUpGrid(gridId, itemId);
      mgrStallOnline.doOneKeySellAll();
      for (const [i, [itemId]] of goods.slice(2, 4).entries()) mgrStallOnline.doUpGrid(i + 2, itemId);
      mgrDirector.openDialog('vStallOnlineDialog');
    },
    stallWind: async () => {
      laid(await open(14)).events.beginWind();
    },
    stallThief: async () => {
      laid(await open(18)).events.beginThief();
    },
  },
} satisfies Samples;
