import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { SITE_EXAM } from './mgrContracter';
import { sick_type, UNLIMITED_BUFF_ID } from './rows';
import { atSite } from './siteSamples';
import type { vEngineeringLongTermDialog } from './views/vEngineeringLongTermDialog';
import type { vPhoneWorker } from './views/vPhoneWorker';

const MEN = [1, 2, 3, 4];
/** First line of a talk in which 柳小顺 tells of the noodles. */
const LOVE = 408_020_020;
const WORKER_APP = 9;
/** The task 封顶那天. */
const ROOF = 3202;
interface Phone {
  phoneViews: ReadonlyMap<number, vPhoneWorker>;
}
const moved = (...bricks: number[]) => new Map(bricks.map((count, i) => [String(MEN[i]), count]));

/** Opens the app 工友圈, then calls `show`. */
function inApp(show: (app: vPhoneWorker) => void): void {
  const { phoneViews } = game.mgrDirector.openDialog('vPhoneDialog', { appViewName: 'vPhoneWorker' } as object) as unknown as Phone;
  const open = () => {
    const app = phoneViews.get(WORKER_APP);
    if (app?.isResourceLoaded()) show(app);
    else platform.after(300, open);
  };
  open();
}

export default {
  views: {
    vTestContractorResultDialog: () => ({ score: 100 }),
    vEngineeringMoveBrickResultDialog: () => {
      game.mgrContracter.payBond(300, '');
      return { data: moved(84, 71, 58), cost: 63, workDuration: 21_600, wasted: { bored: 43, slept: 0, waited: 20 }, uncarried: 22 };
    },
    vEngineeringLongTermResultDialog: () => ({ data: moved(62, 90, 77), workDuration: 30_000 }),
  },
  scenes: {
    /** A contractor in town, with all four workers. */
    crew: async () => {
      await prepareScene('town');
      game.mgrGameTimer.setDayAndTime(26, 9 * 3600);
      game.mgrBag.addItemAmount(2, 3000, '');
      game.mgrContracter.finishTest(SITE_EXAM);
      for (const id of MEN) game.mgrContracter.invitedWorker(id);
    },
    crewShift: atSite('vEngineeringMoveBrickDialog'),
    crewProject: atSite('vEngineeringLongTermDialog', 8, 2),
    /** Three belts, lamps, and three workers who can't tire. */
    crewProjectBusy: async () => {
      await atSite('vEngineeringLongTermDialog', 18.4, 3)();
      const { controller } = Reflect.get(globalThis, 'vEngineeringLongTermDialog') as vEngineeringLongTermDialog;
      for (const worker of controller.workers) worker.addbuff(UNLIMITED_BUFF_ID.djx);
    },
    /** The moment of the last brick of the last storey. */
    crewRoof: async () => {
      await atSite('vEngineeringLongTermDialog', 15, 3)();
      game.mgrPlot.unlockNewTaskId(ROOF);
      const { controller } = Reflect.get(globalThis, 'vEngineeringLongTermDialog') as vEngineeringLongTermDialog;
      controller.movedBricks = { 1: { 1: 170 }, 2: { 2: 130 }, 3: { 3: 80 } };
    },
    crewProjectEvening: atSite('vEngineeringLongTermDialog', 18.4, 2),
    /** After a day at the long project: a worker waits by the factory. */
    crewHome: async () => {
      await prepareScene('crew');
      platform.after(1500, () => game.mgrContracter.finishLongTermJob(0, 0));
    },
    /** In the middle of a talk with 柳小顺. */
    crewTalk: async () => {
      await prepareScene('crew');
      game.mgrContracter.wantTalkWithPlayer(1);
      for (const chatId of [LOVE, LOVE + 1, LOVE + 2]) game.mgrContracter.addNewChat(2, chatId);
      inApp((app) => app.showChat('2'));
    },
    /** The page about the workers' lives. One has a cold. */
    crewLife: async () => {
      await prepareScene('crew');
      game.mgrContracter.sickWorker(3, 20, sick_type.cold);
      inApp((app) => app.showLife());
    },
  },
  cells: {
    vWorkerWeChatContact: () => ['1', () => {}],
  },
} satisfies Samples;
