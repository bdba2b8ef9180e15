import { looks, runs, soul } from '#content/goods/producer';
import { rows } from '@/cfg';
import type { ProducerEffect, ProducerGameTestRow } from '@/game/producer/rows';

const money = [5000, 20_000, 60_000, 200_000] as const;
const points = [2, 10, 16, 21] as const;
type Help = (points: number) => ProducerEffect;
/** From somebody who happens to pass to those who do nothing else. What it mostly helps comes first. */
const kind = (
  type: ProducerGameTestRow['type'],
  typeName: string,
  [most, some]: readonly [Help, Help],
  descs: readonly string[],
): ProducerGameTestRow[] =>
  descs.map((desc, i) => ({
    id: 10 * type + i + 1,
    type,
    typeName,
    desc,
    put: money[i]!,
    param: [most(points[i]! * 0.75), some(points[i]! * 0.25)],
    weight: 100,
  }));

export default rows('producer_game_test_db', 'common', [
  ...kind(1, '音乐', [soul, looks], ['楼下大爷听', '合唱团听', '录音棚听', '请乐队重来']),
  ...kind(2, '玩法', [soul, runs], ['自己玩玩', '请学生来玩', '请高手来玩', '请全网吧来玩']),
  ...kind(3, '功能', [runs, looks], ['点一下试试', '点一百下', '点坏为止', '请拆迁队来点']),
  ...kind(4, '美术', [looks, soul], ['眯着眼看', '隔远了看', '请画家来看', '挂进美术馆看']),
]);
