import type { MeshPolygon } from './MeshPolygon';

interface Entry {
  polygon: MeshPolygon;
  F: number;
  /** Number of the entry. Of two entries with the same F, the one that was added first is taken first. */
  order: number;
}

const before = (a: Entry, b: Entry): boolean => a.F < b.F || (a.F === b.F && a.order < b.order);

/** The polygons that a search still has to visit, the most promising one first. */
export class OpenList {
  private readonly heap: Entry[] = [];
  /** The order of each polygon's valid entry. If a polygon is added again, its old entry stays in the heap and is skipped later. */
  private readonly orders = new Map<MeshPolygon, number>();
  private lastOrder = 0;

  has(polygon: MeshPolygon): boolean {
    return this.orders.has(polygon);
  }

  /** Adds a polygon. If it is already in the list, it moves behind those with the same F. */
  add(polygon: MeshPolygon): void {
    const { heap } = this;
    const entry: Entry = { polygon, F: polygon.F, order: ++this.lastOrder };
    this.orders.set(polygon, entry.order);
    let at = heap.length;
    while (at > 0) {
      const above = (at - 1) >> 1;
      if (!before(entry, heap[above]!)) break;
      heap[at] = heap[above]!;
      at = above;
    }
    heap[at] = entry;
  }

  takeMin(): MeshPolygon | null {
    for (let entry = this.pop(); entry; entry = this.pop()) {
      if (this.orders.get(entry.polygon) !== entry.order) continue;
      this.orders.delete(entry.polygon);
      return entry.polygon;
    }
    return null;
  }

  private pop(): Entry | undefined {
    const { heap } = this;
    const first = heap[0];
    const last = heap.pop();
    if (!last || heap.length === 0) return first;
    let at = 0;
    for (;;) {
      let below = 2 * at + 1;
      if (below >= heap.length) break;
      if (below + 1 < heap.length && before(heap[below + 1]!, heap[below]!)) below++;
      if (!before(heap[below]!, last)) break;
      heap[at] = heap[below]!;
      at = below;
    }
    heap[at] = last;
    return first;
  }
}
