import { feastTime } from '@/zvframework/feasts';
import { ZVStorageManager } from '../../ZVStorageManager';
import { dayOf } from './drawn';
import { GroupBoard, PlaceBoard } from './helpGroups';
import { RankBoard, type RankEntry, type WrittenBoard } from './RankBoard';
import { peopleOf } from './townPeople';

interface SavedBoard {
  entries: Record<string, RankEntry>;
  added?: Record<string, number>;
  /** For boards that hold for one day. */
  day?: number;
}

const KEY = 'ZVModuleDavirIvuv.ranks';
/** Letters that somebody has sent today. */
const LETTERS = '7';
const GROUPS = '8';
const PLACES = '9';

/** All rank boards. What somebody wrote is kept over restarts, the town itself is computed. */
export class TownBoards {
  private readonly written = new Map<string, WrittenBoard>();
  private readonly boards = new Map<string, RankBoard>();
  private day = dayOf(feastTime());

  constructor() {
    for (const [id, saved] of Object.entries(ZVStorageManager.getInstance().getRecord<Record<string, SavedBoard>>(KEY))) {
      if (!saved || (saved.day !== undefined && saved.day !== this.day)) continue;
      this.written.set(id, { entries: new Map(Object.entries(saved.entries ?? {})), added: new Map(Object.entries(saved.added ?? {})) });
    }
  }

  get(id: string): RankBoard {
    this.startDay();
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

  /** False when there is no room for it. */
  save(): boolean {
    const saved = [...this.written].map(([id, { entries, added }]): [string, SavedBoard] => [
      id,
      { entries: Object.fromEntries(entries), added: Object.fromEntries(added), ...(id === LETTERS && { day: this.day }) },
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
  private startDay(): void {
    const today = dayOf(feastTime());
    if (today === this.day) return;
    this.day = today;
    this.written.get(LETTERS)?.entries.clear();
  }
}
