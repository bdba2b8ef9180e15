import { game } from '@/zvframework/game';

/** How long the role is busy with what it picks up, cleans or uses: as long as the bar over its head fills. */
export const useSeconds = (): number => (game.mgrRadioStation.isNewsHaveCurEffect('GARBAGE_COLLECTION_SPEED') ? 0.5 : 1.3);
