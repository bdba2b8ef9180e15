import type { Figure } from '@/kit/figure';
import { game } from '@/zvframework/game';

/** The player himself is `zhujue`: he comes as he is. */
export const showFighter = (figure: Figure, spine: string): void =>
  spine.includes('zhujue') ? figure.show(game.mgrGameRole.figure, 'ty_idle') : figure.show(spine, 'idle');
