import { game } from '@/zvframework/game';

/** Returns a function that is called now and then. When the player has become too hungry or too ill to work, it tells them once what helps. */
export function watchBody(): () => void {
  let bTold = false;
  return () => {
    const { bUseFull, bUseHealth, jobTip } = game.mgrPlayerState.getStateAnimationData();
    const bWeak = bUseFull || bUseHealth;
    if (bWeak && !bTold) game.mgrTip.showMsgTip(jobTip);
    bTold = bWeak;
  };
}
