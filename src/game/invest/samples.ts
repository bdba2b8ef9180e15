import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const [BREAKFAST, FURNITURE] = [1, 4];
const SWEETS = 102;

/** Two shares and a shop on their second day. */
async function partner(): Promise<void> {
  await prepareScene('town');
  const { mgrInvest, mgrBag } = game;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 12_000, '');
  mgrInvest.sendMoney(1);
  mgrInvest.investIndustry(BREAKFAST, 2000);
  mgrInvest.investIndustry(FURNITURE, 3000);
  mgrInvest.setUp(SWEETS);
  mgrInvest.addStaff(2, 0);
  mgrInvest.enterNextDay();
}

const pay = (amount: number): void => void game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount, '');

function shareholder(): number {
  pay(500);
  game.mgrInvest.investIndustry(BREAKFAST, 500);
  return BREAKFAST;
}

export default {
  views: {
    vInvestIndustryDialog: () => ({ industryId: BREAKFAST }),
  },
  fills: {
    vInvestIndustryDialog: shareholder,
    vInvestSetUpDialog: () => {
      pay(game.mgrInvest.baseConfig.setUpPrincipal);
      game.mgrInvest.setUp(SWEETS);
    },
  },
  scenes: { partner },
  cells: {
    vInvestDetailItem: () => [shareholder()],
    vInvestStaffItem: () => [{ staffId: 2, staffIndex: 0 }],
  },
} satisfies Samples;
