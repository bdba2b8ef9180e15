import {
  addressOf,
  IN_GROUP,
  letterOf,
  POST_TITLE_TYPE,
  POST_TYPE1,
  POST_TYPE2,
  SUBJECT,
  subjectOf,
  thanksFor,
  townWrites,
} from '#content/town/letters';
import { people, type Townsman } from '#content/town/people';
import { feastTime } from '@/zvframework/feasts';
import { ZVStorageManager } from '../../ZVStorageManager';
import { ZVTools } from '../../ZVTools';
import { DAY, dayOf, drawn, pick } from './drawn';
import { lookOf, PLACES } from './helpGroups';
import type { TownBoards } from './TownBoards';

interface Letter {
  id?: number;
  title: string;
  content: string;
  bOfficial?: boolean;
  /** Time from which on it is in the box, in milliseconds. */
  due: number;
}
interface Application {
  due: number;
  group: number;
  postId: string;
  equipIds: unknown;
}
interface PostSave {
  boxes: Record<string, Letter[]>;
  applications: Application[];
  /** By box: the last day on which the town did something for its owner. */
  visited: Record<string, number>;
  /** By box: rows of the last letters that neighbours wrote to its owner. */
  told: Record<string, number[]>;
}

const KEY = 'ZVModuleDavirIvuv.mail';
/** Letters that a box holds. Beyond that the oldest are deleted. */
const MAX_LETTERS_IN_BOX = 50;
/** Letters to a player that are remembered, about a month of them: none comes twice meanwhile, as long as there is another. */
const REMEMBERED = 150;
const MINUTE = 60_000;
const isPostId = (id: string): boolean => /^\d+_\d+$/.test(id);
const neighbours = new Map(people.map((person) => [person.postId, person]));

function read(text: unknown): Record<string, unknown> {
  try {
    return (JSON.parse(String(text)) as Record<string, unknown> | null) ?? {};
  } catch {
    return {};
  }
}

/** The post: letters between players, and people of the town who write back. Every letter is delivered once. */
export class TownPost {
  private readonly boxes: Map<string, Letter[]>;
  private applications: Application[];
  private readonly visited: Map<string, number>;
  private readonly told: Map<string, number[]>;

  constructor(private readonly boards: TownBoards) {
    const saved = ZVStorageManager.getInstance().getRecord<PostSave>(KEY);
    this.boxes = new Map(Object.entries(saved.boxes ?? {}));
    this.visited = new Map(Object.entries(saved.visited ?? {}));
    this.told = new Map(Object.entries(saved.told ?? {}));
    this.applications = saved.applications ?? [];
  }

  send(userIds: readonly string[], title: string, content: string, bOfficial: boolean): boolean {
    for (const id of userIds.map(String)) {
      const neighbour = neighbours.get(id);
      if (neighbour) this.receive(neighbour, title, content);
      else if (!isPostId(id) || this.hasOwner(id)) this.put(id, { title, content, due: 0, ...(bOfficial && { bOfficial }) });
      // Letters to a number that nobody has are lost.
    }
    return this.save();
  }

  /** Returns the letters that are due. They stay in the box until `handOver`, because the game may be closed before it has saved them. */
  fetch(userId: string): Letter[] {
    this.letTownAct(userId);
    const now = feastTime();
    // A letter that is due much later was written while the clock was wrong.
    return (this.boxes.get(userId) ?? []).filter(({ due }) => due <= now || due > now + 2 * DAY);
  }
  handOver(userId: string, letters: readonly Letter[]): void {
    const left = (this.boxes.get(userId) ?? []).filter((letter) => !letters.includes(letter));
    if (left.length > 0) this.boxes.set(userId, left);
    else this.boxes.delete(userId);
    this.save();
  }

