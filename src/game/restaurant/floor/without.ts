/** Returns `all` without the dishes in `taken`, one for one. */
export function without(all: readonly number[], taken: readonly number[]): number[] {
  const left = [...all];
  for (const dishId of taken) {
    const index = left.indexOf(dishId);
    if (index >= 0) left.splice(index, 1);
  }
  return left;
}
