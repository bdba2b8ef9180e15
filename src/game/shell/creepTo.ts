/** Returns the next value of a bar that moves to its target: a tenth of the way each frame, and all of it when it is near. */
export function creepTo(target: number, shown: number): number {
  const next = target - shown < 0.01 ? target : 0.9 * shown + 0.1 * target;
  return Math.min(target, Math.max(0.01, next));
}
