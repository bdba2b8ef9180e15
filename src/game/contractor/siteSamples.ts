/*
 * Returns a function that loads role 1, prepares the clock, crew and project, and then opens the
 * view. Its promise resolves once that view has loaded and work has begun.
 */
import { GUIDE } from '@/cfgIds';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import { UNLIMITED_BUFF_ID } from './rows';
import type { CrewHud } from './views/CrewHud';
import type { vEngineeringLongTermSelectDialog } from './views/vEngineeringLongTermSelectDialog';

/** Opens a site on day 20, with three workers at their job. */
export const atSite =
  (view: ViewName, hour = 8, phase = 1) =>
  (): Promise<void> =>
    new Promise((entered) => {
      game.mgrGameRole.gameRoleId = 1;
      const loadOverCb = () => {
        game.mgrGameTimer.reStart();
        // Time is in seconds of the day: hour 8 gives 28800.
        game.mgrGameTimer.setDayAndTime(20, hour * 3600);
        // Workers join before the view opens, because it preloads the figures of usable workers.
        for (const id of [1, 2, 3]) game.mgrContracter.invitedWorker(id);
        game.mgrContracter.setLongTermPhase(phase);
        game.mgrContracter.debugSetProgress(40);
        game.mgrGuide.forceFinishGuide(GUIDE.crew);
        const hud = game.mgrDirector.openDialog(view, {}, true) as CrewHud;
        hud.waitLoadingFinished(() => {
          // The dialog may be absent; then no tools are chosen and work still begins.
          const store = Reflect.get(globalThis, 'vEngineeringLongTermSelectDialog') as vEngineeringLongTermSelectDialog | undefined;
          store?.context.fOnClick?.({ [UNLIMITED_BUFF_ID.zqy]: 1, [UNLIMITED_BUFF_ID.blg]: 2, [UNLIMITED_BUFF_ID.djx]: 1, 708004015: 1 });
          store?.closeDialog(true);
          hud.begin();
          entered();
        });
      };
      game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
    });
