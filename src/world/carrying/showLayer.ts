import type { Skeleton } from '@/engine/skeleton';

/** What the near arm consists of. */
const nearArm = ['upperArmF', 'foreArmF', 'toolF'];

/** Somebody who carries is drawn twice, the load between: behind it his body, before it his near arm. */
export function showLayer(skeleton: Skeleton, front: boolean): void {
  for (const { name } of skeleton.data?.slots ?? []) if (nearArm.includes(name) !== front) skeleton.setAttachment(name, null);
}
