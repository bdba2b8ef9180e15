/*
 * Builds the table of small events that interrupt ordinary play: picking up litter, closing a
 * stall, buying from a cart, a shift with bricks or a choice in a talk. A row joins a trigger,
 * mostly narrowed by `param`, with a condition that holds the chance, and with either a box or a
 * prompt whose options carry effect strings. The rows written here are followed by four lists from
 * other modules, and all of them share one space of ids.
 */
import { sisterBills, sonBills, townBills } from '#content/goods/bills';
import { oldHouseNews } from '#content/goods/oldHouseNews';
import { billNews } from '#content/goods/series/bills';
import { surprisesWhileBuilding } from '#content/tables/cataclysm/callsWhileBuilding.story';
import { reminders } from '#content/tables/story/reminders.story';
import { rows } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { SHOW, type SpecialEventRow, TRIGGER } from '@/game/surprises/rows';
import { E_JOB_ID } from '@/zvframework/Const';

/** Ids of the litter in the streets. */
const litter = { bottle: 101, cardboard: 102, iron: 103, radio: 104 } as const;

/** Ids of goods in `npc_shop_db`, which are sold from carts. */
const good = { sugarRabbit: 401, noodles: 601 } as const;

/** Id of the option 对个表 at the bell tower. */
const BELL = 503001390;

/**
 * Fills in what all litter events have in common. The type of `more` leaves out the four fields
 * set here, so a caller can't change the trigger or the weight by accident, although `more` is
 * spread last.
 */
const found = (id: number, param: number, more: Omit<SpecialEventRow, 'id' | 'triggerType' | 'param' | 'weight'>): SpecialEventRow => ({
  id,
  triggerType: TRIGGER.garbage,
  param,
  weight: 10,
  ...more,
});

/**
 * The box rows take their ids and params from the order of `litter`: bottle is id 1 with param
 * 101, radio is id 4 with param 104. A new kind belongs at the end, or the ids of the others move.
 * There is room for ten kinds before they run into id 11. Bills of both siblings and of the town
 * go into this one table, which isn't split by slot.
 */
export default rows('special_event_db', 'common', [
  // A third of all litter hides a box, if the last box was some time ago.
  ...Object.values(litter).map((param, i) => found(1 + i, param, { condition: 'RANDOM(1,100)<34', showType: SHOW.box })),
  found(11, litter.cardboard, {
    condition: 'RANDOM(1,100)<4',
    showType: SHOW.prompt,
    desc: '纸壳里夹着五块钱，还有一张购物单：“酱油、葱、别忘了笑”。',
    option1: '追上去还',
    option2: '收下',
    option1desc: '人家接过单子先笑了：“你看，这一样已经办好了。”',
    effect1: 'fe+8',
    effect2: 'mo+5',
    itemStatisId: ITEM_REASON_DB_ID.surprise,
  }),
  found(12, litter.iron, {
    condition: 'RANDOM(1,100)<4',
    showType: SHOW.prompt,
    desc: '铁盒里探出一只小蜗牛，看了看你，又缩回去了。',
    option1: '放到花坛里',
    option1desc: '它走得很慢，但是方向很对。',
    effect1: 'fe+5',
  }),
  {
    id: 101,
    triggerType: TRIGGER.stall,
    weight: 10,
    condition: 'RANDOM(1,100)<16',
    showType: SHOW.prompt,
    desc: '收摊的时候，布底下多出两块钱，压着一张纸条：“上回少给的。”',
    option1: '收好',
    option1desc: '纸条也收好了。它比两块钱经花。',
    effect1: 'mo+2;fe+3',
    itemStatisId: ITEM_REASON_DB_ID.surprise,
  },
  {
    id: 111,
    triggerType: TRIGGER.bought,
    param: good.noodles,
    weight: 10,
    condition: 'RANDOM(1,100)<11',
    showType: SHOW.prompt,
    desc: '面底下卧着一个蛋，你没点。汤婶看着别处。',
    option1: '也看着别处',
    option1desc: '蛋吃完了，两个人都没看见。',
    effect1: 'fe+5',
  },
  {
    id: 113,
    triggerType: TRIGGER.bought,
    param: good.noodles,
    weight: 100,
    condition: 'OWNED(9007)==0&&HAIRTAKEN(9007)==0&&RANDOM(1,100)<26',
    showType: SHOW.prompt,
    desc: '汤婶讲起三十年前的老街坊，讲到头发，笑得勺子都掉了。她从围裙里摸出一张发型券：“托尼没见过，你拿去教教他。”',
    option1: '我拿去教他',
    effect1: 'addItem:9007',
  },
  {
    id: 112,
    triggerType: TRIGGER.bought,
    param: good.sugarRabbit,
    weight: 10,
    condition: 'RANDOM(1,100)<11',
    showType: SHOW.prompt,
    desc: '这个糖人只有一只耳朵。唐老爹说，另一只在听别处的事。',
    option1: '小声说句谢谢',
    option1desc: '唐老爹没听见。兔子听见了。',
    effect1: 'fe+5',
  },
  // The other two ways to bring a surprise: a shift with bricks, and a choice in a talk.
  {
    id: 121,
    triggerType: TRIGGER.work,
    param: E_JOB_ID.moveBrick,
    weight: 10,
    condition: 'RANDOM(1,100)<9',
    showType: SHOW.prompt,
    desc: '手套里有张纸条，是上一个戴它的人写的：“左手破了，右手还行。”',
    option1: '也写一句',
    option1desc: '你写的是：“左手补过了。”',
    effect1: 'fe+4',
  },
  {
    id: 131,
    triggerType: TRIGGER.option,
    param: BELL,
    weight: 10,
    condition: 'RANDOM(1,100)<21',
    showType: SHOW.prompt,
    desc: '钟下面压着一块糖，糖纸上写着：给第一个抬头的人。',
    option1: '吃了',
    option1desc: '橘子味的。钟又响了一下，好像知道。',
    effect1: 'fe+4',
  },
  ...reminders,
  ...surprisesWhileBuilding,
  ...billNews([...sonBills, ...sisterBills, ...townBills]),
  ...oldHouseNews,
]);
