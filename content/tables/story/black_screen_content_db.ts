import { rows } from '@/cfg';

export default rows('black_screen_content_db', 'later', [
  { id: 1, bAutoClose: true, content: '那天早上，河比谁都起得早。\n喇叭响了。全镇的门，一扇一扇打开。' },
  { id: 19, bAutoClose: true, content: '后来的事，\n街坊们讲得比当时还热闹。' },
  { id: 101, bAutoClose: true, content: '枕头还没焐热，眼皮先关了门。\n小满说：姐，你的梦在敲门。\n……' },
]);
