import type { LiveStreamingAudienceRow } from '@/game/streaming/rows';

/** Names of viewers: many who come by chance, some who are known, and a few regulars. */
const circles: readonly (readonly [title: LiveStreamingAudienceRow['iconType'], weight: number, names: string])[] = [
  [
    5,
    6,
    `修鞋的老夏 半夜不睡 路过的 刚下班 还没下班 萧家老二 地铁最后一节 手滑点进来的 今天加班吗 夏天的夏 等公交的 谢谢老板 不想洗碗 排队中
    借隔壁的网 三楼晾衣服 泡面还没好 谁看见我袜子 房租后天交 走错门了`,
  ],
  [3, 4, '楼上的 楼下的 卖伞的小谢 夜班保安 萧婶爱看 开车的别看 一只袜子 写作业呢 早起困难户 豆浆加糖 夏师傅水电 头发还在'],
  [4, 3, '谢家奶奶 二十七楼 没有电梯 会计小夏 萧大嗓门 天天都来 我妈的号'],
  [2, 2, '前排占座 老粉老萧 榜上有名 夏家豆腐'],
  [1, 1, '头号观众 永兴首富他弟'],
];

export const audienceRows: LiveStreamingAudienceRow[] = circles
  .flatMap(([iconType, wigth, names]) => names.split(/\s+/).map((name) => ({ name, iconType, wigth })))
  .map((row, i) => ({ id: 728_081_001 + i, ...row }));
