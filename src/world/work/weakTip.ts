import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Health and fullness below which the player can't shake trees, sit at the water or go to a gala. */
const WEAK = 20;

/** Returns why the player has to take care of the body first; null if there is no need. */
export function weakTip(): string | null {
  const isWeak = (state: 2 | 3) => game.mgrPlayerState.getStateNumByType(state) < WEAK;
  if (isWeak(E_PLAYER_STATE.healthy)) return '我好像不太健康, 赶紧去看看吧!';
  return isWeak(E_PLAYER_STATE.full) ? '现在太饿了, 还是先去吃点东西吧!' : null;
}
