import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Day 57: a house in instalments, and a bank statement with one bad day. */
async function buyer(): Promise<void> {
  await prepareScene('town');
  const { mgrHouseBuy, mgrGameTimer, mgrBag } = game;
  mgrHouseBuy.enterFirstPhase();
  for (let day = 46; day < 57; day++) {
    mgrGameTimer.setDayAndTime(day, 7 * 3600);
    mgrHouseBuy.addDailyIncome(day === 49 ? 120 : 400 + 37 * (day % 5));
  }
  mgrGameTimer.setDayAndTime(57, 10 * 3600);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_RECENT_FIVE_DAY_BILL, 1, '');
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 22_450, '');
  mgrHouseBuy.buyHousePayment(2, false);
  mgrHouseBuy.takeHouse(1);
}

/** Half of the sum for the parents' house is saved, and a carpet costs an hour's wage. */
async function halfAHouse(): Promise<void> {
  await prepareScene('town2');
  const { mgrBag, mgrGameTimer, mgrPlot, mgrRentHouse } = game;
  mgrGameTimer.setDayAndTime(69, 20 * 3600);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 20_000, '');
  mgrRentHouse.rentHose(1);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 13_876 - mgrBag.gold, '');
  mgrGameTimer.tryOpenNewDay();
  for (const step of [30_000_530, 206_004_960]) mgrPlot.unlockNewTaskId(step);
}

export default {
  views: {
    vHouseBuyChooseDialog: () => ({ houseType: 1 }),
    vHouseBuyPayModeDialog: () => ({ houseId: 1 }),
    vHouseBuyAccountFlowDialog: () => ({ itemId: ItemConst.ITEM_ID_RECENT_TEN_DAY_BILL }),
    vHouseBuyLotteryResultDialog: () => ({ number: game.mgrHouseBuy.getLotteryNumber() }),
  },
  fills: {
    vHouseBuyContractDialog: () => {
      if (!game.mgrHouseBuy.getInInstallmentHouseInfo()) game.mgrHouseBuy.buyHousePayment(1, false);
    },
  },
  scenes: { buyer, halfAHouse },
} satisfies Samples;
