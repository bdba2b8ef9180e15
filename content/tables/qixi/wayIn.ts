import { wayIn } from '#content/wayIn';

const ON = 'FEAST(qixi)==1';
/** The festival in the sister's life, with three friends in place of a girlfriend. */
const HERS = `${ON}&&LIFE==2`;

export default wayIn({
  moments: [
    [21, ON, '今天捏一对的人多。我都捏近一点。'],
    [13, ON, '双人间都满了。单人间也满了，都在窗口看星星。'],
    [18, HERS, '/smile 七夕呀，跟朋友过也算。……我带了两个人的伞，三个人的也带了。'],
    [4, HERS, '/smile 七夕，一个人过，原价。两个朋友一起过，不打折，更贵。'],
    [11, HERS, '/happy 你的肩膀说，今晚不想等谁，想跟我去江边吃瓜。我听它的。'],
    [16, HERS, '/smile 弟弟刚才来买包子，说要两个，一个给姐姐，说今天得有人送你东西。'],
  ],
});
