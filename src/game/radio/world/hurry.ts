/*
 * Adds one more reason to hurry: news with the effect `GARBAGE_COLLECTION_SPEED`.
 */
import { addHurry } from '@/world/role/useSeconds';
import { game } from '@/zvframework/game';

// A function and not a value, so that the answer follows the news that is current when it is
// asked.
addHurry(() => game.mgrRadioStation.isNewsHaveCurEffect('GARBAGE_COLLECTION_SPEED'));
