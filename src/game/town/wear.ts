import type { Skeleton } from '@/engine/skeleton';
import type { Attachment } from '@/engine/skeletonData';

/** Puts a piece that hangs on another figure into a slot of this one. Cheap when it is there already. */
export function wear(figure: Skeleton, slot: string, piece: Attachment): void {
  if (figure.getAttachment(slot)?.picture !== piece.picture) figure.setAttachment(slot, piece);
}
