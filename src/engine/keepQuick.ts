/** Looks that it takes until the engine cares how quick they are. */
const LOOKS = 20;

/**
 * For what hundreds of fields are read from in every frame. V8 takes so large an object for a dictionary and searches it each time, but not
 * what others inherit from: that is kept like a class, also when more comes.
 */
export function keepQuick<T extends object>(shared: T): T {
  const heir = Object.create(shared) as object;
  for (let i = 0; i < LOOKS; i++) heir.toString;
  return shared;
}
