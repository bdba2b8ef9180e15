import { rows } from '@/cfg';
import { story } from '../../goods/talk';

/** Lines of 庞队 at the sorting belts. */
export default rows('story_db', 'later', [
  // Before the first shift of some stages
  ...story(309_002_010, [
    ['pang', '今天两头都出货。左边的往右跑，右边的往左跑。'],
    ['role/wow', '那中间呢？'],
    ['pang/happy', '中间就看你了。碰一下包裹，它会停下来等一等。人要是也这么听话就好了。'],
  ]),
  ...story(309_002_020, [
    ['pang', '车队长了，一串能有五件。尾巴没过完，岔道拆不掉。'],
    ['role/smile', '那我先给谁铺道？'],
    ['pang/smile', '先给急的铺。让后面那串贴着它的尾巴过去，这叫本事。'],
  ]),
  ...story(309_002_030, [
    ['pang', '一波能来三串，灯一闪你就得想好。'],
    ['role/sad', '我眼睛只有两只。'],
    ['pang/happy', '够了。手指按住的时候，传送带也会替你慢下来。'],
  ]),
  // Offer of a well-paid shift for a video
  ...story(309_002_040, [
    ['pang', '商场今天赶着上货，这一班给双倍的钱。分错了，也赔双倍。'],
    ['pang/smile', '干不干？不干也行，普通班照开。'],
  ]),
]);
