import type { Figure } from '@/kit/figure';
import { game } from '@/zvframework/game';

/** Shows a fighter. `zhujue` is the player, in their present figure. */
export const showFighter = (figure: Figure, spine: string): void =>
  spine.includes('zhujue') ? figure.show(game.mgrGameRole.figure, 'ty_idle') : figure.show(spine, 'idle');
