import type { Node } from '@/engine/node';
import type { Actor } from './Actor';

export type ActorClass<T extends Actor = Actor> = new (name: string, id: number, parent: Node) => T;

/** Classes by the names of what stands on the map. */
export class ActorRegistry {
  readonly classes = new Map<string, ActorClass>();
  private readonly stopgaps = new Map<string, ActorClass>();

  register(name: string, type: ActorClass): void {
    this.classes.set(name, type);
  }
  /** What a thing is as long as no feature has claimed it. */
  registerUntilClaimed(name: string, type: ActorClass): void {
    this.stopgaps.set(name, type);
  }
  /** Complete, with its place on the map; nothing for a name without a class. */
  make(name: string, id: number, parent: Node): Actor | null {
    const Class = this.classes.get(name) ?? this.stopgaps.get(name);
    return Class ? new Class(name, id, parent).begin() : null;
  }
}
