import { ranch } from './record';

const names = [
  '花花',
  '豆豆',
  '铁头',
  '汤圆',
  '大壮',
  '阿黄',
  '墨墨',
  '米粒',
  '年糕',
  '小满月',
  '胖墩',
  '元宝',
  '芝麻',
  '饼饼',
  '云朵',
  '桂圆',
  '石头',
  '棉花',
  '嘟嘟',
  '土豆',
  '奶糖',
  '月半',
  '栗子',
  '冬瓜',
  '包子',
  '麻薯',
  '铃铛',
  '板凳',
  '枣枣',
  '福气',
  '慢慢',
  '别急',
  '两块五',
  '星期三',
  '穆小妹',
  '下雨',
];

/** Returns a name that no animal on the ranch has yet. `not`: a name that must not come again. */
export function freeName(seed: number, not = ''): string {
  const taken = new Set(Object.values(ranch.record.cattleInfos).map(({ name }) => name));
  const free = names.filter((name) => !taken.has(name) && name !== not);
  const list = free.length > 0 ? free : names;
  return list[(seed * 7) % list.length]!;
}
