/*
 * Turns one list of photos into four matching tables: items for the bag, pictures, deed rows and
 * task series with one step each. The tables are joined by numbers computed from an entry's place
 * in the list, so every formula that builds the same number must stay in step. A deed row asks for
 * the stamps in its condition, names the task step by number and pays out the photo item and
 * money. Everything is built once when the module loads, including the lookups through `offer` and
 * `baseOfStamp`.
 */
import type { WorkingStageDeedRow, WorkingStagePictureRow } from '@/game/career/rows';
import { TASK_TYPE } from '@/zvframework/Const';
import { baseOfStamp } from './achievements';
import type { Thing } from './goods';
import { offer } from './offers';
import { type Deed, series, type Told } from './series/series';

/**
 * Item number of the money in a reward pair: `[GOLD, 10]` pays 10 元.
 */
const GOLD = 2;
/**
 * Photo numbers count up by one from here, so the first is 134001001. The item, the picture and
 * the reward must all use the same number.
 */
const PHOTOS = 134_001_000;
/**
 * Step numbers go up by ten: the first is 234001010, the twelfth 234001120.
 */
const STORIES = 234_001_000;
/**
 * Series numbers use the same offsets as the steps, so series 634001010 holds step 234001010.
 */
const BASES = 634_001_000;

/**
 * One deed with its photo. The entry has no number of its own, because its place in the list
 * supplies it.
 */
interface Photo {
  /** Picture in `art/games/career.ts`. */
  picture: string;
  /** Icon on the photo in the bag. */
  shows: string;
  /**
   * Shared by the deed row and the task step, and put after “照片：” in the name of the item.
   */
  title: string;
  /**
   * Text of the deed row. The item and the picture show `caption` instead, and the task step shows
   * `story`.
   */
  desc: string;
  /** Text below the photo. */
  caption: string;
  /** Names of the one or two achievements ("stamps") that the player needs before the deed can begin. */
  stamps: readonly string[];
  /**
   * Paid together with one copy of the photo.
   */
  gold: number;
  /**
   * Last step before the player gets the photo. `todo`: its text on the task card, at most 18 characters. `at`: path point to which the card leads.
   */
  todo: string;
  story: string;
  /**
   * What completes the step. The last element is the target, such as 500 for the money, so a
   * number written out in `story` has to be changed along with it.
   */
  deed: Deed;
  /**
   * Without it, as for the bottles, the step has no `receiveTaskPathPointId` key at all instead of
   * one that is undefined.
   */
  at?: string;
}

