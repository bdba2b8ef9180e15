import { POST_EQUIP_TYPE, townWrites } from '#content/town/letters';
import { people, type Townsman } from '#content/town/people';
import { feastTime } from '@/zvframework/feasts';
import { dayOf, drawn, pick } from './drawn';
import { RankBoard, type RankEntry, type WrittenBoard } from './RankBoard';

/** Groups that can exist, and the places in each. Place k of group g has the key 8 (g − 1) + k; the first is the president's. */
export const GROUPS = 10_000;
const PLACES = 8;
/** Groups of the town, with two or three people each. */
const OWN = 12;
const LIMIT = 4;

export const keysOf = (group: number): string[] => Array.from({ length: PLACES }, (_, i) => String(PLACES * (group - 1) + i + 1));
export const lookOf = ({ look }: Townsman): [number, number][] => [
  [POST_EQUIP_TYPE.headwear, look.headwear],
  [POST_EQUIP_TYPE.cloth, look.cloth],
  [POST_EQUIP_TYPE.hairStyle, look.hair],
  [POST_EQUIP_TYPE.hairDye, look.dye],
];

/** Time of the last visit, people and places in one number, so that lively groups stand first. */
const packed = (seconds: number, members: number, limit: number): string => String(seconds * 10_000 + members * 100 + limit);

/** Townsfolk by the place they hold. */
const seats = new Map<string, Townsman>();
for (const [i, person] of people.slice(0, 32).entries()) seats.set(keysOf((i % OWN) + 1)[Math.floor(i / OWN)]!, person);

const free = { postId: '', lastOnlinetime: '', equipIds: '' };
/** A town's president looks in some hours before whoever asks. */
const lastSeen = (person: Townsman, now: number): number => Math.floor(now / 1000 - 3600 * (1 + 8 * drawn(person.uid, dayOf(now))));

/** The places of all groups. Their scores never change, so place k always stands at rank k, and nothing needs sorting. */
export class PlaceBoard extends RankBoard {
  override get amount(): number {
    return GROUPS * PLACES;
  }
  override byUids(uids: readonly string[]): RankEntry[] {
    return uids.filter((uid) => /^\d+$/.test(uid) && Number(uid) >= 1 && Number(uid) <= this.amount).map((uid) => this.place(uid));
  }
  override byRanks(ranks: readonly string[]): RankEntry[] {
    return this.byUids(ranks);
  }
  private place(uid: string): RankEntry {
    const score = String(GROUPS * PLACES + 1 - Number(uid));
    const written = this.written.entries.get(uid);
    return { ...(written ?? { uid, ...this.townPlace(uid) }), score, rank: uid };
  }
  private townPlace(uid: string): object {
    const person = seats.get(uid);
    const empty = { ...free, wishList: '', messageId: '', advCount: '0', helpCount: '0', lastCheckInTime: '' };
    if (!person) return empty;
    const now = feastTime();
    const today = dayOf(now);
    const eager = Math.floor(person.pace * 60);
    return {
      ...empty,
      postId: person.postId,
      wishList: JSON.stringify([[pick(townWrites.sendItemIds, person.uid, today), 1]]),
      messageId: String(pick(townWrites.messageIds, person.uid, Math.floor(today / 7))),
      advCount: String(eager),
      helpCount: String(Math.floor(eager / 2)),
      lastCheckInTime: String(lastSeen(person, now)),
      lastOnlinetime: String(lastSeen(person, now)),
      equipIds: JSON.stringify(lookOf(person)),
    };
  }
  /** Who holds a place in a group now. */
  members(group: number): RankEntry[] {
    return this.byUids(keysOf(group)).filter(({ postId }) => postId);
  }
}

/** The groups themselves: lively ones first, then the free numbers in their order. */
export class GroupBoard extends RankBoard {
  constructor(
    written: WrittenBoard,
    private readonly places: PlaceBoard,
  ) {
    super(written, () => this.townGroups());
  }
  private townGroups(): RankEntry[] {
    const now = feastTime();
    return Array.from({ length: OWN }, (_, i) => {
      const president = seats.get(keysOf(i + 1)[0]!)!;
      const seen = lastSeen(president, now);
      const score = packed(seen, this.places.members(i + 1).length, LIMIT);
      return { uid: String(i + 1), score, postId: president.postId, lastOnlinetime: String(seen), equipIds: JSON.stringify(lookOf(president)) };
    });
  }

  protected override ranked(): RankEntry[] {
    return super.ranked().filter(({ score }) => Number(score) > 0);
  }
  override get amount(): number {
    return GROUPS;
  }
  override byUids(uids: readonly string[]): RankEntry[] {
    const lively = super.byUids(uids);
    const found = new Set(lively.map(({ uid }) => uid));
    const others = uids.filter((uid) => !found.has(uid) && /^\d+$/.test(uid) && Number(uid) >= 1 && Number(uid) <= GROUPS);
    return [...lively, ...others.map((uid) => ({ uid, score: '0', ...free, rank: String(GROUPS) }))];
  }
  override byRanks(ranks: readonly string[]): RankEntry[] {
    const lively = this.ranked();
    const taken = new Set(lively.map(({ uid }) => Number(uid)));
    return ranks.flatMap((rank) => {
      const place = Number(rank);
      if (!(place >= 1 && place <= GROUPS)) return [];
      if (place <= lively.length) return [lively[place - 1]!];
      // The free numbers from behind: the last place is the highest free one.
      let uid = GROUPS;
      for (let behind = GROUPS - place; behind > 0 || taken.has(uid); uid--) if (!taken.has(uid)) behind--;
      return [{ uid: String(uid), score: '0', ...free, rank }];
    });
  }
}
