/*
 * Fills the wall of the help group with short messages: eight that players can pick and two for
 * each neighbour in `groupVoices`. Neighbours are matched to `people` by index, so both lists must
 * keep the same order, or a line appears under another name.
 */
import { groupVoices } from '#content/town/groupVoices';
import { wallOf } from '#content/town/letters';
import { people } from '#content/town/people';
import { rows } from '@/cfg';

/**
 * The id is the position plus one, so 谁有包子 is 1 and 一起加油 is 8. Add new messages at the end,
 * because inserting one renumbers those after it.
 */
const messages: [icon: string, descShort: string, descLong: string][] = [
  ['baozi', '谁有包子', '谁有包子？我有嘴。'],
  ['house-with-garden', '今天我在', '今天我在家，篮子也在。'],
  ['red-heart', '谢谢昨天的', '谢谢昨天的，碗洗好了，放窗台上。'],
  ['hammer-and-wrench', '忙，晚点回', '忙着呢，晚点回来收篮子。'],
  ['basket', '缺什么说', '缺什么就说，跟绳子见外就行。'],
  ['t-shirt', '下雨收衣服', '下雨了！三楼那条红裤子是谁的？'],
  ['waving-hand', '新来的好', '新来的别怕敲门，门铃坏了三年了。'],
  ['building-construction', '一起加油', '再帮几把，楼上又能多盖一层。'],
];

/**
 * Just the first two texts after the icon belong on the wall; the next two are letters that
 * `postbox_send_content_db` takes from the same tuple. The short form is the first 8 characters of
 * the line.
 */
export default rows('postbox_help_message_db', 'later', [
  ...messages.map(([icon, descShort, descLong], i) => ({ id: i + 1, icon: `icon/${icon}`, descShort, descLong })),
  // Lines that only neighbours say: a player can't choose them.
  ...groupVoices.flatMap(([icon, ...lines], person) =>
    lines.slice(0, 2).map((descLong, line) => ({
      id: wallOf(person, line),
      icon: `icon/${icon}`,
      who: people[person]!.name,
      descShort: descLong.slice(0, 8),
      descLong,
      bHide: 1 as const,
    })),
  ),
]);
