import { feastTime } from '@/zvframework/feasts';
import { ZVStorageManager } from '../../ZVStorageManager';
import { dayOf } from './drawn';
import { GroupBoard, PlaceBoard } from './helpGroups';
import { RankBoard, type RankEntry, type WrittenBoard } from './RankBoard';
import { peopleOf } from './townPeople';

interface SavedBoard {
  entries: Record<string, RankEntry>;
  added?: Record<string, number>;
  /** Day on which the present round began, for boards that begin anew now and then. */
  day?: number;
}

const KEY = 'ZVModuleDavirIvuv.ranks';
const GROUPS = '8';
const PLACES = '9';
const today = (): number => dayOf(feastTime());
const firstOfMonth = (): number => today() - new Date(feastTime()).getDate() + 1;
/**
 * Day on which the present round of a board began: the season's challenge (1) each month, the letters that a player has sent (7) each day. All other
 * boards go on for ever.
 */
const begins: Partial<Record<string, () => number>> = { 1: firstOfMonth, 7: today };

/** All rank boards. Players' own entries are saved, those of the town are computed. */
export class TownBoards {
  private readonly written = new Map<string, WrittenBoard>();
  private readonly boards = new Map<string, RankBoard>();
  private readonly begun = new Map<string, number>();

  constructor() {
    for (const [id, saved] of Object.entries(ZVStorageManager.getInstance().getRecord<Record<string, SavedBoard>>(KEY))) {
      if (!saved) continue;
      if (saved.day !== undefined) this.begun.set(id, saved.day);
      this.written.set(id, { entries: new Map(Object.entries(saved.entries ?? {})), added: new Map(Object.entries(saved.added ?? {})) });
    }
  }

  get(id: string): RankBoard {
    this.beginAnew(id);
    let board = this.boards.get(id);
    if (!board) {
      board = this.make(id);
      this.boards.set(id, board);
    }
    return board;
  }
  get places(): PlaceBoard {
    return this.get(PLACES) as PlaceBoard;
  }
  get groups(): RankBoard {
    return this.get(GROUPS);
  }

  /** Returns false if the storage is full. */
  save(): boolean {
    const saved = [...this.written].map(([id, { entries, added }]): [string, SavedBoard] => [
      id,
      { entries: Object.fromEntries(entries), added: Object.fromEntries(added), day: this.begun.get(id) },
    ]);
    return ZVStorageManager.getInstance().setRecord(KEY, Object.fromEntries(saved));
  }

  private make(id: string): RankBoard {
    const written = this.written.get(id) ?? { entries: new Map(), added: new Map() };
    this.written.set(id, written);
    if (id === PLACES) return new PlaceBoard(written);
    if (id === GROUPS) return new GroupBoard(written, this.places);
    return new RankBoard(written, peopleOf(id));
  }
  private beginAnew(id: string): void {
    const day = begins[id]?.();
    if (day === undefined || day === this.begun.get(id)) return;
    // A board that was saved without its day belongs to the present round.
    if (this.begun.has(id)) for (const map of Object.values(this.written.get(id) ?? {})) map.clear();
    this.begun.set(id, day);
  }
}
