import { isSistersLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';

/** Opens the town of the present life. `then`: called when the player is there. */
export function enterGameScene(then?: () => void): void {
  game.mgrDirector.warpSceneWithEffect(isSistersLife() ? 'vGameScene2' : 'vGameScene', {}, then);
}
