import { windowsFor } from '#content/town/helpGroups';
import { POST_EQUIP_TYPE, townWrites, wallOf } from '#content/town/letters';
import { people, type Townsman } from '#content/town/people';
import { feastTime } from '@/zvframework/feasts';
import { DAY, dayOf, drawn, pick } from './drawn';
import { RankBoard, type RankEntry, type WrittenBoard } from './RankBoard';

/**
 * `GROUPS`: number of groups that can exist. `PLACES`: places in each. Place k of group g has the key 8 (g − 1) + k; the first is the president's.
 */
export const GROUPS = 10_000;
export const PLACES = 8;
/** Groups that people of the town have founded. Each has two or three members. */
const TOWN_GROUPS = 12;

export const keysOf = (group: number): string[] => Array.from({ length: PLACES }, (_, i) => String(PLACES * (group - 1) + i + 1));
export const lookOf = ({ look }: Townsman): [number, number][] => [
  [POST_EQUIP_TYPE.headwear, look.headwear],
  [POST_EQUIP_TYPE.cloth, look.cloth],
  [POST_EQUIP_TYPE.emote, look.emote],
  [POST_EQUIP_TYPE.hairStyle, look.hair],
  [POST_EQUIP_TYPE.hairDye, look.dye],
];

/** Score of a group: time of the last visit, members and places in one number, so that lively groups come first. */
const packed = (seconds: number, members: number, limit: number): string => String(seconds * 10_000 + members * 100 + limit);

const neighbours = new Map(people.map((person) => [person.postId, person]));
/** People of the town by the place that they hold. */
const seats = new Map<string, Townsman>();
for (const [i, person] of people.slice(0, 32).entries()) seats.set(keysOf((i % TOWN_GROUPS) + 1)[Math.floor(i / TOWN_GROUPS)]!, person);

const free = { postId: '', lastOnlinetime: '', equipIds: '' };
const empty = { ...free, wishList: '', messageId: '', advCount: '0', helpCount: '0', lastCheckInTime: '' };
const sum = (entries: readonly RankEntry[], field: 'advCount' | 'helpCount'): number =>
  entries.reduce((all, entry) => all + (Number(entry[field]) || 0), 0);
/** When a president from the town was last online, in seconds: one to nine hours before now, another time each day. */
const lastSeen = (person: Townsman, now: number): number => Math.floor(now / 1000 - 3600 * (1 + 8 * drawn(person.uid, dayOf(now))));

/** The places of all groups. Their scores never change: place k is always at rank k, so nothing has to be sorted. */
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
    const person = written ? neighbours.get(String(written.postId)) : seats.get(uid);
    return { ...(written ?? { uid, ...empty }), ...(person && this.asHeLives(person, uid, written)), score, rank: uid };
  }
  /** The fields of a neighbour's place. Their counts grow faster from the day on which they, or the first stranger, moved in. */
  private asHeLives(person: Townsman, uid: string, written: RankEntry | undefined): object {
    const now = feastTime();
    const today = dayOf(now);
    const since = written ? dayOf(Number(written.lastOnlinetime) * 1000) + 1 : this.dayOfNote(`stranger ${Math.ceil(Number(uid) / PLACES)}`);
    const days = since ? Math.max(0, today - since) : 0;
    const before = written ? 0 : person.pace;
    const wishes = new Set([pick(townWrites.sendItemIds, person.uid, today), pick(townWrites.sendItemIds, today, person.uid)]);
    return {
      postId: person.postId,
      // A member who was helped has no more wishes that day.
      wishList: this.dayOfNote(`helped ${person.postId}`) === today ? '' : JSON.stringify([...wishes].map((id) => [id, 1])),
      messageId: String(wallOf(people.indexOf(person), Math.floor(today / 2) % 2)),
      advCount: String(Math.floor(3 * before + days * (0.4 + 0.6 * person.pace))),
      helpCount: String(Math.floor(4 * before + days * (0.6 + 0.9 * person.pace))),
      lastCheckInTime: String(lastSeen(person, now)),
      equipIds: JSON.stringify(lookOf(person)),
      // For members who moved in later, `lastOnlinetime` is their first day.
      ...(!written && { lastOnlinetime: String(lastSeen(person, now)) }),
    };
  }
  /** Stores today's date under a name that no place has. */
  note(what: string): void {
    this.written.entries.set(what, { uid: what, score: String(dayOf(feastTime())) });
  }
  private dayOfNote(what: string): number {
    return Number(this.written.entries.get(what)?.score ?? 0);
  }

  members(group: number): RankEntry[] {
    return this.byUids(keysOf(group)).filter(({ postId }) => postId);
  }
  /** Number of windows that the group's house has by now. */
  limit(group: number): number {
    const members = this.members(group);
    return windowsFor(sum(members, 'advCount'), sum(members, 'helpCount'));
  }
  /** Key of the first free place; undefined if every window is taken. */
  freePlace(group: number): string | undefined {
    const held = this.members(group).map(({ uid }) => uid);
    return keysOf(group)
      .slice(0, this.limit(group))
      .find((key) => !held.includes(key));
  }
  moveIn(uid: string, postId: string, equipIds: unknown): void {
    const seen = String(Math.ceil((feastTime() - DAY) / 1000));
    this.write({ uid, score: '0', ...empty, postId, lastOnlinetime: seen, equipIds: JSON.stringify(equipIds ?? []) });
  }
}

/** All groups: lively ones first, then the free numbers in their order. */
export class GroupBoard extends RankBoard {
  constructor(
    written: WrittenBoard,
    private readonly places: PlaceBoard,
  ) {
    super(written, () => this.townGroups());
  }
  private townGroups(): RankEntry[] {
    const now = feastTime();
    return Array.from({ length: TOWN_GROUPS }, (_, i) => {
      const president = seats.get(keysOf(i + 1)[0]!)!;
      const seen = lastSeen(president, now);
      const score = packed(seen, this.places.members(i + 1).length, this.places.limit(i + 1));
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
      // Free numbers are counted from the end: the last rank is the highest free number.
      let uid = GROUPS;
      for (let behind = GROUPS - place; behind > 0 || taken.has(uid); uid--) if (!taken.has(uid)) behind--;
      return [{ uid: String(uid), score: '0', ...free, rank }];
    });
  }
}
