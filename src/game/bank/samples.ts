import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** A player who has bought units at low prices for a month, and sold some at a high price. */
function save(): void {
  const { mgrBank, mgrGameTimer, mgrBag } = game;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 9000, '');
  mgrBank.openAccount();
  mgrBank.deposit(8000);
  mgrBank.unlockFund();
  const deals: [day: number, fundId: number, money: number][] = [
    [12, 10, 1500],
    [16, 10, 1000],
    [20, 1, 800],
    [29, 10, 500],
  ];
  for (const [day, fundId, money] of deals) {
    mgrGameTimer.setDayAndTime(day, 10 * 3600);
    mgrBank.buyFund(fundId, money);
    mgrGameTimer.setDayAndTime(day, 16 * 3600);
    mgrBank.updateFundOrder();
  }
  mgrGameTimer.setDayAndTime(38, 14.9 * 3600);
  mgrBank.keepBooks();
}
async function saver(): Promise<void> {
  await prepareScene('town');
  save();
}

export default {
  scenes: { saver },
  fills: {
    vPhoneFund: () => {
      if (game.mgrBank.getBuyedFunds().length === 0) save();
    },
  },
  cells: {
    vFundProfitItem: () => [{ fundId: 10, profit: 84.2 }, () => {}],
    vFundRankItem: () => [10, () => {}],
    vFundTransactionsItems: () => [{ type: 1, state: 1, fundId: 10, time: game.mgrGameTimer.getCurTime(), money: 1500 }],
  },
} satisfies Samples;
