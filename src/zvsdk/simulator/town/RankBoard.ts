/** An entry on a board. All fields other than `uid`, `score` and `rank` belong to the game, and are stored as they came. */
export interface RankEntry extends Record<string, unknown> {
  uid: string;
  score: string | number;
  /** Place on the board as a text; "1" is the top. */
  rank?: string;
}
/** Everything of a board that has to be stored. */
export interface WrittenBoard {
  entries: Map<string, RankEntry>;
  /** Points added to the scores of people of the town, by `uid`. */
  added: Map<string, number>;
}

const byScore = (a: RankEntry, b: RankEntry): number => Number(b.score) - Number(a.score);

/** A rank board on which people of the town compete. Their entries are computed when they are read, and only those of others are stored. */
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

  /** Finds an entry that isn't from the town. */
  find(which: (entry: RankEntry) => boolean): RankEntry | undefined {
    return [...this.written.entries.values()].find(which);
  }

  /** Replaces the whole entry with the same `uid`. */
  write(entry: RankEntry): void {
    this.written.entries.set(String(entry.uid), entry);
  }
  /** Adds to a score. An unknown `uid` begins at 0, because counters for the whole town couldn't start otherwise. */
  add(uid: string, amount: number): void {
    const { entries, added } = this.written;
    const entry = entries.get(uid);
    if (entry) entries.set(uid, { ...entry, score: String(Number(entry.score) + amount) });
    else if (this.people().some((other) => other.uid === uid)) added.set(uid, (added.get(uid) ?? 0) + amount);
    else entries.set(uid, { uid, score: String(amount) });
  }
}
