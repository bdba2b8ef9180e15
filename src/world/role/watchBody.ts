import { game } from '@/zvframework/game';

/** Called now and then, it tells him once what helps when he has grown too hungry or too ill to work, while there is time for it. */
export function watchBody(): () => void {
  let bTold = false;
  return () => {
    const { bUseFull, bUseHealth, jobTip } = game.mgrPlayerState.getStateAnimationData();
    const bWeak = bUseFull || bUseHealth;
    if (bWeak && !bTold) game.mgrTip.showMsgTip(jobTip);
    bTold = bWeak;
  };
}
