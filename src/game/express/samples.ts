import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ExpressNpcType } from './kinds';

/** A slot whose station has come so far, and its floor in the morning. */
const shift =
  (level: number, shelves = 1, machine = 0, gold = 1200): (() => Promise<void>) =>
  () =>
    new Promise((entered) => {
      game.mgrGameRole.gameRoleId = 1;
      const loadOverCb = () => {
        game.mgrGameTimer.reStart();
        game.mgrGameTimer.setDayAndTime(14, 10 * 3600);
        game.mgrBag.addItemAmount(2, gold, '');
        openStation(level, shelves, machine);
        game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
        game.mgrDirector.openDialog('vExpressGameDialog');
        entered();
      };
      game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
    });

/** As if everything had been bought on the way there, and nobody had to be told what the work is. */
export function openStation(level: number, shelves: number, machine: number): void {
  game.mgrExpress.beginJob();
  game.mgrExpress.finishJob();
  while (game.mgrExpress.getCurLv() < level) game.mgrExpress.addLevel();
  for (let id = 2; id <= shelves; id++) game.mgrExpress.upgradeShelves(id, false, true);
  if (machine > 0) game.mgrExpress.upgradeMachine(machine, false, true);
  for (const id of [2, 3, 4]) game.mgrExpress.signArea(id, false, true);
}

export default {
  views: {
    vExpressOverDialog: () => ({ count: 21, normalIncome: 214.5, fine: 7, staffWagesUse: 48, expNumber: 210 }),
    vExpressSendDialog: () => ({ npcId: 709_001_001, sendItemId: 709_005_104 }),
    vExpressCircle: () => ({ npc: { typeId: ExpressNpcType.take, getAIData: (key: string) => (key === 'waitTimeAll' ? 40 : 20) } }),
    vExpressDropItem: () => ({ npcId: 709_001_001, icon: 'icon/key' }),
    vExpressOptionDialog: () => ({ bBoss: true, lv: 2 }),
  },
  scenes: {
    station: shift(1),
    stationBusy: shift(10, 4, 3),
  },
} satisfies Samples;
