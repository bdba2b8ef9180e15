import { game } from '@/zvframework/game';

/** Of a fighter. The player looks as he does today. */
export const portraitOf = (image: string): string => image.replace('portrait/role/', `portrait/${game.mgrGameRole.figure}/`);
