import type { Skeleton } from '@/engine/skeleton';

/** Slots of the arm that is nearer to the camera. */
const nearArm = ['upperArmF', 'foreArmF', 'toolF'];

/** Hides one half of a figure. A carrier is drawn twice with the load between: the body behind it, and the near arm before it. */
export function showLayer(skeleton: Skeleton, front: boolean): void {
  for (const { name } of skeleton.data?.slots ?? []) if (nearArm.includes(name) !== front) skeleton.setAttachment(name, null);
}
