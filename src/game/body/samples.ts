/*
 * Supplies contexts with which two dialogs can be opened as samples, and a fill that empties
 * fullness for the cure dialog.
 */
import type { Samples } from '@/play/samples';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

export default {
  views: {
    vAttributeAddDialog: () => ({ attriId: 2, count: 1 }),
    vCureDialog: () => ({ fOnCure: () => {} }),
  },
  fills: {
    vCureDialog: () => game.mgrPlayerState.setStateByType(E_PLAYER_STATE.full, 0),
  },
} satisfies Samples;
