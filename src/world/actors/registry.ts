import type { Node } from '@/engine/node';
import type { Actor } from './Actor';

export type ActorClass<T extends Actor = Actor> = new (name: string, id: number, parent: Node) => T;

/** Classes by the names of what stands on the map. */
export class ActorRegistry {
  readonly classes = new Map<string, ActorClass>();

  register(name: string, type: ActorClass): void {
    this.classes.set(name, type);
  }
  /** Complete, with its place on the map; nothing for a name without a class. */
  make(name: string, id: number, parent: Node): Actor | null {
    const Class = this.classes.get(name);
    return Class ? new Class(name, id, parent).begin() : null;
  }
}
