/** Which nodes meet, by their collision groups. A group about which nothing was said meets all that want to meet it. */
class CollisionGroups {
  private readonly bits = new Map<string, number>();
  private readonly masks = new Map<string, number>();

  /** From now on the group meets only these. Say it before its nodes enter the scene. */
  restrict(group: string, others: readonly string[]): void {
    this.masks.set(
      group,
      others.reduce((mask, other) => mask | this.bit(other), 0),
    );
  }
  bit(group: string): number {
    let bit = this.bits.get(group);
    if (bit === undefined) {
      if (this.bits.size === 32) throw new Error(`there are 32 collision groups already, "${group}" is one too many`);
      this.bits.set(group, (bit = 1 << this.bits.size));
    }
    return bit;
  }
  mask(group: string): number {
    return this.masks.get(group) ?? -1;
  }
  meet(a: string, b: string): boolean {
    return (this.mask(a) & this.bit(b)) !== 0 && (this.mask(b) & this.bit(a)) !== 0;
  }
}

export const collisionGroups = new CollisionGroups();