  /** Takes applicants into groups of the town after a minute, while there is room. */
  settle(): void {
    const now = feastTime();
    const due = this.applications.filter((application) => application.due <= now);
    if (due.length === 0) return;
    this.applications = this.applications.filter((application) => application.due > now);
    for (const { group, postId, equipIds } of due) {
      const { places } = this.boards;
      const members = places.members(group);
      const president = neighbours.get(String(members[0]?.postId));
      const place = places.freePlace(group);
      if (!president || !place || members.some((member) => member.postId === postId)) continue;
      places.moveIn(place, postId, equipIds);
      places.note(`stranger ${group}`);
      this.write(president, postId, { type2: POST_TYPE2.applyResult, ...townWrites.accepted, due: now });
    }
    this.boards.save();
    this.save();
  }

  // ——— answers from people of the town

  private receive(person: Townsman, title: string, content: string): void {
    const now = feastTime();
    const letter = read(content);
    const type = Number(read(title || '{}').type ?? POST_TITLE_TYPE.default);
    if (type === POST_TITLE_TYPE.applyToJoinGuild) {
      const { guildId, applicantPostId, equipIds } = letter;
      this.applications.push({ due: now + MINUTE, group: Number(guildId), postId: String(applicantPostId), equipIds });
    } else if (type === POST_TITLE_TYPE.inviteBigFlash) {
      const { headwear, cloth, hair, dye } = person.look;
      const agreed = { agreerPostId: person.postId, headwearId: headwear, clothId: cloth, hairStyleId: hair, hairDyeId: dye };
      const answer = { title: JSON.stringify({ type: POST_TITLE_TYPE.agreeBigFlash }), content: JSON.stringify(agreed), due: now + MINUTE };
      this.put(String(letter.inviterPostId), answer);
    } else if (type === POST_TITLE_TYPE.default && letter.sendUserId && letter.type2 !== POST_TYPE2.applyResult) {
      const bHelped = letter.type2 === POST_TYPE2.fillWish;
      if (bHelped) this.boards.places.note(`helped ${person.postId}`);
      const morning = new Date(now).setHours(24 + 8, 0, 0, 0);
      const to = String(letter.sendUserId);
      const sent = Array.isArray(letter.items) ? letter.items.map((item: unknown) => Number(Array.isArray(item) && item[0])) : [];
      const { writer, contentId } = this.answer(person, to, bHelped ? IN_GROUP.thanks : subjectOf(Number(letter.contentId)));
      const text = { preId: this.thanks(writer, sent), contentId };
      this.write(writer, to, { type2: POST_TYPE2.reply, ...text, items: this.presents(writer, sent, morning), due: morning, roleId: letter.roleId });
    }
  }
  private thanks(person: Townsman, sent: readonly number[]): number {
    const known = sent.find((id) => id > 0 && id < townWrites.envelopeId);
    return known ? thanksFor(known) : addressOf(people.indexOf(person));
  }
  /** Chooses the next letter: the person's reply on the subject, then their other ones. When all are used, another person answers. */
  private answer(person: Townsman, to: string, subject: number): { writer: Townsman; contentId: number } {
    const told = this.told.get(to) ?? [];
    const by = (writer: Townsman) => (about: number) => ({ writer, contentId: letterOf(people.indexOf(writer), about) });
    const subjects = [subject, ...Object.values(SUBJECT).filter((other) => other !== subject)];
    const start = Math.floor(drawn(to, told.length, person.uid) * people.length);
    const others = people.map((_, i) => people[(start + i) % people.length]!);
    const letters = [...subjects.map(by(person)), ...others.map((other) => by(other)(subject))];
    const choice = letters.find(({ contentId }) => !told.includes(contentId)) ?? letters[0]!;
    this.told.set(to, [...told.filter((id) => id !== choice.contentId), choice.contentId].slice(-REMEMBERED));
    return choice;
  }
  /** Draws one to three small presents: one of a kind that the player has sent, if possible, and often an envelope for the next letter. */
  private presents(person: Townsman, sent: readonly number[], morning: number): [number, number][] {
    const { sendItemIds, envelopeId } = townWrites;
    const back = sendItemIds.find((id) => sent.includes(id)) ?? pick(sendItemIds, person.uid, morning);
    const more = pick(
      sendItemIds.filter((id) => id !== back),
      morning,
      person.uid,
    );
    const all: [number, number][] = [[back, 1]];
    if (drawn(person.uid, morning, 'more') < 0.5) all.push([more, 2]);
    if (drawn(person.uid, morning, 'envelope') < 0.6) all.push([envelopeId, 1]);
    return all;
  }

