import { rows } from '@/cfg';

// At most 16 characters, because they are read in passing.
export default rows('express_reaction_db', 'screens', [
  {
    id: 'served',
    lines: [
      '谢谢，手真快！',
      '就是它！',
      '回家拆，回家拆。',
      '今天的高兴到了。',
      '比我想的轻。',
      '比我想的重！',
      '下回还来。',
      '你也早点下班。',
      '抱紧了，走！',
    ],
  },
  { id: 'failed', lines: ['我要写评价了！', '你听我说完没有？', '算了，我自己生气。', '下次我带我妈来。', '这个表情，记住了。'] },
  { id: 'waited', lines: ['算了，不要了！', '我明天再来。……后天。', '腿都站短了。', '饭要凉了，走了。', '我去隔壁等。'] },
  // Rightly accepted; rightly refused.
  { id: 'sendRight', lines: ['路上小心啊，说你呢！', '那就拜托了。', '懂行！', '慢点走，别颠它。'] },
  { id: 'keepRight', lines: ['行，听你的。', '那我自己送去。', '我就问问，问问不犯法。', '好吧，咱们回家。', '你眼睛真尖。'] },
  // Accepted by mistake; refused by mistake.
  { id: 'sendWrong', lines: ['你确定？……好吧。', '那边会吓一跳的。', '它在里头动了一下。', '我可什么都没说。'] },
  { id: 'keepWrong', lines: ['这都不能寄？', '隔壁站就收！', '它哪儿得罪你了？', '那我抱着它走过去。'] },
  { id: 'scanned', lines: ['“嘀”得真好听。', '我也被扫了？', '机器认得我！', '谢谢，也谢谢门。'] },
  { id: 'scared', lines: ['它看我了！', '快！打它！', '不是我包裹里的！', '它比我跑得直！', '我没怕，我在热身。'] },
  { id: 'thief', lines: ['我帮他拿……', '顺路，顺路！', '这是我的，大概。', '别送了，别送了！'] },
  { id: 'thiefEmpty', lines: ['我就看看。', '这儿怎么什么都没有。', '今天不宜出门。'] },
]);
