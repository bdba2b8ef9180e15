import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** The player on foot without a job: the body values decide how they walk, stand and how fast they are. */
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
