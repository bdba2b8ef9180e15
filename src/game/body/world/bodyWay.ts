import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** On foot, with nothing to do: the body says how. */
roleWays.add({
  name: 'body',
  isOn: () => true,
  move: ({ haste }) => {
    const { bCanJob, runAnimation } = game.mgrPlayerState.getStateAnimationData();
    return haste.bRuns && bCanJob ? 'run' : runAnimation;
  },
  idle: () => game.mgrPlayerState.getStateAnimationData().idleAnimation,
  speed: () => game.mgrPlayerState.getStateAnimationData().moveSpeed,
});
