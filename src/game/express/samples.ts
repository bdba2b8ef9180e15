import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { openView, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { ExpressNpcType, ExpressStaffSkillId, ExpressStaffSkillType } from './kinds';
import type { vExpressGameDialog } from './views/vExpressGameDialog';

/** Opens a life whose station has this level and equipment, in the morning. */
const shift =
  (level: number, shelves = 1, machine = 0, busy: (station: vExpressGameDialog) => void = () => {}): (() => Promise<void>) =>
  () =>
    new Promise((entered) => {
      game.mgrGameRole.gameRoleId = 1;
      const loadOverCb = () => {
        game.mgrGameTimer.reStart();
        game.mgrGameTimer.setDayAndTime(14, 10 * 3600);
        game.mgrBag.addItemAmount(2, 1200, '');
        openStation(level, shelves, machine);
        game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
        const station = openView('vExpressGameDialog');
        // The floor is built one frame after the screen of the station.
        station.waitLoadingFinished(() => Timer.callLater(0.1, () => busy(station), station));
        entered();
      };
      game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
    });

/** Fills the station with customers and staff, and makes it popular. */
function rush({ gameCtl }: vExpressGameDialog): void {
  MsgHandler.sendMsg('MSG_AD_EVENT_SUCCESSD', { adEventId: AD_EVENT_DB_ID.kvideo_express_crazy, userData: {} });
  const { jobTakeExpress, jobHandleQuestion, jobScan } = ExpressStaffSkillId;
  game.mgrExpress.changeCurGoldNum(5000);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_EXPRESS_MANAGE, 1, '');
  for (let i = 0; i < 6; i++) {
    game.mgrExpress.doHireStaff(709_003_001 + i);
    game.mgrExpress.changeStaffJob(709_003_001 + i, [jobTakeExpress, jobHandleQuestion, jobScan][i % 3]!);
  }
  for (let i = 0; i < 12; i++) gameCtl.createNpcByArr([709_001_001 + i]);
}

/** Sets up a station with everything bought up to these levels, and without the explanation of the first shift. */
function openStation(level: number, shelves: number, machine: number): void {
  game.mgrExpress.beginJob();
  game.mgrExpress.finishJob();
  while (game.mgrExpress.getCurLv() < level) game.mgrExpress.addLevel();
  for (let id = 2; id <= shelves; id++) game.mgrExpress.upgradeShelves(id, false, true);
  if (machine > 0) game.mgrExpress.upgradeMachine(machine, false, true);
  for (const id of [2, 3, 4]) game.mgrExpress.signArea(id, false, true);
}

const seen = () => [];
const nobodysFloor = {
  getShowShelvesRedP: seen,
  getShowMachineRedP: seen,
  getShowAreaRedP: seen,
  redPShelvesArr: [],
  redPMachineArr: [],
  redPAreaArr: [],
};
/** Hires an employee with some experience. */
function employed(): { staffId: number } {
  const staffId = 709_003_001;
  const { mgrExpress } = game;
  mgrExpress.changeCurGoldNum(1000);
  mgrExpress.doHireStaff(staffId);
  while (mgrExpress.getStaffInfo(staffId)!.lv < 2) mgrExpress.addStaffExp(staffId, 80);
  mgrExpress.getStaffInfo(staffId)!.skill1Id = ExpressStaffSkillId.skill1Recycle;
  return { staffId };
}

export default {
  views: {
    vExpressOverDialog: () => ({ count: 21, normalIncome: 214.5, fine: 7, staffWagesUse: 48, expNumber: 210, hours: 3.5 }),
    vExpressSendDialog: () => ({ npcId: 709_001_001, sendItemId: 709_005_104 }),
    vExpressCircle: () => ({ npc: { typeId: ExpressNpcType.take, getAIData: (key: string) => (key === 'waitTimeAll' ? 40 : 20) } }),
    vExpressDropItem: () => ({ npcId: 709_001_001, icon: 'icon/key' }),
    vExpressManageDialog: () => ({ panel: Reflect.get(globalThis, 'vExpressGameDialog') ?? nobodysFloor, page: 'device' }),
    vExpressManageShelves: () => ({ fOnClick: () => {} }),
    vExpressManageMachine: () => ({ fOnClick: () => {} }),
    vExpressStaffProgress: () => ({ npc: { getAIData: (key: string) => (key === 'serviceTimeAll' ? 4 : 2) } }),
    ...Object.fromEntries(
      ['ChangeWages', 'ChangeJob', 'Train', 'LevelUp', 'TrainSuc', 'TrainFail'].map((name) => [`vExpressStaff${name}Dialog`, employed]),
    ),
    vExpressStaffSkillDetailDialog: () => ({ ...employed(), skillIdx: 1 }),
    vExpressStaffSkillPreviewDialog: () => ({ ...employed(), skillType: ExpressStaffSkillType.skill1 }),
    vExpressLevelUpDialog: () => ({ lv: 2 }),
    vExpressNoticeDialog: () => ({ penalty: 12, npcId: 709_001_003 }),
    vExpressMessageDialog: () => ({
      npcId: 709_001_001,
      desc1: '韩梅',
      desc2: 'FN20481937',
      desc3: '放门口，别按铃，猫在睡觉',
      desc4: '江南路夜市',
      phone1: '138****7742',
      phone2: '我手机尾号7724',
    }),
    vExpressOptionDialog: () => ({ bBoss: true, lv: 2 }),
  },
  fills: {
    vExpressScannerDialog: () => {
      openStation(1, 1, 0);
      for (let i = 0; i < 9; i++) game.mgrExpress.addCommentList(709_001_001 + i, i % 4 > 0);
    },
  },
  scenes: {
    station: shift(1),
    stationBusy: shift(10, 5, 3),
    stationRush: shift(10, 5, 3, rush),
  },
  cells: {
    vExpressCommentItem: () => [{ npcId: 709_001_001, label: Number(Object.keys(cfg.get_express_comment_db_map())[0]), bGood: true }],
    vExpressManageStaffHire: () => [709_003_001, () => {}],
    vExpressManageStaffItem: () => [employed().staffId, {}],
  },
} satisfies Samples;