  private write(
    person: Townsman,
    receiveUserId: string,
    letter: { type2: number; preId: number; contentId: number; due: number; items?: unknown; roleId?: unknown },
  ): void {
    const { type2, preId, contentId, due, items = [], roleId = 1 } = letter;
    const to = { type1: POST_TYPE1.simple, type2, sendUserId: person.postId, receiveUserId, titleId: preId, contentId };
    this.put(receiveUserId, { title: '', content: JSON.stringify({ ...to, equipIds: lookOf(person), items, senderUuid: person.uid, roleId }), due });
  }

  /**
   * Once a day a neighbour fulfils a wish of the player, and another moves into a free window of the player's house. If the player is its president,
   * that neighbour applies first.
   */
  private letTownAct(postId: string): void {
    this.settle();
    const now = feastTime();
    const today = dayOf(now);
    if (!isPostId(postId) || neighbours.has(postId) || this.visited.get(postId) === today) return;
    this.visited.set(postId, today);
    const { places } = this.boards;
    const own = places.find(({ postId: holder }) => holder === postId);
    const home = own ? Math.ceil(Number(own.uid) / PLACES) : 0;
    const members = places.members(home).map((member) => String(member.postId));
    const housemates = members.flatMap((member) => neighbours.get(member) ?? []);
    const wishes: unknown = read(own?.wishList || '[]');
    if (Array.isArray(wishes) && wishes.length > 0) {
      // The helper is a member of the player's house, if there is one.
      const helper = pick(housemates.length > 0 ? housemates : people, postId, today);
      const { writer, contentId } = this.answer(helper, postId, IN_GROUP.gives);
      const { preId } = townWrites.wish;
      this.write(writer, postId, { type2: POST_TYPE2.fillWish, preId, contentId, items: [wishes[today % wishes.length]], due: now });
    }
    const window = home > 0 && places.freePlace(home);
    const newcomers = people.slice(32).filter((person) => !housemates.includes(person));
    if (!window || newcomers.length === 0) return;
    const newcomer = pick(newcomers, postId, today);
    if (members[0] === postId) {
      const applies = { applicantPostId: newcomer.postId, applyTime: now, guildId: String(home), equipIds: lookOf(newcomer) };
      this.put(postId, { title: JSON.stringify({ type: POST_TITLE_TYPE.applyToJoinGuild }), content: JSON.stringify(applies), due: now });
    } else if (neighbours.has(members[0]!)) {
      places.moveIn(window, newcomer.postId, lookOf(newcomer));
      this.boards.save();
    }
  }

  private hasOwner(postId: string): boolean {
    const [, place = ''] = postId.split('_');
    return this.boards.get('5').byRanks([place]).length > 0;
  }
  private put(id: string, letter: Letter): void {
    this.boxes.set(id, [...(this.boxes.get(id) ?? []), { ...letter, id: ZVTools.random(1, 1e12) }].slice(-MAX_LETTERS_IN_BOX));
  }
  private save(): boolean {
    const record: PostSave = {
      boxes: Object.fromEntries(this.boxes),
      applications: this.applications,
      visited: Object.fromEntries(this.visited),
      told: Object.fromEntries(this.told),
    };
    return ZVStorageManager.getInstance().setRecord(KEY, record);
  }
}
