import { addressOf, letterOf, POST_TYPE1, POST_TYPE2, SUBJECT } from '#content/town/letters';
import { people, type Townsman } from '#content/town/people';
import { cfg, madeOf } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { feastDay, feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { getTimeByParam } from '@/zvframework/tools/texts';
import { type Gift, type Letter, POST_INNER_SENDER_UUID, SYSTEM_CODE } from './letter';

const { self, system } = POST_INNER_SENDER_UUID;
/** Items in a letter that a neighbour writes unasked. */
const ITEMS_PER_LETTER = 3;

/** A letter from the post office, still without title and items. */
export const officeLetter = (receiveUserId: string): Letter => ({
  type1: POST_TYPE1.system,
  type2: POST_TYPE2.system,
  sendUserId: SYSTEM_CODE,
  receiveUserId,
  titleId: 0,
  contentId: 0,
  equipIds: [],
  items: [],
  senderUuid: system,
  roleId: game.mgrGameRole.gameRoleId,
});

const senderOf = (code: string): string => {
  const { mgrAccount, mgrPostbox } = game;
  if (code === 'system') return SYSTEM_CODE;
  const [season, rank] = mgrAccount.splitAccountFullToSeasonAndRank(code);
  return season > 0 && rank > 0 ? mgrAccount.jointFullAccountBySeasonAndRank(season, rank) : mgrPostbox.randomSimulateAccount1();
};

const letters = madeOf('postbox_custom_db', (rows) =>
  rows.map((row) => ({ ...row, from: getTimeByParam(...row.startTime), to: getTimeByParam(...row.endTime) })),
);
/** Returns the letters of the table that are due and weren't delivered yet, at most `room`. */
export function dueLetters(delivered: readonly number[], room: number): { id: number; letter: Letter }[] {
  const now = feastTime();
  return letters()
    .filter(({ id, from, to, condition }) => {
      const isDue = !delivered.includes(id) && now >= from && now <= to;
      return isDue && Condition.holds(condition, `postbox_custom_db ${id}`);
    })
    .slice(0, room)
    .map(({ id, type1, type2, sendUserId, preId, contentId, equipIds, items }) => {
      const letter = officeLetter(game.mgrAccount.getFullAccountId());
      const senderUuid = sendUserId === 'system' ? system : self;
      return { id, letter: { ...letter, type1, type2, sendUserId: senderOf(sendUserId), titleId: preId, contentId, equipIds, items, senderUuid } };
    });
}

/**
 * Returns today's writer. Each neighbour writes once in forty days. The order jumps by seven, so that people who follow each other in the list don't
 * write on successive days.
 */
function writerOfToday(): Townsman {
  const own = game.mgrAccount.getFullAccountId();
  const first = feastDay() * 7;
  const writer = people[first % people.length]!;
  return writer.postId === own ? people[(first + 1) % people.length]! : writer;
}

/** Writes a letter of a neighbour, with some of the items that can be sent today. */
export function neighbourLetter(): Letter {
  const writer = writerOfToday();
  const person = people.indexOf(writer);
  const today = game.mgrPostbox.getTodayInWeek();
  const offered = Object.values(cfg.get_postbox_send_item_db_map()).filter(({ canUseDaysInWeek }) => canUseDaysInWeek.includes(today));
  return {
    ...officeLetter(game.mgrAccount.getFullAccountId()),
    type1: POST_TYPE1.simple,
    type2: POST_TYPE2.simple,
    sendUserId: writer.postId,
    titleId: addressOf(person),
    contentId: letterOf(person, SUBJECT.own),
    items: randomGotArrayDatas(offered, ITEMS_PER_LETTER).map(({ id, count }): Gift => [id, count]),
    senderUuid: self,
  };
}
