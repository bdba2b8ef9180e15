import { rows } from '@/cfg';

export default rows('black_screen_content_db', 'common', [
  { id: 1, bAutoClose: true, content: '天亮了。\n隔壁的油条也亮了。' },
  { id: 2, bAutoClose: true, content: '过了很久。\n其实只过了一会儿，只是走神走得远。' },
]);
