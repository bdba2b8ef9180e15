/** Found by `uid`, ordered by `score`. Whatever else stands in it belongs to the game and is kept as it came. */
export interface RankEntry extends Record<string, unknown> {
  uid: string;
  score: string | number;
  /** Its place as a text, "1" at the top. */
  rank?: string;
}
/** All that has to be remembered of a board. */
export interface WrittenBoard {
  entries: Map<string, RankEntry>;
  /** What was added to the scores of people of the town. */
  added: Map<string, number>;
}

const byScore = (a: RankEntry, b: RankEntry): number => Number(b.score) - Number(a.score);

/** A rank board on which the town plays along: its people are computed for the moment, and only what others wrote is kept. */
export class RankBoard {
  constructor(
    protected readonly written: WrittenBoard,
    private readonly people: () => RankEntry[] = () => [],
  ) {}

  protected ranked(): RankEntry[] {
    const { entries, added } = this.written;
    const town = this.people()
      .filter(({ uid }) => !entries.has(uid))
      .map((entry) => ({ ...entry, score: String(Number(entry.score) + (added.get(entry.uid) ?? 0)) }));
    const all = [...town, ...entries.values()].sort(byScore);
    return all.map((entry, i) => ({ ...entry, rank: String(i + 1) }));
  }

  get amount(): number {
    return this.ranked().length;
  }
  byUids(uids: readonly string[]): RankEntry[] {
    const wanted = new Set(uids);
    return this.ranked().filter(({ uid }) => wanted.has(uid));
  }
  byRanks(ranks: readonly string[]): RankEntry[] {
    const wanted = new Set(ranks);
    return this.ranked().filter(({ rank }) => wanted.has(rank!));
  }

  /** Among what others than the town wrote. */
  find(which: (entry: RankEntry) => boolean): RankEntry | undefined {
    return [...this.written.entries.values()].find(which);
  }

  /** Replaces what stood under the same `uid`, whole. */
  write(entry: RankEntry): void {
    this.written.entries.set(String(entry.uid), entry);
  }
  /** One that is not there yet begins at 0: the counters of the whole town would never start otherwise. */
  add(uid: string, amount: number): void {
    const { entries, added } = this.written;
    const entry = entries.get(uid);
    if (entry) entries.set(uid, { ...entry, score: String(Number(entry.score) + amount) });
    else if (this.people().some((other) => other.uid === uid)) added.set(uid, (added.get(uid) ?? 0) + amount);
    else entries.set(uid, { uid, score: String(amount) });
  }
}
