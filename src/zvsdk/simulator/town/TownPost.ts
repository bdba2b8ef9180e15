import { addressOf, letterOf, POST_TITLE_TYPE, POST_TYPE1, POST_TYPE2, SUBJECT, subjectOf, thanksFor, townWrites } from '#content/town/letters';
import { people, type Townsman } from '#content/town/people';
import { feastTime } from '@/zvframework/feasts';
import { ZVStorageManager } from '../../ZVStorageManager';
import { DAY, dayOf, drawn, pick } from './drawn';
import { keysOf, lookOf } from './helpGroups';
import type { TownBoards } from './TownBoards';

interface Letter {
  title: string;
  content: string;
  bOfficial?: boolean;
  /** From when on it lies in the box. */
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
  /** Box → the last day on which the town thought of its owner. */
  visited: Record<string, number>;
  /** Box → rows of the last letters that neighbours wrote to its owner. */
  told: Record<string, number[]>;
}

const KEY = 'ZVModuleDavirIvuv.mail';
/** A box that nobody empties keeps its newest letters. */
const BOX = 50;
/** A month of letters: none of them comes twice in it, as long as its writer has another. */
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

/** The post: letters between players, and a town that writes back. Every letter is handed over once. */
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
      // Letters to a number that nobody has are lost, as everywhere.
    }
    return this.save();
  }

  /** What lies ready; it stays in the box until `handOver`, for the game may end before it has read it. */
  fetch(userId: string): Letter[] {
    this.letTownAct(userId);
    const now = feastTime();
    // One that would come much later was written on a date that is no longer true.
    return (this.boxes.get(userId) ?? []).filter(({ due }) => due <= now || due > now + 2 * DAY);
  }
  handOver(userId: string, letters: readonly Letter[]): void {
    const left = (this.boxes.get(userId) ?? []).filter((letter) => !letters.includes(letter));
    if (left.length > 0) this.boxes.set(userId, left);
    else this.boxes.delete(userId);
    this.save();
  }

  /** Whoever applied to a group of the town is let in after a minute, while there is room. */
  settle(): void {
    const now = feastTime();
    const due = this.applications.filter((application) => application.due <= now);
    if (due.length === 0) return;
    this.applications = this.applications.filter((application) => application.due > now);
    for (const { group, postId, equipIds } of due) {
      const { places } = this.boards;
      const members = places.members(group);
      const president = neighbours.get(String(members[0]?.postId));
      const place = keysOf(group).find((key) => !members.some(({ uid }) => uid === key));
      if (!president || !place || members.some((member) => member.postId === postId) || members.length >= 4) continue;
      const seen = String(Math.ceil((now - DAY) / 1000));
      const entry = { uid: place, score: '0', postId, wishList: '', messageId: '', advCount: '0', helpCount: '0', lastCheckInTime: '' };
      places.write({ ...entry, lastOnlinetime: seen, equipIds: JSON.stringify(equipIds ?? []) });
      this.write(president, postId, { type2: POST_TYPE2.applyResult, ...townWrites.accepted, due: now });
    }
    this.boards.save();
    this.save();
  }

  // ——— how people of the town take a letter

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
    } else if (type === POST_TITLE_TYPE.default && letter.sendUserId) {
      const morning = new Date(now).setHours(24 + 8, 0, 0, 0);
      const to = String(letter.sendUserId);
      const sent = Array.isArray(letter.items) ? letter.items.map((item: unknown) => Number(Array.isArray(item) && item[0])) : [];
      const { writer, contentId } = this.answer(person, to, subjectOf(Number(letter.contentId)));
      const text = { preId: this.thanks(writer, sent), contentId };
      this.write(writer, to, { type2: POST_TYPE2.reply, ...text, items: this.presents(writer, sent, morning), due: morning, roleId: letter.roleId });
    }
  }
  private thanks(person: Townsman, sent: readonly number[]): number {
    const known = sent.find((id) => id > 0 && id < townWrites.envelopeId);
    return known ? thanksFor(known) : addressOf(people.indexOf(person));
  }
  /** What he has to say to it, then the rest that he has to say; who has heard all of that is answered by somebody else in the house. */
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
  /** One to three small things: one of a kind that he got comes back, and often there is an envelope for the next letter. */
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

  /** Once a day somebody fulfils the player's wish, and somebody wants to join the player's group. */
  private letTownAct(postId: string): void {
    this.settle();
    const now = feastTime();
    const today = dayOf(now);
    if (!isPostId(postId) || neighbours.has(postId) || this.visited.get(postId) === today) return;
    this.visited.set(postId, today);
    const { places, groups } = this.boards;
    const own = places.find(({ postId: holder }) => holder === postId);
    const wish = read(own?.wishList || '[]');
    if (Array.isArray(wish) && wish.length > 0) {
      const helper = pick(people, postId, today);
      this.write(helper, postId, { type2: POST_TYPE2.fillWish, ...townWrites.wish, items: wish, due: now });
    }
    const group = groups.find(({ postId: president }) => president === postId);
    if (!group) return;
    const members = places.members(Number(group.uid)).map((member) => member.postId);
    const applicant = pick(
      people.slice(32).filter((person) => !members.includes(person.postId)),
      postId,
      today,
    );
    const applies = { applicantPostId: applicant.postId, applyTime: now, guildId: group.uid, equipIds: lookOf(applicant) };
    this.put(postId, { title: JSON.stringify({ type: POST_TITLE_TYPE.applyToJoinGuild }), content: JSON.stringify(applies), due: now });
  }

  private hasOwner(postId: string): boolean {
    const [, place = ''] = postId.split('_');
    return this.boards.get('5').byRanks([place]).length > 0;
  }
  private put(id: string, letter: Letter): void {
    this.boxes.set(id, [...(this.boxes.get(id) ?? []), letter].slice(-BOX));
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
