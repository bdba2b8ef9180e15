/*
 * Holds the words shown on a black screen, found by their written ids. Text 19 is the only one
 * that closes by itself; the others set `bAutoClose` to false.
 */
import { rows } from '@/cfg';

/**
 * Rows may be added without moving the ids of others, but none may have empty `content`, which
 * `checks.ts` reports. The texts from 101 to 111 share a shape: a line on falling asleep, a line
 * with 小满, and dots.
 */
export default rows('black_screen_content_db', 'later', [
  { id: 1, bAutoClose: false, content: '那天早上，河比谁都起得早。\n喇叭响了。全镇的门，一扇一扇打开。' },
  { id: 19, bAutoClose: true, content: '后来的事，\n街坊们讲得比当时还热闹。' },
  // Shown in turns before a dream of the sister, when she falls asleep.
  { id: 101, bAutoClose: false, content: '枕头还没焐热，眼皮先关了门。\n小满说：姐，你的梦在敲门。\n……' },
  { id: 102, bAutoClose: false, content: '灯一关，天花板就不见了。\n小满说：它是去上夜班了。\n……' },
  { id: 103, bAutoClose: false, content: '隔壁在打呼噜，一长一短。\n小满替你数着，数到第九下，你先走了。\n……' },
  { id: 104, bAutoClose: false, content: '被子盖到下巴，脚还在外面走路。\n小满说：走慢点，我记不下来。\n……' },
  { id: 105, bAutoClose: false, content: '闭上眼，里面比外面亮。\n小满说：姐，早饭前回来。\n……' },
  { id: 106, bAutoClose: false, content: '枕头左边凉，右边也凉，中间正好。\n小满说：中间那块，是我捂的。\n……' },
  { id: 107, bAutoClose: false, content: '眼睛闭上了，耳朵还想听一会儿。\n小满说：没事了，街也躺下了。\n……' },
  { id: 108, bAutoClose: false, content: '今天一点一点往后退，退到门外头。\n小满说：它明天换件衣裳再来。\n……' },
  { id: 109, bAutoClose: false, content: '翻了个身，被子跟着翻了个身。\n小满说：左边那个梦，好像大一点。\n……' },
  { id: 110, bAutoClose: false, content: '手先睡着，脚后睡着，就剩名字醒着。\n小满叫了你一声，又说，没叫。\n……' },
  { id: 111, bAutoClose: false, content: '数到第七只羊，羊也困了。\n小满说：那我扶它一把。\n……' },
]);
