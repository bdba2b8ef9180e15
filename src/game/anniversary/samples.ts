import { prepareScene, type Samples } from '@/play/samples';
import { feastMoment, isFeast, moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { FIRST_TASK } from './mgrAnniversary2023';

/** A morning of 永兴节, for who has seen the television. `day`: of its month, from 0. */
const celebrate =
  (day = 2) =>
  async (): Promise<void> => {
    await prepareScene('town');
    const { mgrGameTimer, mgrGuide, mgrPlot, mgrTask, mgrBag, mgrAnniversary2023: feast } = game;
    if (!isFeast('anniversary')) mgrGameTimer._visitFeast('anniversary');
    mgrGuide.forceFinishGuide(101);
    feast.tyrUpdate();
    mgrPlot.unlockNewTaskId(FIRST_TASK);
    mgrTask.finishBaseTask(629_021_310);
    mgrPlot.obtainTaskReward(FIRST_TASK);
    moveDate(feastMoment('anniversary', day, 9));
    mgrBag.addItemAmount(Item.ITEM_ID_ANNIVERSARY_WORK_TICKET, 44, '', true);
    mgrBag.addItemAmount(Item.ITEM_ID_ANNIVERSARY_GOOD_TICKET, 137, '', true);
  };

export default {
  views: {
    vTvDialog: () => ({ groupId: 1 }),
    vAnniversaryNoticeDialog: () => ({ id: 1 }),
    vAnniversaryBoxRatioDialog: () => ({ dropId: 729_021_110 }),
    vAnniversaryOpenBoxDialog: () => ({
      results: [
        { itemId: 104001002, amount: 6 },
        { itemId: 104002105, amount: 1 },
        { itemId: 104002209, amount: 1 },
      ],
    }),
    vAnniversaryGotLimitDialog: () => ({ itemId: 129_021_010, amount: 1 }),
  },
  cells: {
    vAnniversaryTaskItem: () => [1],
    vAnniversaryShopItem: () => [{ itemId: 104001002, bUnlock: false }],
    vAnniversaryRatioItem: () => [
      [
        { itemId: 104001002, ratio: 0.12 },
        { itemId: 129_021_010, ratio: 0.08 },
      ],
    ],
  },
  scenes: {
    anniversary: celebrate(),
    anniversaryChests: celebrate(16),
  },
} satisfies Samples;
