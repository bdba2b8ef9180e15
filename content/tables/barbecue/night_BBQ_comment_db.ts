import { rows } from '@/cfg';

const MANY = 9999;
/** Range of a night's earnings in 元, and three comments by 麦麦提, who lends the grill: for a night with no, a few, or many guests hit. */
const nights: [least: number, most: number, peaceful: string, lively: string, wild: string][] = [
  [0, 0, '今晚炭没唱，人也没来。火，我帮你留着。', '一串没卖，先敲了人。这叫开张？', '锤子比炭还热。明天咱们先卖，再敲。'],
  [1, 99, '头一晚都这样。肉认得你了，明天就听话。', '卖得不多，敲得挺准。手是有的。', '他们是来吃串的，不是来挨敲的，朋友。'],
  [100, 199, '火候有了一半。另一半，听。', '该烤的烤，该敲的敲，像个摊子。', '今晚咚咚咚的，我还以为请了鼓手。'],
  [200, 299, '肉唱得不错，高音低音都有。', '锤子打拍子，炭火唱歌。好听！', '生意好，脾气也大。给锤子也放个假。'],
  [300, 399, '整条街都闻着你这儿走路。', '一边收钱一边敲人，两只手都没闲着。', '这么多人挨了敲，还排队。说明是真香。'],
  [400, MANY, '我没什么可教你的了。坐，我给你烤一串。', '老街今晚只有两种声音：滋滋，和咚。', '明天他们还会来。戴着头盔来。'],
];
/** Numbers of guests hit with the hammer for which the first, second and third comment are used. */
const tempers: [number, number][] = [
  [0, 0],
  [1, 6],
  [7, MANY],
];

export default rows(
  'night_BBQ_comment_db',
  'common',
  nights.flatMap(([least, most, ...says], night) =>
    tempers.map((hitNum, temper) => ({ id: night * tempers.length + temper + 1, turnover: [least, most], hitNum, comment: says[temper]! })),
  ),
);
