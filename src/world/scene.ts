import { DialogBase } from '@/zvframework/view/DialogBase';

/** The actors of the scene that goes on in the streets; nobody else is seen meanwhile. The feature that plays scenes sets it. */
export const scene: { cast: { has(name: string): boolean } | null } = { cast: null };

/** Whether somebody is told something, in a scene or a talk: whoever isn't in it is silent in the streets. Work and games go on beside the town's noise. */
export const isStoryTold = (): boolean => scene.cast !== null || !DialogBase.isTimeLapse();
