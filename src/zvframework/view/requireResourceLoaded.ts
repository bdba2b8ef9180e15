import type { ViewBase } from './ViewBase';

/** Marks a method of a view that needs its prefab: a call that comes too early is carried out when the prefab has loaded. */
export function requireResourceLoaded(_class: object, _name: string, method: TypedPropertyDescriptor<(...args: never[]) => void>): void {
  const run = method.value!;
  method.value = function (this: ViewBase, ...args: never[]) {
    if (this.isResourceLoaded()) run.apply(this, args);
    else this.waitLoadingFinished(() => run.apply(this, args));
  };
}
