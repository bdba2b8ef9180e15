import { closings, night, numbered } from '#content/goods/nightRows';
import { rows } from '@/cfg';

const sleepless = ['水管唱了一夜，你给它打了半夜拍子。', '想着明天的事，明天就来了。', '窗外的猫吵架，吵到天亮也没分出输赢。'];
const dreams = ['梦见屋里多了一扇窗，窗外是家里的田。', '梦见房东说这个月不收钱，差点舍不得醒。', '梦里的床更大，醒来的心也大了一点。'];
/** Spoken half asleep; only the first part is heard. */
const thoughts = [
  '等攒够了钱，先买一口自己的锅……;再买一张不响的床。',
  '要是有个院子就好了……;种两行葱，够吃就行。',
  '明年这个时候，我会在哪儿呢……;反正不在这张床板上。',
  '想给谁打个电话……;就说吃得很好。',
];
/** Percent of nights without sleep, and of nights with dreams, from the simplest room to the best. */
const chances = [
  [18, 10],
  [10, 12],
  [6, 14],
  [4, 16],
] as const;

export default rows(
  'light_event_rent_db',
  'common',
  numbered([
    ...night(1, ['回家了。四面墙，一盏灯，够了。', '门有点歪，踢一下就正了。']),
    ...night(11, ['到家。今天也没有把钥匙弄丢。', '楼下的灯还亮着，像是在等我。']),
    ...night(21, ['沙发，我想你一整天了。', '开门那一下，累就少了一半。']),
    ...chances.flatMap(([lose, dream], i) => [
      ...night(10 * (i + 1) + 2, [String(lose)]),
      ...night(10 * (i + 1) + 3, [String(dream)]),
      ...night(10 * (i + 1) + 4, thoughts),
    ]),
    ...closings(1, [8, 6, 18], ['墙是毛坯的，梦是精装的。', '风从门缝进来看了看你，又走了。'], sleepless, dreams),
    ...closings(2, [16, 10, 24], ['被子晒过，有太阳的味道。', '一夜没醒，连姿势都没换。'], sleepless, dreams),
    ...closings(3, [26, 14, 30], ['睡醒先摸了摸床头柜，嗯，是真的。', '窗帘一拉，天亮得很体面。'], sleepless, dreams),
  ]),
);
