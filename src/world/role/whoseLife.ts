import { game } from '@/zvframework/game';

/** The son's role slot. His part of a save has this number too. */
export const SONS_SLOT = 1;
const SISTERS_SLOT = 2;

/** Whether the son's life is played. Before the player has chosen a life, it is neither his nor the sister's. @piece stories */
export const isSonsLife = (): boolean => game.mgrGameRole.gameRoleId === SONS_SLOT;
/** Whether the sister's life is played. @piece stories */
export const isSistersLife = (): boolean => game.mgrGameRole.gameRoleId === SISTERS_SLOT;
