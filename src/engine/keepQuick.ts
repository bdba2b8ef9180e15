/** Reads after which the JavaScript engine begins to optimise them. */
const READS = 20;

/**
 * Makes a large shared object quick to read: for those whose hundreds of fields are read in every frame. V8 searches so large an object like a
 * dictionary, unless other objects inherit from it: then it is kept like a class, even when fields are added.
 */
export function keepQuick<T extends object>(shared: T): T {
  const heir = Object.create(shared) as object;
  for (let i = 0; i < READS; i++) heir.toString;
  return shared;
}
