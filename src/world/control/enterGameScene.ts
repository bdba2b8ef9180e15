import { game } from '@/zvframework/game';

/** Into the town of this life; `then`: once the player is there. */
export function enterGameScene(then?: () => void): void {
  game.mgrDirector.warpSceneWithEffect(game.mgrGameRole.gameRoleId === 2 ? 'vGameScene2' : 'vGameScene', {}, then);
}
