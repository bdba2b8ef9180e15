import type { Skeleton } from '@/engine/skeleton';
import type { Attachment } from '@/engine/skeletonData';

/**
 * Puts a piece into a slot: one of this figure by its name, or one of another figure. Without a piece, the slot shows what belongs there. Cheap when
 * it is there already.
 */
export function wear(figure: Skeleton, slot: string, piece: string | Attachment | null | undefined): void {
  if (!piece) {
    figure.restoreSlot(slot);
    return;
  }
  // A figure that isn't loaded yet doesn't know its own pieces.
  const picture = typeof piece === 'string' ? figure.getAttachment(slot, piece)?.picture : piece.picture;
  if (!picture || figure.getAttachment(slot)?.picture !== picture) figure.setAttachment(slot, piece);
}
