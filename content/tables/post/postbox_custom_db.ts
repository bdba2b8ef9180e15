import { type Feast, feasts, firstYear } from '#content/town/feasts';
import { addressOf, POST_TYPE1, POST_TYPE2, townWrites } from '#content/town/letters';
import { people } from '#content/town/people';
import { rows } from '@/cfg';
import type { PostboxCustomRow } from '@/game/post/rows';

type Things = PostboxCustomRow['items'];
const office = { sendUserId: 'system', type1: POST_TYPE1.system, type2: POST_TYPE2.system, preId: 24, equipIds: [] };

/** A letter that a neighbour writes once, when `condition` holds. */
const heard = (id: number, writer: string, condition: string, contentId: number, items: Things): PostboxCustomRow => ({
  id,
  condition,
  startTime: [2020, 1, 1],
  endTime: [2099, 1, 1],
  sendUserId: people.find(({ name }) => name === writer)!.postId,
  type1: POST_TYPE1.simple,
  type2: POST_TYPE2.simple,
  preId: addressOf(people.findIndex(({ name }) => name === writer)),
  contentId,
  equipIds: [],
  items,
});

/** Greetings from the post office, one for each year: from the day of the festival to the third day after it. */
const greeting = (first: number, { days }: Feast, contentId: number, items: Things): PostboxCustomRow[] =>
  days.map(([month, day], year) => {
    const date = new Date(Date.UTC(firstYear + year, month - 1, day + 4));
    const endTime = [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()] as const;
    return { id: first + year, ...office, startTime: [firstYear + year, month, day], endTime, contentId, items };
  });

export default rows('postbox_custom_db', 'common', [
  // The first letter to each player brings envelopes for the next five.
  { id: 1, ...office, startTime: [2020, 1, 1], endTime: [2099, 1, 1], contentId: 211, items: [[townWrites.envelopeId, 5]] },
  // 熊修伞 invites the player into his house, where a window is free.
  {
    id: 2,
    condition: 'PENFRIEND==1',
    startTime: [2020, 1, 1],
    endTime: [2099, 1, 1],
    sendUserId: people[0]!.postId,
    type1: POST_TYPE1.simple,
    type2: POST_TYPE2.simple,
    preId: addressOf(0),
    contentId: 217,
    equipIds: [],
    items: [[townWrites.envelopeId, 1]],
  },
  // Sent while the town asks for help with the litter in the park.
  {
    id: 3,
    ...office,
    condition: 'PARKLITTER==1',
    startTime: [2020, 1, 1],
    endTime: [2099, 1, 1],
    contentId: 218,
    items: [[townWrites.envelopeId, 1]],
  },
  heard(4, '徐看水', 'SINCEFLOOD>=2', 219, [[2, 3]]),
  heard(5, '熊敲钟', 'REBUILT>=4', 220, [[townWrites.envelopeId, 1]]),
  heard(6, '许玉珍', 'MARRIED==1', 221, [[4, 4]]),
  heard(7, '熊找路', 'MANOR==1', 222, [[2, 4]]),
  heard(8, '徐问问', 'PLOTTASK(206206150)>2', 223, [[townWrites.envelopeId, 1]]),
  heard(9, '许刚到', 'DAY>=100&&FLOODSTAGE<3', 224, [[townWrites.envelopeId, 1]]),
  ...greeting(101, feasts.newYear, 212, [
    [5, 3],
    [6, 3],
  ]),
  ...greeting(201, feasts.dragonBoat, 213, [
    [8, 5],
    [townWrites.envelopeId, 1],
  ]),
  ...greeting(301, feasts.anniversary, 214, [
    [9, 5],
    [4, 5],
  ]),
  ...greeting(401, feasts.qixi, 215, [[26, 1]]),
  // The winter solstice.
  ...greeting(501, { name: '', days: feasts.newYear.days.map(() => [12, 22] as const), opens: 0, over: 1 }, 216, [
    [2, 4],
    [townWrites.envelopeId, 1],
  ]),
]);
