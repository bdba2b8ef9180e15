/*
 * Fills the window with the event's description, preceded by the player's earlier answer if one
 * led to it, and closes on the button.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vProducerAbortDialog.prefab';

/** Tells which event has ended the project, and which answer led to it. */
export class vProducerAbortDialog extends dialog<typeof prefab, { eventId?: number; chooseId?: number }>() {
  override onResourceLoaded(): void {
    const { eventId = 0, chooseId = 0 } = this.context;
    const row = cfg.get_producer_event_db(eventId);
    // The cast only satisfies the type: choice 2 reads `selectName2`. Without a required event or
    // a choice nothing is quoted.
    const answer = cfg.get_producer_event_db(row?.requireEvent[0] ?? 0)?.[`selectName${chooseId as 1}`];
    this.labelDesc.string = `${answer ? `当时说的是“${answer}”。` : ''}${row?.desc ?? ''}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