// Deeds: big moments of the player's life, each of which is rewarded with a photo. New ones go to the end, because saves refer to them by number.
const photos: readonly Photo[] = [
  {
    picture: 'arrival',
    shows: 'minibus',
    title: '来的那天',
    desc: '车走了，灰还没走。你站在那儿，等它先走。',
    caption: '来的那天，鞋带是松的。',
    stamps: ['天亮了'],
    gold: 10,
    todo: '去街心公园坐一会儿',
    story: '想不起来那天先迈的哪只脚。坐下来想，也许脚自己会说。',
    deed: ['MSG_USE_OFFER', String(offer('bench')), 'ACCUMULATE', 1],
    at: 'BuildingPark',
  },
  {
    picture: 'wall',
    shows: 'brick',
    title: '墙里有你',
    desc: '一面墙，一千块砖，其中有一块是倒着放的。你知道是哪块。',
    caption: '左起第七块，倒的。别告诉雷叔。',
    stamps: ['第一面墙'],
    gold: 20,
    todo: '再给雷叔干 %c/%m 班',
    story: '墙还差一个角。雷叔说不急，说完看了三次表。',
    deed: ['MSG_FINISH_JOB', '2', 'ACCUMULATE', 2],
    at: 'BuildingConstrabutionSite',
  },
  {
    picture: 'steam',
    shows: 'baozi',
    title: '破皮的归你',
    desc: '袁嫂说破皮的不能卖。今天破了六个，她说是风吹的。',
    caption: '镜头上是蒸汽，不是没对准。',
    stamps: ['破皮的归你'],
    gold: 15,
    todo: '再拿到 %c/%m 个肉包',
    story: '要拍包子，得先有包子。拍之前不许吃，这一条最难。',
    deed: ['MSG_GOT_ITEM', '104001002', 'ACCUMULATE', 5],
    at: 'NPCBaozi',
  },
  {
    picture: 'cat',
    shows: 'cat',
    title: '经理批准了',
    desc: '猫看了你一眼，又看了你一眼，然后把尾巴放在你鞋上。',
    caption: '照片里它没动，本人也没动。',
    stamps: ['它同意了'],
    gold: 15,
    todo: '再去摸 %c/%m 回猫',
    story: '它不喜欢拍照。摸到它忘了这件事为止。',
    deed: ['MSG_USE_OFFER', String(offer('cat')), 'ACCUMULATE', 3],
    at: 'NPCxiaoye',
  },
  {
    picture: 'window',
    shows: 'light-bulb',
    title: '亮着的那扇',
    desc: '整条街都黑了，有一扇窗还亮着。走近一看，是你自己忘了关灯。',
    caption: '宋姐说，电费也算一种陪伴。',
    stamps: ['三号房的人'],
    gold: 20,
    todo: '再过 %c/%m 个晚上',
    story: '夜里拍照要手稳。先睡三觉，手就稳了。',
    deed: ['MSG_START_NEW_DAY', '', 'ACCUMULATE', 3],
  },
  {
    picture: 'receipt',
    shows: 'receipt',
    title: '腰直了一点',
    desc: '还完钱，收据你叠成四折，放进口袋，走两步，又拿出来看看。',
    caption: '收据很小，睡得很好。',
    stamps: ['第一笔'],
    gold: 30,
    todo: '口袋里有 %m 元',
    story: '还了钱，口袋瘪了。等它鼓起来再拍，上镜。',
    deed: ['MSG_MONEY_NUM', '', 'GREATOREQUAL', 500],
    at: 'work',
  },
  {
    picture: 'bottles',
    shows: 'sake',
    title: '瓶子排好队',
    desc: '你弯了二十次腰，街就亮了二十下。柴叔说这叫按件计费。',
    caption: '后排最高的那个，是酱油。',
    stamps: ['弯一弯腰'],
    gold: 15,
    todo: '再捡 %c/%m 件废品',
    story: '合影缺几位。它们都在路边，躺着等你叫名字。',
    deed: ['MSG_TAKE_GARBAGE', '', 'ACCUMULATE', 10],
  },
  {
    picture: 'river',
    shows: 'fishing-pole',
    title: '鱼没有来',
    desc: '坐了一下午，鱼没有来。你也没有叫它。',
    caption: '水里那个是云，不是鱼。',
    stamps: ['不一定是鱼'],
    gold: 20,
    todo: '再从水里拉上来 %c/%m 回',
    story: '鲁伯说，拍鱼要趁它不注意。鱼说，拍人也是。',
    deed: ['MSG_FISHING', '', 'ACCUMULATE', 5],
    at: 'FishingPos',
  },
  {
    picture: 'favour',
    shows: 'handshake',
    title: '顺手的事',
    desc: '帮人搬了一袋米，回来时手里多了两根葱。葱是怎么来的，谁也说不清。',
    caption: '葱还在，米是别人的。',
    stamps: ['顺手的事'],
    gold: 25,
    todo: '再帮街坊办成 %c/%m 件事',
    story: '一根葱拍出来太孤单。再顺两回手。',
    deed: ['MSG_FINISH_TRUST_TASK', '', 'ACCUMULATE', 2],
    at: 'Bulletinboard',
  },
  {
    picture: 'song',
    shows: 'microphone',
    title: '头排就一个人',
    desc: '阿澈唱完，全场起立。全场是你，你本来就站着。',
    caption: '他说最后一个音是唱给照片的。',
    stamps: ['又押韵了'],
    gold: 15,
    todo: '再听阿澈唱 %c/%m 首',
    story: '他要练一个能看得见的高音。你负责看。',
    deed: ['MSG_USE_OFFER', String(offer('song')), 'ACCUMULATE', 2],
    at: 'NPCSinger',
  },
  {
    picture: 'month',
    shows: 'running-shoe',
    title: '椅子没坐热',
    desc: '一个月，五十份活。公园的长椅都问你是不是搬走了。',
    caption: '鞋在休息，人在别处。',
    stamps: ['一个月', '闲不住'],
    gold: 60,
    todo: '再干完 %c/%m 份活',
    story: '给鞋拍张照。它跑的路比你多，两只都是。',
    deed: ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 5],
    at: 'work',
  },
  {
    picture: 'glance',
    shows: 'eyes',
    title: '苗姐看了三眼',
    desc: '头一天她看了你一眼。今天她多看了两眼，说：你不用填表了。',
    caption: '她没笑。你放大看，左边嘴角。',
    stamps: ['一百天', '看了第二眼'],
    gold: 100,
    todo: '去人才市场见苗姐',
    story: '一百天了。去让她看看，哪儿变了，哪儿没变。',
    deed: ['MSG_NPC_INTERACTIVE', '104', 'ACCUMULATE', 1],
    at: 'BuildingTalentMarket',
  },
];

