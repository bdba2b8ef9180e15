import { rows } from '@/cfg';

export default rows('black_screen_content_db', 'later', [
  { id: 1, bAutoClose: false, content: '那天早上，河比谁都起得早。\n喇叭响了。全镇的门，一扇一扇打开。' },
  { id: 19, bAutoClose: true, content: '后来的事，\n街坊们讲得比当时还热闹。' },
  // How the sister falls asleep when a dream waits: one after the other.
  { id: 101, bAutoClose: false, content: '枕头还没焐热，眼皮先关了门。\n小满说：姐，你的梦在敲门。\n……' },
  { id: 102, bAutoClose: false, content: '灯一关，天花板就不见了。\n小满说：它是去上夜班了。\n……' },
  { id: 103, bAutoClose: false, content: '隔壁在打呼噜，一长一短。\n小满替你数着，数到第九下，你先走了。\n……' },
  { id: 104, bAutoClose: false, content: '被子盖到下巴，脚还在外面走路。\n小满说：走慢点，我记不下来。\n……' },
  { id: 105, bAutoClose: false, content: '闭上眼，里面比外面亮。\n小满说：姐，早饭前回来。\n……' },
]);
