import { game } from '@/zvframework/game';

/** Returns the portrait of a fighter. The player's own shows their present figure. */
export const portraitOf = (image: string): string => image.replace('portrait/role/', `portrait/${game.mgrGameRole.figure}/`);