/**
 * The fourth value is the price, which is 0 for photos. An entry that shows `minibus` needs an
 * icon named `photo-minibus`.
 */
export const photoThings = photos.map(({ title, shows, caption }, i): Thing => [PHOTOS + i + 1, `照片：${title}`, `photo-${shows}`, 0, caption]);

export const pictures: readonly WorkingStagePictureRow[] = photos.map(({ picture, caption }, i) => ({
  id: PHOTOS + i + 1,
  picture: `game/career/${picture}`,
  desc: caption,
}));

/**
 * The row's `id` is the place in the list counted from 1, so inserting or removing an entry in the
 * middle would give later deeds other numbers.
 */
export const deeds: readonly WorkingStageDeedRow[] = photos.map(({ picture, title, desc, stamps, gold }, i) => {
  // Keeps the order of `stamps`, so each number lines up with its text in `conditionDescs` and
  // `progressDescs`. `map` also passes the index as a second argument, which matters if
  // `baseOfStamp` ever gets another parameter.
  const baseTaskIds = stamps.map(baseOfStamp);
  // Must equal the step `id` in `deedStories`. For the third entry both give 234001030.
  const step = STORIES + 10 * (i + 1);
  // The same step both unlocks and finishes the deed. All stamps are required: an entry with two
  // of them gets two `BASETASK(…)>=3` parts joined by `&&`.
  return {
    id: i + 1,
    title,
    desc,
    picture: `game/career/${picture}`,
    rewards: [
      [PHOTOS + i + 1, 1],
      [GOLD, gold],
    ],
    conditionDescs: stamps.map((stamp) => `盖上“${stamp}”`),
    baseTaskIds,
    progressDescs: stamps.map(() => '(%c/%m)'),
    unlockTaskId: step,
    finishNeedTaskId: step,
    condition: baseTaskIds.map((id) => `BASETASK(${id})>=3`).join('&&'),
  };
});

/** Task series with the one step that the player has to do for each deed. */
export const deedStories: readonly Told[] = photos.map(({ title, todo, story, deed, at }, i) =>
  series(BASES + 10 * (i + 1), TASK_TYPE.deed, [
    {
      id: STORIES + 10 * (i + 1),
      preTitle: '事迹：',
      title,
      shortDesc: todo,
      desc: story,
      tip: '做完了点“领取”，照片就洗出来了。都挂在“我的Tollmark”的事迹里。',
      deed,
      ...(at && { receiveTaskPathPointId: at }),
    },
  ]),
);
