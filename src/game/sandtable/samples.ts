import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { thinker } from './battle/trial';
import type { vGameZintDialog } from './views/vGameZintDialog';

/** An argument after so many seconds, with somebody who knows what he does. */
async function argue(battleId: number, seconds: number): Promise<void> {
  await prepareScene('town');
  const view = game.mgrDirector.openDialog('vGameZintDialog', { battleId, stageId: battleId, fighterId: 1 }) as vGameZintDialog;
  await new Promise<void>((loaded) => void view.waitLoadingFinished(loaded));
  const battle = view.gameControllerZint!;
  for (let next = 0; battle.time < seconds && !battle.bGameEnd; battle.tryUpdate(1 / 30)) {
    if (battle.time < next) continue;
    next += thinker.every;
    thinker.think(
      battle,
      battle.strongPointList.filter(({ camp }) => camp === battle.selfCamp),
    );
  }
}

export default {
  views: {
    vGameZintResultDialog: () => ({
      ...{ battleId: 1, stageId: 1, fighterId: 1, bWin: true, fOnClick: () => {} },
      rewards: [
        [132000001, 100],
        [132000001, 40],
      ],
    }),
  },
  scenes: {
    sandFirst: () => argue(1, 0),
    sandBattle: () => argue(6, 42),
    sandLate: () => argue(14, 70),
    sandCrowd: () => argue(28, 60),
  },
} satisfies Samples;
