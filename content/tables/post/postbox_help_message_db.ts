import { rows } from '@/cfg';

const messages: [descShort: string, descLong: string][] = [
  ['谁有包子', '谁有包子？我有嘴。'],
  ['今天我在', '今天我在家，篮子也在。'],
  ['谢谢昨天的', '谢谢昨天的，碗洗好了，放窗台上。'],
  ['忙，晚点回', '忙着呢，晚点回来收篮子。'],
  ['缺什么说', '缺什么就说，别跟我见外，跟绳子见外就行。'],
  ['下雨收衣服', '下雨了！三楼那条红裤子是谁的？'],
  ['新来的好', '新来的，别怕敲门，我们这儿门铃坏了三年了。'],
  ['一起加油', '再帮几把，楼上又能多盖一层。'],
];

export default rows(
  'postbox_help_message_db',
  'common',
  messages.map(([descShort, descLong], i) => ({ id: i + 1, descShort, descLong })),
);
