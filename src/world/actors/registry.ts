import type { Node } from '@/engine/node';
import type { Actor } from './Actor';

export type ActorClass<T extends Actor = Actor> = new (name: string, id: number, parent: Node) => T;

/** Classes of actors, by their names on the map. */
export class ActorRegistry {
  readonly classes = new Map<string, ActorClass>();
  private readonly stopgaps = new Map<string, ActorClass>();

  register(name: string, type: ActorClass): void {
    this.classes.set(name, type);
  }
  /** Registers a class that is used until a feature registers its own. */
  registerUntilClaimed(name: string, type: ActorClass): void {
    this.stopgaps.set(name, type);
  }
  /** Returns an actor at its place on the map, or null for a name without a class. */
  make(name: string, id: number, parent: Node): Actor | null {
    const Class = this.classes.get(name) ?? this.stopgaps.get(name);
    return Class ? new Class(name, id, parent).begin() : null;
  }
}
