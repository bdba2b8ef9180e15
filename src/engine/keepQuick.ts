/** Reads after which the JavaScript engine begins to optimise them. */
const READS = 20;

/**
 * Makes an object with hundreds of fields quick to read, for shared objects that are read in every frame. V8, the JavaScript engine, looks up the
 * fields of so large an object slowly, unless another object inherits from it.
 */
export function keepQuick<T extends object>(shared: T): T {
  const heir = Object.create(shared) as object;
  for (let i = 0; i < READS; i++) heir.toString;
  return shared;
}
